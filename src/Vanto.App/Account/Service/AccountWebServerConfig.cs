using System.Text;
using VantoCore.Networking;
using VantoDeviceInfo;
using VantoLocalization;

namespace VantoStore;

/// <summary>This app's way to the account service: its sealed tokens, their refresh, and what every request has in common.</summary>
public class AccountWebServerConfig : IAccountWebServerConfig
{
    /// <summary>The preference key of the access token.</summary>
    public const string AccessTokenKey = "Vanto.WebService.Accounts.AccessToken";

    /// <summary>The preference key of the refresh token.</summary>
    public const string RefreshTokenKey = "Vanto.WebService.Accounts.RefreshToken";

    /// <summary>The media type of every request but a form.</summary>
    public const string ContentType = "application/json";

    /// <summary>The media type of the replies, which names the version of the service.</summary>
    public const string AcceptHeader = "application/vnd.vantovanto.vanto-account-api+json; version=1.0.0";

    private string? m_BasicAuthorizationToken;

    /// <summary>For the service that the overlay's settings name.</summary>
    public AccountWebServerConfig()
        : this(StorePrefs.Instance.WebService.ServerUrl, StorePrefs.Instance.WebService.ClientId, StorePrefs.Instance.Environment) { }

    /// <summary>For any service.</summary>
    public AccountWebServerConfig(string? apiServerUrl, string? clientId, StoreEnvironment environment) =>
        Initialize(apiServerUrl, clientId, environment);

    /// <summary>For a class with tokens of its own, which are not there yet while this runs.</summary>
    protected AccountWebServerConfig(string? apiServerUrl, string? clientId) =>
        (AccountApiServerUrl, ClientId) = (apiServerUrl ?? "", clientId ?? "");

    /// <summary>The scheme of a request's authorization, under the name that goes into the header.</summary>
    public enum AuthorizationType { None = 0, Basic = 1, Bearer = 2 }

    /// <summary>The language that the service should answer in.</summary>
    public static string AcceptLanguageHeader => Locale.Current.PreferredLanguages is [var first, ..] ? first.Identifier : DeviceLocale;

    /// <summary>The locale, as the service is told it.</summary>
    public static string DeviceLocale => Locale.Current.Identifier;

    /// <summary>The name under which the account lists this device.</summary>
    public static string DeviceName => DeviceUtil.DeviceName is not "<unknown>" and var name ? name : DeviceUtil.DeviceModel;

    /// <summary>The name of the build's platform.</summary>
    public static string Platform => DeviceUtil.Platform.ToString();

    /// <summary>What tells this device from others.</summary>
    public static string DeviceId => DeviceFacts.Current.UniqueId;

    public string AccountApiServerUrl { get; private set; } = "";

    /// <summary>Who the app is to the service.</summary>
    public string ClientId { get; private set; } = "";

    /// <summary>Which of the maker's services this is.</summary>
    public StoreEnvironment Environment { get; protected set; }

    public virtual string? AccessToken { get => ReadToken(AccessTokenKey); set => WriteToken(AccessTokenKey, value); }

    public virtual string? RefreshToken
    {
        get => ReadToken(RefreshTokenKey);
        set
        {
            WriteToken(RefreshTokenKey, value);

            // As it was stored: what could not be is not shared either.
            SharedToken = RefreshToken;

            // At once: the old token is spent, and a sign-out has to outlast a crash.
            Preferences.Save();
        }
    }

    public virtual string? SharedToken
    {
        get => SharedKeychainUtil.ReadAccountToken(null);
        set
        {
            var productLine = StorePrefs.Instance.WebService.ConfigProductLine;
            if (string.IsNullOrEmpty(value)) SharedKeychainUtil.DeleteAccountToken(productLine);
            else SharedKeychainUtil.WriteAccountToken(value, productLine);
        }
    }

    public virtual string BasicAuthorizationToken =>
        m_BasicAuthorizationToken ??= Convert.ToBase64String(Encoding.UTF8.GetBytes($"{ClientId}:{DeviceId}"));

    public virtual bool AuthorizationFailed { get; set; }

    public virtual bool IsFetchingToken { get; private set; }

    /// <summary>A request with the service's headers, for the caller to give a body and send.</summary>
    public static WebCall CreateRequest(string url, string method, AuthorizationType authorizationType, string? authorizationToken)
    {
        var language = AcceptLanguageHeader;
        var request = new WebCall(url, method)
        {
            Headers = { ["Content-Type"] = ContentType, ["Accept"] = AcceptHeader, ["Accept-Language"] = language },
        };
        if (authorizationType != AuthorizationType.None && !string.IsNullOrEmpty(authorizationToken))
            request.Headers["Authorization"] = $"{authorizationType} {authorizationToken}";

        Log.Info(
            $"[WebService] Created Request ({AccountLog.WithoutQuery(url)})\n  Content-Type = {ContentType}" +
            $"\n  AcceptHeader = {AcceptHeader}\n  Accept-Language = {language}", StoreContext.Store);
        return request;
    }

    /// <summary>Whether a request has ended with a status of the two hundreds.</summary>
    public static bool IsRequestSuccessful(WebCall request) => !request.IsConnectionError() && request.StatusCode is >= 200 and < 300;

    /// <summary>Takes the service's values, and shares the refresh token of an installation that is older than the shared store.</summary>
    public void Initialize(string? apiServerUrl, string? clientId, StoreEnvironment environment)
    {
        (AccountApiServerUrl, ClientId) = (apiServerUrl ?? "", clientId ?? "");
        Environment = environment;
        if (RefreshToken is [_, ..] token && string.IsNullOrEmpty(SharedToken)) SharedToken = token;
    }

    public void FetchToken()
    {
        if (IsFetchingToken || RefreshToken is not [_, ..] token || WebServiceTaskRunner.Instance is not { } runner) return;
        IsFetchingToken = true;
        runner.StartRoutine(FetchTokenAsync(token));
    }

    internal static string? ReadToken(string key) => Secrets.Get(key) is [_, ..] token ? token : null;

    internal static void WriteToken(string key, string? token) => Secrets.Set(key, token is "" ? null : token);

    private IEnumerator FetchTokenAsync(string spent)
    {
        try
        {
            Log.Info("[AccountWebServerConfig] Fetching new token", StoreContext.Store);
            using var request = CreateRequest($"{AccountApiServerUrl}/auth/token", "POST", AuthorizationType.Bearer, spent).Send();
            yield return AccountOperation.WaitWithinLimit(() => request.IsDone);

            // Whoever signed out or in meanwhile, here or in another window, must not be undone by the answer to an older question.
            Preferences.Refresh();
            if (RefreshToken == spent) TakeTokens(request);
        }
        finally
        {
            IsFetchingToken = false;
        }
    }

    private void TakeTokens(WebCall request)
    {
        var failure = $"[AccountWebServerConfig] Fetch token failed with response code {request.StatusCode}";
        if (request.StatusCode == 401)
        {
            Log.Error($"{failure}. Tokens have been invalidated", StoreContext.Store);
            (AccessToken, RefreshToken) = (null, null);
        }
        else if (!IsRequestSuccessful(request))
        {
            Log.Error(failure, StoreContext.Store);
        }
        else if (FetchTokenResponseJson.Store<FetchTokenResponseJson>(request.Text, this) is not AccountOperationError.None and var error)
        {
            var what = error == AccountOperationError.ResponseParsingFailed ? "parse" : "store";
            Log.Error($"[AccountWebServerConfig] Could not {what} new token", StoreContext.Store);
        }
        else
        {
            Log.Info("[AccountWebServerConfig] Fetch token complete", StoreContext.Store);
        }
    }

    /// <summary>The reply that brings a pair of tokens.</summary>
    public class FetchTokenResponseJson
    {
        public string? access_token;
        public string? refresh_token;
        public double expires_in;

        /// <summary>Stores the tokens of a reply if it has both; the old ones stay otherwise.</summary>
        /// <returns>No error exactly if somebody is signed in with them.</returns>
        internal static AccountOperationError Store<TJson>(string reply, IAccountWebServerConfig config)
            where TJson : FetchTokenResponseJson, new()
        {
            PlainJson.TryRead(reply, out TJson tokens);
            if (tokens is not { access_token: [_, ..], refresh_token: [_, ..] }) return AccountOperationError.ResponseParsingFailed;
            (config.AccessToken, config.RefreshToken) = (tokens.access_token, tokens.refresh_token);
            if ((config.AccessToken, config.RefreshToken) == (tokens.access_token, tokens.refresh_token)) return AccountOperationError.None;

            // One of the two alone would sign somebody in later, when nobody expects it.
            (config.AccessToken, config.RefreshToken) = (null, null);
            return AccountOperationError.Unknown;
        }
    }
}
