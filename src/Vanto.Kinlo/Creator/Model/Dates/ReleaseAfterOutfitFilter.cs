using VantoUtils;

namespace VantoKinlo.Creator.Outfits;

/// <summary>Owns the creator's current date, and hides outfits until it has reached their release.</summary>
public sealed class ReleaseAfterOutfitFilter : Component, IOutfitFilter
{
    private static readonly PerRun<DateTime> s_TestingCurrentDateTime = new();
    private static readonly PerRun<ReleaseAfterOutfitFilter?> s_Instance = new();

    [Authored] internal bool m_SetManually;
    [Authored] internal string? m_CurrentDateTime;

    private DateTime m_Current;

    // The authored or device date, to which the filter returns when the testing date is cleared.
    private DateTime m_Own;

    /// <summary>The filter that woke last.</summary>
    public static ReleaseAfterOutfitFilter? Instance
    {
        get => s_Instance.Value.OrNull();
        set => s_Instance.Value = value;
    }

    /// <summary>A date that overrides that of the present filter and of all later ones; the default date for none.</summary>
    public static DateTime TestingCurrentDateTime
    {
        get => s_TestingCurrentDateTime.Value;
        set
        {
            if (s_TestingCurrentDateTime.Value == value) return;
            s_TestingCurrentDateTime.Value = value;
            if (Instance is { } filter) filter.CurrentDateTime = value == default ? filter.m_Own : value;
        }
    }

    /// <summary>Whether the authored date counts, rather than the device's.</summary>
    public bool SetManually => m_SetManually;

    /// <summary>The date by which releases, sessions and seasons go.</summary>
    public DateTime CurrentDateTime
    {
        get
        {
            if (m_Current == default && !string.IsNullOrEmpty(m_CurrentDateTime)) m_Current = DateTimeUtil.ToDateTime(m_CurrentDateTime);
            return m_Current;
        }
        set => (m_Current, m_CurrentDateTime) = (value, DateTimeUtil.ToString(value));
    }

    /// <inheritdoc/>
    public bool IsOutfitIncluded(IOutfit? outfit) => outfit is not null && CurrentDateTime >= outfit.ReleaseAfter;

    protected override void OnCreated()
    {
        Instance = this;
        m_Own = m_SetManually ? CurrentDateTime : FrameClock.LocalNow;
        if (TestingCurrentDateTime != default) CurrentDateTime = TestingCurrentDateTime;
        else if (!m_SetManually) CurrentDateTime = m_Own;
    }
}
