using System.Reflection;
using Nestwick.Studio.Synthesis;

namespace Nestwick.Studio;

/// <summary>Hands out the game's sounds by name. Their recipes, and a page on writing more, lie in <c>content/sounds</c>.</summary>
public static class SoundDesk
{
    private static readonly Lazy<IReadOnlyDictionary<string, SoundClip>> s_Clips =
        new(() => ClipCache.Fill(CacheFolder, ClipCache.SourceHash(), RecipeBook.All));

    private static string CacheFolder => typeof(SoundDesk).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .Single(entry => entry.Key == "SoundCache").Value ?? throw new InvalidOperationException("The build names no sound cache.");

    /// <summary>The one clip of a name, such as "Snap". The first call renders or reads all of them.</summary>
    public static SoundClip Clip(string name) => s_Clips.Value.GetValueOrDefault(name)
        ?? throw new ArgumentException($"There is no sound \"{name}\": content/sounds/README.md lists them all.");

    /// <summary>The numbered variants of a sound: "Splash" gives "Splash1", "Splash2" and "Splash3"; one without gives itself.</summary>
    public static SoundClip[] Variants(string name)
    {
        var numbered = Enumerable.InfiniteSequence(1, 1).Select(number => name + number).TakeWhile(s_Clips.Value.ContainsKey);
        return [.. numbered.DefaultIfEmpty(name).Select(Clip)];
    }
}
