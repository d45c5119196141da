namespace VantoNavigation;

/// <summary>A plain cut: the old scene stays in view until the next is ready.</summary>
public sealed class EmptyTransition : SceneTransition
{
    /// <summary>The controller that was current when the first half ended.</summary>
    public SceneController? PreviousSceneController { get; private set; }

    /// <summary>Makes one on an object of its own.</summary>
    public static EmptyTransition Create() => new SceneObject(nameof(EmptyTransition)).Add<EmptyTransition>();

    public override void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition)
    {
        if (Direction != Directions.In) return;
        Object.SetActive(true);
        PreviousSceneController = sceneController;
    }

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        if (Direction == Directions.Out)
        {
            Object.SetActive(false);
            return;
        }

        // After a failed load it is the previous scene itself that comes in.
        sceneController?.Content.SetActive(true);
        if (PreviousSceneController != sceneController) PreviousSceneController?.Content.SetActive(false);
    }
}
