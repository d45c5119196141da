namespace Engine;

/// <summary>Game time, in seconds. All of it stands still within a frame, except the real and the calendar time.</summary>
public static class FrameClock
{
    /// <summary>The length of a frame at the pace that all motion is made for.</summary>
    public const float StandardDelta = 1f / 60f;

    // Content sets the steps and the scale, and no setting of them may fill a frame with fixed steps without end.
    private const float ShortestStep = 1e-4f;
    private const float LongestStep = 10f;
    private const float HighestScale = 100f;

    private static double s_FixedTime;

    static FrameClock() => Reset();

    /// <summary>The number of the present frame, from 1.</summary>
    public static int Frame { get; private set; }

    /// <summary>Scaled time from the start of the run to the start of this frame.</summary>
    public static float Time => (float)ExactTime;

    /// <summary>The scaled length of the last frame.</summary>
    public static float Delta { get; private set; }

    /// <summary><see cref="Delta"/> with its jitter evened out.</summary>
    public static float SmoothDelta { get; private set; }

    /// <summary>The time of the latest whole fixed step, never ahead of <see cref="Time"/>.</summary>
    public static float FixedTime => (float)Math.Min(s_FixedTime, ExactTime);

    /// <summary>The length of a fixed step.</summary>
    public static float FixedStep { get; set => field = Within(value, ShortestStep, LongestStep); }

    /// <summary>The most that one frame can count for, however long it took.</summary>
    public static float MaxDelta { get; set => field = Within(value, ShortestStep, LongestStep); }

    /// <summary>How fast game time runs; 0 stops it, but not the frames.</summary>
    public static float TimeScale { get; set => field = Within(value, 0f, HighestScale); }

    /// <summary>The frames per second that the window paces itself to; -1 stands for the standard 60.</summary>
    public static int TargetFrameRate { get; set; }

    /// <summary>Unscaled time since the start of the run, readable on any thread.</summary>
    public static float RealTime => (float)(Host.Current?.Elapsed.TotalSeconds ?? 0d);

    /// <summary>The calendar time in UTC.</summary>
    public static DateTime UtcNow => Host.Current?.UtcNow ?? DateTime.UtcNow;

    /// <summary>The calendar time in the player's zone.</summary>
    public static DateTime LocalNow => UtcNow.ToLocalTime();

    internal static double ExactTime { get; private set; }

    internal static void Reset()
    {
        Frame = 1;
        ExactTime = 0d;
        s_FixedTime = 0d;
        (Delta, SmoothDelta) = (StandardDelta, StandardDelta);
        FixedStep = 0.02f;
        MaxDelta = 1f / 3f;
        TimeScale = 1f;
        TargetFrameRate = -1;
    }

    internal static void Advance(float realSeconds)
    {
        Frame++;
        Delta = Maths.Clamp(realSeconds, ShortestStep, MaxDelta) * TimeScale;
        SmoothDelta = Maths.Lerp(SmoothDelta, Delta, 0.2f);
        ExactTime += Delta;
    }

    /// <summary>Moves the fixed-step clock on by one step if a whole one fits.</summary>
    internal static bool TakeFixedStep()
    {
        if (s_FixedTime + FixedStep > ExactTime + 1e-6) return false;
        s_FixedTime += FixedStep;
        return true;
    }

    private static float Within(float value, float min, float max) => MathF.Min(float.MaxNumber(value, min), max);
}
