/*
 * Checks a layout system that places objects on an artboard, from the conversion of pixels to
 * points up to components that align, anchor, size and scale an object. Most tests set a platform,
 * window size and density, author a component on a square and compare the resulting transform. The
 * artboard's design is 1136 by 640 with the origin at its upper left corner, so y runs from 0 down
 * to -640. A square's origin is its lower left corner, which is why its side enters many expected
 * positions.
 */
using VantoLayout;

namespace Tests.Layout;

public sealed class LayoutTests : GameTest
{
    /// <summary>
    /// Field initializers run before any constructor body, so the artboard exists before the
    /// platform is set below.
    /// </summary>
    private readonly Artboard m_Board = new SceneObject("Artboard").Author<Artboard>();

    public LayoutTests() => AppFacts.Platform = "iOS";

    /// <summary>
    /// A dense screen has two pixels to a point, so 1136 by 640 at 326 dpi is 568 by 320. Density
    /// also decides what a phone is: the same pixels measure about 4 inches across the diagonal at
    /// 326 dpi but 6 at 216, which no longer counts as one.
    /// </summary>
    [Theory]
    [InlineData("iOS", 1136, 640, 326f, true, 568f, 320f)]
    [InlineData("iOS", 2048, 1536, 264f, false, 1024f, 768f)]
    [InlineData("iOS", 1920, 1080, 167f, false, 1920f, 1080f)]
    [InlineData("Android", 2560, 1600, 320f, false, 1280f, 800f)]
    [InlineData("Android", 1136, 640, 216f, false, 1136f, 640f)]
    public void Only_a_dense_screen_has_more_pixels_than_points(
        string platform, int width, int height, float dpi, bool isPhone, float across, float up)
    {
        AppFacts.Platform = platform;
        Host.Resize(width, height, dpi);

        Assert.Equal((isPhone, new Vector2(across, up)), (ScreenUtility.IsPhone, ScreenUtility.SizeInPoints));
    }

    /// <summary>
    /// With no density given, the ratio of the long side to the short one decides, whichever way
    /// the screen is held: 1136 / 640 is about 1.78, but 1024 / 768 only 1.33.
    /// </summary>
    [Theory]
    [InlineData(1136, 640, true)]
    [InlineData(640, 1136, true)]
    [InlineData(1024, 768, false)]
    public void Without_a_density_a_long_screen_is_a_phone(int width, int height, bool isPhone)
    {
        Host.Resize(width, height);

        Assert.Equal(isPhone, new DefaultDeviceTypeDetectionPlatform().IsPhoneSize(Display.Size));
    }

    /// <summary>
    /// The height stays 640 and the width follows the permitted orientation, not the window: 640 *
    /// 1500 / 1000 = 960 in landscape and 640 * 1000 / 1500 = 426.67 in portrait. If no orientation
    /// is permitted, the window's own shape is used and a warning is logged.
    /// </summary>
    [Theory]
    [InlineData(true, false, 960f)]
    [InlineData(false, true, 426.67f)]
    [InlineData(false, false, 960f)]
    public void An_artboard_is_as_wide_as_the_screen_may_be_held_around_the_middle_of_its_design(bool landscape, bool portrait, float width)
    {
        Host.Resize(1500, 1000);
        (Display.RotatesToLandscapeLeft, Display.RotatesToLandscapeRight, Display.RotatesToPortrait) = (landscape, false, portrait);

        var bounds = m_Board.Bounds;

        AssertNear(new(width, 640f), bounds.Size.XY());
        AssertNear(new(568f, -320f), bounds.Center.XY());
        AssertNear(new(568f, -320f), m_Board.Camera.Transform.XY);
        Assert.Equal(landscape || portrait ? 0 : 1, TakeWarnings().Count);
    }

    [Fact]
    public void An_artboard_puts_its_active_content_on_the_only_layer_that_its_camera_sees()
    {
        var (shown, hidden) = (Square(), Square());
        hidden.SetActive(false);
        // Layers wrap at 32, so 37 becomes 5.
        m_Board.Layer = 37;

        m_Board.Apply();

        Assert.Equal((1 << 5, 5, 0), (m_Board.Camera.LayerMask, shown.RenderLayer, hidden.RenderLayer));
    }

    /// <summary>
    /// The bottom inset of 63 pixels is 63 * 640 / 1125 = 35.84 units. It lifts BottomCenter to
    /// -604.16, whereas BottomLeft goes down to the edge at -640. The padding moves only the left
    /// and right cases, and None leaves the position alone.
    /// </summary>
    [Theory]
    [InlineData(AlignMode.TopLeft, -53.35f, -100f)]
    [InlineData(AlignMode.TopRight, 1089.35f, -100f)]
    [InlineData(AlignMode.MiddleCenter, 518f, -370f)]
    [InlineData(AlignMode.BottomCenter, 518f, -604.16f)]
    [InlineData(AlignMode.BottomLeft, -53.35f, -640f)]
    [InlineData(AlignMode.None, 0f, 0f)]
    public void An_element_is_aligned_inside_the_safe_area_and_again_when_the_window_changes(AlignMode mode, float x, float y)
    {
        var align = Square().Author<Align>(align => (align.m_Mode, align.m_Padding) = (mode, new(10f, 0f)));

        Host.Resize(2436, 1125, safeArea: new(132f, 63f, 2172f, 1062f));
        Host.Step();

        AssertNear(new(x, y), align.Transform.XY);
    }

    [Fact]
    public void An_element_without_an_artboard_says_so()
    {
        new SceneObject("Lost").Author<Align>(align => align.m_Mode = AlignMode.TopLeft);

        Assert.Contains("Lost (Align) must be a child of Artboard component", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData(Anchor.Alignments.BottomCenter, 518f, -600f)]
    [InlineData(Anchor.Alignments.TopRight, 1026f, -140f)]
    public void An_anchor_keeps_a_margin_in_points(Anchor.Alignments alignment, float x, float y)
    {
        // Here a point is two units, so the margin of (5, 20) becomes (10, 40): TopRight gives
        // 1136 - 100 - 10 = 1026 and -100 - 40 = -140. A centred anchor ignores the horizontal
        // margin.
        Host.Resize(1136, 640, 326f);

        var anchor = Square().Author<Anchor>(anchor => (anchor.Alignment, anchor.MarginInPointsPhone) = (alignment, new(5f, 20f)));

        AssertNear(new(x, y), anchor.Transform.XY);
    }

    [Fact]
    public void A_size_in_points_is_measured_once_and_then_kept_on_another_device()
    {
        Host.Resize(1136, 640, 326f);
        var size = Square(200f).Author<SizeInPoints>();
        // With ApplyOnAwake off, the placement checked below has to come from a later update.
        var anchor = size.Object.Author<Anchor>(anchor => anchor.ApplyOnAwake = false);

        Host.Resize(2048, 1536, 264f);
        Host.Step();

        Assert.Equal((100, 158, 214), (size.HeightInPointsPhone, size.HeightInPointsPad, size.HeightInPointsKindle));
        // The stored points are converted with the new screen's height of 768 points, which makes
        // 131.67 units, and the anchor keeps the top edge at 0.
        Assert.Equal(158f * 640f / 768f, size.Height, 0.01f);
        Assert.Equal(0f, anchor.Bounds.Max.Y, 0.01f);

        AppFacts.Platform = "Android";
        // Changing the platform does not resize the window, so the size is applied by hand.
        size.Apply();
        Assert.Equal(214f * 640f / 800f, size.Height, 0.01f);
    }

    /// <summary>
    /// The phone takes the second factor and halves it in portrait, 1.2 / 2 = 0.6. The 96 dpi
    /// screen takes the third, or the first if there is no third.
    /// </summary>
    [Theory]
    [InlineData(326f, 3, 0.6f)]
    [InlineData(96f, 3, 1.5f)]
    [InlineData(96f, 2, 1f)]
    public void A_scale_takes_the_factor_of_the_device_and_aligns_again(float dpi, int factors, float expected)
    {
        Host.Resize(640, 1136, dpi);
        Display.Orientation = ScreenOrientation.Portrait;
        var item = Square();
        item.Author<Align>(align => (align.m_Mode, align.m_Padding) = (AlignMode.TopCenter, default));

        item.Author<Scale>(scale => (scale.m_Factors, scale.m_HalfScaleInPhonePortrait) = (new[] { 1f, 1.2f, 1.5f }[..factors], true));

        Assert.Equal(new(expected), item.Transform.LocalScale);
        Assert.Equal(-100f * expected, item.Transform.XY.Y, 0.01f);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.02f, $"Expected {expected}, found {actual}.");

    /// <summary>A drawn square whose origin is its lower left corner.</summary>
    private SceneObject Square(float side = 100f) =>
        MeshRenderer.AddTo(new("Square", m_Board.Transform), TriangleMesh.Quad(new(0f, 0f, side, side), Rgba32.White)).Object;
}
