using System.Collections.Concurrent;
using System.IO;
using System.Security.Cryptography;
using System.Threading.Tasks;

namespace Nestwick.Studio.Synthesis;

/// <summary>Renders recipes on all cores, and keeps the clips on disk for as long as neither recipes nor kit change.</summary>
internal static class ClipCache
{
    private const string SourcePrefix = "SoundSources/";

    /// <summary>A hash of the sources of kit and recipes, which the build embeds: the assembly itself changes with all game code.</summary>
    public static string SourceHash()
    {
        var studio = typeof(ClipCache).Assembly;
        var sources = studio.GetManifestResourceNames().Where(name => name.StartsWith(SourcePrefix, StringComparison.Ordinal));
        using var text = new MemoryStream();
        foreach (var name in sources.Order(StringComparer.Ordinal))
        {
            using var source = studio.GetManifestResourceStream(name);
            source?.CopyTo(text);
        }

        if (text.Length == 0) throw new InvalidOperationException("The studio was built without the sources of its sounds.");
        return Convert.ToHexStringLower(SHA256.HashData(text.ToArray()))[..12];
    }

    /// <summary>The clips of recipes by name, read from the edition's folder or rendered into it. Other editions are deleted.</summary>
    public static IReadOnlyDictionary<string, SoundClip> Fill(string root, string edition, IReadOnlyList<Recipe> recipes)
    {
        // Files are named after clips, and some systems do not tell capitals from small letters.
        if (recipes.GroupBy(recipe => recipe.Name, StringComparer.OrdinalIgnoreCase).FirstOrDefault(same => same.Count() > 1) is { } twins)
            throw new InvalidOperationException($"Two sounds are named \"{twins.Key}\".");

        var folder = Directory.CreateDirectory(Path.Combine(root, edition));
        foreach (var other in new DirectoryInfo(root).GetDirectories().Where(other => other.Name != edition)) other.Delete(recursive: true);

        // The longest first and one at a time, or a single core would end up with all the tunes.
        var queue = Partitioner.Create(recipes.OrderByDescending(recipe => recipe.Loop), EnumerablePartitionerOptions.NoBuffering);
        var clips = new ConcurrentDictionary<string, SoundClip>();
        Parallel.ForEach(queue, recipe => clips[recipe.Name] = ReadOrRender(recipe, Path.Combine(folder.FullName, recipe.Name + ".wav")));
        return clips;
    }

    private static SoundClip ReadOrRender(Recipe recipe, string path)
    {
        if (WavFile.Read(path) is not { } clip)
        {
            clip = Packing.Pack(Mastering.Render(recipe), recipe.Loop > 0);
            WavFile.Write(path, clip);
        }

        clip.Name = recipe.Name;
        return clip;
    }
}
