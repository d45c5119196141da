using VantoUtils;

namespace VantoTouch;

// Where the area is: a rectangle of its own, or whatever is drawn below it.
public partial class TouchArea
{
    /// <summary>Whether the area covers what is drawn, instead of its own rectangle.</summary>
    [Authored] public bool UseRendererBounds;

    /// <summary>Where what is drawn is looked for; the area's own object if none.</summary>
    [Authored] public Transform? RendererSearchRoot;

    /// <summary>The middle of the rectangle in the object's space.</summary>
    [Authored] public Vector2 Center;

    /// <summary>Half the size of the rectangle in the object's space.</summary>
    [Authored] public Vector2 Extents;

    private List<Drawable>? m_Renderers;

    /// <summary>The upright, flat box around the area in the scene, worked out at each call. Setting it sets the rectangle.</summary>
    public Box3 Bounds
    {
        get => UseRendererBounds ? RendererBounds() : RectangleBounds();
        set => LocalBounds = ToLocal(value);
    }

    /// <summary><see cref="Bounds"/> in the object's space. Setting it sets the rectangle.</summary>
    public Box3 LocalBounds
    {
        get => ToLocal(Bounds);
        set => (Center, Extents) = (value.Center.XY(), value.Extents.XY());
    }

    /// <summary>Fits the rectangle to what is drawn now.</summary>
    public void MatchRendererBounds() => Bounds = RendererBounds();

    private Box3 RectangleBounds()
    {
        var box = new Box3(Center.WithZ(0f), (Vector2.Abs(Extents) * 2f).WithZ(0f)).Placed(Transform.LocalToScene);
        return new(box.Center.WithZ(Transform.Position.Z), box.Size.WithZ(0f));
    }

    private Box3 RendererBounds() =>
        RendererExtensions.GetFlatBounds(RendererSearchRoot.OrNull() ?? Transform, Transform.Position, ref m_Renderers);

    private Box3 ToLocal(Box3 box) => new(Transform.PointToLocal(box.Center), Transform.VectorToLocal(box.Size));
}
