namespace Engine;

/// <summary>Looks along its object's +z without perspective and draws what it sees. Its object's scale does not matter.</summary>
/// <remarks>
/// Screen points are pixels and viewport points are shares of the view, both from the lower left; their z is the distance ahead.
/// </remarks>
public sealed class Camera : Component
{
    [Authored] private bool m_IsMain;
    [Authored] private float m_HalfHeight = 5f;
    [Authored] private float m_Near = 0.3f;
    [Authored] private float m_Far = 1000f;
    [Authored] private float m_Order;
    [Authored] private int m_LayerMask = ~0;
    [Authored] private CameraClear m_Clear;
    [Authored] private Rgba m_Background = Rgba.Black;
    [Authored] private Rect m_Viewport = new(0f, 0f, 1f, 1f);
    [Authored] private float m_FixedAspect;
    [Authored] private RenderTarget? m_Target;

    /// <summary>Raised by every camera that has really drawn its objects, while <see cref="Painter"/> still has its projection.</summary>
    public static event Action<Camera>? DrewScene
    {
        add => Stage.Current.DrewScene += value;
        remove => Stage.Current.DrewScene -= value;
    }

    /// <summary>Of the enabled cameras that are marked as main, the one that was enabled first.</summary>
    public static Camera? Main => Stage.Current.MainCamera;

    /// <summary>The camera that is drawing at this moment.</summary>
    public static Camera? Current => Stage.Current.DrawingCamera;

    /// <summary>Whether this is the camera of its scene.</summary>
    public bool IsMain { get => m_IsMain; set => m_IsMain = value; }

    /// <summary>Scene units from the middle of the view to its top.</summary>
    public float HalfHeight { get => m_HalfHeight; set => m_HalfHeight = value; }

    /// <summary>The distance from which on things are seen.</summary>
    public float Near { get => m_Near; set => m_Near = value; }

    /// <summary>The distance up to which things are seen.</summary>
    public float Far { get => m_Far; set => m_Far = value; }

    /// <summary>A camera of higher order draws later, over the others.</summary>
    public float Order { get => m_Order; set => m_Order = value; }

    /// <summary>One bit for each render layer that is seen.</summary>
    public int LayerMask { get => m_LayerMask; set => m_LayerMask = value; }

    /// <summary>What happens to the picture that is there before.</summary>
    public CameraClear Clear { get => m_Clear; set => m_Clear = value; }

    /// <summary>The colour behind everything.</summary>
    public Rgba Background { get => m_Background; set => m_Background = value; }

    /// <summary>The part of the screen or target that is drawn into, in shares from its lower left corner.</summary>
    public Rect Viewport { get => m_Viewport; set => m_Viewport = value; }

    /// <summary>What is drawn into instead of the screen.</summary>
    public RenderTarget? Target { get => m_Target.OrNull(); set => m_Target = value; }

    /// <summary>Width over height: that of <see cref="PixelRect"/> unless it was set; setting 0 lets it follow again.</summary>
    public float Aspect
    {
        get => m_FixedAspect > 0f ? m_FixedAspect : PixelRect is { Height: > 0f } pixels ? pixels.Width / pixels.Height : 1f;
        set => m_FixedAspect = value;
    }

    /// <summary>The part of the screen or target that is drawn into, in pixels.</summary>
    public Rect PixelRect
    {
        get
        {
            var whole = Target is { } target ? new(target.Width, target.Height) : Display.Size;
            return new(m_Viewport.Min * whole, m_Viewport.Size * whole);
        }
    }

    /// <summary>Width and height of the view in scene units.</summary>
    public Vector2 ViewSize => new Vector2(Aspect, 1f) * (2f * m_HalfHeight);

    /// <summary>From the scene to -1..1 across the view, with the distance as z.</summary>
    internal Affine SceneToClip => Placement.Inverse;

    private Affine Placement => Affine.From(Transform.Position, Transform.Rotation, (ViewSize * 0.5f).WithZ(1f));

    /// <summary>Takes over the settings, place and render layer of another camera, but not its mark as main.</summary>
    public void CopyFrom(Camera other)
    {
        (m_HalfHeight, m_Near, m_Far) = (other.m_HalfHeight, other.m_Near, other.m_Far);
        (m_Order, m_LayerMask) = (other.m_Order, other.m_LayerMask);
        (m_Clear, m_Background, m_Viewport) = (other.m_Clear, other.m_Background, other.m_Viewport);
        (m_FixedAspect, m_Target) = (other.m_FixedAspect, other.m_Target);
        (Transform.Position, Transform.Rotation) = (other.Transform.Position, other.Transform.Rotation);
        Object.RenderLayer = other.Object.RenderLayer;
    }

    /// <summary>Draws inside the call, whether the camera is enabled or not.</summary>
    public void RenderNow() => Stage.Current.Render(this);

    /// <summary>The scene point at a share of the view, some distance ahead.</summary>
    public Vector3 ViewportToScene(Vector2 share, float distance = 0f) => Placement.Point((share * 2f - Vector2.One).WithZ(distance));

    /// <summary>The scene point under a pixel, some distance ahead.</summary>
    public Vector3 ScreenToScene(Vector2 pixel, float distance = 0f)
    {
        var pixels = PixelRect;
        return ViewportToScene((pixel - pixels.Min) / Vector2.Max(pixels.Size, Vector2.One), distance);
    }

    /// <summary>The share of the view at which a scene point shows, with its distance as z.</summary>
    public Vector3 SceneToViewport(Vector3 point)
    {
        var clip = SceneToClip.Vector(point - Transform.Position);
        return ((clip.XY() + Vector2.One) * 0.5f).WithZ(clip.Z);
    }

    /// <summary>The pixel at which a scene point shows, with its distance as z.</summary>
    public Vector3 SceneToScreen(Vector3 point)
    {
        var (share, pixels) = (SceneToViewport(point), PixelRect);
        return (pixels.Min + share.XY() * pixels.Size).WithZ(share.Z);
    }

    /// <summary>The line of sight through a pixel, from the near plane on.</summary>
    public Ray RayThrough(Vector2 pixel) => new(ScreenToScene(pixel, m_Near), Transform.DirectionToScene(Vector3.UnitZ));

    protected override void OnEnabled() => Stage.Current.Add(this);

    protected override void OnDisabled() => Stage.Current.Remove(this);
}
