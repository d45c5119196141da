namespace VantoStore;

/// <summary>The form by which a parent asks for the account to be deleted.</summary>
[ReferenceableView]
public class AccountRequestDeletionView : AbstractAccountFormView
{
    private AccountRequestDeletionViewBase? m_Parts;
    private bool m_HasDispatched;

    /// <summary>What closing does.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>Takes the name, the address and the notes, as they were typed.</summary>
    public Action<string, string, string>? SendAction { get; set; }

    /// <summary>The address that the form begins with.</summary>
    public string? PrefilledEmail { get; set; }

    /// <inheritdoc cref="AccountRequestDeletionViewBase.CloseButton"/>
    public CanvasButton? CloseButton => Parts?.CloseButton;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.BackButton"/>
    public CanvasButton? BackButton => Parts?.BackButton;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.SubmitButton"/>
    public CanvasButton? SubmitButton => Parts?.SubmitButton;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.NameInput"/>
    public FormInput? NameInput => Parts?.NameInput;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.EmailInput"/>
    public FormEmailInput? EmailInput => Parts?.EmailInput;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.NotesInput"/>
    public FormTextAreaInput? NotesInput => Parts?.NotesInput;

    /// <inheritdoc cref="AccountRequestDeletionViewBase.SendButton"/>
    public CanvasButton? SendButton => Parts?.SendButton;

    private AccountRequestDeletionViewBase? Parts => this.Cached(ref m_Parts);

    public override void Repaint()
    {
        base.Repaint();
        WireButtons();
        if (BackAction is null) BackButton?.Object.SetActive(false);
        Prefill(EmailInput, PrefilledEmail);
    }

    /// <summary>Closes, even while the view comes in, but not on top of a send or another close.</summary>
    /// <remarks>After a send it would close the note in place of the form, and tell the opener that the overlay had gone.</remarks>
    public void DispatchCloseAction()
    {
        if (m_HasDispatched) return;
        m_HasDispatched = true;
        CloseAction?.Invoke();
    }

    /// <summary>Hands the request to the flow, and switches the button off for as long as the flow deals with it.</summary>
    public void DispatchSendAction()
    {
        if (SendAction is null || IsBusy) return;
        SendAction(NameInput?.InputText ?? "", EmailInput?.InputText ?? "", NotesInput?.InputText ?? "");
        m_HasDispatched = true;
        SendButton?.IsInteractable = false;
    }

    protected override void OnFrame()
    {
        base.OnFrame();

        // The form is free again when the flow has refused the address, and its note has been closed.
        if (!m_HasDispatched || IsBusy) return;
        m_HasDispatched = false;
        SendButton?.IsInteractable = true;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        (CloseAction, SendAction) = (null, null);
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(CloseButton, CloseAction, DispatchCloseAction);
        Wire(BackButton, BackAction, DispatchBackAction);
        SendButton?.Clicked.RemoveAll();
        if (SendAction is not null) SendButton?.Clicked.Add(DispatchSendAction);
    }
}
