using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Spots.Common;

/// <summary>Turns a spindle by whatever sweeps round it: a finger on it, and pieces in the hand or in the air.</summary>
/// <typeparam name="T">The kind of spindle.</typeparam>
public abstract class SpindleDriver<T> : SpotDriver where T : SpindleBase
{
    [Authored] internal Socket? m_AirSocket;
    [Authored] internal Socket? m_HandSocket;
    [Authored] internal float m_Friction = 0.01f;
    [Authored] internal float m_MaxAngularVelocity = 15f;
    [Authored] internal T? m_Spindle;

    /// <summary>The spindle; unless authored, the first below the driver.</summary>
    public T? Spindle => this.CachedInChildren(ref m_Spindle, includeInactive: true);

    /// <summary>How far from the middle a sweep has its full effect.</summary>
    public float InnerRadius => Body?.LocalLength ?? 0f;

    /// <summary>How far from the middle a sweep has any effect.</summary>
    public float OuterRadius => 2f * InnerRadius;

    private Rotatable? Body => Spindle?.Rotatable;

    /// <summary>The radians from one direction to another, counter-clockwise positive.</summary>
    public static float GetSignedAngle(Vector2 from, Vector2 to) =>
        from.LengthSquared() * to.LengthSquared() < 1e-30f ? 0f : MathF.Atan2(Vector2.Cross(from, to), Vector2.Dot(from, to));

    /// <summary>The share of its effect that a sweep between two points has, by the farther of them.</summary>
    public static float GetFalloff(Vector2 a, Vector2 b, float innerRadius, float outerRadius) =>
        1f - Maths.InverseLerp(innerRadius, outerRadius, MathF.Max(a.Length(), b.Length()));

    public override void UpdateDriver()
    {
        UpdateAir();
        UpdateHand();
        UpdateGrab();
        ClampVelocity();
        ApplyFriction();
        ApplyVelocity();
    }

    /// <summary>Lets the flying pieces turn it.</summary>
    public void UpdateAir() => SweepWith(m_AirSocket);

    /// <summary>Lets the held pieces turn it.</summary>
    public void UpdateHand() => SweepWith(m_HandSocket);

    /// <summary>Lets the finger on it turn it.</summary>
    public void UpdateGrab()
    {
        if (Spindle?.Grabbable is { IsGrabbed: true } grabbable) ApplyTorque(grabbable);
    }

    /// <summary>Brakes it towards the top speed; a spindle of mass 1 or less gets there at once.</summary>
    public void ClampVelocity()
    {
        if (Body is not { } body) return;
        var limit = m_MaxAngularVelocity * Maths.RadiansPerDegree * Maths.Sign(body.AngularVelocity);
        if (MathF.Abs(body.AngularVelocity) > MathF.Abs(limit)) body.ApplyTorque((limit - body.AngularVelocity) * MathF.Min(1f, body.Mass));
    }

    /// <summary>Takes a share of the speed away, and all of one too small to see.</summary>
    public void ApplyFriction()
    {
        if (Body is { } body) body.AngularVelocity *= SpringMaths.HasSettled(0f, body.AngularVelocity) ? 0f : 1f - m_Friction;
    }

    /// <summary>Turns it by one frame of its speed.</summary>
    public void ApplyVelocity() => Body?.ApplyVelocity();

    /// <summary>Turns it by a body's last step.</summary>
    public void ApplyTorque(Moveable? moveable)
    {
        if (moveable is not null) SweepBetween(moveable.Position - moveable.Velocity, moveable.Position);
    }

    /// <summary>Turns it by a finger's last step.</summary>
    public void ApplyTorque(Grabbable grabbable)
    {
        if (Spindle?.Camera is not { } camera || grabbable.Touch is not { } touch) return;
        SweepBetween(camera.ScreenToScene(touch.PreviousPosition).XY(), camera.ScreenToScene(touch.Position).XY());
    }

    /// <summary>Turns it by a sweep between two points of the spindle's own space.</summary>
    public void ApplyTorque(Vector2 p1, Vector2 p2) =>
        Body?.ApplyTorque(GetSignedAngle(p1, p2) * GetFalloff(p1, p2, InnerRadius, OuterRadius) * FrameClock.Delta);

    protected override void OnCreated()
    {
        if (Spindle?.Camera is null) Log.Warning($"{GetType().Name}.Spindle.Camera is missing!");
        if (!m_AirSocket.IsAlive()) Log.Warning($"{GetType().Name}.AirSocket is missing!");
        if (!m_HandSocket.IsAlive()) Log.Warning($"{GetType().Name}.HandSocket is missing!");
    }

    private void SweepWith(Socket? socket)
    {
        if (!socket.IsAlive()) return;
        foreach (var piece in socket.WalkContents()) ApplyTorque(piece.Moveable);
    }

    private void SweepBetween(Vector2 from, Vector2 to)
    {
        if (Spindle?.Transform is { } axle) ApplyTorque(axle.PointToLocal(from.WithZ(0f)).XY(), axle.PointToLocal(to.WithZ(0f)).XY());
    }
}

/// <summary>Turns a <see cref="Spinner"/>.</summary>
public sealed class SpinnerDriver : SpindleDriver<Spinner>;

/// <summary>Turns a <see cref="SpinningRotatable"/>.</summary>
public sealed class SpinningRotatableDriver : SpindleDriver<SpinningRotatable>;
