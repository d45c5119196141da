namespace VantoKinlo.Creator.Views;

/// <summary>What every view of the creator tells about its coming and going, always with itself as the sender.</summary>
public abstract class StepViewBase : Component, ICharacterCreatorStepView
{
    public event Action<ICharacterCreatorStepView>? WillHide;

    public event Action<ICharacterCreatorStepView>? DidHide;

    public event Action<ICharacterCreatorStepView>? WillShow;

    public event Action<ICharacterCreatorStepView>? DidShow;

    public virtual bool AllowRandomCharacterPreviewReactions => true;

    public abstract void Show(bool animated);

    public abstract void Hide(bool animated);

    // They take a sender that they ignore, so that they can pass on the events of an inner view.
    private protected void RaiseWillHide(ICharacterCreatorStepView? _ = null) => WillHide?.Invoke(this);

    private protected void RaiseDidHide(ICharacterCreatorStepView? _ = null) => DidHide?.Invoke(this);

    private protected void RaiseWillShow(ICharacterCreatorStepView? _ = null) => WillShow?.Invoke(this);

    private protected void RaiseDidShow(ICharacterCreatorStepView? _ = null) => DidShow?.Invoke(this);
}
