/*
 * Builds a rounded rectangle from four quarter circles and the straight pieces between them. The
 * base class calls AddFill while populating, and ShapeOutline calls AddOutline with the same
 * rectangle. Both take the radius from RadiusIn and the corners from Corner, so band and fill
 * follow one edge.
 */
namespace VantoUI;

/// <summary>A rectangle whose corners may be rounded.</summary>
public sealed class RectangleGraphic : ShapeGraphic
{
    /// <summary>
    /// Kept as set and capped only on use, so a rectangle that grows regains its full radius.
    /// </summary>
    [Authored] internal float m_Radius;

    /// <summary>The radius of the corners; no more than half the shorter side of it is used.</summary>
    public float Radius { get => m_Radius; set => StoreForVertices(ref m_Radius, value); }

    internal override void AddOutline(List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType type)
    {
        var r = RadiusIn(rect);
        for (var i = 0; i < 4; i++)
        {
            var (square, angle) = Corner(rect, r, i);
            GraphicUtil.AddEllipseOutline(verts, square, color, size, type, angle, 90);
        }

        // Shortened by the radius at both ends, because the corner arcs cover the rest.
        var sides = new Rect(rect.X, rect.Y + r, rect.Width, rect.Height - 2f * r);
        GraphicUtil.AddRectOutline(verts, sides, color, size, type, EdgeType.Left);
        GraphicUtil.AddRectOutline(verts, sides, color, size, type, EdgeType.Right);
        GraphicUtil.AddRectOutline(verts, Middle(rect, r), color, size, type, EdgeType.Top);
        GraphicUtil.AddRectOutline(verts, Middle(rect, r), color, size, type, EdgeType.Bottom);
    }

    private protected override void AddFill(List<CanvasVertex> verts, Rect rect)
    {
        var r = RadiusIn(rect);
        for (var i = 0; i < 4; i++)
        {
            var (square, angle) = Corner(rect, r, i);
            GraphicUtil.AddEllipseFill(verts, square, Color, Type, angle, 90);
        }

        // For 100 by 40 with radius 10, the strips are 10 by 20 and the middle is 80 by 40.
        var side = new Rect(rect.X, rect.Y + r, r, rect.Height - 2f * r);
        GraphicUtil.AddRectFill(verts, side, Color, Type);
        GraphicUtil.AddRectFill(verts, Middle(rect, r), Color, Type);
        GraphicUtil.AddRectFill(verts, side with { X = rect.XMax - r }, Color, Type);
    }

    private static Rect Middle(Rect rect, float r) => new(rect.X + r, rect.Y, rect.Width - 2f * r, rect.Height);

    /// <summary>The square around a corner's circle and the angle at which its quarter starts, clockwise from the lower left.</summary>
    private static (Rect Square, int Angle) Corner(Rect rect, float r, int index)
    {
        // Angles run counter-clockwise from the right, so 0 to 90 is the upper right quarter.
        var d = 2f * r;
        return index switch
        {
            0 => (new(rect.X, rect.Y, d, d), 180),
            1 => (new(rect.X, rect.YMax - d, d, d), 90),
            2 => (new(rect.XMax - d, rect.YMax - d, d, d), 0),
            _ => (new(rect.XMax - d, rect.Y, d, d), 270),
        };
    }

    /// <summary>
    /// The cap stops opposite corners overlapping: 100 by 40 with radius 30 uses 20, leaving side
    /// strips of no height.
    /// </summary>
    private float RadiusIn(Rect rect) => MathF.Min(m_Radius, MathF.Min(rect.Width, rect.Height) * 0.5f);
}
