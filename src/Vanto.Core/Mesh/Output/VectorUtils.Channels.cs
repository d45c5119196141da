/*
 * Appends geometries one after another to parallel vertex, index, colour and texture lists, ready
 * for a single mesh. Indices are shifted, points placed and scaled, and triangles given one
 * winding. Positions are not flipped here: flipYAxis only chooses the winding that turns clockwise
 * once the caller has flipped y. The 16-bit variant runs the 32-bit one, checks the vertex count,
 * then narrows the indices.
 */
namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>
    /// A count, not the highest index: 65536 vertices use indices 0 to 65535, all that a ushort
    /// holds.
    /// </summary>
    private const int MaxVerticesOf16BitIndices = 65536;

    /// <summary>Collects the vertices of all geometries, placed and scaled; texture coordinates and settings only when asked for.</summary>
    public static void FillVertexChannels(
        List<Geometry> geoms, float pixelsPerUnit, bool hasUVs, out List<Vector2> vertices, out List<int> indices, out List<Rgba> colors,
        out List<Vector2>? uvs, out List<Vector2>? settingIndices, bool flipYAxis)
    {
        var vertexCount = geoms.Sum(geom => geom.Vertices.Length);
        vertices = new(vertexCount);
        colors = new(vertexCount);
        indices = new(geoms.Sum(geom => geom.Indices.Length));
        uvs = hasUVs ? new(vertexCount) : null;
        settingIndices = hasUVs ? new(vertexCount) : null;

        foreach (var geom in geoms)
        {
            // Both counts are read before anything is added. After a geometry of 4 vertices, the
            // next one's indices 0, 1, 2 become 4, 5, 6.
            var (firstVertex, firstIndex) = (vertices.Count, indices.Count);
            indices.AddRange(geom.Indices.Select(index => firstVertex + index));
            vertices.AddRange(geom.Vertices.Select(vertex => geom.SceneTransform.MultiplyPoint(vertex) / pixelsPerUnit));
            colors.AddRange(Enumerable.Repeat(geom.Color, geom.Vertices.Length));
            // The winding is tested on placed points, so that a mirroring transform is accounted
            // for.
            FlipRangeIfNecessary(vertices, indices, firstIndex, indices.Count, flipYAxis);
            if (uvs is null || settingIndices is null) continue;

            var own = geom.UVs ?? throw new ArgumentException("Either all geometries have texture coordinates or none.", nameof(geoms));
            uvs.AddRange(own);
            settingIndices.AddRange(Enumerable.Repeat(new Vector2(geom.SettingIndex, 0f), own.Length));
        }
    }

    /// <summary>The same with 16-bit indices, which cannot tell more than 65536 vertices apart: more are refused.</summary>
    public static void FillVertexChannels(
        List<Geometry> geoms, float pixelsPerUnit, bool hasUVs, out List<Vector2> vertices, out List<ushort> indices, out List<Rgba> colors,
        out List<Vector2>? uvs, out List<Vector2>? settingIndices, bool flipYAxis)
    {
        FillVertexChannels(
            geoms, pixelsPerUnit, hasUVs, out vertices, out List<int> wide, out colors, out uvs, out settingIndices, flipYAxis);
        RequireShortIndices(vertices.Count, nameof(geoms));
        indices = wide.ConvertAll(index => (ushort)index);
    }

    /// <summary>Makes a range of triangles run clockwise, now or once y is flipped. The first that is no sliver decides.</summary>
    public static void FlipRangeIfNecessary(IList<Vector2> vertices, IList<int> indices, int indexStart, int indexEnd, bool flipYAxis)
    {
        for (var i = indexStart; i + 2 < indexEnd; i += 3)
        {
            var corner = vertices[indices[i]];
            var (first, second) = ((vertices[indices[i + 1]] - corner).Normalized(), (vertices[indices[i + 2]] - corner).Normalized());
            var turn = Cross(first, second);
            // Edges are normalized so that the angle counts, not the size; angles under about 8
            // degrees are passed over.
            if (MathF.Abs(Vector2.Dot(first, second)) > 0.99f || turn * turn < 0.001f) continue;

            // Corners (0,0), (1,0), (1,1) give a turn of about 0.71. Without a flip they become
            // (0,0), (1,1), (1,0); with one to come they stay. The whole range follows, so its
            // triangles must wind alike.
            if (turn > 0f == flipYAxis) return;
            for (var j = indexStart; j + 2 < indexEnd; j += 3) (indices[j + 1], indices[j + 2]) = (indices[j + 2], indices[j + 1]);
            return;
        }
    }

    internal static void RequireShortIndices(int vertexCount, string argument)
    {
        if (vertexCount > MaxVerticesOf16BitIndices)
            throw new ArgumentException($"{vertexCount} vertices are too many for 16-bit indices.", argument);
    }
}
