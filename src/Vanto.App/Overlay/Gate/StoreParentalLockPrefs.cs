namespace VantoStore;

/// <summary>The settings of the parental gate.</summary>
public sealed class StoreParentalLockPrefs
{
    /// <summary>The highest age that passes, unless an author sets another.</summary>
    public const int DefaultMaxAge = 130;

    /// <summary>The lowest age that passes, unless an author sets another.</summary>
    public const int DefaultMinAge = 18;

    /// <summary>No time-out.</summary>
    public const float DefaultTimeoutInSeconds = 0f;

    [Authored] internal int m_MaxAge = DefaultMaxAge;
    [Authored] internal int m_MinAge = DefaultMinAge;
    [Authored] internal float m_TimeoutInSeconds = DefaultTimeoutInSeconds;

    /// <summary>The highest age that passes.</summary>
    public int MaxAge => m_MaxAge;

    /// <summary>The lowest age that passes.</summary>
    public int MinAge => m_MinAge;

    /// <summary>How long the gate stays without a touch; for ever if 0 or less.</summary>
    public float TimeoutInSeconds => m_TimeoutInSeconds;
}
