namespace Engine;

/// <summary>Tests on closed outlines; their edges count as inside.</summary>
internal static class Outlines
{
    private const float EdgeWidth = 1e-6f;

    public static Span<Vector2> Corners(Rect area, Span<Vector2> into)
    {
        into[0] = area.Min;
        into[1] = new(area.XMax, area.Y);
        into[2] = area.Max;
        into[3] = new(area.X, area.YMax);
        return into;
    }

    public static bool Contains(ReadOnlySpan<Vector2> outline, Vector2 point)
    {
        var isInside = false;
        for (int i = 0, before = outline.Length - 1; i < outline.Length; before = i++)
        {
            var (a, b) = (outline[before], outline[i]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }

        return isInside || IsNear(outline, point, EdgeWidth);
    }

    /// <summary>Whether some edge comes within a distance of a point.</summary>
    public static bool IsNear(ReadOnlySpan<Vector2> outline, Vector2 point, float distance)
    {
        for (int i = 0, before = outline.Length - 1; i < outline.Length; before = i++)
        {
            var (edge, toPoint) = (outline[i] - outline[before], point - outline[before]);
            var share = edge == default ? 0f : Maths.Clamp01(Vector2.Dot(toPoint, edge) / edge.LengthSquared());
            if (Vector2.DistanceSquared(edge * share, toPoint) <= distance * distance) return true;
        }

        return false;
    }

    /// <summary>Whether an outline has a corner in another or crosses it.</summary>
    public static bool Reaches(ReadOnlySpan<Vector2> outline, ReadOnlySpan<Vector2> other)
    {
        for (int i = 0, before = outline.Length - 1; i < outline.Length; before = i++)
        {
            if (Contains(other, outline[i])) return true;
            var (a, b) = (outline[before], outline[i]);
            for (int k = 0, last = other.Length - 1; k < other.Length; last = k++)
            {
                if (Parts(a, b, other[last], other[k]) && Parts(other[last], other[k], a, b)) return true;
            }
        }

        return false;
    }

    /// <summary>Whether the line through a and b has the two other points on different sides, or just one of them on it.</summary>
    private static bool Parts(Vector2 a, Vector2 b, Vector2 p, Vector2 q) => Side(b - a, p - a) != Side(b - a, q - a);

    private static int Side(Vector2 along, Vector2 v) => (along.X * v.Y).CompareTo(along.Y * v.X);
}
