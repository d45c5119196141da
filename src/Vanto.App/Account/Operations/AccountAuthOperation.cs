namespace VantoStore;

/// <summary>A call for somebody who is signed in. On a 401 it refreshes the tokens and tries once more.</summary>
/// <param name="webServerConfig">The way to the service.</param>
public abstract class AccountAuthOperation(IAccountWebServerConfig? webServerConfig) : AccountOperation(webServerConfig)
{
    private bool WasRefused => State == AccountOperationState.Running && Error == AccountOperationError.AuthorizationFailed;

    /// <summary>Starts the run; a derived class calls it at the end of its constructor.</summary>
    protected void RunOperationWithAuth()
    {
        if (string.IsNullOrEmpty(WebServerConfig?.RefreshToken)) Refuse("Cannot start an authenticated operation without a token.");
        else if (!TryStart(Run())) Refuse("Could not start coroutine");
    }

    /// <summary>Sends the request once, and notes the outcome as <see cref="SendAuthorized"/> does.</summary>
    protected abstract IEnumerator RunOperationImpl();

    /// <summary>Sends a request. A 401 leaves the operation running; a success stays fresh for ten minutes if it can be read.</summary>
    /// <param name="request">The request, with the access token of this moment.</param>
    /// <param name="read">Takes what it needs from a successful reply, and tells whether it could.</param>
    protected IEnumerator SendAuthorized(WebCall request, Func<string, bool> read)
    {
        yield return Exchange(request);
        var error = ErrorOf(request);
        if (error == AccountOperationError.None && !read(request.Text)) error = AccountOperationError.ResponseParsingFailed;

        if (error == AccountOperationError.AuthorizationFailed) Error = error;
        else End(error);
        if (error == AccountOperationError.None) ExpiresAt = GetExpiresAt(State);
        LogState();
    }

    /// <summary>The same for a GET of a path, whose reply is a JSON record.</summary>
    protected IEnumerator Get<TJson>(string path, Func<TJson, bool> read) where TJson : new() => SendAuthorized(
        CreateRequest("GET", path, AccountWebServerConfig.AuthorizationType.Bearer),
        text => PlainJson.TryRead(text, out TJson reply) && read(reply));

    private static void Tell(string message) => Log.Info($"[AccountOperation][Info] {message}", StoreContext.Store);

    private void Refuse(string reason)
    {
        Log.Info($"[AccountOperation][Error] {reason}", StoreContext.Store);
        End(AccountOperationError.Unknown);
    }

    private IEnumerator Run()
    {
        yield return RunOperationImpl();
        if (!WasRefused) yield break;

        Tell($"Authorization Failed, Refreshing tokens for {LoggedUrl}");
        Config.FetchToken();
        while (Config.IsFetchingToken) yield return null;

        // The caller has given up by now and may send the same again: a second request would be a double.
        if (!WasRefused) yield break;
        if (string.IsNullOrEmpty(Config.AccessToken))
        {
            Tell($"Refreshing token failed for {LoggedUrl}.");
        }
        else
        {
            Tell($"Refreshing token was successful for {LoggedUrl}");
            yield return RunOperationImpl();
        }

        if (WasRefused) State = AccountOperationState.Error;
    }
}
