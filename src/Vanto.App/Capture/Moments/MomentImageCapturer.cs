namespace VantoMoments;

/// <summary>Takes one picture off screen with a camera of its own, and then removes itself.</summary>
[Requires(typeof(Camera))]
public sealed class MomentImageCapturer : Component
{
    /// <summary>Where its template is packaged.</summary>
    public const string ResourcePath = "Moments/ImageCapturer";

    /// <summary>The render layer that no other camera sees.</summary>
    public const int Layer = 31;

    private const int DefaultWidth = 1280, DefaultHeight = 720;

    [Authored] internal Camera? m_Camera;
    [Authored] internal int m_Width;
    [Authored] internal int m_Height;

    /// <summary>The camera, to be placed and adjusted before the capture.</summary>
    public Camera Camera => this.Cached(ref m_Camera) ?? throw new InvalidOperationException($"{this} has no camera.");

    /// <summary>The picture's height; setting it lets the width follow by the camera's aspect.</summary>
    public int Height
    {
        get => m_Height > 0 ? m_Height : m_Width > 0 ? Maths.RoundToInt(m_Width / Camera.Aspect) : DefaultHeight;
        set => (m_Height, m_Width) = (value, value > 0 ? 0 : m_Width);
    }

    /// <summary>The picture's width; setting it lets the height follow by the camera's aspect.</summary>
    public int Width
    {
        get => m_Width > 0 ? m_Width : m_Height > 0 ? Maths.RoundToInt(m_Height * Camera.Aspect) : DefaultWidth;
        set => (m_Width, m_Height) = (value, value > 0 ? 0 : m_Height);
    }

    /// <summary>The samples a pixel; more than one smooths edges.</summary>
    public int Samples { get; set; } = 1;

    /// <summary>Makes a capturer, with the settings and the place of a camera if one is given.</summary>
    public static MomentImageCapturer Create(Camera? copyFromCamera)
    {
        var capturer = Packaged.Load<SceneObject>(ResourcePath)?.Get<MomentImageCapturer>()?.Clone()
            ?? throw new ContentException($"\"{ResourcePath}\" is not packaged.");
        if (copyFromCamera.IsAlive()) capturer.Camera.CopyFrom(copyFromCamera);
        capturer.Camera.Enabled = false;
        return capturer;
    }

    /// <summary>Captures what the camera sees, and calls back before it returns.</summary>
    public void Capture(Action<Texture>? onCaptureComplete) => Capture(Camera.LayerMask, onCaptureComplete);

    /// <summary>Captures some objects alone, without their children.</summary>
    public void Capture(IEnumerable<SceneObject> objects, Action<Texture>? onCaptureComplete) => Capture(objects, 0, onCaptureComplete);

    /// <summary>Captures the layers of a mask; an empty one stands for <see cref="Layer"/>.</summary>
    public void Capture(int layerMask, Action<Texture>? onCaptureComplete) => Capture([], layerMask, onCaptureComplete);

    protected override void OnAuthored()
    {
        Camera.HalfHeight = 3.2f;
        (Camera.Clear, Camera.Background) = (CameraClear.Background, Rgba.White);
        Camera.Enabled = false;
    }

    protected override void OnEnabled() => Camera.Enabled = false;

    private void Capture(IEnumerable<SceneObject> objects, int layerMask, Action<Texture>? onCaptureComplete)
    {
        Object.Destroy();
        Camera.Enabled = false;
        Camera.LayerMask = layerMask != 0 ? layerMask : 1 << Layer;
        var picture = Render(objects.Where(static item => item.IsAlive()).Distinct().ToDictionary(item => item, item => item.RenderLayer));
        onCaptureComplete?.Invoke(picture);
    }

    private Texture Render(Dictionary<SceneObject, int> savedLayers)
    {
        var target = Camera.Target = RenderTarget.Borrow(Width, Height, Samples);
        try
        {
            foreach (var item in savedLayers.Keys) item.RenderLayer = Layer;
            Camera.RenderNow();
            using var reading = Painter.Into(target);
            return Painter.ReadPixels(PixelArea.Of(target), opaque: true);
        }
        finally
        {
            foreach (var (item, layer) in savedLayers) item.RenderLayer = layer;
            Camera.Target = null;
            target.GiveBack();
        }
    }
}
