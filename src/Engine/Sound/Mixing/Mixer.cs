using System.Threading;

namespace Engine;

/// <summary>Sums any number of voices into blocks of stereo samples (x left, y right). It knows no device and no clock.</summary>
internal sealed class Mixer
{
    public const int SampleRate = 48000;

    /// <summary>How many blocks last a sixtieth of a second.</summary>
    public const int BlocksPerFrame = 5;

    /// <summary>How many blocks a sound that is cut off takes to fade.</summary>
    public const int BlocksPerCut = 2;

    /// <summary>The same for a loop: music that breaks off, as the scenes of a game do when they are left, would startle.</summary>
    public const int BlocksPerLoopCut = 12 * BlocksPerFrame;

    public const int BlockLength = SampleRate / 60 / BlocksPerFrame;

    private readonly Vector2[] m_Scratch = new Vector2[BlockLength];
    private PeakGuard m_Guard = new();
    private Ramp m_Master;
    private bool m_IsPaused;

    /// <summary>Whoever touches the mixer or one of its voices holds this.</summary>
    public Lock Gate { get; } = new();

    public List<Voice> Voices { get; } = new(128);

    public static float PeakOf(ReadOnlySpan<Vector2> block)
    {
        var peak = Vector2.Zero;
        foreach (var sample in block) peak = Vector2.Max(peak, Vector2.Abs(sample));
        return MathF.Max(peak.X, peak.Y);
    }

    /// <summary>Sets the master volume. A pause fades out and then holds every voice in its place.</summary>
    public void Steer(float volume, bool isPaused)
    {
        m_IsPaused = isPaused;
        if (isPaused) volume = 0f;

        // With nothing to be heard yet there is nothing to click, and the first sound keeps its attack.
        if (Voices.Count == 0) m_Master.Jump(volume);
        else m_Master.Aim(volume, isPaused ? BlocksPerCut : BlocksPerFrame);
    }

    public void Reset()
    {
        Voices.Clear();
        m_Guard = new();
    }

    /// <summary>Moves on by one block and writes it; given an empty one it only moves on, at next to no cost.</summary>
    public void Advance(Span<Vector2> block)
    {
        block.Clear();
        if (m_Master.RestsAtZero)
        {
            if (m_IsPaused) return;
            block = [];
        }

        foreach (var voice in Voices) voice.Advance(block, m_Scratch);

        var gain = m_Master.Value;
        var slope = (m_Master.Step() - gain) / BlockLength;
        if (block.IsEmpty) return;
        for (var i = 0; i < block.Length; i++, gain += slope) block[i] *= gain;
        m_Guard.Run(block);
    }
}
