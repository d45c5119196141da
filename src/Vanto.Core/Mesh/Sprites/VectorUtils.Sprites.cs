namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Makes a sprite as large as the geometries.</summary>
    public static VectorSprite BuildSprite(
        List<Geometry> geoms, float svgPixelsPerUnit, Alignment alignment, Vector2 customPivot, ushort gradientResolution,
        bool flipYAxis = false) => BuildSprite(geoms, default, svgPixelsPerUnit, alignment, customPivot, gradientResolution, flipYAxis);

    /// <summary>Makes a sprite of the geometries, with an atlas if they have gradients or pictures.</summary>
    /// <param name="geoms">What the tessellator gave; more than 65536 vertices are refused.</param>
    /// <param name="rect">The sprite's rectangle in the drawing's units; all zero for the geometries' own bounds.</param>
    /// <param name="svgPixelsPerUnit">How many units of the drawing make one of the sprite.</param>
    /// <param name="alignment">Which point of the rectangle becomes the origin.</param>
    /// <param name="customPivot">That point in shares of the rectangle, for a custom alignment.</param>
    /// <param name="gradientResolution">How many texels each gradient gets.</param>
    /// <param name="flipYAxis">Whether the drawing's y runs downwards.</param>
    public static VectorSprite BuildSprite(
        List<Geometry> geoms, Rect rect, float svgPixelsPerUnit, Alignment alignment, Vector2 customPivot, ushort gradientResolution,
        bool flipYAxis = false)
    {
        var atlas = GenerateAtlasAndFillUVs(geoms, gradientResolution);
        FillVertexChannels(
            geoms, 1f, hasUVs: atlas is not null, out var vertices, out List<ushort> indices, out var colors, out var uvs,
            out var settings, flipYAxis);
        rect = FitInto(rect, vertices, () => Bounds(vertices), flipYAxis);

        var sprite = new VectorSprite(rect, GetPivot(alignment, customPivot, rect, flipYAxis), svgPixelsPerUnit, atlas?.Texture);
        sprite.SetShape(vertices, indices);
        SetPaint(sprite.Mesh, colors, uvs, settings);
        return sprite;
    }
}
