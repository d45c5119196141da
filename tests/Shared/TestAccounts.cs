/*
 * Answers the account routes of a test web server from accounts and tokens held in memory, so that
 * client code can be run against real HTTP. The constructor registers a handler per route; a
 * handler first checks the app's Basic credential or the caller's token, then reads or changes the
 * dictionaries and returns a reply. Creating, signing in and trading a refresh token all end in a
 * new pair of tokens. Tests steer it from outside by adding accounts, issuing tokens or expiring
 * them, and can put their own route over one of these, since later routes win.
 */
using System.Buffers.Text;
using System.Text;
using System.Text.Json;
using static Tests.TestService;

namespace Tests;

/// <summary>Plays the account service on a <see cref="TestService"/>, with real accounts and tokens that can be spent.</summary>
public sealed class TestAccounts
{
    public const string ClientId = "test-client", ProductLine = "school";

    /// <summary>
    /// Keyed by e-mail address; it also serves as the lock for the route handlers.
    /// </summary>
    private readonly Dictionary<string, (string Id, string Password)> m_Accounts = [];
    /// <summary>
    /// Both map a token to the e-mail address of its account, so taking out an entry is what makes
    /// a token bad.
    /// </summary>
    private readonly Dictionary<string, string> m_AccessTokens = [], m_RefreshTokens = [];
    private readonly List<string> m_Secrets = [];

    public TestAccounts(TestService service)
    {
        On("POST", "/account", request => FromApp(request) ?? Create(Field(request, "email"), Field(request, "password")));
        On("POST", "/auth/login", request => FromApp(request) ?? SignIn(Field(request, "email"), Field(request, "password")));
        // The refresh token comes in the body and stays good, so the app that owns it can still
        // use it; /auth/token takes it as the bearer and spends it.
        On("POST", "/auth/sso", request => FromApp(request) ?? Trade(Field(request, "refresh_token"), isSpent: false));
        On("POST", "/auth/token", request => Trade(Bearer(request), isSpent: true));
        // Only the access token goes; a refresh token of the same account still works afterwards.
        // An unknown or missing token gets 401.
        On("POST", "/auth/logout", request => Text("", m_AccessTokens.Remove(Bearer(request)) ? 200 : 401));
        On("POST", "/account/forgotpassword", request => FromApp(request) ?? Text(""));
        On("POST", "/account/support/contactus", _ => Text(""));
        On("GET", "/account", request => ForOwner(request, email => new { email, id = m_Accounts[email].Id }));
        On("GET", "/account/changeemail", request => ForOwner(request, _ => new { code = NewSecret() }));
        On("GET", "/account/changepassword", request => ForOwner(request, _ => new { code = NewSecret() }));
        // True only for a query that ends in "school"; one that ends in "farm" gets false.
        On("GET", "/account/loggedin", request => ForOwner(request, _ => new { has_logged_in = request.Query.EndsWith(ProductLine) }));

        // Requests are served on several threads, so the lock lets one handler at a time at the
        // dictionaries. The reply it returns is written after the lock is released.
        void On(string method, string path, Func<TestRequest, Reply> answer) => service.On(method, path, request =>
        {
            lock (m_Accounts) return answer(request);
        });
    }

    /// <summary>Every password, token and one-time code that the service has seen or issued.</summary>
    public IReadOnlyList<string> Secrets => m_Secrets;

    /// <summary>The e-mail address of whoever authorized a request, if its token is good.</summary>
    public string? OwnerOf(TestRequest request) => m_AccessTokens.GetValueOrDefault(Bearer(request));

    /// <summary>Makes an account; its id goes into the tokens as it is given.</summary>
    public void Add(string email, string password, string? id = null)
    {
        // The count is read before the entry goes in, so the first account is "account-1" and the
        // second "account-2".
        m_Accounts[email] = (id ?? $"account-{m_Accounts.Count + 1}", password);
        m_Secrets.Add(password);
    }

    /// <summary>A pair of tokens for an account, as another app would have got them.</summary>
    public (string Access, string Refresh) Issue(string email)
    {
        // The address must have been added before, or the lookup throws.
        var claims = Base64Url.EncodeToString(JsonSerializer.SerializeToUtf8Bytes(new { id = m_Accounts[email].Id }));
        // Shaped like a JSON web token: header, claims with the account id, and a random last
        // part. Only that last part is listed in the secrets, while a refresh token is listed
        // whole.
        var (access, refresh) = ($"{Base64Url.EncodeToString("{}"u8)}.{claims}.{NewSecret()}", NewSecret());
        (m_AccessTokens[access], m_RefreshTokens[refresh]) = (email, email);
        return (access, refresh);
    }

    /// <summary>Lets all access tokens run out, and the refresh tokens too if asked.</summary>
    public void Expire(bool refreshTokensToo = false)
    {
        // The accounts stay, so a client that still has its refresh token can get a new pair.
        m_AccessTokens.Clear();
        if (refreshTokensToo) m_RefreshTokens.Clear();
    }

    /// <summary>
    /// The body must be a JSON object of strings that has the field; a missing field throws, and
    /// only a null gives "".
    /// </summary>
    private static string Field(TestRequest request, string name) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(request.Body)?[name] ?? "";

    /// <summary>
    /// Without a header of exactly two parts this gives "", which is never issued and so matches no
    /// token.
    /// </summary>
    private static string Bearer(TestRequest request) =>
        request.Headers.GetValueOrDefault("Authorization")?.Split(' ') is ["Bearer", var token] ? token : "";

    private static Reply Json(object record, int status = 200) => Text(JsonSerializer.Serialize(record), status);

    /// <summary>A refusal, unless the request carries the app's own credential.</summary>
    private static Reply? FromApp(TestRequest request) =>
        request.Headers.GetValueOrDefault("Authorization")?.Split(' ') is ["Basic", var credential]
        && Encoding.UTF8.GetString(Convert.FromBase64String(credential)).StartsWith($"{ClientId}:")
            ? null
            : Text("", 401);

    /// <summary>
    /// The fixed prefix lets a test tell issued secrets from passwords in the list.
    /// </summary>
    private string NewSecret()
    {
        m_Secrets.Add($"secret{Guid.NewGuid():N}");
        return m_Secrets[^1];
    }

    private Reply Tokens(string email)
    {
        var (access, refresh) = Issue(email);
        // Nothing here counts the 3600 seconds down; tokens last until they are removed.
        return Json(new { access_token = access, refresh_token = refresh, expires_in = 3600 });
    }

    private Reply Create(string email, string password)
    {
        // A taken address is refused before the address itself is judged, so 409 wins over 422.
        if (m_Accounts.ContainsKey(email)) return Json(new { message = $"{email} is taken." }, 409);
        if (email.EndsWith(".invalid")) return Json(new { message = "No mail gets there." }, 422);
        Add(email, password);
        return Tokens(email);
    }

    /// <summary>
    /// An unknown address and a wrong password get the same 403.
    /// </summary>
    private Reply SignIn(string email, string password) =>
        m_Accounts.TryGetValue(email, out var account) && account.Password == password ? Tokens(email) : Text("", 403);

    private Reply Trade(string token, bool isSpent)
    {
        if (!m_RefreshTokens.TryGetValue(token, out var email)) return Text("", 401);
        // Once spent, a second try with the same token gets 401, which shows up a client that
        // refreshes twice.
        if (isSpent) m_RefreshTokens.Remove(token);
        return Tokens(email);
    }

    private Reply ForOwner(TestRequest request, Func<string, object> answer) =>
        OwnerOf(request) is { } email ? Json(answer(email)) : Text("", 401);
}
