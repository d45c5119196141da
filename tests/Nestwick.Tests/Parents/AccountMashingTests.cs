using System.Text.Json;
using VantoStore;
using static Tests.TestService;

namespace Tests.Parents;

public sealed class AccountMashingTests : ParentTest
{
    [Theory]
    [InlineData("sign-in", "en-US")]
    [InlineData("creation", "en-HK")]
    [InlineData("migration", "en-US")]
    [InlineData("get-started", "en-US")]
    public void Mashing_through_slow_replies_never_leaves_the_school_covered_paused_or_mute(string flow, string locale)
    {
        SystemLocale.Current = new(locale, "en");
        Start(inSchool: true);
        var (access, refresh) = Accounts.Issue(Email);
        var tokens = Text(JsonSerializer.Serialize(new { access_token = access, refresh_token = refresh }));
        Reply[] replies = [Text("", 403), Text("", 409), tokens, Text("", 500), Text("""{"message":"No."}""", 422)];
        foreach (var path in new[] { "/auth/login", "/account" })
            Service.On("POST", path, _ => Late(50, replies[Service.Requests.Count % replies.Length]));
        Service.On("GET", "/account", Late(50, Text("", 500)));
        Account.SingleSignOnStatus = new() { IsValid = true, EmailAddress = Email, AccessToken = access, RefreshToken = refresh };

        var seen = Mash(OpenPastTheGate, seed: 1, frames: 3000);

        Assert.Contains(typeof(ActivityIndicatorConnectingView), seen);

        void OpenPastTheGate()
        {
            Open(flow);
            ParentalLockCoordinator.HasPassedParentalLock = true;
        }
    }

    /// <summary>The welcome has no way out but through the form for a new account.</summary>
    protected override void Leave()
    {
        Settle();
        if (Top is AccountGettingStartedView) Tap("Get started");
        else base.Leave();
    }
}
