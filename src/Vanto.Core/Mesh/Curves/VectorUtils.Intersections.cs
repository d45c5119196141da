namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private static readonly Vector2 s_Nowhere = new(float.PositiveInfinity);

    /// <summary>The roots of a t² + b t + c, NaN for each that is missing; without the square term there is one.</summary>
    public static void SolveQuadratic(float a, float b, float c, out float s1, out float s2)
    {
        if (MathF.Abs(a) <= float.Epsilon)
        {
            (s1, s2) = (b == 0f ? float.NaN : -c / b, float.NaN);
            return;
        }

        // This form keeps its digits when a is only rounding noise, as in most symmetric arches.
        var root = Math.Sqrt((double)b * b - 4.0 * a * c);
        var q = -0.5 * (b < 0f ? b - root : b + root);
        float far = (float)(q / a), near = q == 0 ? 0f : (float)(c / q);
        (s1, s2) = b < 0f ? (far, near) : (near, far);
    }

    /// <summary>The real roots of a t³ + b t² + c t + d from 0 to 1; NaN when a is 0.</summary>
    public static float[] CubicRoots(double a, double b, double c, double d)
    {
        (b, c, d) = (b / a, c / a, d / a);
        double q = (3 * c - b * b) / 9, r = (9 * b * c - 27 * d - 2 * b * b * b) / 54, discriminant = q * q * q + r * r;

        double[] roots;
        if (discriminant >= 0)
        {
            double s = Math.Cbrt(r + Math.Sqrt(discriminant)), t = Math.Cbrt(r - Math.Sqrt(discriminant));
            var pairIsComplex = Math.Abs((s - t) * Math.Sqrt(3) / 2) > Epsilon;
            roots = pairIsComplex ? [s + t] : [s + t, -(s + t) / 2, -(s + t) / 2];
        }
        else
        {
            var theta = Math.Acos(Math.Clamp(r / Math.Sqrt(-q * q * q), -1, 1));
            roots = [.. Enumerable.Range(0, 3).Select(turn => 2 * Math.Sqrt(-q) * Math.Cos((theta + turn * Math.Tau) / 3))];
        }

        return [.. roots.Select(root => root - b / 3).Where(root => root is not (< 0 or > 1)).Select(root => (float)root)];
    }

    /// <summary>The parameters at which a curve crosses the straight stretch between two points.</summary>
    public static float[] FindBezierLineIntersections(BezierSegment segment, Vector2 p0, Vector2 p1)
    {
        var line = p1 - p0;
        var (k3, k2, k1) = PowerForm(segment);
        float a = Cross(k3, line), b = Cross(k2, line), c = Cross(k1, line), d = Cross(segment.P0 - p0, line);

        // Across some lines a curve has no cubic term, and the cubic's formula would divide by nothing.
        SolveQuadratic(b, c, d, out var s1, out var s2);
        var roots = MathF.Abs(a) > 1e-4f * (MathF.Abs(b) + MathF.Abs(c)) ? CubicRoots(a, b, c, d) : [s1, s2];
        return Array.FindAll(roots, t => t is >= 0f and <= 1f && ShareOfLine(Eval(segment, t) - p0) is >= 0f and <= 1f);

        float ShareOfLine(Vector2 offset) => MathF.Abs(line.X) > Epsilon ? offset.X / line.X : offset.Y / line.Y;
    }

    /// <summary>Where two endless lines cross; infinity when they are parallel.</summary>
    public static Vector2 IntersectLines(Vector2 l1a, Vector2 l1b, Vector2 l2a, Vector2 l2b)
    {
        Vector2 first = l1b - l1a, second = l2b - l2a;
        var determinant = Cross(first, second);
        return MathF.Abs(determinant) <= Epsilon ? s_Nowhere : l1a + first * (Cross(l2a - l1a, second) / determinant);
    }

    /// <summary>Where two straight stretches cross or touch; infinity when they do not, or lie on one line.</summary>
    public static Vector2 IntersectLineSegments(Vector2 l1a, Vector2 l1b, Vector2 l2a, Vector2 l2b)
    {
        float a1 = Cross(l1a - l2a, l1b - l2a), a2 = Cross(l1a - l2b, l1b - l2b);
        float a3 = Cross(l2a - l1a, l2b - l1a), a4 = a3 + a1 - a2;
        return a1 * a2 <= 0f && a3 * a4 <= 0f && a3 != a4 ? l1a + a3 / (a3 - a4) * (l1b - l1a) : s_Nowhere;
    }

    /// <summary>Whether a point lies on the left of a line, seen along it with y down.</summary>
    public static bool PointOnTheLeftOfLine(Vector2 from, Vector2 to, Vector2 p) => Cross(from - to, p - to) > 0f;

    /// <summary>Whether a point of a line lies between two others on it.</summary>
    public static bool PointOnLineIsWithinSegment(Vector2 from, Vector2 to, Vector2 p)
    {
        var direction = (to - from).Normalized();
        return !(Vector2.Dot(p - from, direction) < -Epsilon || Vector2.Dot(p - to, direction) > Epsilon);
    }
}
