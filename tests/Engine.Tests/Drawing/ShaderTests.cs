/*
 * Tests the built-in shaders and how material values reach them. A test gives a patch a shader,
 * sets properties on its material or in a block, and compares the pixels drawn. Values worked out
 * by blending are compared through AssertNear, which allows for rounding.
 */
using System.Globalization;

namespace Engine.Tests;

public sealed class ShaderTests : PictureTest
{
    [Fact]
    public void Vertex_alpha_and_tint_alpha_both_let_through_what_is_behind()
    {
        Patch(Blue, z: 1f);
        Patch(Red with { A = 128 }).OwnMaterial.Color = new(1f, 1f, 1f, 0.5f);

        // 128/255 times 0.5 is about 0.25, which leaves 64 of red and 191 of blue.
        AssertNear(new(64, 0, 191), PixelAt());
    }

    [Fact]
    public void A_block_wins_over_the_material_for_its_own_renderer_only_and_is_taken_by_value()
    {
        var (left, right) = (Patch(White, new(-20f, -20f, 20f, 40f)), Patch(White, new(0f, -20f, 20f, 40f)));
        left.SharedMaterial = right.SharedMaterial = new(Shader.FlatColor) { Color = Blue };
        var block = new PropertyBlock();
        block.SetColor(ShaderProperty.Color, Red);

        left.SetProperties(block);
        // The block changes after it was handed over, and the left patch must stay red.
        block.SetColor(ShaderProperty.Color, Green);
        Assert.Equal((Red, Blue), (PixelAt(-10), PixelAt(10)));

        // An empty block lifts the override, so the shared blue returns. OwnMaterial then changes
        // the right patch without touching the left.
        left.SetProperties(new());
        right.OwnMaterial.Color = Green;
        Assert.Equal((Blue, Green), (PixelAt(-10), PixelAt(10)));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(4, false)]
    public void A_tile_shows_only_where_an_unseen_mask_has_written_its_bit(int bit, bool shows)
    {
        var mask = Patch(default, new(0f, 0f, 10f, 10f), z: 1f).OwnMaterial.Properties;
        mask.SetColor(ShaderProperty.Color, Rgba.Clear);
        // Value 3 through write mask 3 sets bits 1 and 2. The tile passes if the stored value and
        // its reference agree under its read mask: 3 & 2 is 2, but 3 & 4 is 0. The mask lies
        // farther away, so its bits are there before the tile is drawn.
        mask.SetInt(ShaderProperty.StencilReference, 3);
        mask.SetInt(ShaderProperty.StencilWriteMask, 3);
        var tile = Patch(Red, shader: Shader.ColorSwap).OwnMaterial.Properties;
        tile.SetInt(ShaderProperty.StencilReference, bit);
        tile.SetInt(ShaderProperty.StencilReadMask, bit);
        // This patch sets no stencil values and must show where no bit was written, so the tile's
        // test may not carry over to it.
        Patch(Blue, new(-20f, -20f, 5f, 5f), z: -1f);
        Assert.Equal((shows ? Red : White, White, Blue), (PixelAt(5, 5), PixelAt(-5, 5), PixelAt(-18, -18)));

        mask.Clear();
        Assert.Equal(White, PixelAt(5, 5));
    }

    [Theory]
    [InlineData("#0A141E0A", 4, "#00FF00")]
    [InlineData("#0A141EFF", 4, "#0A141E")]
    [InlineData("#0B141EFF", 4, "#0000FF")]
    [InlineData("#0B141EFF", 2, "#0B141E")]
    public void A_colour_is_swapped_if_it_equals_a_marker_in_use_alpha_included(string color, int vectorsInUse, string shown)
    {
        var values = Patch(Rgba.Parse(color), shader: Shader.ColorSwap).OwnMaterial.Properties;
        string[] pairs = ["#0A141E0A", "#00FF00", "#0B141EFF", "#0000FF"];
        // The vectors alternate between marker and replacement, and the count is in vectors, not
        // pairs. With 2 in use the second pair is ignored, so #0B141EFF stays as it is.
        values.SetVectors(ShaderProperty.Id("_Colors"), [.. pairs.Select(text => Rgba.Parse(text).ToVector())]);
        values.SetInt(ShaderProperty.Id("_ColorsCount"), vectorsInUse);

        Assert.Equal((Rgba32)Rgba.Parse(shown), PixelAt());
    }

    /// <summary>
    /// Shader, settings and the place where the dot must turn up. For the flag, x goes from 10 to
    /// 10 * 1.5 - 20 = -5.
    /// </summary>
    public static TheoryData<string, string, int, int> Displacements => new()
    {
        { Shader.Bend.Name, "_Bend=9", -10, 10 },
        { Shader.BentColorSwap.Name, "_Bend=-9", 10, -10 },
        { Shader.Flame.Name, "_Amplitude=-2 _Wavelength=40", -10, 10 },
        { Shader.Water.Name, "_Amplitude=20 _Wavelength=1000 _Phase=0.25", 10, -10 },
        { Shader.Flag.Name, "_Amplitude=-1 _Wavelength=40 _Scale=1.5 _XOffset=-20", -5, 0 },
    };

    [Theory]
    [MemberData(nameof(Displacements))]
    public void A_moving_shader_takes_a_dot_at_10_10_where_its_properties_say(string shader, string settings, int x, int y)
    {
        var material = Patch(Red, Rect.Around(new(10f), new(2f)), shader: Shader.Find(shader)).OwnMaterial;
        foreach (var setting in settings.Split(' ').Select(text => text.Split('=')))
        {
            // A misspelt property name fails here and not as a dot in the wrong place.
            Assert.True(material.HasProperty(ShaderProperty.Id(setting[0])));
            material.Properties.SetFloat(ShaderProperty.Id(setting[0]), float.Parse(setting[1], CultureInfo.InvariantCulture));
        }

        Assert.Equal(White, PixelAt(10, 10));
        Assert.NotEqual(White, PixelAt(x, y));
    }

    [Theory]
    [InlineData(0f, "#FF0000")]
    [InlineData(0.25f, "#808000")]
    [InlineData(1f, "#0000FF")]
    public void The_sky_runs_up_one_column_of_its_ramp_and_progress_blends_across(float progress, string atTheBottom)
    {
        var sky = Patch(White, shader: Shader.SkyRamp).OwnMaterial;
        // Rows run from the bottom up. Progress 0.25 over three columns is 0.25 * 2 = 0.5, halfway
        // between red and green. The two lower rows are equal, so height does not matter near the
        // bottom.
        sky.MainTexture = new(3, 3, [Red, Green, Blue, Red, Green, Blue, White, White, White]);
        sky.Properties.SetFloat(ShaderProperty.Id("_Progress"), progress);

        AssertNear(Rgba.Parse(atTheBottom), PixelAt(15, -10));
        // The centre of the top pixel is at 39.5/40 of the height, a little short of pure white.
        AssertNear(White, PixelAt(15, 19), steps: 8);
    }

    [Fact]
    public void Two_colours_blend_from_bottom_to_top()
    {
        var values = Patch(White, shader: Shader.TwoColors).OwnMaterial.Properties;
        values.SetColor(ShaderProperty.Id("_TopColor"), Red);
        values.SetColor(ShaderProperty.Id("_BottomColor"), Blue);

        // The pixel's centre is at 30.5/40 = 0.7625 of the height: 194 of red and 61 of blue.
        AssertNear(new(194, 0, 61), PixelAt(0, 10));
    }

    [Fact]
    public void A_clear_pixel_of_a_texture_does_not_darken_its_neighbour_and_a_changed_one_shows()
    {
        // The clear pixel is black with no alpha. Averaging colours without regard to alpha would
        // bring a grey into the middle.
        var texture = Patch(White, shader: Shader.Textured).OwnMaterial.MainTexture = new(2, 1, [White, default]);
        AssertNear(White, PixelAt());

        // The texture has been drawn once, so the change must be sent to the device again.
        texture[1, 0] = Green;
        Assert.Equal(Green, PixelAt(15));
    }

    [Fact]
    public void Edges_are_smoothed()
    {
        // Starting at x = 0.5, black covers half of pixel 0, which gives middle grey.
        Patch(new(0, 0, 0), new(0.5f, -20f, 10f, 40f));

        AssertNear(new(128, 128, 128), PixelAt());
    }
}
