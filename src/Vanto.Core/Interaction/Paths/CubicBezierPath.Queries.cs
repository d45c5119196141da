using VantoUtils;

namespace VantoPaths;

// What can be asked of the chain. A "norm" parameter runs from 0 to 1 over all of it.
public sealed partial class CubicBezierPath
{
    /// <summary>The point at a parameter, which a closed path wraps and an open one clamps.</summary>
    public Vector3 GetPoint(float t)
    {
        var v = SegmentAt(t, out var u);
        return MathUtil.Bezier(v[0], v[1], v[2], v[3], u);
    }

    /// <summary>The derivative at a parameter, not normalised.</summary>
    public Vector3 GetTangent(float t)
    {
        var v = SegmentAt(t, out var u);
        return MathUtil.BezierTangent(v[0], v[1], v[2], v[3], u);
    }

    /// <summary>The point at a share of the whole range.</summary>
    public Vector3 GetPointNorm(float t) => GetPoint(t * GetMaxParam());

    /// <summary>The derivative at a share of the whole range.</summary>
    public Vector3 GetTangentNorm(float t) => GetTangent(t * GetMaxParam());

    /// <summary>The way from knot to knot in straight lines.</summary>
    public float ComputeApproxLength()
    {
        var length = 0f;
        for (var i = 0; i < GetNumCurveSegments(); i++) length += Vector3.Distance(Segment(i)[0], Segment(i)[3]);
        return length;
    }

    /// <summary>About how much the parameter grows over a way of 1.</summary>
    public float ComputeApproxParamPerUnitLength() => GetMaxParam() / ComputeApproxLength();

    /// <summary>About what share of the whole a way of 1 is.</summary>
    public float ComputeApproxNormParamPerUnitLength() => 1f / ComputeApproxLength();

    /// <summary>The parameter of the place nearest to a point, on the first of equally near segments.</summary>
    public float ComputeClosestParam(Vector3 pos, float paramThreshold)
    {
        var (best, closest) = (float.MaxValue, 0f);
        for (var i = 0; i < GetNumCurveSegments(); i++)
        {
            var v = Segment(i);
            var u = CubicBezierCurveUtil.GetClosestParam(pos, v[0], v[1], v[2], v[3], paramThreshold);
            var gap = Vector3.DistanceSquared(pos, MathUtil.Bezier(v[0], v[1], v[2], v[3], u));
            if (gap < best) (best, closest) = (gap, 3 * i * 0.3333333f + u);
        }

        return closest;
    }

    /// <summary>The same with a threshold that is a share of the whole range; the result is still a plain parameter.</summary>
    public float ComputeClosestNormParam(Vector3 pos, float paramThreshold) => ComputeClosestParam(pos, paramThreshold * GetMaxParam());

    private ReadOnlySpan<Vector3> Segment(int index) => m_ControlVerts.AsSpan(3 * index, 4);

    private ReadOnlySpan<Vector3> SegmentAt(float t, out float u)
    {
        if (!IsValid()) throw new InvalidOperationException("The path has no segments.");
        if (!float.IsFinite(t)) throw new ArgumentOutOfRangeException(nameof(t), t, "The parameter has to be finite.");

        // Whole rounds ahead end on the last segment, whole rounds back on the first.
        var max = GetMaxParam();
        t = !IsClosed() ? Maths.Clamp(t, 0f, max) : t > 0f && t % max == 0f ? max : Maths.Wrap(t, max);
        var index = Math.Min((int)t, GetNumCurveSegments() - 1);
        u = t - index;
        return Segment(index);
    }
}
