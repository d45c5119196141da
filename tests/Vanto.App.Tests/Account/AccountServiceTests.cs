/*
 * Runs the account client against a real web server on this machine and checks what it sends,
 * stores, logs and reports. The constructor starts the service, adds one account, points the
 * settings at the service and only then makes the model. A test usually signs in, changes how the
 * service behaves by expiring tokens or adding a route that wins over the standard one, and starts
 * an operation. Finish then steps frames until the operation ends and checks its outcome, after
 * which the test looks at the requests, the tokens and the log.
 */
using System.IO;
using System.Text;
using System.Text.RegularExpressions;
using System.Threading.Tasks;
using VantoPlatform;
using VantoStore;
using VantoStore.Accounts.Utils;
using static Tests.TestService;
using Failure = VantoStore.AccountOperationError;

namespace Tests.Account;

public sealed class AccountServiceTests : GameTest
{
    /// <summary>
    /// The quotes and the backslash have to be escaped in JSON, so the password also tests the
    /// escaping. Its first six letters need none and can be searched for in any text.
    /// </summary>
    private const string Email = "ada@example.com", Password = "sesame \"street\" \\";

    private readonly TestService m_Service;
    private readonly TestAccounts m_Accounts;
    private readonly AccountModel m_Model;

    public AccountServiceTests()
    {
        // The service has to exist first, because the accounts register their routes on it.
        m_Accounts = new(m_Service = new(Host));
        m_Accounts.Add(Email, Password);
        var account = new ServiceSettings.AccountService
        {
            Address = m_Service.Address,
            ClientId = TestAccounts.ClientId,
            ProductLine = TestAccounts.ProductLine,
        };
        ServiceSettings.Current = new()
        {
            Account = { [VantoPlatform.Environment.Production] = account },
            PassPhrase = new('p', 40),
            Salt = new('s', 40),
        };
        TestContent.AddResource(StorePrefs.ResourcePath, new StorePrefs());
        m_Model = new();
    }

    private IAccountWebServerConfig Config => m_Model.WebServerConfig;

    /// <summary>
    /// Leaves out the first request, which is the sign-in that these tests begin with. A test that
    /// does not sign in first must read the requests itself.
    /// </summary>
    private string Asked => string.Join(' ', m_Service.Requests.Skip(1).Select(request => request.Path));

    [Fact]
    public void A_whole_visit_works_and_leaves_no_secret_or_address_in_the_log_and_no_secret_in_any_file()
    {
        // Puts the preferences into the folder that is searched below, so that they are checked as
        // well.
        Preferences.UseFile(Path.Combine(AppFolders.Data, "preferences.json"));
        // The constructor has already added this address, so the service answers 409.
        Finish(m_Model.AccountCreation(Email, Password), Failure.RequestError);
        Finish(m_Model.AccountCreation("bob@example.com", "hunter two"));
        Assert.Equal("account-2", m_Model.AccountId);
        Finish(m_Model.AccountResetPassword(Email));
        SignIn();
        // The next fetch gets 401 and has to refresh its token and try again before it can give
        // the profile.
        m_Accounts.Expire();
        Assert.Equal(Email, Finish(m_Model.AccountFetchProfile()).EmailAddress);
        var link = Finish(m_Model.AccountChangeEmail());
        // The one-time code is the newest secret, as nothing has been issued since.
        Assert.Equal($"{m_Service.Address}/account/changeemail/{m_Accounts.Secrets[^1]}", link.ChangeEmailUrl);
        Finish(m_Model.AccountChangePassword());
        // The service says yes only to the product line "school", so "farm" counts as never signed
        // in.
        var status = Finish(new ProductLineSignInStatusOperation("farm", Config));
        Assert.Equal(ProductLineSignInStatus.HasNeverSignedIn, status.ProductLineSignInStatus);
        Finish(m_Model.AccountContactUs(Email, "Other", "", "Hello"));
        // Lets 240 more frames run, so that what is written to files in that time is searched too.
        Host.Step(240);

        var files = Directory.GetFiles(AppFolders.Data).Concat(Directory.GetFiles(AppFolders.Shared, "*", SearchOption.AllDirectories));
        var log = string.Join('\n', [.. TakeInfos(), .. TakeWarnings(), link.RequestResult]);
        // The last request is the support form, whose device log must not give a secret away
        // either.
        var kept = string.Join('\n', [log, m_Service.Requests[^1].Text, .. files.Select(File.ReadAllText)]);
        // Makes sure that the search covers the stored data; without that file the checks below
        // would prove little.
        Assert.Contains(files, file => file.EndsWith("storage.dat"));
        // Issued secrets are searched for whole. Passwords are searched for by their first six
        // letters, "sesame" and "hunter", since escaping could change the rest.
        Assert.All(m_Accounts.Secrets, secret => Assert.DoesNotContain(secret[..6] == "secret" ? secret : secret[..6], kept));
        // Only the log is held to this: the support form has to carry the sender's address.
        Assert.DoesNotContain("@example.com", log);
    }

    [Fact]
    public void Signing_in_and_writing_to_support_speak_as_the_service_expects()
    {
        SignIn();
        // The spaces around the address and the note are there to be trimmed; the form is expected
        // to hold "Hello" alone.
        Finish(m_Model.AccountContactUs(" a@b.c ", "Other", "", " Hello "));

        var (signIn, form) = (m_Service.Requests[0], m_Service.Requests[1]);
        // Double quotes are turned into single ones only to keep the pattern readable. It fixes
        // the names and the order of the fields, and that the push token is sent empty.
        Assert.Matches(
            "^{'email':'.+','password':'.+','locale':'.+','device_name':'.+','device_platform':'GooglePlay','device_push_token':''}$",
            signIn.Text.Replace('"', '\''));
        Assert.Equal(("application/json", AccountWebServerConfig.AcceptHeader), (signIn.Headers["Content-Type"], signIn.Headers["Accept"]));
        Assert.Equal(["issueType", "senderEmail", "notes", "devicelog.json", "productLine"],
            Regex.Matches(form.Text, "; name=\"(.+?)\"").Select(match => match.Groups[1].Value));
        Assert.Contains("\r\n\r\nHello\r\n", form.Text);
        // The form goes out without a credential although the user is signed in.
        Assert.DoesNotContain("Authorization", form.Headers.Keys);
    }

    /// <summary>
    /// The same status means different things by path: 403 is wrong information when signing in but
    /// unknown when creating an account, and 409 is a taken address only when creating one. A 200
    /// without usable tokens is a parsing failure.
    /// </summary>
    [Theory]
    [InlineData("/auth/login", 401, "", Failure.Unknown, "None")]
    [InlineData("/auth/login", 403, "", Failure.RequestError, "WrongInformation")]
    [InlineData("/auth/login", 422, """{"message":"Why"}""", Failure.RequestError, "InputValidationErrorWhy")]
    [InlineData("/auth/login", 422, "<html>", Failure.ResponseParsingFailed, "None")]
    [InlineData("/auth/login", 200, "{}", Failure.ResponseParsingFailed, "None")]
    [InlineData("/auth/login", 200, "access_token=leak", Failure.ResponseParsingFailed, "None")]
    [InlineData("/account", 403, "", Failure.Unknown, "None")]
    [InlineData("/account", 409, "", Failure.RequestError, "EmailAlreadyExists")]
    [InlineData("/auth/sso", 401, "", Failure.RequestError, "BadToken")]
    [InlineData("/auth/sso", 409, "", Failure.Unknown, "None")]
    public void A_refusal_is_told_by_its_status_and_leaves_the_tokens(string path, int status, string reply, Failure error, string why)
    {
        var token = SignIn();
        // Added after the sign-in, which therefore still gets its tokens from the standard route.
        m_Service.On("POST", path, Text(reply, status));

        IAccountOperation operation = path switch
        {
            "/auth/login" => m_Model.AccountSignIn(Email, Password),
            "/account" => m_Model.AccountCreation(Email, Password),
            _ => new AccountSingleSignOnOperation(Config),
        };

        // The error and the service's message are joined, so the 422 row gives
        // "InputValidationError" and "Why" in one string.
        Assert.Equal(why, Finish(operation, error) switch
        {
            IAccountSignInOperation signIn => $"{signIn.RequestError}{signIn.ErrorResponseText}",
            IAccountCreationOperation creation => $"{creation.RequestError}",
            var other => $"{((IAccountSingleSignOnOperation)other).RequestError}",
        });
        Assert.Equal(token, Config.AccessToken);
        // One row replies with a token in a body that is not JSON; the text must show up neither
        // in the result nor in the warnings.
        Assert.DoesNotContain("leak", string.Concat([operation.RequestResult, .. TakeWarnings()]));
    }

    [Fact]
    public void Nothing_secret_is_kept_of_a_refusal_that_quotes_its_request_and_little_of_a_long_one()
    {
        SignIn();
        var basic = Config.BasicAuthorizationToken;
        // The Basic credential is only Base64, so its decoded form has to stay out of the log as
        // well.
        var decoded = Encoding.UTF8.GetString(Convert.FromBase64String(basic));
        string?[] secrets = [Password, Config.AccessToken, Config.RefreshToken, basic, decoded];
        // The wildcard covers all paths under "/", and being added last it wins over the standard
        // routes.
        foreach (var method in new[] { "GET", "POST" }) m_Service.On(method, "/*", request => Text(Quote(request), 500));

        List<IAccountOperation> calls =
        [
            m_Model.AccountSignIn(Email, Password),
            m_Model.AccountCreation(Email, Password),
            new AccountSingleSignOnOperation(Config),
            m_Model.AccountResetPassword(Email),
            m_Model.AccountFetchProfile(),
        ];
        calls.ForEach(call => Finish(call, Failure.Unknown));

        var results = calls.ConvertAll(call => call.RequestResult!);
        // The first two calls, signing in and creating an account, send a password; of their
        // refusals nothing at all is kept.
        Assert.Equal(["****", "****"], results[..2]);
        // The other three keep the text with the credential masked in both spellings, cut to a few
        // hundred characters of more than a million.
        Assert.All(results[2..], result => Assert.Matches(@"^Refused: \*{4} \*{4} .{400,500}$", result));
        var kept = string.Concat([.. results, .. TakeInfos(), .. TakeWarnings()]);
        Assert.All(secrets, secret => Assert.DoesNotContain(secret!, kept));
        Assert.All(secrets, secret => Assert.DoesNotContain(Escape(secret!), kept));

        static string Escape(string text) => string.Concat(text.Select(letter => $"\\u{(int)letter:X4}"));

        string Quote(TestRequest request)
        {
            // Works for Basic and Bearer alike, as it takes what follows the first space; a
            // request without the header would throw.
            var credential = request.Headers["Authorization"].Split(' ')[1];
            var body = $"{request.Text} {Escape(request.Text)} {new string('x', 1 << 20)}";
            return $"Refused: {credential} {Escape(credential)} {decoded} {body}";
        }
    }

    [Theory]
    [InlineData("/auth/login")]
    [InlineData("/account")]
    [InlineData("/auth/sso")]
    public void Where_tokens_cannot_be_stored_nobody_is_signed_in_and_the_operation_says_so(string path)
    {
        var theirs = m_Accounts.Issue(Email).Refresh;
        // A folder takes the name secrets.key, so no file of that name can be opened or written.
        Directory.CreateDirectory(Path.Combine(AppFolders.Data, "secrets.key"));
        // Gives the single sign-on row a token to trade, and lets the end of the test show that
        // another product line's token survives.
        SharedKeychainUtil.WriteAccountToken(theirs, "farm");

        Finish<IAccountOperation>(path switch
        {
            "/auth/login" => m_Model.AccountSignIn(Email, Password),
            "/account" => m_Model.AccountCreation("bob@example.com", "hunter two"),
            _ => new AccountSingleSignOnOperation(Config),
        }, Failure.Unknown);

        // Exactly one request was made, and although the service granted tokens, none of them is
        // in use.
        Assert.Equal((path, false, null), (m_Service.Requests.Single().Path, m_Model.IsUserSignedIn, Config.RefreshToken));
        Assert.Equal((theirs, null), (Config.SharedToken, SharedKeychainUtil.ReadAccountToken(TestAccounts.ProductLine)));
    }

    /// <summary>
    /// A refresh token can be spent only once, so a second refresh would get 401 and sign the user
    /// out. The two fetches must therefore wait for the same one.
    /// </summary>
    [Fact]
    public void Two_operations_that_are_refused_at_once_share_one_refresh_and_each_try_again()
    {
        SignIn();
        m_Accounts.Expire();

        var (first, second) = (m_Model.AccountFetchProfile(), m_Model.AccountFetchProfile());
        Finish(first);
        Finish(second);

        // Two refusals, one refresh, then one more try for each fetch.
        Assert.Equal("/account /account /auth/token /account /account", Asked);
        // The refresh replaced the token, so the shared copy must be the new one, not the spent
        // one.
        Assert.Equal(Config.RefreshToken, SharedKeychainUtil.ReadAccountToken(TestAccounts.ProductLine));
    }

    /// <summary>
    /// On 401 the refresh token is bad, so the user is signed out and nothing is sent again. After
    /// a 500 or an empty object the tokens stay, and the fetch is tried once more with the old
    /// access token, which is refused again.
    /// </summary>
    [Theory]
    [InlineData(401, "", "/account /auth/token", false)]
    [InlineData(500, "", "/account /auth/token /account", true)]
    [InlineData(200, "{}", "/account /auth/token /account", true)]
    public void A_refresh_that_fails_signs_out_only_on_a_401_and_there_is_no_third_try(int status, string reply, string asked, bool stays)
    {
        SignIn();
        m_Accounts.Expire();
        m_Service.On("POST", "/auth/token", Text(reply, status));

        Finish(m_Model.AccountFetchProfile(), Failure.AuthorizationFailed);

        Assert.Equal((asked, stays, stays), (Asked, m_Model.IsUserSignedIn, m_Model.HasSharedToken(null)));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_refresh_without_an_answer_ends_whatever_the_calendar_says_and_the_operation_that_gave_up_is_not_sent_again()
    {
        SignIn();
        m_Accounts.Expire();
        m_Service.On("POST", "/auth/token", m_Service.Never());

        var profile = m_Model.AccountFetchProfile();
        // Counts the frames up to the refresh, since they are part of the time that the operation
        // has.
        var frames = Host.StepUntil(() => Config.IsFetchingToken);
        // Sets the clock back an hour during the wait; a timeout reckoned by the calendar would
        // then come far too late.
        Host.SetClock(Host.UtcNow.AddHours(-1));

        // 30 seconds of 60 frames, and one more frame to notice: 1801 from the start of the fetch,
        // with the refusal and the refresh included.
        Assert.Equal(30 * 60 + 1, frames + Host.StepUntil(() => !profile.KeepWaiting, limit: 2000));
        // Gives a late second try the chance to show up in the requests.
        Host.Step(10);
        Assert.Equal((Failure.Cancelled, false, "/account /auth/token"), (profile.Error, Config.IsFetchingToken, Asked));
        Assert.Contains("response code 0", Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("/auth/token")]
    [InlineData("/auth/login")]
    public void A_reply_that_comes_after_signing_out_signs_nobody_in(string path)
    {
        SignIn();
        // Keeps the reply back until the sign-out has finished, which fixes the order of the two.
        var gate = new TaskCompletionSource();
        m_Service.On("POST", path, m_Service.Held(gate.Task, Text("""{"access_token":"a","refresh_token":"r"}""")));
        if (path == "/auth/token") Config.FetchToken();
        else m_Model.AccountSignIn(Email, Password);

        Finish(m_Model.AccountSignOut());
        gate.SetResult();
        // The reply arrives during these frames and has to be dropped, or "a" and "r" would be
        // stored.
        Host.Step(5);

        Assert.Equal((null, null, null), (Config.AccessToken, Config.RefreshToken, Config.SharedToken));
    }

    /// <summary>
    /// Offline, nothing is sent and the sign-out still succeeds. With an expired token it refreshes
    /// and asks again. A 500 or silence is reported as an error, yet the tokens are gone in these
    /// cases too.
    /// </summary>
    [Theory]
    [InlineData("offline", Failure.None, "")]
    [InlineData("expired", Failure.None, "/auth/logout /auth/token /auth/logout")]
    [InlineData("broken", Failure.Unknown, "/auth/logout")]
    [InlineData("silent", Failure.Cancelled, "/auth/logout")]
    public void Signing_out_ends_without_tokens_whatever_the_service_does(string trouble, Failure error, string asked)
    {
        SignIn();
        if (trouble == "offline") Connectivity.Pretended = Reachability.None;
        else if (trouble == "expired") m_Accounts.Expire();
        else m_Service.On("POST", "/auth/logout", trouble == "broken" ? Text("", 500) : m_Service.Never());

        Finish(m_Model.AccountSignOut(), error);

        Assert.Equal((asked, false, false), (Asked, m_Model.IsUserSignedIn, m_Model.HasSharedToken(null)));
        // Read without stepping a frame: signed out, a fetch fails as soon as it is made.
        Assert.Equal(Failure.Unknown, m_Model.AccountFetchProfile().Error);
    }

    [Fact]
    public void The_profile_is_kept_for_ten_minutes_but_not_for_another_account()
    {
        m_Accounts.Add("bob@example.com", "hunter two");
        SignIn();

        // The parts are evaluated from left to right, so the single request stands for both
        // refreshes.
        Assert.Equal((Email, Email, "/account"), (Refresh(), Refresh(), Asked));
        // Eleven minutes is just past the ten for which the profile is kept.
        Host.SetClock(Host.UtcNow.AddMinutes(11));
        Assert.Equal((Email, "/account /account"), (Refresh(), Asked));

        // No time passes on the clock here, so only the change of account can make the kept
        // profile stale.
        Finish(m_Model.AccountSignIn("bob@example.com", "hunter two"));
        Assert.Equal("bob@example.com", Refresh());

        string? Refresh()
        {
            // The callback ends the stepping, whether the profile was fetched or taken from what
            // is kept.
            var isDone = false;
            m_Model.FetchData(() => isDone = true);
            Host.StepUntil(() => isDone);
            return m_Model.UserEmailAddress;
        }
    }

    [Fact]
    public void Another_apps_token_is_tried_without_touching_this_apps_and_outlasts_its_sign_out()
    {
        var own = SignIn();
        m_Accounts.Add("bob@example.com", "hunter two");
        var theirs = m_Accounts.Issue("bob@example.com").Refresh;
        SharedKeychainUtil.WriteAccountToken(theirs, "farm");
        // A configuration of its own for the other product line, so that what the trial fetches
        // stays apart from this app's tokens.
        var trial = new SingleSignOnWebServerConfig("farm", TestAccounts.ClientId);

        Finish(new AccountSingleSignOnOperation(trial));
        Assert.Equal(("bob@example.com", own), (Finish(new AccountFetchInfoOperation(trial)).EmailAddress, Config.AccessToken));

        Finish(m_Model.AccountSignOut());
        // Signing out removes only this product line's shared token; the other one is then what
        // the configuration finds.
        Assert.Equal((theirs, null), (Config.SharedToken, SharedKeychainUtil.ReadAccountToken(TestAccounts.ProductLine)));
    }

    /// <summary>
    /// The first token has a "_", which belongs to the URL-safe alphabet and not to plain Base64,
    /// and no padding. The second has only two parts, and the third has a middle that is not Base64
    /// at all; they give null instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("e30.eyJpZCI6Ij8_Pj4ifQ.x", "??>>")]
    [InlineData("e30.eyJpZCI6ImEifQ", null)]
    [InlineData("e30.!!!.x", null)]
    [InlineData("e30.bm8.x", null)]
    public void The_account_is_read_off_a_token_that_can_be_read(string token, string? id)
    {
        Assert.Equal(id, JsonWebTokenUtil.GetAccountId(token));
        // Wrapping a token and encoding it again must not change the answer, also where no wrapper
        // can be made.
        Assert.Equal(id, JsonWebTokenUtil.GetAccountId(WebToken.Create(token)?.Encode()));
    }

    [Fact]
    public void A_developer_gets_the_mocks_that_are_picked_and_a_player_never_does()
    {
        var chooser = new AccountChooser();
        MockChoice.Set(typeof(MockAccountModel), "NoAccount");
        MockChoice.Set(typeof(MockAccountCreationOperation), "EmailAlreadyExists");
        MockChoice.Set(typeof(MockAccountSignOutOperation), "TimeOut");
        // The mocks are already picked at this point, but without the developer flag the real
        // model is still handed out.
        Assert.IsType<AccountModel>(chooser.Account);

        AppFacts.IsForDeveloper = true;
        var creation = Finish(chooser.Account.AccountCreation(Email, Password), Failure.RequestError);
        Finish(chooser.Account.AccountSignIn(Email, Password));
        Finish(chooser.Account.AccountSignOut(), Failure.Cancelled);

        Assert.Equal(AccountCreationOperationError.EmailAlreadyExists, creation.RequestError);
        // The mock's sign-out timed out and leaves it signed in, unlike the real one. The real
        // model is untouched, and no web call was sent.
        Assert.Equal((true, false, 0), (chooser.Account.IsUserSignedIn, m_Model.IsUserSignedIn, WebCall.SentCount));
    }

    public override void Dispose()
    {
        // Comes first, so that the service has stopped listening to the host's frames before the
        // base class cleans up.
        m_Service.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Makes the request that Asked skips, and returns the new access token for later comparison.
    /// </summary>
    private string? SignIn()
    {
        Finish(m_Model.AccountSignIn(Email, Password));
        return Config.AccessToken;
    }

    /// <summary>
    /// Keeps the operation's own type, so that a caller can read its result in the same expression.
    /// The limit of 2000 frames leaves room for an operation that times out after 1801. A cancelled
    /// operation also has to end in the Error state.
    /// </summary>
    private T Finish<T>(T operation, Failure error = Failure.None) where T : IAccountOperation
    {
        Host.StepUntil(() => !operation.KeepWaiting, limit: 2000);
        Assert.Equal(error, operation.Error);
        Assert.Equal(error == Failure.None ? AccountOperationState.Complete : AccountOperationState.Error, operation.State);
        return operation;
    }
}
