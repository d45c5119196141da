using Clipper2Lib;
using VantoPolygon;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const float FinestStrokeDeviation = 1e-4f;

    // In integer units: about what a float can tell apart in a drawing of a few hundred scene units.
    private const double HairlineWidth = 4;

    /// <summary>The triangles of a stroke along a contour. They run both ways and may overlap.</summary>
    public static void TessellatePath(
        BezierContour contour, PathProperties pathProps, TessellationOptions tessellateOptions, out Vector2[] vertices, out int[] indices)
    {
        var stroke = pathProps.Stroke ?? throw new ArgumentException("The path has no stroke.", nameof(pathProps));
        (vertices, indices) = ([], []);
        if (!CanWalk(contour, tessellateOptions)) return;

        VectorClip.RequireInRange(new(stroke.HalfThickness));
        tessellateOptions.MaxCordDeviation = MathF.Max(FinestStrokeDeviation, tessellateOptions.MaxCordDeviation);
        tessellateOptions.MaxTanAngleDeviation = MathF.Max(FinestStrokeDeviation, tessellateOptions.MaxTanAngleDeviation);

        using var job = WorkLimit.Begin();
        var strip = new StrokeStrip([], []);
        StrokeWalk.Draw(contour, pathProps, stroke, tessellateOptions, strip);
        (vertices, indices) = ([.. strip.Vertices], [.. strip.Indices]);
    }

    /// <summary>How many chords a round end or corner gets; at least 3.</summary>
    public static int CalculateArcSteps(float radius, float fromAngle, float toAngle, TessellationOptions tessellateOptions)
    {
        var step = tessellateOptions.StepDistance == float.MaxValue ? float.MaxValue : tessellateOptions.StepDistance / radius;
        if (tessellateOptions.MaxCordDeviation != float.MaxValue)
        {
            var sag = MathF.Min(tessellateOptions.MaxCordDeviation / radius, 1f);
            if (MathF.Min(step, MathF.Asin(MathF.Sqrt(sag * (2f - sag)))) is > Epsilon and var finer) step = finer;
        }

        if (tessellateOptions.MaxTanAngleDeviation < QuarterTurn) step = MathF.Min(step, 2f * tessellateOptions.MaxTanAngleDeviation);
        return Math.Max((int)(MathF.Abs(fromAngle - toAngle) / step + 0.5f), 3);
    }

    /// <summary>The two triangles of a rectangle.</summary>
    public static void TessellateRect(Rect rect, out Vector2[] vertices, out int[] indices) =>
        (vertices, indices) = (CornersOf(rect, 0f), [1, 0, 2, 2, 0, 3]);

    /// <summary>The four mitred sides of a rectangle's border, starting with the left one.</summary>
    public static void TessellateRectBorder(Rect rect, float halfThickness, out Vector2[] vertices, out int[] indices)
    {
        Vector2[] outer = CornersOf(rect, halfThickness), inner = CornersOf(rect, -halfThickness);
        var sides = Enumerable.Range(0, 4);
        vertices = [.. sides.SelectMany(side => new[] { outer[(side + 3) % 4], outer[side], inner[side], inner[(side + 3) % 4] })];
        indices = [.. sides.SelectMany(side => new[] { 0, 3, 2, 2, 1, 0 }.Select(corner => 4 * side + corner))];
    }

    private static Vector2[] CornersOf(Rect rect, float margin)
    {
        Vector2 min = rect.Min - new Vector2(margin), max = rect.Max + new Vector2(margin);
        return [min, new(max.X, min.Y), max, new(min.X, max.Y)];
    }

    private static void TessellateStroke(
        BezierContour contour, PathProperties props, Stroke stroke, List<Geometry> geoms, TessellationOptions options,
        GeometryUsageFlags flags)
    {
        TessellatePath(contour, props, options, out var vertices, out var indices);

        // Non-zero, or a line would be cut away wherever it crosses or doubles back over itself.
        var polygons = PolygonTessellator.Outline(VectorClip.ToPolygon(vertices, Matrix2D.identity), indices, FillRule.NonZero);
        polygons.RemoveAll(IsCrack);
        if (polygons.Count == 0) return;

        var fill = stroke.Fill is SolidFill ? null : stroke.Fill;
        geoms.Add(new()
        {
            PolygonList = polygons,
            Color = ColorOf(stroke.Fill),
            Fill = fill,
            FillTransform = stroke.FillTransform,
            UsageFlags = flags,
        });
    }

    // A hole that only rounding left between two triangles.
    private static bool IsCrack(Path64 polygon) =>
        Clipper.Area(polygon) is < 0 and var area && -area < HairlineWidth * ((Vector2Double)Bounds(polygon).size).magnitude;
}
