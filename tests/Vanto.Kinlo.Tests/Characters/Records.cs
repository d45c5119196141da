/*
 * Builds records as nested calls that mirror the tree, and turns a record back into a short text
 * for comparing. The With methods change the object they are given and return it for chaining.
 */
using VantoKinlo;
using static VantoKinlo.KinloCharacterDefinition;

namespace Tests.Characters;

/// <summary>Writes records in the shape of their trees.</summary>
internal static class Records
{
    public static KinloCharacterDefinition Record(params KinloPartDefinition[] parts) => new() { Parts = [.. parts] };

    /// <summary>
    /// Without slots the list is null rather than empty.
    /// </summary>
    public static KinloPartDefinition Part(string? id, params KinloSlotDefinition[] slots) =>
        new() { Identifier = id, Slots = slots.Length == 0 ? null : [.. slots] };

    public static KinloSlotDefinition Slot(string? id, KinloPartDefinition? part = null) => new() { Identifier = id, Part = part };

    public static KinloPartDefinition With(this KinloPartDefinition part, string name, string? value)
    {
        (part.Properties ??= [])[name] = value;
        return part;
    }

    public static KinloCharacterDefinition With(this KinloCharacterDefinition record, string name, string? value)
    {
        // Relies on a new record having its properties; a part's are created on demand.
        record.Properties![name] = value;
        return record;
    }

    /// <summary>The parts and slots alone, like "Body(hat=Cap hand)".</summary>
    public static string Shape(KinloCharacterDefinition? record) => string.Join(' ', record?.Parts?.Select(Shape) ?? []);

    /// <summary>
    /// Null and empty slot lists both print without brackets.
    /// </summary>
    private static string Shape(KinloPartDefinition part) =>
        part.Slots is [_, ..] slots ? $"{part.Identifier}({string.Join(' ', slots.Select(Shape))})" : $"{part.Identifier}";

    /// <summary>
    /// A nameless part still prints its "=", which tells it from an empty slot.
    /// </summary>
    private static string? Shape(KinloSlotDefinition slot) =>
        slot.Part is null ? slot.Identifier : $"{slot.Identifier}={Shape(slot.Part)}";
}
