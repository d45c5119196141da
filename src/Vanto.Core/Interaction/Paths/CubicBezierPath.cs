using VantoUtils;

namespace VantoPaths;

/// <summary>A chain of cubic segments. Its vertices run knot, handle, handle, knot; its parameter grows by 1 a segment.</summary>
/// <remarks>A "norm" parameter runs from 0 to 1 over all of it.</remarks>
public sealed class CubicBezierPath
{
    private Vector3[] m_ControlVerts = [];
    private Type m_Type;

    /// <inheritdoc cref="InterpolatePoints"/>
    public CubicBezierPath(ReadOnlySpan<Vector3> knots, Type t = Type.Open) => InterpolatePoints(knots, t);

    /// <summary>Whether the last segment leads back to the first knot.</summary>
    public enum Type
    {
        Open,
        Closed,
    }

    /// <inheritdoc cref="Type"/>
    public Type GetPathType() => m_Type;

    /// <inheritdoc cref="Type"/>
    public bool IsClosed() => m_Type == Type.Closed;

    /// <summary>Whether there is a segment to evaluate.</summary>
    public bool IsValid() => GetNumCurveSegments() > 0;

    /// <summary>The number of whole segments.</summary>
    public int GetNumCurveSegments() => (m_ControlVerts.Length - 1) / 3;

    /// <summary>The parameter at the end.</summary>
    public float GetMaxParam() => GetNumCurveSegments();

    /// <summary>The number of knots and handles.</summary>
    public int GetNumControlVerts() => m_ControlVerts.Length;

    /// <summary>A copy of the knots and handles.</summary>
    public Vector3[] GetControlVerts() => [.. m_ControlVerts];

    /// <summary>Takes over knots and handles as they are given.</summary>
    public void SetControlVerts(ReadOnlySpan<Vector3> cvs, Type t) => (m_ControlVerts, m_Type) = (cvs.ToArray(), t);

    /// <summary>Leaves an open path without segments.</summary>
    public void Clear() => SetControlVerts([], Type.Open);

    /// <summary>Lays a smooth path through knots: at least two for an open one, one for a closed one.</summary>
    public void InterpolatePoints(ReadOnlySpan<Vector3> knots, Type t)
    {
        SetControlVerts([], t);
        if (t is not (Type.Open or Type.Closed)) return;
        ArgumentOutOfRangeException.ThrowIfLessThan(knots.Length, IsClosed() ? 1 : 2);

        var count = knots.Length;
        var segments = IsClosed() ? count : count - 1;
        m_ControlVerts = new Vector3[3 * segments + 1];
        for (var k = 0; k <= segments; k++)
        {
            var (before, knot, after) = (knots[(k + count - 1) % count], knots[k % count], knots[(k + 1) % count]);
            var reach = IsClosed() || (k > 0 && k < segments) ? Reach(before - knot, after - knot)
                : k == 0 ? (after - knot) * 0.25f
                : (knot - before) * 0.25f;

            m_ControlVerts[3 * k] = knot;
            if (k > 0) m_ControlVerts[3 * k - 1] = knot - reach;
            if (k < segments) m_ControlVerts[3 * k + 1] = knot + reach;
        }
    }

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

    /// <summary>From a knot to its outgoing handle, given the ways to its two neighbours.</summary>
    private static Vector3 Reach(Vector3 back, Vector3 ahead) => (back.Length(), ahead.Length()) is ( > 0f and var a, > 0f and var b)
        ? (ahead / b - back / a).Normalized() * (a + b) * 0.125f
        : default;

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
