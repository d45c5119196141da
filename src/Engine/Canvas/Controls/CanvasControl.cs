namespace Engine;

/// <summary>Something to tap, through any touch target at or below its object. It darkens while a finger is on it.</summary>
public abstract class CanvasControl : CanvasPart, IPressHandler
{
    [Authored] private bool m_IsInteractable = true;
    [Authored] private CanvasGraphic? m_Face;
    [Authored] private Rgba m_PressedTint = new(0.8f, 0.8f, 0.8f);
    [Authored] private Rgba m_DisabledTint = new(0.8f, 0.8f, 0.8f, 0.5f);

    // The latest finger takes over, so that a resting hand neither blocks the control nor sets it off twice.
    private int? m_PointerId;
    private bool m_IsPointerOver;

    /// <summary>The control's own switch; it looks faded while that is off.</summary>
    public bool IsInteractable
    {
        get => m_IsInteractable;
        set
        {
            if (Store(ref m_IsInteractable, value)) Hold(null);
        }
    }

    /// <summary>Whether the control is switched on, and allowed to react by itself and by all groups around it.</summary>
    public bool AcceptsInput => m_IsInteractable && IsActiveAndEnabled && CanvasGroup.AllowsInteraction(Transform);

    /// <summary>Whether a finger that came down on the control is still over it.</summary>
    public bool IsPressed => m_PointerId is not null && m_IsPointerOver;

    /// <summary>The graphic that shows the state: unless another is set, the one on the same object.</summary>
    public CanvasGraphic? Face { get => this.Cached(ref m_Face); set => m_Face = value; }

    /// <summary>What the face is multiplied by while it is pressed.</summary>
    public Rgba PressedTint { get => m_PressedTint; set => m_PressedTint = value; }

    /// <summary>What the face is multiplied by while the control is not interactable.</summary>
    public Rgba DisabledTint { get => m_DisabledTint; set => m_DisabledTint = value; }

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        if (!AcceptsInput) return;
        Hold(pointer.Id);
        OnPressed(pointer);
    }

    void IPressHandler.OnPointerCrossed(PointerEvent pointer, bool isOver)
    {
        if (pointer.Id == m_PointerId) Hold(pointer.Id, isOver);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer, bool isClick)
    {
        if (pointer.Id != m_PointerId) return;
        Hold(null);
        if (isClick && AcceptsInput) OnClicked();
    }

    /// <summary>Runs when a finger comes down on the control.</summary>
    protected virtual void OnPressed(PointerEvent pointer) { }

    /// <summary>Runs when a finger lets go over the control that it came down on.</summary>
    protected abstract void OnClicked();

    protected override void OnEnabled() => Hold(null);

    protected override void OnDisabled() => Hold(null);

    private void Hold(int? pointerId, bool isOver = true)
    {
        (m_PointerId, m_IsPointerOver) = (pointerId, isOver);
        Face?.StateTint = !m_IsInteractable ? m_DisabledTint : IsPressed ? m_PressedTint : Rgba.White;
    }
}
