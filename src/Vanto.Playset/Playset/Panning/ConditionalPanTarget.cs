using VantoPlayset.Core;
using VantoSignalFlow;

namespace VantoPlayset.Panning;

/// <summary>Has the view follow a body while a condition holds, which is read at each signal.</summary>
public sealed class ConditionalPanTarget : SignalReceiver
{
    [Authored] internal Component? m_TrackerProvider;
    [Authored] internal Component? m_BoolProvider;
    [Authored] internal Moveable? m_Moveable;

    /// <summary>Who knows the tracker.</summary>
    public IPanTargetTrackerProvider? TrackerProvider
    {
        get => m_TrackerProvider.As<IPanTargetTrackerProvider>();
        set => m_TrackerProvider = value as Component;
    }

    /// <summary>Who knows the condition.</summary>
    public IBoolProvider? BoolProvider { get => m_BoolProvider.As<IBoolProvider>(); set => m_BoolProvider = value as Component; }

    /// <summary>The body that is followed.</summary>
    public Moveable? Moveable { get => m_Moveable.OrNull(); set => m_Moveable = value; }

    /// <summary>The provided tracker.</summary>
    public PanTargetTracker? Tracker => TrackerProvider?.Value.OrNull();

    /// <summary>Whether the condition holds.</summary>
    public bool IsAddingEnabled => BoolProvider?.Value ?? false;

    /// <summary>Whether this component has made the body a target.</summary>
    public bool IsAdded { get; private set; }

    protected override void OnSignal() => Follow(IsAddingEnabled);

    protected override void OnDeactivated()
    {
        base.OnDeactivated();

        // No signal will come to take the target back, and the view would be pulled towards what is gone.
        Follow(false);
    }

    private void Follow(bool isWanted)
    {
        if (IsAdded == isWanted || Tracker is not { } tracker || Moveable is not { } body) return;
        if (isWanted) tracker.Add(body, default);
        else tracker.Remove(body);
        IsAdded = isWanted;
    }
}
