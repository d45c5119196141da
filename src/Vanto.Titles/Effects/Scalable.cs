namespace Branding.Cosmoblok;

/// <summary>Sets its object's scale, at once or by a spring that its caller steps.</summary>
public sealed class Scalable : Component
{
    [Authored] internal float m_Response;
    [Authored] internal float m_Damping;

    /// <summary>Raised by every step that finds the scale at its target.</summary>
    public Action<Scalable, Vector2>? OnTargetScaleReached { get; set; }

    /// <summary>The authored spring.</summary>
    public ScaleFeel DefaultFeel => new(m_Response, m_Damping);

    /// <summary>The scale that the spring pulls to.</summary>
    public Vector2 Target { get; set; }

    /// <summary>The change of scale in a step.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>The local scale; setting it sets the depth's to 1.</summary>
    public Vector2 Current { get => Transform.LocalScale.XY(); set => Transform.LocalScale = value.WithZ(1f); }

    /// <summary>Sets the scale of both axes.</summary>
    public void SetScale(float scale) => Current = new(scale);

    /// <summary>Pushes the spring.</summary>
    public void AddImpulse(Vector2 impulse) => Velocity += impulse;

    /// <summary>Steps the authored spring.</summary>
    public void UpdateScalable() => UpdateScalable(DefaultFeel);

    /// <summary>Steps a spring of another feel.</summary>
    public void UpdateScalable(ScaleFeel feel) => UpdateScalable(feel.Response, feel.Damping);

    /// <inheritdoc cref="UpdateScalable(ScaleFeel)"/>
    public void UpdateScalable(float response, float damping)
    {
        Velocity += (Target - Current) * response;
        Current += Velocity;
        Velocity *= 1f - damping;
        if (OnTargetScaleReached is null || !Maths.Approximately(Current.X, Target.X) || !Maths.Approximately(Current.Y, Target.Y)) return;
        Current = Target;
        OnTargetScaleReached(this, Current);
    }

    /// <summary>How hard a spring pulls, and the share of its speed that it loses in a step.</summary>
    public readonly record struct ScaleFeel(float Response, float Damping);
}
