/*
 * Draws a capsule as two half ellipses with a rectangle between them, for the fill and for the
 * outline. Both methods take their parts from Split, which puts the caps on the shorter sides, and
 * leave the triangles to GraphicUtil.
 */
namespace VantoUI;

/// <summary>A rectangle whose two short sides are half circles.</summary>
public sealed class CapsuleGraphic : ShapeGraphic
{
    internal override void AddOutline(List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType type)
    {
        var (first, middle, last, angle) = Split(rect);
        var isUpright = rect.Height > rect.Width;
        // The pieces are appended counter-clockwise: a wide capsule starts with its top edge, an
        // upright one with its top cap and ends with its right edge.
        if (!isUpright) GraphicUtil.AddRectOutline(verts, middle, color, size, type, EdgeType.Top);
        GraphicUtil.AddEllipseOutline(verts, first, color, size, type, angle, 180);
        GraphicUtil.AddRectOutline(verts, middle, color, size, type, isUpright ? EdgeType.Left : EdgeType.Bottom);
        GraphicUtil.AddEllipseOutline(verts, last, color, size, type, angle + 180, 180);
        if (isUpright) GraphicUtil.AddRectOutline(verts, middle, color, size, type, EdgeType.Right);
    }

    private protected override void AddFill(List<CanvasVertex> verts, Rect rect)
    {
        var (first, middle, last, angle) = Split(rect);
        GraphicUtil.AddEllipseFill(verts, first, Color, Type, angle, 180);
        GraphicUtil.AddRectFill(verts, middle, Color, Type);
        GraphicUtil.AddEllipseFill(verts, last, Color, Type, angle + 180, 180);
    }

    /// <summary>The squares around the two caps, the straight part between them, and the angle at which the first cap starts.</summary>
    private static (Rect First, Rect Middle, Rect Last, int Angle) Split(Rect rect)
    {
        var (x, y, w, h) = rect;
        // A 100 by 40 rectangle gets 40-wide caps at x and x + 60 and a 60-wide middle from x +
        // 20, the first cap's centre. A square takes the second case with a middle of no width.
        return h > w
            ? (new(x, rect.YMax - w, w, w), new(x, y + w * 0.5f, w, h - w), new(x, y, w, w), 0)
            : (new(x, y, h, h), new(x + h * 0.5f, y, w - h, h), new(rect.XMax - h, y, h, h), 90);
    }
}
