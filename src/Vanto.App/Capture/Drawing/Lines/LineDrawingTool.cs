using VantoTouch;

namespace VantoDrawing;

/// <summary>Draws a smooth stroke for each finger. Only what is new gets drawn: the rest lives on as pixels of the surface.</summary>
public sealed class LineDrawingTool : Component, IDrawingTool
{
    [Authored] internal Rgba m_Color = Rgba.Black;
    [Authored] internal LineOptions m_Options = new();
    [Authored] internal Material? m_Material;

    private readonly Dictionary<int, Line> m_Lines = [];
    private TriangleMesh? m_Mesh;

    /// <summary>The colour of what is drawn from now on.</summary>
    public Rgba Color { get => m_Color; set => m_Color = value; }

    /// <summary>What strokes are drawn with; without one, their own colours show.</summary>
    public Material? Material => m_Material;

    /// <summary>The strokes by the identifiers of their touches. A finished one stays until a new touch needs it.</summary>
    public IReadOnlyDictionary<int, Line> Lines => m_Lines;

    /// <summary>The triangles of the last render.</summary>
    public LineGeometry Geometry { get; } = new();

    /// <summary>The same as a mesh.</summary>
    public TriangleMesh Mesh => m_Mesh ??= new();

    /// <summary>From the drawing plane to the unit square, which the quad of the surface fills.</summary>
    /// <remarks>The quad keeps its size when the window, and with it the camera's view, changes its shape.</remarks>
    public static Affine GetMeshMatrix(DrawingSurface surface) =>
        Affine.From(new(0.5f, 0.5f, 0f), Quaternion.Identity, (Vector2.One / surface.Transform.LocalScale.XY()).WithZ(0f));

    /// <summary>From the unit square to the pixels of what is being drawn into.</summary>
    public static Affine GetProjectionMatrix() =>
        Affine.From(default, Quaternion.Identity, new(Painter.Target.Width, Painter.Target.Height, 1f));

    /// <summary>The stroke under a key, if there is one.</summary>
    public Line? FindLine(int key) => m_Lines.GetValueOrDefault(key);

    /// <summary>Adds a new stroke under a key.</summary>
    public Line CreateLine(int key) => m_Lines[key] = new();

    /// <summary>The stroke under a key, else one that is free to be used again, else a new one.</summary>
    /// <remarks>No finger's identifier ever comes again, so a stroke for each would make every frame dearer than the last.</remarks>
    public Line FindOrCreateLine(int key)
    {
        if (FindLine(key) is { } own) return own;
        foreach (var (oldKey, line) in m_Lines)
        {
            if (!line.IsFinished) continue;
            RemoveLine(oldKey);
            return m_Lines[key] = line;
        }

        return CreateLine(key);
    }

    /// <summary>Puts a stroke under a key, or with none removes the key.</summary>
    public void SetLine(int key, Line? line)
    {
        if (line is null) m_Lines.Remove(key);
        else m_Lines[key] = line;
    }

    /// <summary>Forgets the stroke under a key.</summary>
    public void RemoveLine(int key) => SetLine(key, null);

    /// <summary>How far the stroke of a touch is drawn; the origin if it has none.</summary>
    public Vector2 GetLastRenderedPoint(Touch touch) => FindLine(touch.Identifier)?.LastRenderedPoint ?? default;

    public bool OnTouchBegan(DrawingSurface surface, Touch touch)
    {
        FindOrCreateLine(touch.Identifier).OnTouchBegan(surface, Color, touch, m_Options);
        return true;
    }

    public void OnTouchMoved(DrawingSurface surface, Touch touch) =>
        FindLine(touch.Identifier)?.OnTouchMoved(surface, Color, touch, m_Options);

    public void OnTouchEnded(DrawingSurface surface, Touch touch) =>
        FindLine(touch.Identifier)?.OnTouchEnded(surface, Color, touch, m_Options);

    public void OnTouchCancelled(DrawingSurface surface, Touch touch) => OnTouchEnded(surface, touch);

    public void OnRender(DrawingSurface surface)
    {
        Geometry.Reset();
        foreach (var line in m_Lines.Values) line.OnRender(Geometry, m_Options);
        Geometry.CopyToMesh(Mesh);
        if (Geometry.TriangleCount == 0 || surface.RenderTexture is not { } picture) return;

        using var scope = Painter.Into(picture);
        Painter.Draw(Mesh, GetProjectionMatrix() * GetMeshMatrix(surface), Material);
    }

    protected override void OnDestroyed() => m_Mesh?.Destroy();
}
