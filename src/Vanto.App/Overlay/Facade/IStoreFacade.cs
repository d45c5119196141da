namespace VantoStore;

/// <summary>
/// Opens the flows of the overlay. An entry does nothing, and never calls back, unless <see cref="IsReady"/>;
/// a callback runs when the overlay has closed. The context tells analytics where the flow was opened from.
/// </summary>
public interface IStoreFacade
{
    /// <summary>The data that the flows share.</summary>
    IStoreModel? StoreModel { get; }

    /// <summary>Whether no flow runs and no view is open.</summary>
    bool IsReady { get; }

    /// <summary>Whether the app has an introduction of its own to go to.</summary>
    bool CanNavigateToAppOnboarding();

    /// <summary>Goes to that introduction.</summary>
    void NavigateToAppOnboarding();

    /// <summary>Opens the parental gate. Without a fail action, a wrong answer leaves it open for another try.</summary>
    void OpenAndGotoParentalLock(string? context, Action? passAction, Action? failAction, Action? cancelAction);

    /// <summary>Invites a parent to share a link to the app, behind the parental gate.</summary>
    void OpenAndGoToSocialShare(string? context, Action? closeAction, Action? successAction);

    /// <summary>Opens the form for signing in. The action for a new account, if given, runs with the overlay still open.</summary>
    void OpenAndGoToAccountSignIn(string? context, Action? backAction, Action? completeAction, Action? createAccountAction);

    /// <summary>Tells of a newer version, if there is one that was not told of yet; if not, the exit action runs.</summary>
    void OpenAndGoToAppUpdate(
        string? context, Action? impressionAction, Action? exitAction, Action? closeAction, bool showActivityIndicator);

    /// <summary>Lets a parent write to support.</summary>
    void OpenAndGoToContactUs(string? context, Action? closeAction);

    /// <summary>Opens an http or https link behind the parental gate; the close action runs only if the gate is not passed.</summary>
    void OpenAndGoToURL(string? context, string eventName, string? url, Action? closeAction = null);

    /// <summary>Takes the top view down, after the task that runs.</summary>
    void CloseIfNotBusy(Action? closeAction = null);
}
