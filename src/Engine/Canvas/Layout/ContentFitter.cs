namespace Engine;

/// <summary>Gives its object the size that its text, picture or group prefers, around the pivot.</summary>
public sealed class ContentFitter : CanvasPart
{
    [Authored] private bool m_FitsWidth = true;
    [Authored] private bool m_FitsHeight = true;

    /// <summary>Whether the width follows the content.</summary>
    public bool FitsWidth { get => m_FitsWidth; set => StoreForLayout(ref m_FitsWidth, value); }

    /// <summary>Whether the height follows the content.</summary>
    public bool FitsHeight { get => m_FitsHeight; set => StoreForLayout(ref m_FitsHeight, value); }

    internal void Fit(LayoutAxis axis)
    {
        if (axis == LayoutAxis.Horizontal ? m_FitsWidth : m_FitsHeight)
            Area.Size = Area.Size.WithElement((int)axis, CanvasLayout.Measure(Object, axis).Preferred);
    }
}
