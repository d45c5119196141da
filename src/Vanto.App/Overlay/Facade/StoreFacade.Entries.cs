/*
 * Opens the overlay's flows for the app. An entry passes Open a callback that puts the app's
 * actions on a new coordinator, whose task then goes to the runner. While the runner has a task or
 * a view is open, Open returns at once, and the app gets no callback. Actions wrapped by CloseThen
 * run after the top view has been closed, while those handed over bare leave the overlay as it is.
 */
namespace VantoStore;

public abstract partial class StoreFacade<TModel>
{
    /// <summary>
    /// Goes with NavigateToAppOnboarding, which only logs an error here: an app that overrides one
    /// needs to override the other.
    /// </summary>
    public virtual bool CanNavigateToAppOnboarding() => false;

    public virtual void NavigateToAppOnboarding() =>
        Log.Error("[StoreFacade] NavigateToAppOnboarding->Not implemented.", StoreContext.Store);

    public virtual void OpenAndGotoParentalLock(string? context, Action? passAction, Action? failAction, Action? cancelAction) =>
        Open<ParentalLockCoordinator>(context, gate =>
        {
            gate.PassAction = CloseThen(passAction);
            // CloseThen returns a callback even for null, so a missing fail action has to be kept
            // as null here, or the flow would be given one that closes the view.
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
            // Not wrapped, so the sign-in view is still open when this runs, and a call to Open
            // from within it would return at once.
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
            // The factory was given null, so the context is set here, before the flow's first step
            // can read it.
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
            // Only the cancel path runs closeAction; a pass closes with no action of its own.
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
        // Without an action the plain overload is called, which leaves an action that the runner
        // already holds in place; passing null on would clear it.
        if (closeAction is null) CoordinatorRunner.CloseIfNotBusy();
        else CoordinatorRunner.CloseIfNotBusy(closeAction, animateLastView: false);
    }

    /// <summary>The pattern of every entry: unless the overlay is in use, makes a flow, has it wired, and runs it.</summary>
    protected internal void Open<T>(string? context, Action<T> wire) where T : Coordinator
    {
        if (!IsReady) return;
        var coordinator = StoreFactory.CreateCoordinator<T>(context);
        // Must come before RunNext, so that the first step finds its callbacks. The task was made
        // in the coordinator's constructor, but an iterator's body does not start until the runner
        // advances it.
        wire(coordinator);
        CoordinatorRunner.RunNext(coordinator);
    }

    /// <summary>A callback that closes the overlay, and runs an action once that is done.</summary>
    protected internal Action CloseThen(Action? action, bool animateLastView = false) =>
        () => CoordinatorRunner.CloseIfNotBusy(action, animateLastView);
}
