using System.Diagnostics.CodeAnalysis;
using VantoNavigation;

namespace VantoStore;

/// <summary>Builds the overlay and ties it to the app: the back key, resuming, and pausing the scene under a view.</summary>
/// <typeparam name="TModel">The interface of the app's model.</typeparam>
public abstract partial class StoreFacade<TModel> : IStoreFacade where TModel : class, IAppModel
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
