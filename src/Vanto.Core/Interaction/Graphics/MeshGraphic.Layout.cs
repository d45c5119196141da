namespace VantoUI;

// In a layout the graphic prefers the size of the unfitted mesh, and insists on it when it does not scale the mesh.
public sealed partial class MeshGraphic : ILayoutSource
{
    private LayoutWish m_Width, m_Height;

    /// <summary>The least width as last calculated, or -1.</summary>
    public float minWidth => m_Width.Min;

    /// <summary>The preferred width as last calculated, or -1.</summary>
    public float preferredWidth => m_Width.Preferred;

    /// <summary>The weight in sharing out spare width.</summary>
    public float flexibleWidth => m_Width.Flexible;

    /// <summary>The least height as last calculated, or -1.</summary>
    public float minHeight => m_Height.Min;

    /// <summary>The preferred height as last calculated, or -1.</summary>
    public float preferredHeight => m_Height.Preferred;

    /// <summary>The weight in sharing out spare height.</summary>
    public float flexibleHeight => m_Height.Flexible;

    /// <summary>The rank of these wishes among those on the object: any <see cref="LayoutHint"/> wins.</summary>
    public int layoutPriority => 0;

    int ILayoutSource.LayoutPriority => layoutPriority;

    private Vector2 NaturalSize => (Mesh?.Bounds.Size.XY() ?? default) * m_PixelsPerUnit;

    /// <summary>Works out the three widths.</summary>
    public void CalculateLayoutInputHorizontal() => m_Width = WishFor(NaturalSize.X);

    /// <summary>Works out the three heights.</summary>
    public void CalculateLayoutInputVertical() => m_Height = WishFor(NaturalSize.Y);

    LayoutWish ILayoutSource.Measure(LayoutAxis axis)
    {
        CalculateLayoutInputHorizontal();
        CalculateLayoutInputVertical();
        return axis == LayoutAxis.Horizontal ? m_Width : m_Height;
    }

    private LayoutWish WishFor(float size)
    {
        var preferred = size > 0f ? size : -1f;
        return new(m_ScaleMode == MeshGraphicScaleMode.None ? preferred : -1f, preferred, 1f);
    }
}
