using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Passes a compound's three steps on to its members. When one of them switches the state, the rest is left out.</summary>
internal struct BehaviourWalk
{
    private int m_Turn;

    public void Activate<T>(List<T> members) where T : class => Walk(members, ++m_Turn, static member => member.Activate());

    public void Deactivate<T>(List<T> members) where T : class => Walk(members, ++m_Turn, static member => member.Deactivate());

    public void Update<T>(List<T> members) where T : class => Walk(members, m_Turn, static member => member.UpdateBehaviour());

    private readonly void Walk<T>(List<T> members, int turn, Action<IRigBehaviour> step) where T : class
    {
        foreach (var member in new Snapshot<T>(members))
        {
            if (member is IRigBehaviour behaviour && member.IsAlive()) step(behaviour);
            if (m_Turn != turn) return;
        }
    }
}
