namespace VantoDebug;

/// <summary>Shows the smoothed frame rate, and the lowest that it has been since it settled.</summary>
public sealed class FrameRateStatsWindow : StatsWindow
{
    internal const string SkinPath = "VantoDebug/FrameRateStatsWindow";

    private const float SamplingSpeed = 0.02f;
    private const int MinimumSamples = 100;
    private const int StandardRate = 60;

    private static readonly Vector2 s_Size = new(300f, 100f);

    [Authored] internal GuiSkin? m_Skin;

    private Routine? m_Sampling;

    /// <summary>How far a measurement has come.</summary>
    public enum SamplingState { Unavailable = 0, WarmingUp = 1, Sampling = 2, Done = 3 }

    /// <summary>How far this one has come.</summary>
    public SamplingState State { get; private set; }

    /// <summary>The smoothed frames per second.</summary>
    public float AvgFPS { get; private set; }

    /// <summary>The lowest <see cref="AvgFPS"/> after the warm-up.</summary>
    public float MinFPS { get; private set; } = float.PositiveInfinity;

    /// <summary>Whether a measurement runs.</summary>
    public bool HasStarted => State is SamplingState.WarmingUp or SamplingState.Sampling;

    /// <summary>Whether there are figures to show.</summary>
    public bool HasSampled => State is SamplingState.Sampling or SamplingState.Done;

    /// <summary>The frames per second that the game aims at.</summary>
    public int TargetFrameRate => FrameClock.TargetFrameRate == -1 ? StandardRate : FrameClock.TargetFrameRate;

    protected override string Title => $"FPS Stats: {State}";

    protected override GuiSkin? Skin => m_Skin;

    /// <summary>While game time stands still, frames have no length to go by.</summary>
    private float LastRate => FrameClock.Delta > 0f ? 1f / FrameClock.Delta : AvgFPS;

    /// <summary>Begins a new measurement.</summary>
    public void StartSampling()
    {
        StopRoutine(m_Sampling);
        State = SamplingState.WarmingUp;
        AvgFPS = LastRate;
        MinFPS = float.PositiveInfinity;
        m_Sampling = StartRoutine(Sample());
    }

    /// <summary>Ends the measurement.</summary>
    public void StopSampling()
    {
        StopRoutine(m_Sampling);
        (MinFPS, State) = (MathF.Min(MinFPS, AvgFPS), SamplingState.Done);
    }

    protected override void OnFirstFrame()
    {
        Register("Frame Rate Stats", new(Display.Size - s_Size, s_Size));
        m_Skin ??= Packaged.Load<GuiSkin>(SkinPath);
    }

    protected override void OnDisabled() => StopSampling();

    protected override void DrawContent()
    {
        GuiLayout.FlexibleSpace();
        using (GuiLayout.Row())
        {
            DrawValue("Target:", TargetFrameRate);
            if (HasSampled)
            {
                DrawValue("Avg:", AvgFPS);
                DrawValue("Min:", MinFPS);
            }
        }

        if (GuiLayout.Button(HasStarted ? "Stop" : "Start"))
        {
            if (HasStarted) StopSampling();
            else StartSampling();
        }

        GuiLayout.FlexibleSpace();
    }

    private static void DrawValue(string label, float value)
    {
        GuiLayout.Label(Log.Format("{0}{1:0.0}", label, value));
        GuiLayout.Space(1f);
    }

    private IEnumerator Sample()
    {
        for (var frames = 0; DebugGUIClient is { IsEnabled: true }; frames++)
        {
            if (frames > 0) AvgFPS = Maths.Lerp(AvgFPS, LastRate, SamplingSpeed);
            if (frames > MinimumSamples + 1) (MinFPS, State) = (MathF.Min(MinFPS, AvgFPS), SamplingState.Sampling);
            yield return null;
        }

        State = SamplingState.Done;
    }
}
