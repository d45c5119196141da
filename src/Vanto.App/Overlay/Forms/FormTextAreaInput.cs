namespace VantoStore;

/// <summary>A field of several lines, which can grow with its text.</summary>
public sealed class FormTextAreaInput : AbstractFormInput
{
    /// <summary>The height within which the text is measured.</summary>
    public const float LargeTextFieldHeight = 10000f;

    [Authored] internal bool m_RequiresInputForValidation;
    [Authored] internal LayoutHint? m_LayoutElement;
    [Authored] internal bool m_GrowWithTextVertical;

    /// <summary>The line around the field. Nothing moves it, since it stretches with the field.</summary>
    [Authored] internal CanvasRect? m_LineTransform;

    private float m_InitialMinimumHeight;
    private float m_TextPadding;
    private string? m_PreviousText;
    private float m_PreviousWidth;

    /// <summary>Makes the field as high as its text needs, and never lower than it was authored.</summary>
    public void ResizeLayoutBasedOnText()
    {
        if (!m_GrowWithTextVertical || InputField.TextElement is not { } element || m_LayoutElement.OrNull() is not { } layout) return;
        var width = element.Area.Size.X;
        if (InputText == m_PreviousText && width == m_PreviousWidth) return;

        var height = TextSizeUtil.GetTextHeight(InputText + CanvasText.LineKeeper, element, new(width, LargeTextFieldHeight));
        layout.Height = layout.Height with { Min = MathF.Max(m_InitialMinimumHeight, height + m_TextPadding) };
        RequestKeyboardShiftReposition |= InputText != m_PreviousText;
        (m_PreviousText, m_PreviousWidth) = (InputText, width);
    }

    public override float GetInputHeight() => m_GrowWithTextVertical ? m_InitialMinimumHeight : base.GetInputHeight();

    public override void Repaint() { }

    protected override bool ValidateInput(string? text) => !m_RequiresInputForValidation || !string.IsNullOrEmpty(text);

    protected override void OnCreated()
    {
        base.OnCreated();
        m_InitialMinimumHeight = m_LayoutElement?.Height.Min ?? 0f;
        m_TextPadding = -InputField.TextElement?.Area.SizeDelta.Y ?? 0f;

        // What was measured while the item slept knew neither of these.
        m_PreviousText = null;
    }

    protected override void OnFrame()
    {
        if (InputField.IsEditing) ResizeLayoutBasedOnText();
        base.OnFrame();
    }
}
