namespace Engine;

/// <summary>A two-pole state-variable filter for both channels; it stays stable while its cutoff moves.</summary>
internal struct LowPass
{
    /// <summary>From this cutoff on nothing audible is taken away, and the filter is passed by.</summary>
    public const float Open = 20000f;

    private const float Damping = 1.41421356f;

    // Keeps the state out of the subnormal numbers, on which a processor slows to a crawl.
    private static readonly Vector2 s_Hum = new(1e-15f);

    private Vector2 m_Band;
    private Vector2 m_Low;

    /// <summary>Filters a block while the cutoff moves between two heights, given in octaves below <see cref="Open"/>.</summary>
    public void Run(Span<Vector2> block, float fromOctaves, float toOctaves)
    {
        if (fromOctaves == 0f && toOctaves == 0f)
        {
            // Keeps level with the signal, so that closing the filter later starts without a jump.
            (m_Band, m_Low) = (default, block[^1]);
            return;
        }

        var turn = TurnAt(fromOctaves);
        var growth = MathF.Pow(TurnAt(toOctaves) / turn, 1f / block.Length);
        var (bandState, lowState) = (m_Band, m_Low);
        foreach (ref var sample in block)
        {
            turn *= growth;
            var band = (bandState + turn * (sample + s_Hum - lowState)) / (1f + turn * (turn + Damping));
            sample = lowState + turn * band;
            bandState = 2f * band - bandState;
            lowState = 2f * sample - lowState;
        }

        (m_Band, m_Low) = (bandState, lowState);
    }

    private static float TurnAt(float octaves) => MathF.Tan(MathF.PI * Open * float.Exp2(-octaves) / Mixer.SampleRate);
}
