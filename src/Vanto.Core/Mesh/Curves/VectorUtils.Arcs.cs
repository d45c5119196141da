namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const float QuarterTurn = MathF.PI / 2f;
    private const float QuarterCircleHandle = 0.55191505f;

    /// <summary>The quarter of the circle, 0 to 3, in which an angle ends.</summary>
    public static int QuadrantAtAngle(float angle)
    {
        angle %= MathF.Tau;
        return (angle < 0f ? angle + MathF.Tau : angle) switch { <= QuarterTurn => 0, <= MathF.PI => 1, <= 3f * QuarterTurn => 2, _ => 3 };
    }

    /// <summary>A quarter of the unit circle, turned clockwise by the start angle; only a quarter turn's sweep is round.</summary>
    public static BezierSegment MakeArcQuarter(Vector2 center, float startAngleRads, float sweepAngleRads)
    {
        var (sin, cos) = MathF.SinCos(sweepAngleRads);
        BezierSegment arc = new(new(1f, 0f), new(1f, QuarterCircleHandle), new(cos + QuarterCircleHandle * sin, sin), new(cos, sin));
        return TransformSegment(arc, center, startAngleRads, Vector2.One);
    }

    /// <summary>One of the four quarters of the unit circle, counter-clockwise with y up.</summary>
    public static BezierSegment ArcSegmentForQuadrant(int quadrant) =>
        quadrant is >= 0 and <= 3 ? MakeArcQuarter(Vector2.Zero, -quadrant * QuarterTurn, QuarterTurn) : default;

    /// <summary>A path along a circle, a whole turn at most; a negative sweep runs clockwise with y up.</summary>
    public static BezierPathSegment[] MakeArc(Vector2 center, float startAngleRads, float sweepAngleRads, float radius)
    {
        var start = startAngleRads + MathF.Min(sweepAngleRads, 0f);
        var angle = MathF.Min(MathF.Abs(sweepAngleRads), MathF.Tau);

        List<BezierSegment> curves = [];
        for (var quadrant = 0; quadrant * QuarterTurn < angle; quadrant++)
        {
            var curve = ArcSegmentForQuadrant(quadrant);
            var rest = angle - quadrant * QuarterTurn;
            if (rest < QuarterTurn) SplitSegment(curve, QuarterParameterAt(rest), out curve, out _);
            if (!IsEmptySegment(curve)) curves.Add(TransformSegment(curve, center, -start, new(radius)));
        }

        return BezierSegmentsToPath(sweepAngleRads < 0f ? [.. curves.Select(FlipSegment).Reverse()] : [.. curves]);
    }

    /// <summary>The path of an elliptical arc given by its ends, as in SVG; a straight one when the radii allow no arc.</summary>
    public static BezierPathSegment[] BuildEllipsePath(
        Vector2 p0, Vector2 p1, float rotation, float rx, float ry, bool largeArc, bool sweep)
    {
        if (Vector2.Distance(p0, p1) < Epsilon) return [];

        ComputeEllipseParameters(p0, p1, rotation, rx, ry, largeArc, sweep, out var center, out var start, out var turn, out rx, out ry);
        var path = TransformBezierPath(MakeArc(Vector2.Zero, start, turn, 1f), center, rotation, new(rx, ry));
        if (path.Length == 0) return MakePathLine(p0, p1);

        // A long radius magnifies the rounding of the angles into a visible step at either end.
        (path[0].P0, path[^1].P0) = (p0, p1);
        return path;
    }

    /// <summary>Turns an arc given by its ends into centre, start angle, sweep and radii that are large enough.</summary>
    public static void ComputeEllipseParameters(
        Vector2 p0, Vector2 p1, float phi, float rx, float ry, bool fa, bool fs,
        out Vector2 c, out float theta1, out float sweepTheta, out float adjustedRx, out float adjustedRy)
    {
        // Worked out on the unit circle of which the ellipse is a stretched and turned copy.
        var radii = new Vector2Double(Math.Abs(rx), Math.Abs(ry));
        var half = Matrix2DDouble.RotateRH(phi).MultiplyVector(((p0 - p1) / 2f).WithZ(0f)) / radii;
        var growth = Math.Max(half.magnitude, 1);
        (radii, half) = (radii * growth, half / growth);

        var center = Vector2Double.Perpendicular(half) * Math.Sqrt(Math.Abs(1 / half.sqrMagnitude - 1)) * (fa == fs ? 1 : -1);
        Vector2Double from = half - center, to = -half - center;
        var turn = Math.Atan2(from.x * to.y - from.y * to.x, Vector2Double.Dot(from, to));
        if (fs && turn < 0) turn += Math.Tau;
        if (!fs && turn > 0) turn -= Math.Tau;

        c = ((Vector3)Matrix2DDouble.RotateLH(phi).MultiplyVector(center * radii)).XY() + (p0 + p1) / 2f;
        (theta1, sweepTheta) = ((float)Math.Atan2(from.y, from.x), (float)turn);
        (adjustedRx, adjustedRy) = ((float)radii.x, (float)radii.y);
    }

    /// <summary>Grows the radii of an ellipse around the origin until it reaches a point.</summary>
    public static void EnsureRadiiAreLargeEnough(Vector2 p, ref float rx, ref float ry)
    {
        if ((p / new Vector2(rx, ry)).Length() is > 1f and var growth) (rx, ry) = (rx * growth, ry * growth);
    }

    // By halving: the closed form for a curve's crossing with a ray breaks down on the diagonals and at the quarter's ends.
    private static float QuarterParameterAt(float angle)
    {
        var quarter = ArcSegmentForQuadrant(0);
        var ray = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        var t = 0.5f;
        for (var step = 0.25f; step > 1e-8f; step /= 2f) t += Cross(Eval(quarter, t), ray) > 0f ? step : -step;
        return t;
    }
}
