using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;

namespace Nestwick.Studio;

/// <summary>Turns the SVG files of a folder into <see cref="Drawing"/>s, each once. Any thread may ask.</summary>
public sealed class DrawingDesk
{
    /// <summary>How many units of a drawing make one unit of a scene.</summary>
    public const float UnitsPerSceneUnit = 72f;

    private static readonly Lazy<DrawingDesk> s_Art =
        new(() => new DrawingDesk(BuildNotes.Get("ArtFolder"), BuildNotes.Get("DrawingCache")));

    private readonly SortedDictionary<string, Lazy<Drawing>> m_Drawings = new(StringComparer.Ordinal);
    private readonly ConcurrentQueue<string> m_Traced = [];
    private readonly TracingCache? m_Cache;

    /// <summary>Opens a folder of drawings. With a cache folder, only files that changed since an earlier run are traced.</summary>
    public DrawingDesk(string artFolder, string? cacheFolder = null)
    {
        m_Cache = cacheFolder is null ? null : new TracingCache(cacheFolder);
        foreach (var file in Directory.EnumerateFiles(Path.GetFullPath(artFolder), "*.svg", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(artFolder, file)[..^".svg".Length].Replace('\\', '/');
            m_Drawings[name] = new Lazy<Drawing>(() => new Drawing(new MeshShelf(name, file, Read(name, file))));
        }
    }

    /// <summary>The desk of the game's own drawings, those in <c>content/art</c>.</summary>
    public static DrawingDesk Art => s_Art.Value;

    /// <summary>The names of all drawings, such as "pieces/Apple", in order.</summary>
    public IReadOnlyCollection<string> Names => m_Drawings.Keys;

    /// <summary>The names of those that this desk had to trace because the cache did not hold them.</summary>
    public IReadOnlyCollection<string> Traced => m_Traced;

    /// <summary>Whether there is a drawing of this name.</summary>
    public bool Has(string name) => m_Drawings.ContainsKey(name);

    /// <summary>A drawing by its path without the ending, such as "pieces/Apple".</summary>
    /// <exception cref="DrawingException">The file cannot be turned into triangles.</exception>
    public Drawing Get(string name)
    {
        if (m_Drawings.TryGetValue(name, out var drawing)) return drawing.Value;
        var alike = Names.Where(other => other.Contains(Path.GetFileName(name), StringComparison.OrdinalIgnoreCase)).Take(8).ToList();
        var hint = alike.Count > 0 ? $" There are {string.Join(", ", alike)}." : "";
        throw new KeyNotFoundException($"There is no drawing \"{name}\".{hint}");
    }

    /// <summary>All drawings whose names begin alike, such as "ui/Spinner-" or "cast/", in order. They are traced side by side.</summary>
    /// <exception cref="DrawingException">The first file that cannot be turned into triangles.</exception>
    public IReadOnlyList<Drawing> All(string prefix = "")
    {
        var names = Names.Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).ToList();
        Parallel.ForEach(names, name =>
        {
            try
            {
                Get(name);
            }
            catch (DrawingException)
            {
                // It comes again below, in order and unwrapped.
            }
        });
        return names.ConvertAll(Get);
    }

    private Tracing Read(string name, string file)
    {
        var svg = File.ReadAllBytes(file);
        if (m_Cache?.Find(name, svg) is { } known) return known;

        var tracing = Tracer.Trace(file, svg);
        m_Traced.Enqueue(name);
        m_Cache?.Store(name, svg, tracing);
        return tracing;
    }
}
