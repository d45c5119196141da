namespace Engine;

/// <summary>Turns the mix down while many sounds together would overdrive the speaker, and slowly up again.</summary>
internal sealed class PeakGuard
{
    private const float Knee = 0.9f;
    private const float Headroom = 1f - Knee;

    // From half to full volume in about half a second.
    private const float RecoveryPerBlock = 1.005f;

    private float m_Gain = 1f;

    public void Run(Span<Vector2> block)
    {
        var peak = Mixer.PeakOf(block);
        if (peak <= Knee && m_Gain == 1f) return;

        var gain = m_Gain;
        m_Gain = MathF.Min(m_Gain * RecoveryPerBlock, Knee / MathF.Max(peak, Knee));
        var slope = (m_Gain - gain) / block.Length;
        foreach (ref var sample in block)
        {
            gain += slope;
            sample = new(Round(sample.X * gain), Round(sample.Y * gain));
        }
    }

    /// <summary>Catches the tips that come before the gain has gone down.</summary>
    private static float Round(float sample) => MathF.Abs(sample) <= Knee
        ? sample
        : MathF.CopySign(Knee + Headroom * MathF.Tanh((MathF.Abs(sample) - Knee) / Headroom), sample);
}
