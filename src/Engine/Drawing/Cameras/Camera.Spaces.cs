namespace Engine;

// Screen points are pixels and viewport points are shares of the view, both from the lower left; their z is the distance ahead.
public sealed partial class Camera
{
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
}
