namespace VantoKinlo.Creator.Views;

/// <summary>The view that offers an icon for each step.</summary>
public interface IHubStepView : ICharacterCreatorStepView
{
    /// <summary>Adds an icon, already made from its template, that opens a view.</summary>
    void AddViewOption(ICharacterCreatorStepView view, SceneObject icon);

    /// <summary>Applies a detail to the icon of a view.</summary>
    void SetStepViewDetail(ICharacterCreatorStepView? stepView, StepViewDetail detail);

    /// <summary>The icon of a view was tapped.</summary>
    event Action<ICharacterCreatorStepView>? DidSelectViewOption;
}
