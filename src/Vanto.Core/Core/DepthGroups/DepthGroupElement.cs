namespace VantoUtils;

/// <summary>Lets a plain object be stacked in a depth group.</summary>
public sealed class DepthGroupElement : Component, IDepthGroupElement
{
    [Authored] internal DepthGroup? m_DepthGroup;

    public DepthGroup? DepthGroup { get => m_DepthGroup.OrNull(); set => m_DepthGroup = value; }
}
