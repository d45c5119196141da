namespace Engine;

/// <summary>Sizes that an author wishes for an object, over those that its graphics ask for.</summary>
public sealed class LayoutHint : CanvasPart, ILayoutSource
{
    [Authored] private LayoutWish m_Width = LayoutWish.None;
    [Authored] private LayoutWish m_Height = LayoutWish.None;
    [Authored] private bool m_StaysOut;

    /// <summary>The wish for the width.</summary>
    public LayoutWish Width { get => m_Width; set => StoreForLayout(ref m_Width, value); }

    /// <summary>The wish for the height.</summary>
    public LayoutWish Height { get => m_Height; set => StoreForLayout(ref m_Height, value); }

    /// <summary>Whether the group above leaves the object alone, as it should a backdrop or a badge.</summary>
    public bool StaysOut { get => m_StaysOut; set => StoreForLayout(ref m_StaysOut, value); }

    public int LayoutPriority => 1;

    public LayoutWish Measure(LayoutAxis axis) => axis == LayoutAxis.Horizontal ? m_Width : m_Height;
}
