namespace Engine;

/// <summary>A component that works on the rectangle of its object.</summary>
[Requires(typeof(CanvasRect))]
public abstract class CanvasPart : Component
{
    private CanvasRect? m_Area;

    /// <summary>The rectangle of the object.</summary>
    public CanvasRect Area => this.Cached(ref m_Area) ?? (m_Area = Object.Add<CanvasRect>());

    /// <summary>Has the layout around the object worked out again at the next rebuild.</summary>
    public virtual void MarkLayoutDirty() => CanvasLayout.MarkDirty(Object);

    /// <summary>Stores a value and tells whether it was a new one.</summary>
    protected static bool Store<T>(ref T slot, T value)
    {
        if (EqualityComparer<T>.Default.Equals(slot, value)) return false;
        slot = value;
        return true;
    }

    /// <summary>Stores a value that the layout depends on.</summary>
    protected void StoreForLayout<T>(ref T slot, T value)
    {
        if (Store(ref slot, value)) MarkLayoutDirty();
    }

    protected override void OnEnabled() => MarkLayoutDirty();

    protected override void OnDisabled() => MarkLayoutDirty();
}
