using VantoMesh.Internal;

namespace VantoMesh;

/// <summary>A set of animations that can be looked up by name.</summary>
public sealed class MeshAnimationCollection : Asset, IAuthoredHooks
{
    [Authored] internal MeshAnimation?[]? m_Animations;

    private Dictionary<string, MeshAnimation>? m_Dictionary;

    /// <summary>The animations; gaps and repeats are dropped from what is set.</summary>
    public MeshAnimation?[]? Animations
    {
        get => m_Animations;
        set
        {
            var unique = ArrayUtil.UniqueAndNotNull(value);
            if (!ArrayUtil.Equal(unique, m_Animations) && this.Change(ref m_Animations, unique)) m_Dictionary = null;
        }
    }

    /// <summary>A copy of the table from each name to the first animation that bears it.</summary>
    public Dictionary<string, MeshAnimation> Dictionary => new(m_Dictionary ??= (m_Animations ?? [])
        .OfType<MeshAnimation>().Where(Liveness.IsAlive).DistinctBy(animation => animation.Name).ToDictionary(animation => animation.Name));

    /// <summary>Whether an animation belongs to the set.</summary>
    public bool Contains(MeshAnimation? animation) =>
        animation.IsAlive() && m_Animations is not null && Array.IndexOf(m_Animations, animation) >= 0;

    /// <summary>Drops gaps and repeats.</summary>
    public void Normalize() => Animations = m_Animations;

    void IAuthoredHooks.AfterLoad() => Normalize();
}
