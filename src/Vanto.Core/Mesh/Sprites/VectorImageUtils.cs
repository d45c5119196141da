using static VantoVectorGraphics.VectorUtils;

namespace VantoVectorGraphics;

/// <summary>Makes <see cref="VectorPicture"/>s from geometry, and textures from those.</summary>
public static class VectorImageUtils
{
    /// <summary>Makes a picture of at most 65536 vertices. The geometries' own vertices are moved to where they lie in it.</summary>
    public static void MakeVectorImageAsset(List<Geometry> geoms, uint rasterSize, out VectorPicture asset, out Texture? outTexAtlas)
    {
        RequireShortIndices(geoms.Sum(geom => geom.Vertices.Length), nameof(geoms));
        var atlas = GenerateAtlas(geoms, rasterSize, generatePOTTexture: false, encodeSettings: false);
        if (atlas is not null) FillUVs(geoms, atlas);

        var area = Bounds(geoms.SelectMany(geom => geom.Vertices.Select(geom.SceneTransform.MultiplyPoint)));
        var (corners, indices) = (new List<VectorPicture.Corner>(), new List<ushort>());
        foreach (var geom in geoms)
        {
            var (vertices, first) = (geom.Vertices, corners.Count);
            foreach (ref var vertex in vertices.AsSpan()) vertex = geom.SceneTransform * vertex - area.Min;
            AdjustWinding(vertices, geom.Indices, WindingDir.CCW);

            var uvs = atlas is null ? null : geom.UVs;
            indices.AddRange(geom.Indices.Select(index => (ushort)(first + index)));
            corners.AddRange(vertices.Select(
                (vertex, i) => new VectorPicture.Corner(vertex.WithZ(0f), geom.Color, uvs?[i] ?? default, (uint)geom.SettingIndex)));
        }

        outTexAtlas = atlas?.Texture;
        asset = new(corners, indices, outTexAtlas, (atlas?.Entries ?? []).OrderBy(entry => entry.SettingIndex).Select(PaintOf), area.Size);
    }

    /// <summary>Draws a vector picture, upright, into a new texture; none for anything else and for a size below 1.</summary>
    public static Texture? RenderVectorImageToTexture2D(object? o, int width, int height, Material mat, int antiAliasing = 1)
    {
        if (o.OrNull() is not VectorPicture { Corners: var corners, Size: var size } picture || width < 1 || height < 1) return null;

        var atlas = picture.Atlas is { } stored ? BuildAtlasWithEncodedSettings(picture.Paints, stored) : null;
        var texture = Capture(width, height, antiAliasing, () =>
        {
            RenderFromArrays(
                [.. corners.Select(corner => new Vector2(corner.Position.X / size.X, 1f - corner.Position.Y / size.Y))],
                [.. picture.Indices],
                [.. corners.Select(corner => corner.Uv)],
                [.. corners.Select(corner => (Rgba)corner.Tint)],
                [.. corners.Select(corner => new Vector2(corner.SettingIndex, 0f))],
                atlas, mat);
            return Painter.ReadPixels();
        });
        atlas.DestroyNow();
        return texture;
    }

    // Copied texel for texel: stretched to the wider texture, the fills would no longer lie where their settings say.
    private static Texture BuildAtlasWithEncodedSettings(IReadOnlyList<VectorPicture.Paint> settings, Texture atlas)
    {
        var wider = RawTexture.Filled(atlas.Width + SettingsColumns, Math.Max(settings.Count, atlas.Height), default);
        BlitRawTexture(new([.. atlas.Pixels], atlas.Width, atlas.Height), wider, SettingsColumns, 0, rotate: false);
        foreach (var (row, paint) in settings.Index())
        {
            var kind = KindOf(paint, hasFocus: paint.GradientType == (int)GradientFillType.Radial);
            WriteSettingsRow(wider, row, kind, paint.Location with { X = paint.Location.X + SettingsColumns });
        }

        return wider.ToAtlas();
    }
}
