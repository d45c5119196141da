using VantoUtils;

namespace Nestwick.Touches;

/// <summary>An upright rectangle in the scene: an authored one, or the one around the drawings at and below its object.</summary>
public sealed class CustomBounds : Component
{
    /// <summary>Whether the drawings give the rectangle.</summary>
    [Authored] public bool UseRendererBounds;

    [Authored] internal Camera? m_Camera;
    [Authored] internal Vector2 m_Center;
    [Authored] internal Vector2 m_Extents;
    private List<Drawable>? m_Renderers;

    /// <summary>The middle of the authored rectangle, in the object's own space.</summary>
    public Vector2 Center { get => m_Center; set => m_Center = value; }

    /// <summary>Half its width and height.</summary>
    public Vector2 Extents { get => m_Extents; set => m_Extents = value; }

    /// <summary>The rectangle in the scene.</summary>
    public Box3 Bounds { get => UseRendererBounds ? CalculateRendererBounds() : CalculateBounds(); set => LocalBounds = ToLocal(value); }

    /// <summary>The rectangle in the object's own space.</summary>
    public Box3 LocalBounds { get => ToLocal(Bounds); set => (m_Center, m_Extents) = (value.Center.XY(), value.Extents.XY()); }

    /// <summary>The upright rectangle around the authored one, however that is turned.</summary>
    public Box3 CalculateBounds()
    {
        var box = new Box3(m_Center.WithZ(0f), 2f * Vector2.Abs(m_Extents).WithZ(0f)).Placed(Transform.LocalToScene);
        return new(box.Center.WithZ(Transform.Position.Z), box.Size.WithZ(0f));
    }

    /// <summary>The rectangle around the drawings; without any, the object's position.</summary>
    public Box3 CalculateRendererBounds() => RendererExtensions.GetFlatBounds(Transform, Transform.Position, ref m_Renderers);

    /// <summary>Fits the authored rectangle to the drawings.</summary>
    public void MatchRendererBounds() => Bounds = CalculateRendererBounds();

    /// <summary>Whether it can test points: it is switched on and has a camera.</summary>
    public bool CameraNullCheck() => IsActiveAndEnabled && m_Camera.IsAlive();

    /// <summary>Whether a point of the screen lies on a box of the scene, or on its edge.</summary>
    public bool BoundsHitTest(Vector2 screenPoint, Box3 bounds)
    {
        if (!CameraNullCheck()) return false;
        var point = m_Camera!.ScreenToScene(screenPoint, bounds.Center.Z - m_Camera.Transform.Position.Z);
        return bounds.Contains(point.WithZ(bounds.Center.Z));
    }

    private Box3 ToLocal(Box3 box)
    {
        var center = Transform.PointToLocal(box.Center);
        return new(center, 2f * (Transform.PointToLocal(box.Max) - center));
    }
}
