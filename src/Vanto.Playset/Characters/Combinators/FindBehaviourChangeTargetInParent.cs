namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Names the nearest thing at or above it that can be given a behaviour.</summary>
public sealed class FindBehaviourChangeTargetInParent : Component, IAssignableRigBehaviourProvider
{
    [Authored] internal bool m_IsCached;

    private IAssignableRigBehaviour? m_Assignable;

    /// <summary>Whether the first find is kept; otherwise each reading searches again.</summary>
    public bool IsCached { get => m_IsCached; set => m_IsCached = value; }

    public IAssignableRigBehaviour? Value =>
        m_IsCached ? this.CachedInParents(ref m_Assignable) : m_Assignable = this.GetInParents<IAssignableRigBehaviour>();
}
