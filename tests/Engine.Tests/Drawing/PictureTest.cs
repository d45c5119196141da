namespace Engine.Tests;

/// <summary>A view of 40 x 40 pixels in which one scene unit is one pixel, with the origin in the middle and white behind.</summary>
public abstract class PictureTest : GameTest
{
    protected static readonly Rgba32 Red = new(255, 0, 0), Green = new(0, 255, 0), Blue = new(0, 0, 255), White = Rgba32.White;

    protected PictureTest()
    {
        Host.Resize(40, 40);
        Camera = NewCamera();
    }

    protected Camera Camera { get; }

    protected static Camera NewCamera()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.HalfHeight, camera.Background) = (20f, Rgba.White);
        camera.Transform.Position = new(0f, 0f, -10f);
        return camera;
    }

    protected static MeshRenderer Patch(Rgba32 color, Rect? area = null, float z = 0f, Shader? shader = null)
    {
        var item = new SceneObject("Patch");
        item.Transform.LocalZ = z;
        return MeshRenderer.AddTo(item, TriangleMesh.Quad(area ?? new(-20f, -20f, 40f, 40f), color), shader is null ? null : new(shader));
    }

    protected static void AssertNear(Rgba32 expected, Rgba32 actual, int steps = 1)
    {
        var off = Vector4.Abs(((Rgba)expected).ToVector() - ((Rgba)actual).ToVector()) * 255f;
        Assert.True(Vector4.LessThanAll(off, new(steps + 0.5f)), $"Expected {expected.ToHex()}, found {actual.ToHex()}.");
    }

    /// <summary>The pixel whose lower left corner lies at a scene point.</summary>
    protected Rgba32 PixelAt(int x = 0, int y = 0) => Host.TakePicture()[x + 20, y + 20];
}
