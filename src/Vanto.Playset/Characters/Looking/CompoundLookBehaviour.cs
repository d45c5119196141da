namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Runs several behaviours as one, and passes its target on to those that look.</summary>
public sealed class CompoundLookBehaviour : TargetedBehaviour, ICompoundBehaviour
{
    [Authored] internal List<Component> m_Behaviours = [];

    private BehaviourWalk m_Walk;

    /// <summary>The members.</summary>
    public IReadOnlyList<Component> Behaviours => m_Behaviours;

    public override void Activate() => m_Walk.Activate(m_Behaviours);

    public override void Deactivate() => m_Walk.Deactivate(m_Behaviours);

    public override void UpdateBehaviour() => m_Walk.Update(m_Behaviours);

    public void AddBehaviour(Component? behaviour)
    {
        if (behaviour.IsAlive()) m_Behaviours.Add(behaviour);
    }

    public void RemoveBehaviour(Component? behaviour)
    {
        if (behaviour is not null) m_Behaviours.Remove(behaviour);
    }

    /// <summary>Takes the first member of a kind out and returns it, or null.</summary>
    public T? RemoveBehaviour<T>() where T : Component
    {
        var removed = m_Behaviours.OfType<T>().FirstOrDefault();
        RemoveBehaviour(removed);
        return removed;
    }

    private protected override void OnTargetSet()
    {
        foreach (var member in m_Behaviours) member.As<ILookBehaviour>()?.Target = Target;
    }
}
