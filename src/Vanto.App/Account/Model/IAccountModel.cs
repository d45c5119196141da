namespace VantoStore;

/// <summary>The parent's account, as the flows and the rest of the app see it.</summary>
public interface IAccountModel
{
    /// <summary>Whether a parent is signed in.</summary>
    bool IsUserSignedIn { get; }

    /// <summary>What came of trying another app's sign-in, in this run.</summary>
    AccountSingleSignOnDataCoordinator.Status SingleSignOnStatus { get; set; }

    /// <summary>Whether the screen that offers to get started is due.</summary>
    bool ShouldDisplayGetStarted { get; set; }

    /// <summary>Whether making an account was begun and not ended.</summary>
    bool IsAccountCreationInProgress { get; set; }

    /// <summary>Whether making one can no longer be skipped.</summary>
    bool IsAccountCreationForced { get; set; }

    /// <summary>How often it was skipped.</summary>
    int AccountCreationSkippedCount { get; set; }

    /// <summary>The account that the access token claims, unverified; null without one.</summary>
    string? AccountId { get; }

    /// <summary>The parent's e-mail address, if it is known.</summary>
    string? UserEmailAddress { get; set; }

    /// <summary>Raised after each refresh.</summary>
    Action? OnAccountDataUpdated { get; set; }

    /// <summary>The way to the service, with the tokens.</summary>
    IAccountWebServerConfig WebServerConfig { get; }

    /// <summary>Marks the model as ready.</summary>
    void Init();

    /// <summary>Refreshes what is known of the account.</summary>
    void FetchData(Action? onComplete = null);

    /// <summary>The same, as a routine for the caller to run.</summary>
    IEnumerator FetchDataAsync(Action? onComplete = null);

    /// <summary>Makes an account and signs in to it.</summary>
    IAccountCreationOperation AccountCreation(string? emailAddress, string? password);

    /// <summary>Has a link for a new password mailed.</summary>
    IAccountOperation AccountResetPassword(string? emailAddress);

    /// <summary>Writes to support.</summary>
    IAccountOperation AccountContactUs(string? senderEmail, string? issueType, string? name, string? notes);

    /// <summary>Signs in.</summary>
    IAccountSignInOperation AccountSignIn(string? emailAddress, string? password);

    /// <summary>Signs out.</summary>
    IAccountOperation AccountSignOut();

    /// <summary>Reads the profile anew.</summary>
    IAccountFetchInfoOperation AccountFetchProfile();

    /// <summary>Asks for the page on which the password is changed.</summary>
    IAccountChangePasswordOperation AccountChangePassword();

    /// <summary>Asks for the page on which the e-mail address is changed.</summary>
    IAccountChangeEmailOperation AccountChangeEmail();

    /// <summary>Whether any of the maker's apps has shared a sign-in, whatever product line is named.</summary>
    bool HasSharedToken(string? productLine);

    /// <summary>Signs in with tokens that were got elsewhere.</summary>
    void AccountReplaceTokens(string? accessToken, string? refreshToken);
}
