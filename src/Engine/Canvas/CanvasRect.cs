namespace Engine;

/// <summary>
/// Gives an object a rectangle that hangs in its parent's by two anchors. The object's origin is the pivot, so that
/// <see cref="AnchoredPosition"/> and the local position are two views of one thing, and either may be written.
/// </summary>
public sealed class CanvasRect : Component
{
    [Authored] private Vector2 m_AnchorMin = new(0.5f);
    [Authored] private Vector2 m_AnchorMax = new(0.5f);
    [Authored] private Vector2 m_Pivot = new(0.5f);
    [Authored] private Vector2 m_SizeDelta = new(100f);
    [Authored] private Vector2 m_AnchoredPosition;

    /// <summary>The local position that was last set from here; any other was written by somebody else, and wins.</summary>
    [Authored] private Vector2 m_Placed;

    private Transform? m_PlacedIn;

    /// <summary>The lower left anchor, in shares of the parent's rectangle.</summary>
    public Vector2 AnchorMin { get => m_AnchorMin; set => Change(ref m_AnchorMin, value); }

    /// <summary>The upper right anchor, in shares of the parent's rectangle.</summary>
    public Vector2 AnchorMax { get => m_AnchorMax; set => Change(ref m_AnchorMax, value); }

    /// <summary>Where the object's origin lies, in shares of its own rectangle.</summary>
    public Vector2 Pivot { get => m_Pivot; set => Change(ref m_Pivot, value); }

    /// <summary>How much larger the rectangle is than the one between its anchors.</summary>
    public Vector2 SizeDelta { get => m_SizeDelta; set => Change(ref m_SizeDelta, value); }

    /// <summary>From the matching point between the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => Refresh().m_AnchoredPosition; set => Change(ref m_AnchoredPosition, value); }

    /// <summary>From the lower left anchor to the lower left corner; writing it leaves the opposite corner where it is.</summary>
    public Vector2 OffsetMin { get => AnchoredPosition - m_SizeDelta * m_Pivot; set => SetOffsets(value, OffsetMax); }

    /// <summary>From the upper right anchor to the upper right corner; writing it leaves the opposite corner where it is.</summary>
    public Vector2 OffsetMax { get => OffsetMin + m_SizeDelta; set => SetOffsets(OffsetMin, value); }

    /// <summary>The rectangle in the object's own space.</summary>
    public Rect Rect => Refresh().KnownRect;

    /// <summary>Width and height, whatever the anchors are; it grows and shrinks around the pivot.</summary>
    public Vector2 Size { get => Rect.Size; set => SizeDelta = value - ParentRect.Size * (m_AnchorMax - m_AnchorMin); }

    /// <summary>The rectangle without a look at the parent: right whenever the canvas has been rebuilt.</summary>
    internal Rect KnownRect { get; private set; }

    private Rect ParentRect => Transform.Parent?.Object.Get<CanvasRect>()?.Rect ?? default;

    /// <summary>Fills the parent's rectangle, less a margin on each side.</summary>
    public CanvasRect Stretch(Insets margin = default)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new(margin.Left, margin.Bottom), new(-margin.Right, -margin.Top));
        return this;
    }

    /// <summary>Takes a fixed size and pins one of its points to the same point of the parent, some way off.</summary>
    public CanvasRect Pin(CanvasAlignment point, Vector2 size, Vector2 offset = default)
    {
        AnchorMin = AnchorMax = Pivot = point.ToShares();
        (SizeDelta, AnchoredPosition) = (size, offset);
        return this;
    }

    /// <summary>Writes the four corners in the scene: lower left, upper left, upper right, lower right.</summary>
    public void GetSceneCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = Transform.PointToScene(new(rect.X, rect.Y, 0f));
        corners[1] = Transform.PointToScene(new(rect.X, rect.YMax, 0f));
        corners[2] = Transform.PointToScene(new(rect.XMax, rect.YMax, 0f));
        corners[3] = Transform.PointToScene(new(rect.XMax, rect.Y, 0f));
    }

    /// <summary>Catches up with a new parent, a resized one, or a local position that was written.</summary>
    internal CanvasRect Refresh()
    {
        HangIn(ParentRect);
        return this;
    }

    /// <summary>The upright box in the scene around <see cref="KnownRect"/>.</summary>
    internal Box3 SceneBox() => new Box3(KnownRect.Center.WithZ(0f), KnownRect.Size.WithZ(0f)).Placed(Transform.LocalToScene);

    protected override void OnEnabled() => Refresh();

    private void SetOffsets(Vector2 min, Vector2 max) => (SizeDelta, AnchoredPosition) = (max - min, min + (max - min) * m_Pivot);

    private void Change(ref Vector2 slot, Vector2 value)
    {
        var parent = ParentRect;
        HangIn(parent);
        if (slot.Equals(value)) return;
        slot = value;
        HangIn(parent);
    }

    private void HangIn(Rect parent)
    {
        var reference = parent.Min + parent.Size * (m_AnchorMin + (m_AnchorMax - m_AnchorMin) * m_Pivot);
        var local = Transform.LocalXY;
        if (local != m_Placed)
            m_AnchoredPosition = m_PlacedIn == Transform.Parent ? m_AnchoredPosition + local - m_Placed : local - reference;
        Transform.LocalXY = m_Placed = reference + m_AnchoredPosition;
        m_PlacedIn = Transform.Parent;

        var size = parent.Size * (m_AnchorMax - m_AnchorMin) + m_SizeDelta;
        var rect = new Rect(-size * m_Pivot, size);
        if (rect == KnownRect) return;

        KnownRect = rect;
        CanvasLayout.MarkDirty(Object);
        foreach (var child in Transform.Children) child.Object.Get<CanvasRect>()?.HangIn(rect);
    }
}
