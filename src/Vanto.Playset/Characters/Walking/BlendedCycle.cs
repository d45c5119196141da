namespace VantoPlayset.Walking;

/// <summary>A cycle that poses its part whenever its phase or its blend is written, and never by itself.</summary>
public abstract class BlendedCycle : Component, ICycle, IBlend
{
    [Authored] internal float m_Phase;
    [Authored] internal bool m_IsBlendEnabled;
    [Authored] internal float m_Blend;

    public float Phase { get => m_Phase; set => SetPhase(value); }

    public float Blend { get => GetBlend(); set => SetBlend(value); }

    /// <summary>Poses the part at a phase, of which only the fraction counts.</summary>
    public void SetPhase(float value)
    {
        // A hair below 0 rounds up to a whole cycle.
        m_Phase = value - MathF.Floor(value) is < 1f and var fraction ? fraction : 0f;
        Pose();
    }

    /// <summary>The blend; always 1 while blending is not enabled.</summary>
    public float GetBlend() => m_IsBlendEnabled ? m_Blend : 1f;

    /// <summary>Poses the part at a blend.</summary>
    public void SetBlend(float value)
    {
        m_Blend = Maths.Clamp01(value);
        ShowBlend();
    }

    private protected abstract void Pose();

    private protected virtual void ShowBlend() => Pose();

    /// <summary>A sine that starts at an offset, and stays there as far as it is blended out.</summary>
    private protected float Swing(float offset, float phase) =>
        Maths.Lerp(MathF.Sin(MathF.Tau * offset), MathF.Sin(MathF.Tau * (offset + phase)), Blend);
}
