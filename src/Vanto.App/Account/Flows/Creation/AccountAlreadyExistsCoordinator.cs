using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>The flow for an address that has an account: sign in, ask support, or go back.</summary>
public class AccountAlreadyExistsCoordinator : ChainingCoordinator
{
    /// <summary>What going back does, also from the message to support.</summary>
    public Action? BackAction { get; set; }

    /// <summary>What signing in does.</summary>
    public Action? SignInAction { get; set; }

    /// <summary>The address.</summary>
    public string? EmailAddress { get; set; }

    protected override IEnumerator RunImpl()
    {
        Open(CreateAccountAlreadyExistsViewLoader(
            Reporting("Back", OnBack), Reporting("Sign In", OnSignIn), Reporting("Contact Us", OnContactUs), EmailAddress));
        yield break;
    }

    /// <summary>The parent goes back.</summary>
    protected virtual void OnBack() => BackAction?.Invoke();

    /// <summary>The parent wants to sign in.</summary>
    protected virtual void OnSignIn() => SignInAction?.Invoke();

    /// <summary>The parent wants help.</summary>
    protected virtual void OnContactUs() => Run(CreateContactUsCoordinator(OnBack, ForceOpenView.Form, IssueType.AccountOrSubscription));

    /// <summary>The message.</summary>
    protected virtual IViewLoader? CreateAccountAlreadyExistsViewLoader(
        Action? backAction, Action? signInAction, Action? contactUsAction, string? emailAddress) =>
        LoaderOf<AccountAlreadyExistsView>(view =>
        {
            view.BackAction = backAction;
            view.PrimaryAction = signInAction;
            view.SecondaryAction = contactUsAction;
            view.AccountEmail = emailAddress;
        });

    private static Action Reporting(string action, Action next) => () =>
    {
        StoreAnalytics.TrackEvent("Account Exists Result", new() { ["Action"] = action });
        next();
    };
}
