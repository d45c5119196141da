using VantoPolygon;

namespace VantoVectorGraphics;

/// <summary>Walks the dashes and gaps of a pattern; one without length, or with a negative or endless entry, is one endless dash.</summary>
public sealed class PathPatternIterator
{
    private readonly float[]? m_Pattern;
    private readonly float m_PatternLength;
    private readonly float m_PatternOffset;
    private int m_CurrentSegment;

    /// <summary>Stands some way into a pattern.</summary>
    public PathPatternIterator(float[]? pattern, float patternOffset = 0f)
    {
        if (pattern is null) return;

        WorkLimit.Spend(pattern.Length);
        m_PatternLength = pattern.Sum();
        if (m_PatternLength is not (>= VectorUtils.Epsilon and <= float.MaxValue) || pattern.Min() < 0f) return;

        (m_Pattern, m_PatternOffset) = (pattern, float.IsFinite(patternOffset) ? patternOffset : 0f);
        IsSolid = IsSolidAt(0f, out m_CurrentSegment, out var left);
        SegmentLength = left;
    }

    /// <summary>The length of the current stretch, or what is left of it when the path starts inside it.</summary>
    public float SegmentLength { get; private set; } = float.MaxValue;

    /// <summary>Whether the current stretch is drawn.</summary>
    public bool IsSolid { get; private set; } = true;

    /// <summary>Whether there is more than one stretch.</summary>
    public bool IsDashed => m_Pattern is not null;

    /// <summary>Moves on to the next stretch; in a pattern of odd length dashes and gaps swap with every repetition.</summary>
    public void Advance()
    {
        if (m_Pattern is null) return;

        m_CurrentSegment = (m_CurrentSegment + 1) % m_Pattern.Length;
        (IsSolid, SegmentLength) = (!IsSolid, m_Pattern[m_CurrentSegment]);
    }

    /// <summary>Whether the path is drawn some way from its start.</summary>
    public bool IsSolidAt(float unitsFromPathStart) => IsSolidAt(unitsFromPathStart, out _, out _);

    /// <summary>Whether the path is drawn some way from its start, in which entry that lies, and how much of it is left.</summary>
    public bool IsSolidAt(float unitsFromPathStart, out int patternSegmentIndex, out float patternSegmentLength)
    {
        (patternSegmentIndex, patternSegmentLength) = (0, 0f);
        if (m_Pattern is null) return true;

        var position = unitsFromPathStart + m_PatternOffset;
        var into = position >= 0f ? position % m_PatternLength : m_PatternLength - -position % m_PatternLength;
        var isEvenRepetition = MathF.Truncate(position / m_PatternLength) % 2f == 0f;
        var solid = m_Pattern.Length % 2 == 0 || isEvenRepetition == position >= 0f;
        for (; patternSegmentIndex < m_Pattern.Length - 1 && into > m_Pattern[patternSegmentIndex]; solid = !solid)
            into -= m_Pattern[patternSegmentIndex++];

        patternSegmentLength = MathF.Max(m_Pattern[patternSegmentIndex] - into, 0f);
        return solid;
    }
}
