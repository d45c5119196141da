using VantoSignalFlow;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Hands a target another behaviour at every update at which a condition holds.</summary>
public sealed class ConditionalBehaviourChange : RigBehaviour
{
    [Authored] internal Component? m_BoolProvider;
    [Authored] internal Component? m_BehaviourProvider;
    [Authored] internal Component? m_TargetProvider;

    /// <summary>Whether its state runs.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The condition.</summary>
    public IBoolProvider? BoolProvider => m_BoolProvider.As<IBoolProvider>();

    /// <summary>Who names the behaviour.</summary>
    public IRigBehaviourProvider? BehaviourProvider
    {
        get => m_BehaviourProvider.As<IRigBehaviourProvider>();
        set => m_BehaviourProvider = value as Component;
    }

    /// <summary>Who names the target.</summary>
    public IAssignableRigBehaviourProvider? TargetProvider
    {
        get => m_TargetProvider.As<IAssignableRigBehaviourProvider>();
        set => m_TargetProvider = value as Component;
    }

    /// <summary>The behaviour to change to.</summary>
    public IRigBehaviour? Behaviour => BehaviourProvider?.Value;

    /// <summary>Who is handed it.</summary>
    public IAssignableRigBehaviour? Target => TargetProvider?.Value;

    public override void Activate() => IsActive = true;

    public override void Deactivate() => IsActive = false;

    public override void UpdateBehaviour()
    {
        if (IsActive && Target is { } target && Behaviour is { } behaviour && BoolProvider is { Value: true }) target.Assign(behaviour);
    }
}
