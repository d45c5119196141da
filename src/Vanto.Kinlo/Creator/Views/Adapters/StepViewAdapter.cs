namespace VantoKinlo.Creator.Views;

/// <summary>Stands for a general view under the names of one step, and passes that view's events on as its own.</summary>
public abstract class StepViewAdapter : StepViewBase
{
    private protected abstract StepViewBase? Wrapped { get; }

    public override void Show(bool animated) => Wrapped?.Show(animated);

    public override void Hide(bool animated) => Wrapped?.Hide(animated);

    protected override void OnEnabled()
    {
        if (Wrapped is not { } view) return;
        view.WillShow += RaiseWillShow;
        view.DidShow += RaiseDidShow;
        view.WillHide += RaiseWillHide;
        view.DidHide += RaiseDidHide;
    }

    protected override void OnDisabled()
    {
        if (Wrapped is not { } view) return;
        view.WillShow -= RaiseWillShow;
        view.DidShow -= RaiseDidShow;
        view.WillHide -= RaiseWillHide;
        view.DidHide -= RaiseDidHide;
    }
}
