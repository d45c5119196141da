namespace VantoStore;

/// <summary>The welcome from which a parent, past the gate, makes an account or signs in.</summary>
public class AccountGetStartedCoordinator() : AccountWelcomeCoordinator(GetStarted)
{
    private const string GetStarted = "Get Started", SignIn = "Sign In";

    /// <summary>Whether both ways lead to the migration flow instead.</summary>
    public static bool EnableAccountMigration => StorePrefs.Available?.Account.EnableAccountMigration ?? false;

    protected override Action? CreateAccountAction(bool isDifferentAccount) =>
        isDifferentAccount || EnableAccountMigration ? RunMigrationOrAccountCreation : null;

    protected sealed override void RunFirstView() => RunGetStarted();

    /// <summary>The link was tapped.</summary>
    protected virtual void OnSignIn() =>
        RunParentalLock(SignIn, EnableAccountMigration ? RunMigrationOrAccountCreation : RunSignIn, null, RunGetStarted);

    /// <summary>The button was tapped.</summary>
    protected virtual void OnGetStarted() => RunParentalLock(GetStarted, RunMigrationOrAccountCreation, null, RunGetStarted);

    /// <summary>The migration was skipped.</summary>
    protected virtual void OnAccountMigrationSkip() => OnComplete();

    /// <summary>It was declined.</summary>
    protected virtual void OnAccountMigrationClose() => OnComplete();

    /// <summary>It ended with an account.</summary>
    protected virtual void OnAccountMigrationComplete() => OnComplete();

    /// <summary>The form for a new account was closed.</summary>
    protected virtual void OnAccountCreationClose() => OnComplete();

    /// <summary>Making one was skipped.</summary>
    protected virtual void OnAccountCreationSkip() => OnComplete();

    /// <summary>It ended with an account.</summary>
    protected virtual void OnAccountCreationComplete() => OnComplete();

    /// <summary>The welcome.</summary>
    protected virtual IViewLoader? CreateGetStartedView(Action? signInAction, Action? getStartedAction) =>
        LoaderOf<AccountGettingStartedView>(view => (view.SignInAction, view.GetStartedAction) = (signInAction, getStartedAction));

    /// <summary>The migration flow.</summary>
    protected virtual AccountMigrationCoordinator? CreateAccountMigrationCoordinator(
        Action? skipAction, Action? closeAction, Action? completeAction) => Create<AccountMigrationCoordinator>(null, flow =>
    {
        flow.SkipAction = skipAction;
        flow.CloseAction = closeAction;
        flow.CompleteAction = completeAction;
    });

    /// <summary>The creation flow.</summary>
    protected virtual AccountCreationCoordinator? CreateAccountCreationCoordinator(
        string context, Action? closeAction, Action? skipAction, Action? completeAction) =>
        Create<AccountCreationCoordinator>(context, flow =>
        {
            flow.CloseAction = closeAction;
            flow.SkipAction = skipAction;
            flow.CompleteAction = completeAction;
        });

    /// <summary>Opens the welcome.</summary>
    protected virtual void RunGetStarted() => Open(CreateGetStartedView(Reporting(SignIn, OnSignIn), Reporting(GetStarted, OnGetStarted)));

    /// <summary>Goes on to a new account, by the way that the settings choose.</summary>
    protected virtual void RunMigrationOrAccountCreation()
    {
        TrackResult(EnableAccountMigration ? "Migration" : "Create Account");
        Run(EnableAccountMigration
            ? CreateAccountMigrationCoordinator(OnAccountMigrationSkip, OnAccountMigrationClose, OnAccountMigrationComplete)
            : CreateAccountCreationCoordinator(GetStarted, OnAccountCreationClose, OnAccountCreationSkip, OnAccountCreationComplete));
    }
}
