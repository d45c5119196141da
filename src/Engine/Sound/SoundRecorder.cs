using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Listens in place of a sound card: from its making to its disposal it keeps what every frame sounded like.</summary>
public sealed class SoundRecorder : IDisposable
{
    /// <summary>How many samples of each channel last a second.</summary>
    public const int SampleRate = Mixer.SampleRate;

    private readonly List<float> m_Left = [];
    private readonly List<float> m_Right = [];

    /// <summary>Starts listening, in place of any earlier recorder.</summary>
    public SoundRecorder() => SoundSystem.Recorder = this;

    /// <summary>The left channel so far, between -1 and 1.</summary>
    public ReadOnlySpan<float> Left => CollectionsMarshal.AsSpan(m_Left);

    /// <summary>The right channel so far, between -1 and 1.</summary>
    public ReadOnlySpan<float> Right => CollectionsMarshal.AsSpan(m_Right);

    /// <summary>The size of the largest sample so far; 0 means that nothing was heard.</summary>
    public float Peak { get; private set; }

    /// <summary>Forgets what was heard so far, and goes on listening.</summary>
    public void Clear()
    {
        m_Left.Clear();
        m_Right.Clear();
        Peak = 0f;
    }

    public void Dispose()
    {
        if (SoundSystem.Recorder == this) SoundSystem.Recorder = null;
    }

    internal void Append(ReadOnlySpan<Vector2> block)
    {
        foreach (var sample in block)
        {
            m_Left.Add(sample.X);
            m_Right.Add(sample.Y);
        }

        Peak = MathF.Max(Peak, Mixer.PeakOf(block));
    }
}
