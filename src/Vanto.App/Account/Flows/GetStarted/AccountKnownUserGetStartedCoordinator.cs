namespace VantoStore;

/// <summary>The welcome for a parent who has an account: past the gate, sign in or skip.</summary>
public class AccountKnownUserGetStartedCoordinator() : AccountWelcomeCoordinator("Get Started - Known User")
{
    private const string SignIn = "Sign In - Known User", Skip = "Skip - Known User";

    protected sealed override void RunFirstView() => RunKnownUserGetStarted();

    /// <summary>The button was tapped.</summary>
    protected virtual void OnSignIn() => RunParentalLock(SignIn, RunSignIn, null, RunKnownUserGetStarted);

    /// <summary>The link was tapped.</summary>
    protected virtual void OnSkip() => RunParentalLock(Skip, OnComplete, null, RunKnownUserGetStarted);

    /// <summary>The welcome.</summary>
    protected virtual IViewLoader? CreateKnownUserGetStartedView(Action? signInAction, Action? skipAction) =>
        LoaderOf<AccountKnownUserGettingStartedView>(view => (view.GetStartedAction, view.SignInAction) = (signInAction, skipAction));

    /// <summary>Opens the welcome.</summary>
    protected virtual void RunKnownUserGetStarted() =>
        Open(CreateKnownUserGetStartedView(Reporting(SignIn, OnSignIn), Reporting(Skip, OnSkip)));
}
