namespace Nestwick.Studio.Synthesis;

/// <summary>A repeating wave with rounded corners, so that high notes stay clean.</summary>
internal struct Oscillator(Wave wave)
{
    /// <summary>The share of a turn for which a pulse is high.</summary>
    private const double PulseWidth = 0.3;

    private double m_Phase;

    /// <summary>How often the wave has come round so far.</summary>
    public int Turns { get; private set; }

    /// <summary>The next sample at this frequency.</summary>
    public float Next(double hz)
    {
        var step = hz / Sampling.Rate;
        m_Phase += step;
        if (m_Phase >= 1) (m_Phase, Turns) = (m_Phase - 1, Turns + 1);
        return (float)(wave switch
        {
            Wave.Sine => Math.Sin(Math.Tau * m_Phase),
            Wave.Triangle => 1 - 4 * Math.Abs(m_Phase - 0.5),
            Wave.Saw => 1 - 2 * m_Phase + Corner(m_Phase, step),
            _ => (m_Phase < PulseWidth ? 1 - PulseWidth : -PulseWidth) * 2
                + Corner(m_Phase, step) - Corner((m_Phase - PulseWidth + 1) % 1, step),
        });
    }

    /// <summary>What rounds a jump at phase 0 over the sample before it and the one after.</summary>
    private static double Corner(double phase, double step)
    {
        double after = phase / step, before = (phase - 1) / step;
        return after < 1 ? 2 * after - after * after - 1 : before > -1 ? before * before + 2 * before + 1 : 0;
    }
}
