namespace VantoStore;

/// <summary>Where the app finds its overlay.</summary>
public static class StandaloneStore
{
    private static readonly PerRun<Func<IStandaloneStoreFacade>?> s_CreateFacadeFunc = new();
    private static readonly PerRun<IStandaloneStoreFacade?> s_Facade = new();

    /// <summary>Makes the facade; the shell installs it at start-up.</summary>
    public static ref Func<IStandaloneStoreFacade>? CreateFacadeFunc => ref s_CreateFacadeFunc.Value;

    /// <summary>The facade, whose first use builds the whole overlay; null while nothing is installed to make it.</summary>
    public static IStandaloneStoreFacade? Facade => s_Facade.Value ??= CreateFacadeFunc?.Invoke();

    /// <summary>Whether a flow runs or a view is open, and the back key is the overlay's. Asking builds nothing.</summary>
    public static bool IsOverlayOpen => s_Facade.Value is { IsReady: false };

    /// <summary>How the title view answers a tap on Continue.</summary>
    public interface IViewAnimation
    {
        /// <summary>Starts the animation, in place of an earlier run.</summary>
        void OnRunAnimation(Action? onCompleteCallback);

        /// <summary>The animation as a task.</summary>
        IEnumerator RunAnimation(Action? onCompleteCallback);
    }

    /// <summary>The flow of the title overlay: Continue leads into the game, the two links through a gate and back to the title.</summary>
    public class OnboardingCoordinator : Coordinator
    {
        /// <summary>The context of the gates that this flow opens.</summary>
        public const string OnboardingContext = "Onboarding";

        /// <summary>Closes the overlay and then moves on.</summary>
        public Action? CloseAction { get; set; }

        /// <summary>The object of whoever opened the title.</summary>
        public SceneObject? RootSceneObject { get; set; }

        /// <summary>Whether Continue has been tapped.</summary>
        public bool IsMenuClosing { get; private set; }

        /// <summary>The link behind For Parents.</summary>
        public string ForParentsAppUrl => StandaloneStorePrefs.Instance?.ForParentsURL ?? "";

        /// <summary>The link behind Privacy Policy.</summary>
        public string PrivacyPolicyUrl => StandaloneStorePrefs.Instance?.PrivacyPolicyURL ?? "";

        /// <summary>The event that tells what was chosen on the title.</summary>
        public string TitleScreenResultEventName => StoreAnalytics.TitleScreenResult;

        protected override IEnumerator RunImpl()
        {
            RunTitle();
            yield break;
        }

        /// <summary>Runs when the gate before For Parents is passed.</summary>
        protected virtual void OpenForParents() => OpenLink(StoreAnalytics.ForParentsOpened, ForParentsAppUrl);

        /// <summary>Runs when the gate before Privacy Policy is passed.</summary>
        protected virtual void OpenPrivacyPolicy() => OpenLink(StoreAnalytics.PrivacyPolicyOpened, PrivacyPolicyUrl);

        private void RunTitle()
        {
            ParentalLockCoordinator.HasPassedParentalLock = false;
            IsMenuClosing = false;
            StoreAnalytics.TrackEvent(StoreAnalytics.TitleScreenImpression);
            ShowView<TitleView>(view =>
            {
                view.ContinueAction = OnContinue;
                view.ForParentsAction = RunForParentsParentalLock;
                view.PrivacyPolicyAction = RunPrivacyPolicyParentalLock;
            });
        }

        private void OnContinue()
        {
            TrackResult("Play");
            CloseAction?.Invoke();
            IsMenuClosing = true;
        }

        private void RunForParentsParentalLock() => RunParentalLock(OpenForParents);

        private void RunPrivacyPolicyParentalLock()
        {
            TrackResult("Privacy Policy");
            RunParentalLock(OpenPrivacyPolicy);
        }

        private void RunParentalLock(Action passAction)
        {
            if (StoreFactory?.CreateCoordinator<ParentalLockCoordinator>(OnboardingContext) is not { } gate) return;
            gate.PassAction = passAction;
            gate.CancelAction = RunTitle;
            CoordinatorRunner?.RunNext(gate);
        }

        private void OpenLink(string eventName, string url)
        {
            StoreAnalytics.TrackEvent(eventName);
            Browser.Open(url);
            RunTitle();
        }

        private void TrackResult(string action) => StoreAnalytics.TrackEvent(TitleScreenResultEventName, new() { ["Action"] = action });
    }
}
