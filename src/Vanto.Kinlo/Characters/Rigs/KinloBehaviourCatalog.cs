using VantoPlayset.Rigs.Behaviours;

namespace VantoKinlo.Rigs;

/// <summary>Names a body's behaviours, for whoever wants to add to them or start them. It runs nothing.</summary>
public sealed class KinloBehaviourCatalog : Component
{
    [Authored] internal RigBehaviourDriver? m_RigBehaviourDriver;
    [Authored] internal CompoundBehaviour? m_BodyReaction;
    [Authored] internal CompoundBehaviour? m_Idle;
    [Authored] internal Component? m_Look;
    [Authored] internal CompoundBehaviour? m_EatReaction;
    [Authored] internal CompoundBehaviour? m_FaceReaction;
    [Authored] internal CompoundBehaviour? m_PositiveFaceReaction;
    [Authored] internal CompoundBehaviour? m_Sleep;

    /// <summary>What runs the present behaviour.</summary>
    public RigBehaviourDriver? RigBehaviourDriver => m_RigBehaviourDriver.OrNull();

    /// <summary>The answer to being tapped or grabbed.</summary>
    public CompoundBehaviour? BodyReaction => m_BodyReaction.OrNull();

    /// <summary>What it does when nothing happens.</summary>
    public CompoundBehaviour? Idle => m_Idle.OrNull();

    /// <summary>Watching something.</summary>
    public ICompoundBehaviour? Look => m_Look.As<ICompoundBehaviour>();

    /// <summary>Chewing.</summary>
    public CompoundBehaviour? EatReaction => m_EatReaction.OrNull();

    /// <summary>Making a face.</summary>
    public CompoundBehaviour? FaceReaction => m_FaceReaction.OrNull();

    /// <summary>Making a glad face.</summary>
    public CompoundBehaviour? PositiveFaceReaction => m_PositiveFaceReaction.OrNull();

    /// <summary>Sleeping.</summary>
    public CompoundBehaviour? Sleep => m_Sleep.OrNull();
}
