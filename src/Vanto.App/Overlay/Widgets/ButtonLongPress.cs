namespace VantoStore;

/// <summary>Runs an action, once, when a press on its object has lasted long enough.</summary>
public sealed class ButtonLongPress : Component, IPressHandler
{
    /// <summary>The seconds that it takes unless an author says otherwise.</summary>
    public const float LongPressDuration = 3f;

    [Authored] internal float m_LongPressDuration = LongPressDuration;

    private bool m_IsPressing;
    private Routine? m_LongPressRoutine;

    /// <summary>The action.</summary>
    public Action? LongPressAction { get; set; }

    public void OnPointerDown(PointerEvent pointer)
    {
        m_IsPressing = true;
        StopRoutine(m_LongPressRoutine);
        m_LongPressRoutine = StartRoutine(TimePress());
    }

    public void OnPointerUp(PointerEvent pointer, bool isClick) => m_IsPressing = false;

    protected override void OnDestroyed()
    {
        LongPressAction = null;
        StopRoutine(m_LongPressRoutine);
    }

    private IEnumerator TimePress()
    {
        for (var elapsed = 0f; m_IsPressing && elapsed < m_LongPressDuration; elapsed += FrameClock.Delta) yield return null;
        if (m_IsPressing) LongPressAction?.Invoke();
    }
}
