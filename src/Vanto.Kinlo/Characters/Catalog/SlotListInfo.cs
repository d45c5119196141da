namespace VantoKinlo.Identifiers;

/// <summary>A named list of slots.</summary>
public sealed class SlotListInfo : Asset
{
    [Authored] internal SlotIdentifierInfo?[] m_Slots = [];

    /// <summary>The slots.</summary>
    public IReadOnlyList<SlotIdentifierInfo?> Slots => m_Slots;
}
