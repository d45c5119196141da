using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>Something that follows a room's own day and night.</summary>
public interface ILocalTimeStateListener
{
    /// <summary>Runs whenever the room's time is set.</summary>
    void TimeStateChanged(TimeState state);
}
