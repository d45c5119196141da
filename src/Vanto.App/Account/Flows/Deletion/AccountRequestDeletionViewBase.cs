namespace VantoStore;

/// <summary>The parts of an <see cref="AccountRequestDeletionView"/>'s template, any of which may be missing.</summary>
public sealed class AccountRequestDeletionViewBase : AccountFormViewBase
{
    [Authored] internal CanvasButton? m_CloseButton;
    [Authored] internal CanvasButton? m_BackButton;
    [Authored] internal CanvasButton? m_SubmitButton;
    [Authored] internal FormInput? m_NameInput;
    [Authored] internal FormEmailInput? m_EmailInput;
    [Authored] internal FormTextAreaInput? m_NotesInput;
    [Authored] internal CanvasButton? m_SendButton;

    /// <summary>The button that closes.</summary>
    public CanvasButton? CloseButton => m_CloseButton.OrNull();

    /// <summary>The button that goes back.</summary>
    public CanvasButton? BackButton => m_BackButton.OrNull();

    /// <summary>A further button, which nothing listens to.</summary>
    public CanvasButton? SubmitButton => m_SubmitButton.OrNull();

    /// <summary>The field for the name.</summary>
    public FormInput? NameInput => m_NameInput.OrNull();

    /// <summary>The field for the account's address.</summary>
    public FormEmailInput? EmailInput => m_EmailInput.OrNull();

    /// <summary>The field for anything else.</summary>
    public FormTextAreaInput? NotesInput => m_NotesInput.OrNull();

    /// <summary>The button that sends.</summary>
    public CanvasButton? SendButton => m_SendButton.OrNull();
}
