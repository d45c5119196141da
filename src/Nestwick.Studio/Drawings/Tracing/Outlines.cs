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

    // A seed or a dot would lose its shape to the full tolerance.
    private const float ToleranceBySize = 0.011f;

    private const float ShortestStraightEdge = 6f;

    // A turn of more than about 20 degrees was drawn as a corner: sampling a curve never turns that far at once.
    private const float CornerCosine = 0.94f;

    // A point at every sample, unless the way is straight.
    private static readonly VectorUtils.TessellationOptions s_Closely = new()
    {
        StepDistance = float.MaxValue,
        MaxCordDeviation = float.MaxValue,
        MaxTanAngleDeviation = 0.002f,
        SamplingStepSize = 1f / 32f,
    };

    /// <summary>Tessellates the shapes of one node, placed and clipped by the nodes around it, given from the inside out.</summary>
    public static List<VectorUtils.Geometry> Tessellate(List<Shape> shapes, IEnumerable<SceneNode> around)
    {
        var alone = around.Aggregate(new SceneNode { Shapes = shapes }, (inner, node) => new SceneNode
        {
            Children = [inner],
            Transform = node.Transform,
            Clipper = node.Clipper,
            ID = node.ID,
            DataName = node.DataName,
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

        List<int> pins = [.. Enumerable.Range(0, count).Where(i => MustStay(points[i] - points[i + count - 1], points[i + 1] - points[i]))];
        if (pins.Count == 0) pins.Add(0);
        pins.Add(pins[0] + count);

        var tolerance = MathF.Min(Tolerance, VectorUtils.Bounds(points).Size.Length() * ToleranceBySize);
        var kept = pins.Zip(pins.Skip(1), (from, to) => ThinEitherWay(points[from..(to + 1)], tolerance).Select(stop => from + stop))
            .SelectMany(stops => stops).ToList();
        return kept.Count < 3 ? outline : [.. kept.Select(i => outline[i % count])];
    }

    // Corners stay, and so do the ends of straight edges, known by being far longer than the samples beside them:
    // tilted by a hair, such an edge would show steps and open a seam.
    private static bool MustStay(Vector2 arriving, Vector2 leaving)
    {
        var (shorter, longer) = (MathF.Min(arriving.Length(), leaving.Length()), MathF.Max(arriving.Length(), leaving.Length()));
        return longer > MathF.Max(ShortestStraightEdge, 4f * shorter)
            || Vector2.Dot(arriving.Normalized(), leaving.Normalized()) < CornerCosine;
    }

    // Two shapes that meet along a curve run it in opposite directions, and must keep the same points or a crack opens.
    private static IEnumerable<int> ThinEitherWay(Vector2[] stretch, float tolerance)
    {
        if (Vector2.Dot(stretch[^1] - stretch[0], new Vector2(1f, 0.37f)) >= 0f) return ThinEvenly(stretch, tolerance);
        Array.Reverse(stretch);
        return ThinEvenly(stretch, tolerance).Skip(1).Select(stop => stretch.Length - 1 - stop).Append(0).Reverse();
    }

    // Longest strides leave a short one at the end; the least tolerance that needs no more strides shares the way out evenly.
    private static List<int> ThinEvenly(Vector2[] stretch, float tolerance)
    {
        var (best, low, high) = (Stride(stretch, tolerance), 0f, tolerance);
        for (var round = 0; round < 6 && best.Count > 1; round++)
        {
            var middle = (low + high) / 2f;
            var tried = Stride(stretch, middle);
            if (tried.Count <= best.Count) (best, high) = (tried, middle);
            else low = middle;
        }

        return best;
    }

    private static List<int> Stride(Vector2[] stretch, float tolerance)
    {
        var stops = new List<int>();
        for (var (at, end) = (0, stretch.Length - 1); at < end;)
        {
            stops.Add(at);
            var start = at++;
            while (at < end && StaysNear(stretch.AsSpan(start..(at + 2)), tolerance)) at++;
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
