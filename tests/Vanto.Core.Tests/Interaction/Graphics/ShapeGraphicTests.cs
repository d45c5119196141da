/*
 * Checks the triangles that rectangle, ellipse and capsule graphics produce with and without
 * outlines, by count, area, bounds and colour. The shapes are built as canvas components and read
 * after a host step, while the arc test calls the fill routine directly. Both ways rely on three
 * consecutive vertices forming one triangle.
 */
using VantoUI;

namespace Tests.Graphics;

public sealed class ShapeGraphicTests : GameTest
{
    private readonly Canvas m_Canvas = TestCanvas.Overlay();

    // The areas are those of the true shapes; the polygons fall short of them by a fifth of a per cent.
    [Theory]
    [InlineData(typeof(RectangleGraphic), null, 100f, 60f, 66, 5657f)]
    [InlineData(typeof(RectangleGraphic), null, 100f, 30f, 66, 2807f)]
    [InlineData(typeof(RectangleGraphic), typeof(RectangleOutline), 100f, 60f, 194, 6850f)]
    [InlineData(typeof(RectangleGraphic), typeof(RectangleOutline), 0.5f, 0.5f, 0, 0f)]
    [InlineData(typeof(EllipseGraphic), typeof(EllipseOutline), 100f, 60f, 180, 5768f)]
    [InlineData(typeof(EllipseGraphic), typeof(RectangleOutline), 100f, 60f, 60, 4712f)]
    [InlineData(typeof(CapsuleGraphic), null, 60f, 60f, 62, 2827f)]
    [InlineData(typeof(CapsuleGraphic), typeof(CapsuleOutline), 100f, 60f, 186, 6352f)]
    [InlineData(typeof(CapsuleGraphic), typeof(CapsuleOutline), 60f, 100f, 186, 6352f)]
    public void A_shape_and_its_outline_cover_their_area_once(
        Type shape, Type? outline, float width, float height, int triangles, float area)
    {
        // The radius of 20 set below is cut to half the shorter side: at a height of 30 it becomes
        // 15, and 3000 - (4 - pi) * 15 * 15 = 2807.
        var item = m_Canvas.Child<CanvasRect>(width, height).Object;
        var graphic = (CanvasGraphic)item.Add(shape);
        (graphic as RectangleGraphic)?.Radius = 20f;
        // The outline counts although its component is disabled: the ellipse grows to half axes of
        // 54 and 34, and pi * 54 * 34 = 5768. An outline of another kind adds nothing, so that
        // ellipse stays at 4712.
        if (outline is not null) item.Add(outline).Enabled = false;
        item.Get<RectangleOutline>()?.Size = 4;
        item.Get<EllipseOutline>()?.Size = 4;
        item.Get<CapsuleOutline>()?.Size = 4;

        Host.Step();

        var corners = graphic.Geometry.Positions.ToArray().Chunk(3).ToList();
        Assert.Equal(triangles, corners.Count);
        // Half the length of the cross product is a triangle's area. Overlapping triangles are
        // summed twice, so an outline that also covered the fill would make the total too large.
        Assert.Equal(area, corners.Sum(c => Vector3.Cross(c[1] - c[0], c[2] - c[0]).Length() / 2f), area * 0.003f);
        Assert.Equal(0f, graphic.Geometry.Bounds.Center.Length(), 0.001f);
    }

    [Fact]
    public void An_inner_outline_stays_inside_and_shows_without_the_fill()
    {
        var shape = m_Canvas.Child<CapsuleGraphic>(100f, 40f);
        var outline = shape.Object.Add<CapsuleOutline>();
        // The geometry is built once before the types change, so what is read at the end has to
        // come from a rebuild.
        Host.Step();

        (shape.Type, outline.Type) = (FillType.None, OutlineType.Inner);
        Host.Step();

        Assert.Equal(new(100f, 40f, 0f), shape.Geometry.Bounds.Size);
        Assert.Equal(outline.Color, (Rgba)Assert.Single(shape.Geometry.Colors.ToArray().Distinct()));
    }

    /// <summary>
    /// A step is 6 degrees, so 100 degrees give 16 whole steps and the remaining 4 are dropped.
    /// Less than one step, or a negative angle, gives no triangles.
    /// </summary>
    [Theory]
    [InlineData(100, 16)]
    [InlineData(5, 0)]
    [InlineData(-90, 0)]
    public void An_arc_takes_whole_steps_only(int degrees, int triangles)
    {
        var verts = new List<CanvasVertex>();

        GraphicUtil.AddEllipseFill(verts, new(0f, 0f, 10f, 10f), Rgba.White, FillType.Fill, 0, degrees);

        Assert.Equal(3 * triangles, verts.Count);
    }
}
