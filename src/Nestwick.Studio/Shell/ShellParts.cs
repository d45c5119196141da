using VantoLayout;

namespace Nestwick.Studio;

/// <summary>What the shell's scenes and templates share. A view is ten units high, from the middle of its lower edge.</summary>
internal static class ShellParts
{
    /// <summary>The render layers of what lies over a scene, each with a camera of its own.</summary>
    public const int HomeButtonLayer = 8, SpinnerLayer = 9;

    /// <summary>Colours of the house style.</summary>
    public static readonly Rgba Paper = Rgba.Parse("#FFF8EA"), Ink = Rgba.Parse("#3A2447"), Tomato = Rgba.Parse("#F0593B");

    private static readonly Vector2 s_View = new Vector2(1280f, 720f) / DrawingDesk.UnitsPerSceneUnit;

    public static Drawing Ui(string name) => DrawingDesk.Art.Get($"ui/{name}");

    /// <summary>A scene's camera. It sees only the first layer, so that nothing that lies over the scene shows twice.</summary>
    public static Sketch SceneCamera(Rgba background, out Camera camera) => Thing("Camera").At(0f, s_View.Y / 2f, -10f).With(out camera,
        camera =>
        {
            camera.IsMain = true;
            camera.HalfHeight = s_View.Y / 2f;
            camera.Background = background;
            camera.LayerMask = 1;
        });

    /// <summary>A clear board over the whole view, with a layer and a camera of its own.</summary>
    public static Sketch Board(int layer, int cameraOrder, out Camera camera) => Thing("Artboard")
        .With<Artboard>(board =>
        {
            board.Size = s_View;
            board.Layer = layer;
            board.CameraDepth = cameraOrder;
            board.BackgroundOpaque = false;
        })
        .Holding(Thing("Camera").At(0f, 0f, -10f).With(out camera));

    /// <summary>Keeps a square of some size at a place of the board above it.</summary>
    public static Sketch Aligned(this Sketch sketch, AlignMode place, float size) =>
        sketch.With<Align>(align =>
        {
            align.m_Mode = place;
            align.UseRendererBounds = false;
            align.Extents = new(size / 2f);
        });

    /// <summary>A canvas that fills a camera's view and measures in the pixels of the drawings.</summary>
    public static Sketch CanvasFor(Camera camera) => Thing("Canvas").With<Canvas>(canvas =>
    {
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = camera;
        canvas.Distance = 5f;
        canvas.DesignSize = new(1280f, 720f);
    });

    /// <summary>Gives a part of a canvas its size, and its place from the middle of the view.</summary>
    public static Sketch Pinned(this Sketch sketch, float x, float y, float width, float height) =>
        sketch.With<CanvasRect>(area => area.Pin(CanvasAlignment.MiddleCenter, new(width, height), new(x, y)));
}
