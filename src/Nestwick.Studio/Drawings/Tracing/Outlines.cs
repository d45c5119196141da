using Clipper2Lib;
using VantoVectorGraphics;

namespace Nestwick.Studio;

/// <summary>
/// Spends corners where they show. The tessellator follows each curve closely, one at a time; here a whole outline is then thinned to
/// the fewest corners that stay within a tolerance.
/// </summary>
internal static class Outlines
{
    // In drawing units, which are the pixels of a 720 pixel view.
    private const float Tolerance = 0.2f;

    // A turn of more than about 20 degrees was drawn as a corner: sampling a curve never turns that far at once.
    private const float CornerCosine = 0.94f;

    private static readonly VectorUtils.TessellationOptions s_Closely = new()
    {
        StepDistance = float.MaxValue,
        MaxCordDeviation = float.MaxValue,
        MaxTanAngleDeviation = 0.025f,
        SamplingStepSize = 1f / 32f,
    };

    /// <summary>Tessellates the shapes of one node, placed and clipped by the nodes around it, given from the inside out.</summary>
    public static List<VectorUtils.Geometry> Tessellate(List<Shape> shapes, IEnumerable<SceneNode> around)
    {
        var alone = around.Aggregate(new SceneNode { Shapes = shapes }, (inner, node) => new SceneNode
        {
            Children = [inner], Transform = node.Transform, Clipper = node.Clipper, ID = node.ID, DataName = node.DataName,
        });

        var geometries = VectorUtils.TessellateScene(new Scene { Root = alone }, s_Closely);
        foreach (var geometry in geometries)
            geometry.PolygonList = [.. (geometry.PolygonList ?? []).Select(outline => Thin(outline, geometry.SceneTransform))];
        return geometries;
    }

    private static Path64 Thin(Path64 outline, Matrix2D placement)
    {
        // Twice round, so that a stretch can run past the end of the list.
        Vector2[] points = [.. outline.Concat(outline).Select(point => placement.MultiplyVector(VectorClip.ToVector2(point)))];
        var count = outline.Count;
        if (count <= 4) return outline;

        List<int> pins = [.. Enumerable.Range(0, count).Where(i => MustStay(points[i + count - 1], points[i], points[i + 1]))];
        if (pins.Count == 0) pins.Add(0);

        var kept = pins.SelectMany((from, i) => ThinEvenly(points, from, i + 1 < pins.Count ? pins[i + 1] : pins[0] + count)).ToList();
        return kept.Count < 3 ? outline : [.. kept.Select(i => outline[i % count])];
    }

    // Corners stay, and so do the ends of level and upright edges: tilted by a hair, they would show steps and open seams.
    private static bool MustStay(Vector2 before, Vector2 point, Vector2 after)
    {
        var (arriving, leaving) = (point - before, after - point);
        return IsLevelOrUpright(arriving) != IsLevelOrUpright(leaving) || Vector2.Dot(arriving.Normalized(), leaving.Normalized()) < CornerCosine;

        static bool IsLevelOrUpright(Vector2 edge) => edge.Length() > 4f && MathF.Min(MathF.Abs(edge.X), MathF.Abs(edge.Y)) < 1e-3f;
    }

    // Longest strides leave a short one at the end; the least tolerance that needs no more strides shares the way out evenly.
    private static List<int> ThinEvenly(Vector2[] points, int from, int to)
    {
        var (best, low, high) = (Stride(points, from, to, Tolerance), 0f, Tolerance);
        for (var round = 0; round < 6 && best.Count > 1; round++)
        {
            var middle = (low + high) / 2f;
            var tried = Stride(points, from, to, middle);
            if (tried.Count <= best.Count) (best, high) = (tried, middle);
            else low = middle;
        }

        return best;
    }

    private static List<int> Stride(Vector2[] points, int from, int to, float tolerance)
    {
        var stops = new List<int>();
        for (var at = from; at < to;)
        {
            stops.Add(at);
            var start = at++;
            while (at < to && StaysNear(points.AsSpan(start..(at + 2)), tolerance)) at++;
        }

        return stops;
    }

    private static bool StaysNear(ReadOnlySpan<Vector2> stretch, float tolerance)
    {
        var chord = stretch[^1] - stretch[0];
        var squaredLength = MathF.Max(chord.LengthSquared(), VectorUtils.Epsilon);
        foreach (var point in stretch)
        {
            var offset = point - stretch[0];
            if (Vector2.Distance(offset, chord * Maths.Clamp01(Vector2.Dot(offset, chord) / squaredLength)) > tolerance) return false;
        }

        return true;
    }
}
