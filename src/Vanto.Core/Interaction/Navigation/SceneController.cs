using VantoCore.Scenes;

namespace VantoNavigation;

/// <summary>Sits at the root of a scene's content and announces the scene to the <see cref="SceneNavigator"/>.</summary>
public abstract class SceneController : Component, ISceneTransitionObserver
{
    /// <summary>The reference under which the controller registered.</summary>
    public SceneReference Scene { get; set; }

    /// <summary>The root of the scene's content.</summary>
    public SceneObject Content => Object;

    /// <summary>Whether the scene may be uncovered.</summary>
    public virtual bool IsReady => true;

    /// <summary>Runs just before an unload destroys the content.</summary>
    public virtual void OnWillBeDestroyed() { }

    public virtual void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) { }

    /// <summary>Registers the scene. Inside the call the first scene comes in, and any other is put to sleep until its turn.</summary>
    protected override void OnCreated() => SceneNavigator.Instance?.RegisterSceneController(this);
}
