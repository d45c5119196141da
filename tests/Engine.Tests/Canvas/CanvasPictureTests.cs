/*
 * Draws small canvases and compares single pixels with what a press at the same place hits. `Box`
 * adds a coloured square to a parent, `PixelAt` counts pixels from the middle of the picture, and
 * `HitAt` takes a screen position, whose middle is 20. Pixel 5 from the middle and hit position 25
 * are therefore the same spot. Later siblings are expected on top, both for the eye and for the
 * finger.
 */
namespace Engine.Tests;

public sealed class CanvasPictureTests : PictureTest
{
    /// <summary>
    /// The design size of 400 spans 40 pixels, so a pixel is 10 units. The blue box covers 0 to 200
    /// units from the middle, which is why red ends at pixel -1 and blue starts at 0.
    /// </summary>
    [Theory]
    [InlineData(CanvasMode.Overlay)]
    [InlineData(CanvasMode.Camera)]
    public void A_canvas_fills_the_view_in_tree_order_and_is_pressed_where_it_is_seen(CanvasMode mode)
    {
        var canvas = TestCanvas.Overlay(new(400f));
        (canvas.Mode, canvas.Camera, Camera.HalfHeight) = (mode, Camera, 3f);
        // The camera becomes a child of the canvas it shows, so in camera mode the two depend on
        // each other; several steps must not make the picture drift.
        Camera.Transform.SetParent(canvas.Transform);
        var back = Box(canvas, Red, 400f);
        var front = Box(canvas, Blue, 200f, new(100f));
        // Depth inside a canvas must not count: the front box is moved along z and still has to
        // cover the back one.
        front.Transform.LocalZ = 50f;
        Host.Step(3);

        Assert.Equal([Red, Red, Blue, Blue], [PixelAt(-20, -20), PixelAt(-1, -1), PixelAt(), PixelAt(19, 19)]);
        Assert.Equal([back.Object, front.Object], [HitAt(19f), HitAt(21f)]);
    }

    [Fact]
    public void A_canvas_in_the_scene_is_sorted_among_the_other_things()
    {
        var canvas = new SceneObject("Sign").Author<Canvas>(canvas => canvas.Mode = CanvasMode.Scene);
        Box(canvas, Red, 20f);
        // Smaller z is nearer: green at 1 lies behind the canvas at 0, blue at -1 in front of it.
        // Blue starts at the middle, so red stays visible at -5.
        Patch(Green, z: 1f);
        Patch(Blue, new(0f, 0f, 20f, 20f), z: -1f);

        Assert.Equal([Green, Red, Blue], [PixelAt(-15, -15), PixelAt(-5, -5), PixelAt(5, 5)]);
    }

    [Fact]
    public void Groups_inside_each_other_multiply_their_alpha()
    {
        var outer = TestCanvas.Overlay().Child<CanvasGroup>();
        var inner = outer.Child<CanvasGroup>();
        Box(inner, Blue, 40f);

        // The alphas multiply to 0.25, so over white the red and green channels keep 255 * 0.75 =
        // 191.
        outer.Alpha = inner.Alpha = 0.5f;

        AssertNear(new(191, 191, 255), PixelAt());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Clips_cut_a_maskable_graphic_to_what_they_share(bool isMaskable)
    {
        // The outer clip spans -10 to 10, the inner one 0 to 20, so they share 0 to 10. Pixel -2
        // fails the inner clip and 11 the outer one, while the box itself is large enough to cover
        // both.
        var box = Box(TestCanvas.Overlay().Child<CanvasClip>(20f, 20f).Child<CanvasClip>(20f, 20f, new(10f)), Red, 80f);

        box.IsMaskable = isMaskable;

        var outside = isMaskable ? White : Red;
        Assert.Equal([outside, Red, outside], [PixelAt(-2, -2), PixelAt(5, 5), PixelAt(11, 11)]);
        // Position 15 is 5 left of and below the middle, outside the inner clip. Presses must be
        // cut exactly as the picture is.
        Assert.Equal(isMaskable ? null : box.Object, HitAt(15f));
    }

    [Fact]
    public void An_inner_canvas_is_drawn_in_its_place_and_takes_presses_only_with_a_hit_tester()
    {
        var canvas = TestCanvas.Overlay();
        var inner = canvas.Child<Canvas>();
        var box = Box(inner, Red, 40f);
        // This box is a later sibling of the inner canvas, so it must cover it; a nested canvas
        // gets no layer of its own above the rest.
        Box(canvas, Blue, 10f);

        Assert.Equal([Blue, Red], [PixelAt(), PixelAt(10, 10)]);
        Assert.Null(HitAt(30f));

        inner.Object.Add<CanvasHitTester>();
        Assert.Same(box.Object, HitAt(30f));
    }

    [Fact]
    public void A_button_darkens_under_a_finger_and_forgets_it_when_switched_off_and_on()
    {
        var button = Box(TestCanvas.Overlay(), Red, 40f).Object.Add<CanvasButton>();
        // A click would show up as this logged error; nothing else is asserted after the release.
        button.Clicked.Add(() => Log.Error("The press was dropped and must not click."));

        var finger = Host.Press(new Vector2(20f)).Hold(1);
        // The pressed tint is 0.8: 255 * 0.8 = 204.
        AssertNear(new(204, 0, 0), PixelAt());

        button.Enabled = false;
        button.Enabled = true;
        Assert.Equal(Red, PixelAt());
        finger.Release();
        Host.Step();
    }

    private static SceneObject? HitAt(float pixel) => HitTester.TopHit(new(0, PointerPhase.Began, new(pixel)));

    private static CanvasImage Box(Component parent, Rgba32 color, float side, Vector2 at = default)
    {
        var image = parent.Child<CanvasImage>(side, side, at);
        image.Color = color;
        return image;
    }
}
