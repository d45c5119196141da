/*
 * Plays signing in from the form to its end: typing and focus, slips, failures of the service,
 * replies that come too late, and the ways to other flows. Begin starts the game and opens the
 * form with callbacks that note in m_Ends how the flow ended; Send fills the form and taps the
 * button, and the test then awaits the view that has to follow. Replies are scripted on the
 * service before the request goes out, else its test accounts answer. Time is counted in frames,
 * 60 to a second, so a time-out passes by stepping the host.
 */
using System.IO;
using VantoStore;
using static Tests.TestService;

namespace Tests.Parents;

public sealed class SignInTests : ParentTest
{
    private const string Result = "Account Sign In Result", Other = "bob@example.com";

    /// <summary>
    /// Gets "back" or "complete" from the callbacks that Begin hands over. Comparing the whole list
    /// also shows that a flow has not ended twice, or too early.
    /// </summary>
    private readonly List<string> m_Ends = [];

    /// <summary>
    /// Not a plain getter: each read lets the flow rest and fails unless the form is on top, so
    /// reading it also checks that a flow has led back here.
    /// </summary>
    private AccountSignInView Form => Await<AccountSignInView>();

    [Fact]
    public void A_parent_signs_in_by_keys_in_which_return_moves_on_and_never_sends()
    {
        Begin();
        // Set so that the assertion below can show that signing in clears it.
        Account.IsAccountCreationInProgress = true;

        Fill(Form.m_EmailInput, Email);
        Host.Press(KeyboardKey.Return);
        Host.Step(20);
        Host.Type(Password);
        Host.Step();
        Host.Press(KeyboardKey.Return);
        Host.Step(20);
        // Return has been pressed in both fields by now. The first press moved the focus, as the
        // password landed in its field; the second sent nothing, as no path has been asked for.
        Assert.Equal((Password, ""), (Form.Password, Asked));
        Tap("Sign in");

        AwaitClosed();
        Assert.Equal(["complete"], m_Ends);
        Assert.Equal((true, Email, false), (Account.IsUserSignedIn, Account.UserEmailAddress, Account.IsAccountCreationInProgress));
        Assert.Equal(["Context=Test Action=Success"], EventsOf(Result));
    }

    [Fact]
    public void Another_parent_who_signs_in_is_the_one_whom_support_hears_of_also_after_a_crash()
    {
        Begin();
        Account.UserEmailAddress = "bob@example.com";
        Preferences.Save();
        Send(Email, Password);
        AwaitClosed();

        // Loads the file without saving first, as after a crash: what signing in had not written
        // by itself would be gone, and the older address would come back.
        Preferences.UseFile(Path.Combine(AppFolders.Data, "preferences.json"));
        Open("contact");
        Tap("Report a bug");

        Assert.Equal(Email, Await<AccountContactUsView>().m_EmailInput?.InputText);
    }

    /// <summary>
    /// After 4 frames Tab comes while Return is still moving the focus, and the two together must
    /// lead one field on, not two. After 25 frames the password field already has the focus, so Tab
    /// leads out of it and the typing reaches neither field.
    /// </summary>
    [Theory]
    [InlineData("ada@example", 4, Password)]
    [InlineData(Email, 4, Password)]
    [InlineData(Email, 25, "")]
    public void A_password_typed_after_Return_and_Tab_never_lands_in_the_address(string address, int framesBetween, string password)
    {
        Begin();
        Fill(Form.m_EmailInput, address);
        Host.Press(KeyboardKey.Return);
        Host.Step(framesBetween);
        Host.Press(KeyboardKey.Tab);

        foreach (var letter in Password)
        {
            // One letter every three frames, so that a focus that moves late would split the
            // password between the fields.
            Host.Type($"{letter}");
            Host.Step(3);
        }

        Assert.Equal((address, password), (Form.EmailAddress, Form.Password));
    }

    [Fact]
    public void Shift_and_Tab_lead_back_to_the_password_that_Tab_has_led_out_of()
    {
        Begin();
        Fill(Form.m_EmailInput, Email);
        Fill(Form.m_PasswordInput, "open ");
        Host.Press(KeyboardKey.Tab);
        Host.Step(25);

        Input.ReportKeyDown(KeyboardKey.Tab);
        Host.Type(EditKey.Tab, shift: true);
        Host.Step(25);
        Host.Type("sesame");
        Host.Step();

        // The first half, "open ", has survived, so coming back puts the caret at the end and does
        // not select what is there to be typed over.
        Assert.Equal((Email, "open sesame"), (Form.EmailAddress, Form.Password));
    }

    /// <summary>
    /// Equal places are a click that inserts: "ada-and-bob-who…". 0 to 3 selects "ada" and gives
    /// "bob-who…". 12 to 4 is dragged backwards over "who-has-" and gives "ada-noa-name…".
    /// </summary>
    [Theory]
    [InlineData(3, 3, "-and-bob")]
    [InlineData(0, 3, "bob")]
    [InlineData(12, 4, "no")]
    public void The_first_press_into_a_field_already_goes_by_the_letters_under_the_mouse(int from, int to, string typed)
    {
        const string Long = "ada-who-has-a-name-that-is-longer-than-its-field@example.com";
        Begin();
        Fill(Form.m_EmailInput, Long);
        // Takes the focus out of the address, so that the mouse press below is the first into that
        // field. The address is longer than the field, so a text that shifted on entry would put
        // another letter under the mouse.
        Tap(Form.m_PasswordInput?.InputField);
        Host.Step(2);

        var mouse = Host.PressMouse(PlaceOfLetter(from)).Hold(3);
        if (from != to) mouse.DragTo(PlaceOfLetter(to), 10);
        mouse.Release();
        Host.Step(2);
        Host.Type(typed);
        Host.Step();

        Assert.Equal(Long[..Math.Min(from, to)] + typed + Long[Math.Max(from, to)..], Form.EmailAddress);

        // Measures the text as it lies at the moment of the call: the start of a drag before the
        // press, its end after the press has been held for three frames.
        Vector2 PlaceOfLetter(int index)
        {
            var text = Form.m_EmailInput!.InputField.TextElement!;
            return text.GetInParents<Canvas>()!.SceneToScreen(text.Transform.PointToScene(text.CaretAt(index).Center.WithZ(0f)));
        }
    }

    /// <summary>
    /// The address is looked at before the password: in the first two cases both are wrong, and the
    /// note is about the address.
    /// </summary>
    [Theory]
    [InlineData("", "", typeof(ErrorAccountMissingEmailView))]
    [InlineData("ada@example", "", typeof(ErrorAccountInvalidEmailView))]
    [InlineData(Email, "", typeof(ErrorAccountSignInMissingPasswordView))]
    public void A_slip_gets_a_note_over_the_unchanged_form_and_no_request(string email, string password, Type note)
    {
        Begin();
        var form = Form;

        Send(email, password);
        Assert.IsType(note, Await<View>());
        Host.Press(KeyboardKey.Escape);

        Assert.Equal((form, email, ""), (Form, Form.EmailAddress, Asked));
    }

    /// <summary>
    /// Status 0 stands for no reply at all. A 422 shows the service's own message if it has one,
    /// with the typed password masked: "open sesame" becomes "****", but "reopen sesames" stays,
    /// since there it is part of longer words. An empty message falls back to the general trouble
    /// view, though it is still tracked as InputValidationError. A 200 without usable tokens counts
    /// as a failure too.
    /// </summary>
    [Theory]
    [InlineData(403, "", typeof(ErrorAccountWrongCredentialsView), "don't match", "RequestError Request Error=WrongInformation")]
    [InlineData(422, """{"message":"Too odd."}""", typeof(WebErrorView), "Too odd.", "RequestError Request Error=InputValidationError")]
    [InlineData(422, """{"message":"\"open sesame\" won't open."}""", typeof(WebErrorView), "\"****\" won't open.",
        "RequestError Request Error=InputValidationError")]
    [InlineData(422, """{"message":"No reopen sesames."}""", typeof(WebErrorView), "No reopen sesames.",
        "RequestError Request Error=InputValidationError")]
    [InlineData(422, """{"message":""}""", typeof(ErrorTroubleConnectingView), "Retry", "RequestError Request Error=InputValidationError")]
    [InlineData(500, "", typeof(ErrorTroubleConnectingView), "Retry", "Unknown Request Error=None")]
    [InlineData(200, "<html>", typeof(ErrorTroubleConnectingView), "Retry", "ResponseParsingFailed Request Error=None")]
    [InlineData(200, "{}", typeof(ErrorTroubleConnectingView), "Retry", "ResponseParsingFailed Request Error=None")]
    [InlineData(0, "", typeof(ErrorTroubleConnectingView), "Retry", "Cancelled Request Error=None")]
    public void A_failure_is_told_and_leads_back_to_the_address_without_the_password(
        int status, string reply, Type message, string words, string error)
    {
        Begin();
        Service.On("POST", "/auth/login", status == 0 ? Service.Never() : Text(reply, status));

        Send(Email, Password);
        Assert.IsType(message, Await<View>());
        Assert.Contains(words, Words);
        Tap("ButtonClose");

        Assert.Equal((Email, "", false), (Form.EmailAddress, Form.Password, Account.IsUserSignedIn));
        Assert.StartsWith(
            $"Context=Test Action=ErrorScreen Error={error} Request Error Url=/auth/login Request Error Code={status} Request Result=",
            Assert.Single(EventsOf(Result)));
    }

    /// <summary>
    /// The texts fill the card in different ways: 540 characters that fit, 54,000 that cannot,
    /// Japanese without spaces to break at, and short lines that run out of height long before
    /// width.
    /// </summary>
    [Theory]
    [InlineData("Please choose another one. ", 20, true)]
    [InlineData("Please choose another one. ", 2000, false)]
    [InlineData("別のものを選んでください。", 40, false)]
    [InlineData("No.\n", 50, false)]
    public void A_message_of_the_service_is_shown_as_far_as_its_card_has_room(string words, int times, bool isWhole)
    {
        var message = string.Concat(Enumerable.Repeat(words, times));
        Begin();
        Service.On("POST", "/auth/login", Text(PlainJson.Write(new AccountSignInOperation.ErrorResponseJson { message = message }), 422));

        Send(Email, Password);

        var body = Await<WebErrorView>().BodyText!;
        // What is shown, without its ellipsis, has to be the beginning of the message. The lines
        // must also take up 80 to 100 percent of the body's height, so cutting far too early fails
        // just as overflowing does.
        Assert.StartsWith(body.Text.TrimEnd('…'), message);
        Assert.Equal(isWhole, body.Text == message);
        Assert.InRange(body.LayOut(body.Text, body.Area.Size).Sum(line => line.Height), 0.8f * body.Area.Size.Y, body.Area.Size.Y);
    }

    [Fact]
    public void A_parent_whose_tokens_cannot_be_stored_is_not_told_that_signing_in_has_worked()
    {
        Begin();
        // A folder in the place of the key file keeps the tokens from being stored, though the
        // service has accepted the password. Once it is deleted, Retry has to succeed.
        var keyFile = Directory.CreateDirectory(Path.Combine(AppFolders.Data, "secrets.key"));
        Send(Email, Password);
        Await<ErrorTroubleConnectingView>();
        Assert.Equal((false, null, 0), (Account.IsUserSignedIn, Account.UserEmailAddress, m_Ends.Count));

        keyFile.Delete();
        Tap("Retry");

        AwaitClosed();
        Assert.Equal((true, "complete"), (Account.IsUserSignedIn, Assert.Single(m_Ends)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reply_that_comes_after_the_time_out_does_not_replace_who_has_signed_in_since(bool inAnotherWindow)
    {
        var file = Path.Combine(AppFolders.Data, "preferences.json");
        Accounts.Add(Other, Password);
        Begin();
        GiveUpOn(Email);
        // Saved now, so that early holds the state in which nobody has signed in yet.
        Preferences.Save();
        var early = File.ReadAllText(file);
        Service.On("POST", "/auth/login", TokensOf(Other));
        Send(Other, Password);
        AwaitClosed();
        var (late, token) = (File.ReadAllText(file), Account.WebServerConfig.RefreshToken);
        // Puts this window back to the time before the second parent signed in, while the file
        // already names that parent. Its memory alone would then let the late reply through.
        if (inAnotherWindow)
        {
            File.WriteAllText(file, early);
            Preferences.UseFile(file);
            File.WriteAllText(file, late);
        }

        // The late reply is due about five seconds after the time-out, so ten seconds see it
        // arrive.
        Host.Step(10 * 60);

        Preferences.UseFile(file);
        Assert.Equal((token, Other), (Account.WebServerConfig.RefreshToken, Account.UserEmailAddress));
    }

    [Fact]
    public void A_parent_who_is_signed_in_by_a_late_reply_does_not_write_to_support_as_the_one_before()
    {
        Accounts.Add(Other, Password);
        Begin();
        Send(Other, Password);
        AwaitClosed();
        Open("sign-out");
        AwaitClosed();
        Open("sign-in");
        GiveUpOn(Email);
        Tap(Form.m_BackButton);
        AwaitClosed();
        Host.Step(10 * 60);
        Assert.True(Account.IsUserSignedIn);

        Open("contact");
        Tap("Report a bug");

        // Nobody has signed in since the time-out, so the late reply does sign this parent in, but
        // the address is not known from it. The field stays empty rather than naming the parent
        // who signed out.
        Assert.Equal("", Await<AccountContactUsView>().m_EmailInput?.InputText);
    }

    [Fact]
    public void Without_a_network_nothing_is_sent_and_retry_sends_what_was_typed()
    {
        Begin();
        Connectivity.Pretended = Reachability.None;
        Send(Email, Password);
        Await<ErrorNoInternetRetryView>();

        Connectivity.Pretended = null;
        Tap("Retry");

        AwaitClosed();
        // A single request for two attempts: the first stopped at the missing network, and Retry
        // sent the typed values without the form being filled again.
        Assert.Equal("/auth/login", Asked);
        Assert.Equal(["Context=Test Action=ErrorScreen Error=No Internet", "Context=Test Action=Success"], EventsOf(Result));
    }

    [Fact]
    public void Without_services_no_call_leaves_and_the_fifth_failure_offers_help_and_starts_the_count_over()
    {
        Begin(hasServices: false);
        Send(Email, Password);
        // Send is the first failure and the four retries make it five, at which the help view
        // takes the place of the usual one. The failure after that brings the usual view again, so
        // the count has started over.
        for (var retry = 0; retry < 4; retry++) Tap(Await<ErrorTroubleConnectingView>().PrimaryButton);

        Tap(Await<ErrorContactUsView>().PrimaryButton);
        Assert.Equal(AccountContactUsForm.ForceOpenView.Form, Await<AccountContactUsView>().ForceOpenTo);
        Tap("ButtonClose");
        Send(Email, Password);

        Await<ErrorTroubleConnectingView>();
        // Counts the calls that were sent and not the service's requests, as without settings a
        // call would not have to arrive at the test service.
        Assert.Equal(0, WebCall.SentCount);
    }

    [Fact]
    public void The_address_last_typed_follows_the_parent_through_the_other_flows()
    {
        Begin();
        Fill(Form.m_EmailInput, Email);
        Tap("Forgot password?");
        Await<AccountCheckEmailView>();
        Assert.Contains(Email, Words);
        Tap("Back to Sign In");

        Tap("Get Started?");
        Assert.Equal(Email, Await<AccountCreationView>().EmailAddress);
        Fill(Await<AccountCreationView>().m_EmailInput, "bob@example.com");
        Tap("Sign in");
        Assert.Equal("bob@example.com", Form.EmailAddress);
        Host.Press(KeyboardKey.Escape);

        AwaitClosed();
        // Moving on to the other flows and back has not ended this one: the first callback comes
        // with Escape. Of these moves, only the one to the forgotten password is tracked under
        // this event.
        Assert.Equal(["back"], m_Ends);
        Assert.Equal(["Context=Test Action=Forgot Password"], EventsOf(Result));
    }

    [Fact]
    public void A_form_offers_only_the_ways_that_lead_somewhere()
    {
        Start();
        // Bypasses Begin, which would hand over a callback for going back. Without one Escape has
        // nowhere to lead, so the same form must stay, with no button for going back.
        Facade.CoordinatorRunner.RunNext(new AccountSignInCoordinator { HideCreateAccount = true });
        var form = Form;

        Host.Press(KeyboardKey.Escape);

        Assert.Same(form, Form);
        Assert.Equal(["Show", "Sign in", "Forgot password?"], form.Object.GetAllInChildren<CanvasButton>().Select(LabelOf));
        Assert.True(form.m_CreateAccountSpacer?.ActiveSelf);

        static string? LabelOf(CanvasButton button) => button.GetInChildren<CanvasText>()?.Text;
    }

    /// <summary>
    /// "Test" comes back as Context=Test in the tracked events.
    /// </summary>
    private void Begin(bool hasServices = true)
    {
        Start(hasServices);
        Facade.OpenAndGoToAccountSignIn("Test", () => m_Ends.Add("back"), () => m_Ends.Add("complete"), null);
    }

    /// <summary>Signs in, and goes back to the form after half a minute. The reply comes five seconds later.</summary>
    private void GiveUpOn(string email)
    {
        // The reply takes 35 seconds' worth of frames, longer than the request waits, so the
        // trouble view appears first and the reply is still on its way when this method returns.
        Service.On("POST", "/auth/login", Late(35 * 60, TokensOf(email)));
        Send(email, Password);
        Tap(Await<ErrorTroubleConnectingView>().BackButton);
    }

    /// <summary>
    /// The pair is issued when the reply is set up, not when it is sent, and the test accounts know
    /// it like one from a real sign-in.
    /// </summary>
    private Reply TokensOf(string email)
    {
        var (access, refresh) = Accounts.Issue(email);
        return Text(PlainJson.Write(new AccountSignInOperation.ResponseJson { access_token = access, refresh_token = refresh }));
    }

    /// <summary>
    /// Fills both fields each time, since a failure empties the password. Does not wait for the
    /// outcome: the caller awaits the view, or the closing, that it expects.
    /// </summary>
    private void Send(string email, string password)
    {
        Fill(Form.m_EmailInput, email);
        Fill(Form.m_PasswordInput, password);
        Tap("Sign in");
    }
}
