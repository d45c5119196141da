using System.Diagnostics.CodeAnalysis;
using VantoNavigation;

namespace VantoStore;

/// <summary>Builds the overlay and ties it to the app: the back key, resuming, and pausing the scene under a view.</summary>
/// <typeparam name="TModel">The interface of the app's model.</typeparam>
public abstract class StoreFacade<TModel> : IStoreFacade where TModel : class, IAppModel
{
    private bool m_HasPausedContent;

    /// <summary>Builds the overlay, which then lives as long as the game.</summary>
    protected StoreFacade()
    {
        AppPrefsUtil.SetAppPrefsPrefix(AppPrefsPrefix);
        RegisterServices();
    }

    /// <summary>The app's model.</summary>
    public TModel AppModel { get; private set; }

    /// <summary>The overlay's canvas and backdrop.</summary>
    public IRootViewController RootViewController { get; private set; }

    /// <summary>Runs all flows.</summary>
    public ICoordinatorRunner CoordinatorRunner { get; private set; }

    /// <summary>Makes flows and view loaders.</summary>
    public IStoreFactory StoreFactory { get; private set; }

    public IStoreModel? StoreModel => AppModel.Store;

    public bool IsReady => !CoordinatorRunner.IsBusyOrOpen;

    /// <summary>What the keys of the overlay's stored preferences begin with in this app.</summary>
    protected abstract string AppPrefsPrefix { get; }

    public virtual bool CanNavigateToAppOnboarding() => false;

    public virtual void NavigateToAppOnboarding() =>
        Log.Error("[StoreFacade] NavigateToAppOnboarding->Not implemented.", StoreContext.Store);

    public virtual void OpenAndGotoParentalLock(string? context, Action? passAction, Action? failAction, Action? cancelAction) =>
        Open<ParentalLockCoordinator>(context, gate =>
        {
            gate.PassAction = CloseThen(passAction);
            gate.FailAction = failAction is null ? null : CloseThen(failAction);
            gate.CancelAction = CloseThen(cancelAction);
        });

    public virtual void OpenAndGoToSocialShare(string? context, Action? closeAction, Action? successAction) =>
        Open<SocialShareCoordinator>(context, share =>
            (share.CloseAction, share.SuccessAction) = (CloseThen(closeAction), CloseThen(successAction)));

    public virtual void OpenAndGoToAccountSignIn(
        string? context, Action? backAction, Action? completeAction, Action? createAccountAction) =>
        Open<AccountSignInCoordinator>(context, signIn =>
        {
            signIn.BackAction = CloseThen(backAction);
            signIn.CompleteAction = CloseThen(completeAction);
            signIn.CreateAccountAction = createAccountAction;
        });

    /// <summary>Opens the form for a new account. The action for signing in, if given, runs with the overlay still open.</summary>
    public void OpenAndGoToAccountCreation(
        string? context, Action? backAction, Action? completeAction, Action? skipAction, Action? signInAction) =>
        Open<AccountCreationCoordinator>(context, creation =>
        {
            creation.BackAction = CloseThen(backAction);
            creation.CompleteAction = CloseThen(completeAction);
            creation.SkipAction = CloseThen(skipAction);
            creation.SignInAction = signInAction;
        });

    /// <summary>Shows whichever of the account's first screens is due; with none, the exit action runs.</summary>
    public virtual void OpenAndGoToOnBoarding(string? context, Action? exitAction, Action? completeAction) =>
        Open<OnboardingCoordinator>(null, onboarding =>
        {
            onboarding.Context = context;
            onboarding.ExitAction = CloseThen(exitAction);
            onboarding.CompleteAction = CloseThen(completeAction);
        });

    public virtual void OpenAndGoToAppUpdate(
        string? context, Action? impressionAction, Action? exitAction, Action? closeAction, bool showActivityIndicator) =>
        Open<AppUpdateCoordinator>(context, update =>
        {
            update.ImpressionAction = impressionAction;
            update.ExitAction = CloseThen(exitAction);
            update.CloseAction = CloseThen(closeAction);
            update.ShowActivityIndicator = showActivityIndicator;
        });

    public virtual void OpenAndGoToContactUs(string? context, Action? closeAction) =>
        Open<AccountContactUsCoordinator>(context, contact => contact.CloseAction = CloseThen(closeAction));

    public virtual void OpenAndGoToURL(string? context, string eventName, string? url, Action? closeAction = null) =>
        Open<ParentalLockCoordinator>(context, gate =>
        {
            gate.CancelAction = () => CloseIfNotBusy(closeAction);
            gate.PassAction = () =>
            {
                StoreAnalytics.TrackEvent(eventName, new() { ["Context"] = context });
                Browser.Open(url);
                CoordinatorRunner.CloseIfNotBusy();
            };
        });

    public virtual void CloseIfNotBusy(Action? closeAction = null)
    {
        if (closeAction is null) CoordinatorRunner.CloseIfNotBusy();
        else CoordinatorRunner.CloseIfNotBusy(closeAction, animateLastView: false);
    }

    /// <summary>The pattern of every entry: unless the overlay is in use, makes a flow, has it wired, and runs it.</summary>
    protected internal void Open<T>(string? context, Action<T> wire) where T : Coordinator
    {
        if (!IsReady) return;
        var coordinator = StoreFactory.CreateCoordinator<T>(context);
        wire(coordinator);
        CoordinatorRunner.RunNext(coordinator);
    }

    /// <summary>A callback that closes the overlay, and runs an action once that is done.</summary>
    protected internal Action CloseThen(Action? action, bool animateLastView = false) =>
        () => CoordinatorRunner.CloseIfNotBusy(action, animateLastView);

    /// <summary>Makes the app's model.</summary>
    protected abstract TModel CreateAppModel();

    /// <summary>Makes root, runner, factory and model, and registers them. It runs before a derived constructor's body.</summary>
    [MemberNotNull(nameof(AppModel), nameof(RootViewController), nameof(CoordinatorRunner), nameof(StoreFactory))]
    protected virtual void RegisterServices()
    {
        StoreServices.Register<IStoreFacade>(this);

        RootViewController = VantoStore.RootViewController.CreateInstance();
        RootViewController.OnApplicationPauseAction += OnApplicationPause;
        RootViewController.OnBackButtonPressedAction += OnBackButtonPressed;

        StoreServices.Register(CoordinatorRunner = new CoordinatorRunner(RootViewController)
        {
            OnStartedRunning = OnCoordinatorRunnerStarted,
            OnStoppedRunning = OnCoordinatorRunnerStopped,
            OnViewWillAppearAction = OnViewWillAppear,
            OnViewDidAppearAction = OnViewDidAppear,
            OnViewWillDisappearAction = OnViewWillDisappear,
            OnViewDidDisappearAction = OnViewDidDisappear,
        });
        StoreServices.Register(StoreFactory = new StoreFactory(RootViewController.CanvasRoot));

        AppModel = CreateAppModel();
        if (!AppModel.IsInitialized) AppModel.Init();
        StoreServices.Register(AppModel.Store);
        StoreServices.Register(AppModel);
    }

    /// <summary>Refreshes the account when the app comes back.</summary>
    protected virtual void OnApplicationPause(bool paused)
    {
        if (!paused) StoreModel?.Account.FetchData();
    }

    /// <summary>Hands the back key to the top view.</summary>
    protected virtual void OnBackButtonPressed() => (CoordinatorRunner as IEscapeButtonListener)?.OnEscapeButtonPressed();

    /// <summary>Pauses the content if the view asks for that.</summary>
    protected virtual void OnViewWillAppear(View view)
    {
        if (view.PauseBackgroundContent) SetContentPaused(true);
    }

    /// <summary>Runs when a view has come in.</summary>
    protected virtual void OnViewDidAppear(View view) { }

    /// <summary>Runs before a view goes out.</summary>
    protected virtual void OnViewWillDisappear(View view) { }

    /// <summary>Lifts the pause when the last view has gone, even if it was a view above that one which set it.</summary>
    protected virtual void OnViewDidDisappear(View view)
    {
        if (m_HasPausedContent && !CoordinatorRunner.IsOpen) SetContentPaused(false);
    }

    /// <summary>Stops the current scene, or lets it go on, if it can be paused.</summary>
    protected virtual void SetContentPaused(bool paused)
    {
        m_HasPausedContent = paused;
        (SceneNavigator.Existing?.CurrentSceneController as IPausableSceneController)?.IsPaused = paused;
    }

    private static void OnCoordinatorRunnerStarted() => ParentalLockCoordinator.HasPassedParentalLock = false;

    private static void OnCoordinatorRunnerStopped() => ParentalLockCoordinator.HasPassedParentalLock = false;
}
