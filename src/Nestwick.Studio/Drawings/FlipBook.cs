using VantoMesh;

namespace Nestwick.Studio;

/// <summary>Binds drawings into a <see cref="MeshAnimation"/>. Pages count from 1, as the files do. Each call gives another book.</summary>
/// <example><code>
/// var intro = FlipBook.Of("ui/LogoIntro-", framesPerSecond: 12).Sounding(1, "IntroBrand").Resting(12, frames: 10);
/// Thing("Logo").Playing(intro)
/// </code></example>
public sealed class FlipBook
{
    private readonly string m_Name;
    private readonly int m_FramesPerSecond;
    private readonly Page[] m_Pages;

    /// <summary>Binds any drawings or selections from them; each shows with its origin at the animator's.</summary>
    public FlipBook(string name, int framesPerSecond, params IEnumerable<Drawing> drawings)
        : this(name, framesPerSecond, drawings.Select(drawing => new Page(drawing, 1, [])).ToArray()) { }

    private FlipBook(string name, int framesPerSecond, Page[] pages)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(framesPerSecond);
        if (pages.Length == 0) throw new ArgumentException($"There are no drawings for the flip book \"{name}\".");
        m_Name = name;
        m_FramesPerSecond = framesPerSecond;
        m_Pages = pages;
    }

    /// <summary>The asset, which is the same one however often this book is asked.</summary>
    public MeshAnimation Animation => field ??= Bind();

    /// <summary>Binds the numbered drawings whose names begin alike, such as "ui/Spinner-".</summary>
    public static FlipBook Of(string prefix, int framesPerSecond) =>
        new(prefix[(prefix.LastIndexOf('/') + 1)..].TrimEnd('-'), framesPerSecond, DrawingDesk.Art.All(prefix));

    /// <summary>Makes a loop of one drawing whose corners a function moves; that is told the share of the loop that has passed.</summary>
    public static FlipBook Bending(Drawing drawing, int frames, int framesPerSecond, Func<Vector3, float, Vector3> bend) =>
        new(drawing.Name, framesPerSecond, Enumerable.Range(0, frames)
            .Select(frame => new Page(drawing, 1, [], corner => bend(corner, (float)frame / frames))).ToArray());

    /// <summary>The book with a clip of the sound desk that starts when a page comes up.</summary>
    public FlipBook Sounding(int page, string clip) => Changed(page, old => old with { Sounds = [.. old.Sounds, SoundDesk.Clip(clip)] });

    /// <summary>The book with a page that stays up for some frames instead of one.</summary>
    public FlipBook Resting(int page, int frames)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(frames);
        return Changed(page, old => old with { Frames = frames });
    }

    /// <summary>The book with every drawing changed, as by <c>page => page.About(hub)</c>.</summary>
    public FlipBook Each(Func<Drawing, Drawing> change) =>
        new(m_Name, m_FramesPerSecond, Array.ConvertAll(m_Pages, page => page with { Drawing = change(page.Drawing) }));

    private FlipBook Changed(int page, Func<Page, Page> change)
    {
        if (page < 1 || page > m_Pages.Length)
            throw new ArgumentOutOfRangeException(nameof(page), page, $"The flip book \"{m_Name}\" has the pages 1 to {m_Pages.Length}.");

        Page[] pages = [.. m_Pages];
        pages[page - 1] = change(pages[page - 1]);
        return new(m_Name, m_FramesPerSecond, pages);
    }

    private MeshAnimation Bind()
    {
        var frames = m_Pages.SelectMany(page => Enumerable.Range(0, page.Frames).Select(
            frame => new MeshAnimationFrame { Meshes = [page.Mesh], AudioClips = frame == 0 ? page.Sounds : [] })).ToArray();
        var area = m_Pages.Select(page => page.Drawing.Bounds).Aggregate((all, one) => all.Including(one));
        return new()
        {
            Name = m_Name,
            Frames = frames,
            Layers = [new() { Meshes = Array.ConvertAll(frames, frame => frame.GetMesh(0)) }],
            FramesPerSecond = m_FramesPerSecond,
            PixelsPerMeter = (int)DrawingDesk.UnitsPerSceneUnit,
            ContentSize = area.Size,
            AnchorPoint = -area.Min / area.Size,

            // No time of day in it, so that the same drawings always give the same content file.
            m_Version = $"{m_Name}_1_{frames.Length}",
        };
    }

    private sealed record Page(Drawing Drawing, int Frames, SoundClip[] Sounds, Func<Vector3, Vector3>? Bend = null)
    {
        public TriangleMesh Mesh => Bend is null
            ? Drawing.Mesh
            : new([.. Drawing.Mesh.Positions.ToArray().Select(Bend)], Drawing.Mesh.Indices, Drawing.Mesh.Colors);
    }
}
