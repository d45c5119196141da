/*
 * Posts the shared token to "/auth/sso" and leaves it to the base class to store the new pair from
 * the reply.
 */
namespace VantoStore;

/// <summary>Trades the token that another of the maker's apps has shared for a pair of this app's.</summary>
public sealed class AccountSingleSignOnOperation : AccountTokenOperation<AccountSingleSignOnOperationError>, IAccountSingleSignOnOperation
{
    /// <summary>Starts the request.</summary>
    public AccountSingleSignOnOperation(IAccountWebServerConfig webServerConfig) : base(webServerConfig)
    {
        // Decode gives an empty text for broken Base64, so that is reported here too; the request
        // is sent regardless.
        if (!AccountLog.Decode(Config.BasicAuthorizationToken).Contains(':'))
            Log.Error("BasicAuthorizationToken appears malformed!", StoreContext.Store);
        // The lambda runs twice, first with a mask for the log and then with the real token.
        RunOperation(Post("/auth/sso", Config.SharedToken, token => new RequestJson { refresh_token = token }));
    }

    /// <summary>
    /// No password is sent, so the text of a refusal can be logged with only the known tokens
    /// masked; a successful reply stays hidden through HasSecretReply.
    /// </summary>
    protected override bool SendsPassword => false;

    protected override AccountSingleSignOnOperationError? ReasonOf(long status)
    {
        Log.Info($"AccountSingleSignOnOperation = error code {status}", StoreContext.Store);
        return status switch
        {
            401 => AccountSingleSignOnOperationError.BadToken,
            403 => AccountSingleSignOnOperationError.WrongInformation,
            422 => AccountSingleSignOnOperationError.InputValidationError,
            _ => null,
        };
    }

    /// <summary>What is sent.</summary>
    public sealed class RequestJson
    {
        public string? refresh_token;
        public string locale = AccountWebServerConfig.DeviceLocale;
        public string device_name = AccountWebServerConfig.DeviceName;
        public string device_platform = AccountWebServerConfig.Platform;
        public string device_push_token = "";
    }
}
