using Nestwick.Studio.Synthesis;

namespace Nestwick.Studio;

/// <summary>Hands out the game's sounds by name. Their recipes, and a page on writing more, lie in <c>content/sounds</c>.</summary>
public static class SoundDesk
{
    private static readonly Lazy<IReadOnlyDictionary<string, SoundClip>> s_Clips =
        new(() => ClipCache.Fill(BuildNotes.Get("SoundCache"), ClipCache.SourceHash(), RecipeBook.All));

    /// <summary>All clips by name. The first use renders them, or reads them from the cache.</summary>
    public static IReadOnlyDictionary<string, SoundClip> All => s_Clips.Value;

    /// <summary>The one clip of a name, such as "Snap".</summary>
    public static SoundClip Clip(string name) => All.GetValueOrDefault(name)
        ?? throw new ArgumentException($"There is no sound \"{name}\": content/sounds/README.md lists them all.");

    /// <summary>The numbered variants of a sound: "Splash" gives "Splash1", "Splash2" and "Splash3"; one without gives itself.</summary>
    public static SoundClip[] Variants(string name)
    {
        var numbered = Enumerable.InfiniteSequence(1, 1).Select(number => name + number).TakeWhile(All.ContainsKey);
        return [.. numbered.DefaultIfEmpty(name).Select(Clip)];
    }
}
