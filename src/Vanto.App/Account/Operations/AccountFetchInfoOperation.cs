namespace VantoStore;

/// <summary>Reads the profile of whoever is signed in.</summary>
public sealed class AccountFetchInfoOperation : AccountAuthOperation, IAccountFetchInfoOperation
{
    /// <summary>Starts the request.</summary>
    public AccountFetchInfoOperation(IAccountWebServerConfig? webServerConfig) : base(webServerConfig) => RunOperationWithAuth();

    public string? AccountId { get; private set; }

    public string? EmailAddress { get; private set; }

    protected override IEnumerator RunOperationImpl() => Get<ResponseJson>("/account", reply =>
    {
        (AccountId, EmailAddress) = (reply.id, reply.email);
        return true;
    });

    /// <summary>The profile as the service sends it.</summary>
    public sealed class ResponseJson
    {
        public string? email;
        public string? id;
    }
}
