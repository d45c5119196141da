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
    private RandomArrayIndex? m_WaveBag;
    private RandomArrayIndex? m_IntervalBag;
    private Routine? m_TimeoutRoutine;
    private int m_FramesToNextWave;
    private float m_Phase;

    /// <summary>Whether the bars dance, rather than sink.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Whether the bars exist.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>The bars, in their row.</summary>
    public IReadOnlyList<AudioVisualizerBar> Bars => m_Bars;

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
        (m_WaveBag, m_IntervalBag) = (new(m_Waves.Length), new(m_WaveFrameIntervals.Length));
        m_FramesToNextWave = NextFrameInterval();
    }

    /// <summary>Lets the bars dance for so many seconds, or lets them sink.</summary>
    public void SetActive(bool active, float timeout)
    {
        Initialize();
        (IsActive, m_Phase) = (active, 0f);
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
        if (IsActive && IsInitialized)
        {
            ApplyWave();
            ApplyNoise();
        }

        foreach (var bar in m_Bars) bar.UpdateBar();
    }

    private int NextFrameInterval() => m_IntervalBag is { Count: > 0 } bag ? m_WaveFrameIntervals[bag.Advance()] : int.MaxValue;

    private void ApplyWave()
    {
        m_Phase -= FrameClock.Delta * m_BaseWaveFrequency;
        for (var i = 0; i < m_Bars.Count; i++)
            m_Bars[i].SetMagnitude(Maths.Clamp01(MathF.Sin(m_Phase + m_BaseWaveOffset * i)) * m_BaseWaveAmplitude);
    }

    private void ApplyNoise()
    {
        if (--m_FramesToNextWave > 0 || m_WaveBag is not { Count: > 0 } bag) return;
        m_FramesToNextWave = NextFrameInterval();
        var wave = m_Waves[bag.Advance()];
        for (var i = 0; i < m_Bars.Count; i++) m_Bars[i].SetMagnitude(wave.GetValue(i));
    }

    private IEnumerator StopAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        SetActive(false, 1f);
    }
}
