using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs;

/// <summary>Plays a state of an animator from its start when it is activated.</summary>
public sealed class AnimatorTrigger : RigBehaviour
{
    [Authored] internal StateAnimator? m_Animator;
    [Authored] internal string? m_StateName;

    public override void Activate() => m_Animator.OrNull()?.Play(m_StateName);
}
