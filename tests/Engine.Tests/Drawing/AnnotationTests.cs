/*
 * Draws annotations and painter shapes, then reads pixels back to pin their place, width and
 * lifetime. The first two tests go through the camera and move time on with Host.Step. The last
 * paints straight into a small target, whose units are pixels.
 */
namespace Engine.Tests;

public sealed class AnnotationTests : PictureTest
{
    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.11f, 6)]
    public void A_line_is_one_pixel_wide_at_any_zoom_and_lasts_its_time(float seconds, int frames)
    {
        Patch(Green, z: -5f);
        // Four units now span 40 pixels, so y = 0.55 is 5.5 pixels up, the middle of row 5, and x
        // = 1 ends the line before pixel 10.
        Camera.HalfHeight = 2f;

        Annotations.Line(new(-1f, 0.55f, 0f), new(1f, 0.55f, 0f), Red, seconds);
        Host.Step(frames);
        Assert.Equal([Green, Red, Green, Red, Green], [PixelAt(0, 4), PixelAt(0, 5), PixelAt(0, 6), PixelAt(9, 5), PixelAt(10, 5)]);

        Host.Step();
        Assert.Equal(Green, PixelAt(0, 5));
    }

    [Fact]
    public void A_mesh_shows_for_one_frame_with_the_values_that_its_block_had_at_the_time()
    {
        var (quad, block) = (TriangleMesh.Quad(), new PropertyBlock());
        foreach (var (x, color) in new[] { (-10f, Red), (10f, Blue) })
        {
            // Both meshes share this block, so the left one stays red only if Mesh takes the
            // values during the call.
            block.SetColor(ShaderProperty.Color, color);
            Annotations.Mesh(quad, Affine.From(new(x, 0f, 0f), Quaternion.Identity, new(8f)), properties: block);
        }

        Host.Step();
        Assert.Equal([Red, White, Blue], [PixelAt(-10), PixelAt(), PixelAt(10)]);
        Camera.LayerMask = ~1;
        Assert.Equal(White, PixelAt(-10));

        // With the mask restored, white can only mean that the mesh's one frame is over.
        Camera.LayerMask = ~0;
        Host.Step();
        Assert.Equal(White, PixelAt(-10));
    }

    [Fact]
    public void Rectangles_and_lines_cover_exactly_their_pixels()
    {
        using var scope = Painter.Into(new RenderTarget(8, 8));

        Painter.DrawRect(new(1f, 1f, 2f, 3f), Red);
        // Two wide around x = 6 and five long gives x 5 to 6 and y 2 to 6, ten pixels.
        Painter.DrawLine(new(6f, 2f, 0f), new(6f, 7f, 0f), Blue, width: 2f);

        var picture = Painter.ReadPixels();
        Assert.Equal((6, 10), (picture.Pixels.Count(Red), picture.Pixels.Count(Blue)));
        Assert.Equal([Red, Red, Blue, Blue], [picture[1, 1], picture[2, 3], picture[5, 2], picture[6, 6]]);
    }
}
