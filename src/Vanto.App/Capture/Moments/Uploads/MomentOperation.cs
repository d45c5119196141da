using VantoStore;

namespace VantoMoments;

/// <summary>A call of the moments service, authorized by the account's tokens.</summary>
/// <param name="webServerConfig">Where those tokens are.</param>
public abstract class MomentOperation(IAccountWebServerConfig? webServerConfig) : AccountAuthOperation(webServerConfig)
{
    /// <summary>The media type of the replies, which names the version of the service.</summary>
    public const string AcceptHeader = "application/vnd.vantovanto.vanto-moments-api+json; version=1.0.0";

    private protected IEnumerator Send(string method, string? address, byte[] body, Func<string, bool> read)
    {
        RequestUrl = address;
        var request = AccountWebServerConfig.CreateRequest(
            address ?? "", method, AccountWebServerConfig.AuthorizationType.Bearer, Config.AccessToken);
        (request.Headers["Accept"], request.Body) = (AcceptHeader, body);
        return SendAuthorized(request, read);
    }
}
