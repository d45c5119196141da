namespace VantoMesh;

/// <summary>Hands out animators in random order, never the same one twice in a row.</summary>
public sealed class MeshAnimatorPool : Component
{
    [Authored] internal List<MeshAnimator?>? m_AllAnimators;

    private List<MeshAnimator?>? m_UnusedAnimators;

    /// <summary>What is drawn from; setting it begins a new round.</summary>
    public List<MeshAnimator?> AllAnimators { get => m_AllAnimators ??= []; set => (m_AllAnimators, m_UnusedAnimators) = (value, null); }

    /// <summary>What is left of this round; all of them once that is nothing.</summary>
    public List<MeshAnimator?> UnusedAnimators
    {
        get => m_UnusedAnimators is [_, ..] ? m_UnusedAnimators : m_UnusedAnimators = [.. AllAnimators];
        set => m_UnusedAnimators = value;
    }

    /// <summary>Draws the next animator; none from an empty pool. The last of a round sits out the next round.</summary>
    public MeshAnimator? NextAnimator
    {
        get
        {
            if (AllAnimators.Count == 0) return null;
            var unused = UnusedAnimators;
            var pick = unused[unused.Count == 1 ? 0 : Dice.Range(0, unused.Count)];
            if (unused.Count == 1) m_UnusedAnimators = null;
            UnusedAnimators.Remove(pick);
            return pick;
        }
    }
}
