using VantoVectorGraphics;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Sprites;

public sealed class AtlasTests
{
    private static readonly Rgba s_Red = new(1f, 0f, 0f), s_Blue = new(0f, 0f, 1f);

    internal static Geometry Box(Rect area, IFill? fill = null, Rgba? color = null) =>
        new([area.Min, new(area.XMax, area.Y), area.Max, new(area.X, area.YMax)], [0, 1, 2, 0, 2, 3])
        {
            Fill = fill,
            FillTransform = Matrix2D.identity,
            Color = color ?? Rgba.White,
        };

    [Theory]
    [InlineData(true, 128, 8)]
    [InlineData(false, 67, 5)]
    public void Each_fill_gets_one_stripe_and_one_row_of_settings(bool isPowerOfTwo, int width, int height)
    {
        var shared = new GradientFill { Stops = [new(s_Red, 0f), new(s_Blue, 1f)] };
        var radial = new GradientFill { Type = GradientFillType.Radial, Addressing = AddressMode.Mirror, RadialFocus = new(1f, 0.5f) };
        IFill[] fills = [shared, new SolidFill(), radial, shared, new GradientFill()];
        var geoms = fills.Select(fill => Box(new(0, 0, 1, 1), fill)).ToList();

        var atlas = Assert.IsType<TextureAtlas>(GenerateAtlas(geoms, 64, isPowerOfTwo));
        FillUVs(geoms, atlas);

        Assert.Equal((width, height), (atlas.Texture.Width, atlas.Texture.Height));
        Assert.Equal([1, 0, 2, 1, 3], geoms.Select(geom => geom.SettingIndex));
        Assert.Equal("00000000 00040004 00000000 FF0000FF", Row(0));
        Assert.Equal("0102FF40 00030001 003F0000 FFFFFFFF", Row(2));
        Assert.Equal("000000FF 000000FF 000000FF FFFFFFFF", Row(4));

        string Row(int y) => string.Join(' ', Enumerable.Range(0, 4).Select(x => atlas.Texture[x, y].ToHex()));
    }

    [Fact]
    public void Pictures_that_fit_no_atlas_are_refused_before_they_are_copied()
    {
        var picture = new Texture(1024, 1024);
        var geoms = Enumerable.Range(0, 20).Select(_ => Box(new(0, 0, 1, 1), new TextureFill { Texture = picture })).ToList();
        var before = GC.GetAllocatedBytesForCurrentThread();

        Assert.Throws<ArgumentException>(() => GenerateAtlas(geoms, 64));

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, picture.Pixels.Length);
    }

    [Fact]
    public void A_full_column_is_followed_by_another_and_a_tall_entry_raises_the_limit()
    {
        Vector2[] sizes = [new(10f, 600f), new(30f, 400f), new(5f, 1500f), new(8f, 700f), new(2f, 700f)];

        var items = PackRects([.. sizes.Select(size => ((IFill?)new GradientFill(), size))], out var extent);

        Assert.Equal([new(0f, 0f), new(0f, 600f), new(30f, 0f), new(35f, 0f), new(35f, 700f)], items.Select(item => item.Position));
        Assert.Equal(new(43f, 1500f), extent);
    }

    [Theory]
    [InlineData(0f, 1f, 0.5f, "800080FF")]
    [InlineData(0f, 1f, -0.1f, "FF0000FF")]
    [InlineData(0f, 1f, 1f, "0000FFFF")]
    [InlineData(0.5f, 0.5f, 0.5f, "0000FFFF")]
    public void A_gradient_blends_between_its_stops_only(float red, float blue, float u, string color) =>
        Assert.Equal(color, SampleGradient([new(s_Red, red), new(s_Blue, blue)], u).ToHex());

    [Fact]
    public void A_rasterised_radial_gradient_starts_at_its_focus()
    {
        GradientStop[] stops = [new(Rgba.Black, 0f), new(s_Red, 1f)];
        var fill = new GradientFill { Type = GradientFillType.Radial, Stops = stops, RadialFocus = new(0f, 0.5f) };

        Assert.Equal([255, 0, 85, 170, 255], RasterizeGradient(fill, 5, 5).Chunk(5).Select(row => (int)row[2].R));
    }
}
