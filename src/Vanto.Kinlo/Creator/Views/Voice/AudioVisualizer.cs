using VantoUtils;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A row of bars that dance while a voice speaks. It does not listen: a travelling wave and a few shapes make the dance.</summary>
public sealed class AudioVisualizer : Component
{
    /// <summary>The bar that all are copied from; it is destroyed afterwards.</summary>
    [Authored] public AudioVisualizerBar? BarTemplate;

    [Authored] internal Transform? m_From;
    [Authored] internal Transform? m_To;
    [Authored] internal int m_Quantity = 10;
    [Authored] internal AudioVisualizerWave[] m_Waves = [];
    [Authored] internal int[] m_WaveFrameIntervals = [];
    [Authored] internal float m_BaseWaveFrequency;
    [Authored] internal float m_BaseWaveAmplitude;
    [Authored] internal float m_BaseWaveOffset;

    private readonly List<AudioVisualizerBar> m_Bars = [];
    private RandomArrayIndex? m_RAI_Wave;
    private RandomArrayIndex? m_RAI_FrameIntervals;
    private Routine? m_TimeoutRoutine;

    /// <summary>Whether the bars dance, rather than sink.</summary>
    public bool IsActive { get; set; }

    /// <summary>Whether the bars exist.</summary>
    public bool IsInitialized { get; set; }

    /// <summary>What moves the bars in each frame.</summary>
    public Action? CurrentUpdate { get; set; }

    /// <summary>The frames since the last shape.</summary>
    public int FrameStack { get; set; }

    /// <summary>The frames from the last shape to the next.</summary>
    public int CurrentFrameInterval { get; set; }

    /// <summary>The phase of the travelling wave.</summary>
    public float CurrentTime { get; set; }

    /// <summary>The bars, in their row.</summary>
    public IReadOnlyList<AudioVisualizerBar> Bars => m_Bars;

    private RandomArrayIndex RAI_Wave => m_RAI_Wave ??= new(m_Waves.Length);

    private RandomArrayIndex RAI_FrameIntervals => m_RAI_FrameIntervals ??= new(m_WaveFrameIntervals.Length);

    /// <summary>Makes the bars, once.</summary>
    public void Initialize()
    {
        if (IsInitialized || BarTemplate is null || m_From is null || m_To is null) return;
        IsInitialized = true;
        for (var i = 0; i < m_Quantity; i++)
        {
            var bar = BarTemplate.Clone(BarTemplate.Transform.Parent);
            bar.Object.Name = "audioVisualizerBar";
            bar.Transform.XY = Vectors.Lerp(m_From.XY, m_To.XY, i / (float)m_Quantity);
            bar.Initialize();
            m_Bars.Add(bar);
        }

        BarTemplate.Object.Destroy();
        (CurrentUpdate, CurrentFrameInterval) = (UpdateNormalWave, NextFrameInterval());
    }

    /// <summary>Lets the bars dance for so many seconds, or lets them sink.</summary>
    public void SetActive(bool active, float timeout)
    {
        Initialize();
        (IsActive, CurrentTime) = (active, 0f);
        CurrentUpdate = active ? UpdateNormalWave : UpdateFadeWave;
        if (active) Deactivate(timeout);
    }

    /// <summary>Lets the bars sink after so many seconds, and not before.</summary>
    public void Deactivate(float timeout)
    {
        StopRoutine(m_TimeoutRoutine);
        m_TimeoutRoutine = StartRoutine(StopAfter(timeout));
    }

    /// <summary>Colours the bars.</summary>
    public void SetColour(Rgba colour)
    {
        foreach (var bar in m_Bars) bar.SetColor(colour);
    }

    protected override void OnFrame()
    {
        if (IsInitialized) CurrentUpdate?.Invoke();
    }

    private void UpdateNormalWave()
    {
        ApplyWave();
        ApplyNoise();
        UpdateFadeWave();
    }

    private void UpdateFadeWave()
    {
        foreach (var bar in m_Bars) bar.UpdateBar();
    }

    private int NextFrameInterval() => RAI_FrameIntervals.Count > 0 ? m_WaveFrameIntervals[RAI_FrameIntervals.Advance()] : int.MaxValue;

    private void ApplyWave()
    {
        CurrentTime -= FrameClock.Delta * m_BaseWaveFrequency;
        for (var i = 0; i < m_Bars.Count; i++)
            m_Bars[i].SetMagnitude(Maths.Clamp01(MathF.Sin(CurrentTime + m_BaseWaveOffset * i)) * m_BaseWaveAmplitude);
    }

    private void ApplyNoise()
    {
        if (RAI_Wave.Count == 0 || ++FrameStack < CurrentFrameInterval) return;
        (FrameStack, CurrentFrameInterval) = (0, NextFrameInterval());
        var wave = m_Waves[RAI_Wave.Advance()];
        for (var i = 0; i < m_Bars.Count; i++) m_Bars[i].SetMagnitude(wave.GetValue(i));
    }

    private IEnumerator StopAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SetActive(false, 1f);
    }
}
