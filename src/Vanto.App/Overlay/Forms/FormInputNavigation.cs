namespace VantoStore;

/// <summary>Leads through a form's items by the Return key, and slides the form so that no keyboard covers the focused one.</summary>
public sealed class FormInputNavigation : Component
{
    private static readonly Wait s_Moment = Wait.Seconds(0.2f);

    [Authored] internal CanvasRect? m_ShiftContentContainer;
    [Authored] internal float m_TopPadding;
    [Authored] internal float m_TransitionInDuration = 0.25f;
    [Authored] internal float m_TransitionOutDuration = 0.25f;
    [Authored] internal bool m_HideKeyboardInput;
    [Authored] internal FormFocusItem[] m_FormNavigationItems = [];
    [Authored] internal AbstractViewAnimation? m_AdditionalUpAnimation;
    [Authored] internal AbstractViewAnimation? m_AdditionalDownAnimation;

    private View? m_View;
    private Routine? m_ViewShiftRoutine;

    /// <summary>Where a focused item comes to stand in the room that the keyboard leaves.</summary>
    public enum KeyboardOpenAlignment { Top = 0, Center = 1, Bottom = 2 }

    /// <summary>Runs whenever one of the items gains the focus.</summary>
    public Action? FormFocusGainedAction { get; set; }

    /// <summary>Runs when the focus has left the form.</summary>
    public Action? FormFocusLostAction { get; set; }

    /// <summary>The view that the form is in.</summary>
    public View? View => this.CachedInParents(ref m_View);

    private int FocusedIndex => Array.FindIndex(m_FormNavigationItems, static entry => entry.FormInputItem is { IsItemFocused: true });

    /// <summary>Puts the form back in its place at once; the focus stays where it is.</summary>
    public void ForceContentShiftDown()
    {
        StopRoutine(m_ViewShiftRoutine);
        m_ShiftContentContainer.OrNull()?.AnchoredPosition = default;
    }

    protected override void OnFirstFrame()
    {
        foreach (var entry in m_FormNavigationItems)
        {
            entry.FormInputItem?.OnFocus += OnItemFocused;
            entry.FormInputItem?.OnFocusLost += OnItemFocusLost;
        }
    }

    protected override void OnFrame()
    {
        // Right after Return, Tab asks for the same step again: taken twice, it would lead past the next field.
        Typing.TryTake(this, EditKey.Tab);
        Typing.PutOff(this);
    }

    protected override void OnAfterUpdate()
    {
        if (FocusedIndex is not (>= 0 and var index)) return;
        if (m_FormNavigationItems[index].FormInputItem is not AbstractFormInput { NavigateToNextItemOnEnter: true } input) return;
        if (Input.WentDown(KeyboardKey.Return) || Input.WentDown(KeyboardKey.KeypadEnter) || input.IsTouchScreenKeyboardDone)
            StartRoutine(GoToNextInput(input, index));
    }

    protected override void OnDisabled() => Typing.End(this);

    protected override void OnDestroyed()
    {
        StopAllRoutines();
        FormFocusGainedAction = FormFocusLostAction = null;
        foreach (var entry in m_FormNavigationItems)
        {
            entry.FormInputItem?.OnFocus -= OnItemFocused;
            entry.FormInputItem?.OnFocusLost -= OnItemFocusLost;
        }
    }

    private static void RunAlongside(AbstractViewAnimation? animation, float duration)
    {
        if (!animation.IsAlive()) return;
        animation.Duration = duration;
        animation.RunAnimation(null);
    }

    private IEnumerator GoToNextInput(AbstractFormItem item, int index)
    {
        var next = item;
        if (item.IsItemValid)
        {
            item.ForceDeactivateItem();
            if (index == m_FormNavigationItems.Length - 1) yield break;
            next = m_FormNavigationItems[index + 1].FormInputItem;
            // A quick typist does not wait: what comes meanwhile is saved for the next field.
            if (next is AbstractFormInput input) Typing.Begin(this, input.InputField.Expects);
        }

        yield return s_Moment;

        // Whoever has gone elsewhere meanwhile may be typing a password there, and must not be taken back in the midst of it.
        if (Typing.Owner is null || Typing.Owner == this) next.OrNull()?.ForceActivateItem();
        Typing.End(this);
    }

    private void OnItemFocused(AbstractFormItem item)
    {
        if (m_HideKeyboardInput) ScreenKeyboard.Shown?.HidesInput = true;
        StopRoutine(m_ViewShiftRoutine);
        var entry = Array.Find(m_FormNavigationItems, entry => entry.FormInputItem == item);
        m_ViewShiftRoutine = StartRoutine(
            entry is not null && item is AbstractFormInput { RequiresKeyboardViewShift: true } input ? SlideUp(entry, input) : SlideDown());
        FormFocusGainedAction?.Invoke();
    }

    private void OnItemFocusLost(AbstractFormItem item)
    {
        if (FocusedIndex >= 0) return;
        StopRoutine(m_ViewShiftRoutine);
        if (Object.ActiveInHierarchy) m_ViewShiftRoutine = StartRoutine(SlideDown());
        else ForceContentShiftDown();
        FormFocusLostAction?.Invoke();
    }

    private IEnumerator SlideUp(FormFocusItem entry, AbstractFormInput input)
    {
        if (View?.Canvas is not { } canvas || m_ShiftContentContainer.OrNull() is not { } container) yield break;
        var (sceneScale, scaleFactor, canvasHeight) = (canvas.Transform.LocalScale.X, canvas.ScaleFactor, canvas.Area.Size.Y);
        while (KeyboardUtil.GetVirtualKeyboardRect(scaleFactor).Height <= 0f) yield return null;

        while (true)
        {
            var (top, room) = (-m_TopPadding, canvasHeight - KeyboardUtil.GetVirtualKeyboardRect(scaleFactor).Height);
            var distance = (container.Transform.Position.Y - input.InputField.Transform.Position.Y) / sceneScale - entry.Alignment switch
            {
                KeyboardOpenAlignment.Top => input.GetInputHeight() - top + entry.Padding,
                KeyboardOpenAlignment.Center => (room - top) * 0.5f - top + entry.Padding,
                _ => top + room - entry.Padding,
            };
            RunAlongside(m_AdditionalUpAnimation, m_TransitionInDuration);
            yield return Slide(container, container.AnchoredPosition with { Y = distance }, m_TransitionInDuration);

            while (!input.RequestKeyboardShiftReposition) yield return s_Moment;
            input.RequestKeyboardShiftReposition = false;
        }
    }

    private IEnumerator SlideDown()
    {
        RunAlongside(m_AdditionalDownAnimation, m_TransitionOutDuration);
        if (m_ShiftContentContainer.OrNull() is { } container) yield return Slide(container, default, m_TransitionOutDuration);
    }

    private static IEnumerator Slide(CanvasRect container, Vector2 target, float duration) =>
        StoreEaseUtils.Approach(share => container.AnchoredPosition = Vector2.Lerp(container.AnchoredPosition, target, share), duration);

    /// <summary>An item, and where it stands above a keyboard.</summary>
    public sealed class FormFocusItem
    {
        [Authored] public AbstractFormItem? FormInputItem;
        [Authored] public KeyboardOpenAlignment Alignment;
        [Authored] public int Padding;
    }
}
