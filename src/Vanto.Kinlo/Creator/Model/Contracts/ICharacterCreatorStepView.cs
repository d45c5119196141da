namespace VantoKinlo.Creator.Views;

/// <summary>A view of the creator that comes and goes. Every event passes the view that raises it.</summary>
public interface ICharacterCreatorStepView
{
    /// <summary>Activates the view and brings it in; without animation it is in place when the call returns.</summary>
    void Show(bool animated);

    /// <summary>Takes the view out; without animation it is gone when the call returns.</summary>
    void Hide(bool animated);

    /// <summary>The view starts to leave.</summary>
    event Action<ICharacterCreatorStepView>? WillHide;

    /// <summary>The view is out.</summary>
    event Action<ICharacterCreatorStepView>? DidHide;

    /// <summary>The view starts to come.</summary>
    event Action<ICharacterCreatorStepView>? WillShow;

    /// <summary>The view is in place.</summary>
    event Action<ICharacterCreatorStepView>? DidShow;

    /// <summary>Whether the preview character may react by itself while this view is current.</summary>
    bool AllowRandomCharacterPreviewReactions { get; }
}
