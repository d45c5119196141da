using static VantoStore.AccountContactUsForm;

namespace VantoStore;

/// <summary>The screen for writing to support. It moves by itself between four panels: the subjects, the form, and two of thanks.</summary>
[ReferenceableView]
public class AccountContactUsView : AbstractAccountFormView
{
    [Authored] internal CanvasText? m_TitleText;
    [Authored] internal CanvasButton? m_BackButton;
    [Authored] internal CanvasButton? m_CloseButton;
    [Authored] internal SceneObject? m_SubjectRoot;
    [Authored] internal CanvasScrollView? m_SubjectScrollRect;
    [Authored] internal CanvasText? m_SubjectTitle;
    [Authored] internal SubjectButtonData[] m_Subjects = [];
    [Authored] internal SceneObject? m_FormRoot;
    [Authored] internal CanvasScrollView? m_FormScrollRect;
    [Authored] internal CanvasText? m_FormTitleText;
    [Authored] internal FormInputNavigation? m_FormInputNavigation;
    [Authored] internal FormInput? m_NameInput;
    [Authored] internal FormEmailInput? m_EmailInput;
    [Authored] internal FormTextAreaInput? m_NotesInput;
    [Authored] internal CanvasText? m_SendButtonText;
    [Authored] internal CanvasButton? m_SendButton;
    [Authored] internal SceneObject? m_FormSubmittedProblemRoot;
    [Authored] internal CanvasText? m_FormSubmittedProblemText;
    [Authored] internal SceneObject? m_FormSubmittedQuestionRoot;
    [Authored] internal CanvasText? m_FormSubmittedQuestionText;
    [Authored] internal Rgba m_HighlightColor;

    private readonly Stack<SceneObject?> m_ViewStack = new();
    private SubjectButtonData? m_ActiveSubject;
    private Action[] m_AutomationPages = [];

    /// <summary>Takes a message as it was typed.</summary>
    public delegate void SendContactUsEmail(IssueType issueType, string senderName, string senderEmail, string notes);

    /// <summary>Raised by the button that sends, whether or not the fields will do.</summary>
    public event SendContactUsEmail? SendEmailEvent;

    /// <summary>What the empty notes ask for.</summary>
    public enum NotesPlaceholderText { DescriptionOfProblem = 0, QuestionOrComment = 1 }

    /// <summary>What closing does.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>The address that every form begins with.</summary>
    public string? PrefilledSenderEmail { get; set; }

    /// <summary>The name that the first form begins with.</summary>
    public string? PrefilledSenderName { get; set; }

    /// <summary>The notes that the first form begins with.</summary>
    public string? PrefilledNotes { get; set; }

    /// <summary>The panel that the view opens at.</summary>
    public ForceOpenView ForceOpenTo { get; set; }

    /// <summary>The subject of that panel.</summary>
    public IssueType ForceOpenToIssueType { get; set; }

    public override int NumberOfPages => m_AutomationPages.Length;

    private AbstractFormInput?[] Inputs => [m_NameInput, m_EmailInput, m_NotesInput];

    private SceneObject?[] Panels => [m_SubjectRoot, m_FormRoot, m_FormSubmittedProblemRoot, m_FormSubmittedQuestionRoot];

    public override void OnWillAppear(bool animated)
    {
        base.OnWillAppear(animated);

        // The panel is chosen in the first frame, and until then all of them would show through each other.
        if (m_ViewStack.Count == 0) PopAllViews();
    }

    public override void Repaint()
    {
        base.Repaint();
        m_TitleText?.Text = ContactUsTexts.Title;
        m_SubjectTitle?.Text = ContactUsTexts.SubjectTitle;
        foreach (var subject in m_Subjects)
        {
            if (ContactUsTexts.Of(subject.IssueType) is { } label) subject.IssueText?.Text = label;
            Listen(subject.IssueButton, () => GotoContactUsForm(subject));
            if (subject.iOSOnly || subject.AndroidOnly) subject.IssueButton?.Object.SetActive(subject.AndroidOnly);
        }

        m_FormTitleText?.Text = ContactUsTexts.FormTitle;
        m_SendButtonText?.Text = ContactUsTexts.Send;
        foreach (var input in Inputs) input?.Repaint();
        m_FormSubmittedProblemText?.Text = TextUtil.ReplaceBoldInString(ContactUsTexts.ProblemSent, m_HighlightColor, true);
        m_FormSubmittedQuestionText?.Text = TextUtil.ReplaceBoldInString(ContactUsTexts.QuestionSent, m_HighlightColor, true);
        Listen(m_BackButton, PopView);
        Listen(m_CloseButton, DispatchCloseAction);
        Listen(m_SendButton, OnSendEmailClicked);
    }

    public override void OnEscapeButtonPressed()
    {
        if (!EscapeButtonCallsBackAction) return;
        if (m_ViewStack.Count < 2) DispatchBackAction();
        else PopView();
    }

    /// <summary>Shows the thanks that fit a subject.</summary>
    public void ShowEmailSentState(IssueType issueType)
    {
        if (issueType == IssueType.GeneralQuestion) GotoQuestionMessageSentSuccess();
        else GotoProblemMessageSentSuccess();
    }

    /// <summary>Shows the thanks that promise an answer.</summary>
    public void GotoProblemMessageSentSuccess() => BeginAt(m_FormSubmittedProblemRoot);

    /// <summary>Shows the thanks for a question or comment.</summary>
    public void GotoQuestionMessageSentSuccess() => BeginAt(m_FormSubmittedQuestionRoot);

    /// <summary>Shows the form for a subject, with what is prefilled; name and notes are used up by that.</summary>
    public void GotoContactUsForm(SubjectButtonData? subject)
    {
        if (subject is null)
        {
            Log.Error("The requested subject to spawn the contact form from is null.", StoreContext.Store);
            return;
        }

        m_ActiveSubject = subject;
        PushView(m_FormRoot);
        if (ContactUsTexts.Of(subject.NotesPlaceholderText) is { } placeholder) m_NotesInput?.PlaceholderText?.Text = placeholder;
        foreach (var (input, text) in Inputs.Zip([PrefilledSenderName, PrefilledSenderEmail, PrefilledNotes]))
        {
            input?.InputField.Text = text ?? "";
            input?.ResetValidationHighlightState();
        }

        m_NotesInput?.ResizeLayoutBasedOnText();
        PrefilledSenderName = PrefilledNotes = "";
    }

    /// <summary>Shows a panel, from which one can go back to the one that showed.</summary>
    public void PushView(SceneObject? panel) => ChangePanels(() => m_ViewStack.Push(panel));

    /// <summary>Goes back to the panel before.</summary>
    public void PopView() => ChangePanels(() => m_ViewStack.TryPop(out _));

    /// <summary>Leaves the card without a panel.</summary>
    public void PopAllViews() => ChangePanels(m_ViewStack.Clear);

    /// <summary>Stops all scrolling.</summary>
    public void ResetScrollRectVelocities()
    {
        m_SubjectScrollRect?.Velocity = default;
        m_FormScrollRect?.Velocity = default;
    }

    /// <summary>Scrolls the subjects and the form to their tops.</summary>
    public void ResetScrollRectPositions()
    {
        m_SubjectScrollRect?.NormalizedPosition = Vector2.UnitY;
        m_FormScrollRect?.NormalizedPosition = Vector2.UnitY;
    }

    /// <summary>Scrolls the form to its end, where the button is.</summary>
    public void ResetFormScrollRect()
    {
        m_FormScrollRect?.NormalizedPosition = default;
        m_FormScrollRect?.Velocity = default;
    }

    /// <summary>Marks the fields that are wrong, and hands the message to the flow, which decides.</summary>
    public void OnSendEmailClicked()
    {
        foreach (var input in Inputs) input?.ForceValidationHighlightState();
        if (m_ActiveSubject is not { } subject || IsBusy) return;
        SendEmailEvent?.Invoke(
            subject.IssueType, m_NameInput?.InputText ?? "", m_EmailInput?.InputText ?? "", m_NotesInput?.InputText ?? "");
    }

    /// <summary>What the button that closes calls.</summary>
    public void DispatchCloseAction() => InvokeIfNotBusy(CloseAction);

    public override void InitializeDummyValues()
    {
        CloseAction = () => Log.Info("", StoreContext.Store);
        SendEmailEvent = (_, _, _, _) => Log.Info("", StoreContext.Store);
        PrefilledSenderEmail = "";
        m_AutomationPages =
        [
            () => PushView(m_SubjectRoot),
            () => Choose(m_Subjects.FirstOrDefault()),
            () => Choose(m_Subjects.LastOrDefault()),
            GotoProblemMessageSentSuccess,
            GotoQuestionMessageSentSuccess,
        ];

        void Choose(SubjectButtonData? subject)
        {
            PushView(m_SubjectRoot);
            GotoContactUsForm(subject);
        }
    }

    public override IEnumerator ShowPage(int pageIndex)
    {
        if (m_AutomationPages.ElementAtOrDefault(pageIndex) is { } show)
        {
            Repaint();
            PopAllViews();
            show();
        }
        else
        {
            Log.Error($"The page index is out of bounds {pageIndex}", StoreContext.Store);
        }

        yield return null;
    }

    protected override void OnFirstFrame()
    {
        base.OnFirstFrame();
        PopAllViews();
        if (ForceOpenTo == ForceOpenView.Result) ShowEmailSentState(ForceOpenToIssueType);
        else if (ForceOpenTo == ForceOpenView.Form) GotoContactUsForm(Array.Find(m_Subjects, one => one.IssueType == ForceOpenToIssueType));
        else PushView(m_SubjectRoot);
        m_FormInputNavigation?.FormFocusGainedAction += ResetScrollRectVelocities;
        m_FormInputNavigation?.FormFocusLostAction += ResetFormScrollRect;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        foreach (var button in m_Subjects.Select(subject => subject.IssueButton).Concat([m_BackButton, m_CloseButton, m_SendButton]))
            button?.Clicked.RemoveAll();
        (CloseAction, SendEmailEvent) = (null, null);
        m_FormInputNavigation?.FormFocusGainedAction -= ResetScrollRectVelocities;
        m_FormInputNavigation?.FormFocusLostAction -= ResetFormScrollRect;
    }

    private static void Listen(CanvasButton? button, Action action) => Wire(button, action, action);

    private void BeginAt(SceneObject? panel)
    {
        PopAllViews();
        PushView(panel);
    }

    private void ChangePanels(Action change)
    {
        m_FormInputNavigation?.ForceContentShiftDown();
        ResetScrollRectVelocities();
        ResetScrollRectPositions();
        foreach (var panel in Panels.Concat(m_ViewStack)) panel?.SetActive(false);
        change();
        if (m_ViewStack.TryPeek(out var top)) top?.SetActive(true);
        m_BackButton?.Object.SetActive(m_ViewStack.Count > 1);
    }

    /// <summary>One of the subjects to choose from.</summary>
    public sealed class SubjectButtonData
    {
        [Authored] public CanvasText? IssueText;
        [Authored] public CanvasButton? IssueButton;
        [Authored] public IssueType IssueType;
        [Authored] public NotesPlaceholderText NotesPlaceholderText;
        [Authored] public bool iOSOnly;
        [Authored] public bool AndroidOnly;
    }
}
