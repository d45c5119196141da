namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Runs several behaviours as one, in their order; members that are no behaviours are skipped.</summary>
public sealed class CompoundBehaviour : Component, ICompoundBehaviour
{
    [Authored] internal List<Component> m_Behaviours = [];

    private BehaviourWalk m_Walk;

    /// <summary>The members.</summary>
    public IReadOnlyList<Component> Behaviours => m_Behaviours;

    public void Activate() => m_Walk.Activate(m_Behaviours);

    public void Deactivate() => m_Walk.Deactivate(m_Behaviours);

    public void UpdateBehaviour() => m_Walk.Update(m_Behaviours);

    public void AddBehaviour(Component? behaviour)
    {
        if (behaviour is not null) m_Behaviours.Add(behaviour);
    }

    public void RemoveBehaviour(Component? behaviour)
    {
        if (behaviour is not null) m_Behaviours.Remove(behaviour);
    }

    /// <summary>Takes the last member of a kind out and returns it, or null.</summary>
    public T? RemoveBehaviour<T>() where T : Component
    {
        var index = m_Behaviours.FindLastIndex(member => member is T);
        if (index < 0) return null;
        var removed = (T)m_Behaviours[index];
        m_Behaviours.RemoveAt(index);
        return removed;
    }
}
