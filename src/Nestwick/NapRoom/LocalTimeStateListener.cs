using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>A listener that the manager of its room tells for as long as it is enabled.</summary>
public abstract class LocalTimeStateListener : Component, ILocalTimeStateListener
{
    private LocalTimeStateManager? m_LocalTimeStateManager;

    /// <summary>The nearest manager at or above the object.</summary>
    public LocalTimeStateManager? LocalTimeStateManager => this.CachedInParents(ref m_LocalTimeStateManager);

    public abstract void TimeStateChanged(TimeState state);

    protected override void OnEnabled() => LocalTimeStateManager?.Add(this);

    protected override void OnDisabled() => m_LocalTimeStateManager?.Remove(this);
}
