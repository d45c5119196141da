using VantoPolygon;
using static VantoVectorGraphics.VectorUtils;

namespace VantoVectorGraphics;

/// <summary>Walks along a contour by distance, stopping early wherever a straight line would no longer follow it.</summary>
public sealed class PathDistanceForwardIterator
{
    private readonly float m_MaxCordDeviationSq;
    private readonly float m_MaxTanAngleDevCosine;
    private readonly float m_StepSizeT;
    private Vector2 m_Point;
    private Vector2 m_Tangent;

    /// <summary>Stands at the start of a path; a cosine of 1 or the largest float as deviation turns that test off.</summary>
    public PathDistanceForwardIterator(
        IList<BezierPathSegment> pathSegments, bool closed, float maxCordDeviationSq, float maxTanAngleDevCosine, float stepSizeT)
    {
        if (pathSegments.Count < 2) throw new ArgumentException("Cannot iterate a path with no segments in it");
        if (stepSizeT is not >= Epsilon) throw new ArgumentException("samplingStepSize too small");

        Segments = closed && !PathEndsPerfectlyMatch(pathSegments) ? new BezierLoop(pathSegments) : pathSegments;
        Closed = closed;
        m_MaxCordDeviationSq = maxCordDeviationSq;
        m_MaxTanAngleDevCosine = maxTanAngleDevCosine;
        m_StepSizeT = stepSizeT;
        Enter(0);
    }

    internal PathDistanceForwardIterator(IList<BezierPathSegment> pathSegments, bool closed, TessellationOptions options)
        : this(pathSegments, closed, options.MaxCordDeviationSquared, options.MaxTanAngleDeviationCosine, options.SamplingStepSize) { }

    /// <summary>Where an advance stopped.</summary>
    public enum Result
    {
        /// <summary>Within the same curve.</summary>
        Stepped,

        /// <summary>At the start of the next curve.</summary>
        NewSegment,

        /// <summary>At the end of the path.</summary>
        Ended,
    }

    // Shows a path with its first entry once more at the end. It can only be counted and read by index.
    private sealed class BezierLoop(IList<BezierPathSegment> openPath) : IList<BezierPathSegment>
    {
        public int Count => openPath.Count + 1;

        public bool IsReadOnly => true;

        public BezierPathSegment this[int index]
        {
            get => openPath[index == openPath.Count ? 0 : index];
            set => throw new NotSupportedException();
        }

        public void Add(BezierPathSegment item) => throw new NotSupportedException();
        public void Clear() => throw new NotSupportedException();
        public bool Contains(BezierPathSegment item) => throw new NotSupportedException();
        public void CopyTo(BezierPathSegment[] array, int arrayIndex) => throw new NotSupportedException();
        public int IndexOf(BezierPathSegment item) => throw new NotSupportedException();
        public void Insert(int index, BezierPathSegment item) => throw new NotSupportedException();
        public bool Remove(BezierPathSegment item) => throw new NotSupportedException();
        public void RemoveAt(int index) => throw new NotSupportedException();
        public IEnumerator<BezierPathSegment> GetEnumerator() => throw new NotSupportedException();
        IEnumerator IEnumerable.GetEnumerator() => throw new NotSupportedException();
    }

    /// <summary>The entries that are walked; those of a closed path end at its start.</summary>
    public IList<BezierPathSegment> Segments { get; }

    /// <summary>Whether the walk leads back to its start.</summary>
    public bool Closed { get; }

    /// <summary>The index of the current curve.</summary>
    public int CurrentSegment { get; private set; }

    /// <summary>The current curve.</summary>
    public BezierSegment CurrentCurve { get; private set; }

    /// <summary>The parameter on the current curve.</summary>
    public float CurrentT { get; private set; }

    /// <summary>The way walked in all; a float would stop counting the short steps of a long walk.</summary>
    public double LengthSoFar { get; private set; }

    /// <summary>The way walked on the current curve.</summary>
    public float SegmentLengthSoFar { get; private set; }

    /// <summary>Whether the last curve is finished.</summary>
    public bool Ended => CurrentT == 1f && IsOnLastCurve;

    private bool IsOnLastCurve => CurrentSegment == Segments.Count - 2;

    private bool NeedsTangents => m_MaxTanAngleDevCosine < 1f;

    /// <summary>The point at which the walk stands.</summary>
    public Vector2 EvalCurrent() => Eval(CurrentCurve, CurrentT);

    /// <summary>Walks on for a distance, or less when the curve bends too much or ends.</summary>
    public Result AdvanceBy(float units, out float unitsRemaining)
    {
        unitsRemaining = units;
        if (Ended) return Result.Ended;

        var (curve, lastStop, startT) = (CurrentCurve, m_Point, CurrentT);
        while (true)
        {
            WorkLimit.Spend(WorkLimit.Sample);

            // Steps that add up to a hair less than 1 would leave a second point right beside the curve's end.
            var t = CurrentT + m_StepSizeT * 1.01f >= 1f ? 1f : CurrentT + m_StepSizeT;
            var point = Eval(curve, t);
            var tangent = NeedsTangents ? EvalTangent(curve, t) : default;
            var hasTurned = NeedsTangents && Vector2.Dot(tangent, m_Tangent) < m_MaxTanAngleDevCosine;
            var mustStop = hasTurned || Strays(lastStop, point, startT, t);

            var distance = Vector2.Distance(point, m_Point);
            if (distance > unitsRemaining)
            {
                t = CurrentT + unitsRemaining / distance * (t - CurrentT);
                (point, distance) = (Eval(curve, t), unitsRemaining);
            }

            SegmentLengthSoFar += distance;
            LengthSoFar += distance;
            unitsRemaining -= distance;
            (m_Point, CurrentT) = (point, t);
            if (t >= 1f) return FinishCurve();
            if (unitsRemaining > 0f && !mustStop) continue;

            m_Tangent = tangent;
            return Result.Stepped;
        }
    }

    private static float PointToLineDistanceSq(Vector2 point, Vector2 lineStart, Vector2 lineEnd)
    {
        Vector2 line = lineEnd - lineStart, offset = point - lineStart;
        var area = Cross(offset, line);
        return line.LengthSquared() < Epsilon ? offset.LengthSquared() : area * area / line.LengthSquared();
    }

    // Measures the point against the chord that reaches as far beyond it as it lies from the last stop.
    private bool Strays(Vector2 lastStop, Vector2 point, float startT, float t) =>
        m_MaxCordDeviationSq != float.MaxValue && Vector2.DistanceSquared(point, lastStop) > Epsilon &&
        PointToLineDistanceSq(point, lastStop, Eval(CurrentCurve, MathF.Min(2f * t - startT, 1f))) >= m_MaxCordDeviationSq;

    private Result FinishCurve()
    {
        if (IsOnLastCurve) return Result.Ended;

        Enter(CurrentSegment + 1);
        return Result.NewSegment;
    }

    private void Enter(int index)
    {
        CurrentSegment = index;
        CurrentCurve = PathSegmentAtIndex(Segments, index);
        CurrentT = 0f;
        SegmentLengthSoFar = 0f;
        m_Point = CurrentCurve.P0;

        // The new curve's own direction: the corner has its point already and needs no second one just after it.
        m_Tangent = NeedsTangents ? EvalTangent(CurrentCurve, 0f) : default;
    }
}
