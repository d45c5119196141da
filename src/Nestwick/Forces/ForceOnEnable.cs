using VantoPlayset.Core;

namespace Nestwick.Force;

/// <summary>Gives the same push each time it is enabled.</summary>
public sealed class ForceOnEnable : Component
{
    [Authored] internal Component? m_Target;
    [Authored] internal Vector2 m_Force;

    protected override void OnEnabled() => m_Target.As<IForceable>()?.ApplyForce(m_Force);
}
