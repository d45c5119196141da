/*
 * Drives the contact, deletion and forgot-password forms through failures, bad addresses and hasty
 * tapping. A test first starts the app and sets the reply or the network state. Send then opens
 * the flow, fills the form, taps its button and hands back the address field for later checks.
 * What follows is judged by the view that comes up, the tracked event and the requests that the
 * service received.
 */
using VantoStore;
using static Tests.TestService;

namespace Tests.Parents;

/// <summary>What the flows that send a form have in common: the errors of the way, and standing up to mashing.</summary>
public sealed class SupportFlowTests : ParentTest
{
    private const string Contact = "/account/support/contactus", Reset = "/account/forgotpassword";

    /// <summary>
    /// Pairs each of the three flows with each of the four failures, which makes twelve rows.
    /// </summary>
    public static TheoryData<string, string> Failures
    {
        get
        {
            string[] flows = ["contact", "deletion", "forgot-password"], failures = ["no network", "500", "401", "time-out"];
            var rows = new TheoryData<string, string>();
            foreach (var flow in flows) Array.ForEach(failures, failure => rows.Add(flow, failure));
            return rows;
        }
    }

    [Theory]
    [MemberData(nameof(Failures))]
    public void A_failure_is_shown_and_tracked_and_Retry_sends_the_same_again(string flow, string failure)
    {
        // Contact and deletion share a path and an event name and are told apart by the type
        // alone. The type ends in a space because it is joined directly to "Error=" below, and it
        // is empty for the password flow, whose event has none.
        var (path, eventName, type, thanks) = flow switch
        {
            "contact" => (Contact, "Account Contact Us Result", "Type=ReportBug ", "Thank you!"),
            "deletion" => (Contact, "Account Contact Us Result", "Type=AccountDeletion ", "Request sent"),
            _ => (Reset, "Account Reset Password Result", "", Email),
        };
        var request = $"Request Error Url={path} Request Error Code=";
        // Gives the reply to serve and the error text to expect. The address in the 500 body must
        // come out as four asterisks, a request that is never answered is tracked with code 0, and
        // without a network no request details appear at all.
        var (reply, error) = failure switch
        {
            "500" => (Text($"<html>No room for {Email} here", 500), $"Unknown {request}500 Request Result=<html>No room for **** here"),
            "401" => (Text("", 401), $"AuthorizationFailed {request}401 Request Result="),
            "time-out" => (Service.Never(), $"Cancelled {request}0 Request Result="),
            _ => (Text(""), "No Internet"),
        };
        Start();
        Service.On("POST", path, reply);
        if (failure == "no network") Connectivity.Pretended = Reachability.None;

        Send(flow);

        Assert.IsType(failure == "no network" ? typeof(ErrorNoInternetRetryView) : typeof(ErrorTroubleConnectingView), Await<View>());
        Assert.Equal([$"Action=ErrorScreen {type}Error={error}"], EventsOf(eventName));

        // The network and a good reply must both be back before Retry is tapped, or the second
        // attempt would fail like the first.
        Connectivity.Pretended = null;
        Service.On("POST", path, Text(""));
        Tap("Retry");
        Await<View>();

        Assert.Contains(thanks, Words);
        // Without a network the first attempt never reached the service, so only the retry is
        // counted. The other failures leave two requests to the same path.
        Assert.Equal(failure == "no network" ? path : $"{path} {path}", Asked);
        // The last request is the retry, and it must still carry the address although nobody typed
        // it again.
        Assert.Contains(Email, Service.Requests[^1].Text);
        Tap(flow == "forgot-password" ? "Back to Sign In" : "ButtonClose");
        AwaitClosed();
    }

    [Theory]
    [InlineData("contact")]
    [InlineData("deletion")]
    [InlineData("forgot-password")]
    public void Without_settings_nothing_is_sent_and_the_flow_ends_in_trouble(string flow)
    {
        Start(hasServices: false);

        Send(flow);

        Await<ErrorTroubleConnectingView>();
        Assert.Equal(0, WebCall.SentCount);
    }

    [Theory]
    [InlineData("contact", "", typeof(ErrorAccountMissingEmailView))]
    [InlineData("contact", "ada@", typeof(ErrorAccountInvalidEmailView))]
    [InlineData("deletion", "", typeof(ErrorAccountMissingEmailView))]
    [InlineData("deletion", "ada@", typeof(ErrorAccountInvalidEmailView))]
    [InlineData("forgot-password", "", typeof(ErrorAccountMissingEmailView))]
    [InlineData("forgot-password", "ada@", typeof(ErrorAccountInvalidEmailView))]
    public void A_bad_address_brings_a_note_over_the_form_which_can_then_be_mended_and_sent(string flow, string typed, Type note)
    {
        Start();
        var field = Send(flow, typed);
        Assert.IsType(note, Await<View>());
        // Gives the field some frames to take on its error colour before it is compared.
        Host.Step(15);
        Assert.Equal(field.m_InputFieldErrorColor, field.InputField.TextElement?.Color);
        Assert.Equal("", Asked);

        Tap("ButtonClose");
        Await<AbstractAccountFormView>();
        // The form must come back with the bad text still in it, so that it can be mended and not
        // typed anew.
        Assert.Equal(typed, field.InputText);
        Fill(field, Email);
        Tap(ButtonOf(flow));
        Await<View>();

        // One request in all proves that the bad address was stopped before sending.
        Assert.Contains(Email, Assert.Single(Service.Requests).Text);
    }

    [Theory]
    [InlineData("contact", 1)]
    [InlineData("deletion", 11)]
    [InlineData("forgot-password", 3)]
    [InlineData("sign-out", 4)]
    public void No_mashing_with_slow_replies_leaves_a_dead_screen_or_a_paused_or_silent_school(string flow, int seed)
    {
        var asked = 0;
        Start(inSchool: true);
        // Odd requests fail and even ones succeed, beginning with a failure. The four requests
        // demanded below therefore bring each outcome at least twice.
        Service.On("POST", "/*", _ => Late(40, Text("", ++asked % 2 == 0 ? 200 : 500)));

        // The seed is fixed for each flow, so that a failing run can be repeated.
        Mash(() => Open(flow), seed);

        Assert.True(asked >= 4, $"With {asked} requests the mashing has not been far enough to prove anything.");
        Assert.True(IsPlaying);
    }

    private static string ButtonOf(string flow) => flow == "forgot-password" ? "Reset password" : "Send";

    /// <summary>
    /// Contact alone asks for a topic before its form appears. Notes are filled in only where the
    /// form has a field for them, so one path serves all three flows.
    /// </summary>
    private FormEmailInput Send(string flow, string address = Email)
    {
        Open(flow);
        if (flow == "contact") Tap("Report a bug");
        var form = Await<AbstractAccountFormView>();
        var field = form.GetInChildren<FormEmailInput>()!;
        Fill(field, address);
        if (form.GetInChildren<FormTextAreaInput>() is { } notes) Fill(notes, "The swing is stuck.");
        Tap(ButtonOf(flow));
        return field;
    }
}
