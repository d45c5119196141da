/*
 * Builds the views for writing to support, asking for deletion, getting a new password and signing
 * out, and Make hands them over as one sequence. The short cards come from Message and Waiting,
 * with some of their words set in Wired. The three forms start from AccountForm: as their controls
 * are made, out parameters put most of them straight into the view's fields, and Wired adds what
 * has to come from elsewhere, such as the title. The contact and deletion forms share Window and
 * Letter, so a change to either helper shows in both.
 */
using VantoStore;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.Fields;
using static Nestwick.Studio.Frames;
using static VantoStore.AccountContactUsForm;
using static VantoStore.AccountContactUsView;

namespace Nestwick.Studio;

/// <summary>The views for writing to support, asking for deletion, getting a new password, and signing out.</summary>
internal sealed class SupportTemplates : ViewTemplates
{
    /// <summary>The part of the large card in which a column scrolls.</summary>
    private const float WindowWidth = 700f, WindowHeight = 392f, WindowMiddle = 472f;

    /// <summary>
    /// The order here is the order of the tiles on the card. ContactUs walks this table twice, once
    /// for the data and once for the tiles, and matches the two by position.
    /// </summary>
    private static readonly (IssueType Type, string Drawing)[] s_Subjects =
    [
        (IssueType.AccountOrSubscription, "EmblemKey"),
        (IssueType.DownloadingGames, "EmblemDownload"),
        (IssueType.MultipleDevices, "EmblemDevices"),
        (IssueType.ReportBug, "EmblemBug"),
        (IssueType.GeneralQuestion, "EmblemQuestion"),
        (IssueType.ParentApp, "ButtonParents"),
    ];

    public override IEnumerable<Sketch> Make() =>
    [
        ContactUs(),
        Deletion(),
        Message<AccountRequestDeletionCompleteView>("Done", buttons: 0).Wired(view =>
        {
            view.TitleText?.Says("AccountRequestDeletionCompleteView.Title.Text", "Request sent");
            view.BodyText?.Says(
                "AccountRequestDeletionCompleteView.Body.Text", "Thank you! Our <b>support team</b> will get back to you by email.");
        }),
        ForgotPassword(),
        Message<AccountCheckEmailView>("Letter", closes: false),
        Waiting<ActivityIndicatorSigningOutView>(),
        Message<AccountSignOutConfirmView>("Key", buttons: 2).Wired(view =>
        {
            // Only the title and the second button are worded here; the body and the first button
            // keep what Message gives them.
            view.TitleText?.Says("AccountSignOutConfirmView.Title.Text", "Signing out?");
            view.SecondaryButtonText?.Says("AccountSignOutConfirmView.SecondaryButton.Text", "Stay signed in");
        }),
    ];

    /// <summary>
    /// Four panels share one card: the subjects, the form and two kinds of thanks. Each panel's
    /// root goes into a field of the view, so a panel added here needs a field there too.
    /// </summary>
    private static Sketch ContactUs()
    {
        var form = AccountForm<AccountContactUsView>("Letter");
        var view = form.View;
        // This has to be filled before the tiles are made, because they write their buttons and
        // texts into these same objects. A general question gets its own placeholder; the five
        // other subjects ask for a description of the problem.
        view.m_Subjects =
        [
            .. s_Subjects.Select(subject => new SubjectButtonData
            {
                IssueType = subject.Type,
                NotesPlaceholderText = subject.Type == IssueType.GeneralQuestion
                    ? NotesPlaceholderText.QuestionOrComment
                    : NotesPlaceholderText.DescriptionOfProblem,
            }),
        ];
        // Zip is lazy: a tile is made, and its button and text stored in the data, only as the
        // rows are enumerated. Going through them a second time would make new tiles and overwrite
        // the stored ones.
        var tiles = view.m_Subjects.Zip(s_Subjects, (data, subject) => Tile(subject.Drawing, out data.IssueButton, out data.IssueText));
        // Six subjects make three rows of two; a seventh would stand alone in a fourth.
        var rows = tiles.Chunk(2).Select(pair => Row("Pair", spacing: 16f).Holding(pair));
        return form.WithBack(out view.m_BackButton).WithClose(out view.m_CloseButton)
            .Holding(
                Panel("Subjects").As(out view.m_SubjectRoot).Holding(
                    QuietLine(out view.m_SubjectTitle).Placed(238f),
                    Window(out view.m_SubjectScrollRect, Column("Tiles", spacing: 20f).Holding(rows))),
                Panel("Form").As(out view.m_FormRoot).Holding(
                    QuietLine(out view.m_FormTitleText).Placed(238f),
                    Window(out view.m_FormScrollRect, Letter(out view.m_NameInput, out view.m_EmailInput, out view.m_NotesInput)
                        .Holding(MainButton(out view.m_SendButton, out view.m_SendButtonText)))),
                Thanks("Problem", out view.m_FormSubmittedProblemText).As(out view.m_FormSubmittedProblemRoot),
                Thanks("Question", out view.m_FormSubmittedQuestionText).As(out view.m_FormSubmittedQuestionRoot))
            .Wired(_ =>
            {
                view.m_TitleText = form.Title;
                view.m_FormInputNavigation = form.Navigation;
                view.m_HighlightColor = Deep;
            });
    }

    /// <summary>
    /// The fields to fill belong to the base class, which AccountForm hands out as parts. The line
    /// and the send button's text go into no field of the view, so they are kept as locals and
    /// worded in Wired.
    /// </summary>
    private static Sketch Deletion()
    {
        var form = AccountForm<AccountRequestDeletionView, AccountRequestDeletionViewBase>("Letter", out var parts);
        return form.WithBack(out parts.m_BackButton).WithClose(out parts.m_CloseButton)
            .Holding(
                QuietLine(out var line).Placed(238f),
                Window(out _, Letter(out parts.m_NameInput, out parts.m_EmailInput, out parts.m_NotesInput, needsNotes: false)
                    .Holding(MainButton(out parts.m_SendButton, out var send))))
            .Wired(_ =>
            {
                form.Title.Says("AccountRequestDeletionView.Title.Text", "Delete your account");
                // The key is one of the contact view's, so a translation changed under it changes
                // this line as well.
                line.Says("AccountContactUsView.Form.Title.Text", "Please fill out the details below");
                // The word "optional" has to agree with needsNotes, which is false for this form.
                parts.m_NotesInput?.PlaceholderText?.Says("AccountRequestDeletionView.Placeholder.Notes.Text", "message (optional)");
                send.Says("AccountRequestDeletionView.SendButton.Text", "Send");
            });
    }

    /// <summary>
    /// A single field needs no scrolling window, so the parts are placed on the card directly. Only
    /// a way back is added here, no close button.
    /// </summary>
    private static Sketch ForgotPassword()
    {
        var form = AccountForm<AccountForgotPasswordView>("Key");
        var view = form.View;
        return form.WithBack(out view.m_BackButton)
            .Holding(
                QuietLine(out view.m_BodyText).Placed(238f),
                Email(out var email, ofParent: false).Placed(359f),
                MainButton(out view.m_ResetPasswordButton, out view.m_ResetPasswordButtonText).Placed(508f))
            .Wired(_ => (view.m_TitleText, view.m_EmailInput) = (form.Title, email));
    }

    /// <summary>
    /// At 392 high around a middle of 472, the window reaches from 276 to 668. The quiet line at
    /// 238 lies outside it and stays put while the column scrolls.
    /// </summary>
    private static Sketch Window(out CanvasScrollView view, Sketch column) =>
        Scrolling(out view, WindowWidth, WindowHeight, column).Placed(WindowMiddle);

    /// <summary>
    /// Name and address take 254 + 20 + 406 = 680 of the window's 700, so widening one means
    /// narrowing the other. Callers add the send button to the returned column, which puts it below
    /// the notes and lets it scroll with them.
    /// </summary>
    private static Sketch Letter(out FormInput name, out FormEmailInput email, out FormTextAreaInput notes, bool needsNotes = true) =>
        Column("Letter", spacing: 24f).Holding(
            Row("Sender", spacing: 20f).Holding(Name(out name, 254f), Email(out email, 406f, ofParent: false)),
            Notes(out notes, needsNotes));

    private static Sketch Thanks(string name, out CanvasText text) =>
        Panel(name).Holding(Picture("EmblemDone", 128f, 128f).Placed(330f), Words(out text, 28, 620f, 180f).Placed(500f));
}
