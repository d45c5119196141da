namespace VantoPlayset.Panning;

/// <summary>Hands the tracker to components that are driven by signals.</summary>
public interface IPanTargetTrackerProvider
{
    /// <summary>The tracker.</summary>
    PanTargetTracker? Value { get; }
}
