namespace VantoStore;

/// <summary>Where the account service is, and the tokens with which it is called.</summary>
public interface IAccountWebServerConfig
{
    /// <summary>The base address, to which paths are appended.</summary>
    string AccountApiServerUrl { get; }

    /// <summary>What authorizes requests; null while nobody is signed in.</summary>
    string? AccessToken { get; set; }

    /// <summary>What a new access token is fetched with.</summary>
    string? RefreshToken { get; set; }

    /// <summary>The refresh token that the maker's apps on this device share.</summary>
    string? SharedToken { get; }

    /// <summary>The app's own credential, for the requests that come before signing in.</summary>
    string BasicAuthorizationToken { get; }

    /// <summary>A flag for callers; the service never looks at it.</summary>
    bool AuthorizationFailed { get; set; }

    /// <summary>Whether a refresh is under way.</summary>
    bool IsFetchingToken { get; }

    /// <summary>Starts a refresh of the tokens, unless one is under way.</summary>
    void FetchToken();
}
