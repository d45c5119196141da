namespace VantoAudio;

/// <summary>The sounds that go with the frames of a mesh animation.</summary>
public sealed class AudioAnimation : Asset
{
    [Authored] internal AudioAnimationElement[]? m_Elements;
    [Authored] internal int m_FrameCount;
    [Authored] internal int m_FramesPerSecond;

    private Dictionary<int, AudioAnimationElement[]>? m_ElementsAt;

    /// <summary>All sounds.</summary>
    public AudioAnimationElement[]? Elements { get => m_Elements; set => (m_Elements, m_ElementsAt) = (value, null); }

    /// <summary>How many frames there are, at least 1. A change counts only once <see cref="Elements"/> is set again.</summary>
    public int FrameCount { get => m_FrameCount; set => m_FrameCount = Math.Max(value, 1); }

    /// <summary>The pace of the animation, 1 to 60.</summary>
    public int FramesPerSecond { get => m_FramesPerSecond; set => m_FramesPerSecond = Math.Clamp(value, 1, 60); }

    /// <summary>A copy of the sounds that start at a frame, in their order; none for a frame outside the animation.</summary>
    public AudioAnimationElement[] ElementsAt(int frameIndex)
    {
        m_ElementsAt ??= (m_Elements ?? [])
            .Where(element => element.FrameIndex >= 0 && element.FrameIndex < m_FrameCount)
            .GroupBy(element => element.FrameIndex)
            .ToDictionary(frame => frame.Key, frame => frame.ToArray());
        return m_ElementsAt.TryGetValue(frameIndex, out var elements) ? [.. elements] : [];
    }
}
