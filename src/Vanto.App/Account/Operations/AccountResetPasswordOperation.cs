using System.Text;

namespace VantoStore;

/// <summary>Asks the service to mail a link for a new password.</summary>
public sealed class AccountResetPasswordOperation : AccountOperation
{
    /// <summary>Starts the request.</summary>
    public AccountResetPasswordOperation(string? emailAddress, IAccountWebServerConfig webServerConfig) : base(webServerConfig) =>
        RunOperation(Post(PlainJson.Write(new RequestJson { email = emailAddress })));

    private IEnumerator Post(string body)
    {
        var request = CreateRequest("POST", "/account/forgotpassword", AccountWebServerConfig.AuthorizationType.Basic);
        LogRequestData(body);
        request.Body = Encoding.UTF8.GetBytes(body);
        yield return Submit(request);
    }

    /// <summary>What is sent.</summary>
    public sealed class RequestJson
    {
        public string? email;
    }
}
