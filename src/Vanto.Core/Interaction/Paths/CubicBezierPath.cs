namespace VantoPaths;

/// <summary>A chain of cubic segments. Its vertices run knot, handle, handle, knot; its parameter grows by 1 a segment.</summary>
public sealed partial class CubicBezierPath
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

    /// <summary>From a knot to its outgoing handle, given the ways to its two neighbours.</summary>
    private static Vector3 Reach(Vector3 back, Vector3 ahead) => (back.Length(), ahead.Length()) is ( > 0f and var a, > 0f and var b)
        ? (ahead / b - back / a).Normalized() * (a + b) * 0.125f
        : default;
}
