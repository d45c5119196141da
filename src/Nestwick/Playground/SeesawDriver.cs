using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Nestwick.Seesaw;

/// <summary>A plank that riders weigh down and a finger rocks. When it hits its stop hard, the rising seat throws its load.</summary>
public sealed class SeesawDriver : SpotDriver
{
    [Authored] internal float m_StopAngle;
    [Authored] internal float m_StopBounce;
    [Authored] internal float m_DragStiffness;
    [Authored] internal float m_DragDamping;
    [Authored] internal float m_EscapeVelocity;
    [Authored] internal float m_EscapeVelocityGrabbed;
    [Authored] internal float m_EscapeXVelocity;
    [Authored] internal float m_EscapeYVelocity;
    [Authored] internal float m_RandomVelocityMultiplier;
    [Authored] internal Socket? m_EscapeDest;
    [Authored] internal MoveableDock[] m_MoveableDocks = [];
    private Grabbable? m_Grabbable;
    private Pendulum? m_Pendulum;
    private SnappingForce? m_SnappingForce;

    /// <summary>The docks that carry the seats along.</summary>
    public IReadOnlyList<MoveableDock> MoveableDocks => m_MoveableDocks;

    /// <summary>The plank's handle: the first grabbable below the driver, so the plank has to come before the seats.</summary>
    public Grabbable? Grabbable => this.CachedInChildren(ref m_Grabbable);

    /// <summary>The plank's own gravity and damping.</summary>
    public Pendulum Pendulum => this.CachedInChildren(ref m_Pendulum) ?? throw Lacks("pendulum");

    /// <summary>The plank.</summary>
    public Rotatable Rotatable => Pendulum.Rotatable ?? throw Lacks("plank");

    /// <summary>Who knows the seats, and passes on the pushes of new riders.</summary>
    public SnappingForce SnappingForce => this.Cached(ref m_SnappingForce) ?? throw Lacks("snapping force");

    private bool IsHeld => Grabbable is { IsGrabbed: true };

    public override void UpdateDriver()
    {
        ApplyDamping();
        ApplyTorque();
        Pendulum.ApplyPendulum();
        ApplyAngleStop();
        UpdateMoveableDocks();
    }

    /// <summary>Steadies the plank while it is held.</summary>
    public void ApplyDamping()
    {
        if (IsHeld) Pendulum.ApplyDamping(Rotatable, m_DragDamping);
    }

    /// <summary>Lets the finger and the riders turn the plank.</summary>
    public void ApplyTorque()
    {
        Rotatable.ApplyTorque(CalculateTorque(Grabbable));
        var seats = SnappingForce.Sockets;
        for (var i = 0; i < seats.Count; i++) Rotatable.ApplyTorque(CalculateTorque(seats[i]));
    }

    /// <summary>Throws, and bounces back, if the plank has passed a stop.</summary>
    public void ApplyAngleStop()
    {
        var plank = Rotatable;
        if (MathF.Abs(plank.Degrees) <= m_StopAngle) return;
        var seats = SnappingForce.Sockets;
        for (var i = 0; i < seats.Count; i++) DetectEscape(seats[i]);
        plank.Degrees = m_StopAngle * Maths.Sign(plank.Degrees);
        plank.AngularVelocity *= -m_StopBounce;
        plank.ApplyVelocity();
    }

    /// <summary>Has the seats follow the plank.</summary>
    public void UpdateMoveableDocks()
    {
        foreach (var dock in m_MoveableDocks) dock.UpdateDock();
    }

    /// <summary>Puts the plank at an angle, where it lies still with all that is on it.</summary>
    public void LayAt(float degrees)
    {
        Rotatable.AngularVelocity = 0f;
        Rotatable.Degrees = degrees;

        // The first update takes the seats there in one leap. Without the second they would still be that fast, and throw their riders.
        UpdateMoveableDocks();
        UpdateMoveableDocks();
    }

    /// <summary>The torque of a finger: a spring from the held point, whose stiffness counts twice.</summary>
    public float CalculateTorque(Grabbable? grabbable) => grabbable is { IsGrabbed: true, GrabOffset: var arm }
        ? m_DragStiffness * Vector2.Cross(arm, m_DragStiffness * (grabbable.TouchPosition - Rotatable.Position - arm))
        : 0f;

    /// <summary>The torque of the weight on a seat.</summary>
    public float CalculateTorque(Socket socket) => TorqueOf(CalculateMass(socket) * Pendulum.Gravity, socket.Position);

    /// <summary>The weight on a seat.</summary>
    public float CalculateMass(Socket socket) => socket.NestedChildMass;

    /// <summary>Throws a seat's load if the seat is rising fast enough.</summary>
    public void DetectEscape(Socket socket)
    {
        if (!m_EscapeDest.IsAlive() || socket.Get<Moveable>() is not { Velocity: var velocity }) return;
        if (velocity.Y > (IsHeld ? m_EscapeVelocityGrabbed : m_EscapeVelocity)) EjectContents(socket, velocity);
    }

    /// <summary>Throws the pieces of a seat, each further one harder than the one before.</summary>
    public void EjectContents(Socket socket, Vector2 velocity)
    {
        foreach (var piece in socket.WalkContents())
        {
            velocity *= (1f + Dice.Range(0f, m_RandomVelocityMultiplier)) * new Vector2(m_EscapeXVelocity, m_EscapeYVelocity);
            piece.Moveable?.Velocity = velocity;
            m_EscapeDest?.Attach(piece);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SnappingForce.OnForceAt += OnForceAt;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        m_SnappingForce?.OnForceAt -= OnForceAt;
    }

    private InvalidOperationException Lacks(string part) => new($"The seesaw {Transform} has no {part}.");

    private float TorqueOf(Vector2 force, Vector2 point) => Vector2.Cross(point - Rotatable.Position, force);

    // Whoever is let go a little below the seat is lifted onto it. Lifting the plank as well would throw him off at once.
    private void OnForceAt(Vector2 force, Vector2 point) =>
        Rotatable.ApplyTorque(TorqueOf(force with { Y = MathF.Min(force.Y, 0f) }, point));
}
