namespace VantoKinlo.Creator.Views;

/// <summary>The adapter of a step whose coloured choices are worn.</summary>
public abstract class ColoredItemViewAdapter : ColoredViewAdapter
{
    [Authored] internal ColoredItemStepView? m_ColoredItemView;

    private protected override ColoredItemStepView? Items => this.CachedInChildren(ref m_ColoredItemView);
}
