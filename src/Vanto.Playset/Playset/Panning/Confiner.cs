using VantoPlayset.Core;
using VantoPlayset.Parallax;

namespace VantoPlayset.Panning;

/// <summary>Keeps loose pieces within the stretch that panning can bring into view. It expects the camera at x = 0.</summary>
public sealed class Confiner : Component
{
    [Authored] internal PanBounds? m_Bounds;
    [Authored] internal Camera? m_Camera;
    [Authored] internal ParallaxProjector? m_Projector;
    [Authored] internal float m_BoundaryInset;

    private Vector2 m_ScreenExtents;

    /// <summary>The limits of the pan.</summary>
    public PanBounds? Bounds => m_Bounds.OrNull();

    /// <summary>What knows where the view is.</summary>
    public ParallaxProjector? Projector => m_Projector.OrNull();

    /// <summary>The camera whose view counts: the authored one, or the main one.</summary>
    public Camera? Camera { get => m_Camera.OrNull() ?? (m_Camera = Camera.Main); set => m_Camera = value; }

    /// <summary>Half the size of the view, measured once.</summary>
    public Vector2 ScreenExtents => m_ScreenExtents.IsNearZero() && Camera is { } camera
        ? m_ScreenExtents = (camera.ViewportToScene(Vector2.One) - camera.ViewportToScene(Vector2.Zero)).XY() / 2f
        : m_ScreenExtents;

    /// <summary>The lowest (x) and highest (y) scene x that a piece at a parallax depth may have in this frame.</summary>
    public Vector2 CalculateBoundary(float parallaxDepth)
    {
        var reach = ScreenExtents.X - m_BoundaryInset;
        if (Bounds is not { } bounds || Projector is not { } projector) return new(-reach, reach);

        var view = projector.ParallaxPosition;
        var left = projector.ProjectVector(Vector2.Min(-bounds.MarginRight - view, default), parallaxDepth);
        var right = projector.ProjectVector(Vector2.Max(-bounds.MarginLeft - view, default), parallaxDepth);
        return new(left.X - reach, right.X + reach);
    }

    /// <summary>Puts an item whose next step would leave the boundary on its edge, and turns it round if it was heading out.</summary>
    public void ApplyConfiner(IMoveable item, Vector2 boundary, float bounciness)
    {
        if (MoveableUtil.GetMoveable(item) is not { } body) return;
        var (position, velocity) = (body.Position, body.Velocity);
        var next = position.X + velocity.X;
        if (next >= boundary.X && next <= boundary.Y) return;

        var (edge, outwards) = next < boundary.X ? (boundary.X, -1f) : (boundary.Y, 1f);
        body.Position = position with { X = edge };
        if (velocity.X * outwards > 0f) body.Velocity = velocity with { X = -velocity.X * bounciness };
    }
}
