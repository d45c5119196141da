using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator.Processors;

/// <summary>Empties slots of the characters on tiles, such as the hat over a hair style.</summary>
public sealed class SlotFilterPreviewProcessor : Component, ICreatorPreviewProcessor
{
    [Authored] internal CharacterCreatorController? m_CharacterCreator;
    [Authored] internal SlotIdentifierInfo?[] m_SlotsToKeep = [];
    [Authored] internal SlotIdentifierInfo?[] m_SlotsToEmpty = [];
    [Authored] internal bool m_ApplyInFinalDefinition;

    /// <summary>What finds the body in a record.</summary>
    public CharacterCreatorController? CharacterCreator => m_CharacterCreator.OrNull();

    /// <summary>If there are any, all other slots are emptied.</summary>
    public IReadOnlyList<SlotIdentifierInfo?> SlotsToKeep => m_SlotsToKeep;

    /// <summary>The slots that are emptied in any case.</summary>
    public IReadOnlyList<SlotIdentifierInfo?> SlotsToEmpty => m_SlotsToEmpty;

    /// <summary>The ids of <see cref="SlotsToKeep"/>.</summary>
    public IReadOnlySet<string> SlotsToKeepLookup => field ??= m_SlotsToKeep.IdSet();

    /// <summary>The ids of <see cref="SlotsToEmpty"/>.</summary>
    public IReadOnlySet<string> SlotsToEmptyLookup => field ??= m_SlotsToEmpty.IdSet();

    /// <inheritdoc/>
    public void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition)
    {
        if (m_ApplyInFinalDefinition || CharacterCreator?.GetCharacterPart(definition) is not { } part) return;
        foreach (var slot in character.FindRigPart(part).GetComponentsInChildrenUntilAnother<KinloSlot, KinloPart>(includeInactive: true))
        {
            if (!ShouldSlotBeEmptied(slot.Identifier)) continue;
            CharacterCreatorUtil.Destroy(slot.ChildPart?.Object);
            slot.Layer?.Enabled = false;
        }
        EmptySlots(part);
    }

    /// <inheritdoc/>
    public void ProcessFinalPreviewDefinition(KinloCharacterDefinition definition)
    {
        if (m_ApplyInFinalDefinition && CharacterCreator?.GetCharacterPart(definition) is { } part) EmptySlots(part);
    }

    private bool ShouldSlotBeEmptied(string? slotId) =>
        (SlotsToKeepLookup.Count > 0 && !SlotsToKeepLookup.Contains(slotId ?? "")) || SlotsToEmptyLookup.Contains(slotId ?? "");

    private void EmptySlots(KinloPartDefinition part)
    {
        foreach (var slot in part.Slots ?? [])
        {
            if (ShouldSlotBeEmptied(slot.Identifier)) slot.Part = null;
        }
    }
}
