namespace Engine;

/// <summary>A control to type into. A press elsewhere, Escape or Tab ends the edit; Return never does.</summary>
public sealed class CanvasInputField : CanvasControl, IDragHandler
{
    private const float DoubleClickSeconds = 0.4f;

    private static readonly PerRun<CanvasInputField?> s_Edited = new();

    [Authored] private string? m_Text;
    [Authored] private CanvasText? m_TextElement;
    [Authored] private CanvasGraphic? m_Placeholder;
    [Authored] private TypingKind m_Expects;
    [Authored] private bool m_IsMultiline;
    [Authored] private string m_Mask = "*";
    [Authored] private Rgba m_CaretColor = Rgba.Black;
    [Authored] private Rgba m_SelectionColor = new(0.6f, 0.8f, 1f, 0.4f);
    [Authored] private SceneEvent<string> m_EditEnded = new();

    private readonly TextEditor m_Editor = new();
    private InputFieldMarks? m_Marks;
    private string m_Composition = "";
    private (float Time, int Place) m_LastPress = (float.NegativeInfinity, 0);

    /// <summary>What was typed; never null.</summary>
    public string Text { get => m_Text ?? ""; set => Change(ref m_Text, value); }

    /// <summary>The element that shows the text, cut to its own rectangle.</summary>
    public CanvasText? TextElement { get => m_TextElement.OrNull(); set => Change(ref m_TextElement, value); }

    /// <summary>The graphic that shows while the field is empty.</summary>
    public CanvasGraphic? Placeholder { get => m_Placeholder.OrNull(); set => Change(ref m_Placeholder, value); }

    /// <summary>What the field is for; a password shows as its <see cref="Mask"/> and cannot be copied.</summary>
    public TypingKind Expects
    {
        get => m_Expects;
        set
        {
            if (m_Expects != value && IsEditing) Typing.Begin(this, value);
            Change(ref m_Expects, value);
        }
    }

    /// <summary>Whether the text wraps, and Return breaks the line.</summary>
    public bool IsMultiline { get => m_IsMultiline; set => Change(ref m_IsMultiline, value); }

    /// <summary>What stands for each character of a password; a bullet does where no font has it.</summary>
    public char Mask { get => m_Mask is [var mask] ? mask : '*'; set => Change(ref m_Mask, $"{value}"); }

    /// <summary>The colour of the caret.</summary>
    public Rgba CaretColor { get => m_CaretColor; set => m_CaretColor = value; }

    /// <summary>The colour that lies over selected letters.</summary>
    public Rgba SelectionColor { get => m_SelectionColor; set => m_SelectionColor = value; }

    /// <summary>Raised with the text when an edit ends, for whatever reason.</summary>
    public SceneEvent<string> EditEnded => m_EditEnded;

    /// <summary>Whether keys go to this field now.</summary>
    public bool IsEditing => s_Edited.Value == this;

    /// <summary>Where the next letter goes; setting it drops the selection.</summary>
    public int CaretPosition { get => m_Editor.Caret; set => MoveCaret(value, selects: false); }

    /// <summary>The selected stretch, which may be empty.</summary>
    public (int Start, int End) Selection => m_Editor.Selection;

    /// <summary>Begins an edit after the last letter, and ends that of any other field; not if this one does not accept input.</summary>
    public void Activate()
    {
        if (IsEditing || !AcceptsInput) return;
        s_Edited.Value?.Deactivate();
        s_Edited.Value = this;
        Typing.Begin(this, m_Expects);
        CaretPosition = Text.Length;
    }

    /// <summary>Ends the edit, if there is one.</summary>
    public void Deactivate()
    {
        if (!IsEditing) return;
        s_Edited.Value = null;
        Typing.End(this);
        Show();
        m_EditEnded.Raise(Text);
    }

    void IDragHandler.OnDragBegan(PointerEvent pointer) => MoveCaret(PlaceAt(pointer.Start), Typing.ClickSelects);

    void IDragHandler.OnDragged(PointerEvent pointer) => MoveCaret(PlaceAt(pointer.Position), selects: true);

    protected override void OnPressed(PointerEvent pointer)
    {
        var (place, wasEditing) = (PlaceAt(pointer.Position), IsEditing);
        Activate();
        if (place == m_LastPress.Place && FrameClock.RealTime - m_LastPress.Time < DoubleClickSeconds) m_Editor.SelectWordAt(place);
        else m_Editor.MoveTo(place, wasEditing && Typing.ClickSelects);
        m_LastPress = (FrameClock.RealTime, place);
        Show();
    }

    protected override void OnClicked() { }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Deactivate();
    }

    protected override void OnInput()
    {
        if (IsEditing) TakeKeys();
        else if (Typing.Owner is null && Input.WentDown(KeyboardKey.Tab) && IsUncovered())
        {
            Activate();
            if (Typing.TabLeadsBack) HandOn(-1);
        }

        if (IsEditing && (Typing.Owner != this || !AcceptsInput || IsPressedElsewhere())) Deactivate();
    }

    private void TakeKeys()
    {
        var hasChanged = m_Composition != Typing.Composition;
        while (Typing.TryTake(this, out var stroke))
        {
            hasChanged = true;
            if (m_IsMultiline && m_Marks?.PlaceAfter(stroke, m_Editor.Caret) is { } place) m_Editor.MoveTo(place, stroke.Shift);
            else if (m_Editor.Apply(stroke)) m_Text = m_Editor.Text;
            else if (stroke.Key == EditKey.Escape) Deactivate();
            else if (stroke.Key == EditKey.Tab) HandOn(stroke.Shift ? -1 : 1);
            // A form may move on at Return, and what follows may be a password.
            else if (stroke.Key == EditKey.Return) Typing.PutOff(this);

            // Moving by lines goes by the text as it is shown.
            if (m_IsMultiline) Show();
        }

        if (hasChanged) Show();
    }

    /// <summary>Tab leads through the fields of the canvas, in the order in which they are drawn, and out after the last.</summary>
    /// <remarks>Going on round would lead from a password to an address, where the next letters stand in clear.</remarks>
    private void HandOn(int step)
    {
        var fields = this.GetInParents<Canvas>()?.Root.Object.GetAllInChildren<CanvasInputField>() ?? [];
        fields.RemoveAll(other => !other.AcceptsInput);
        if (fields.Count < 2) return;
        var place = fields.IndexOf(this) + step;
        if (place == fields.Count)
        {
            Deactivate();
            return;
        }

        var next = place < 0 ? fields[^1] : fields[place];
        next.Activate();
        next.TakeKeys();
    }

    private bool IsPressedElsewhere()
    {
        foreach (var pointer in Input.Pointers)
        {
            if (pointer.Phase == PointerPhase.Began && !IsUnder(pointer.Position)) return true;
        }

        return false;
    }

    private bool IsUncovered() => !CanvasEvents.IsSuspended && this.GetInParents<Canvas>() is { } canvas
        && IsUnder(canvas.SceneToScreen(Transform.PointToScene(Area.Rect.Center.WithZ(0f))));

    private bool IsUnder(Vector2 pixel) => HitTester.TopHit(new() { Position = pixel })?.GetInParents<CanvasInputField>() == this;

    private int PlaceAt(Vector2 pixel) => m_Marks?.PlaceAt(pixel) ?? Text.Length;

    private void MoveCaret(int place, bool selects)
    {
        m_Editor.MoveTo(place, selects);
        Show();
    }

    private void Change<T>(ref T slot, T value)
    {
        if (Store(ref slot, value)) Show();
    }

    private void Show()
    {
        m_Editor.Text = Text;
        m_Editor.IsMultiline = m_IsMultiline;
        m_Editor.IsMasked = m_Expects == TypingKind.Password;
        m_Editor.TrimsInput = m_Expects == TypingKind.Email;
        m_Composition = IsEditing ? Typing.Composition : "";
        Placeholder?.Enabled = Text.Length + m_Composition.Length == 0;
        if (!IsOn || TextElement is not { } element) return;

        var shown = Text.Insert(m_Editor.Caret, m_Composition);
        if (m_Editor.IsMasked) shown = new(TextSetting.CanWrite(Mask) ? Mask : '\u2022', shown.Length);
        (m_Marks ??= InputFieldMarks.AddTo(element, this)).Show(shown, m_Composition.Length);
    }
}
