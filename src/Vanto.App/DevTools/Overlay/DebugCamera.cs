namespace VantoDebug;

/// <summary>The picture-in-picture camera, which follows an object in a corner of the screen.</summary>
internal sealed class DebugCamera
{
    private const float SmoothingSeconds = 0.25f;

    /// <summary>Over the cameras of scenes, views and transitions.</summary>
    private const float Order = 10_000f;

    private readonly DevUI m_Overlay;
    private Camera? m_Camera;
    private Vector3 m_Speed;

    public DebugCamera(DevUI overlay)
    {
        m_Overlay = overlay;
        overlay.Settings.DockPopup.OnSelectionDidChange += (_, _) => m_Camera?.Viewport = Viewport;
    }

    public Transform? Target
    {
        get => field.OrNull();
        set
        {
            field = value;
            if (value is null) m_Camera?.Enabled = false;
        }
    }

    private Rect Viewport => DevUI.GetDebugCameraRect(m_Overlay.WindowDockLocation);

    public void Follow()
    {
        if (Target is not { } target)
        {
            m_Camera?.Enabled = false;
            return;
        }

        m_Camera ??= Make(target);
        m_Camera.Enabled = true;

        // The other layers hold what lies over the whole screen, at places that mean nothing in the scene.
        m_Camera.LayerMask = 1 | 1 << target.Object.RenderLayer;
        var (place, goal) = (m_Camera.Transform, target.Position - 5f * Vector3.UnitZ);
        place.Position = Vectors.SmoothDamp(place.Position, goal, ref m_Speed, SmoothingSeconds, FrameClock.Delta);
    }

    private Camera Make(Transform target)
    {
        var camera = new SceneObject("DevUI Debug Camera", m_Overlay.Transform).Add<Camera>();
        camera.Viewport = Viewport;
        camera.Order = Order;
        camera.Transform.Position = target.Position - Vector3.UnitZ;
        return camera;
    }
}
