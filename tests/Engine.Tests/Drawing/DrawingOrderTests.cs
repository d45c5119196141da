/*
 * Pins which drawable ends up on top and which are left out. Overlapping patches in plain colours
 * are drawn, and the colour of a pixel tells which one won. Further tests cover several cameras,
 * the clip planes, overlays, failures while drawing and allocations per frame. Overlay and Thrower
 * are drawables whose OnDraw paints in pixels or throws.
 */
namespace Engine.Tests;

public sealed class DrawingOrderTests : PictureTest
{
    [Theory]
    [InlineData(0f, 0.125f, 0, true)]
    [InlineData(0.125f, 0f, 0, false)]
    [InlineData(300f, 300.125f, 0, true)]
    [InlineData(0f, 0f, 0, false)]
    [InlineData(5f, 0f, 1, true)]
    public void The_higher_order_then_the_nearer_then_the_younger_lies_on_top(float olderZ, float youngerZ, int olderOrder, bool olderWins)
    {
        // The camera looks from z = -10 towards larger z, so the smaller z is nearer. In the last
        // case order 1 beats the nearer patch, and with equal order and depth the younger wins.
        Patch(Red, z: olderZ).SortingOrder = olderOrder;
        Patch(Blue, z: youngerZ);

        Assert.Equal(olderWins ? Red : Blue, PixelAt());
    }

    [Fact]
    public void Switching_one_of_many_equally_deep_things_off_and_on_does_not_bring_it_to_the_front()
    {
        // ToList runs the lazy query at once, which makes the forty red patches older than the
        // blue one.
        var below = Enumerable.Range(0, 40).Select(_ => Patch(Red)).ToList();
        Patch(Blue);

        below[3].Enabled = false;
        below[3].Enabled = true;

        Assert.Equal(Blue, PixelAt());
    }

    [Theory]
    [InlineData(-1f, 0f)]
    [InlineData(1f, 180f)]
    public void A_mirrored_or_turned_over_mesh_shows_its_back(float scaleX, float turnAboutY)
    {
        var patch = Patch(Red, new(5f, 5f, 10f, 10f));

        // Both poses move the quad from x 5 to 15 over to -15 to -5 and leave y alone. The camera
        // then sees its back, which must not be culled.
        patch.Transform.SetLocalPose(default, Turns.About(Vector3.UnitY, turnAboutY), new(scaleX, 1f, 1f));

        Assert.Equal((Red, White, White), (PixelAt(-10, 10), PixelAt(10, 10), PixelAt(-10, -10)));
    }

    [Fact]
    public void Cameras_draw_in_their_order_each_its_own_layers_into_its_own_viewport()
    {
        var inset = NewCamera();
        (inset.LayerMask, inset.Viewport, inset.Clear, inset.Order) = (1 << 31, new(0.5f, 0f, 0.5f, 1f), CameraClear.Keep, 1f);
        Camera.LayerMask = 1;
        // Off and on again makes this camera the last one enabled, so drawing it first depends on
        // Order and not on when it was enabled.
        Camera.Enabled = false;
        Camera.Enabled = true;
        Patch(Red);
        Patch(Blue, new(-50f, 0f, 100f, 20f), z: 5f).Object.RenderLayer = 31;

        // Blue is farther away than red but wins at (10, 10) because its camera draws later. At
        // (10, -10) red stays, since the inset keeps the picture and blue begins at y = 0.
        Assert.Equal((Red, Blue, Red), (PixelAt(-10, 10), PixelAt(10, 10), PixelAt(10, -10)));
    }

    [Theory]
    [InlineData(0.3f, true)]
    [InlineData(0.2f, false)]
    [InlineData(1001f, false)]
    public void What_lies_exactly_on_the_near_plane_is_drawn_and_what_lies_beyond_the_planes_is_not(float distance, bool isDrawn)
    {
        Patch(Red, z: Camera.Transform.Position.Z + distance);

        Assert.Equal(isDrawn ? Red : White, PixelAt());
    }

    [Fact]
    public void An_overlay_is_drawn_in_pixels_over_every_camera_within_its_clip()
    {
        new SceneObject("Overlay").Add<Overlay>();
        Patch(Red, z: -5f).SortingOrder = 100;

        var picture = Host.TakePicture();

        Assert.Equal((Green, Red, Red), (picture[9, 4], picture[10, 4], picture[9, 5]));
    }

    [Fact]
    public void A_broken_mesh_or_a_throwing_drawable_costs_only_itself()
    {
        // A quad has vertices 0 to 3, so index 4 points past them.
        Patch(Blue, z: 1f).Mesh?.SetIndices([0, 1, 4]);
        new SceneObject("Thrower").Add<Thrower>();
        Patch(Red, new(0f, 0f, 5f, 5f), z: -1f);

        var picture = Host.TakePicture();

        Assert.Equal((Red, White), (picture[22, 22], picture[2, 30]));
        Assert.Equal(2, TakeErrors().Count);
    }

    [Fact]
    public void A_warm_drawn_frame_allocates_nothing()
    {
        var (block, bend, colors) = (new PropertyBlock(), ShaderProperty.Id("_Bend"), ShaderProperty.Id("_Colors"));
        var patches = Enumerable.Range(0, 50).Select(i => Patch(Red, new(0f, 0f, 2f, 2f), i % 7, Shader.BentColorSwap)).ToArray();
        new SceneObject("Overlay").Add<Overlay>();
        Host.DrawsEveryFrame = true;
        // The first run pays for compiling and for buffers that grow once, so the measured second
        // run shows just the lasting cost of a frame.
        Frames();

        Assert.Equal(0, AllocatedBy(Frames));

        void Frames()
        {
            for (var frame = 0; frame < 10; frame++, Host.Step())
            {
                patches[0].GetProperties(block);
                block.SetFloat(bend, frame);
                block.SetVectors(colors, [new(frame), Vector4.One]);
                patches[0].SetProperties(block);
                patches[1].Mesh?.SetPositions([default, Vector3.UnitX, new(frame), Vector3.UnitY]);
                // Jumps between 0 and 100, in and out of view, so the cost of a change in
                // visibility is measured too.
                patches[2].Transform.XY = new(frame % 2 * 100f);
            }
        }
    }

    private sealed class Overlay : Drawable
    {
        private readonly TriangleMesh m_Mesh = TriangleMesh.Quad(new(0f, 0f, 30f, 30f), White);

        public override Box3 Bounds => default;

        public override bool IsOverlay => true;

        protected override void OnDraw() => Painter.Draw(m_Mesh, Affine.Identity, tint: Green, clip: new(0f, 0f, 10f, 5f));
    }

    private sealed class Thrower : Drawable
    {
        public override Box3 Bounds => default;

        protected override void OnDraw() => throw new InvalidOperationException();
    }
}
