using Clipper2Lib;
using VantoPolygon;
using static VantoVectorGraphics.VectorUtils;

namespace VantoVectorGraphics;

#pragma warning disable IDE1006 // These names are fixed across the titles.

/// <summary>Converts between a drawing's points and integer polygons, and keeps the clip areas that the tessellator is inside.</summary>
public static class VectorClip
{
    /// <summary>Integer units in a scene unit.</summary>
    public const int k_ClipperScale = 100000;

    /// <summary>Scene units in an integer unit.</summary>
    public const double k_InverseClipperScale = 1e-5;

    // Beyond it a float cannot tell neighbouring units apart.
    private const float MaxCoordinate = 1e7f;

    // One for each thread, so that drawings can be tessellated side by side.
    [ThreadStatic] private static Stack<Paths64>? s_ClipStack;

    private static Stack<Paths64> ClipStack => s_ClipStack ??= [];

    /// <summary>A point at the integer scale, cut towards zero.</summary>
    public static Point64 ToIntPoint(Vector2 v) => new((long)(v.X * k_ClipperScale), (long)(v.Y * k_ClipperScale));

    /// <summary>An integer point in scene units.</summary>
    public static Vector2 ToVector2(Point64 p) => new((float)(p.X * k_InverseClipperScale), (float)(p.Y * k_InverseClipperScale));

    /// <summary>Leaves all clip areas.</summary>
    public static void ResetClip() => ClipStack.Clear();

    /// <summary>Enters the clip area inside some outlines.</summary>
    public static void PushClip(List<Vector2[]> clipper, Matrix2D transform) =>
        ClipStack.Push([.. clipper.Select(outline => ToPolygon(outline, transform))]);

    /// <summary>Leaves the innermost clip area.</summary>
    public static void PopClip() => ClipStack.Pop();

    /// <summary>Cuts a geometry down to all clip areas, which moves it into scene space.</summary>
    public static void ClipGeometry(Geometry geom)
    {
        if (!geom.IsValid) return;

        foreach (var clip in ClipStack)
        {
            var clipped = PolygonTessellator.Intersect(GetTransformedPolygons(geom), clip);

            // A fill is laid over the bounds of its area: it would shrink with them, and lose the turn that is now in the points.
            if (geom.Fill is GradientFill or TextureFill)
                geom.FillTransform *= (geom.SceneTransform * SpanOf(geom.PolygonList)).Inverse() * SpanOf(clipped);
            (geom.PolygonList, geom.SceneTransform) = (clipped, Matrix2D.identity);
        }

        static Matrix2D SpanOf(Paths64? polygons) => Matrix2D.Spanning(BoundsOf(polygons));
    }

    /// <summary>A copy of a geometry's polygons in scene space.</summary>
    public static Paths64 GetTransformedPolygons(Geometry geom)
    {
        // Scaling down and up again would cost a unit here and there even under the identity, and open cracks between neighbours.
        Matrix2DDouble toScene = geom.SceneTransform;
        toScene.SetColumn(2, toScene.GetColumn(2) * k_ClipperScale);
        return [.. (geom.PolygonList ?? []).Select(polygon => new Path64(polygon.Select(point => (Point64)toScene.MultiplyPoint(point))))];
    }

    /// <summary>The polygons of a geometry's triangles in scene space.</summary>
    public static Paths64? BuildTriangleClipPaths(Geometry geom) =>
        BuildTriangleClipPaths(geom.Vertices, geom.Indices, geom.SceneTransform);

    /// <summary>The polygons around what triangles cover an odd number of times; null when that is nothing.</summary>
    public static Paths64? BuildTriangleClipPaths(Vector2[] vertices, int[] triangles, Matrix2D transform) =>
        PolygonTessellator.Outline(ToPolygon(vertices, transform), triangles, FillRule.EvenOdd) is { Count: > 0 } polygons
            ? polygons
            : null;

    /// <summary>Appends the triangles of polygons in scene space, taken back into a geometry's own space.</summary>
    public static void BuildGeometryFromClipPaths(
        Geometry geom, Paths64 paths, List<Vector2> outVerts, List<int> outInds, ref int maxIndex) =>
        BuildGeometryFromClipPaths(paths, geom.SceneTransform, outVerts, outInds, ref maxIndex);

    /// <summary>Appends the triangles of polygons with a transform undone, numbering their vertices on from an index.</summary>
    public static void BuildGeometryFromClipPaths(
        Paths64 paths, Matrix2D transform, List<Vector2> outVerts, List<int> outInds, ref int maxIndex)
    {
        var (points, indices) = PolygonTessellator.Tessellate(paths, FillRule.NonZero);
        Dictionary<Point64, int> vertexIndex = new(points.Count);
        List<Vector2> vertices = new(points.Count);
        foreach (var index in indices) StoreClipVertex(vertexIndex, vertices, outInds, points[index], ref maxIndex);

        var inverse = transform.Inverse();
        outVerts.AddRange(vertices.Select(inverse.MultiplyPoint));
    }

    /// <summary>Appends the index of a point, and the point itself under the next free index when it is new.</summary>
    public static void StoreClipVertex(
        Dictionary<Point64, int> vertexIndex, List<Vector2> vertices, List<int> indices, Point64 pt, ref int index)
    {
        if (vertexIndex.TryAdd(pt, index))
        {
            vertices.Add(ToVector2(pt));
            index++;
        }

        indices.Add(vertexIndex[pt]);
    }

    /// <summary>The rectangle around polygons, in scene units.</summary>
    internal static Rect BoundsOf(Paths64? polygons) => Bounds((polygons ?? []).SelectMany(path => path).Select(ToVector2));

    /// <summary>Mapped points at the integer scale.</summary>
    internal static Path64 ToPolygon(Vector2[] points, Matrix2D transform) =>
        [.. points.Select(point => ToIntPoint(RequireInRange(transform * point)))];

    /// <summary>Whether a point lies near enough to be tessellated; one that is not a number does not.</summary>
    internal static bool IsInRange(Vector2 point) => MathF.Abs(point.X) <= MaxCoordinate && MathF.Abs(point.Y) <= MaxCoordinate;

    /// <summary>Passes a point through, or throws an <see cref="OverflowException"/> when the integer scale cannot hold it.</summary>
    internal static Vector2 RequireInRange(Vector2 point) =>
        IsInRange(point) ? point : throw new OverflowException($"The point {point} lies too far out to be tessellated.");
}
