namespace VantoStore;

/// <summary>Asks for the page on which the e-mail address is changed.</summary>
public sealed class AccountChangeEmailOperation(IAccountWebServerConfig? webServerConfig)
    : AccountLinkOperation("/account/changeemail", webServerConfig), IAccountChangeEmailOperation
{
    public string? ChangeEmailUrl => Link;
}
