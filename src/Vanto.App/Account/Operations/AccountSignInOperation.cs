/*
 * Posts the credentials to "/auth/login"; the base class masks the password in the log and stores
 * the tokens of a successful reply.
 */
namespace VantoStore;

/// <summary>Signs in with an e-mail address and a password.</summary>
public sealed class AccountSignInOperation : AccountTokenOperation<AccountSignInOperationError>, IAccountSignInOperation
{
    /// <summary>Starts the request.</summary>
    public AccountSignInOperation(string? emailAddress, string? password, IAccountWebServerConfig webServerConfig)
        : base(webServerConfig) => RunOperation(Post<RequestJson>("/auth/login", emailAddress, password));

    /// <summary>
    /// Wrong credentials are expected as 403. A 401 has no entry, so it ends as Unknown.
    /// </summary>
    protected override AccountSignInOperationError? ReasonOf(long status) => status switch
    {
        403 => AccountSignInOperationError.WrongInformation,
        422 => AccountSignInOperationError.InputValidationError,
        _ => null,
    };

    /// <summary>What is sent.</summary>
    public sealed class RequestJson : CredentialsJson;
}
