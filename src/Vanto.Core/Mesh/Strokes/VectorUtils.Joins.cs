using VantoPolygon;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const int EdgeSamples = 100;
    private const float StraightnessOfFolds = 0.02f;

    /// <summary>The corner between a curve of some length and the next; null when they run straight on or straight back.</summary>
    public static JoiningInfo? ForeseeJoining(BezierSegment end, BezierSegment start, float halfThickness, float endSegmentLength)
    {
        var join = new JoiningInfo { JoinPos = end.P3, TanAtEnd = EvalTangent(end, 1f), TanAtStart = EvalTangent(start, 0f) };
        join.SimpleJoin = Maths.Approximately(MathF.Abs(Vector2.Dot(join.TanAtStart, join.TanAtEnd)), 1f);
        if (join.SimpleJoin) return null;

        (join.NormAtEnd, join.NormAtStart) = (LeftOf(join.TanAtEnd), LeftOf(join.TanAtStart));
        var bisector = join.NormAtEnd + join.NormAtStart;
        var miter = bisector == Vector2.Zero ? default : bisector * (2f / bisector.LengthSquared());
        (join.PosThicknessEnd, join.NegThicknessEnd) = BothSides(join.NormAtEnd);
        (join.PosThicknessStart, join.NegThicknessStart) = BothSides(join.NormAtStart);
        (join.PosThicknessClosingPoint, join.NegThicknessClosingPoint) = BothSides(miter);
        join.RoundPosThickness = PointOnTheLeftOfLine(Vector2.Zero, join.TanAtEnd, join.TanAtStart);

        // The inner edges cross where both meet the line through the corner and its tip.
        var inner = join.RoundPosThickness ? -halfThickness : halfThickness;
        var probe = end.P3 - 10f * inner * miter;
        if (LineBezierThicknessIntersect(start, inner, end.P3, probe, out var fromStart, out var onStart) is [var a0, var a1] &&
            LineBezierThicknessIntersect(FlipSegment(end), -inner, end.P3, probe, out var fromEnd, out var onEnd) is [var b0, var b1] &&
            IntersectLines(a0, a1, b0, b1) is var crossing && IsOnChord(a0, a1, crossing) && IsOnChord(b0, b1, crossing))
        {
            join.InnerCornerVertex = crossing;
            join.InnerCornerDistFromStart = fromStart + Vector2.Distance(onStart, crossing);
            join.InnerCornerDistToEnd = endSegmentLength - (fromEnd + Vector2.Distance(onEnd, crossing));

            // A fold cuts off what bends within its reach, and beyond a curve's middle it would run into that of the next corner.
            join.FoldsInnerSide =
                Vector2.Distance(crossing, end.P3 + inner * miter) <= StraightnessOfFolds * halfThickness &&
                join.InnerCornerDistToEnd >= endSegmentLength / 2f && join.InnerCornerDistFromStart <= SegmentLength(start) / 2f;
            return join;
        }

        join.InnerCornerVertex = end.P3 + (join.TanAtStart - join.TanAtEnd).Normalized() * halfThickness;
        join.InnerCornerDistToEnd = endSegmentLength;
        return join;

        (Vector2, Vector2) BothSides(Vector2 offset) => (end.P3 + offset * halfThickness, end.P3 - offset * halfThickness);
    }

    /// <summary>The chord on which a stroke's edge first crosses an endless line, and how far along the edge; or null.</summary>
    public static Vector2[]? LineBezierThicknessIntersect(
        BezierSegment seg, float thickness, Vector2 lineFrom, Vector2 lineTo, out float distanceToIntersection, out Vector2 intersection)
    {
        (distanceToIntersection, intersection) = (0f, s_Nowhere);
        var from = seg.P0 + thickness * EvalNormal(seg, 0f);
        for (var i = 1; i <= EdgeSamples; i++)
        {
            WorkLimit.Spend(WorkLimit.Sample);
            var to = EvalFull(seg, (float)i / EdgeSamples, out _, out var normal) + thickness * normal;
            intersection = IntersectLines(from, to, lineFrom, lineTo);

            var crosses = IsOnChord(from, to, intersection);
            distanceToIntersection += Vector2.Distance(from, crosses ? intersection : to);
            if (crosses) return [from, to];
            from = to;
        }

        return null;
    }

    /// <summary>Leads a stroke's strip up to a corner and around it; its last two points are then the next curve's first pair.</summary>
    public static void GenerateJoining(
        JoiningInfo joinInfo, PathCorner corner, float halfThickness, float tippedCornerLimit, TessellationOptions tessellateOptions,
        List<Vector2> verts, List<int> inds)
    {
        if (!Enum.IsDefined(corner) || (joinInfo.SimpleJoin && corner != PathCorner.Round)) return;

        var strip = new StrokeStrip(verts, inds);
        var (outer, inner, side) = joinInfo.RoundPosThickness ? (0, 1, 1f) : (1, 0, -1f);
        var turn = Vectors.Angle(joinInfo.TanAtEnd, joinInfo.TanAtStart) * Maths.RadiansPerDegree;

        var (positive, negative) = joinInfo.Fold(joinInfo.PosThicknessEnd, joinInfo.NegThicknessEnd);
        var before = strip.Extend(positive, negative);
        var hub = joinInfo.FoldsInnerSide ? before + inner : strip.Add(joinInfo.JoinPos);

        var rim = verts.Count;
        if (corner == PathCorner.Round)
        {
            var steps = CalculateArcSteps(halfThickness, 0f, turn, tessellateOptions);
            strip.AddArc(joinInfo.JoinPos, joinInfo.NormAtEnd * side * halfThickness, side * turn, steps);
        }
        else if (corner == PathCorner.Tipped && (tippedCornerLimit < 1f || tippedCornerLimit * MathF.Cos(turn / 2f) >= 1f))
        {
            strip.Add(joinInfo.RoundPosThickness ? joinInfo.PosThicknessClosingPoint : joinInfo.NegThicknessClosingPoint);
        }

        (positive, negative) = joinInfo.Fold(joinInfo.PosThicknessStart, joinInfo.NegThicknessStart);
        var after = strip.Start(positive, negative);
        strip.AddFan(hub, before + outer, rim..after, after + outer);
        if (joinInfo.FoldsInnerSide) return;

        // The hub lies on both pairs' edges only up to rounding: these two slivers seal what would be cracks.
        strip.AddTriangle(before, before + 1, hub);
        strip.AddTriangle(after, after + 1, hub);
    }

    private static bool IsOnChord(Vector2 from, Vector2 to, Vector2 point) =>
        float.IsFinite(point.X) && PointOnLineIsWithinSegment(from, to, point);
}
