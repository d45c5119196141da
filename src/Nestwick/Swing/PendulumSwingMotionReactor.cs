using VantoPlayset.Core;

namespace Nestwick.PendulumSwing;

/// <summary>Swings a rope back when the body that carries it changes speed.</summary>
public sealed class PendulumSwingMotionReactor : Component
{
    [Authored] internal float m_Response;
    private Moveable? m_MotionSource;
    private PendulumSwingRopeModel? m_Target;

    /// <summary>The nearest body at or above the rope.</summary>
    public Moveable? MotionSource => this.CachedInParents(ref m_MotionSource);

    /// <summary>The rope on the reactor's object.</summary>
    public PendulumSwingRopeModel? Target => this.Cached(ref m_Target);

    /// <summary>Pushes a rope against an acceleration, within its limit.</summary>
    public void ApplyReaction(PendulumSwingRopeModel? target, Vector2 acceleration)
    {
        if (!target.IsAlive()) return;
        target.ApplyForce(-m_Response * acceleration);
        target.ApplyEnergyLimit();
    }

    protected override void OnEnabled() => MotionSource?.OnDidAccelerate += OnDidAccelerate;

    protected override void OnDisabled() => m_MotionSource?.OnDidAccelerate -= OnDidAccelerate;

    private void OnDidAccelerate(Moveable body, Vector2 acceleration) => ApplyReaction(Target, acceleration);
}
