/*
 * Builds a new record by walking the live rig from its root parts down. Read turns a part into a
 * definition and calls itself for the part held in each slot, so the record nests as the rig does.
 * Property values come from the property components, not from the Properties maps kept on
 * KinloCharacter and KinloPart.
 */
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo;

/// <summary>Reads an assembled rig back into a record.</summary>
public static class KinloCharacterSerializer
{
    /// <summary>The record of a rig, with its empty slots.</summary>
    public static KinloCharacterDefinition Serialize(KinloCharacter character) => Serialize(character, Options.Default);

    /// <summary>The record of a rig.</summary>
    public static KinloCharacterDefinition Serialize(KinloCharacter character, Options options) => new()
    {
        Parts = RootParts(character).ConvertAll(part => Read(part, options)),
        Properties = ReadProperties<IKinloCharacterProperty, KinloCharacter>(character),
    };

    /// <summary>
    /// A part on the character's own object is the sole root; otherwise direct children are
    /// searched, and those without a part drop out.
    /// </summary>
    private static List<KinloPart> RootParts(KinloCharacter character) => character.Get<KinloPart>() is { } own
        ? [own]
        : [.. character.Transform.Children.ToArray().Select(child => child.Object.Get<KinloPart>()).OfType<KinloPart>()];

    private static KinloPartDefinition Read(KinloPart part, Options options)
    {
        var properties = ReadProperties<IKinloPartProperty, KinloPart>(part);
        // Kept apart from the slots map, which lacks skipped empty slots, so a repeated id is
        // still noticed.
        var seen = new HashSet<string>();
        var slots = new OrderedDictionary<string, KinloSlotDefinition>();
        foreach (var slot in part.Own<KinloSlot, KinloPart>())
        {
            if (slot.Identifier is not { } id) continue;
            if (!seen.Add(id)) Log.Warning($"Duplicate Slot Found: {id} in {slot.Object.Name}", slot);
            // Counts switched-off parts too, so clothes that KinloExclusiveSlotManager has hidden
            // stay in the record.
            var held = slot.GetInChildren<KinloPart>(includeInactive: true);
            // If a filled slot and then an empty one share an id, the empty one replaces it when
            // empty slots are included; otherwise the filled one stays.
            if (held is not null || options.IncludeEmptySlots)
                slots[id] = new() { Identifier = id, Part = held is null ? null : Read(held, options) };
        }
        return new() { Identifier = part.Identifier, Properties = properties, Slots = [.. slots.Values] };
    }

    private static Dictionary<string, string?> ReadProperties<TProperty, TOwner>(TOwner owner)
        where TProperty : class, IKinloProperty where TOwner : Component
    {
        var properties = new Dictionary<string, string?>();
        foreach (var property in owner.Own<TProperty, TOwner>())
        {
            if (property.PropertyName is not { } name) continue;
            if (properties.ContainsKey(name)) Log.Warning($"Duplicated Property Name {name} in {owner.Object.Name}", owner);
            // The later of two equal names wins, and a null value is still recorded.
            properties[name] = property.PropertyValue;
        }
        return properties;
    }

    /// <summary>What goes into the record.</summary>
    /// <param name="IncludeEmptySlots">Whether slots without a part are listed.</param>
    public record struct Options(bool IncludeEmptySlots)
    {
        /// <summary>Everything, the empty slots too.</summary>
        public static Options Default => new(IncludeEmptySlots: true);
    }
}
