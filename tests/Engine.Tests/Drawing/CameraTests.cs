/*
 * Tests cameras by what they render or report: pixel and scene coordinates, the main camera,
 * visibility and rendering on request. Patches are put in or out of view, Host.Step or RenderNow
 * does the work, and pixels or flags are read afterwards. Watcher records the engine's visibility
 * calls, and Stamp paints when a camera has finished.
 */
namespace Engine.Tests;

public sealed class CameraTests : PictureTest
{
    [Fact]
    public void A_pixel_leads_to_the_scene_point_that_is_drawn_there_and_back()
    {
        (Camera.Viewport, Camera.HalfHeight) = (new(0.5f, 0f, 0.5f, 1f), 5f);
        Camera.Transform.SetLocalPose(new(100f, 50f, -10f), Turns.AboutZ(90f), new(3f));

        // The viewport's centre is pixel (30, 20) and 4 pixels make a unit, so (34, 28) lies (1,
        // 2) off centre. The quarter turn makes that (-2, 1), hence (98, 51). The transform's
        // scale of 3 plays no part.
        var point = Camera.ScreenToScene(new(34f, 28f), distance: 4f);
        Patch(Red, Rect.Around(point.XY(), Vector2.One));

        Assert.InRange(Vector3.Distance(new(98f, 51f, -6f), point), 0f, 1e-4f);
        Assert.InRange(Vector3.Distance(new(34f, 28f, 4f), Camera.SceneToScreen(point)), 0f, 1e-3f);
        Assert.Equal(Red, Host.TakePicture()[34, 28]);
    }

    [Fact]
    public void The_main_camera_is_the_marked_one_that_is_enabled()
    {
        var (first, second) = (NewCamera(), NewCamera());
        first.IsMain = second.IsMain = true;
        Assert.Same(first, Camera.Main);

        first.Object.DestroyNow();
        Assert.Same(second, Camera.Main);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Listeners_hear_once_of_each_change_of_visibility_counting_any_camera(bool draws)
    {
        Host.DrawsEveryFrame = draws;
        NewCamera().Transform.XY = new(100f, 0f);
        var patch = Patch(Red);
        var heard = patch.Object.Add<Watcher>().Heard;

        // The cameras see x from -20 to 20 and from 80 to 120, and the patch is 40 wide. At 39 it
        // still begins at 19, at 100 the other camera has it, and at 141 it begins at 121, outside
        // both.
        foreach (var x in new[] { 0f, 39f, 100f, 141f, 200f, 0f })
        {
            patch.Transform.XY = new(x, 0f);
            Host.Step();
        }

        patch.Enabled = false;
        Host.Step(2);

        Assert.Equal([true, false, true, false], heard);
        Assert.False(patch.IsVisible);
    }

    [Fact]
    public void A_mesh_that_only_its_bend_brings_into_view_is_seen()
    {
        // The unbent quad stands at x 25 to 26, while the view ends at 20.
        var tail = Patch(Red, new(0f, 0f, 1f, 30f), shader: Shader.Bend);
        tail.Transform.XY = new(25f, 0f);

        Host.Step();

        Assert.True(tail.IsVisible);
    }

    [Fact]
    public void A_disabled_camera_renders_on_request_and_its_listener_paints_on_top_in_pixels()
    {
        var photographer = NewCamera();
        photographer.CopyFrom(Camera);
        (photographer.Enabled, photographer.Target, photographer.Background) = (false, new(20, 10, samples: 8), Rgba.Clear);
        photographer.Object.Add<Stamp>();
        // A height of 40 units on 10 pixels makes a pixel 4 units wide, so the patch fills x 10 to
        // 19 and y 5 to 9 of the target.
        Patch(Red with { A = 128 }, new(0f, 0f, 40f, 20f));

        photographer.RenderNow();

        using var scope = Painter.Into(photographer.Target);
        var photo = Painter.ReadPixels();
        Assert.Equal((Red with { A = 128 }, default, Green), (photo[19, 9], photo[19, 0], photo[0, 0]));
    }

    private sealed class Watcher : Component, IVisibilityListener
    {
        public List<bool> Heard { get; } = [];

        public void OnVisibilityChanged(bool isVisible) => Heard.Add(isVisible);
    }

    private sealed class Stamp : Component, IPostRenderListener
    {
        public void OnPostRender(Camera camera)
        {
            using var pixels = Painter.Into(camera.Target);
            Painter.Draw(TriangleMesh.Quad(new(0f, 0f, 2f, 2f), Green), Affine.Identity);
        }
    }
}
