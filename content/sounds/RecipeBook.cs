namespace Nestwick.Studio.Synthesis;

/// <summary>Every recipe there is.</summary>
internal static class RecipeBook
{
    /// <summary>The recipes of all families.</summary>
    public static IReadOnlyList<Recipe> All { get; } =
    [
        .. Tunes.Recipes, .. Ambiences.Recipes, .. Instruments.Recipes, .. Voices.Recipes,
        .. Play.Recipes, .. Interface.Recipes, .. Materials.Recipes,
    ];
}
