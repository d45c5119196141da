namespace VantoSignalFlow;

/// <summary>Offers whether a component is switched on; false without one.</summary>
public sealed class IsEnabledProvider : Component, IBoolProvider
{
    [Authored] internal Component? m_Component;

    /// <summary>The component that is watched.</summary>
    public Component? Component { get => m_Component.OrNull(); set => m_Component = value; }

    public bool Value => Component is { Enabled: true };
}
