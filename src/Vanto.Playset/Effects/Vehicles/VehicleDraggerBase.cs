using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Knows which finger pulls a vehicle, by the vehicle itself or by a passenger. Only the newest one does.</summary>
public abstract class VehicleDraggerBase : Component
{
    [Authored] internal float m_Response;
    [Authored] internal Moveable?[] m_PanTargets = [];
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal DetachOnPluck[]? m_Plucks;
    private readonly Dictionary<Grabbable, Vector2> m_ActiveGrabbables = [];
    private VehicleSuspension? m_Suspension;
    private PanTargetTracker? m_PanTargetTracker;

    /// <summary>The vehicle's own handle; unless authored, the first at or below the object.</summary>
    public Grabbable? Grabbable => this.CachedInChildren(ref m_Grabbable);

    /// <summary>What notices grabs of passengers; unless authored, all at or below the object.</summary>
    public IReadOnlyList<DetachOnPluck> Plucks => m_Plucks ??= [.. Object.GetAllInChildren<DetachOnPluck>()];

    /// <summary>The springs under the vehicle's body.</summary>
    public VehicleSuspension? Suspension => this.CachedInChildren(ref m_Suspension);

    /// <summary>What the view follows while the vehicle itself is held.</summary>
    public IReadOnlyList<Moveable?> PanTargets => m_PanTargets;

    /// <summary>What makes the view follow.</summary>
    public PanTargetTracker? PanTargetTracker => this.CachedInParents(ref m_PanTargetTracker);

    /// <summary>The grabs that pull, each with where its finger is meant to stay, seen from the vehicle.</summary>
    public IReadOnlyDictionary<Grabbable, Vector2> ActiveGrabbables => m_ActiveGrabbables;

    /// <summary>Whether any grab pulls.</summary>
    public bool IsGrabbed => m_ActiveGrabbables.Count > 0;

    /// <summary>Where the vehicle is in the scene.</summary>
    protected abstract Vector2 VehiclePosition { get; }

    /// <summary>Changes where the finger of a grab that pulls is meant to stay.</summary>
    public void SetGrabOffset(Grabbable grabbable, Vector2 offset)
    {
        if (m_ActiveGrabbables.ContainsKey(grabbable)) m_ActiveGrabbables[grabbable] = offset;
    }

    /// <summary>Has the vehicle close a share of its gap to the finger, and its springs feel that.</summary>
    protected void Drag()
    {
        if (!IsGrabbed) return;

        var pull = Vector2.Zero;
        foreach (var (grabbable, offset) in m_ActiveGrabbables) pull += (grabbable.TouchPosition - offset - VehiclePosition) * m_Response;
        SetVelocity(pull);
        Suspension?.ApplyForce(pull);
    }

    /// <summary>Gives the vehicle as much of a velocity as it can follow.</summary>
    protected abstract void SetVelocity(Vector2 velocity);

    /// <summary>Called when a finger has begun to pull.</summary>
    protected virtual void OnDragBegan(Touch touch) { }

    /// <summary>Called when a grab has ceased to pull: with its touch if that was lifted, without if it was taken away.</summary>
    protected virtual void OnDragEnded(Touch? touch) { }

    protected override void OnEnabled()
    {
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
        foreach (var pluck in Plucks)
        {
            pluck.OnGrab += OnGrab;
            pluck.OnRelease += OnRelease;
            pluck.Socket?.OnWillDetach += OnDetach;
        }
    }

    protected override void OnDisabled()
    {
        ReleaseAllBut(null);
        m_Grabbable?.OnGrab -= OnGrab;
        m_Grabbable?.OnRelease -= OnRelease;
        foreach (var pluck in Plucks)
        {
            pluck.OnGrab -= OnGrab;
            pluck.OnRelease -= OnRelease;
            pluck.Socket?.OnWillDetach -= OnDetach;
        }
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        ReleaseAllBut(grabbable);
        m_ActiveGrabbables[grabbable] = grabbable.TouchPosition - VehiclePosition;
        OnDragBegan(touch);
        if (grabbable != Grabbable) return;

        foreach (var target in m_PanTargets) PanTargetTracker?.Add(target, default);
    }

    private void OnRelease(Grabbable grabbable, Touch? touch)
    {
        if (!m_ActiveGrabbables.Remove(grabbable)) return;

        OnDragEnded(touch);
        if (grabbable != m_Grabbable) return;

        foreach (var target in m_PanTargets) m_PanTargetTracker?.Remove(target);
    }

    private void OnDetach(Socket socket, ISocketable piece)
    {
        if (GrabbableUtil.GetGrabbable(piece) is { } grabbable) OnRelease(grabbable, null);
    }

    private void ReleaseAllBut(Grabbable? kept)
    {
        foreach (var (other, _) in m_ActiveGrabbables)
        {
            if (other == kept) continue;

            // Forgotten first, so that its release does not pass for a lifted finger.
            OnRelease(other, null);
            other.Release(other.Touch);
        }
    }
}
