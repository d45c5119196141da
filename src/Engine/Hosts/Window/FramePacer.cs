namespace Engine;

/// <summary>Says when each frame is due, so that the game keeps its rate on any monitor and never hurries after a late frame.</summary>
/// <remarks>All times are seconds on one clock.</remarks>
internal sealed class FramePacer
{
    /// <summary>How far a monitor may be from a whole multiple of the rate and still set the beat: 59.94 counts as 60.</summary>
    private const double BeatTolerance = 0.02;

    /// <summary>Lateness up to this is a sleep that overshot, and is taken off the next one.</summary>
    private const double Oversleep = 0.002;

    /// <summary>A frame within this share of its planned length counts as exactly that, or fixed steps would come in 0s and 2s.</summary>
    private const double Wobble = 0.25;

    private double m_LastStart = double.NaN;

    /// <summary>The time before which the next frame must not begin.</summary>
    public double Due { get; private set; }

    /// <summary>Whether waiting for the monitor's next picture leaves the game its rate; a slower monitor would set its own.</summary>
    public static bool CanWaitFor(float refreshRate, int rate) => refreshRate <= 0f || refreshRate >= rate * (1d - BeatTolerance);

    /// <summary>Forgets the past, after a pause.</summary>
    public void Restart() => (m_LastStart, Due) = (double.NaN, 0d);

    /// <summary>Notes that a frame begins, and returns how long the last one is taken to have lasted.</summary>
    /// <param name="now">The time.</param>
    /// <param name="rate">The frames a second that are wanted.</param>
    /// <param name="refreshRate">The monitor's pictures a second, or 0 if that is not known.</param>
    public float Begin(double now, int rate, float refreshRate)
    {
        var (planned, lasted) = (1d / rate, now - m_LastStart);
        m_LastStart = now;
        Due = Math.Max(Due, now - Oversleep) + Period(rate, refreshRate);
        return (float)(Math.Abs(lasted - planned) > planned * Wobble ? lasted : planned);
    }

    private static double Period(int rate, double refreshRate)
    {
        var pictures = Math.Round(refreshRate / rate);
        if (pictures < 1d || Math.Abs(refreshRate / pictures / rate - 1d) > BeatTolerance) return 1d / rate;

        // Where each picture is a frame, a hair too fast leaves the beat to the monitor: two clocks would drift and drop one.
        return pictures == 1d ? 0.998 / refreshRate : pictures / refreshRate;
    }
}
