/*
 * Supplies the account calls with real requests to the service. Each factory method builds a new
 * operation whose constructor already starts the request, so calling one twice sends two. They
 * share one WebServerConfig, which is how the tokens that a sign-in stores there reach the calls
 * that need them later.
 */
namespace VantoStore;

/// <summary>The account at the service that the settings name.</summary>
public class AccountModel() : AbstractAccountModel(new AccountWebServerConfig())
{
    /// <summary>
    /// Two nulls leave nobody signed in: without a refresh token, AccountAuthOperation refuses to
    /// start.
    /// </summary>
    protected override void ReplaceTokens(string? accessToken, string? refreshToken) =>
        (WebServerConfig.AccessToken, WebServerConfig.RefreshToken) = (accessToken, refreshToken);

    protected override IAccountCreationOperation CreateAccountCreationOperation(string? emailAddress, string? password) =>
        new AccountCreationOperation(emailAddress, password, WebServerConfig);

    protected override IAccountOperation CreateAccountResetPasswordOperation(string? emailAddress) =>
        new AccountResetPasswordOperation(emailAddress, WebServerConfig);

    protected override IAccountOperation CreateAccountContactUsOperation(
        string? senderEmail, string? issueType, string? name, string? notes) =>
        new AccountContactUsOperation(senderEmail, issueType, name, notes, WebServerConfig);

    protected override IAccountSignInOperation CreateAccountSignInOperation(string? emailAddress, string? password) =>
        new AccountSignInOperation(emailAddress, password, WebServerConfig);

    /// <summary>
    /// Nothing needs clearing here, because the operation itself empties the tokens in
    /// WebServerConfig, even when the request fails, unless another account has taken their place.
    /// </summary>
    protected override IAccountOperation CreateAccountSignOutOperation() => new AccountSignOutOperation(WebServerConfig);

    protected override IAccountFetchInfoOperation CreateAccountFetchProfileOperation() => new AccountFetchInfoOperation(WebServerConfig);

    protected override IAccountChangePasswordOperation CreateAccountChangePasswordOperation() =>
        new AccountChangePasswordOperation(WebServerConfig);

    protected override IAccountChangeEmailOperation CreateAccountChangeEmailOperation() =>
        new AccountChangeEmailOperation(WebServerConfig);
}
