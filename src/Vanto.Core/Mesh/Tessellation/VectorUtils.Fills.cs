using Clipper2Lib;
using VantoPolygon;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Appends a shape's fill, then a stroke for each of its contours.</summary>
    public static void TessellateShape(
        Shape shape, List<Geometry> geoms, TessellationOptions options, bool isConvex, GeometryUsageFlags geomFlags)
    {
        using var job = WorkLimit.Begin();
        WorkLimit.Spend(WorkLimit.Point);
        var stroke = shape.PathProps.Stroke;

        if (shape.Fill is { } fill and not PatternFill)
        {
            var color = ColorOf(fill) * new Rgba(1f, 1f, 1f, fill.Opacity);
            TryOrSkip(() =>
            {
                if (isConvex && shape.Contours.Length == 1) TessellateConvexContour(shape, stroke, color, geoms, options, geomFlags);
                else TessellateShapeLibTess(shape, color, geoms, options, geomFlags);
            });
        }

        if (stroke is not { HalfThickness: > Epsilon }) return;

        var firstLine = geoms.Count;
        foreach (var contour in shape.Contours)
            TryOrSkip(() => TessellateStroke(contour, shape.PathProps, stroke, geoms, options, geomFlags));
        if (stroke.Fill is GradientFill) SpreadOverShape(geoms[firstLine..], shape);
    }

    /// <summary>Appends the fill of a shape with one convex contour, as a fan around its middle.</summary>
    public static void TessellateConvexContour(
        Shape shape, Stroke? stroke, Rgba color, List<Geometry> geoms, TessellationOptions options, GeometryUsageFlags geomFlags)
    {
        if (shape.Contours is not [{ Segments: { Length: > 0 } entries } contour]) return;

        var center = entries.Aggregate(Vector2.Zero, (sum, entry) => sum + entry.P0) / entries.Length;
        var points = TraceShape(contour, stroke, options);
        int[] fan = [.. Enumerable.Range(0, points.Length).SelectMany(k => new[] { 0, k + 1, (k + 1) % points.Length + 1 })];
        AddFill(VectorClip.BuildTriangleClipPaths([center, .. points], fan, Matrix2D.identity), shape, color, geoms, geomFlags);
    }

    /// <summary>Appends the fill of any shape, by the rule of its paint.</summary>
    public static void TessellateShapeLibTess(
        Shape shape, Rgba color, List<Geometry> geoms, TessellationOptions options, GeometryUsageFlags geomFlags)
    {
        var outlines = shape.Contours.Select(contour => TraceShape(contour, shape.PathProps.Stroke, options));
        Paths64 contours = [.. outlines.Select(outline => VectorClip.ToPolygon(outline, Matrix2D.identity))];
        var rule = shape.Fill?.Mode == FillMode.OddEven ? FillRule.EvenOdd : FillRule.NonZero;
        AddFill(PolygonTessellator.Outline(contours, rule), shape, color, geoms, geomFlags);
    }

    /// <summary>A contour as a ring of points, with one more wherever a dash of its stroke starts or ends.</summary>
    public static Vector2[] TraceShape(BezierContour contour, Stroke? stroke, TessellationOptions options)
    {
        if (!CanWalk(contour, options)) return [];

        // An open contour's last entry has no control points: the fill closes it in a straight line.
        var entries = contour.Segments;
        if (!contour.Closed) entries = [.. entries[..^1], EntryOf(MakeLine(entries[^1].P0, entries[0].P0))];

        using var job = WorkLimit.Begin();
        var pattern = new PathPatternIterator(stroke?.Pattern, stroke?.PatternOffset ?? 0f);
        var walker = new PathDistanceForwardIterator(entries, closed: true, options);
        List<Vector2> points = [walker.EvalCurrent()];
        for (; !walker.Ended; pattern.Advance())
        {
            foreach (var _ in Stops(walker, pattern.SegmentLength, options.StepDistance)) points.Add(walker.EvalCurrent());
            if (!walker.Ended) points.Add(walker.EvalCurrent());
        }

        if (Vector2.DistanceSquared(points[0], points[^1]) < Epsilon) points.RemoveAt(points.Count - 1);
        return [.. points];
    }

    /// <summary>The rectangle that gradients are placed by: a shape's bounds, with 1 for the missing side of a level or upright line.</summary>
    internal static Rect GradientBounds(Shape shape)
    {
        var bounds = SceneNodeBounds(new() { Shapes = [shape] });
        return bounds with { Width = bounds.Width < Epsilon ? 1f : bounds.Width, Height = bounds.Height < Epsilon ? 1f : bounds.Height };
    }

    // A gradient has its place in the shape, but is laid over the bounds of each line, which reach further or cover only a part.
    private static void SpreadOverShape(List<Geometry> lines, Shape shape)
    {
        var toShape = Matrix2D.Spanning(GradientBounds(shape)).Inverse();
        foreach (var line in lines) line.FillTransform *= toShape * Matrix2D.Spanning(VectorClip.BoundsOf(line.PolygonList));
    }

    private static Rgba ColorOf(IFill? fill) => fill is SolidFill solid ? solid.Color : Rgba.White;

    private static void AddFill(Paths64? polygons, Shape shape, Rgba color, List<Geometry> geoms, GeometryUsageFlags flags)
    {
        if (polygons is not { Count: > 0 }) return;

        geoms.Add(new()
        {
            PolygonList = polygons,
            Color = color,
            Fill = shape.Fill,
            FillTransform = shape.FillTransform,
            UsageFlags = flags,
        });
    }
}
