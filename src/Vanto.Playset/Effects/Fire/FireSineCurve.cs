namespace VantoPlayset.Effects.Fire;

/// <summary>One of the swings that add up to a flame's flicker.</summary>
public sealed class FireSineCurve : Component
{
    [Authored] internal float m_Amplitude;
    [Authored] internal float m_Phase;
    [Authored] internal float m_Speed;

    /// <summary>The swing as it is now.</summary>
    public float Evaluate() => m_Amplitude * MathF.Sin(m_Phase * MathF.Tau);

    /// <summary>Swings on by one frame.</summary>
    public void Advance() => m_Phase = Maths.Wrap(m_Phase + m_Speed, 1f);
}
