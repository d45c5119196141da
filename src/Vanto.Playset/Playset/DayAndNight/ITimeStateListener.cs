namespace VantoPlayset.Time;

/// <summary>Something that follows the scene's day and night.</summary>
public interface ITimeStateListener
{
    /// <summary>Runs whenever the time is set, also to what it was.</summary>
    void TimeStateChanged(TimeState timeState);
}
