/*
 * Checks gradients by the colours of rendered pixels. The constructor sets up a camera and scales
 * a backdrop to fill its view, so picture corners are gradient ends. A test then adds a gradient
 * component, lets a frame run, changes a property and reads pixels back, with row 0 at the bottom
 * and row 719 at the top.
 */
using VantoUtils;

namespace Tests.Gradients;

public sealed class GradientTests : GameTest
{
    private readonly SceneObject m_Backdrop = new("backdrop");

    public GradientTests()
    {
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.LocalZ = -10f;
        m_Backdrop.Transform.LocalScale = camera.ViewSize.WithZ(1f);
    }

    [Theory]
    [InlineData(0f, 255, 0)]
    [InlineData(0.5f, 128, 128)]
    [InlineData(1.7f, 0, 255)]
    public void The_sky_blends_from_its_first_gradient_to_its_last(float progress, int red, int blue)
    {
        MeshRenderer.AddTo(m_Backdrop, TriangleMesh.Quad(), new(Shader.SkyRamp));
        var sky = m_Backdrop.Author<SkyGradient>(sky => sky.m_GradientColors = [UpTo(new(1f, 0f, 0f)), UpTo(new(0f, 0f, 1f))]);
        Host.Step();

        // Progress 0.5 mixes red and blue to about 128 each, and 1.7 gives the same as the last
        // gradient alone, so values above 1 are clamped.
        sky.Progress = progress;
        var picture = Host.TakePicture();

        Assert.Equal(red, picture[640, 719].R, 2d);
        Assert.Equal(blue, picture[640, 719].B, 2d);
        Assert.Equal(255, picture[640, 0].G, 2d);

        static KeyGradient UpTo(Rgba zenith) => new(new KeyGradient.Key(0f, Rgba.White), new(1f, zenith));
    }

    [Theory]
    [InlineData(GradientOrientation.Vertical, 0, 255)]
    [InlineData(GradientOrientation.Horizontal, 255, 0)]
    public void A_gradient_runs_from_the_top_or_from_the_left(GradientOrientation orientation, int topRight, int bottomLeft)
    {
        MeshRenderer.AddTo(m_Backdrop, null);
        var gradient = m_Backdrop.Author<Gradient>();
        Host.Step();

        // The orientation changes after a frame has run, so the component has to react to a later
        // change. Red rises from 0 at the top or left to 255 at the other end.
        gradient.Orientation = orientation;
        Host.Step();
        var picture = Host.TakePicture();

        Assert.Equal(topRight, picture[1279, 719].R, 2d);
        Assert.Equal(bottomLeft, picture[0, 0].R, 2d);
    }
}
