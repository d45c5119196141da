namespace VantoKinlo.Creator.Views.Controls;

/// <summary>How far a wheel has turned and where it is pulled, in degrees and frames.</summary>
internal struct WheelSpring
{
    private const float Damping = 0.15f;
    private const float Response = 0.01f;
    private const float ValueThreshold = 1f;
    private const float VelocityThreshold = 0.0001f;

    public float Target;
    public float Value;
    public float Velocity;

    public readonly bool IsResting => MathF.Abs(Target - Value) <= ValueThreshold && MathF.Abs(Velocity) <= VelocityThreshold;

    public void Hold() => (Target, Velocity) = (Value, 0f);

    public void Drag(float degrees)
    {
        Velocity += (degrees - Velocity) * 0.5f;
        Value = Target += degrees;
    }

    public void Follow(float value)
    {
        Velocity = value - Value;
        Value = Target = value;
    }

    /// <summary>Aims at the detent to which what is left of the swing would carry the wheel.</summary>
    public void Release(float detentDegrees)
    {
        var fastest = Damping * 0.1f * detentDegrees;
        Velocity = Maths.Clamp(Velocity, -fastest, fastest);
        var detents = (Value + Velocity / Damping) / detentDegrees;
        Target = detentDegrees * (Velocity > 1f ? MathF.Ceiling(detents) : Velocity < -1f ? MathF.Floor(detents) : MathF.Round(detents));
    }

    public void Settle(bool isPulled)
    {
        if (!isPulled) Target = Value;
        Velocity = Velocity * (1f - Damping) + (Target - Value) * Response;
        Value += Velocity;
    }
}
