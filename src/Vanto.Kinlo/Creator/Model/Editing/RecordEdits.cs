using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>The changes of a record that the edited character and its tiles have in common.</summary>
internal static class RecordEdits
{
    /// <summary>Copies properties over those of a record, and tells whether that changed it.</summary>
    public static bool MergeProperties(this KinloCharacterDefinition definition, Dictionary<string, string?>? properties)
    {
        var changed = definition.Properties is null;
        var own = definition.Properties ??= [];
        foreach (var (name, value) in properties ?? [])
        {
            changed |= !own.TryGetValue(name, out var old) || old != value;
            own[name] = value;
        }
        return changed;
    }

    /// <summary>The value of a property of the character, if it has one.</summary>
    public static string? PropertyValue(this KinloCharacterDefinition? definition, string? name) =>
        name is null ? null : definition?.Properties?.GetValueOrDefault(name);

    /// <summary>Takes a body out of its mount and seats it in another. The properties are copied: outfits share theirs.</summary>
    public static void ChangeMount(
        this KinloCharacterDefinition definition,
        KinloPartDefinition characterPart,
        string? mountPartId,
        string? mountSlotId,
        Dictionary<string, string?>? mountProperties)
    {
        KinloCharacterDefinitionUtil.UnmountPart(definition, characterPart.Identifier);
        KinloCharacterDefinitionUtil.MountPart(definition, characterPart.Identifier, mountPartId, mountSlotId, new(mountProperties ?? []));
    }

    /// <summary>Replaces what a body wears by the counterparts for another body; what has none comes off.</summary>
    public static void RemapSlots(this ResourceEquivalenceInfo equivalences, KinloPartDefinition part, string rigId)
    {
        foreach (var slot in part.Slots ?? [])
        {
            if (slot.Part is not { Identifier: { Length: > 0 } heldId } held) continue;
            equivalences.RemapProperties(held.Properties, rigId);
            if (!equivalences.TryGetResourceForRig(heldId, rigId, out var counterpart))
            {
                Log.Warning($"No part found to replace {heldId} in for rig {rigId}");
                held.Identifier = null;
            }
            else if (counterpart != heldId)
            {
                held.Identifier = counterpart;
                equivalences.RemapSlots(held, rigId);
            }
        }
    }

    /// <summary>Replaces the values that differ from body to body by their counterparts, where they have one.</summary>
    public static void RemapProperties(this ResourceEquivalenceInfo equivalences, Dictionary<string, string?>? properties, string rigId)
    {
        foreach (var (name, value) in properties?.ToArray() ?? [])
        {
            if (equivalences.IsPropertyRigEquivalenceResource(name) && equivalences.TryGetResourceForRig(value, rigId, out var counterpart))
            {
                properties![name] = counterpart;
            }
        }
    }
}
