using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace VantoKinlo.Creator.Processors;

/// <summary>Puts the same part into one slot of every tile, such as a peg in place of the head.</summary>
public sealed class FixedPartPreviewProcessor : Component, ICreatorPreviewProcessor
{
    [Authored] internal CharacterCreatorController? m_CharacterCreator;
    [Authored] internal SlotIdentifierInfo? m_SlotInfo;
    [Authored] internal PartInfo? m_PartInfo;
    [Authored] internal bool m_AddSlotIfMissing;

    /// <summary>What finds the body in a record.</summary>
    public CharacterCreatorController? CharacterCreator => this.CachedInParents(ref m_CharacterCreator);

    /// <summary>The slot.</summary>
    public SlotIdentifierInfo? SlotInfo => m_SlotInfo;

    /// <summary>The part; without one the slot is emptied.</summary>
    public PartInfo? PartInfo => m_PartInfo;

    /// <summary>The part's id.</summary>
    public string? PartIdentifier => m_PartInfo?.Identifier;

    /// <summary>Whether the body gets the slot if the record does not name it.</summary>
    public bool AddSlotIfMissing => m_AddSlotIfMissing;

    /// <inheritdoc/>
    public void ProcessFinalPreviewDefinition(KinloCharacterDefinition definition)
    {
        if (m_SlotInfo is null) return;
        var slot = KinloCharacterDefinitionUtil.FindSlot(definition, m_SlotInfo.Identifier);
        if (slot is null)
        {
            if (!m_AddSlotIfMissing || CharacterCreator?.GetCharacterPart(definition) is not { } part) return;
            (part.Slots ??= []).Add(slot = new() { Identifier = m_SlotInfo.Identifier });
        }
        slot.Part = new() { Identifier = PartIdentifier, Note = $"Swapped by preview processor: {m_PartInfo?.Name ?? "(none)"}" };
    }
}
