/*
 * Hands a push on to its target if the provider's flag is true at that moment.
 */
using VantoPlayset.Core;
using VantoSignalFlow;

namespace Nestwick.Force;

/// <summary>Passes pushes on while a flag is set.</summary>
public sealed class ForceGate : Component, IForceable
{
    [Authored] internal Component? m_Target;
    [Authored] internal Component? m_BoolProvider;

    public void ApplyForce(Vector2 force)
    {
        // A null from the provider's cast blocks the push too, and blocked pushes are dropped, not
        // queued.
        if (m_BoolProvider.As<IBoolProvider>() is { Value: true }) m_Target.As<IForceable>()?.ApplyForce(force);
    }
}
