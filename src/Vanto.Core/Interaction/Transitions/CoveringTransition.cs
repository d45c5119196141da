namespace VantoNavigation;

/// <summary>A transition that hides the whole view. Between the scenes its second half holds the cover.</summary>
public abstract class CoveringTransition : SceneTransition
{
    public override void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition)
    {
        if (Direction == Directions.In) Object.SetActive(true);
        sceneController?.Content.SetActive(false);
    }

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        if (Direction == Directions.Out) Object.SetActive(false);
        sceneController?.Content.SetActive(true);
    }
}
