namespace VantoStore;

/// <summary>A message with up to two main buttons, a way to close it and a way back. Its flow sets the actions before it opens.</summary>
public partial class ActionView : AnimatedView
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
