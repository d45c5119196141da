using Clipper2Lib;

namespace VantoVectorGraphics;

/// <summary>Everything that builds, measures and tessellates vector scenes; its files lie beside what they work on.</summary>
public static partial class VectorUtils
{
    /// <summary>The common tolerance, for lengths and squared lengths alike.</summary>
    public const float Epsilon = 1e-6f;

    /// <summary>The rectangle around some points; the zero rectangle around none.</summary>
    public static Rect Bounds(IEnumerable<Vector2> vertices)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var vertex in vertices) (min, max) = (Vector2.Min(min, vertex), Vector2.Max(max, vertex));
        return min.X == float.MaxValue ? default : Rect.FromMinMax(min, max);
    }

    /// <summary>The rectangle around a polygon; the zero rectangle around an empty one.</summary>
    public static RectLong Bounds(List<Point64> polygon)
    {
        if (polygon.Count == 0) return RectLong.zero;

        var bounds = new RectLong(polygon[0], default);
        foreach (var point in polygon) bounds.Encapsulate(new(point, default));
        return bounds;
    }

    /// <summary>The rectangle around several polygons.</summary>
    public static RectLong Bounds(List<Path64> polygonList)
    {
        var bounds = RectLong.zero;
        foreach (var polygon in polygonList)
        {
            if (bounds == RectLong.zero) bounds = Bounds(polygon);
            else bounds.Encapsulate(Bounds(polygon));
        }

        return bounds;
    }

    internal static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    internal static Vector2 LeftOf(Vector2 direction) => new(-direction.Y, direction.X);
}
