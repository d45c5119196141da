using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator;

/// <summary>What it counts when anything in a group of slots has changed, such as the many slots of one dress.</summary>
public struct SlotGroupScore
{
    [Authored] internal List<SlotIdentifierInfo?>? m_Slots;
    [Authored] internal int m_Score;

    /// <summary>The slots.</summary>
    public readonly IReadOnlyList<SlotIdentifierInfo?> Slots => m_Slots ?? [];

    /// <summary>What the group counts, however many of its slots changed.</summary>
    public readonly int Score => m_Score;
}
