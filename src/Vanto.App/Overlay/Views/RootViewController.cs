using VantoTouch;

namespace VantoStore;

/// <summary>The overlay's stage. It outlives all scenes; its camera and backdrop are active only while a view is open.</summary>
public sealed class RootViewController : Component, IRootViewController
{
    internal const string ResourcePath = "VantoStore/RootViewController";

    [Authored] internal Transform? m_CanvasRoot;

    private Camera? m_Camera;
    private ViewTouchShield? m_Shield;

    public Action<bool>? OnApplicationPauseAction { get; set; }

    public Action? OnBackButtonPressedAction { get; set; }

    public SceneObject SceneObject => Object;

    public Transform? CanvasRoot => m_CanvasRoot;

    /// <summary>The camera that draws the overlay.</summary>
    public Camera? Camera => this.CachedInChildren(ref m_Camera, includeInactive: true);

    private BackgroundView? Background => this.GetInChildren<BackgroundView>(includeInactive: true);

    /// <summary>Makes the stage from its packaged template.</summary>
    /// <exception cref="InvalidOperationException">The content has none.</exception>
    public static RootViewController CreateInstance()
    {
        var root = Packaged.Load<SceneObject>(ResourcePath)?.Get<RootViewController>()?.Clone()
            ?? throw new InvalidOperationException($"The overlay's template \"{ResourcePath}\" is missing.");
        root.Object.Name = "VantoStore - RootViewController";
        root.Object.KeepAcrossScenes();
        return root;
    }

    public IEnumerator Appear(bool animated, bool showBackground)
    {
        Camera?.Object.SetActive(true);
        if (m_Shield is null) TouchDispatcher.Instance?.Add(m_Shield = new(Object), ViewTouchShield.Priority);
        if (Background is not { } background) yield break;
        if (showBackground) background.ShowBackgroundGraphic();
        else background.HideBackgroundGraphic();
        if (background.Object.ActiveSelf) yield break;

        background.Object.SetActive(true);
        yield return background.Disappear(animated: false);

        // Nobody should be kept waiting for the fade of something that is not drawn.
        yield return background.Appear(animated && showBackground);
    }

    public IEnumerator Disappear(bool animated)
    {
        if (Background is { Object.ActiveSelf: true } background)
        {
            yield return background.Disappear(animated);
            background.HideBackgroundGraphic();
            background.Object.SetActive(false);
        }

        Camera?.Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (Input.WentDown(KeyboardKey.Escape)) OnBackButtonPressedAction?.Invoke();
    }

    protected override void OnDestroyed()
    {
        if (m_Shield is not null) TouchDispatcher.Instance?.Remove(m_Shield);
    }

    protected override void OnPaused(bool paused) => OnApplicationPauseAction?.Invoke(paused);
}
