namespace VantoKinlo.Creator.Views;

/// <summary>Shows several lists together. It counts as shown, and as hidden, once for each of them.</summary>
public sealed class MultiPlainItemStepView : MultiItemStepView, IMultiPlainItemStepView
{
    [Authored] internal PlainItemStepView[] m_PlainItemStepViews = [];

    public PlainItemStepView[] PlainItemStepViews => AuthoredOrBelow(ref m_PlainItemStepViews);

    private protected override ItemStepView[] Views => PlainItemStepViews;

    public override void Show(bool animated)
    {
        base.Show(animated);
        foreach (var row in Views) row.Show(animated: false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var row in Views) row.DidShow += RaiseDidShow;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var row in Views) row.DidShow -= RaiseDidShow;
    }

    private protected override void OnShown() { }

    private protected override void OnHidden()
    {
        // Rows that are hidden after a listener has called the view back would be missing from it.
        HideAllViews();
        foreach (var _ in Views)
        {
            if (!IsCalledBack) RaiseDidHide();
        }
    }
}
