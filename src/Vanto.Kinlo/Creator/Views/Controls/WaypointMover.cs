using VantoPlayset.Core;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Slides a body to one of its waypoints on a damped spring, and says once when it has come to rest there.</summary>
public sealed class WaypointMover : Component
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_Spring;
    [Authored] internal float m_Damping;
    [Authored] internal bool m_UseLocalPositions;
    [Authored] internal Transform?[] m_WaypointTransforms = [];
    [Authored] internal bool m_MoveOnStart;

    /// <summary>The body rests at its target; the index is -1 for a target that is no waypoint.</summary>
    public event Action<int, Transform?>? DidReachWaypoint;

    /// <summary>Where the body is heading.</summary>
    public Transform? TargetTransform { get => field.OrNull(); set; }

    /// <summary>The body.</summary>
    public Moveable? Moveable { get => m_Moveable.OrNull(); set => m_Moveable = value; }

    /// <summary>The share of the remaining way that is added to the velocity each frame.</summary>
    public float Spring { get => m_Spring; set => m_Spring = value; }

    /// <summary>The share of the velocity that is lost each frame.</summary>
    public float Damping { get => m_Damping; set => m_Damping = value; }

    /// <summary>Whether positions are those in the parent's space.</summary>
    public bool UseLocalPositions { get => m_UseLocalPositions; set => m_UseLocalPositions = value; }

    /// <summary>The waypoints.</summary>
    public Transform?[] WaypointTransforms { get => m_WaypointTransforms; set => m_WaypointTransforms = value; }

    /// <summary>Whether the body rests at its target, or has none.</summary>
    public bool IsAtTargetPosition => TargetTransform is null || IsAtPosition(TargetPosition);

    private Vector2 TargetPosition => m_UseLocalPositions ? TargetTransform!.LocalXY : TargetTransform!.XY;

    private Vector2 MoveablePosition
    {
        get => m_UseLocalPositions ? m_Moveable!.LocalPosition : m_Moveable!.Position;
        set
        {
            if (m_UseLocalPositions) m_Moveable!.LocalPosition = value;
            else m_Moveable!.Position = value;
        }
    }

    private Vector2 MoveableVelocity
    {
        get => m_UseLocalPositions ? m_Moveable!.LocalVelocity : m_Moveable!.Velocity;
        set
        {
            if (m_UseLocalPositions) m_Moveable!.LocalVelocity = value;
            else m_Moveable!.Velocity = value;
        }
    }

    /// <summary>Heads for a waypoint, or jumps there.</summary>
    public void MoveTo(int waypointIndex, bool animated) => MoveTo(GetWaypointTransform(waypointIndex), animated);

    /// <summary>Heads for another body, or jumps there.</summary>
    public void MoveTo(Moveable? moveable, bool animated)
    {
        if (moveable.IsAlive()) MoveTo(moveable.Transform, animated);
    }

    /// <summary>Heads for any place, or jumps there.</summary>
    public void MoveTo(Transform? transform, bool animated)
    {
        TargetTransform = transform;
        if (!animated && Moveable is not null && TargetTransform is not null)
            (MoveablePosition, MoveableVelocity) = (TargetPosition, default);
        if (IsAtTargetPosition) ReportArrival();
    }

    /// <summary>Heads for the waypoint after the present one, and after the last for the first.</summary>
    public void MoveToNext(bool animated) =>
        MoveTo(Cells.WrapIndex(Math.Max(GetWaypointIndex(TargetTransform), 0) + 1, m_WaypointTransforms.Length), animated);

    /// <summary>Goes to the first waypoint: at once while authoring, else gliding.</summary>
    public void MenuMoveToFirst() => MoveTo(0, GameLoop.IsPlaying);

    /// <summary>Goes to the next waypoint: at once while authoring, else gliding.</summary>
    public void MenuMoveToNext() => MoveToNext(GameLoop.IsPlaying);

    /// <summary>Whether this waypoint is the target.</summary>
    public bool IsAtWaypoint(int index) => TargetTransform is { } target && index == GetWaypointIndex(target);

    /// <summary>Whether the body all but rests at a position.</summary>
    public bool IsAtPosition(Vector2 targetPosition) =>
        Moveable is null || (MoveableVelocity.LengthSquared() < 0.001f && (MoveablePosition - targetPosition).LengthSquared() < 0.0001f);

    /// <summary>The number of a waypoint, or -1.</summary>
    public int GetWaypointIndex(Transform? transform) => transform is null ? -1 : Array.IndexOf(m_WaypointTransforms, transform);

    /// <summary>The waypoint of a number, if there is one.</summary>
    public Transform? GetWaypointTransform(int index) => m_WaypointTransforms.ElementAtOrDefault(index);

    protected override void OnFirstFrame()
    {
        if (m_MoveOnStart) TargetTransform ??= GetWaypointTransform(0);
    }

    protected override void OnFrame()
    {
        if (TargetTransform is null || Moveable is not { } body) return;
        var offset = TargetPosition - MoveablePosition;
        if (offset.IsNearZero() && MoveableVelocity.IsNearZero()) return;

        var wasAtTarget = IsAtTargetPosition;
        MoveableVelocity = (MoveableVelocity + m_Spring * offset) * (1f - m_Damping);
        body.ApplyVelocity();
        if (wasAtTarget || !IsAtTargetPosition) return;

        MoveableVelocity = default;
        ReportArrival();
    }

    private void ReportArrival() => DidReachWaypoint?.Invoke(GetWaypointIndex(TargetTransform), TargetTransform);
}
