using static VantoStore.AccountWebServerConfig;

namespace VantoStore;

/// <summary>A way to no service, with tokens under keys of their own that are shared with nobody.</summary>
public sealed class MockAccountWebServerConfig : IAccountWebServerConfig
{
    /// <summary>The preference key of the access token.</summary>
    public const string AccessTokenKey = "Vanto.WebService.Accounts.Mock.AccessToken";

    /// <summary>The preference key of the refresh token.</summary>
    public const string RefreshTokenKey = "Vanto.WebService.Accounts.Mock.RefreshToken";

    public string AccountApiServerUrl => "";

    public string? AccessToken { get => ReadToken(AccessTokenKey); set => WriteToken(AccessTokenKey, value); }

    public string? RefreshToken { get => ReadToken(RefreshTokenKey); set => WriteToken(RefreshTokenKey, value); }

    public string? SharedToken => RefreshToken;

    public string BasicAuthorizationToken => "";

    public bool AuthorizationFailed { get; set; }

    public bool IsFetchingToken { get; set; }

    public void FetchToken() { }
}
