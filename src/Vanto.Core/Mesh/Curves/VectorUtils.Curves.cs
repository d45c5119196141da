namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const float TangentProbe = 0.01f;

    /// <summary>The curves between a path's entries, and back to the first when it is closed.</summary>
    public static IEnumerable<BezierSegment> SegmentsInPath(IEnumerable<BezierPathSegment> segments, bool closed = false)
    {
        var path = segments as IList<BezierPathSegment> ?? [.. segments];
        if (path.Count < 2) yield break;

        for (var i = 0; i < path.Count - 1; i++) yield return PathSegmentAtIndex(path, i);
        if (closed) yield return new(path[^1].P0, path[^1].P1, path[^1].P2, path[0].P0);
    }

    /// <summary>The curve from one entry of a path to the next.</summary>
    public static BezierSegment PathSegmentAtIndex(IList<BezierPathSegment> path, int index)
    {
        if (index < 0 || index >= path.Count - 1) throw new IndexOutOfRangeException("Invalid index passed to PathSegmentAtIndex");

        var entry = path[index];
        return new(entry.P0, entry.P1, entry.P2, path[index + 1].P0);
    }

    /// <summary>Whether a path ends where it starts, so that closing it takes no further curve.</summary>
    public static bool PathEndsPerfectlyMatch(IList<BezierPathSegment> path) =>
        path.Count >= 2 && Vector2.DistanceSquared(path[0].P0, path[^1].P0) <= Epsilon;

    /// <summary>The point of a curve at a parameter from 0 to 1.</summary>
    public static Vector2 Eval(BezierSegment segment, float t)
    {
        var (k3, k2, k1) = PowerForm(segment);
        return ((k3 * t + k2) * t + k1) * t + segment.P0;
    }

    /// <summary>The direction of a curve, also where it stands still for a moment.</summary>
    public static Vector2 EvalTangent(BezierSegment segment, float t)
    {
        var (k3, k2, k1) = PowerForm(segment);
        var derivative = (3f * t * k3 + 2f * k2) * t + k1;
        if (derivative.LengthSquared() >= Epsilon) return derivative.Normalized();

        // The slope of a short chord, worked out so that no two nearly equal points are subtracted.
        var near = t > 0.5f ? t - TangentProbe : t + TangentProbe;
        return (k3 * (t * t + t * near + near * near) + k2 * (t + near) + k1).Normalized();
    }

    /// <summary>The direction of a curve, turned a quarter counter-clockwise.</summary>
    public static Vector2 EvalNormal(BezierSegment segment, float t) => LeftOf(EvalTangent(segment, t));

    /// <summary>The point of a curve and its direction there.</summary>
    public static Vector2 EvalFull(BezierSegment segment, float t, out Vector2 tangent)
    {
        tangent = EvalTangent(segment, t);
        return Eval(segment, t);
    }

    /// <summary>The point of a curve, its direction and its normal there.</summary>
    public static Vector2 EvalFull(BezierSegment segment, float t, out Vector2 tangent, out Vector2 normal)
    {
        var point = EvalFull(segment, t, out tangent);
        normal = LeftOf(tangent);
        return point;
    }

    /// <summary>The factors of t³, t², t and 1 in a curve's polynomial.</summary>
    public static Vector2[] BezierCoefficients(BezierSegment segment)
    {
        var (k3, k2, k1) = PowerForm(segment);
        return [k3, k2, k1, segment.P0];
    }

    /// <summary>Cuts a curve in two at a parameter.</summary>
    public static void SplitSegment(BezierSegment segment, float t, out BezierSegment b1, out BezierSegment b2)
    {
        var (p0, p1, p2, p3) = segment;
        Vector2 a = Vector2.Lerp(p0, p1, t), b = Vector2.Lerp(p1, p2, t), c = Vector2.Lerp(p2, p3, t), cut = Eval(segment, t);
        b1 = new(p0, a, Vector2.Lerp(a, b, t), cut);
        b2 = new(cut, Vector2.Lerp(b, c, t), c, p3);
    }

    /// <summary>Whether a curve never leaves its start.</summary>
    public static bool IsEmptySegment(BezierSegment segment) =>
        Vector2.DistanceSquared(segment.P0, segment.P1) <= Epsilon &&
        Vector2.DistanceSquared(segment.P0, segment.P2) <= Epsilon &&
        Vector2.DistanceSquared(segment.P0, segment.P3) <= Epsilon;

    /// <summary>The same curve, run backwards.</summary>
    public static BezierSegment FlipSegment(BezierSegment segment) => new(segment.P3, segment.P2, segment.P1, segment.P0);

    /// <summary>The cubic curve that runs exactly like a quadratic one.</summary>
    public static BezierSegment QuadraticToCubic(Vector2 p0, Vector2 p1, Vector2 p2) =>
        new(p0, p0 + (p1 - p0) * (2f / 3f), p2 + (p1 - p2) * (2f / 3f), p2);

    /// <summary>A curve, mapped by a matrix.</summary>
    public static BezierSegment TransformSegment(BezierSegment segment, Matrix2D matrix) =>
        new(matrix * segment.P0, matrix * segment.P1, matrix * segment.P2, matrix * segment.P3);

    /// <summary>A curve, scaled, then turned clockwise by some radians, then moved.</summary>
    public static BezierSegment TransformSegment(BezierSegment segment, Vector2 translation, float rotation, Vector2 scaling) =>
        TransformSegment(segment, Placement(translation, rotation, scaling));

    /// <summary>A copy of a path, mapped by a matrix.</summary>
    public static BezierPathSegment[] TransformBezierPath(BezierPathSegment[] path, Matrix2D matrix) =>
        Array.ConvertAll(path, entry => new BezierPathSegment(matrix * entry.P0, matrix * entry.P1, matrix * entry.P2));

    /// <summary>A copy of a path, scaled, then turned clockwise by some radians, then moved.</summary>
    public static BezierPathSegment[] TransformBezierPath(BezierPathSegment[] path, Vector2 translation, float rotation, Vector2 scaling) =>
        TransformBezierPath(path, Placement(translation, rotation, scaling));

    private static Matrix2D Placement(Vector2 translation, float rotation, Vector2 scaling) =>
        Matrix2D.Translate(translation) * Matrix2D.RotateLH(rotation) * Matrix2D.Scale(scaling);

    // Built from the legs of the control polygon, so that a small curve far from the origin keeps its digits.
    private static (Vector2 K3, Vector2 K2, Vector2 K1) PowerForm(in BezierSegment segment)
    {
        Vector2 first = segment.P1 - segment.P0, middle = segment.P2 - segment.P1, last = segment.P3 - segment.P2;
        return (first - 2f * middle + last, 3f * (middle - first), 3f * first);
    }
}
