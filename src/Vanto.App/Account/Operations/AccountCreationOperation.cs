/*
 * Posts the credentials to "/account" through the base class, which on success stores the tokens
 * of the reply, so that no separate sign-in is needed.
 */
namespace VantoStore;

/// <summary>Makes an account and signs in to it.</summary>
public sealed class AccountCreationOperation : AccountTokenOperation<AccountCreationOperationError>, IAccountCreationOperation
{
    /// <summary>Starts the request.</summary>
    public AccountCreationOperation(string? emailAddress, string? password, IAccountWebServerConfig webServerConfig)
        : base(webServerConfig) => RunOperation(Post<RequestJson>("/account", emailAddress, password));

    /// <summary>
    /// A 409 ends as RequestError with EmailAlreadyExists; null, as for a 500, ends as Unknown.
    /// </summary>
    protected override AccountCreationOperationError? ReasonOf(long status) => status switch
    {
        409 => AccountCreationOperationError.EmailAlreadyExists,
        422 => AccountCreationOperationError.InputValidationError,
        _ => null,
    };

    /// <summary>What is sent.</summary>
    public sealed class RequestJson : CredentialsJson;
}
