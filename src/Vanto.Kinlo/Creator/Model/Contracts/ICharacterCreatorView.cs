namespace VantoKinlo.Creator.Views;

/// <summary>The root view, which hands over between the hub and the steps.</summary>
public interface ICharacterCreatorView
{
    /// <summary>Makes the hub the current view, animated.</summary>
    void ShowCharacterHub();

    /// <summary>Passes a step's detail on to the hub's icon of its view.</summary>
    void SetStepViewDetail(ICharacterCreatorStepView? stepView, StepViewDetail detail);

    /// <summary>The hub starts to show.</summary>
    event Action? RootViewWillShow;

    /// <summary>The hub has shown.</summary>
    event Action? RootViewDidShow;

    /// <summary>The hub starts to hide.</summary>
    event Action? RootViewWillHide;

    /// <summary>The hub has hidden.</summary>
    event Action? RootViewDidHide;

    /// <summary>The current view, if there is one.</summary>
    ICharacterCreatorStepView? CurrentView { get; }
}
