namespace Nestwick.Spots;

/// <summary>Counts the keys that are down, and springs its surprise when all of them are.</summary>
public sealed class Piano : Component
{
    /// <summary>Raised when the last of all keys goes down.</summary>
    [Authored] public SceneEvent SurpriseTrigger = new();

    [Authored] internal int m_TotalSegments;
    [Authored] internal float m_Force = 0.5f;
    private readonly List<PianoSegment> m_PianoSegments = [];

    /// <summary>The keys that are down, or still sounding out their shortest note.</summary>
    public IReadOnlyList<PianoSegment> PianoSegments => m_PianoSegments;

    /// <summary>Counts a key as down.</summary>
    public void AddSegment(PianoSegment segment)
    {
        m_PianoSegments.Add(segment);
        if (m_PianoSegments.Count != m_TotalSegments) return;
        SurpriseTrigger.Raise();
        AddForceToSegments();
    }

    /// <summary>Counts a key as up.</summary>
    public void RemoveSegment(PianoSegment segment) => m_PianoSegments.Remove(segment);

    /// <summary>Makes the keys that are down jump.</summary>
    public void AddForceToSegments()
    {
        foreach (var segment in m_PianoSegments) segment.ApplyForceToSpring(m_Force);
    }
}
