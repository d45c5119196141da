namespace VantoStore;

/// <summary>Slides a header up and out of the way while a form has the focus.</summary>
public sealed class CollapsibleHeader : CanvasPart
{
    [Authored] internal FormInputNavigation? m_FormNavigation;
    [Authored] internal float m_AnimationDurationSeconds = 0.5f;

    private Vector2 m_InitialPosition;
    private Routine? m_AnimationRoutine;

    protected override void OnFirstFrame()
    {
        m_InitialPosition = Area.AnchoredPosition;
        m_FormNavigation?.FormFocusGainedAction += Collapse;
        m_FormNavigation?.FormFocusLostAction += Expand;
    }

    protected override void OnDestroyed()
    {
        m_FormNavigation?.FormFocusGainedAction -= Collapse;
        m_FormNavigation?.FormFocusLostAction -= Expand;
        StopRoutine(m_AnimationRoutine);
    }

    private void Collapse() => MoveTo(m_InitialPosition with { Y = Area.SizeDelta.Y });

    private void Expand() => MoveTo(m_InitialPosition);

    private void MoveTo(Vector2 position)
    {
        StopRoutine(m_AnimationRoutine);
        m_AnimationRoutine = StartRoutine(StoreEaseUtils.LinearAnchorTransitionRoutine(Area, position, m_AnimationDurationSeconds));
    }
}
