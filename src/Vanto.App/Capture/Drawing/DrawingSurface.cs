namespace VantoDrawing;

/// <summary>Owns a picture that is drawn on, and shows it on the unit quad of its object across a camera's view.</summary>
/// <remarks>Tools draw in the space of the object's parent, so the camera has to look at that parent's origin.</remarks>
public sealed class DrawingSurface : Component
{
    [Authored] internal Camera? m_Camera;
    [Authored] internal Rgba m_Color = Rgba.White;
    [Authored] internal StartMode m_StartMode;

    private Drawable? m_Renderer;

    /// <summary>What the surface does before its first frame.</summary>
    public enum StartMode { InitializeSurfaceAndRenderTexture = 0, InitializeSurface = 1, None = 2 }

    /// <summary>The camera whose view is covered.</summary>
    public Camera? Camera { get => m_Camera.OrNull(); set => m_Camera = value; }

    /// <summary>The colour of the empty picture.</summary>
    public Rgba Color { get => m_Color; set => m_Color = value; }

    /// <inheritdoc cref="StartMode"/>
    public StartMode StartupMode { get => m_StartMode; set => m_StartMode = value; }

    /// <summary>What shows the picture.</summary>
    public Drawable? Renderer => this.Cached(ref m_Renderer);

    /// <summary>The picture, once there is one. One that is set is shown, and is destroyed with the surface.</summary>
    public RenderTarget? RenderTexture
    {
        get => field.OrNull();
        set
        {
            field = value;
            var properties = new PropertyBlock();
            Renderer?.GetProperties(properties);
            properties.SetTexture(ShaderProperty.MainTexture, value);
            Renderer?.SetProperties(properties);
        }
    }

    /// <summary>The copy of the picture that is kept through a pause.</summary>
    public Texture? TemporaryTexture { get; private set; }

    /// <summary>Runs something with the picture as the target of <see cref="Painter"/>, in its pixels.</summary>
    public void Invoke(Action? block)
    {
        using var scope = Painter.Into(RenderTexture);
        block?.Invoke();
    }

    /// <summary>Fills the picture with <see cref="Color"/>.</summary>
    public void Clear()
    {
        if (RenderTexture is not null) Invoke(() => Painter.Clear(Color));
    }

    /// <summary>A copy of the picture without alpha; none if there is no picture.</summary>
    public Texture? SaveToTexture2D() => ReadBack(opaque: true);

    /// <summary>Stretches the quad over the camera's view.</summary>
    public void InitializeSurface()
    {
        if (Camera is { } camera) Transform.LocalScale = camera.ViewSize.WithZ(1f);
        else Log.Warning("Cannot initialize DrawingSurface without a camera", this);
    }

    /// <summary>Stretches the quad and makes the picture, if there is a camera.</summary>
    public void InitializeSurfaceAndRenderTexture()
    {
        if (Camera is null) return;
        InitializeSurface();
        CreateRenderTexture();
    }

    /// <summary>Makes an empty picture of the screen's size, in place of the one before.</summary>
    public void CreateRenderTexture()
    {
        DestroyRenderTexture();
        RenderTexture = new(Display.Width, Display.Height);
        Clear();
    }

    /// <summary>Gives the picture up.</summary>
    public void DestroyRenderTexture()
    {
        RenderTexture?.Destroy();
        RenderTexture = null;
    }

    /// <summary>Copies the picture off the graphics card, which may forget it during a pause.</summary>
    public void SaveToTemporaryTexture()
    {
        // A copy that still waits to be put back is better than what the card has.
        TemporaryTexture ??= ReadBack(opaque: false);
    }

    /// <summary>Puts that copy back, and drops it.</summary>
    public void RestoreFromTemporaryTexture()
    {
        if (TemporaryTexture is not { } copy) return;
        if (RenderTexture is { } picture) Painter.Blit(copy, picture);
        copy.Destroy();
        TemporaryTexture = null;
    }

    protected override void OnFirstFrame()
    {
        if (m_StartMode == StartMode.InitializeSurfaceAndRenderTexture) InitializeSurfaceAndRenderTexture();
        else if (m_StartMode == StartMode.InitializeSurface) InitializeSurface();
    }

    protected override void OnPaused(bool paused)
    {
        if (paused) SaveToTemporaryTexture();
        else StartRoutine(RestoreNextFrame());
    }

    // Being switched off may end the routine that would put the copy back.
    protected override void OnDisabled() => RestoreFromTemporaryTexture();

    protected override void OnDestroyed() => DestroyRenderTexture();

    private IEnumerator RestoreNextFrame()
    {
        yield return null;
        RestoreFromTemporaryTexture();
    }

    private Texture? ReadBack(bool opaque)
    {
        if (RenderTexture is not { } picture) return null;
        using var reading = Painter.Into(picture);
        return Painter.ReadPixels(PixelArea.Of(picture), opaque);
    }
}
