/*
 * Splits the mesh by colour, turns each part into polygons once, and intersects these with one
 * rectangle after another from the bottom up. The slices of a strip are joined first, then the
 * strips.
 */
using Clipper2Lib;
using VantoPolygon;
using VantoPolygon.Meshes;

namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Cuts a coloured mesh into level strips, so that a shader can bend it; a cut lies at the offset above its foot.</summary>
    public static TriangleMesh? SliceMeshForBending(TriangleMesh mesh, float sliceThickness, float startOffset)
    {
        // Written this way round, the test refuses NaN too.
        if (!(sliceThickness > 0f))
            throw new ArgumentOutOfRangeException(nameof(sliceThickness), sliceThickness, "Strips need a thickness.");

        var parts = Array.ConvertAll(ColoredMeshUtil.Split(mesh), part => (Mesh: part, Polygons: VantoClipper.CreatePolygons(part) ?? []));
        var (min, max) = (mesh.Bounds.Min, mesh.Bounds.Max);
        // With a lowest y of 0, a thickness of 2 and an offset of 0.5, the first edge is -1.5,
        // below the mesh, and cuts follow at 0.5 and 2.5.
        var foot = min.Y + Maths.Wrap(startOffset, sliceThickness) - sliceThickness;

        var strips = new List<TriangleMesh?>();
        for (var k = 0; Edge(k) < max.Y; k++)
        {
            // The sides reach 1 beyond the mesh, so that only the level edges cut.
            var (left, right, low, high) = (min.X - 1f, max.X + 1f, Edge(k), Edge(k + 1));
            var strip = VantoClipper.ToPolygon([new(left, low, 0f), new(right, low, 0f), new(right, high, 0f), new(left, high, 0f)]);
            strips.Add(ColoredMeshUtil.Join([.. parts.Select(part => Slice(part.Mesh, part.Polygons, strip))], "slice"));
        }

        return ColoredMeshUtil.Join([.. strips], mesh.Name);

        float Edge(int k) => foot + k * sliceThickness;
    }

    private static TriangleMesh? Slice(TriangleMesh part, Paths64 polygons, Path64 strip)
    {
        VantoClipper.Intersect(polygons, strip, out var tree);
        var slice = Triangulator.CreateMesh(tree);
        if (part.Colors is [var color, ..]) ColoredMeshUtil.SetMeshColor(slice, color);
        return slice;
    }
}
