using VantoStore;

namespace Tests.Parents;

public sealed class OnboardingTests : ParentTest
{
    private const string Newcomer = "bob@example.com";

    private readonly List<string> m_Ends = [];

    [Fact]
    public void The_first_run_welcomes_and_only_an_adult_gets_to_sign_in()
    {
        Begin();
        Tap("Sign in");
        Tap(Await<AgeVerificationParentalLockView>().m_CancelButton?.Face);
        Tap("Sign in");
        PassGate();
        Fill(Await<AccountSignInView>().m_EmailInput, Email);
        Fill(Await<AccountSignInView>().m_PasswordInput, Password);
        Tap("Sign in");

        Await<AccountWelcomeBackView>();
        Host.Press(KeyboardKey.Escape);
        Assert.True(Account.ShouldDisplayGetStarted);
        Tap("Play now");

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.False(Account.ShouldDisplayGetStarted);
        Assert.Equal(["AccountStatus=Logged Out Action=Get Started"], EventsOf("Account Onboarding"));
        Assert.Equal(["Context=Get Started Action=Success"], EventsOf("Account Sign In Result"));
    }

    [Theory]
    [InlineData(false, "Get started", typeof(AccountCreationView), "Get Started, Create Account")]
    [InlineData(true, "Get started", typeof(AccountCreatePitchView), "Get Started, Migration")]
    [InlineData(true, "Sign in", typeof(AccountCreatePitchView), "Sign In, Migration")]
    public void The_welcome_leads_where_the_settings_say_and_closing_there_ends_it(bool migrates, string label, Type next, string actions)
    {
        Begin();
        StorePrefs.Instance.Account.m_EnableAccountMigration = migrates;

        Tap(label);
        PassGate();
        Assert.IsType(next, Await<View>());
        Tap("ButtonClose");

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal(actions, string.Join(", ", EventsOf("Account Get Started Result").Select(line => line.Split("Action=")[1])));
    }

    [Fact]
    public void A_later_run_invites_to_an_account_whose_two_forms_keep_what_was_typed()
    {
        Begin(isFirstRun: false);
        Tap("Update now");
        PassGate();
        Tap("Continue");
        Tap(Await<ErrorAccountMissingEmailView>().CloseButton);
        Fill(Await<AccountMigrationUpdateEmailView>().m_EmailInput, Newcomer);
        Tap("Continue");
        Fill(Await<AccountMigrationSetPasswordView>().m_PasswordInput, Password);

        Tap("Terms of Use");
        PassGate();
        Tap("ButtonBack");
        Assert.Equal(Newcomer, Await<AccountMigrationUpdateEmailView>().Email);
        Tap("Continue");
        Assert.Equal(Password, Await<AccountMigrationSetPasswordView>().Password);
        Tap("Continue");
        Tap("I agree");
        Await<AccountMigrationCompletedView>();
        Tap("Play now");

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal((Newcomer, "https://www.example.com/account/terms"), (Account.UserEmailAddress, Assert.Single(Browser.Opened)));
        Assert.Equal(["Context=Pitch Account Creation Action=Success"], EventsOf("Create Account Result"));
        Assert.Equal(["Context=Not Forced Status=Yes"], EventsOf("New Account Pitch Result"));
    }

    [Fact]
    public void Every_way_back_ends_at_a_forced_invitation_and_signing_in_gets_past_it()
    {
        Begin(isFirstRun: false, () => Account.IsAccountCreationForced = true);
        Assert.Null(Await<AccountCreatePitchForcedView>().CloseButton);
        Tap("Update now");
        Tap(Await<AgeVerificationParentalLockView>().m_CancelButton?.Face);
        Tap(Await<AccountCreatePitchForcedView>().PrimaryButton);
        PassGate();
        Tap("ButtonBack");
        Tap(Await<AccountCreatePitchForcedView>().PrimaryButton);

        Tap("Use a different account");
        Fill(Await<AccountSignInView>().m_EmailInput, Email);
        Fill(Await<AccountSignInView>().m_PasswordInput, Password);
        Tap("Sign in");
        Tap(Await<AccountMigrationCompletedView>().m_PlayNowButton);

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal(["AccountStatus=Logged Out Action=Force Account Creation"], EventsOf("Account Onboarding"));
    }

    [Theory]
    [InlineData(false, "exit")]
    [InlineData(true, "complete")]
    public void A_parent_who_is_signed_in_sees_at_most_the_update_prompt(bool hasUpdate, string end)
    {
        Begin(prepare: () =>
        {
            SignIn();
            Account.IsAccountCreationInProgress = true;
            ((ConfigModel)Facade.StoreModel!.Config).MockFlow = hasUpdate ? UpdateVersionFlow.UpdateAvailable : UpdateVersionFlow.NoUpdate;
        });

        if (hasUpdate) Tap(Await<AppUpdateView>().CloseButton);

        AwaitClosed();
        Assert.Equal([end], m_Ends);
        Assert.False(Account.IsAccountCreationInProgress);
        Assert.Equal(hasUpdate ? ["AccountStatus=Logged in Action=App Update"] : [], EventsOf("Account Onboarding"));
        Assert.Equal(hasUpdate ? ["Context=Test Status=No"] : [], EventsOf(StoreAnalytics.AppUpdateResult));
    }

    private void Begin(bool isFirstRun = true, Action? prepare = null)
    {
        Start();
        prepare?.Invoke();

        // Each run makes the model once, and the second finds the mark of the first.
        Assert.True(Facade.StoreModel?.IsFirstRun);
        if (!isFirstRun) new StandaloneAppModel().Init();
        Facade.OpenAndGoToOnBoarding("Test", () => m_Ends.Add("exit"), () => m_Ends.Add("complete"));
    }
}
