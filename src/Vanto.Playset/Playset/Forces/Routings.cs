namespace VantoPlayset.Core;

/// <summary>Passes pushes on, scaled, to whatever can take them.</summary>
public sealed class ForceRouting : Component
{
    [Authored] internal Component? m_Target;
    [Authored] internal float m_ForceScale = 1f;

    /// <summary>Who is pushed; only a component can be.</summary>
    public IForceable? Target { get => m_Target.As<IForceable>(); set => m_Target = value as Component; }

    /// <summary>The factor on every push.</summary>
    public float ForceScale { get => m_ForceScale; set => m_ForceScale = value; }

    /// <summary>Pushes the target, if there is one.</summary>
    public void ApplyForce(Vector2 force) => Target?.ApplyForce(force * m_ForceScale);
}

/// <summary>Passes twists on to whatever can take them.</summary>
public sealed class TorqueRouting : Component
{
    [Authored] internal Component? m_Target;

    /// <summary>Who is twisted.</summary>
    public ITorqueable? Target => m_Target.As<ITorqueable>();

    /// <summary>Twists the target, if there is one.</summary>
    public void ApplyTorque(float torque) => Target?.ApplyTorque(torque);
}
