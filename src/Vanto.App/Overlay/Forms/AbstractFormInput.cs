namespace VantoStore;

/// <summary>A form item on an input field, whose colours tell whether it is being edited and whether its text is wrong.</summary>
public abstract class AbstractFormInput : AbstractFormItem
{
    /// <summary>Long enough for the focus to arrive in the next field, so that the form does not slide down in between.</summary>
    private static readonly Wait s_FocusLossDelay = Wait.Seconds(0.2f);

    [Authored] internal CanvasGraphic?[] m_TintGraphics = [];
    [Authored] internal Rgba m_CaretColor;
    [Authored] internal Rgba m_SelectionColor;
    [Authored] internal Rgba m_PlaceholderDefaultColor;
    [Authored] internal Rgba m_PlaceholderErrorColor;
    [Authored] internal Rgba m_InputFieldDefaultColor;
    [Authored] internal Rgba m_InputFieldErrorColor;
    [Authored] internal Rgba m_TintGraphicsDefaultColor;
    [Authored] internal Rgba m_TintGraphicsFocusColor;
    [Authored] internal Rgba m_TintGraphicsErrorColor;
    [Authored] internal bool m_NavigateToNextItemOnEnter = true;

    private bool m_PreviousInputFocusValue;
    private Routine? m_DelayFocusLossRoutine;
    private ScreenKeyboard? m_TextInputKeyboardReference;

    /// <summary>The field; it is there before the item wakes, too.</summary>
    /// <exception cref="InvalidOperationException">The template gave the item something else.</exception>
    public CanvasInputField InputField => m_Item as CanvasInputField ?? throw new InvalidOperationException($"{this} has no input field.");

    /// <summary>What was typed.</summary>
    public string InputText => InputField.Text;

    /// <summary>The text that shows while the field is empty.</summary>
    public CanvasText? PlaceholderText => InputField.Placeholder as CanvasText;

    /// <summary>Whether Return moves on to the next item.</summary>
    public bool NavigateToNextItemOnEnter => m_NavigateToNextItemOnEnter;

    /// <summary>Whether the text will do.</summary>
    public bool IsInputValid => ValidateInput(InputText);

    /// <summary>The keyboard on the screen that the field has opened, where there is such a thing.</summary>
    public ScreenKeyboard? TouchScreenKeyboardReference =>
        m_TextInputKeyboardReference ??= InputField.IsEditing ? ScreenKeyboard.Shown : null;

    /// <summary>Whether the done key of that keyboard was pressed.</summary>
    public bool IsTouchScreenKeyboardDone => TouchScreenKeyboardReference is { IsDone: true };

    public override bool RequiresKeyboardViewShift => true;

    /// <summary>The height that has to stay in sight above a keyboard.</summary>
    public virtual float GetInputHeight() => InputField.Area.Size.Y;

    public override bool Validate() => IsInputValid;

    public override void ForceActivateItem() => InputField.Activate();

    public override void ForceDeactivateItem() => InputField.Deactivate();

    /// <summary>Takes the marks of a wrong text away.</summary>
    public void ResetValidationHighlightState() =>
        Highlight(m_InputFieldDefaultColor, m_PlaceholderDefaultColor, m_TintGraphicsDefaultColor);

    /// <summary>Marks the field if its text is wrong, and takes the marks away if not.</summary>
    public void ForceValidationHighlightState()
    {
        if (IsInputValid) ResetValidationHighlightState();
        else Highlight(m_InputFieldErrorColor, m_PlaceholderErrorColor, m_TintGraphicsErrorColor);
    }

    /// <summary>Puts the caret after the last letter.</summary>
    public void SetCaretToEnd() => InputField.CaretPosition = InputText.Length;

    /// <summary>Whether a text will do for this kind of field.</summary>
    protected abstract bool ValidateInput(string? text);

    /// <summary>Runs in the first frame of an edit.</summary>
    protected virtual void OnInputFocused()
    {
        StopRoutine(m_DelayFocusLossRoutine);
        Highlight(m_InputFieldDefaultColor, m_PlaceholderDefaultColor, m_TintGraphicsFocusColor);
        DispatchOnFocus();
    }

    /// <summary>Runs when an edit ends; listeners hear of it a moment later, unless the edit has begun again by then.</summary>
    protected virtual void OnInputFocusLost(string value)
    {
        // An edit that begins again within this frame has to count as a new one.
        IsItemFocused = m_PreviousInputFocusValue = false;
        StopRoutine(m_DelayFocusLossRoutine);
        if (Object.ActiveInHierarchy) m_DelayFocusLossRoutine = StartRoutine(DelayFocusLoss());
        else CompleteFocusLoss();
    }

    /// <summary>Runs just before listeners hear that the focus is lost.</summary>
    protected virtual void OnInputFocusDidLose() { }

    /// <summary>Shows the placeholder that a table has for a kind, or logs that it has none.</summary>
    private protected void ShowPlaceholder<T>(Dictionary<T, Func<string>> translations, T kind) where T : struct, Enum
    {
        if (translations.TryGetValue(kind, out var translate))
        {
            PlaceholderText?.Text = translate();
            return;
        }

        Log.Error(
            $"The placeholder type {kind} does not have a corresponding translation set in the m_PlaceholderTextTranslations dictionary.",
            StoreContext.Store);
    }

    protected override void OnCreated()
    {
        (InputField.CaretColor, InputField.SelectionColor) = (m_CaretColor, m_SelectionColor);
        InputField.EditEnded.Add(OnInputFocusLost);
        Repaint();
    }

    protected override void OnFrame()
    {
        if (InputField.IsEditing && !m_PreviousInputFocusValue) OnInputFocused();
        m_PreviousInputFocusValue = InputField.IsEditing;
    }

    protected override void OnWillDestroy()
    {
        StopRoutine(m_DelayFocusLossRoutine);
        InputField.EditEnded.RemoveAll();
    }

    private IEnumerator DelayFocusLoss()
    {
        yield return s_FocusLossDelay;
        CompleteFocusLoss();
    }

    private void CompleteFocusLoss()
    {
        ForceValidationHighlightState();
        OnInputFocusDidLose();
        DispatchOnFocusLost();
    }

    private void Highlight(Rgba text, Rgba placeholder, Rgba tint)
    {
        InputField.TextElement?.Color = text;
        PlaceholderText?.Color = placeholder;
        foreach (var graphic in m_TintGraphics) graphic.OrNull()?.Color = tint;
    }
}
