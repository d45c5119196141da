using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>Changes to the other of two colours at every switch of its room, whichever time that brings.</summary>
public sealed class LocalTimeStateColor : TwoToneFader, ILocalTimeStateListener
{
    [Authored] internal bool m_StartActive;
    private LocalTimeStateManager? m_LocalTimeStateManager;

    /// <summary>Whether it is at the active colour, or on the way there.</summary>
    public bool IsActive { get; set; }

    /// <summary>The nearest manager at or above the object.</summary>
    public LocalTimeStateManager? LocalTimeStateManager => this.CachedInParents(ref m_LocalTimeStateManager);

    public void TimeStateChanged(TimeState state)
    {
        IsActive = !IsActive;
        if (IsActive) Activate();
        else Disable();
    }

    protected override void OnEnabled()
    {
        LocalTimeStateManager?.Add(this);
        IsActive |= m_StartActive;
        ShowAtOnce(IsActive);
    }

    protected override void OnDisabled() => m_LocalTimeStateManager?.Remove(this);
}
