/*
 * Steps along a contour and its dash pattern together and turns each solid stretch into triangles,
 * one pair of points across the line at a time. Draw is the way in: it builds a walk and runs it
 * once, or sets two tips on one spot when no curve has length. The methods share the path's
 * position, the joins around the current curve and the last tangent, so order matters: a corner
 * uses the join ahead before the joins move on. Quads attach to the strip's last two vertices, so
 * after a tail, which may leave rim points there, a new pair must be started.
 */
using static VantoVectorGraphics.PathDistanceForwardIterator;
using static VantoVectorGraphics.VectorUtils;

namespace VantoVectorGraphics;

/// <summary>Lays the strip of one stroke along one contour: dash by dash, with ends and corners.</summary>
internal sealed class StrokeWalk
{
    private readonly PathDistanceForwardIterator m_Path;
    private readonly PathPatternIterator m_Pattern;
    private readonly PathProperties m_Props;
    private readonly Stroke m_Stroke;
    private readonly TessellationOptions m_Options;
    private readonly StrokeStrip m_Strip;
    private readonly BezierSegment[] m_Curves;
    /// <summary>
    /// Two tangents whose dot product falls below this count as a cusp. With an allowed deviation
    /// of 0.1 it is cos(0.5), about 0.88, so turns beyond 0.5 radians, or 29 degrees, break the
    /// line.
    /// </summary>
    private readonly float m_CuspCosine;
    /// <summary>
    /// The joins at the start and end of the current curve; null where no corner was foreseen or an
    /// open path ends.
    /// </summary>
    private JoiningInfo? m_JoinBehind;
    private JoiningInfo? m_JoinAhead;
    /// <summary>
    /// Direction at the newest pair, against which the next one is tested for a cusp. Gaps leave it
    /// stale, but the tip that opens the next dash sets it again.
    /// </summary>
    private Vector2 m_LastTangent;

    private StrokeWalk(
        BezierSegment[] curves, bool closed, PathProperties props, Stroke stroke, TessellationOptions options, StrokeStrip strip)
    {
        m_Curves = curves;
        m_Props = props;
        m_Stroke = stroke;
        m_Options = options;
        m_Strip = strip;
        m_Path = new(BezierSegmentsToPath(curves), closed, options);
        m_Pattern = new(stroke.Pattern, stroke.PatternOffset);

        // A turn between two pairs that is so much sharper than allowed happened within one sample: a cusp, or nearly one.
        m_CuspCosine = MathF.Cos(options.MaxTanAngleDeviation + 0.4f);
    }

    private float HalfThickness => m_Stroke.HalfThickness;

    /// <summary>Adds a contour's stroke to a strip.</summary>
    public static void Draw(BezierContour contour, PathProperties props, Stroke stroke, TessellationOptions options, StrokeStrip strip)
    {
        if (CurvesWithLength(contour) is { Length: > 0 } curves)
        {
            new StrokeWalk(curves, contour.Closed, props, stroke, options, strip).Run();
            return;
        }

        // A path that goes nowhere is a dot made of its two ends.
        var dot = MakeLine(contour.Segments[0].P0, contour.Segments[0].P0 + Vector2.UnitX);
        // Both tips sit at t = 0, so the line only lends them a direction and its length does not
        // show. Square ends give a full square, chopped ends no triangles.
        var walk = new StrokeWalk([dot], closed: false, props, stroke, options, strip);
        walk.GenerateTip(dot, atStart: true, 0f, props.Head);
        walk.GenerateTip(dot, atStart: false, 0f, props.Tail);
    }

    // A curve without length has no direction either: it would pinch the line or point a corner anywhere.
    private static BezierSegment[] CurvesWithLength(BezierContour contour)
    {
        List<BezierSegment> curves = [];
        foreach (var curve in SegmentsInPath(contour.Segments, contour.Closed && !PathEndsPerfectlyMatch(contour.Segments)))
        {
            // Starting where the last kept curve ended closes the gap that a dropped curve would
            // leave.
            var joined = curve with { P0 = curves.Count > 0 ? curves[^1].P3 : contour.Segments[0].P0 };
            if (!IsEmptySegment(joined)) curves.Add(joined);
        }

        return [.. curves];
    }

    private void Run()
    {
        // Round a closed contour, the first dash has no head yet: the last one may run into it.
        var awaitsLastDash = m_Path.Closed && m_Pattern.IsSolid;
        // Loads the closing corner as the join ahead, so that the shift below makes it the join
        // behind the first curve.
        m_JoinAhead = JoinAfter(m_Curves.Length - 1);
        HandleNewSegmentJoining();

        for (var isFirst = true; !m_Path.Ended; m_Pattern.Advance(), isFirst = false)
        {
            if (!m_Pattern.IsSolid)
            {
                SkipRange(m_Pattern.SegmentLength);
                continue;
            }

            if (isFirst && awaitsLastDash) StartAtClosingCorner();
            else GenerateTip(m_Path.CurrentCurve, atStart: true, m_Path.CurrentT, m_Props.Head);

            TessellateRange(m_Pattern.SegmentLength);
            if (m_Path.Ended && awaitsLastDash)
            {
                Turn(m_Curves[^1], m_Curves[0]);
                // Index 0 is this contour's first pair only if the strip was empty when the walk
                // began.
                m_Strip.Bridge(m_Strip.Vertices.Count - 2, 0);
                return;
            }

            // The tail fans out from the last pair, so one must lie exactly where the dash stops.
            AddSegment(m_Path.CurrentCurve, m_Path.CurrentT);
            GenerateTip(m_Path.CurrentCurve, atStart: false, m_Path.CurrentT, m_Props.Tail);
        }

        // Reached when the path ends in a gap: nothing ran into the first dash, so it gets its own
        // head after all.
        if (awaitsLastDash) GenerateTip(m_Curves[0], atStart: true, 0f, m_Props.Head);
    }

    private void StartAtClosingCorner()
    {
        var (positive, negative) = PairAt(m_Curves[0], 0f, out m_LastTangent);
        if (m_JoinBehind is { } join) (positive, negative) = join.Fold(join.PosThicknessStart, join.NegThicknessStart);
        m_Strip.Start(positive, negative);
    }

    /// <summary>
    /// The right side is read first, so the old join ahead moves behind. The path must already be
    /// on the new curve.
    /// </summary>
    private void HandleNewSegmentJoining() => (m_JoinBehind, m_JoinAhead) = (m_JoinAhead, JoinAfter(m_Path.CurrentSegment));

    private JoiningInfo? JoinAfter(int index)
    {
        if (index == m_Curves.Length - 1 && !m_Path.Closed) return null;

        var join = ForeseeJoining(m_Curves[index], m_Curves[(index + 1) % m_Curves.Length], HalfThickness, SegmentLength(m_Curves[index]));

        // Folding leaves part of one curve's line for the other to cover, and a dash may stop before it has.
        if (m_Pattern.IsDashed) join?.FoldsInnerSide = false;
        return join;
    }

    private void SkipRange(float distance)
    {
        // No pairs are laid in a gap, but the joins must still follow the curves, or the next dash
        // would fold at the wrong corners.
        foreach (var stop in Stops(m_Path, distance, float.MaxValue))
        {
            if (stop == Result.NewSegment) HandleNewSegmentJoining();
        }
    }

    private void TessellateRange(float distance)
    {
        foreach (var stop in Stops(m_Path, distance, m_Options.StepDistance))
        {
            if (stop == Result.Stepped)
            {
                AddSegment(m_Path.CurrentCurve, m_Path.CurrentT);
                continue;
            }

            // The path has already moved on, so the curve just finished is the one before the
            // current.
            Turn(m_Curves[m_Path.CurrentSegment - 1], m_Path.CurrentCurve);
            HandleNewSegmentJoining();
        }
    }

    private void Turn(BezierSegment from, BezierSegment to)
    {
        var arrival = EvalTangent(from, 1f);
        // Catches a cusp between the last sample and the curve's end, before the corner is laid.
        if (Vector2.Dot(arrival, m_LastTangent) < m_CuspCosine) AddSegment(from, 1f);

        var (positive, negative) = PairAt(to, 0f, out var tangent);
        if (m_JoinAhead is { } join)
        {
            GenerateJoining(join, m_Props.Corners, HalfThickness, m_Stroke.TippedCornerLimit, m_Options, m_Strip.Vertices, m_Strip.Indices);
        }
        else if (Vector2.Dot(arrival, tangent) > 0f)
        {
            m_Strip.Extend(positive, negative);
        }
        else
        {
            // Without a join and with the direction reversed, the line ends here and starts
            // afresh.
            BreakOff(from, 1f, m_Props.Corners == PathCorner.Round ? PathEnding.Round : PathEnding.Chop);
            m_Strip.Start(positive, negative);
        }

        m_LastTangent = tangent;
    }

    private void AddSegment(BezierSegment curve, float toT)
    {
        var (positive, negative) = PairAt(curve, toT, out var tangent);
        if (Vector2.Dot(tangent, m_LastTangent) < m_CuspCosine)
        {
            // The tail ends one sample earlier, at 0.49 for a step of 0.01 and toT of 0.5, and the
            // new head starts at toT; their round ends cover the cusp.
            BreakOff(curve, MathF.Max(toT - m_Options.SamplingStepSize, 0f), PathEnding.Round);
            GenerateTip(curve, atStart: true, toT, PathEnding.Round);
            return;
        }

        var walked = m_Path.SegmentLengthSoFar;
        // A missing join makes the comparison false, so pairs are folded only near a corner that
        // has one.
        if (walked < m_JoinBehind?.InnerCornerDistFromStart) (positive, negative) = m_JoinBehind.Fold(positive, negative);
        if (walked > m_JoinAhead?.InnerCornerDistToEnd) (positive, negative) = m_JoinAhead.Fold(positive, negative);
        m_Strip.Extend(positive, negative);
        m_LastTangent = tangent;
    }

    // A quad across a cusp would cut its corner, or be twisted where the line doubles back and its sides swap.
    private void BreakOff(BezierSegment curve, float t, PathEnding ending)
    {
        var (positive, negative) = PairAt(curve, t, out _);
        m_Strip.Extend(positive, negative);
        GenerateTip(curve, atStart: false, t, ending);
    }

    // A head opens the strip with its first pair; a tail follows the last one.
    private void GenerateTip(BezierSegment curve, bool atStart, float t, PathEnding ending)
    {
        var (positive, negative) = PairAt(curve, t, out m_LastTangent);
        var outwards = atStart ? -HalfThickness : HalfThickness;
        var rimStart = m_Strip.Vertices.Count;
        if (ending == PathEnding.Square) m_Strip.Start(positive + m_LastTangent * outwards, negative + m_LastTangent * outwards);
        if (ending == PathEnding.Round)
        {
            var steps = CalculateArcSteps(HalfThickness, 0f, MathF.PI, m_Options);
            // Opposite signs make a head bulge backwards and a tail forwards. Four steps add three
            // points, since both ends of the arc are the pair itself.
            m_Strip.AddArc(Eval(curve, t), EvalNormal(curve, t) * HalfThickness, atStart ? -MathF.PI : MathF.PI, steps);
        }

        var rimEnd = m_Strip.Vertices.Count;
        // A head's pair comes after its rim so that the next quad can attach to it. Chopped ends
        // have no rim, and so no fan.
        var pair = atStart ? m_Strip.Start(positive, negative) : rimStart - 2;
        if (rimEnd > rimStart) m_Strip.AddFan(pair + 1, pair, rimStart..(rimEnd - 1), rimEnd - 1);
    }

    private (Vector2 Positive, Vector2 Negative) PairAt(BezierSegment curve, float t, out Vector2 tangent)
    {
        var point = EvalFull(curve, t, out tangent, out var normal);
        return (point + normal * HalfThickness, point - normal * HalfThickness);
    }
}
