namespace VantoMesh.Internal;

/// <summary>Names animators by their way down from the component that switches between them.</summary>
internal static class AnimatorKeys
{
    /// <summary>The names from the top's direct child down to a place; none for the top itself and for what lies outside.</summary>
    public static string? Between(Transform top, Transform place, char separator)
    {
        if (place == top || place.Parent is not { } parent) return null;
        if (parent == top) return place.Object.Name;
        return Between(top, parent, separator) is { } above ? $"{above}{separator}{place.Object.Name}" : null;
    }

    /// <summary>Tells the author of two animators at one path.</summary>
    public static void ReportRepeat(Component owner, string key) =>
        Log.Warning($"{owner} has two animators with the key \"{key}\"; the second is left out.", owner);
}
