namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Runs what the providers at and below it offer for its target; a new target swaps them, beginning and ending none.</summary>
public sealed class ConditionalLookBehaviour : TargetedBehaviour
{
    private readonly List<IRigBehaviour> m_CurrentBehaviours = [];
    private readonly List<IConditionalLookBehaviourProvider> m_Providers = [];
    private BehaviourWalk m_Walk;

    /// <summary>What was offered for the present target.</summary>
    public IReadOnlyList<IRigBehaviour> CurrentBehaviours => m_CurrentBehaviours;

    /// <summary>The providers as they are now, in a list that the next reading refills.</summary>
    public IReadOnlyList<IConditionalLookBehaviourProvider> Providers => Object.GetAllInChildren(into: m_Providers);

    public override void Activate()
    {
        OnTargetSet();
        m_Walk.Activate(m_CurrentBehaviours);
    }

    public override void Deactivate() => m_Walk.Deactivate(m_CurrentBehaviours);

    public override void UpdateBehaviour() => m_Walk.Update(m_CurrentBehaviours);

    private protected override void OnTargetSet()
    {
        m_CurrentBehaviours.Clear();
        foreach (var provider in Object.GetAllInChildren(into: m_Providers))
        {
            if (provider.GetBehaviour(Target) is { } behaviour) m_CurrentBehaviours.Add(behaviour);
        }
    }
}
