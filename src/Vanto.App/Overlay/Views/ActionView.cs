namespace VantoStore;

/// <summary>A message with up to two main buttons, a way to close it and a way back. Its flow sets the actions before it opens.</summary>
public class ActionView : AnimatedView
{
    private StackLayout? m_ContentLayout;

    /// <summary>What closing does.</summary>
    public Action? CloseAction { get; set; }

    /// <summary>What the main button does.</summary>
    public Action? PrimaryAction { get; set; }

    /// <summary>What the second button does.</summary>
    public Action? SecondaryAction { get; set; }

    /// <summary>A task that runs while the view is shown.</summary>
    public IEnumerator? UpdateImpl { get; set; }

    /// <summary>The parts of the template.</summary>
    public ActionViewBase? ActionViewBase => this.Get<ActionViewBase>();

    /// <inheritdoc cref="ActionViewBase.TitleText"/>
    public CanvasText? TitleText => ActionViewBase?.TitleText;

    /// <inheritdoc cref="ActionViewBase.BodyText"/>
    public CanvasText? BodyText => ActionViewBase?.BodyText;

    /// <inheritdoc cref="ActionViewBase.BackButton"/>
    public CanvasButton? BackButton => ActionViewBase?.BackButton;

    /// <inheritdoc cref="ActionViewBase.CloseButton"/>
    public CanvasButton? CloseButton => ActionViewBase?.CloseButton;

    /// <inheritdoc cref="ActionViewBase.OverlayCloseButton"/>
    public CanvasButton? OverlayCloseButton => ActionViewBase?.OverlayCloseButton;

    /// <inheritdoc cref="ActionViewBase.PrimaryButton"/>
    public CanvasButton? PrimaryButton => ActionViewBase?.PrimaryButton;

    /// <inheritdoc cref="ActionViewBase.PrimaryButtonText"/>
    public CanvasText? PrimaryButtonText => ActionViewBase?.PrimaryButtonText;

    /// <inheritdoc cref="ActionViewBase.SecondaryButton"/>
    public CanvasButton? SecondaryButton => ActionViewBase?.SecondaryButton;

    /// <inheritdoc cref="ActionViewBase.SecondaryButtonText"/>
    public CanvasText? SecondaryButtonText => ActionViewBase?.SecondaryButtonText;

    /// <inheritdoc cref="ActionViewBase.BodyTextHighlightColor"/>
    public Rgba BodyTextHighlightColor => ActionViewBase?.BodyTextHighlightColor ?? Rgba.Clear;

    public override void OnDidAppear(bool animated)
    {
        base.OnDidAppear(animated);
        if (UpdateImpl is not null) StartRoutine(UpdateImpl);
    }

    public override void OnWillDisappear(bool animated)
    {
        if (UpdateImpl is not null) StopRoutine(UpdateImpl);
        UpdateImpl = null;
        base.OnWillDisappear(animated);
    }

    public override void Repaint()
    {
        base.Repaint();
        ApplyLocalization();
        WireButtons();
        if (BackAction is null) BackButton?.Object.SetActive(false);
        if (PrimaryButton is { } primary && SecondaryButton is { } secondary) MakeEqualWidth(primary, secondary);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        CloseAction = PrimaryAction = SecondaryAction = null;
        WireButtons();
    }

    /// <summary>Sets the four texts; where a getter has none, that of the template stays.</summary>
    protected virtual void ApplyLocalization()
    {
        var (title, body, primary, secondary) = (GetTitleText(), GetBodyText(), GetPrimaryButtonText(), GetSecondaryButtonText());
        if (!string.IsNullOrEmpty(title)) SetTitleText(title);
        if (!string.IsNullOrEmpty(body)) SetBodyText(body);
        if (!string.IsNullOrEmpty(primary)) SetPrimaryButtonText(primary);
        if (!string.IsNullOrEmpty(secondary)) SetSecondaryButtonText(secondary);
    }

    /// <summary>The heading in the player's language.</summary>
    protected virtual string? GetTitleText() => null;

    /// <summary>The message in the player's language.</summary>
    protected virtual string? GetBodyText() => null;

    /// <summary>The main button's label in the player's language.</summary>
    protected virtual string? GetPrimaryButtonText() => null;

    /// <summary>The second button's label in the player's language.</summary>
    protected virtual string? GetSecondaryButtonText() => null;

    /// <summary>Shows a heading.</summary>
    protected virtual void SetTitleText(string text) => TitleText?.Text = text;

    /// <summary>Shows a message, with its bold runs in colour.</summary>
    protected virtual void SetBodyText(string text) => BodyText?.Text = TextUtil.ReplaceBoldInString(text, BodyTextHighlightColor, true);

    /// <summary>Labels the main button.</summary>
    protected virtual void SetPrimaryButtonText(string text) => PrimaryButtonText?.Text = text;

    /// <summary>Labels the second button.</summary>
    protected virtual void SetSecondaryButtonText(string text) => SecondaryButtonText?.Text = text;

    private void WireButtons()
    {
        Wire(BackButton, BackAction, DispatchBackAction);
        Wire(CloseButton, CloseAction, () => InvokeIfNotBusy(CloseAction));
        Wire(OverlayCloseButton, CloseAction, () => InvokeIfNotBusy(CloseAction));
        Wire(PrimaryButton, PrimaryAction, () => InvokeIfNotBusy(PrimaryAction));
        Wire(SecondaryButton, SecondaryAction, () => InvokeIfNotBusy(SecondaryAction));
    }

    private void MakeEqualWidth(params CanvasButton[] buttons)
    {
        if (this.CachedInChildren(ref m_ContentLayout) is not { } content) return;
        foreach (var button in buttons) Pad(button, 0f);
        CanvasLayout.RebuildNow(content.Transform);

        var widest = buttons.Max(button => button.Area.Size.X);
        foreach (var button in buttons) Pad(button, MathF.Ceiling((widest - button.Area.Size.X) * 0.5f));

        static void Pad(CanvasButton button, float side)
        {
            if (button.Get<StackLayout>() is { } layout) layout.Padding = layout.Padding with { Left = side, Right = side };
        }
    }
}
