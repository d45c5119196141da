/*
 * Tests render targets as canvas, texture and blit destination, and the release of graphics
 * memory. Stroke opens a target, paints one rectangle in pixels and closes it again, so the target
 * is free to be sampled or read afterwards.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests;

public sealed class RenderTargetTests : PictureTest
{
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Strokes_pile_up_on_a_target_and_each_shows_where_it_is_used_as_a_texture(int samples)
    {
        var sheet = new RenderTarget(40, 40, samples);
        Patch(White, shader: Shader.Textured).OwnMaterial.MainTexture = sheet;

        Stroke(sheet, Red, new(0f, 30f, 10f, 10f));
        Assert.Equal((Red, White), (PixelAt(-15, 15), PixelAt(15, -15)));

        // The sheet has already been sampled for the pictures above, so the new stroke must still
        // reach the texture. Red must survive, so Painter.Into may not clear the target.
        Stroke(sheet, Blue, new(30f, 0f, 10f, 10f));
        Assert.Equal((Red, Blue), (PixelAt(-15, 15), PixelAt(15, -15)));
    }

    [Fact]
    public void A_blit_replaces_the_destination_by_a_part_of_the_source_through_a_material()
    {
        var (source, destination) = (new RenderTarget(2, 2, samples: 4), RenderTarget.Borrow(2, 2));
        Stroke(source, White, new(0f, 0f, 1f, 1f));
        Stroke(destination, Blue, new(0f, 0f, 2f, 2f));

        // The part starts at the top edge and runs down, so the white lower left pixel lands in
        // the upper left, tinted red. Blue must vanish where the source is clear, which blending
        // would not do.
        Painter.Blit(source, destination, new(Shader.Textured) { Color = Red }, part: new(0f, 1f, 1f, -1f));

        using var scope = Painter.Into(destination);
        Assert.Equal([default, default, Red, default], Painter.ReadPixels().Pixels.ToArray());
        Assert.Throws<ArgumentOutOfRangeException>(() => Painter.ReadPixels(new(1, 1, 2, 1)));
    }

    [Fact]
    public void Destroyed_and_forgotten_assets_give_their_memory_back()
    {
        using var lease = GraphicsWindow.Use();
        var kept = Patch(Red);
        Host.TakePicture();
        var before = CopiesAfterCollecting();

        DrawAndForget();
        kept.Mesh.DestroyNow();

        // The one copy less is the destroyed mesh; the mesh and texture from DrawAndForget must
        // leave none behind.
        Assert.Equal(before - 1, CopiesAfterCollecting());
        Patch(Blue, new(0f, 0f, 5f, 5f));
        Assert.Equal((Blue, White), (PixelAt(), PixelAt(-5)));

        int CopiesAfterCollecting()
        {
            // Finalizers run on their own thread, so they must have finished before the device
            // deletes what was abandoned.
            GC.Collect();
            GC.WaitForPendingFinalizers();
            lease.Device.DeleteAbandoned();
            return lease.Device.CopyCount;
        }

        // Inlined, the temporaries could stay reachable from the test's own frame and outlive the
        // collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void DrawAndForget() => Painter.Draw(TriangleMesh.Quad(), Affine.Identity, texture: new(4, 4));
    }

    private static void Stroke(RenderTarget target, Rgba32 color, Rect area)
    {
        using var scope = Painter.Into(target);
        Painter.Draw(TriangleMesh.Quad(area, color), Affine.Identity);
    }
}
