using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo;

/// <summary>Finds things in a record, changes it, and scores how far a choice is from it.</summary>
public static class KinloCharacterDefinitionUtil
{
    /// <summary>What a slot with another part adds to a difference.</summary>
    public const int SlotWeight = 10;

    /// <summary>What a property with another value adds to a difference.</summary>
    public const int PropertyWeight = 1;

    /// <summary>A record that holds one root part and nothing else.</summary>
    public static KinloCharacterDefinition CreateEmptyRigDefinition(string? rigId, string? note) =>
        new() { Parts = [new() { Identifier = rigId, Note = note }] };

    /// <summary>Puts a copy of each change in place of the part's slot of that id, or after its slots.</summary>
    public static void UpdateDefinition(KinloPartDefinition? part, IEnumerable<KinloSlotDefinition>? slotChanges)
    {
        if (part is null || slotChanges is null) return;
        var slots = part.Slots ??= [];
        foreach (var copy in slotChanges.Select(change => new KinloSlotDefinition(change)).ToList())
        {
            var index = slots.FindIndex(slot => slot.Identifier == copy.Identifier);
            if (index < 0) slots.Add(copy);
            else slots[index] = copy;
        }
    }

    /// <summary>Puts a new mount where a part was, and the part into the mount's slot. The mount keeps the very map it is given.</summary>
    public static void MountPart(
        KinloCharacterDefinition? definition, string? partId, string? mountPartId, string? mountSlotId,
        Dictionary<string, string?>? mountProperties)
    {
        if (definition?.Parts is not { } roots || string.IsNullOrEmpty(mountPartId) || string.IsNullOrEmpty(mountSlotId)) return;
        if (FindPart(definition, partId, out var holder) is not { } part) return;
        var mount = new KinloPartDefinition
        {
            Identifier = mountPartId,
            Note = "Mount Part",
            Properties = mountProperties ?? [],
            Slots = [new() { Identifier = mountSlotId, Note = "Mount Slot", Part = part }],
        };
        if (holder is null) roots[roots.IndexOf(part)] = mount;
        else holder.Part = mount;
    }

    /// <summary>Puts a part in place of the root part that holds it, whose other contents are dropped.</summary>
    public static void UnmountPart(KinloCharacterDefinition? definition, string? partId)
    {
        if (definition?.Parts is not { } roots || string.IsNullOrEmpty(partId)) return;
        for (var i = 0; i < roots.Count && roots[i]?.Identifier != partId; i++)
        {
            if (FindChildPart(roots[i], partId) is not { } part) continue;
            roots[i] = part;
            return;
        }
    }

    /// <summary>The first part with an id, depth first.</summary>
    public static KinloPartDefinition? FindPart(KinloCharacterDefinition? definition, string? partId) =>
        FindPart(definition, partId, out _);

    /// <summary>The first part with an id, depth first, and the slot that holds it unless it is a root part.</summary>
    public static KinloPartDefinition? FindPart(
        KinloCharacterDefinition? definition, string? partId, out KinloSlotDefinition? slotDefinition)
    {
        slotDefinition = null;
        if (string.IsNullOrEmpty(partId)) return null;
        foreach (var root in definition?.Parts ?? [])
        {
            if (root?.Identifier == partId) return root;
            if (FindChildPart(root, partId, out slotDefinition) is { } part) return part;
        }
        return null;
    }

    /// <summary>The first part with an id below a part, depth first.</summary>
    public static KinloPartDefinition? FindChildPart(KinloPartDefinition? partDefinition, string? childPartId) =>
        FindChildPart(partDefinition, childPartId, out _);

    /// <summary>The first part with an id below a part, depth first, and the slot that holds it.</summary>
    public static KinloPartDefinition? FindChildPart(
        KinloPartDefinition? partDefinition, string? childPartId, out KinloSlotDefinition? slotDefinition)
    {
        slotDefinition = string.IsNullOrEmpty(childPartId)
            ? null
            : SlotsBelow(partDefinition).FirstOrDefault(slot => slot.Part?.Identifier == childPartId);
        return slotDefinition?.Part;
    }

    /// <summary>The first slot with an id, depth first.</summary>
    public static KinloSlotDefinition? FindSlot(KinloCharacterDefinition? definition, string? slotId) =>
        definition?.Parts?.SelectMany(SlotsBelow).FirstOrDefault(slot => slot.Identifier == slotId);

    /// <summary>A part's own slots by id; of two with one id, the later counts.</summary>
    public static Dictionary<string, KinloSlotDefinition> CreateSlotLookup(KinloPartDefinition? partDefinition)
    {
        var lookup = new Dictionary<string, KinloSlotDefinition>();
        foreach (var slot in partDefinition?.Slots ?? [])
        {
            if (slot is { Identifier.Length: > 0 }) lookup[slot.Identifier] = slot;
        }
        return lookup;
    }

    /// <summary>How much some slots would change a part: 0 for not at all.</summary>
    public static int CompareSlottedParts(KinloPartDefinition? basePartDefinition, IEnumerable<KinloSlotDefinition?>? slotDefinitions) =>
        basePartDefinition is null ? int.MaxValue : CompareSlottedParts(CreateSlotLookup(basePartDefinition), slotDefinitions);

    /// <summary>How much some slots would change a part whose slots were looked up beforehand: 0 for not at all.</summary>
    public static int CompareSlottedParts(
        IReadOnlyDictionary<string, KinloSlotDefinition>? baseSlotLookup, IEnumerable<KinloSlotDefinition?>? slotDefinitions)
    {
        if (baseSlotLookup is null || slotDefinitions is null) return int.MaxValue;
        var score = 0;
        foreach (var candidate in slotDefinitions)
        {
            var worn = candidate?.Identifier is { } id ? baseSlotLookup.GetValueOrDefault(id)?.Part : null;
            if (worn?.Identifier != candidate?.Part?.Identifier) score += SlotWeight;
            score += CompareProperties(worn?.Properties, candidate?.Part?.Properties);
        }
        return score;
    }

    /// <summary>The id of the mount that a character's part sits in; null if that part is a root part.</summary>
    public static string? GetMountPartId(KinloCharacterDefinition? definition, KinloPartDefinition? characterPart) =>
        definition?.Parts is [var first, ..] roots && !roots.Contains(characterPart!) ? first?.Identifier : null;

    /// <summary>How much a mount, or none, would change a character with this root part: 0 for not at all.</summary>
    public static int CompareMountParts(
        KinloPartDefinition? basePartDefinition, string? rigId, string? mountPartId, IReadOnlyDictionary<string, string?>? mountProperties)
    {
        if (basePartDefinition is null) return int.MaxValue;
        if (string.IsNullOrEmpty(mountPartId)) return basePartDefinition.Identifier == rigId ? 0 : 2 * SlotWeight;
        return basePartDefinition.Identifier == mountPartId
            ? CompareProperties(basePartDefinition.Properties, mountProperties)
            : SlotWeight;
    }

    private static int CompareProperties(Dictionary<string, string?>? present, IReadOnlyDictionary<string, string?>? wanted) =>
        PropertyWeight * (wanted?.Count(entry => present?.Contains(entry) is not true) ?? 0);

    private static IEnumerable<KinloSlotDefinition> SlotsBelow(KinloPartDefinition? part)
    {
        foreach (var slot in part?.Slots ?? [])
        {
            if (slot is null) continue;
            yield return slot;
            foreach (var inner in SlotsBelow(slot.Part)) yield return inner;
        }
    }
}
