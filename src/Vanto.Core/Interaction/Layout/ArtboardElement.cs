using VantoUtils;

namespace VantoLayout;

/// <summary>Something with a size of its own that is laid out on the artboard above it.</summary>
public abstract class ArtboardElement : LayoutComponent
{
    /// <summary>The middle of the element in its own space, unless its renderers are measured.</summary>
    [Authored] public Vector2 Center;

    /// <summary>Half the size of the element in its own space, unless its renderers are measured.</summary>
    [Authored] public Vector2 Extents;

    /// <summary>Whether the element is as large as what is drawn at and below it.</summary>
    [Authored] public bool UseRendererBounds;

    private List<Drawable>? m_Renderers;
    private Artboard? m_Artboard;

    /// <summary>The nearest artboard above the element's own object.</summary>
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public Artboard Artboard => m_Artboard = m_Artboard.OrNull() ?? Transform.Parent?.Object.GetInParents<Artboard>()
        ?? throw new InvalidOperationException($"{this} must be a child of Artboard component");

    /// <summary>The height of what the artboard shows.</summary>
    public float ArtboardHeight => Artboard.Bounds.Size.Y;

    /// <summary>The box that the element takes up in the scene.</summary>
    public virtual Box3 Bounds
    {
        get
        {
            if (UseRendererBounds) return RendererExtensions.GetFlatBounds(Transform, Transform.Position, ref m_Renderers);
            var center = Transform.PointToScene(Center.WithZ(0f));
            return new(center, 2f * (Transform.PointToScene((Center + Extents).WithZ(0f)) - center));
        }
    }

    /// <summary>The same box in the element's own space.</summary>
    public Box3 LocalBounds
    {
        get
        {
            var bounds = Bounds;
            var center = Transform.PointToLocal(bounds.Center);
            return new(center, 2f * (Transform.PointToLocal(bounds.Max) - center));
        }
    }

    public override void Reset()
    {
        base.Reset();
        Center = default;
        Extents = default;
        UseRendererBounds = true;
    }
}
