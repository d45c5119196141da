namespace VantoPlayset.Effects.Scaling;

/// <summary>Springs a scale towards a target, one step each time its owner asks.</summary>
public sealed class ScaleController : Component
{
    [Authored] internal float m_Response;
    [Authored] internal float m_Damping;
    [Authored] internal Transform? m_Transform;

    /// <summary>Raised with the scale on every update for as long as it rests on the target.</summary>
    public event Action<ScaleController, Vector2>? OnTargetScaleReached;

    /// <summary>What is scaled: the authored transform, or the object's own.</summary>
    public new Transform Transform => m_Transform.OrNull() ?? Object.Transform;

    /// <summary>The scale that it springs towards.</summary>
    public Vector2 Target { get; set; }

    /// <summary>The change of scale in one update.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The scale as it is.</summary>
    public Vector2 Current { get => Transform.LocalScale.XY(); set => Transform.LocalScale = value.WithZ(1f); }

    /// <summary>Takes one step, and tells of having arrived.</summary>
    [SceneCallable]
    public void UpdateController()
    {
        UpdateScale(m_Response, m_Damping);
        CheckTarget();
    }

    /// <summary>Takes one step: a share of the gap joins the velocity, and a share of the velocity is lost.</summary>
    public void UpdateScale(float response, float damping)
    {
        Velocity += (Target - Current) * response;
        Current += Velocity;
        Velocity *= 1f - damping;
    }

    /// <summary>Adds to the velocity.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse;

    /// <summary>If somebody listens and the scale rests on the target, puts it exactly there and says so.</summary>
    public void CheckTarget()
    {
        if (OnTargetScaleReached is not { } listeners || !Velocity.IsNearZero()) return;
        if (!Maths.Approximately(Current.X, Target.X) || !Maths.Approximately(Current.Y, Target.Y)) return;
        Current = Target;
        listeners(this, Current);
    }

    protected override void OnEnabled() => Target = Current;
}
