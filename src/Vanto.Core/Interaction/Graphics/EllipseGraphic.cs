namespace VantoUI;

/// <summary>The ellipse that touches all four edges of the rectangle.</summary>
public sealed class EllipseGraphic : ShapeGraphic
{
    internal override void AddOutline(List<CanvasVertex> verts, Rect rect, Rgba color, int size, OutlineType type) =>
        GraphicUtil.AddEllipseOutline(verts, rect, color, size, type, 0, 360);

    private protected override void AddFill(List<CanvasVertex> verts, Rect rect) =>
        GraphicUtil.AddEllipseFill(verts, rect, Color, Type, 0, 360);
}
