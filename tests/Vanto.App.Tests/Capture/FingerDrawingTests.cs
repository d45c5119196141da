/*
 * Draws with simulated fingers on a paper quad and reads the ink back from pictures of the screen
 * or of the surface. The constructor builds the scene each test starts from: a board with the tool
 * and the controller, a camera, and a paper whose DrawingSurface is given that camera. The tests
 * press and drag through Host, which also advances the frames, and then compare single pixels
 * through At. Those that choose the Manual mode have to call Render themselves before they read
 * any ink.
 */
using VantoDrawing;

namespace Tests.Capture;

public sealed class FingerDrawingTests : GameTest
{
    private static readonly Rgba32 s_Ink = new(0, 0, 0);

    private readonly DrawingController m_Controller;
    private readonly DrawingSurface m_Surface;
    private readonly LineDrawingTool m_Tool;

    /// <summary>A board far from the origin, 100 units high on 720 pixels: a stroke is 14 to 32 pixels wide.</summary>
    public FingerDrawingTests()
    {
        var board = new SceneObject("Board");
        // Off the origin, so that a mix-up of world and local positions would put the ink in the
        // wrong place.
        board.Transform.Position = new(300f, -40f, 5f);
        var camera = new SceneObject("Camera", board.Transform).Add<Camera>();
        (camera.HalfHeight, camera.Transform.LocalZ) = (50f, -10f);
        var paper = MeshRenderer.AddTo(new("Paper", board.Transform), TriangleMesh.Quad(), new(Shader.Textured));
        m_Surface = paper.Object.Add<DrawingSurface>();
        m_Surface.Camera = camera;
        m_Tool = board.Add<LineDrawingTool>();
        // One unit is 720 / 100 = 7.2 pixels and the weights are half widths: 2 * 1 * 7.2 = 14.4
        // pixels for the thinnest stroke, 2 * 2.2 * 7.2 = 31.7 for the widest.
        m_Tool.m_Options = new() { WeightMin = 1f, WeightMax = 2.2f, Overdraw = 0.15f, VelocityMin = 20f, VelocityMax = 300f };
        m_Controller = board.Add<DrawingController>();
        Host.Step();
    }

    [Theory]
    [InlineData(DrawingControllerRenderMode.AfterUpdate)]
    [InlineData(DrawingControllerRenderMode.AfterObjectsRendered)]
    [InlineData(DrawingControllerRenderMode.Manual)]
    public void A_slow_and_a_fast_finger_at_once_leave_whole_round_strokes_under_them(DrawingControllerRenderMode mode)
    {
        const int Frames = 40;
        m_Controller.m_RenderMode = mode;
        var (slow, fast) = (Host.Press(Slow(0f)), Host.Press(Fast(0f)));
        for (var frame = 1; frame <= Frames; frame++)
        {
            Host.Step();
            // Per frame the slow finger moves 80 / 40 = 2 pixels and the fast one 6 / 40 * 280 =
            // 42 along its arc, so one tool has to keep two speeds apart.
            slow.MoveTo(Slow((float)frame / Frames));
            fast.MoveTo(Fast((float)frame / Frames));
        }

        Host.Step();
        slow.Release();
        fast.Release();
        Host.Step();
        if (mode == DrawingControllerRenderMode.Manual) m_Controller.Render();
        Host.TakePicture();

        var screen = Host.TakePicture();
        // Half widths lie between 7.2 and 15.8 pixels: 5 aside is inside even the thinnest stroke,
        // 10 is outside a thin one and 20 outside the widest. Points on the fast arc are at most
        // 1.7 pixels apart, so a gap between segments would show.
        for (var t = 0f; t <= 0.98f; t += 0.001f)
        {
            Assert.All([-5f, 0f, 5f], aside => Assert.Equal(s_Ink, At(screen, Slow(t, aside))));
            Assert.All([-4f, 0f, 4f], aside => Assert.Equal(s_Ink, At(screen, Fast(t, aside))));
            Assert.All([Slow(t, -10f), Slow(t, 10f), Fast(t, -20f), Fast(t, 20f)], point => Assert.Equal(Rgba32.White, At(screen, point)));
        }

        // 13 pixels aside is beyond the smallest half width of 7.2, so this holds only if speed
        // has widened the stroke.
        Assert.Equal((s_Ink, s_Ink), (At(screen, Fast(0.7f, -13f)), At(screen, Fast(0.7f, 13f))));

        static Vector2 Slow(float t, float aside = 0f) => new(200f + 80f * t, 600f + aside);
        static Vector2 Fast(float t, float aside = 0f) =>
            new Vector2(800f, 320f) + new Vector2(MathF.Cos(t * 6f), MathF.Sin(t * 6f)) * (280f + aside);
    }

    [Theory]
    [InlineData(50f)]
    [InlineData(120f)]
    [InlineData(165f)]
    public void A_turn_is_round_and_of_full_width(float degrees)
    {
        (m_Tool.m_Options.WeightMin, m_Tool.m_Options.WeightMax) = (5f, 5f);
        m_Controller.m_RenderMode = DrawingControllerRenderMode.Manual;
        var (corner, turn) = (new Vector2(640f, 360f), degrees * Maths.RadiansPerDegree);
        // The finger stays down to the end of the test, which keeps its line in Lines for the
        // search below.
        var finger = Host.Press(corner with { X = 550f }).Hold(1).DragTo(corner, 6);
        finger.DragTo(corner + new Vector2(MathF.Cos(turn), MathF.Sin(turn)) * 90f, 6);

        m_Controller.Render();

        var picture = m_Surface.SaveToTexture2D()!;
        // The board's origin appears at the corner, in the middle of the screen, so a point's
        // position times 7.2 is its distance from there in pixels. Smoothing may cut the corner,
        // hence the circle is centred on the smoothed point nearest to it.
        var apex = m_Tool.Lines.Values.Single().SmoothPoints.Select(point => corner + point.Position * 7.2f)
            .MinBy(pixel => Vector2.Distance(pixel, corner));
        // 63 steps of 0.1 radians reach 6.2, almost the full 6.28. A weight of 5 gives a radius of
        // 36 pixels, and 34.5 leaves 1.5 for the edge.
        var rim = Enumerable.Range(0, 63).Select(step => apex + new Vector2(MathF.Cos(step / 10f), MathF.Sin(step / 10f)) * 34.5f);
        Assert.All(rim, pixel => Assert.Equal(s_Ink, At(picture, pixel)));
    }

    [Theory]
    [InlineData(1720, 720)]
    [InlineData(800, 720)]
    public void After_the_window_has_changed_its_shape_the_ink_is_still_under_the_finger(int width, int height)
    {
        Host.Resize(width, height);
        Host.Step();
        var (start, end) = (new Vector2(width / 2f - 300f, 200f), new Vector2(width / 2f + 300f, 500f));

        Host.Press(start).Hold(1).DragTo(end, 20).Release();
        Host.Step();
        Host.TakePicture();

        var screen = Host.TakePicture();
        Assert.All([0.02f, 0.3f, 0.7f, 0.98f], share => Assert.Equal(s_Ink, At(screen, Vector2.Lerp(start, end, share))));
    }

    [Fact]
    public void A_picture_outlasts_a_pause_in_which_the_card_forgets_it()
    {
        m_Tool.Color = new(1f, 0f, 0f);
        Host.Tap(new(100f, 600f));
        var before = m_Surface.SaveToTexture2D()!;

        Host.Minimise();
        // Stands for the card losing the contents while the app is paused: the ink has to come
        // back from another copy, and no temporary texture may be left over afterwards.
        m_Surface.RenderTexture!.Release();
        Host.Restore();
        Host.Step(2);

        Assert.Equal(new(255, 0, 0), before[100, 600]);
        Assert.True(before.Pixels.SequenceEqual(m_Surface.SaveToTexture2D()!.Pixels));
        Assert.Null(m_Surface.TemporaryTexture);
    }

    [Fact]
    public void Drawing_begins_with_the_first_allowed_finger_and_ends_with_the_last_or_with_the_controller()
    {
        var heard = "";
        m_Controller.DrawingBegan += _ => heard += "(";
        m_Controller.DrawingEnded += _ => heard += ")";
        m_Controller.IsAllowedToDrawWithTouch = touch => touch.Position.X > 200f;

        Host.Tap(new(100f, 100f));
        Assert.Equal(")", heard);
        // The finger goes down where drawing is not allowed and crosses x = 200 on its way, so
        // (150, 300) stays white and (300, 300) gets ink. The tap that follows neither begins nor
        // ends a drawing, because this finger is still down.
        Host.Press(new Vector2(100f, 300f)).Hold(1).DragTo(new(400f, 300f), 10);
        Host.Tap(new(600f, 600f));
        Assert.Equal(")(", heard);
        m_Controller.Enabled = false;

        var picture = m_Surface.SaveToTexture2D()!;
        Assert.Equal((")()", Rgba32.White, Rgba32.White, s_Ink), (heard, picture[100, 100], picture[150, 300], picture[300, 300]));
    }

    [Fact]
    public void A_frame_costs_no_more_after_many_strokes_and_allocates_nothing()
    {
        for (var stroke = 0; stroke < 50; stroke++)
            Host.Press(new Vector2(20f * stroke, 100f)).DragTo(new(20f * stroke, 600f), 8).Release();
        Host.Step();
        // The stroke is already under way before the measurement, so what its first frames
        // allocate is not counted.
        var finger = Host.Press(new Vector2(100f, 50f)).DragTo(new(400f, 50f), 30);

        var bytes = AllocatedBy(() => finger.DragTo(new(700f, 50f), 30));

        // The integer division accepts 18 to 20 triangles, however many strokes came before.
        Assert.Equal((0, 6), (bytes, m_Tool.Geometry.TriangleCount / 3));
        Assert.InRange(m_Tool.Lines.Count, 1, 2);
    }

    [Fact]
    public void A_stroke_drawn_while_time_stands_still_keeps_a_width()
    {
        FrameClock.TimeScale = 0f;

        Host.Press(new Vector2(100f, 100f)).Hold(3).DragTo(new(400f, 100f), 10);

        // 5 pixels beside the path is within the smallest half width of 7.2, so a stroke that
        // shrank to a hairline would fail.
        Assert.Equal(s_Ink, m_Surface.SaveToTexture2D()![300, 105]);
    }

    private static Rgba32 At(Texture picture, Vector2 pixel) => picture[(int)pixel.X, (int)pixel.Y];
}
