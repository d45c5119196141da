namespace VantoStore;

/// <summary>The account's part of a title's first screens: an unfinished account, the welcome, the invitation or an update.</summary>
/// <remarks>Not the flow of the same name that shows a standalone app's title view.</remarks>
public class OnboardingCoordinator : ChainingCoordinator
{
    internal const string ResultEvent = "Account Onboarding";

    /// <summary>The product line whose shared token may sign a parent in.</summary>
    public static string? SingleSignOnProductLine => StorePrefs.Instance.Account.SingleSignOnProductLine;

    /// <summary>Who this app is to the service.</summary>
    public static string SingleSignOnClientId => StorePrefs.Instance.WebService.ClientId;

    /// <summary>Runs at the end if nothing was shown.</summary>
    public Action? ExitAction { get; set; }

    /// <summary>Runs at the end if something was.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>Whether the welcome, the invitation or the update prompt was shown.</summary>
    public bool ScreenWasDisplayed { get; protected set; }

    protected override IEnumerator RunImpl()
    {
        RunOnboarding();
        yield break;
    }

    /// <summary>An unfinished account is about to be resumed.</summary>
    protected virtual void OnAccountCompleteCreationImpression() { }

    /// <summary>It was finished.</summary>
    protected virtual void OnAccountCompleteCreationComplete() => OnComplete();

    /// <summary>Another app's sign-in is good here; it is kept for the welcome to offer.</summary>
    protected virtual void OnAccountSingleSignOnGetDataComplete(AccountSingleSignOnDataCoordinator.Status status)
    {
        Account.SingleSignOnStatus = status;
        Log.Info($"AccountSingleSignOnDataCoordinator ended in success for {WebExcerpt.Mask}", StoreContext.Store);
    }

    /// <summary>There is none, or it is no good.</summary>
    protected virtual void OnAccountSingleSignOnError() =>
        Log.Error("AccountSingleSignOnDataCoordinator ended in failure", StoreContext.Store);

    /// <summary>Finishing the account was skipped.</summary>
    protected virtual void OnAccountCompleteCreationSkip() => OnComplete();

    /// <summary>No account is unfinished, so the sequence picks what else is due.</summary>
    protected virtual void OnAccountCompleteCreationExit()
    {
        if (Account.IsUserSignedIn)
        {
            Run(CreateAppUpdateCoordinator(Context, OnAppUpdateClose, ShowsAppUpdate, OnAppUpdateExit));
            return;
        }

        if (StoreModel is { IsFirstRun: true }) Account.ShouldDisplayGetStarted = true;
        if (Account.ShouldDisplayGetStarted)
        {
            TrackResult("Get Started");
            RunGetStarted();
            return;
        }

        ScreenWasDisplayed = true;
        Run(Create<AccountMigrationCoordinator>(null, flow => flow.SkipAction = flow.CloseAction = flow.CompleteAction = OnComplete));
    }

    /// <summary>The welcome is over.</summary>
    protected virtual void OnAccountGetStartedComplete() => OnComplete();

    /// <summary>The update prompt is about to be shown.</summary>
    protected virtual void OnAppUpdateImpression() { }

    /// <summary>It was closed.</summary>
    protected virtual void OnAppUpdateClose() => OnComplete();

    /// <summary>There is no update to tell of.</summary>
    protected virtual void OnAppUpdateExit()
    {
        if (ScreenWasDisplayed) OnComplete();
        else ExitAction?.Invoke();
    }

    /// <summary>The sequence is over, and has shown something.</summary>
    protected virtual void OnComplete() => CompleteAction?.Invoke();

    /// <summary>The flow that tries another app's sign-in.</summary>
    protected virtual AccountSingleSignOnDataCoordinator? CreateAccountSingleSignOnDataCoordinator(
        string? productLine, string? clientId, Action<AccountSingleSignOnDataCoordinator.Status>? completeAction, Action? errorAction) =>
        Create<AccountSingleSignOnDataCoordinator>(null, flow =>
        {
            flow.ProductLine = productLine;
            flow.ClientId = clientId;
            flow.CompleteAction = completeAction;
            flow.ErrorAction = errorAction;
        });

    /// <summary>The flow that resumes an unfinished account.</summary>
    protected virtual AccountCompleteCreationCoordinator? CreateAccountCompleteCreationCoordinator(
        Action? impressionAction, Action? completeAction, Action? skipAction, Action? exitAction) =>
        Create<AccountCompleteCreationCoordinator>(null, flow =>
        {
            flow.ImpressionAction = impressionAction;
            flow.CompleteAction = completeAction;
            flow.SkipAction = skipAction;
            flow.ExitAction = exitAction;
        });

    /// <summary>The welcome.</summary>
    protected virtual AccountGetStartedCoordinator? CreateAccountGetStartedCoordinator(Action? completeAction) =>
        Create<AccountGetStartedCoordinator>(null, flow => flow.CompleteAction = completeAction);

    /// <summary>The welcome for a parent who has an account, for a derived sequence to choose.</summary>
    protected virtual AccountKnownUserGetStartedCoordinator? CreateKnownUserGetStartedCoordinator(Action? completeAction) =>
        Create<AccountKnownUserGetStartedCoordinator>(null, flow => flow.CompleteAction = completeAction);

    /// <summary>The flow that tells of an update.</summary>
    protected virtual AppUpdateCoordinator? CreateAppUpdateCoordinator(
        string? context, Action? closeAction, Action? impressionAction, Action? exitAction) => Create<AppUpdateCoordinator>(context, flow =>
    {
        flow.CloseAction = closeAction;
        flow.ImpressionAction = impressionAction;
        flow.ExitAction = exitAction;
    });

    /// <summary>The first step.</summary>
    protected virtual void RunOnboarding() => RunAccountCompleteCreation();

    /// <summary>Resumes an unfinished account, or goes on.</summary>
    protected virtual void RunAccountCompleteCreation() => Run(CreateAccountCompleteCreationCoordinator(
        ShowsCompleteCreation, OnAccountCompleteCreationComplete, OnAccountCompleteCreationSkip, OnAccountCompleteCreationExit));

    /// <summary>A task that tries another app's sign-in, for a derived sequence to wait for inside a task of its own.</summary>
    protected virtual IEnumerator RunAccountSingleSignOnData(
        string? productLine, string? clientId, Action<AccountSingleSignOnDataCoordinator.Status>? completeAction, Action? errorAction)
    {
        yield return CreateAccountSingleSignOnDataCoordinator(productLine, clientId, completeAction, errorAction)?.Task;
    }

    /// <summary>Opens the welcome.</summary>
    protected virtual void RunGetStarted()
    {
        ScreenWasDisplayed = true;
        Run(CreateAccountGetStartedCoordinator(OnAccountGetStartedComplete));
    }

    /// <summary>Reports what is shown.</summary>
    protected virtual void TrackResult(string action) => TrackWithAccountStatus(ResultEvent, action);

    private void ShowsCompleteCreation()
    {
        TrackResult("Complete Creation");
        OnAccountCompleteCreationImpression();
    }

    private void ShowsAppUpdate()
    {
        ScreenWasDisplayed = true;
        TrackResult("App Update");
        OnAppUpdateImpression();
    }
}
