using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoUtils;

namespace VantoPlayset.Walking;

/// <summary>Moves a body up and down along the cycle's own y axis.</summary>
public sealed class PositionCycle : BlendedCycle
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_PhaseOffset;
    [Authored] internal float m_Amplitude;

    /// <summary>What is moved.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    /// <summary>Where in the scene the body is at a phase.</summary>
    public Vector2 Evaluate(float phase)
    {
        var x = Moveable is { } body ? Transform.PointToLocal(body.Transform.Position).X : 0f;
        return Transform.PointToScene(new(x, m_Amplitude * Swing(m_PhaseOffset, phase), 0f)).XY();
    }

    private protected override void Pose() => MoveableAnchor.Pull(Moveable, Evaluate(m_Phase), 1f);
}

/// <summary>Swings the rest angle of a spring about the cycle's own angle in the scene.</summary>
public sealed class RotationCycle : BlendedCycle
{
    [Authored] internal RotationSpring? m_Spring;
    [Authored] internal float m_PhaseOffset;
    [Authored] internal float m_Amplitude;

    /// <summary>The spring that is led.</summary>
    public RotationSpring? Spring => m_Spring.OrNull();

    /// <summary>The degrees about which it swings.</summary>
    public float Orientation => Transform.Angle;

    /// <summary>The rest angle at a phase.</summary>
    public float Evaluate(float phase) => MathUtil.WrappedAngle(Orientation + m_Amplitude * Swing(m_PhaseOffset, phase));

    private protected override void Pose() => Spring?.RestAngle = Evaluate(m_Phase);
}

/// <summary>Swings the rest offset of a stretch spring.</summary>
public sealed class StretchCycle : BlendedCycle
{
    [Authored] internal StretchSpring? m_Spring;
    [Authored] internal float m_Amplitude;
    [Authored] internal float m_Offset;

    /// <summary>The spring that is led.</summary>
    public StretchSpring? Spring => m_Spring.OrNull();

    private protected override void Pose() => Spring?.RestOffset = m_Offset + m_Amplitude * Swing(0f, m_Phase);
}

/// <summary>Leads the foot of a leg round an ellipse about the cycle's own place.</summary>
public sealed class IKLegCycle : BlendedCycle
{
    [Authored] internal IKLeg? m_Leg;
    [Authored] internal float m_StartAngle = -90f;
    [Authored] internal Vector2 m_Amplitude;

    /// <summary>The leg that steps.</summary>
    public IKLeg? Leg => m_Leg.OrNull();

    /// <summary>The point of the ellipse at a phase, in the scene.</summary>
    public Vector2 Evaluate(float phase) =>
        Transform.PointToScene((m_Amplitude * Vector2.UnitX.Rotated(360f * phase + m_StartAngle)).WithZ(0f)).XY();

    private protected override void Pose() => Leg?.EndPoint = Vectors.Lerp(Evaluate(0f), Evaluate(m_Phase), Blend);

    protected override void OnAuthored() => m_Amplitude = new(0.5f, 0.5f);
}
