using VantoKinlo.Creator.Views.Controls;

namespace VantoKinlo.Creator.Views;

/// <summary>A view that slides in and out, and is switched off while it is away. Without a mover it comes and goes at once.</summary>
public abstract class SlidingStepView : StepViewBase
{
    [Authored] internal WaypointMover? m_WaypointMover;

    /// <summary>The waypoints of a view's mover.</summary>
    public enum Waypoint { Hide, Show }

    /// <summary>Whether somebody who heard that the view has hidden has it shown again.</summary>
    private protected bool IsCalledBack => m_WaypointMover.OrNull()?.IsAtWaypoint((int)Waypoint.Show) is true;

    public override void Show(bool animated)
    {
        Object.SetActive(true);
        RaiseWillShow();
        SlideTo(Waypoint.Show, animated);
    }

    public override void Hide(bool animated)
    {
        RaiseWillHide();
        SlideTo(Waypoint.Hide, animated);
    }

    protected override void OnEnabled() => m_WaypointMover?.DidReachWaypoint += OnDidReachWaypoint;

    protected override void OnDisabled() => m_WaypointMover?.DidReachWaypoint -= OnDidReachWaypoint;

    private protected void SlideTo(Waypoint waypoint, bool animated)
    {
        if (m_WaypointMover.IsAlive()) m_WaypointMover.MoveTo((int)waypoint, animated);
        else OnDidReachWaypoint((int)waypoint, null);
    }

    private protected virtual void OnShown() => RaiseDidShow();

    private protected virtual void OnHidden() => RaiseDidHide();

    private void OnDidReachWaypoint(int index, Transform? waypoint)
    {
        if (index == (int)Waypoint.Show) OnShown();
        if (index != (int)Waypoint.Hide) return;
        OnHidden();
        if (!IsCalledBack) Object.SetActive(false);
    }
}
