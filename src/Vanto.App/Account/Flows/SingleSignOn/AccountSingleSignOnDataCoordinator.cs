namespace VantoStore;

/// <summary>Tries the sign-in that another of the maker's apps has shared. It shows nothing, and signs nobody in.</summary>
public class AccountSingleSignOnDataCoordinator : Coordinator
{
    private Status m_AccountStatus;

    /// <summary>The product line whose shared token is tried.</summary>
    public string? ProductLine { get; set; }

    /// <summary>Who this app is to the service.</summary>
    public string? ClientId { get; set; }

    /// <summary>Gets the result, if the service answered both requests.</summary>
    public Action<Status>? CompleteAction { get; set; }

    /// <summary>Runs if not, or if there was nothing to try.</summary>
    public Action? ErrorAction { get; set; }

    protected override IEnumerator RunImpl()
    {
        if (Prepare() is not { } config)
        {
            ErrorAction?.Invoke();
            yield break;
        }

        Tell("Calling Single Sign On");
        var trade = new AccountSingleSignOnOperation(config);
        yield return trade;
        if (!HasCompleted("Single Sign On call", trade)) yield break;

        Tell("Fetching Profile...");
        var profile = new AccountFetchInfoOperation(config);
        yield return profile;
        if (!HasCompleted("Fetch Profile", profile)) yield break;

        m_AccountStatus.EmailAddress = profile.EmailAddress;
        m_AccountStatus.AccessToken = config.AccessToken;
        m_AccountStatus.RefreshToken = config.RefreshToken;
        m_AccountStatus.IsValid = m_AccountStatus is { EmailAddress: [_, ..], AccessToken: [_, ..], RefreshToken: [_, ..] };
        CompleteAction?.Invoke(m_AccountStatus);
    }

    private static void Tell(string message) => Log.Info($"[AccountSingleSignOnDataCoordinator] {message}", StoreContext.Store);

    private SingleSignOnWebServerConfig? Prepare()
    {
        if (string.IsNullOrEmpty(ProductLine) || string.IsNullOrEmpty(ClientId)) return null;
        var config = new SingleSignOnWebServerConfig(ProductLine, ClientId);
        if (StoreModel?.Account.WebServerConfig.RefreshToken is [_, ..]) Tell("We have a refresh token - don't do SSO");
        else if (string.IsNullOrEmpty(config.SharedToken)) Tell("Shared token does not exist - don't do SSO");
        else return config;
        return null;
    }

    /// <summary>Logs how a request ended, and ends the flow unless that was well.</summary>
    private bool HasCompleted(string request, IAccountOperation operation)
    {
        Tell($"{request} ended with state = {operation.State}");
        if (operation.State == AccountOperationState.Complete) return true;
        ErrorAction?.Invoke();
        return false;
    }

    /// <summary>What came of it. No record, whose text form would put the tokens into a log.</summary>
    public struct Status
    {
        /// <summary>Whether all of the rest is there.</summary>
        public bool IsValid;

        /// <summary>The account's e-mail address.</summary>
        public string? EmailAddress;

        /// <summary>The access token that was issued.</summary>
        public string? AccessToken;

        /// <summary>The refresh token that was issued.</summary>
        public string? RefreshToken;
    }
}
