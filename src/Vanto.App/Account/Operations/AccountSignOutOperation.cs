using VantoStore.Accounts.Utils;

namespace VantoStore;

/// <summary>Signs out. Whatever the service answers, and also if it does not, the account's tokens are gone afterwards.</summary>
public sealed class AccountSignOutOperation : AccountOperation
{
    private static readonly PerRun<int> s_Count = new();

    private readonly string? m_AccountId;
    private bool m_HasForgotten;

    /// <summary>Starts the request.</summary>
    public AccountSignOutOperation(IAccountWebServerConfig? webServerConfig) : base(webServerConfig)
    {
        s_Count.Value++;
        m_AccountId = JsonWebTokenUtil.GetAccountId(webServerConfig?.AccessToken);
        if (HasSuccessor())
        {
            m_HasForgotten = true;
            End(AccountOperationError.None);
            return;
        }

        if (webServerConfig is not null && TryStart(Run())) return;

        var reason = webServerConfig is null ? "WebServerConfig is null" : "Could not start coroutine";
        Log.Info($"[AccountSignOutOperation][Error] {reason}", StoreContext.Store);
        End(AccountOperationError.Unknown);
        Forget();
    }

    /// <summary>The sign-outs of this run: a sign-in that was asked for before one and is answered after it brings no tokens.</summary>
    internal static int Count => s_Count.Value;

    public override void Cancel()
    {
        base.Cancel();
        Forget();
    }

    /// <summary>Takes over what other windows have saved, and tells whether another parent has signed in there, who stays.</summary>
    private bool HasSuccessor()
    {
        Preferences.Refresh();
        return JsonWebTokenUtil.GetAccountId(WebServerConfig?.AccessToken) is { } stored && stored != m_AccountId;
    }

    private IEnumerator Run()
    {
        RequestUrl = $"{Config.AccountApiServerUrl}/auth/logout";
        if (Connectivity.Reachability != Reachability.None) yield return LogOut();
        if (Error == AccountOperationError.AuthorizationFailed && KeepWaiting)
        {
            Config.FetchToken();
            while (Config.IsFetchingToken) yield return null;
            if (KeepWaiting && !string.IsNullOrEmpty(Config.AccessToken) && !HasSuccessor()) yield return LogOut();
        }

        End(Error);
        Forget();
    }

    private IEnumerator LogOut()
    {
        var request = CreateRequest("POST", "/auth/logout", AccountWebServerConfig.AuthorizationType.Bearer);
        yield return Exchange(request);
        Error = ErrorOf(request);
    }

    /// <summary>Only once: a reply that comes after the time-out must not sign out whoever has signed in since.</summary>
    private void Forget()
    {
        if (m_HasForgotten || WebServerConfig is not { } config) return;
        m_HasForgotten = true;
        if (HasSuccessor()) return;
        (config.AccessToken, config.RefreshToken) = (null, null);
    }
}
