namespace VantoStore;

/// <summary>What signing in and making an account share: an address and a password that outlive the form, and the ways to fail.</summary>
public abstract class AccountCredentialsCoordinator : ChainingCoordinator, IAccountFormResult
{
    private int m_TroubleConnectingErrorsCount;

    /// <summary>What going back from the form does; without it the form has no back button.</summary>
    public Action? BackAction { get; set; }

    /// <summary>What closing the form does; without it the form has no close button.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Runs when the parent is signed in.</summary>
    public Action? CompleteAction { get; set; }

    /// <summary>The address last typed, which fills the form when it opens.</summary>
    public virtual string? EmailAddress { get; set; }

    /// <summary>The password last typed, which a retry sends again.</summary>
    public virtual string? Password { get; set; }

    public abstract bool IsPolicyAndTermsChecked { get; set; }

    /// <summary>The limits and links, which have defaults in an app without settings.</summary>
    protected static StoreAccountPrefs Prefs => StorePrefs.Available?.Account ?? new();

    /// <summary>Keeps what a form, or a flow opened from here, holds.</summary>
    public void CollectAccountFormResult(IAccountFormResult result)
    {
        EmailAddress = result.EmailAddress;
        Password = result.Password;
        IsPolicyAndTermsChecked = result.IsPolicyAndTermsChecked;
    }

    /// <summary>The parent is signed in.</summary>
    protected virtual void OnSuccess() => CompleteAction?.Invoke();

    /// <summary>An action that first keeps what its source holds; none for none, so that its button stays hidden.</summary>
    protected Action? Collecting(IAccountFormResult source, Action? action) => action is null ? null : () =>
    {
        CollectAccountFormResult(source);
        action();
    };

    /// <summary>Counts a failed connection. At a positive limit it says so, and starts over.</summary>
    protected bool CountsUpTo(int limit)
    {
        if (++m_TroubleConnectingErrorsCount < limit || limit <= 0) return false;
        m_TroubleConnectingErrorsCount = 0;
        return true;
    }

    /// <summary>Shows what the service said about the input.</summary>
    protected void ShowServerMessage(string message, Action back) => ShowView<WebErrorView>(view =>
    {
        view.BackAction = view.CloseAction = back;
        view.ErrorMessageText = message;
    });

    /// <summary>Ends a request that signed the parent in.</summary>
    protected void Succeed(string eventName, string emailAddress)
    {
        Account.IsAccountCreationInProgress = false;
        Account.UserEmailAddress = emailAddress;
        Track(eventName, "Success");
        OnSuccess();
    }

    /// <summary>Reports an outcome with the flow's context.</summary>
    protected void Track(string eventName, string action) =>
        StoreAnalytics.TrackEvent(eventName, new() { ["Context"] = Context, ["Action"] = action });

    /// <summary>Reports that there was no network to send the request over.</summary>
    protected void TrackNoInternet(string eventName) =>
        StoreAnalytics.TrackEvent(eventName, new() { ["Context"] = Context, ["Action"] = "ErrorScreen", ["Error"] = NoInternet });

    /// <summary>Reports a failed request, with the service's reason for refusing it.</summary>
    protected void TrackFailure(string eventName, IAccountOperation operation, Enum reason)
    {
        var properties = new Dictionary<string, object?>
        {
            ["Context"] = Context,
            ["Action"] = "ErrorScreen",
            ["Error"] = operation.Error.ToString(),
            ["Request Error"] = reason.ToString(),
        };
        StoreAnalytics.TrackEvent(eventName, WithRequest(properties, operation));
    }
}
