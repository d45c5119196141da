using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace Nestwick.PendulumSwing;

/// <summary>Pulls a swing round its pivot by the fingers on its seat and on its rider.</summary>
public sealed class PendulumSwingDragger : Component
{
    [Authored] internal Socket? m_Socket;
    [Authored] internal Rotatable? m_Target;
    [Authored] internal float m_Response;
    private readonly HashSet<Grabbable> m_ActiveGrabbables = [];
    private Grabbable? m_Grabbable;
    private DetachOnPluck? m_Pluck;
    private PendulumSwingRopeModel? m_RopeModel;

    /// <summary>The grabs that hold the swing.</summary>
    public IReadOnlySet<Grabbable> ActiveGrabbables => m_ActiveGrabbables;

    /// <summary>Whether any does.</summary>
    public bool IsGrabbed => m_ActiveGrabbables.Count > 0;

    /// <summary>The seat's own handle: the first grabbable below the dragger.</summary>
    public Grabbable? Grabbable => this.CachedInChildren(ref m_Grabbable);

    /// <summary>Who tells of the fingers on the rider.</summary>
    public DetachOnPluck? Pluck => m_Socket.OrNull()?.CachedInChildren(ref m_Pluck);

    /// <summary>The rope as it swings.</summary>
    public PendulumSwingRopeModel RopeModel =>
        this.CachedInChildren(ref m_RopeModel) ?? throw new InvalidOperationException($"The swing {Transform} has no rope.");

    /// <summary>That rope's arm.</summary>
    public Rotatable Rope => RopeModel.Rotatable;

    /// <summary>Stands at the pivot, and is turned to the angle that the fingers ask for.</summary>
    public Rotatable? Target => m_Target.OrNull();

    /// <summary>Does one frame: see <see cref="DragAngular"/>.</summary>
    public void UpdateDragger() => DragAngular();

    /// <summary>Sends the rope a share of the way to where the fingers, added up, want it.</summary>
    public void DragAngular()
    {
        if (!IsGrabbed || Target is not { } target) return;
        var angle = Rope.Degrees;
        foreach (var grab in m_ActiveGrabbables)
        {
            angle += Vectors.SignedAngle(grab.Position + grab.GrabOffset - target.Position, grab.TouchPosition - target.Position);
        }
        target.Degrees = ClampedAngle(angle);
        Rope.AngularVelocity = m_Response * (target.Radians - Rope.Radians);
    }

    /// <summary>Keeps an angle within the swing's limit, to either side.</summary>
    public float ClampedAngle(float angle) => Maths.Sign(angle) * MathF.Min(MathF.Abs(angle), RopeModel.AngleLimit);

    protected override void OnEnabled()
    {
        foreach (var collider in Object.GetAllInChildren<Collider2D>()) collider.Enabled = false;
        Grabbable?.OnGrab += OnGrab;
        Grabbable?.OnRelease += OnRelease;
        Pluck?.OnGrab += OnGrab;
        Pluck?.OnRelease += OnRelease;
        m_Socket?.OnDidDetach += OnRiderLeft;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnGrab -= OnGrab;
        m_Grabbable?.OnRelease -= OnRelease;
        m_Pluck?.OnGrab -= OnGrab;
        m_Pluck?.OnRelease -= OnRelease;
        m_Socket?.OnDidDetach -= OnRiderLeft;
    }

    private void OnGrab(Grabbable grabbable, Touch touch)
    {
        m_ActiveGrabbables.Add(grabbable);
        RopeModel.IsForcedTaut = true;
    }

    private void OnRelease(Grabbable grabbable, Touch? touch)
    {
        m_ActiveGrabbables.Remove(grabbable);
        RopeModel.IsForcedTaut = IsGrabbed;
        if (!IsGrabbed) RopeModel.ApplyEnergyLimit();
    }

    // Not only a pluck takes a held rider away, and a grab whose end nobody reports would hold the swing still for good.
    private void OnRiderLeft(Socket seat, ISocketable rider)
    {
        if (GrabbableUtil.GetGrabbable(rider) is { } grabbable && m_ActiveGrabbables.Contains(grabbable)) OnRelease(grabbable, null);
    }
}
