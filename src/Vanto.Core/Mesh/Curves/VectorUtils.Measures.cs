namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const float LengthPrecision = 0.001f;
    private const float LargeCoordinate = 10000f;

    /// <summary>The length of a curve, summed over pieces so short that a quadratic can stand in for each.</summary>
    public static float SegmentLength(BezierSegment segment, float precision = LengthPrecision)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(precision);

        // Far out on either side the pieces would be too many, and too short for a float to tell their ends apart.
        if (HasLargeCoordinates(segment) || HasLargeCoordinates(new(-segment.P0, -segment.P1, -segment.P2, -segment.P3)))
            return SegmentLengthIterative(segment, Math.Min(100, (int)(1f / precision)));

        var sum = 0f;
        while (AdaptiveQuadraticApproxSplitPoint(segment, precision) is < 1f and var t)
        {
            SplitSegment(segment, t, out var piece, out segment);
            sum += PieceLength(piece);
        }

        return sum + PieceLength(segment);

        static float PieceLength(BezierSegment piece) =>
            MidPointQuadraticApproxLength(piece) is var length && float.IsFinite(length) ? length : SegmentLengthIterative(piece);
    }

    /// <summary>The length of each curve of a path.</summary>
    public static float[] SegmentsLengths(IList<BezierPathSegment> segments, bool closed, float precision = LengthPrecision) =>
        [.. SegmentsInPath(segments, closed).Select(curve => SegmentLength(curve, precision))];

    /// <summary>The length of a path; its closing curve counts as a straight line.</summary>
    public static float SegmentsLength(IList<BezierPathSegment> segments, bool closed, float precision = LengthPrecision) =>
        SegmentsLengths(segments, false, precision).Sum() +
        (closed && segments.Count >= 2 ? Vector2.Distance(segments[^1].P0, segments[0].P0) : 0f);

    /// <summary>The length of a curve, summed over some chords.</summary>
    public static float SegmentLengthIterative(BezierSegment segment, int steps = 10)
    {
        if (steps < 3) return Vector2.Distance(segment.P0, segment.P3);

        var length = 0f;
        var from = segment.P0;
        for (var i = 1; i <= steps; i++)
        {
            var to = Eval(segment, (float)i / steps);
            length += Vector2.Distance(from, to);
            from = to;
        }

        return length;
    }

    /// <summary>The length of the quadratic that shares a curve's ends and middle.</summary>
    public static float MidPointQuadraticApproxLength(BezierSegment segment)
    {
        var chord = segment.P3 - segment.P0;
        var lead = (3f * (segment.P2 - segment.P0) - chord + 3f * (segment.P1 - segment.P0)) * 0.25f;
        var bend = chord - 2f * lead;
        if (chord.IsNearZero()) return lead.IsNearZero() ? 0f : lead.Length();
        if (lead.IsNearZero() || lead.IsNear(chord)) return chord.Length();
        if (bend.IsNearZero()) return 2f * lead.Length();

        // The integral of sqrt(a t² + b t + c) from 0 to 1.
        Vector2Double u = bend.WithZ(0f), v = lead.WithZ(0f);
        double a = 4 * u.sqrMagnitude, b = 8 * Vector2Double.Dot(u, v), c = 4 * v.sqrMagnitude;
        var length = 0.25 / a * ((2 * a + b) * Math.Sqrt(a + b + c) - b * Math.Sqrt(c));
        var k = 4 * a * c - b * b;

        // Judged against the curve's own size: k is tiny for every short or nearly straight curve, but its term is not.
        if (Math.Abs(k) <= Epsilon * a * c) return (float)length;

        var growth = (2 * a + b + 2 * Math.Sqrt((a + b + c) * a)) / (2 * Math.Sqrt(a * c) + b);
        return (float)(length + k / (8 * Math.Pow(a, 1.5)) * Math.Log(growth));
    }

    /// <summary>The parameter up to which a quadratic follows a curve within a precision; 1 or more when it does throughout.</summary>
    public static float AdaptiveQuadraticApproxSplitPoint(BezierSegment segment, float precision) =>
        MathF.Pow(precision * 10.392305f / (0.5f * PowerForm(segment).K3.Length()), 1f / 3f);

    /// <summary>Whether a coordinate of a curve lies above 10000.</summary>
    public static bool HasLargeCoordinates(BezierSegment segment) =>
        Vector2.Max(Vector2.Max(segment.P0, segment.P1), Vector2.Max(segment.P2, segment.P3))
            is { X: > LargeCoordinate } or { Y: > LargeCoordinate };

    /// <summary>The corners of the exact rectangle around a curve.</summary>
    public static void Bounds(BezierSegment segment, out Vector2 min, out Vector2 max)
    {
        (min, max) = (Vector2.Min(segment.P0, segment.P3), Vector2.Max(segment.P0, segment.P3));

        var (k3, k2, k1) = PowerForm(segment);
        Span<float> turns = stackalloc float[4];
        SolveQuadratic(3f * k3.X, 2f * k2.X, k1.X, out turns[0], out turns[1]);
        SolveQuadratic(3f * k3.Y, 2f * k2.Y, k1.Y, out turns[2], out turns[3]);
        foreach (var t in turns)
        {
            if (t is not (>= 0f and <= 1f)) continue;

            var point = Eval(segment, t);
            (min, max) = (Vector2.Min(min, point), Vector2.Max(max, point));
        }
    }

    /// <summary>The exact rectangle around a path without its closing curve; the zero rectangle when it has no curve.</summary>
    public static Rect Bounds(BezierPathSegment[] path) => BoundsOfCurves(SegmentsInPath(path));

    private static Rect BoundsOfCurves(IEnumerable<BezierSegment> curves) => Bounds(curves.SelectMany(curve =>
    {
        Bounds(curve, out var min, out var max);
        return new[] { min, max };
    }));
}
