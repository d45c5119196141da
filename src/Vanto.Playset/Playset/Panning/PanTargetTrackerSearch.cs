namespace VantoPlayset.Panning;

/// <summary>Provides the nearest tracker at or above it.</summary>
public sealed class PanTargetTrackerSearch : Component, IPanTargetTrackerProvider
{
    [Authored] internal PanTargetTracker? m_PanTargetTracker;
    [Authored] internal bool m_IsSearchCached;

    /// <summary>Whether a tracker that was found is kept for as long as it lives.</summary>
    public bool IsSearchCached { get => m_IsSearchCached; set => m_IsSearchCached = value; }

    public PanTargetTracker? Value =>
        IsSearchCached ? this.CachedInParents(ref m_PanTargetTracker) : m_PanTargetTracker = this.GetInParents<PanTargetTracker>();
}
