using VantoPlatform;

namespace VantoStore;

/// <summary>The flow that tells of a newer version of the app, once for each version.</summary>
public class AppUpdateCoordinator : Coordinator
{
    private bool m_WasAppUpdatedClicked;

    /// <summary>The app's page in the store of a phone.</summary>
    public static string AppUpdateUrl => $"market://details?id={AppInfoUtil.Identifier}";

    /// <summary>Runs before the prompt is shown.</summary>
    public Action? ImpressionAction { get; set; }

    /// <summary>Runs if there is nothing to tell.</summary>
    public Action? ExitAction { get; set; }

    /// <summary>Runs when the prompt is closed.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Whether the activity view shows while the server is asked.</summary>
    public bool ShowActivityIndicator { get; set; }

    protected override IEnumerator RunImpl()
    {
        yield return CoordinatorRunner?.RunAsTask(RunAppUpdateImpl());
    }

    /// <summary>There is nothing to tell.</summary>
    protected virtual void OnExit() => ExitAction?.Invoke();

    /// <summary>The prompt is about to be shown.</summary>
    protected virtual void OnImpression() => ImpressionAction?.Invoke();

    /// <summary>The prompt was closed.</summary>
    protected virtual void OnClose() => CloseAction?.Invoke();

    /// <summary>Opens the store. A desktop has nothing that takes <see cref="AppUpdateUrl"/>, so the settings name a page for it.</summary>
    protected virtual void OnUpdateApp()
    {
        if (ServiceSettings.Current.StoreAddress is [_, ..] page) Browser.Open(page);
        else Log.Warning($"The settings name no store page to show for {AppUpdateUrl}.", StoreContext.Store);
    }

    /// <summary>The view to show while the server is asked.</summary>
    protected virtual IViewLoader? CreateActivityIndicator() => StoreFactory?.CreateViewLoader<ActivityIndicatorView>();

    /// <summary>The prompt.</summary>
    protected virtual IViewLoader? CreateAppUpdate(Action close, Action update)
    {
        var loader = StoreFactory?.CreateViewLoader<AppUpdateView>();
        loader?.OnViewDidLoadAction = view => (view.CloseAction, view.PrimaryAction) = (close, update);
        return loader;
    }

    private static bool IsNews(Version announced, IConfigModel config)
    {
        if (announced <= AppInfoUtil.Version)
        {
            config.LastUpdateVersionDisplayed = null;
            return false;
        }

        try
        {
            return config.LastUpdateVersionDisplayed is not [_, ..] last || announced > Version.Parse(last);
        }
        catch (Exception exception) when (exception is ArgumentException or FormatException or OverflowException)
        {
            Log.Exception(exception, StoreContext.Store);
            config.LastUpdateVersionDisplayed = null;
            return true;
        }
    }

    private IEnumerator RunAppUpdateImpl()
    {
        if (CoordinatorRunner is not { } runner || StoreModel?.Config is not { } config) yield break;
        if (ShowActivityIndicator && CreateActivityIndicator() is { } activity)
            yield return runner.OpenViewAsTask(activity, animated: true, keepPrevious: false);

        var operation = config.DefineFlow();
        yield return operation;

        var announced = operation.State == DefineFlowOperationState.Complete ? operation.UpdateVersionFlow?.UpdateVersion : null;
        if (announced is null) config.ClearData();
        if (announced is null || !IsNews(announced, config))
        {
            OnExit();
            yield break;
        }

        OnImpression();
        config.LastUpdateVersionDisplayed = announced.ToString(3);
        yield return runner.OpenViewAsTask(CreateAppUpdate(Close, Update), animated: true, keepPrevious: false);
    }

    private void Update()
    {
        m_WasAppUpdatedClicked = true;
        OnUpdateApp();
    }

    private void Close()
    {
        var status = m_WasAppUpdatedClicked ? "Yes" : "No";
        StoreAnalytics.TrackEvent(StoreAnalytics.AppUpdateResult, new() { ["Context"] = Context, ["Status"] = status });
        OnClose();
    }
}
