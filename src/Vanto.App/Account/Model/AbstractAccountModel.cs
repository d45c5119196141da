/*
 * Keeps the account's flags and address in the preferences, and works out from the access token
 * who is signed in. The public operation methods hand over to abstract Create methods, so a
 * subclass decides what is run, and the caller waits for what it gets. A refresh goes from
 * FetchData through FetchDataAsync to the kept profile reading, stores its address if the same
 * account is still signed in, and then tells the listeners. The address is stored beside the ID of
 * its account, so that it is hidden once another account's token is in place.
 */
using VantoStore.Accounts.Utils;

namespace VantoStore;

/// <summary>The account's stored flags and its refresh, whoever makes the operations.</summary>
/// <param name="webServerConfig">The way to the service.</param>
public abstract class AbstractAccountModel(IAccountWebServerConfig webServerConfig) : IAccountModel
{
    private IAccountFetchInfoOperation? m_AccountFetchProfileOperation;
    /// <summary>
    /// The access token that was current when the kept reading was made. A different one now means
    /// that the reading may describe somebody else.
    /// </summary>
    private string? m_ProfileToken;

    /// <summary>Whether <see cref="Init"/> was called.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>
    /// Only the presence of a token counts: one that the service would refuse still means signed in
    /// until it is cleared.
    /// </summary>
    public virtual bool IsUserSignedIn => !string.IsNullOrEmpty(WebServerConfig.AccessToken);

    /// <summary>
    /// Lives in memory only. Status is a struct, so a reader gets a copy, and changing one field
    /// means assigning a whole new value.
    /// </summary>
    public AccountSingleSignOnDataCoordinator.Status SingleSignOnStatus { get; set; }

    public virtual bool ShouldDisplayGetStarted
    {
        // The key is made from the property's name, so renaming the property loses the stored
        // value. Any number but 0 reads as true.
        get => Preferences.GetInt(KeyOf(nameof(ShouldDisplayGetStarted))) != 0;
        set => Preferences.SetInt(KeyOf(nameof(ShouldDisplayGetStarted)), value ? 1 : 0);
    }

    public virtual bool IsAccountCreationInProgress
    {
        get => Preferences.GetInt(KeyOf(nameof(IsAccountCreationInProgress))) != 0;
        set => Preferences.SetInt(KeyOf(nameof(IsAccountCreationInProgress)), value ? 1 : 0);
    }

    public virtual bool IsAccountCreationForced
    {
        get => Preferences.GetInt(KeyOf(nameof(IsAccountCreationForced))) != 0;
        set => Preferences.SetInt(KeyOf(nameof(IsAccountCreationForced)), value ? 1 : 0);
    }

    public virtual int AccountCreationSkippedCount
    {
        get => Preferences.GetInt(KeyOf(nameof(AccountCreationSkippedCount)));
        set => Preferences.SetInt(KeyOf(nameof(AccountCreationSkippedCount)), value);
    }

    /// <summary>
    /// Read from the token each time and not stored, so it follows a sign-in at once. It can be
    /// null, which IsAddressOfAnother takes as no proof of another owner.
    /// </summary>
    public virtual string? AccountId => JsonWebTokenUtil.GetAccountId(WebServerConfig.AccessToken);

    public virtual string? UserEmailAddress
    {
        // An address stored for account A reads as null once a token of account B is in place,
        // until B's own address is set. If no owner was stored, the address is returned.
        get => Preferences.GetText(KeyOf("EmailAddress")) is [_, ..] address && !IsAddressOfAnother ? address : null;
        set
        {
            if (string.IsNullOrEmpty(value)) Preferences.Delete(KeyOf("EmailAddress"));
            else Preferences.SetText(KeyOf("EmailAddress"), value);
            // The owner is whoever the current token names, so new tokens must be in place before
            // the address is set. In the other order the new address would be filed under the
            // previous account and then hidden.
            Preferences.SetText(KeyOf("EmailAddressAccount"), AccountId);

            // At once, as the tokens are: after a crash, support would hear of whoever was signed in before.
            Preferences.Save();
        }
    }

    /// <summary>
    /// A plain delegate and not an event, so listeners must join with += because = would drop the
    /// others.
    /// </summary>
    public Action? OnAccountDataUpdated { get; set; }

    public virtual IAccountWebServerConfig WebServerConfig => webServerConfig;

    /// <summary>The last reading of the profile, or a new one if that is stale or was made with other tokens.</summary>
    public IAccountFetchInfoOperation AccountFetchProfileOperation
    {
        get
        {
            // Read once, so that the token compared is also the token remembered.
            var token = WebServerConfig.AccessToken;
            // Callers share one operation while it is fresh and the token is unchanged. If the
            // token goes from X to null and then to Y, a reading made under X is not returned for
            // Y.
            if (m_AccountFetchProfileOperation is { HasExpiredData: false } kept && token == m_ProfileToken) return kept;
            m_ProfileToken = token;
            return m_AccountFetchProfileOperation = CreateAccountFetchProfileOperation();
        }
    }

    /// <summary>Whether there is a reading of the profile, and it is stale.</summary>
    public bool HasExpiredData => m_AccountFetchProfileOperation?.HasExpiredData ?? false;

    /// <summary>Whether the address was stored for an account that is not this one.</summary>
    /// <remarks>A sign-in that is answered after its form has given up brings tokens, but no address.</remarks>
    private bool IsAddressOfAnother =>
        AccountId is { } account && Preferences.GetText(KeyOf("EmailAddressAccount")) is [_, ..] owner && owner != account;

    public void Init() => IsInitialized = true;

    /// <summary>
    /// Starts the refresh as a task of its own, so the caller learns of its end through onComplete.
    /// </summary>
    public void FetchData(Action? onComplete = null) => StoreTaskRunner.Start(FetchDataAsync(onComplete));

    public IEnumerator FetchDataAsync(Action? onComplete = null)
    {
        // With nobody signed in there is nothing to ask, but the listeners and onComplete still
        // run.
        if (!string.IsNullOrEmpty(WebServerConfig.AccessToken))
        {
            Log.Info("[AbstractAccountModel] Fetching Profile...", StoreContext.Store);
            // Both are taken before the wait, because afterwards either property may already speak
            // for another account.
            var (profile, asked) = (AccountFetchProfileOperation, AccountId);
            yield return profile;
            Log.Info($"[AbstractAccountModel] Fetch Profile ended with state = {profile.State}", StoreContext.Store);

            // Another parent may have signed in meanwhile, also in another window.
            Preferences.Refresh();
            // If A was asked for and B has signed in, the IDs differ and A's address is dropped.
            // IsUserSignedIn is needed as well: with a token that yields no ID, null would equal
            // null even after a sign-out.
            var isStillTheirs = IsUserSignedIn && AccountId == asked;
            if (isStillTheirs && profile is { State: AccountOperationState.Complete, EmailAddress: [_, ..] address })
                UserEmailAddress = address;
        }

        // Reached after a failed fetch too, so neither call promises new data. The address is
        // stored by now, so listeners can read it.
        Guarded.Run(OnAccountDataUpdated);
        onComplete?.Invoke();
    }

    public IAccountCreationOperation AccountCreation(string? emailAddress, string? password) =>
        CreateAccountCreationOperation(emailAddress, password);

    public IAccountOperation AccountResetPassword(string? emailAddress) => CreateAccountResetPasswordOperation(emailAddress);

    public IAccountOperation AccountContactUs(string? senderEmail, string? issueType, string? name, string? notes) =>
        CreateAccountContactUsOperation(senderEmail, issueType, name, notes);

    public IAccountSignInOperation AccountSignIn(string? emailAddress, string? password) =>
        CreateAccountSignInOperation(emailAddress, password);

    public IAccountOperation AccountSignOut() => CreateAccountSignOutOperation();

    /// <summary>
    /// Makes a new operation each time, past the kept one, so it changes neither
    /// AccountFetchProfileOperation nor HasExpiredData.
    /// </summary>
    public IAccountFetchInfoOperation AccountFetchProfile() => CreateAccountFetchProfileOperation();

    public IAccountChangePasswordOperation AccountChangePassword() => CreateAccountChangePasswordOperation();

    public IAccountChangeEmailOperation AccountChangeEmail() => CreateAccountChangeEmailOperation();

    public virtual bool HasSharedToken(string? productLine) => !string.IsNullOrEmpty(SharedKeychainUtil.ReadAccountToken(null));

    public void AccountReplaceTokens(string? accessToken, string? refreshToken) => ReplaceTokens(accessToken, refreshToken);

    /// <summary>
    /// An override that writes a new access token need not reset anything here, as the account ID
    /// and the kept profile are checked against the token when read.
    /// </summary>
    protected abstract void ReplaceTokens(string? accessToken, string? refreshToken);

    protected abstract IAccountCreationOperation CreateAccountCreationOperation(string? emailAddress, string? password);

    protected abstract IAccountOperation CreateAccountResetPasswordOperation(string? emailAddress);

    protected abstract IAccountOperation CreateAccountContactUsOperation(
        string? senderEmail, string? issueType, string? name, string? notes);

    protected abstract IAccountSignInOperation CreateAccountSignInOperation(string? emailAddress, string? password);

    protected abstract IAccountOperation CreateAccountSignOutOperation();

    /// <summary>
    /// The result may be kept and handed to several callers, until it reports expired data or the
    /// token changes.
    /// </summary>
    protected abstract IAccountFetchInfoOperation CreateAccountFetchProfileOperation();

    protected abstract IAccountChangePasswordOperation CreateAccountChangePasswordOperation();

    protected abstract IAccountChangeEmailOperation CreateAccountChangeEmailOperation();

    /// <summary>
    /// The doubled braces come out as a literal {0}, so "EmailAddress" gives
    /// "{0}.Store.IAccountModel.EmailAddress" for AppendAppPrefsPrefix to work on. Changing this
    /// text would cut the app off from the values already stored.
    /// </summary>
    private static string KeyOf(string name) => AppPrefsUtil.AppendAppPrefsPrefix($"{{0}}.Store.IAccountModel.{name}");
}
