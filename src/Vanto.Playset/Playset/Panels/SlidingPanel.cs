using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoTouch;

namespace VantoPlayset.Spots.Common;

/// <summary>Slides between two stops: it follows a finger, coasts, runs to the far stop on a tap, and knocks at the ends.</summary>
public sealed class SlidingPanel : Component
{
    /// <summary>The smallest mass that counts.</summary>
    public const float MIN_MASS = 1f;

    private const float StopMargin = 0.01f;
    private const float SoftestKnock = 0.1f;

    /// <summary>The axis along which it slides.</summary>
    [Authored] public Orientations Orientation;

    [Authored] internal float m_Mass;
    [Authored] internal float m_DragStiffness;
    [Authored] internal float m_Friction;
    [Authored] internal float m_StopA;
    [Authored] internal float m_StopB;
    [Authored] internal float m_TapStrength;
    [Authored] internal SceneObject? m_ImpactAudio;
    [Authored] internal float m_ImpactVolumeRange;
    [Authored] internal SceneObject? m_SwipeAudio;
    [Authored] internal float m_SwipeVolumeRange;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal SnappingForce? m_SnappingForce;

    /// <summary>The axes along which a panel can slide.</summary>
    public enum Orientations
    {
        /// <summary>Left and right.</summary>
        Horizontal,

        /// <summary>Up and down.</summary>
        Vertical,
    }

    /// <summary>Its handle; unless authored, the one on its object.</summary>
    public Grabbable? Grabbable => this.Cached(ref m_Grabbable);

    /// <summary>Its body, found likewise.</summary>
    public Moveable Moveable => this.Cached(ref m_Moveable) ?? throw new InvalidOperationException($"The panel {Transform} has no body.");

    /// <summary>Who passes on the pushes of pieces that are put on it, found likewise.</summary>
    public SnappingForce? SnappingForce => this.Cached(ref m_SnappingForce);

    /// <summary>What forces are divided by.</summary>
    public float Mass => MathF.Max(MIN_MASS, m_Mass);

    /// <summary>The velocity that its own finger last asked for.</summary>
    public Vector2 DragForce { get; set; }

    /// <summary>The lower stop, in the parent's space.</summary>
    public Vector2 StopA { get => m_StopA * Axis; set => m_StopA = Along(value); }

    /// <summary>The higher stop, in the parent's space.</summary>
    public Vector2 StopB { get => m_StopB * Axis; set => m_StopB = Along(value); }

    /// <summary>Whether it has run into a stop and not left it since.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Where it stands, from 0 at the lower stop to 1 at the higher.</summary>
    public float Progress => Maths.InverseLerp(m_StopA, m_StopB, Coordinate);

    /// <summary>The way from stop to stop.</summary>
    public float Distance => MathF.Abs(m_StopB - m_StopA);

    private Vector2 Axis => Orientation == Orientations.Horizontal ? Vector2.UnitX : Vector2.UnitY;

    private float Coordinate => Along(Moveable.LocalPosition);

    /// <summary>Does one frame, following its own finger.</summary>
    public void UpdateSlider()
    {
        var isHeld = Grabbable is { IsGrabbed: true };
        if (isHeld) DragForce = Grabbable!.Pull * m_DragStiffness * Axis;
        UpdateSlider(isHeld, DragForce);
    }

    /// <summary>Does one frame for a driver that drags it.</summary>
    public void UpdateSlider(bool isDragEnabled, Vector2 dragForce)
    {
        Moveable.Damp(Maths.Clamp01(m_Friction));
        if (isDragEnabled) Moveable.Velocity = HeldByStop(dragForce);
        Moveable.ApplyVelocity();
        ApplyStops();
    }

    /// <summary>Behaves as if a finger had just let go.</summary>
    public void SimulateOnRelease(bool isTap)
    {
        if (isTap) ApplyTap();
        Play(m_SwipeAudio, Loudness(m_SwipeVolumeRange));
    }

    /// <summary>Pushes it; only the part along the axis counts.</summary>
    public void ApplyForce(Vector2 force) => SetVelocity(Moveable.Velocity + force / Mass);

    /// <summary>Sends it off towards a place in the parent's space.</summary>
    public void ApplyVelocityToTargetPosition(Vector2 target) =>
        SetVelocity(m_Friction * (target - Moveable.LocalPosition) * (m_TapStrength + 1f));

    protected override void OnEnabled()
    {
        Grabbable?.OnRelease += OnRelease;
        SnappingForce?.OnForceAt += OnForceAt;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnRelease -= OnRelease;
        m_SnappingForce?.OnForceAt -= OnForceAt;
    }

    private static void Play(SceneObject? audio, float share) => AudioUtil.PlayAudio(audio)?.Volume *= share;

    private float Along(Vector2 vector) => Orientation == Orientations.Horizontal ? vector.X : vector.Y;

    private float Loudness(float fullSpeed) => Maths.InverseLerp(0f, fullSpeed, MathF.Abs(Along(Moveable.Velocity)));

    private void SetVelocity(Vector2 velocity) => Moveable.LocalVelocity = velocity * Axis;

    private void ApplyTap() =>
        ApplyVelocityToTargetPosition(MathF.Abs(m_StopA - Coordinate) > MathF.Abs(m_StopB - Coordinate) ? StopA : StopB);

    private Vector2 HeldByStop(Vector2 force)
    {
        if (!IsStopped) return force;
        var next = Coordinate + Along(Moveable.InverseTransformVector(force));
        return force + Axis * (MathF.Max(0f, m_StopA - next) - MathF.Max(0f, next - m_StopB));
    }

    private void ApplyStops()
    {
        var coordinate = Coordinate;
        if (coordinate > m_StopA + StopMargin && coordinate < m_StopB - StopMargin) IsStopped = false;
        var allowed = MathF.Min(MathF.Max(coordinate, m_StopA), m_StopB);
        if (allowed == coordinate) return;
        if (!IsStopped)
        {
            IsStopped = true;
            if (Loudness(m_ImpactVolumeRange) is > SoftestKnock and var share) Play(m_ImpactAudio, share);
            Moveable.LocalVelocity = default;
        }
        var place = Moveable.LocalPosition * (Vector2.One - Axis) + allowed * Axis;
        Moveable.LocalPosition = place;

        // The body gets there by adding a step, which may miss by a rounding; a closed curtain has to read exactly 0.
        Moveable.Transform.LocalXY = place;
    }

    private void OnRelease(Grabbable grabbable, Touch touch) => SimulateOnRelease(touch.IsTap);

    private void OnForceAt(Vector2 force, Vector2 point) => ApplyForce(force);
}
