namespace VantoStore;

/// <summary>What all calls of the account service share: their state, the limit of 30 seconds, and their log lines.</summary>
/// <param name="webServerConfig">The way to the service.</param>
public abstract class AccountOperation(IAccountWebServerConfig? webServerConfig) : IAccountOperation
{
    private static readonly TimeSpan s_Limit = TimeSpan.FromSeconds(30);

    public AccountOperationError Error { get; protected set; }

    public AccountOperationState State { get; protected set; }

    public DateTime ExpiresAt { get; protected set; }

    public bool HasExpiredData => State switch
    {
        AccountOperationState.Running or AccountOperationState.Complete => ExpiresAt > default(DateTime) && ExpiresAt < Now,
        _ => State == AccountOperationState.Error,
    };

    public string? RequestUrl { get; protected set; }

    public long RequestResponseCode { get; protected set; }

    public string? RequestResult { get; protected set; }

    public bool KeepWaiting => State == AccountOperationState.Running;

    /// <summary>The way to the service, if one was given.</summary>
    protected IAccountWebServerConfig? WebServerConfig => webServerConfig;

    /// <summary>The same, for a request that is under way.</summary>
    protected IAccountWebServerConfig Config => webServerConfig ?? throw new InvalidOperationException("There is no configuration.");

    /// <summary>The <see cref="RequestUrl"/> as the log may show it.</summary>
    protected string LoggedUrl => AccountLog.WithoutQuery(RequestUrl);

    /// <summary>Whether the text of a successful reply may hold tokens, codes or credentials.</summary>
    protected virtual bool HasSecretReply => false;

    /// <summary>Whether a password is sent, which a refusal may quote in ways that no search would find.</summary>
    protected virtual bool SendsPassword => false;

    private static DateTime Now => Host.Current?.UtcNow ?? DateTime.UtcNow;

    /// <summary>Until when an operation that enters a state now will count.</summary>
    public static DateTime GetExpiresAt(AccountOperationState state) => state switch
    {
        AccountOperationState.Running => Now + s_Limit,
        AccountOperationState.Complete => Now.AddMinutes(10),
        _ => default,
    };

    /// <summary>Waits until something is over, for 30 real seconds at most: the calendar may be set back meanwhile.</summary>
    internal static IEnumerator WaitWithinLimit(Func<bool> isOver)
    {
        var start = Host.Current?.Elapsed;
        while (!isOver() && Host.Current?.Elapsed - start <= s_Limit) yield return null;
    }

    public virtual void Cancel()
    {
        if (State != AccountOperationState.Running) return;
        Log.Warning("[[WebService]  Cancelled state set", StoreContext.Store);
        End(AccountOperationError.Cancelled);
    }

    /// <summary>Logs what is sent. The caller masks passwords and tokens.</summary>
    public void LogRequestData(string data) => Log.Info(
        $"[WebService] Request {State} ({LoggedUrl}) :\n  sending data = {WebExcerpt.ForLog(data)}.", StoreContext.Store);

    /// <summary>Logs how things stand.</summary>
    public void LogState()
    {
        var head = $"[WebService] Request {State} ({LoggedUrl})";
        var reply = $"\n  response code = {RequestResponseCode}.\n  received data = {RequestResult}.";
        if (State == AccountOperationState.Error) Log.Warning($"{head} :\n  error = {Error}. {reply}", StoreContext.Store);
        else Log.Info(RequestResponseCode < 1 && string.IsNullOrEmpty(RequestResult) ? head : $"{head} :{reply}", StoreContext.Store);
    }

    /// <summary>Starts the task that sends the request.</summary>
    protected virtual void RunOperation(IEnumerator task)
    {
        if (TryStart(task)) return;
        Log.Warning("[WebService] Could not start coroutine", StoreContext.Store);
        End(AccountOperationError.Unknown);
    }

    /// <summary>Starts a task and the watch on its time; false if the game is ending.</summary>
    protected bool TryStart(IEnumerator task)
    {
        if (WebServiceTaskRunner.Instance is not { } runner) return false;
        State = AccountOperationState.Running;
        ExpiresAt = GetExpiresAt(State);
        runner.StartRoutine(task);
        runner.StartRoutine(Watch());
        return true;
    }

    /// <summary>A request for a path of the service, which becomes the <see cref="RequestUrl"/>.</summary>
    protected WebCall CreateRequest(string method, string path, AccountWebServerConfig.AuthorizationType type) =>
        AccountWebServerConfig.CreateRequest(
            RequestUrl = Config.AccountApiServerUrl + path,
            method,
            type,
            type == AccountWebServerConfig.AuthorizationType.Basic ? Config.BasicAuthorizationToken : Config.AccessToken);

    /// <summary>Sends a request, notes its reply and lets it go. The reply can still be read from it afterwards.</summary>
    /// <param name="request">The request.</param>
    /// <param name="token">A token in its body, if there is one.</param>
    protected IEnumerator Exchange(WebCall request, string? token = null)
    {
        // Those of this moment: a sign-out or a refresh may have replaced them when the reply comes.
        var basic = Config.BasicAuthorizationToken;
        string?[] secrets = [token, Config.AccessToken, Config.RefreshToken, basic, AccountLog.Decode(basic)];
        using (request) yield return request.Send();
        RequestResponseCode = request.StatusCode;
        var isSecret = SendsPassword ? request.Text != "" : HasSecretReply && AccountWebServerConfig.IsRequestSuccessful(request);
        RequestResult = isSecret ? WebExcerpt.Mask : WebExcerpt.ForLog(request.Text, secrets);
    }

    /// <summary>Sends a request whose reply only says yes or no, and ends the operation by it.</summary>
    protected IEnumerator Submit(WebCall request)
    {
        yield return Exchange(request);
        End(ErrorOf(request));
        LogState();
    }

    /// <summary>What the status of a reply means where the operation knows no better.</summary>
    protected static AccountOperationError ErrorOf(WebCall request) =>
        AccountWebServerConfig.IsRequestSuccessful(request) ? AccountOperationError.None
        : request.StatusCode == 401 ? AccountOperationError.AuthorizationFailed
        : AccountOperationError.Unknown;

    /// <summary>Ends the operation: as complete with no error, else as failed.</summary>
    protected void End(AccountOperationError error) =>
        (Error, State) = (error, error == AccountOperationError.None ? AccountOperationState.Complete : AccountOperationState.Error);

    private IEnumerator Watch()
    {
        yield return WaitWithinLimit(() => State != AccountOperationState.Running);
        if (State != AccountOperationState.Running) yield break;
        Log.Warning("[WebService] Cancelling operation due to timeout...", StoreContext.Store);
        Cancel();
    }
}
