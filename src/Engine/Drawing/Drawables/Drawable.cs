namespace Engine;

/// <summary>Anything that cameras draw: sorted as one unit, back to front by the z of its object.</summary>
public abstract class Drawable : Component
{
    [Authored] private Material? m_Material;
    [Authored] private int m_SortingOrder;

    private Material? m_OwnMaterial;

    /// <summary>The material that others may use too; without one, the mesh's own colours show.</summary>
    public Material? SharedMaterial { get => m_Material.OrNull(); set => m_Material = value; }

    /// <summary>A material that nobody else has: the first use replaces the shared one by a copy.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (m_OwnMaterial.IsAlive() && m_OwnMaterial == m_Material) return m_OwnMaterial;
            m_OwnMaterial = SharedMaterial is { } shared ? new(shared) : new();
            m_Material = m_OwnMaterial;
            return m_OwnMaterial;
        }
    }

    /// <summary>What has a higher order is drawn later, whatever its depth.</summary>
    public int SortingOrder { get => m_SortingOrder; set => m_SortingOrder = value; }

    /// <summary>The box in the scene around what is drawn, even while inactive; without size at the object if that is nothing.</summary>
    public abstract Box3 Bounds { get; }

    /// <summary>Whether this is drawn in screen pixels after all cameras, and by none of them.</summary>
    public virtual bool IsOverlay => false;

    /// <summary>Whether any camera saw this in the last frame; an <see cref="IVisibilityListener"/> hears of changes.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>The place in the list of enabled drawables.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>Settles ties in depth for good: what woke first lies behind.</summary>
    internal long Serial { get; set; }

    internal bool IsSeen { get; set; }

    /// <summary>The values that win over the material's, if any were ever set.</summary>
    protected PropertyBlock? Properties { get; private set; }

    /// <summary>Fills a block with copies of the values that this drawable has on top of its material.</summary>
    public void GetProperties(PropertyBlock into) => into.CopyFrom(Properties);

    /// <summary>Replaces all values on top of the material by copies of a block's, or by none.</summary>
    public void SetProperties(PropertyBlock? block) => (Properties ??= new()).CopyFrom(block);

    /// <summary>The box that a camera must touch to see this; false if there is nothing to see.</summary>
    internal virtual bool TryGetReach(out Box3 reach)
    {
        reach = Bounds;
        return true;
    }

    internal void RaiseDraw()
    {
        try
        {
            OnDraw();
        }
        catch (Exception exception) when (exception is not GraphicsException)
        {
            Log.Exception(exception, this);
        }
    }

    /// <summary>Draws through <see cref="Painter"/>, back to front. Headless frames skip it, so it must change nothing.</summary>
    protected abstract void OnDraw();

    /// <summary>Joins what is drawn; an override has to call this.</summary>
    protected override void OnEnabled() => Stage.Current.Add(this);

    /// <summary>Leaves what is drawn; an override has to call this.</summary>
    protected override void OnDisabled() => Stage.Current.Remove(this);
}
