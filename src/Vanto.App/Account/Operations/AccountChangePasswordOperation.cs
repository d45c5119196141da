namespace VantoStore;

/// <summary>Asks for the page on which the password is changed.</summary>
public sealed class AccountChangePasswordOperation(IAccountWebServerConfig? webServerConfig)
    : AccountLinkOperation("/account/changepassword", webServerConfig), IAccountChangePasswordOperation
{
    public string? ChangePasswordUrl => Link;
}
