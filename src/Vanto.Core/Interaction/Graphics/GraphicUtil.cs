namespace VantoUI;

/// <summary>Appends the triangles of flat shapes, three corners each. Angles are whole degrees, counter-clockwise from +x.</summary>
public static class GraphicUtil
{
    private const int DegreesPerStep = 6;

    /// <summary>Whether a rectangle is too small to draw anything in.</summary>
    public static bool IsEmpty(Rect rect) => rect.Size.Length() < 1f;

    /// <summary>Appends a rectangle.</summary>
    public static void AddRectFill(List<CanvasVertex> verts, Rect rect, Rgba color, FillType fillType)
    {
        if (fillType != FillType.None && !IsEmpty(rect)) AddBox(verts, rect.Min, rect.Max, color);
    }

    /// <summary>Appends a sector of the ellipse in a rectangle, in whole steps: what is left of the length is dropped.</summary>
    public static void AddEllipseFill(List<CanvasVertex> verts, Rect rect, Rgba color, FillType fillType, int offset, int length)
    {
        if (fillType == FillType.None || IsEmpty(rect)) return;
        var (center, radii, steps) = (rect.Center, rect.Size * 0.5f, length / DegreesPerStep);
        for (var i = 0; i < steps; i++)
        {
            var (from, to) = StepOfArc(offset, length / steps, i);
            AddTriangle(verts, center, center + radii * from, center + radii * to, color);
        }
    }

    /// <summary>Appends a band along one edge of a rectangle, which stops short of the corners.</summary>
    public static void AddRectOutline(List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType outlineType, EdgeType edgeType)
    {
        if (outlineType == OutlineType.None || IsEmpty(rect)) return;
        var (inner, outer) = Band(size, outlineType);
        switch (edgeType)
        {
            case EdgeType.Top: AddBox(verts, new(rect.X, rect.YMax + inner), new(rect.XMax, rect.YMax + outer), color); break;
            case EdgeType.Bottom: AddBox(verts, new(rect.X, rect.Y - outer), new(rect.XMax, rect.Y - inner), color); break;
            case EdgeType.Left: AddBox(verts, new(rect.X - outer, rect.Y), new(rect.X - inner, rect.YMax), color); break;
            case EdgeType.Right: AddBox(verts, new(rect.XMax + inner, rect.Y), new(rect.XMax + outer, rect.YMax), color); break;
        }
    }

    /// <summary>Appends a band along an arc of the ellipse in a rectangle.</summary>
    public static void AddEllipseOutline(
        List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType outlineType, int offset, int length)
    {
        if (outlineType == OutlineType.None || IsEmpty(rect)) return;
        var (center, band, steps) = (rect.Center, Band(size, outlineType), length / DegreesPerStep);
        var (inner, outer) = (rect.Size * 0.5f + new Vector2(band.Inner), rect.Size * 0.5f + new Vector2(band.Outer));
        for (var i = 0; i < steps; i++)
        {
            var (from, to) = StepOfArc(offset, length / steps, i);
            AddQuad(verts, center + inner * from, center + outer * from, center + outer * to, center + inner * to, color);
        }
    }

    private static (float Inner, float Outer) Band(int size, OutlineType type) =>
        (type == OutlineType.Inner ? -size : 0, type == OutlineType.Outer ? size : 0);

    private static (Vector2 From, Vector2 To) StepOfArc(int offset, int step, int index) =>
        (Vector2.UnitX.Rotated(offset + index * step), Vector2.UnitX.Rotated(offset + (index + 1) * step));

    private static void AddBox(List<CanvasVertex> verts, Vector2 min, Vector2 max, Rgba32 color) =>
        AddQuad(verts, min, new(min.X, max.Y), max, new(max.X, min.Y), color);

    private static void AddQuad(List<CanvasVertex> verts, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Rgba32 color)
    {
        AddTriangle(verts, a, b, c, color);
        AddTriangle(verts, c, d, a, color);
    }

    private static void AddTriangle(List<CanvasVertex> verts, Vector2 a, Vector2 b, Vector2 c, Rgba32 color)
    {
        verts.Add(new(a, color));
        verts.Add(new(b, color));
        verts.Add(new(c, color));
    }
}
