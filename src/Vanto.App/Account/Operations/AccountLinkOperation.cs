namespace VantoStore;

/// <summary>Asks for a one-time link to a page of the service.</summary>
public abstract class AccountLinkOperation : AccountAuthOperation
{
    private readonly string m_Path;

    private protected AccountLinkOperation(string path, IAccountWebServerConfig? webServerConfig) : base(webServerConfig)
    {
        m_Path = path;
        End(AccountOperationError.Unknown);
        RunOperationWithAuth();
    }

    protected override bool HasSecretReply => true;

    private protected string? Link { get; private set; }

    protected override IEnumerator RunOperationImpl() => Get<ResponseJson>(m_Path, reply =>
    {
        if (reply.code is [_, ..] code) Link = $"{Config.AccountApiServerUrl}{m_Path}/{code}";
        return Link is not null;
    });

    /// <summary>The reply, with the one-time code that ends the link.</summary>
    public sealed class ResponseJson
    {
        public string? code;
    }
}
