using VantoPlayset.Time;
using VantoPlayset.Utils.Collections;

namespace Nestwick.Time;

/// <summary>The day and night of all that hangs below its object, whatever the time outside. It starts by day.</summary>
public sealed class LocalTimeStateManager : Component
{
    private readonly List<ILocalTimeStateListener> m_Listeners = [];

    /// <summary>The time as it was last set.</summary>
    public TimeState TimeState { get; private set; }

    /// <summary>Has a listener told from the next switch on.</summary>
    public void Add(ILocalTimeStateListener listener) => m_Listeners.Add(listener);

    /// <summary>Has a listener told no more.</summary>
    public void Remove(ILocalTimeStateListener listener) => m_Listeners.Remove(listener);

    /// <summary>Sets the time and tells every listener that is still there at its turn.</summary>
    public void SetTime(TimeState state)
    {
        TimeState = state;
        foreach (var listener in new Snapshot<ILocalTimeStateListener>(m_Listeners))
        {
            if (m_Listeners.Contains(listener)) listener.TimeStateChanged(state);
        }
    }
}
