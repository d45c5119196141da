using VantoCore.Resources;

namespace VantoNavigation;

/// <summary>Covers the scene that is left, or uncovers the next. It sits on an object of its own, for one navigation.</summary>
public abstract class SceneTransition : Component, ISceneTransitionObserver
{
    /// <summary>The render layer that transitions are authored on, and that no scene's camera may see.</summary>
    public const int StandardLayer = 1;

    /// <summary>A longer frame counts for this much, so that a hitch does not skip the animation.</summary>
    private const float LongestStep = 0.1f;

    /// <summary>The drawing order of the transition's own camera.</summary>
    [Authored] public int CameraDepth;

    /// <summary>The seconds of the animation.</summary>
    [Authored] public float Duration;

    /// <summary>The render layer of the transition's own drawing.</summary>
    [Authored] public int Layer;

    /// <summary>Which half of a navigation this is; the navigator sets it.</summary>
    [Authored] public Directions Direction;

    /// <summary>The halves of a navigation.</summary>
    public enum Directions
    {
        /// <summary>Uncovers the next scene.</summary>
        In,

        /// <summary>Covers the scene that is left.</summary>
        Out,
    }

    /// <summary>The seconds by which an animation moves on in this frame.</summary>
    internal static float Step => MathF.Min(FrameClock.Delta, LongestStep);

    /// <summary>Makes an inactive copy of a packaged template.</summary>
    public static SceneTransition Create(string resourcePath)
    {
        var copy = CopyOf<SceneTransition>(Packaged.Load<SceneObject>(resourcePath));
        copy.Object.SetActive(false);
        return copy;
    }

    /// <summary>Restores the values that an author starts from.</summary>
    public virtual void ResetToDefaults()
    {
        CameraDepth = 100;
        Duration = 0.5f;
        Layer = StandardLayer;
    }

    /// <summary>The animation.</summary>
    public virtual IEnumerator Run()
    {
        yield return null;
    }

    public virtual void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) { }

    public virtual void OnSceneDidTransitionIn(SceneController? sceneController, SceneTransition? transition) => Object.Destroy();

    /// <summary>Runs once, before the transition's first frame.</summary>
    protected virtual void OnStarted() { }

    protected sealed override void OnFirstFrame() => OnStarted();

    protected sealed override void OnAuthored() => ResetToDefaults();

    private protected static T CreateByGuid<T>(string guid) where T : SceneTransition =>
        CopyOf<T>(ResourceReferenceLoader.Load<SceneObject>(new ResourceReference { Guid = guid }).asset as SceneObject);

    private static T CopyOf<T>(SceneObject? template) where T : SceneTransition =>
        template?.Get<T>()?.Clone() ?? throw new ArgumentException($"The template of the {typeof(T).Name} is missing.", nameof(template));
}
