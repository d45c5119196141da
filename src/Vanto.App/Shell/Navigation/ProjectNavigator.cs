using VantoApp.Content;
using VantoCore;
using VantoCore.AssetBundles;
using VantoNavigation;
using VantoUtils;

namespace VantoApp.Project;

/// <summary>Carries the game from the project into a content and back, and to the error scene when a content cannot be loaded.</summary>
public sealed partial class ProjectNavigator : AppSingleton<ProjectNavigator>
{
    private RoutineHelper? m_Tasks;
    private LoadingSpinner? m_Spinner;

    /// <summary>The one navigator. It is declared here so that a look-up by name finds it on this class.</summary>
    public static new ProjectNavigator? Instance => AppSingleton<ProjectNavigator>.Instance;

    /// <summary>The content that shows, is being activated or has failed; null in the project.</summary>
    public ContentInfo? ContentInfo { get; private set; }

    /// <summary>Where the navigator is, or is going.</summary>
    public ProjectNavigatorState State { get; private set; }

    /// <summary>The kind of the last failure. A handler that hears of a failed bundle may replace it.</summary>
    public ProjectNavigatorError Error { get; set; }

    /// <summary>How far the loading of a content has come.</summary>
    public ProgressReport ProgressReport { get; private set; } = new();

    /// <summary>The content's bundle of assets, held while the content is.</summary>
    public AssetBundleReference? ResourceAssetBundle { get; private set; }

    /// <summary>The content's bundle of scenes, held while the content is.</summary>
    public AssetBundleReference? SceneAssetBundle { get; private set; }

    /// <summary>Whether this or the scene navigator is on its way somewhere.</summary>
    public bool IsBusy => State is not (ProjectNavigatorState.Project or ProjectNavigatorState.Content or ProjectNavigatorState.Error) ||
        SceneNavigator.Existing is { IsBusy: true };

    /// <summary>Whether both navigators are at rest.</summary>
    public bool IsReady => !IsBusy;

    /// <inheritdoc cref="ProjectServices.DownloadViaWiFiOnly"/>
    public bool DownloadViaWiFiOnly { get => ProjectServices.DownloadViaWiFiOnly; set => ProjectServices.DownloadViaWiFiOnly = value; }

    /// <summary>The start-up hook: takes the default settings and puts the navigator into the project.</summary>
    public static void Init()
    {
        CreateDefaultSettings();
        if (Instance is { } navigator)
        {
            navigator.ContentInfo = null;
            navigator.ProgressReport = new();
            navigator.State = ProjectNavigatorState.Project;
        }
    }

    /// <summary>Takes the platform's present settings as those of the project, once.</summary>
    public static void CreateDefaultSettings()
    {
        DynamicsManager.CreateDefaultDynamicsManager();
        Physics2DSettings.CreateDefaultPhysics2DSettings();
        TimeManager.CreateDefaultTimeManager();
    }

    /// <summary>Gives the platform a content's physics and time settings.</summary>
    public static void ApplyContentSettings(ContentInfo contentInfo) =>
        Push(contentInfo.DynamicsManager, contentInfo.Physics2DSettings, contentInfo.TimeManager);

    /// <summary>Gives the platform the project's settings back.</summary>
    public static void ApplyDefaultSettings() =>
        Push(DynamicsManager.DefaultDynamicsManager, Physics2DSettings.DefaultPhysics2DSettings, TimeManager.DefaultTimeManager);

    /// <summary>Whether the way home is open: at rest in a content or on the error scene.</summary>
    public bool CanNavigateToProject() => IsReady && State != ProjectNavigatorState.Project;

    /// <summary>Goes home if the way is open, and tells whether it was.</summary>
    public bool TryNavigateToProject()
    {
        if (!CanNavigateToProject()) return false;
        ProgressReport.Reset();
        Begin(ProjectNavigatorState.NavigateToProject, NavigateToProjectImpl());
        return true;
    }

    /// <summary>Leaves the content for the project's main scene.</summary>
    /// <exception cref="InvalidOperationException">The way is not open.</exception>
    public void NavigateToProject()
    {
        if (!TryNavigateToProject()) throw Refusal("project", ContentInfo);
    }

    /// <summary>Whether a content may be entered now. From within another content that takes an authorisation.</summary>
    public bool CanNavigateToContent(ContentInfo? contentInfo, bool isNavigationFromContentAuthorized) => IsReady &&
        (State != ProjectNavigatorState.Content ||
            (isNavigationFromContentAuthorized && ContentInfo.IsAlive() && contentInfo.IsAlive() && contentInfo != ContentInfo));

    /// <summary>Enters a content if that may be, and tells whether it may.</summary>
    public bool TryNavigateToContent(ContentInfo contentInfo, bool isNavigationFromContentAuthorized)
    {
        ArgumentNullException.ThrowIfNull(contentInfo);
        if (!CanNavigateToContent(contentInfo, isNavigationFromContentAuthorized)) return false;
        ProgressReport.Reset();
        Begin(ProjectNavigatorState.NavigateToContent, NavigateToContentImpl(contentInfo));
        return true;
    }

    /// <summary>Loads a content behind the loading scene and enters it.</summary>
    /// <exception cref="InvalidOperationException">It may not be entered now.</exception>
    public void NavigateToContent(ContentInfo contentInfo, bool isNavigationFromContentAuthorized)
    {
        if (!TryNavigateToContent(contentInfo, isNavigationFromContentAuthorized)) throw Refusal("content", contentInfo);
    }

    /// <summary>Goes to the error scene, whatever the state.</summary>
    public void NavigateToError(ProjectNavigatorError errorType, string assetBundleName, string adaptorType, string errorMessage) =>
        Begin(ProjectNavigatorState.NavigateToError, NavigateToErrorImpl(errorType, assetBundleName, adaptorType, errorMessage));

    protected override void OnQuit()
    {
        m_Tasks?.StopAllRoutines();
        ReleaseBundles();
    }

    private static void Push(DynamicsManager? dynamics, Physics2DSettings? physics2D, TimeManager? time)
    {
        dynamics?.Push();
        physics2D?.Push();
        time?.Push();
    }

    private InvalidOperationException Refusal(string target, ContentInfo? content) =>
        new($"Cannot navigate to {target}. Is Ready? {IsReady} | Current State: {State} | Content Info: {content}");

    private void Begin(ProjectNavigatorState state, IEnumerator task)
    {
        State = state;
        m_Tasks ??= new(this);

        // A handler of a task's last event may ask for the same kind of task again, while the key is still taken.
        m_Tasks.StopRoutine($"{state}");
        m_Tasks.StartRoutine($"{state}", Supervise(state, task));
    }

    private void Settle(ProjectNavigatorState state)
    {
        State = state;

        // The second transition takes the spinner away, but where a scene is missing there may have been none.
        m_Spinner?.Object.Destroy();
        m_Spinner = null;
    }

    /// <summary>A task that has not arrived anywhere, through an exception or a missing scene, must not leave the state busy.</summary>
    private IEnumerator Supervise(ProjectNavigatorState state, IEnumerator task)
    {
        yield return task;
        if (State != state || GameLoop.IsQuitting) yield break;
        if (state == ProjectNavigatorState.NavigateToError)
        {
            Settle(ProjectNavigatorState.Error);
            yield break;
        }

        Error = ProjectNavigatorError.UnknownError;
        NavigateToError(Error, "", "", "The main scene could not be loaded.");
    }
}
