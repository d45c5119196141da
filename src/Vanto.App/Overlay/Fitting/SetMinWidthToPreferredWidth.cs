namespace VantoStore;

/// <summary>Keeps a layout from making its object narrower than the content would like.</summary>
public sealed class SetMinWidthToPreferredWidth : Component
{
    private LayoutHint? m_LayoutElement;

    protected override void OnFrame()
    {
        if (this.Cached(ref m_LayoutElement) is { } layout)
            layout.Width = layout.Width with { Min = CanvasLayout.Measure(Object, LayoutAxis.Horizontal).Preferred };
    }
}
