namespace VantoStore;

/// <summary>What the two get-started flows share: from their own view through either way of signing in to the greeting.</summary>
/// <param name="signInContext">Tells the flows that sign in where they were opened from.</param>
public abstract class AccountWelcomeCoordinator(string signInContext) : ChainingCoordinator
{
    /// <summary>Runs at the end, with an account or without.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>What the sign-in form's link to a new account does; with none, that flow sees to it.</summary>
    protected virtual Action? CreateAccountAction(bool isDifferentAccount) => null;

    protected override IEnumerator RunImpl()
    {
        RunFirstView();
        yield break;
    }

    /// <summary>Opens the flow's own view, to which every way back leads.</summary>
    protected abstract void RunFirstView();

    /// <summary>The sign-in form was left backwards.</summary>
    protected virtual void OnSignInBack() => RunFirstView();

    /// <summary>The parent has signed in there.</summary>
    protected virtual void OnSignInComplete() => RunWelcomeBack();

    /// <summary>The question about the shared account was left backwards.</summary>
    protected virtual void OnSingleSignOnBack() => RunFirstView();

    /// <summary>The parent does not want that account.</summary>
    protected virtual void OnDifferentAccount() => Run(CreateAccountSignInCoordinator(
        "SSO Confirm Account", OnSignInBack, CreateAccountAction(isDifferentAccount: true), OnSignInComplete));

    /// <summary>The parent wants it, and its tokens become this app's.</summary>
    protected virtual void OnSingleSignOnComplete()
    {
        if (StoreServices.Get<IStoreModel>()?.Account is not { } account)
        {
            OnSingleSignOnBack();
            return;
        }

        // Taken once, the tokens are soon spent or given back: offering them again would sign nobody in.
        var shared = account.SingleSignOnStatus;
        account.SingleSignOnStatus = default;
        account.AccountReplaceTokens(shared.AccessToken, shared.RefreshToken);
        account.UserEmailAddress = shared.EmailAddress;
        CoordinatorRunner?.RunNext(FetchAndWelcome(account));
    }

    /// <summary>The flow is over, and no longer due.</summary>
    protected virtual void OnComplete()
    {
        Account.ShouldDisplayGetStarted = false;
        CompleteAction?.Invoke();
    }

    /// <summary>The sign-in flow.</summary>
    protected virtual AccountSignInCoordinator? CreateAccountSignInCoordinator(
        string context, Action? backAction, Action? createAccountAction, Action? completeAction) =>
        Create<AccountSignInCoordinator>(context, flow =>
        {
            flow.BackAction = backAction;
            flow.CreateAccountAction = createAccountAction;
            flow.CompleteAction = completeAction;
        });

    /// <summary>The flow that asks about the shared account.</summary>
    protected virtual AccountSingleSignOnConfirmationCoordinator? CreateSingleSignOnConfirmationCoordinator(
        string context, Action? backAction, Action? differentAccountAction, Action? continueAction) =>
        Create<AccountSingleSignOnConfirmationCoordinator>(context, flow =>
        {
            flow.BackAction = backAction;
            flow.DifferentAccountAction = differentAccountAction;
            flow.ContinueAction = continueAction;
        });

    /// <summary>The greeting.</summary>
    protected virtual IViewLoader? CreateWelcomeBackViewLoader(Action? primaryAction) =>
        LoaderOf<AccountWelcomeBackView>(view => view.PrimaryAction = primaryAction);

    /// <summary>Offers the shared account if there is one, and else the form.</summary>
    protected virtual void RunSignIn() => Run(Account.SingleSignOnStatus.IsValid
        ? CreateSingleSignOnConfirmationCoordinator(signInContext, OnSingleSignOnBack, OnDifferentAccount, OnSingleSignOnComplete)
        : CreateAccountSignInCoordinator(signInContext, OnSignInBack, CreateAccountAction(isDifferentAccount: false), OnSignInComplete));

    /// <summary>Opens the greeting.</summary>
    protected virtual void RunWelcomeBack() => Open(CreateWelcomeBackViewLoader(OnComplete));

    /// <summary>Reports what the parent chose.</summary>
    protected virtual void TrackResult(string action) => TrackWithAccountStatus("Account Get Started Result", action);

    /// <summary>An action that is reported before it runs.</summary>
    protected Action Reporting(string action, Action next) => () =>
    {
        TrackResult(action);
        next();
    };

    /// <summary>A task of the runner, or a slow reply could greet over whatever the parent chose meanwhile.</summary>
    private IEnumerator FetchAndWelcome(IAccountModel account)
    {
        yield return OpenAsTask(CreateActivityIndicator());
        yield return account.FetchDataAsync(() =>
        {
            // The tokens may not have been stored, or the service may have refused them since.
            if (account.IsUserSignedIn) RunWelcomeBack();
            else OnSingleSignOnBack();
        });
    }
}
