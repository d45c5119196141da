using VantoPlayset.Core;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs.Behaviours;

/// <summary>Gives a sprung joint one push to the side when it is activated.</summary>
public sealed class HandTurnBehaviour : RigBehaviour
{
    [Authored] internal RotationSpring? m_RotationSpring;
    [Authored] internal float m_Force = 1f;

    public override void Activate() => m_RotationSpring.OrNull()?.ApplyForce(new(m_Force, 0f));
}
