namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Makes a vertex-coloured mesh of the visible geometries, with a point of a rectangle as its origin.</summary>
    /// <param name="geoms">What the tessellator gave.</param>
    /// <param name="rect">The rectangle in mesh units; all zero for the geometries' own bounds.</param>
    /// <param name="svgPixelsPerUnit">How many units of the drawing make one of the mesh.</param>
    /// <param name="alignment">Which point of the rectangle becomes the origin.</param>
    /// <param name="customPivot">That point in mesh units: read for a custom alignment, written for every other.</param>
    /// <param name="gradientResolution">Has no effect: such a mesh has no texture.</param>
    /// <param name="flipYAxis">Whether the drawing's y runs downwards.</param>
    public static TriangleMesh BuildMeshFromGeometry(
        List<Geometry> geoms, Rect rect, float svgPixelsPerUnit, Alignment alignment, ref Vector2 customPivot, ushort gradientResolution,
        bool flipYAxis = true)
    {
        var (vertices, indices, colors) = Collect(geom => geom.IsVisibleMesh);
        rect = FitInto(rect, vertices, () => Bounds(Collect(geom => geom.IsUsedForBounds).Vertices), flipYAxis);

        if (alignment != Alignment.Custom) customPivot = GetPivot(alignment, customPivot, rect, flipYAxis) * rect.Size;
        TranslateVertices(vertices, -customPivot);

        var mesh = new TriangleMesh();
        SetShape(mesh, vertices, indices);
        SetPaint(mesh, colors, null, null);
        return mesh;

        (List<Vector2> Vertices, List<int> Indices, List<Rgba> Colors) Collect(Predicate<Geometry> wanted)
        {
            FillVertexChannels(
                geoms.FindAll(wanted), svgPixelsPerUnit, hasUVs: false, out var points, out List<int> triangles, out var tints,
                out _, out _, flipYAxis);
            return (points, triangles, tints);
        }
    }

    /// <summary>Replaces all of a mesh with all geometries, hidden ones too, where they lie.</summary>
    public static void FillMesh(TriangleMesh mesh, List<Geometry> geoms, float svgPixelsPerUnit, bool flipYAxis = false)
    {
        var hasUVs = geoms.Exists(geom => geom.UVs is not null);
        FillVertexChannels(
            geoms, svgPixelsPerUnit, hasUVs, out var vertices, out List<int> indices, out var colors, out var uvs,
            out var settings, flipYAxis);
        if (flipYAxis) FlipYAxis(vertices);

        mesh.Clear();
        SetShape(mesh, vertices, indices);
        SetPaint(mesh, colors, uvs, settings);
    }

    private static void SetShape(TriangleMesh mesh, IEnumerable<Vector2> vertices, IEnumerable<int> indices)
    {
        mesh.SetPositions([.. vertices.Select(vertex => vertex.WithZ(0f))]);
        mesh.SetIndices([.. indices]);
    }

    private static void SetPaint(TriangleMesh mesh, IEnumerable<Rgba> colors, IEnumerable<Vector2>? uvs, IEnumerable<Vector2>? settings)
    {
        mesh.SetColors([.. colors.Select(color => (Rgba32)color)]);
        mesh.SetUvs([.. uvs ?? []]);
        mesh.SetUvs([.. settings ?? []], set: 2);
    }
}
