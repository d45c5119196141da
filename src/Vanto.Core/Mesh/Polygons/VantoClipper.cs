using System.Diagnostics.CodeAnalysis;
using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Polygons in 16.16 fixed point: conversions, boolean operations by the even-odd rule, offsets and hit tests.</summary>
/// <remarks>A missing polygon or list counts as an empty one.</remarks>
public static partial class VantoClipper
{
    /// <summary>Fixed-point units in a scene unit.</summary>
    public const double FixedPointScale = 65536.0;

    /// <summary>Scene units in a fixed-point unit.</summary>
    public const double InverseFixedPointScale = 1.0 / FixedPointScale;

    /// <summary>The nearest fixed-point number, halves going to the even one.</summary>
    public static long ToFixedPoint(float floatValue) => (long)Math.Round(floatValue * FixedPointScale);

    /// <summary>A fixed-point number in scene units.</summary>
    public static float FromFixedPoint(long fixedValue) => (float)(fixedValue * InverseFixedPointScale);

    /// <summary>A point in fixed point, without its depth.</summary>
    public static Point64 ToIntPoint(Vector3 v3) => new(ToFixedPoint(v3.X), ToFixedPoint(v3.Y));

    /// <summary>A point in scene units, at depth 0.</summary>
    public static Vector3 ToVector3(Point64 intPoint) => new(FromFixedPoint(intPoint.X), FromFixedPoint(intPoint.Y), 0f);

    /// <summary>A polygon's points in scene units; null when it has none.</summary>
    public static Vector3[]? ToVector3(Path64? polygon) => polygon is { Count: > 0 } ? [.. polygon.Select(ToVector3)] : null;

    /// <summary>Writes a polygon's points into an array, which is made or resized as needed.</summary>
    public static void ToVector3(Path64 polygon, [NotNull] ref Vector3[]? vertices)
    {
        Array.Resize(ref vertices, polygon.Count);
        for (var i = 0; i < polygon.Count; i++) vertices[i] = ToVector3(polygon[i]);
    }

    /// <summary>The polygon through some points.</summary>
    public static Path64 ToPolygon(IEnumerable<Vector3> vertices) => [.. vertices.Select(ToIntPoint)];

    /// <summary>The polygon through some points of the scene, in an object's own space.</summary>
    public static Path64 ToPolygon(IEnumerable<Vector3> vertices, Transform relativeTo) =>
        ToPolygon(vertices.Select(relativeTo.PointToLocal));

    /// <summary>The difference of two points.</summary>
    public static Point64 Subtract(Point64 a, Point64 b) => a - b;

    /// <summary>The sum of two points.</summary>
    public static Point64 Add(Point64 a, Point64 b) => a + b;

    /// <summary>Every outline and hole of a tree.</summary>
    public static Paths64 ToPolygonList(PolyTree64? polyTree) => polyTree is null ? [] : Clipper.PolyTreeToPaths64(polyTree);

    /// <summary>Sorts polygons into outlines, their holes and the islands in those.</summary>
    public static PolyTree64 ToPolyTree(Paths64? polygons) => Run(ClipType.Union, polygons, null);

    /// <summary>A polygon's area in squared fixed-point units, positive when it runs counter-clockwise.</summary>
    public static double Area(Path64 polygon) => Clipper.Area(polygon);

    /// <summary>A polygon's area in squared scene units, positive when it runs counter-clockwise.</summary>
    public static double SceneArea(Path64 polygon) => Area(polygon) * InverseFixedPointScale * InverseFixedPointScale;

    /// <summary>Whether a point lies in or on a polygon, and neither in nor on one of its holes.</summary>
    public static bool IsInside(Point64 point, Path64 polygon, Paths64? holes = null) =>
        Clipper.PointInPolygon(point, polygon) != PointInPolygonResult.IsOutside && holes?.Exists(hole => IsInside(point, hole)) != true;
}
