using Clipper2Lib;

namespace VantoPolygon.Meshes;

/// <summary>Clips ears off simple polygons, after bridging their holes; on a ring that crosses itself it gives up halfway.</summary>
public sealed class LegacyTriangulator : ITriangulator
{
    /// <summary>Replaces a mesh's positions and triangles with those of a polygon without holes.</summary>
    public static void UpdateMesh(TriangleMesh mesh, Path64 mergedPolygon)
    {
        mesh.SetPositions(VantoClipper.ToVector3(mergedPolygon));
        mesh.SetIndices(Triangulate(mergedPolygon));
    }

    /// <summary>The clockwise triangles of a polygon; when no ear is left too early, those found so far, counter-clockwise.</summary>
    public static int[] Triangulate(Path64 polygon)
    {
        using var job = WorkLimit.Begin();
        var left = polygon.Count;
        int[] ring = [.. Enumerable.Range(0, left)];
        if (Area(polygon) <= 0) Array.Reverse(ring);

        List<int> indices = [];
        for (int v = left - 1, tries = 2 * left; left > 2;)
        {
            if (tries-- <= 0) return [.. indices];

            var u = v < left ? v : 0;
            v = (u + 1) % left;
            var w = (v + 1) % left;
            if (!Snip(polygon, u, v, w, left, ring)) continue;

            indices.AddRange(ring[u], ring[v], ring[w]);
            Array.Copy(ring, v + 1, ring, v, --left - v);
            tries = 2 * left;
        }

        indices.Reverse();
        return [.. indices];
    }

    /// <summary>A polygon's area, cut to a whole number; positive when it runs counter-clockwise.</summary>
    public static long Area(Path64 points)
    {
        Int128 twice = 0;
        for (var i = 2; i < points.Count; i++) twice += SweepEdge.Turn(points[0], points[i - 1], points[i]);
        return long.CreateSaturating(twice / 2);
    }

    /// <summary>Whether three neighbours among the first n entries of a ring of indices form an ear.</summary>
    public static bool Snip(Path64 polygon, int u, int v, int w, int n, int[] ring)
    {
        WorkLimit.Spend(WorkLimit.Sample);
        Point64 a = polygon[ring[u]], b = polygon[ring[v]], c = polygon[ring[w]];
        if (SweepEdge.Turn(a, b, c) < 1) return false;

        WorkLimit.Spend(n);
        for (var p = 0; p < n; p++)
        {
            if (p != u && p != v && p != w && InsideTriangle(a, b, c, polygon[ring[p]])) return false;
        }

        return true;
    }

    /// <summary>Whether a point lies in or on a counter-clockwise triangle.</summary>
    public static bool InsideTriangle(Point64 a, Point64 b, Point64 c, Point64 p) =>
        SweepEdge.Turn(b, c, p) >= 0 && SweepEdge.Turn(c, a, p) >= 0 && SweepEdge.Turn(a, b, p) >= 0;

    public TriangleMesh CreateMesh(Path64 polygon)
    {
        var mesh = new TriangleMesh { Name = Triangulator.MeshName };
        UpdateMesh(mesh, polygon);
        return mesh;
    }

    public TriangleMesh? CreateMesh(Paths64? polygons) => CreateMesh(polygons, mergeHoles: true);

    public TriangleMesh? CreateMesh(PolyTree64 polyTree) => CreateMesh(VantoClipper.MergeHoles(polyTree), mergeHoles: false);

    /// <summary>The mesh of some polygons, each filled by itself unless holes are merged first; null for none.</summary>
    public TriangleMesh? CreateMesh(Paths64? polygons, bool mergeHoles) => polygons switch
    {
        null or [] => null,
        [var only] => CreateMesh(only),
        _ => Triangulator.CombineMeshes((mergeHoles ? VantoClipper.MergeHoles(polygons) : polygons).Select(CreateMesh)),
    };
}
