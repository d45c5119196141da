using VantoStore;
using static Tests.TestService;

namespace Tests.Parents;

public sealed class AccountCreationTests : ParentTest
{
    private const string Result = "Create Account Result", Newcomer = "bob@example.com";

    private readonly List<string> m_Ends = [];

    private AccountCreationView Form => Await<AccountCreationView>();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_account_is_made_only_once_the_parent_has_agreed_by_the_box_or_on_the_note(bool ticks)
    {
        Begin();

        Send(Newcomer, Password, ticks);
        if (!ticks)
        {
            Await<ErrorAccountPolicyAndTermsView>();
            Assert.Empty(Asked);
            Tap("I agree");
        }

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal((true, Newcomer, "/account"), (Account.IsUserSignedIn, Account.UserEmailAddress, Asked));
        Assert.Equal(["Context=Test Action=Success"], EventsOf(Result));
    }

    [Theory]
    [InlineData("", "", typeof(ErrorAccountMissingEmailView), "")]
    [InlineData("bob@@example.com", "", typeof(ErrorAccountInvalidEmailView), "")]
    [InlineData(Newcomer, "", typeof(ErrorAccountCreationMissingPasswordView), "")]
    [InlineData("bob@example.invalid", Password, typeof(WebErrorView), "/account")]
    [InlineData(Email, Password, typeof(AccountAlreadyExistsView), "/account")]
    public void What_is_wrong_is_told_and_the_form_keeps_address_and_tick(string email, string password, Type message, string asked)
    {
        Begin();

        Send(email, password);
        Assert.IsType(message, Await<View>());
        Host.Press(KeyboardKey.Escape);

        Assert.Equal((email, "", true, asked), (Form.EmailAddress, Form.Password, Form.IsPolicyAndTermsChecked, Asked));
    }

    [Fact]
    public void A_known_address_is_named_and_leads_to_support_or_to_signing_in()
    {
        Begin();
        Send(Email, Password);
        Assert.Contains(Email, Await<AccountAlreadyExistsView>().BodyText?.Text);

        Tap("Contact us");
        Await<AccountContactUsView>();
        Tap("ButtonClose");
        Send(Email, Password, ticks: false);
        Tap("Sign in");
        Fill(Await<AccountSignInView>().m_PasswordInput, Password);
        Tap("Sign in");

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal(["Action=Contact Us", "Action=Sign In"], EventsOf("Account Exists Result"));
        Assert.Equal(["Context=Account Creation Action=Success"], EventsOf("Account Sign In Result"));
    }

    [Fact]
    public void Whoever_can_go_back_is_offered_retry_after_every_kind_of_failed_connection_and_never_a_skip()
    {
        Begin();
        Connectivity.Pretended = Reachability.None;
        Send(Newcomer, Password);
        Await<ErrorNoInternetRetryView>();
        Connectivity.Pretended = null;

        foreach (var reply in new[] { Text("", 500), Text("<html>"), Service.Never() })
        {
            Service.On("POST", "/account", reply);
            Tap("Retry");
            Await<ErrorTroubleConnectingView>();
        }

        Assert.Equal(
            ["Error=No", "Error=Unknown", "Error=ResponseParsingFailed", "Error=Cancelled"],
            EventsOf(Result).Select(line => line.Split(' ')[2]));
        Assert.False(Account.IsUserSignedIn);
    }

    [Fact]
    public void Without_services_an_unfinished_account_can_be_skipped_at_the_second_failure_and_is_given_up_at_the_second_skip()
    {
        Start(hasServices: false);
        Account.IsAccountCreationInProgress = true;

        for (var skips = 1; skips <= 2; skips++)
        {
            Facade.OpenAndGoToOnBoarding("Test", null, () => m_Ends.Add("complete"));
            Send(Newcomer, Password);
            Tap(Await<ErrorTroubleConnectingView>().PrimaryButton);
            Tap("Skip for now");
            AwaitClosed();
            Assert.Equal((skips, skips < 2), (Account.AccountCreationSkippedCount, Account.IsAccountCreationInProgress));
        }

        Assert.Equal((2, 0), (m_Ends.Count, WebCall.SentCount));
        Assert.Equal("Context=Complete Creation Action=Skip", EventsOf(Result)[^1]);
        Assert.Equal("AccountStatus=Logged Out Action=Complete Creation", EventsOf("Account Onboarding")[^1]);
    }

    [Fact]
    public void Each_document_opens_only_behind_a_gate_of_its_own()
    {
        Begin();
        Fill(Form.m_EmailInput, Newcomer);

        Tap("Privacy Policy");
        PassGate();
        Tap("Terms of Use");
        Tap(Await<AgeVerificationParentalLockView>().m_CancelButton?.Face);

        Assert.Equal(Newcomer, Form.EmailAddress);
        Assert.Equal(["https://www.example.com/account/privacy"], Browser.Opened);
        Assert.Equal(["Context=Create Account"], EventsOf("Store Link To Terms Of Use"));
    }

    [Fact]
    public void In_a_restricted_region_the_form_opens_only_with_both_consents_which_are_asked_for_once()
    {
        SystemLocale.Current = new("en-HK", "en");
        Begin();
        var consent = Await<AccountDataCollectionView>();
        Host.Press(KeyboardKey.Escape);

        Tap(consent.ImproveAppToggleStep?.m_ToggleButton);
        Tap(consent.ContinueButton, consent.ContinueButton, consent.BackButton);
        Await<ErrorAccountDataCollectionView>();
        Assert.False(Facade.StoreModel?.IsDataCollectionAllowed);
        Tap("ButtonClose");
        Assert.Same(consent, Await<View>());
        Tap(consent.TransferDataToggleStep?.m_ToggleButton, consent.ContinueButton);
        Tap(Form.m_BackButton);
        AwaitClosed();

        Open("creation");
        Await<AccountCreationView>();
        Assert.Equal(["back"], m_Ends);
    }

    private void Begin()
    {
        Start();
        Facade.OpenAndGoToAccountCreation("Test", () => m_Ends.Add("back"), () => m_Ends.Add("complete"), null, null);
    }

    private void Send(string email, string password, bool ticks = true)
    {
        Fill(Form.m_EmailInput, email);
        Fill(Form.m_PasswordInput, password);
        if (ticks) Tap(Form.m_FooterPolicyAndTermsToggle);
        Tap("Continue");
    }
}
