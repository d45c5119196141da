/*
 * Checks that MomentImageCapturer keeps the sides of its picture in step with the camera's aspect,
 * and that it photographs listed objects apart from the rest of the scene.
 */
using VantoMoments;

namespace Tests.Capture;

public sealed class MomentImageCapturerTests : GameTest
{
    private static readonly Rgba32 s_Red = new(255, 0, 0, 255);

    private readonly MomentImageCapturer m_Capturer;

    public MomentImageCapturerTests()
    {
        // Create needs a prefab at this path, so it is packaged before the call.
        MemoryContent.Packaged.Add(MomentImageCapturer.ResourcePath, SceneObject.Asleep("Capturer")).Author<MomentImageCapturer>();
        m_Capturer = MomentImageCapturer.Create(null);
        m_Capturer.Transform.Position = new(0f, 0f, -10f);
    }

    [Fact]
    public void The_side_that_was_set_last_decides_the_other()
    {
        Assert.Equal((1280, 720), (m_Capturer.Width, m_Capturer.Height));

        (m_Capturer.Camera.Aspect, m_Capturer.Height) = (1.5f, 512);
        Assert.Equal(768, m_Capturer.Width);

        // The aspect of 1.5 works both ways: 512 * 1.5 = 768 above, 300 / 1.5 = 200 here.
        m_Capturer.Width = 300;
        Assert.Equal(200, m_Capturer.Height);
    }

    [Fact]
    public void Listed_objects_are_captured_alone_upright_and_opaque_and_keep_their_layer()
    {
        var (above, below) = (Wedge(1f), Wedge(-1f));
        (m_Capturer.Camera.Aspect, m_Capturer.Height) = (1f, 16);
        m_Capturer.Camera.Background = Rgba.Clear;
        Texture? picture = null;

        // The wedge is listed twice, so putting its layer back has to survive a duplicate. The
        // other wedge is not listed, and its place at (8, 3) must stay black.
        m_Capturer.Capture([above, above], taken => picture = taken);

        // Rows count from the bottom. The clear background still comes out with an alpha of 255.
        Assert.Equal((s_Red, new Rgba32(0, 0, 0, 255)), (picture![8, 12], picture[8, 3]));
        Assert.Equal((5, 5), (above.RenderLayer, below.RenderLayer));
        Host.Step();
        Assert.False(m_Capturer.IsAlive());
    }

    private static SceneObject Wedge(float side)
    {
        var item = new SceneObject("Wedge") { RenderLayer = 5 };
        MeshRenderer.AddTo(item, new([new(-9f, 0f, 0f), new(9f, 0f, 0f), new(0f, 9f * side, 0f)], [0, 1, 2], [s_Red, s_Red, s_Red]));
        return item;
    }
}
