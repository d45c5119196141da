/*
 * Plays the flows around a forgotten password and signing out, and what becomes of an account that
 * two windows share through one preference file. A test starts the game, signs in where it has to,
 * opens a flow, and then checks the views, the paths asked for, the tracked events or the stored
 * tokens. The second window is played by this same process: GoBackTo lets the game read an older
 * state while the file ends up with the newer one. The window tests that compare tokens therefore
 * load the file again first, to see what is stored and not what this window remembers.
 */
using System.IO;
using VantoPlatform;
using VantoStore;
using static Tests.TestService;

namespace Tests.Parents;

public sealed class PasswordAndSignOutTests : ParentTest
{
    private const string Other = "bob@example.com";
    /// <summary>
    /// Failed stops right before the status code, so that a case can go on with its own number: 500
    /// from a reply, 0 where none came. The URL is a bare path because EventsOf takes the service's
    /// address out.
    /// </summary>
    private const string LogOut = "/auth/logout", Failed = $"Request Error Url={LogOut} Request Error Code=";

    private static string PreferenceFile => Path.Combine(AppFolders.Data, "preferences.json");

    [Fact]
    public void A_good_address_from_the_opener_is_mailed_to_without_a_form()
    {
        Start();

        ForgetPasswordOf(Email);

        Await<AccountCheckEmailView>();
        Assert.Contains(Email, Words);
        Assert.Equal($$"""{"email":"{{Email}}"}""", Assert.Single(Service.Requests).Text);
        Assert.Equal(["Action=Success"], EventsOf("Account Reset Password Result"));
        Host.Press(KeyboardKey.Escape);
        AwaitClosed();
    }

    /// <summary>
    /// Neither null nor "test" can be mailed to, so both bring up the form, empty each time. They
    /// part at the way back from the error: with no address given it is the form again, with one it
    /// is the opener's BackAction, which closes.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("test")]
    public void Going_back_from_an_error_leads_to_an_empty_form_only_if_the_opener_gave_no_address(string? given)
    {
        Start();
        Connectivity.Pretended = Reachability.None;
        ForgetPasswordOf(given);
        var form = Await<AccountForgotPasswordView>();
        Assert.Equal("", form.Email);
        Fill(form.m_EmailInput, Email);
        Tap("Reset password");

        Tap("ButtonClose");

        if (given is null) Assert.Equal("", Await<AccountForgotPasswordView>().Email);
        else AwaitClosed();
    }

    /// <summary>
    /// "401" and "500" double as the status of the scripted reply. An expired token is refused,
    /// renewed at /auth/token and the sign-out asked for once more, which makes three paths, and a
    /// 401 goes the same way. Without a network nothing is asked, yet it counts as a success. A
    /// 500, silence and missing settings are tracked as errors, though the parent is signed out
    /// here all the same.
    /// </summary>
    [Theory]
    [InlineData("fine", LogOut, "Action=Success")]
    [InlineData("expired", $"{LogOut} /auth/token {LogOut}", "Action=Success")]
    [InlineData("401", $"{LogOut} /auth/token {LogOut}", "Action=Success")]
    [InlineData("no network", "", "Action=Success")]
    [InlineData("500", LogOut, $"Action=Error Error=Unknown {Failed}500 Request Result=Oh")]
    [InlineData("time-out", LogOut, $"Action=Error Error=Cancelled {Failed}0 Request Result=")]
    [InlineData("no settings", "", $"Action=Error Error=Unknown {Failed}0 Request Result=")]
    public void Signing_out_ends_signed_out_whatever_happens(string happening, string asked, string tracked)
    {
        Start(hasServices: happening != "no settings");
        SignIn();
        if (happening == "expired") Accounts.Expire();
        if (happening == "no network") Connectivity.Pretended = Reachability.None;
        if (happening == "time-out") Service.On("POST", LogOut, Service.Never());
        if (int.TryParse(happening, out var status)) Service.On("POST", LogOut, Text("Oh", status));

        Open("sign-out");
        Host.StepUntil(() => Top is ActivityIndicatorSigningOutView);
        AwaitClosed();

        Assert.False(Account.IsUserSignedIn);
        Assert.Equal(asked, Asked);
        Assert.Equal([tracked], EventsOf("Account Sign Out Result"));
    }

    [Fact]
    public void A_window_whose_token_another_window_has_spent_takes_the_new_pair_and_signs_nobody_out()
    {
        Start();
        SignIn();
        var early = File.ReadAllText(PreferenceFile);
        Accounts.Expire();
        ComeBack();
        var token = Account.WebServerConfig.RefreshToken;

        GoBackTo(early);
        ComeBack();

        // Each return begins with a refused /account. The first one renews the pair. The second
        // tries the spent token, and as the stored token is still the first one's afterwards, its
        // last /account has gone out with the pair from the file.
        Assert.Equal("/account /auth/token /account /account /auth/token /account", Asked);
        Preferences.UseFile(PreferenceFile);
        Assert.Equal((true, token), (Account.IsUserSignedIn, Account.WebServerConfig.RefreshToken));
    }

    [Theory]
    [InlineData("sign-out")]
    [InlineData("slow sign-out")]
    [InlineData("coming back")]
    [InlineData("coming back with a new address")]
    public void A_window_that_still_shows_the_previous_parent_leaves_the_next_one_signed_in(string act)
    {
        if (act == "slow sign-out") Service.On("POST", LogOut, Late(60, Text("")));
        if (act == "coming back with a new address") Service.On("GET", "/account", Text("""{"email":"ada@example.org"}"""));

        var token = LetAnotherParentSignInElsewhere(() =>
        {
            // The slow sign-out has to leave while the file still names the first parent. Its
            // reply is held for 60 frames, so it arrives when the next parent is already in the
            // file. The other acts begin only after that.
            if (act != "slow sign-out") return;
            Open("sign-out");
            Host.StepUntil(() => Asked.Contains(LogOut));
        });
        if (act == "sign-out") Open(act);
        else if (act != "slow sign-out") ComeBack();
        AwaitClosed();

        Preferences.UseFile(PreferenceFile);
        Assert.Equal((token, Other), (Account.WebServerConfig.RefreshToken, Account.UserEmailAddress));
    }

    [Fact]
    public void Support_hears_of_the_parent_who_has_signed_in_in_another_window()
    {
        // This window has read the preferences with the first parent's address in them, so a form
        // filled from its memory would show the wrong one.
        LetAnotherParentSignInElsewhere();

        Open("contact");
        Tap("Report a bug");
        Assert.Equal(Other, Await<AccountContactUsView>().m_EmailInput?.InputText);
        Tap("ButtonClose");
        AwaitClosed();
        Open("deletion");

        Assert.Equal(Other, Await<AccountRequestDeletionView>().EmailInput?.InputText);
    }

    [Fact]
    public void The_preview_of_the_services_messages_asks_the_staging_service_and_leaves_the_parent_signed_in_as_before()
    {
        Start();
        SignIn();
        var token = Account.WebServerConfig.RefreshToken;
        ServiceSettings.Current.Account[VantoPlatform.Environment.Staging] = new() { Address = Service.Address, ClientId = "staging" };
        // Were the preview to keep this pair as a real new account does, the refresh token would
        // turn into "b", and the last assertion would fail.
        Service.On("POST", "/account", Text("""{"access_token":"a","refresh_token":"b"}"""));
        Service.On("POST", "/auth/login", Text("""{"message":"Too <b>short</b>."}""", 422));
        Facade.CoordinatorRunner.OpenView(Facade.StoreFactory.CreateViewLoader<WebErrorView>(), animated: false, keepPrevious: false);
        var view = Await<WebErrorView>();
        Assert.StartsWith("Something went wrong.", Words);

        // Five pages are shown, but just three of them send a request. The words checked below are
        // those left after the last page.
        foreach (var page in new[] { -1, 0, 1, 2, 3 })
        {
            view.StartRoutine(view.ShowPage(page));
            Host.Step(5);
        }

        Assert.Equal("/account /account /auth/login", Asked);
        Assert.Matches("^Too <b><color=#0E7C7B.*>short", Words);
        Assert.Equal(token, Account.WebServerConfig.RefreshToken);
    }

    /// <summary>Makes this a window that has read the preferences as they were, while another has written them since.</summary>
    private static void GoBackTo(string early, Action? meanwhile = null)
    {
        // The order matters: the newer content is kept, the older one is written and read, and the
        // newer one goes back without being read. What meanwhile writes to the file is lost, for
        // it runs before that last step.
        var late = File.ReadAllText(PreferenceFile);
        File.WriteAllText(PreferenceFile, early);
        Preferences.UseFile(PreferenceFile);
        meanwhile?.Invoke();
        File.WriteAllText(PreferenceFile, late);
    }

    /// <summary>Starts with one parent signed in here, and the next in another window. Returns that one's token.</summary>
    private string? LetAnotherParentSignInElsewhere(Action? meanwhile = null)
    {
        Accounts.Add(Other, Password);
        Start();
        SignIn();
        var early = File.ReadAllText(PreferenceFile);
        Open("sign-in");
        Fill(Await<AccountSignInView>().m_EmailInput, Other);
        Fill(Await<AccountSignInView>().m_PasswordInput, Password);
        Tap("Sign in");
        AwaitClosed();
        var token = Account.WebServerConfig.RefreshToken;
        // Outdates the tokens issued so far, so that this window cannot simply go on with its old
        // one but has to deal with a refusal.
        Accounts.Expire();

        GoBackTo(early, meanwhile);
        return token;
    }

    private void ComeBack()
    {
        // The profile is read again only after a while.
        Host.SetClock(Host.UtcNow.AddMinutes(11));
        Host.Minimise();
        Host.Restore();
        Host.Step(10);
    }

    /// <summary>
    /// Skips the sign-in form, so that BackAction is all that going back can lead to.
    /// </summary>
    private static void ForgetPasswordOf(string? address) => Facade.Open<AccountForgotPasswordCoordinator>("Sign In", flow =>
        (flow.PrefilledEmailAddress, flow.BackAction) = (address, Facade.CloseThen(null)));
}
