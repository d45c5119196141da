namespace VantoStore;

/// <summary>The parts of an <see cref="ActionView"/>'s template, any of which may be missing.</summary>
public sealed class ActionViewBase : Component
{
    [Authored] internal CanvasText? m_TitleText;
    [Authored] internal CanvasText? m_BodyText;
    [Authored] internal CanvasButton? m_BackButton;
    [Authored] internal CanvasButton? m_CloseButton;
    [Authored] internal CanvasButton? m_OverlayCloseButton;
    [Authored] internal CanvasButton? m_PrimaryButton;
    [Authored] internal CanvasButton? m_SecondaryButton;
    [Authored] internal CanvasText? m_PrimaryButtonText;
    [Authored] internal CanvasText? m_SecondaryButtonText;
    [Authored] internal Rgba m_BodyTextHighlightColor;

    /// <summary>The heading.</summary>
    public CanvasText? TitleText => m_TitleText.OrNull();

    /// <summary>The message.</summary>
    public CanvasText? BodyText => m_BodyText.OrNull();

    /// <summary>The button that goes back.</summary>
    public CanvasButton? BackButton => m_BackButton.OrNull();

    /// <summary>The button that closes.</summary>
    public CanvasButton? CloseButton => m_CloseButton.OrNull();

    /// <summary>The area around the message, which closes too.</summary>
    public CanvasButton? OverlayCloseButton => m_OverlayCloseButton.OrNull();

    /// <summary>The main button.</summary>
    public CanvasButton? PrimaryButton => m_PrimaryButton.OrNull();

    /// <summary>The second button.</summary>
    public CanvasButton? SecondaryButton => m_SecondaryButton.OrNull();

    /// <summary>The label of the main button.</summary>
    public CanvasText? PrimaryButtonText => m_PrimaryButtonText.OrNull();

    /// <summary>The label of the second button.</summary>
    public CanvasText? SecondaryButtonText => m_SecondaryButtonText.OrNull();

    /// <summary>The colour of bold runs in the message.</summary>
    public Rgba BodyTextHighlightColor => m_BodyTextHighlightColor;
}
