/*
 * Tests how an account token that a sibling app left in the shared keychain is offered, taken,
 * turned down or given back. Share starts the app, names the sibling's product line in the
 * preferences and writes a token under it. OpenQuestion builds on that and taps through to the
 * view that asks whether to use the account. From there the tests press buttons and compare the
 * sign-in state, the paths requested and the tracked events. Trial runs the data step on its own,
 * without the views before it.
 */
using VantoStore;
using VantoUtils;
using static Tests.TestService;

namespace Tests.Parents;

public sealed class SingleSignOnTests : ParentTest
{
    private const string Sibling = "farm";

    /// <summary>
    /// Both rows begin with the token exchange and the profile for the question, and the yes asks
    /// for the profile again. In the second row that last request meets an expired token, so a
    /// refresh and one more try follow.
    /// </summary>
    [Theory]
    [InlineData(false, "/auth/sso /account /account")]
    [InlineData(true, "/auth/sso /account /account /auth/token /account")]
    public void Another_apps_account_is_offered_and_taken_only_on_a_yes_also_if_its_token_ran_out_meanwhile(bool expires, string asked)
    {
        OpenQuestion();
        Assert.Contains(Email, Words);
        Assert.False(Account.IsUserSignedIn);
        // Expiry has to wait until the question is open, or the first two requests would meet it
        // as well.
        if (expires) Accounts.Expire();

        Tap("Continue");
        Tap(Await<AccountWelcomeBackView>().PrimaryButton);

        AwaitClosed();
        Assert.Equal((true, Email, asked), (Account.IsUserSignedIn, Account.UserEmailAddress, Asked));
        Assert.Equal(["Context=Get Started - Known User"], EventsOf("Confirm Account Impression"));
    }

    [Fact]
    public void A_parent_whose_account_can_no_longer_be_taken_is_not_welcomed_but_led_back()
    {
        OpenQuestion();
        // With the refresh token gone too, renewal cannot rescue the yes, so the flow has to fall
        // back to the start and the form.
        Accounts.Expire(refreshTokensToo: true);

        Tap("Continue");

        Await<AccountGettingStartedView>();
        Assert.False(Account.IsUserSignedIn);
        Assert.Single(TakeErrors());
        Tap("Sign in");
        Await<AccountSignInView>();
    }

    [Fact]
    public void A_parent_can_go_back_ask_for_the_form_instead_or_skip()
    {
        OpenQuestion();

        Host.Press(KeyboardKey.Escape);
        Tap("Sign in");
        Tap("Use a different account");
        Tap(Await<AccountSignInView>().m_BackButton);
        Tap("Skip for now");

        AwaitClosed();
        Assert.False(Account.IsUserSignedIn);
        // The question was left twice, by Escape and by asking for the form, and each way out is
        // tracked once. Leaving the form and skipping add nothing here.
        Assert.Equal(["Action=Back", "Action=Different Account"], EventsOf("Confirm Account Result"));
    }

    [Fact]
    public void While_a_slow_profile_is_awaited_nothing_else_can_be_chosen()
    {
        var question = OpenQuestion();
        // The late reply is a 500 with an empty body, so when Email is back at the end it cannot
        // have come from that reply.
        Account.UserEmailAddress = "bob@example.com";
        Service.On("GET", "/account", Late(200, Text("", 500)));

        // Three taps fall into the wait, but the single Continue event below shows that only the
        // first one counted.
        Tap(question.PrimaryButton, question.PrimaryButton, question.BackButton);

        Await<AccountWelcomeBackView>();
        Assert.Equal(["Action=Continue"], EventsOf("Confirm Account Result"));
        Assert.Equal(Email, Account.UserEmailAddress);
    }

    [Fact]
    public void Signing_out_gives_back_only_this_apps_sign_in_and_not_that_of_an_app_that_was_started_later()
    {
        const int OneSave = 200;
        Start();
        SignIn();
        Host.Step(OneSave);
        // This handler stands for the other app. It opens the file after our own token has had
        // time to be saved and adds two keys, which our later sign-out must leave in place.
        var other = new AndroidStorageHandler(SharedKeychainUtil.EncryptionKey, SharedKeychainUtil.StorageFileName);
        foreach (var key in new[] { Sibling, "latest" }) other.SetStringInStore(KeyOf(key), """{"token":"theirs"}""");
        Host.Step(OneSave);

        Open("sign-out");
        AwaitClosed();
        Host.Step(OneSave);

        // A fresh handler reads what is on disk now, not what the earlier one remembers. Our own
        // product line is among the keys asked for and must be missing from the answer.
        var file = new AndroidStorageHandler(SharedKeychainUtil.EncryptionKey, SharedKeychainUtil.StorageFileName);
        string[] keys = [Sibling, "latest", TestAccounts.ProductLine];
        Assert.Equal([Sibling, "latest"], keys.Where(key => file.DiskStoreContainsKey(KeyOf(key))));
        Assert.False(Preferences.Has(KeyOf("latest")));

        static string KeyOf(string key) => SharedKeychainUtil.GetFormattedKeyName("Store", "AccountToken", key);
    }

    /// <summary>
    /// The first three troubles stop the trial before any request. A bad token is refused at the
    /// exchange, and only the last row gets as far as the profile, which fails with 500.
    /// </summary>
    [Theory]
    [InlineData("no line", "")]
    [InlineData("no token", "")]
    [InlineData("signed in", "")]
    [InlineData("bad token", "/auth/sso")]
    [InlineData("no profile", "/auth/sso /account")]
    public void A_trial_that_fails_says_so_and_leaves_nothing_to_offer(string trouble, string asked)
    {
        Share(trouble == "bad token" ? "stale" : null);
        if (trouble == "no token") SharedKeychainUtil.DeleteAccountToken(Sibling);
        if (trouble == "no line") StorePrefs.Instance.Account.m_SingleSignOnProductLine = "";
        if (trouble == "signed in") SignIn();
        Service.On("GET", "/account", Text("", 500));

        Facade.CoordinatorRunner.RunNext(new Trial());

        AwaitClosed();
        Assert.Contains("AccountSingleSignOnDataCoordinator ended in failure", Assert.Single(TakeErrors()));
        Assert.Equal((asked, false), (Asked, Account.SingleSignOnStatus.IsValid));
    }

    [Fact]
    public void An_account_without_an_address_is_not_offered()
    {
        Share();
        Service.On("GET", "/account", Text("""{"id":"1"}"""));

        Open("single-sign-on");
        Tap("Sign in");
        PassGate();

        Await<AccountSignInView>();
        // The access token shows that the exchange did succeed, so the missing address alone keeps
        // the question away.
        Assert.NotEmpty(Account.SingleSignOnStatus.AccessToken ?? "");
    }

    /// <summary>
    /// Without an argument a valid refresh token is issued for Email. Any other text, such as
    /// "stale", was not issued by Accounts and fails at the exchange.
    /// </summary>
    private void Share(string? token = null)
    {
        Start();
        StorePrefs.Instance.Account.m_SingleSignOnProductLine = Sibling;
        SharedKeychainUtil.WriteAccountToken(token ?? Accounts.Issue(Email).Refresh, Sibling);
    }

    /// <summary>
    /// Returns once the question is shown, when the exchange and the first profile request are
    /// already done.
    /// </summary>
    private AccountSingleSignOnConfirmationView OpenQuestion()
    {
        Share();
        Open("single-sign-on");
        Tap("Sign in");
        PassGate();
        return Await<AccountSingleSignOnConfirmationView>();
    }

    private sealed class Trial : OnboardingCoordinator
    {
        protected override IEnumerator RunImpl()
        {
            yield return RunAccountSingleSignOnData(
                SingleSignOnProductLine, SingleSignOnClientId, OnAccountSingleSignOnGetDataComplete, OnAccountSingleSignOnError);
        }
    }
}
