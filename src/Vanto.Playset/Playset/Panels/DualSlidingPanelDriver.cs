/*
 * Mirrors two sliding panels: a grab picks the leader, and each driver update steps it and then
 * the other with the reversed drag. On release the leader reacts through its own handler, and the
 * follower is told here. The pair outlasts the release, so both keep coasting.
 */
using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Spots.Common;

/// <summary>Steps two panels as a pair: whichever is dragged or tapped, the other does the same the other way.</summary>
public sealed class DualSlidingPanelDriver : SpotDriver
{
    [Authored] internal SlidingPanel? m_SlidingPanelA;
    [Authored] internal SlidingPanel? m_SlidingPanelB;
    private SlidingPanel? m_ActivePanel, m_IdlePanel;
    private Grabbable? m_CurrentGrabbable;

    public override void UpdateDriver()
    {
        // Until a grab has chosen a pair, both are null and neither panel is stepped.
        if (!m_ActivePanel.IsAlive() || !m_IdlePanel.IsAlive()) return;
        // Goes first because it refreshes the DragForce negated below: 3 for the leader becomes -3
        // for the other.
        m_ActivePanel.UpdateSlider();
        m_IdlePanel.UpdateSlider(m_ActivePanel.Grabbable is { IsGrabbed: true }, -m_ActivePanel.DragForce);
    }

    /// <summary>Follows a grab, whose panel leads from now on.</summary>
    public void UpdateGrabbable(Grabbable grabbable)
    {
        m_CurrentGrabbable = grabbable;
        if (grabbable == m_SlidingPanelA?.Grabbable) (m_ActivePanel, m_IdlePanel) = (m_SlidingPanelA, m_SlidingPanelB);
        else if (grabbable == m_SlidingPanelB?.Grabbable) (m_ActivePanel, m_IdlePanel) = (m_SlidingPanelB, m_SlidingPanelA);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        foreach (var panel in (ReadOnlySpan<SlidingPanel?>)[m_SlidingPanelA, m_SlidingPanelB])
        {
            panel?.Grabbable?.OnGrab += OnGrab;
            panel?.Grabbable?.OnRelease += OnRelease;
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        foreach (var panel in (ReadOnlySpan<SlidingPanel?>)[m_SlidingPanelA, m_SlidingPanelB])
        {
            panel?.m_Grabbable?.OnGrab -= OnGrab;
            panel?.m_Grabbable?.OnRelease -= OnRelease;
        }
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        // A second finger can't take the lead while a grab is still noted.
        if (m_CurrentGrabbable is null) UpdateGrabbable(grabbable);
    }

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        // On a tap the follower runs to whichever stop is farther from itself.
        if (grabbable == m_CurrentGrabbable) m_IdlePanel.OrNull()?.SimulateOnRelease(touch.IsTap);
        m_CurrentGrabbable = null;
    }
}
