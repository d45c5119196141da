namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Packs each gradient, as a stripe of some width, and each picture into one texture; none if there are neither.</summary>
    public static TextureAtlas? GenerateAtlas(
        IEnumerable<Geometry> geoms, uint rasterSize, bool generatePOTTexture = true, bool encodeSettings = true)
    {
        // Packed before any texel is copied: a large picture that is used often is refused without first filling the memory.
        List<(IFill? Fill, Vector2 Size)> sizes = [];
        foreach (var fill in FillsOf(geoms))
        {
            if (SizeOf(fill, rasterSize) is { } size) sizes.Add((fill, size));
        }

        if (sizes.Count == 0) return null;

        var margin = new Vector2(encodeSettings ? SettingsColumns : 0, 0f);
        var items = PackRects([.. sizes, (null, new(2f))], out var packed)
            .ConvertAll(item => item with { Position = item.Position + margin });

        var (width, height) = ((int)(packed.X + margin.X), Math.Max(sizes.Count + (encodeSettings ? 1 : 0), (int)packed.Y));
        if (generatePOTTexture) (width, height) = (NextPOT(width), NextPOT(height));
        if (Math.Max(width, height) > Texture.MaxSize)
            throw new ArgumentException($"The fills need an atlas of {width} x {height} texels, which is too large.", nameof(geoms));

        var atlas = RawTexture.Filled(width, height, new(0, 0, 0));
        Dictionary<IFill, AtlasEntry> fills = [];
        foreach (var item in items)
        {
            var texels = TexelsOf(item.Fill, item.Texels.Width, item.Texels.Height);
            if (item.Fill is { } fill) fills[fill] = new() { Texture = texels, AtlasLocation = item };
            BlitRawTexture(texels, atlas, item.Texels.X, item.Texels.Y, item.Rotated);
        }

        if (encodeSettings) EncodeSettings(geoms, fills, atlas, items[^1].Position);
        return new() { Texture = atlas.ToAtlas(), Entries = items };
    }

    /// <summary>Makes an atlas with settings and, if there is one, gives every geometry its texture coordinates.</summary>
    public static TextureAtlas? GenerateAtlasAndFillUVs(IEnumerable<Geometry> geoms, uint rasterSize)
    {
        var atlas = GenerateAtlas(geoms, rasterSize);
        if (atlas is not null) FillUVs(geoms, atlas);
        return atlas;
    }

    /// <summary>Gives every geometry the settings row of its fill, and texture coordinates within that fill.</summary>
    public static void FillUVs(IEnumerable<Geometry> geoms, TextureAtlas texAtlas)
    {
        var rows = new Dictionary<IFill, int>();
        foreach (var entry in texAtlas.Entries)
        {
            if (entry.Fill is { } fill) rows[fill] = entry.SettingIndex;
        }

        foreach (var geom in geoms)
        {
            var toFill = geom.FillTransform;
            geom.SettingIndex = geom.Fill is null ? 0 : rows.GetValueOrDefault(geom.Fill);
            geom.UVs = GenerateShapeUVs(geom.Vertices, geom.UnclippedBounds, ref toFill);
        }
    }

    /// <summary>Takes vertices to shares of some bounds, through a fill's transform, and flips y; the matrix becomes all that.</summary>
    public static Vector2[] GenerateShapeUVs(Vector2[] verts, Rect bounds, ref Matrix2D uvTransform)
    {
        var whole = uvTransform = Matrix2D.Translate(Vector2.UnitY) * Matrix2D.Scale(new(1f, -1f)) * uvTransform
            * Matrix2D.Scale(Vector2.One / bounds.Size) * Matrix2D.Translate(-bounds.Min);
        return Array.ConvertAll(verts, vertex => whole * vertex);
    }

    private static IEnumerable<IFill> FillsOf(IEnumerable<Geometry> geoms) => geoms.Select(geom => geom.Fill).OfType<IFill>().Distinct();

    private static Vector2? SizeOf(IFill fill, uint rasterSize) => fill switch
    {
        GradientFill when rasterSize is 0 or > Texture.MaxSize =>
            throw new ArgumentOutOfRangeException(nameof(rasterSize), rasterSize, $"A gradient takes 1 to {Texture.MaxSize} texels."),
        GradientFill => new(rasterSize, 1f),
        TextureFill { Texture: { Pixels.IsEmpty: false } picture } => new(picture.Width, picture.Height),
        _ => null,
    };

    private static RawTexture TexelsOf(IFill? fill, int width, int height) => fill switch
    {
        GradientFill gradient => new(RasterizeGradientStripe(gradient, width), width, height),
        TextureFill { Texture: { } picture } => new([.. picture.Pixels], width, height),
        _ => RawTexture.Filled(width, height, Rgba32.White),
    };
}
