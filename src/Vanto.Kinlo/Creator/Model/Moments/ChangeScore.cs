using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>Measures how much a character has changed, by its body and its parts; colours do not count.</summary>
internal static class ChangeScore
{
    /// <summary>The score from one body to another; the highest there is if either is missing.</summary>
    public static int Between(KinloPartDefinition? last, KinloPartDefinition? current, int rigScore, IEnumerable<SlotGroupScore> groups)
    {
        if (last is null || current is null) return rigScore + groups.Sum(static group => group.Score);
        return (last.Identifier == current.Identifier ? 0 : rigScore) + groups
            .Where(group => group.Slots.IdSet().Any(slot => PartIn(last, slot) != PartIn(current, slot)))
            .Sum(static group => group.Score);
    }

    private static string PartIn(KinloPartDefinition body, string slotId) =>
        body.Slots?.Find(slot => slot.Identifier == slotId)?.Part?.Identifier ?? "";
}
