using VantoVectorGraphics;
using static Tests.Sprites.AtlasTests;
using static VantoVectorGraphics.VectorImageUtils;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Sprites;

public sealed class SpriteTests : GameTest
{
    private readonly Material m_Material = new(Shader.VectorGradient);

    [Theory]
    [InlineData(false, "00000000 00000000 FF800080 00000000")]
    [InlineData(true, "00000000 FF800000 FF800080 FF800000")]
    public void A_sprite_keeps_its_margin_and_expanding_colours_only_the_clear_pixels_beside_it(bool expands, string row)
    {
        var box = Box(new(20f, 0f, 10f, 10f), color: new(1f, 0.5f, 0f, 0.5f));
        var sprite = BuildSprite([box], new(0f, 0f, 40f, 10f), 100f, Alignment.TopRight, default, 16);
        var outer = new RenderTarget(2, 2);
        using var scope = Painter.Into(outer);

        var texture = Assert.IsType<Texture>(RenderSpriteToTexture2D(sprite, 4, 1, m_Material, antiAliasing: 4, expands));

        Assert.Equal(row, string.Join(' ', texture.Pixels.ToArray().Select(pixel => pixel.ToHex())));
        Assert.Same(outer, Painter.Target);
        Assert.Null(RenderSpriteToTexture2D(sprite, 4, 0, m_Material));
    }

    [Theory]
    [InlineData(false, "66330066")]
    [InlineData(true, "FF800066")]
    public void A_colour_that_has_its_alpha_multiplied_in_is_not_darkened_again(bool skipAlphaPremultiply, string pixel)
    {
        var sprite = BuildSprite([Box(new(0f, 0f, 1f, 1f), color: new(0.4f, 0.2f, 0f, 0.4f))], 1f, Alignment.Center, default, 16);

        var texture = RenderSpriteToTexture2D(sprite, 1, 1, m_Material, skipAlphaPremultiply: skipAlphaPremultiply);

        var (expected, found) = (Rgba.Parse($"#{pixel}").ToVector(), ((Rgba)Assert.IsType<Texture>(texture)[0, 0]).ToVector());
        Assert.InRange(Vector4.Distance(expected, found), 0f, 0.02f);
        Assert.False(m_Material.HasKeyword(Material.SkipAlphaPremultiply));
    }

    [Fact]
    public void A_picture_begins_at_its_lowest_corner_and_lists_each_paint_once_after_white()
    {
        var fill = new GradientFill { Type = GradientFillType.Radial, Addressing = AddressMode.Clamp };
        var moved = Box(new(0f, 0f, 5f, 5f), fill);
        moved.SceneTransform = Matrix2D.Translate(new(25f, 15f));

        MakeVectorImageAsset([Box(new(10f, 10f, 10f, 10f), fill), moved], 16, out var picture, out _);

        Assert.Equal(new Rect(0f, 0f, 20f, 10f), Bounds(picture.Corners.Select(corner => corner.Position.XY())));
        Assert.Equal(new(20f, 10f), picture.Size);
        Assert.Equal([new(0, 0, default, new(0, 1, 2, 2)), new(1, 1, default, new(0, 0, 16, 1))], picture.Copy().Paints);
        Assert.Null(RenderVectorImageToTexture2D(moved, 4, 4, m_Material));
    }

    [Fact]
    public void More_vertices_than_short_indices_can_name_are_refused()
    {
        var geoms = Enumerable.Repeat(Box(new(1f, 1f, 1f, 1f)), 65536 / 4 + 1).ToList();

        Assert.Throws<ArgumentException>(() => BuildSprite(geoms, 1f, Alignment.Center, default, 16));
        Assert.Throws<ArgumentException>(() => MakeVectorImageAsset(geoms, 16, out _, out _));
    }

    [Theory]
    [InlineData(false, 100f)]
    [InlineData(true, 50f)]
    public void An_image_fills_its_rectangle_or_shrinks_to_its_shape_whatever_the_sprites_pivot(bool preservesAspect, float height)
    {
        var image = TestCanvas.Overlay().Child<SVGImage>(100f, 100f);
        image.sprite = BuildSprite([Box(new(7f, 7f, 200f, 100f), color: new(1f, 1f, 0f))], 50f, Alignment.TopLeft, default, 16);
        image.Color = new(0f, 1f, 1f);
        Host.Step();

        image.preserveAspect = preservesAspect;
        Host.Step();

        Assert.Equal(new Box3(default, new(100f, height, 0f)), image.Geometry.Bounds);
        Assert.Equal(new Rgba32(0, 255, 0), image.Geometry.Colors[0]);
    }
}
