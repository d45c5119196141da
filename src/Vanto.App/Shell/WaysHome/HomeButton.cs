using VantoApp.Project;
using VantoLayout;
using VantoTouch;
using VantoUtils;

namespace VantoApp;

/// <summary>The button that leads out of a content. One tap arms it and a second fires it, so that no stray finger ends the play.</summary>
public sealed class HomeButton : Component
{
    /// <summary>The seconds after which an armed button disarms itself.</summary>
    public const float ArmedDuration = 3f;

    private const float ShrinkPerFrame = 0.6f;
    private const float SmallestScale = 0.005f;

    /// <summary>Whether the button hides when it is created.</summary>
    [Authored] public bool StartHidden;

    /// <summary>Whether a button that starts hidden shows by itself.</summary>
    [Authored] public bool AutoShow;

    /// <summary>The seconds before it does.</summary>
    [Authored] public float AutoShowDelay;

    /// <summary>Whether the next two switches count.</summary>
    [Authored] public bool EnableByProjectType;

    /// <summary>Whether the button may show in a project of several contents.</summary>
    [Authored] public bool EnableInCompositeProject;

    /// <summary>Whether the button may show in a project of one content.</summary>
    [Authored] public bool EnableInStandaloneProject;

    /// <summary>Whether the first tap fires.</summary>
    [Authored] public bool SkipArmedPhase;

    /// <summary>A second tap within these seconds is taken for drumming, and disarms.</summary>
    [Authored] public float SpazzGuardDuration;

    private Routine? m_ShowAfterDelay;
    private Artboard? m_Artboard;
    private BounceScaleBehaviour? m_ConfirmMesh;
    private BounceScaleBehaviour? m_HomeMesh;
    private TouchArea? m_TouchArea;
    private TouchArea? m_DismissArea;

    /// <summary>What the button is doing.</summary>
    public enum States
    {
        Showing = 0,
        Hiding = 1,
        Hidden = 2,
        Armed = 3,
        Fired = 4,
    }

    /// <summary>What firing does.</summary>
    public Action? Action { get; set; }

    /// <summary>The time at which the button was last armed.</summary>
    public float ArmedTimestamp { get; private set; }

    /// <summary>What the button is doing.</summary>
    public States State { get; private set; }

    /// <summary>Whether this kind of project allows the button.</summary>
    public bool CanDisplayInCurrentProject => !EnableByProjectType ||
        (ProjectInfo.Instance is { IsCompositeProject: true } ? EnableInCompositeProject : EnableInStandaloneProject);

    private Artboard Artboard => m_Artboard ??= Part<Artboard>(Transform, "Artboard");

    private BounceScaleBehaviour ConfirmMesh => m_ConfirmMesh ??= Part<BounceScaleBehaviour>(Artboard.Transform, "Meshes/Confirm");

    private BounceScaleBehaviour HomeMesh => m_HomeMesh ??= Part<BounceScaleBehaviour>(Artboard.Transform, "Meshes/Home");

    private TouchArea TouchArea => m_TouchArea ??= First<TouchArea>();

    private TouchAreaObserver TouchAreaObserver => First<TouchAreaObserver>();

    /// <summary>Lets a hidden button spring up, or disarms an armed one.</summary>
    public void Show()
    {
        if (CanDisplayInCurrentProject && State is States.Hidden or States.Armed) ShowHouse();
    }

    /// <summary>Makes a fired button work again, for an owner whose action was refused.</summary>
    public void Restore()
    {
        if (State == States.Fired) ShowHouse();
    }

    /// <summary>Lets the button shrink away.</summary>
    public void Hide()
    {
        if (State is States.Hiding or States.Hidden) return;
        Become(States.Hiding, HomeMesh);
        HomeMesh.Init();
        HomeMesh.Enabled = false;
    }

    /// <summary>Hides the button at once.</summary>
    public void HideImmediate() => Become(States.Hidden, null);

    /// <summary>Shows the button after some seconds, if it stays hidden that long.</summary>
    public void ShowAfterDelay(float delay)
    {
        CancelShowAfterDelay();
        if (CanDisplayInCurrentProject) m_ShowAfterDelay = StartRoutine(WaitAndShow(delay));
    }

    /// <summary>Takes that back.</summary>
    public void CancelShowAfterDelay() => StopRoutine(m_ShowAfterDelay);

    protected override void OnAuthored() => SpazzGuardDuration = 0.2f;

    protected override void OnCreated()
    {
        if (CanDisplayInCurrentProject)
        {
            TouchAreaObserver.TouchUpDelegate = OnTouchUp;
            m_DismissArea = MakeDismissArea();
        }

        if (StartHidden || !CanDisplayInCurrentProject) HideImmediate();
    }

    protected override void OnFirstFrame()
    {
        if (StartHidden && AutoShow) ShowAfterDelay(AutoShowDelay);
    }

    protected override void OnFrame()
    {
        if (State == States.Armed && FrameClock.Time - ArmedTimestamp > ArmedDuration) Disarm();
        if (State != States.Hiding) return;
        HomeMesh.Transform.LocalScale *= ShrinkPerFrame;
        if (HomeMesh.Transform.LocalScale.Length() <= HomeMesh.InitialScale.Length() * SmallestScale) HideImmediate();
    }

    private void OnTouchUp(TouchArea touchArea, Touch touch)
    {
        if (!touch.IsTap) return;
        switch (State)
        {
            case States.Armed when FrameClock.Time - ArmedTimestamp < SpazzGuardDuration: Disarm(); break;
            case States.Armed: Fire(ConfirmMesh); break;
            case States.Showing when SkipArmedPhase: Fire(HomeMesh); break;
            case States.Showing: Arm(); break;
        }
    }

    private IEnumerator WaitAndShow(float delay)
    {
        for (var elapsed = 0f; State == States.Hidden;)
        {
            elapsed += FrameClock.Delta;
            if (elapsed > delay) Show();
            yield return null;
        }
    }

    private static T Part<T>(Transform parent, string path) where T : Component =>
        parent.Find(path)?.Object.Get<T>() ?? throw new InvalidOperationException($"\"{parent}/{path}\" needs a {typeof(T).Name}.");

    private T First<T>() where T : Component =>
        this.GetInChildren<T>(includeInactive: true) ?? throw new InvalidOperationException($"\"{Transform}\" needs a {typeof(T).Name}.");

    private TouchArea MakeDismissArea()
    {
        var priority = TouchArea.Priority - 1;
        var host = Artboard.Camera.Object;
        var area = host.Add<TouchArea>();
        area.Enabled = false;
        area.TouchAnywhere = true;
        area.PassTouchesThrough = true;
        area.Priority = priority;
        host.Add<TouchAreaObserver>().TouchDownDelegate = (_, _) => Disarm();
        return area;
    }

    private void ShowHouse()
    {
        var amplitude = HomeMesh.AmplitudeInPercent;
        if (State == States.Hidden) HomeMesh.AmplitudeInPercent = 100f;
        Become(States.Showing, HomeMesh);
        HomeMesh.Trigger();
        HomeMesh.AmplitudeInPercent = amplitude;
    }

    private void Arm()
    {
        Become(States.Armed, ConfirmMesh);
        ConfirmMesh.Trigger();
        ArmedTimestamp = FrameClock.Time;
    }

    private void Disarm()
    {
        if (State == States.Armed) ShowHouse();
    }

    private void Fire(BounceScaleBehaviour face)
    {
        Become(States.Fired, face);
        face.Trigger();
        if (Action is { } action) action();
        else Log.Warning("HomeButton fired with no Action assigned", this);
    }

    private void Become(States state, BounceScaleBehaviour? face)
    {
        State = state;
        TouchArea.Enabled = state is not (States.Hidden or States.Fired);
        m_DismissArea?.Enabled = state == States.Armed;
        ConfirmMesh.Object.SetActive(face == ConfirmMesh);
        HomeMesh.Object.SetActive(face == HomeMesh);
    }
}
