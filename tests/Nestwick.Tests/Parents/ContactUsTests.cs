using System.Text.RegularExpressions;
using VantoStore;
using static Tests.TestService;
using static VantoStore.AccountContactUsForm;

namespace Tests.Parents;

public sealed class ContactUsTests : ParentTest
{
    private const string Result = "Account Contact Us Result";

    /// <summary>The short fields of the last message, as "name=value".</summary>
    private string[] Sent =>
    [
        .. Regex.Matches(Service.Requests[^1].Text, "name=\"?(\\w+)\"?\r\n(?:.+\r\n)*?\r\n([^\r]*)\r\n--")
            .Select(match => $"{match.Groups[1]}={match.Groups[2]}"),
    ];

    [Theory]
    [InlineData("Report a bug", "ReportBug", "description of problem", "We'll be in touch")]
    [InlineData("General question or comment", "GeneralQuestion", "question or comment", "support team</color></b>.\n")]
    public void A_parent_writes_by_keys_alone_and_is_thanked(string subject, string type, string placeholder, string thanks)
    {
        var closed = 0;
        Start();
        Facade.OpenAndGoToContactUs("Test", () => closed++);
        Tap(subject);
        Assert.Contains(placeholder, Words);

        Type("", KeyboardKey.Tab);
        Type("Zoë", KeyboardKey.Return);
        Type(Email, KeyboardKey.Tab);
        Type("One line", KeyboardKey.Return);
        Type("and another", KeyboardKey.Return);
        Assert.Equal("", Asked);
        Tap("Send");
        var view = Await<AccountContactUsView>();

        Assert.Equal([$"issueType={type}", "name=Zoë", $"senderEmail={Email}", "notes=One line\nand another", "productLine=school"], Sent);
        Assert.Contains(thanks, $"{Words}\n");
        Assert.False(view.m_BackButton?.Object.ActiveSelf);
        Host.Press(KeyboardKey.Escape);
        AwaitClosed();
        Assert.Equal(1, closed);
        Assert.Equal([$"Action=Submitted Type={type}"], EventsOf(Result));

        void Type(string letters, KeyboardKey then)
        {
            Host.Type(letters);
            Host.Press(then);
            Host.Step(20);
        }
    }

    [Theory]
    [InlineData("Vanto Parents", typeof(ErrorContactUsMissingDescriptionView))]
    [InlineData("General question or comment", typeof(ErrorContactUsMissingQuestionView))]
    public void Empty_notes_are_asked_for_and_Escape_leads_out_step_by_step(string subject, Type note)
    {
        Start();
        SignIn();
        Open("contact");
        Tap(subject);
        Tap("Send");
        Assert.IsType(note, Await<View>());

        Host.Press(KeyboardKey.Escape);
        Assert.Equal(Email, Await<AccountContactUsView>().m_EmailInput?.InputText);
        Host.Press(KeyboardKey.Escape);
        Assert.True(Await<AccountContactUsView>().m_SubjectRoot?.ActiveSelf);
        Host.Press(KeyboardKey.Escape);

        AwaitClosed();
        Assert.Equal("", Asked);
        Assert.Equal(["Action=Incomplete Type=None"], EventsOf(Result));
    }

    [Fact]
    public void No_panel_shines_through_another_while_the_card_fades_in()
    {
        Start();
        Open("contact");

        for (var frame = 0; frame < 60; frame++)
        {
            Host.Step();
            if (Top is not AccountContactUsView view) continue;
            var panels = new[] { view.m_SubjectRoot, view.m_FormRoot, view.m_FormSubmittedProblemRoot, view.m_FormSubmittedQuestionRoot };
            Assert.InRange(panels.Count(panel => panel?.ActiveSelf == true), 0, 1);
        }

        Assert.True(Await<AccountContactUsView>().m_SubjectRoot?.ActiveSelf);
    }

    [Fact]
    public void A_long_message_scrolls_and_is_there_again_after_an_error()
    {
        var letter = string.Join('\n', Enumerable.Range(1, 30).Select(line => $"Line {line}"));
        Start();
        Service.On("POST", "/account/support/contactus", Text("", 503));
        Facade.Open<AccountContactUsCoordinator>("Test", flow =>
            (flow.ForceOpenView, flow.ForceOpenIssueType) = (ForceOpenView.Form, IssueType.DownloadingGames));
        var form = Await<AccountContactUsView>();
        Fill(form.m_NameInput, "Ada");
        Fill(form.m_EmailInput, Email);
        Fill(form.m_NotesInput, letter);
        Host.Tap(new(100f, 300f));
        Host.Step(20);
        Tap("Send");
        Await<ErrorTroubleConnectingView>();

        Tap("ButtonBack");
        form = Await<AccountContactUsView>();

        Assert.Equal(("Ada", Email, letter), (form.m_NameInput?.InputText, form.m_EmailInput?.InputText, form.m_NotesInput?.InputText));
        Host.TurnWheel(Display.Size / 2f, new(0f, -40f));
        Tap("Send");
        Await<ErrorTroubleConnectingView>();
        Assert.Equal(2, Service.Requests.Count);
        Assert.Equal("issueType=DownloadingGames", Sent[0]);
    }

    [Fact]
    public void Another_subject_keeps_the_prefilled_address_but_not_name_and_notes()
    {
        Start();
        Facade.StoreFactory.CreateCoordinator<AccountContactUsCoordinator>()
            .RunContactUsForm(ForceOpenView.None, default, Email, "Ada", "Hi");
        Tap("Report a bug");
        Assert.Equal(["Ada", Email, "Hi"], Typed());

        Tap("ButtonBack");
        Tap("Downloading games");

        Assert.Equal(["", Email, ""], Typed());

        IEnumerable<string> Typed() => Await<View>().Object.GetAllInChildren<AbstractFormInput>().Select(input => input.InputText);
    }

    [Fact]
    public void A_request_for_deletion_needs_nothing_but_the_prefilled_address_and_is_not_tracked()
    {
        Start();
        SignIn();
        Open("deletion");

        Tap("Send");

        Await<AccountRequestDeletionCompleteView>();
        Assert.Equal(["issueType=AccountDeletion", $"senderEmail={Email}", "notes=No notes provided.", "productLine=school"], Sent);
        Assert.Empty(EventsOf(Result));
    }

    [Fact]
    public void Closing_the_deletion_form_on_top_of_a_send_does_not_tell_the_opener_that_it_has_gone()
    {
        var closed = 0;
        Start();
        Facade.Open<AccountRequestDeletionCoordinator>("Test", flow => flow.CloseAction = Facade.CloseThen(() => closed++));
        var form = Await<AccountRequestDeletionView>();

        var finger = Host.Press(PlaceOf(form.CloseButton));
        Tap(form.SendButton);
        finger.Release();
        Await<ErrorAccountMissingEmailView>();
        Assert.Equal(0, closed);

        Tap("ButtonClose");
        Tap("ButtonClose");
        AwaitClosed();
        Assert.Equal(1, closed);
    }

    [Fact]
    public void The_hill_follows_the_window_and_a_form_at_rest_allocates_nothing()
    {
        Start();
        Open("contact");
        Tap("Report a bug");
        var form = Await<AccountContactUsView>();

        Host.Resize(1720, 720);

        // Past the one refresh of the contents.
        Host.Step(6 * 60);
        Assert.Equal((1720f - form.FooterArea!.SizeDelta.X) / 2f, form.FormBottomMeshGraphic!.SizeDelta.X, precision: 1);
        Assert.Equal(0, AllocatedBy(() => Host.Step(60)));
    }
}
