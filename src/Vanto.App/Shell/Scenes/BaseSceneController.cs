using VantoAudio;
using VantoCore.Scenes;
using VantoNavigation;
using VantoTouch;

namespace VantoApp;

/// <summary>A scene controller with a frame rate, touches, a next scene and fades of the master volume.</summary>
public class BaseSceneController : SceneController, ISingleTouchObserver
{
    /// <summary>The frames a second that the scene asks for.</summary>
    [Authored] public int TargetFrameRate;

    /// <summary>Where <see cref="NavigateToNextScene"/> leads.</summary>
    [Authored] public SceneReference NextScene;

    /// <summary>Whether the next scene begins to load as soon as this one runs.</summary>
    [Authored] public bool ShouldPreloadNextScene;

    [Authored] internal bool m_ReceiveTouches;
    [Authored] internal bool m_PassTouchesThrough;
    [Authored] internal int m_TouchPriority;
    [Authored] internal SceneObject? m_CustomLoader;
    [Authored] internal SceneObject? m_CustomTransition;

    private bool m_IsDoomed;

    /// <summary>Whether the controller is offered touches while it is enabled.</summary>
    public bool ReceiveTouches { get => m_ReceiveTouches; set => Change(ref m_ReceiveTouches, value); }

    /// <summary>Whether others get the touches that it takes too.</summary>
    public bool PassTouchesThrough { get => m_PassTouchesThrough; set => Change(ref m_PassTouchesThrough, value); }

    /// <summary>Higher is asked first.</summary>
    public int TouchPriority { get => m_TouchPriority; set => Change(ref m_TouchPriority, value); }

    /// <summary>The template of the loading indicator for navigations; an object without one is not kept.</summary>
    public SceneObject? CustomLoader { get => m_CustomLoader.OrNull(); set => m_CustomLoader = value?.Get<LoadingIndicator>()?.Object; }

    /// <summary>The template of the transitions for navigations; an object without one is not kept.</summary>
    public SceneObject? CustomTransition
    {
        get => m_CustomTransition.OrNull();
        set => m_CustomTransition = value?.Get<SceneTransition>()?.Object;
    }

    /// <summary>Goes to <see cref="NextScene"/>, and tells whether the navigator accepted.</summary>
    public bool NavigateToNextScene() => NavigateToScene(NextScene);

    /// <summary>Goes to a scene with copies of the custom templates, and tells whether the navigator accepted.</summary>
    public bool NavigateToScene(SceneReference scene)
    {
        if (SceneNavigator.Instance?.CanNavigateToScene(scene) is not true) return false;
        var transition = CustomTransition?.Get<SceneTransition>();
        return NavigateToScene(scene, transition?.Clone(), transition?.Clone(), CustomLoader?.Get<LoadingIndicator>()?.Clone(), true);
    }

    /// <summary>Goes to a scene and releases unused assets, and tells whether the navigator accepted.</summary>
    public bool NavigateToScene(SceneReference scene, SceneTransition? transitionOut, SceneTransition? transitionIn,
        LoadingIndicator? progressIndicator, bool unloadCurrentScene) => SceneNavigator.Instance is { } navigator &&
        navigator.TryNavigateToScene(scene, transitionOut, transitionIn, progressIndicator, unloadCurrentScene, true);

    /// <summary>Fades the master volume from silence to full.</summary>
    public void FadeMasterVolumeIn(float duration = 1f) => AudioManager.Instance?.FadeVolume(0f, 1f, duration);

    /// <summary>Fades the master volume from where it is to silence.</summary>
    public void FadeMasterVolumeOut(float duration = 0.5f) => AudioManager.Instance?.FadeVolume(-1f, 0f, duration);

    public virtual bool OnTouchBegan(Touch touch) => false;

    public virtual void OnTouchMoved(Touch touch) { }

    public virtual void OnTouchEnded(Touch touch) { }

    public virtual void OnTouchCancelled(Touch touch) { }

    public override void OnWillBeDestroyed()
    {
        m_IsDoomed = true;
        SyncTouches();
    }

    protected override void OnAuthored() => (TargetFrameRate, m_ReceiveTouches) = (60, true);

    protected override void OnCreated()
    {
        base.OnCreated();
        FrameClock.TargetFrameRate = TargetFrameRate;
        BackButtonController.Instance?.ShouldEnable = true;
    }

    protected override void OnEnabled() => SyncTouches();

    protected override void OnDisabled() => SyncTouches();

    protected override void OnFirstFrame()
    {
        if (ShouldPreloadNextScene) SceneNavigator.Instance?.LoadScene(NextScene);
    }

    private void Change<T>(ref T setting, T value) where T : IEquatable<T>
    {
        if (setting.Equals(value)) return;
        setting = value;
        SyncTouches();
    }

    private void SyncTouches()
    {
        if (m_ReceiveTouches && IsActiveAndEnabled && !m_IsDoomed)
            TouchDispatcher.Instance?.Add(this, m_TouchPriority, !m_PassTouchesThrough);
        else
            TouchDispatcher.Existing?.Remove(this);
    }
}
