using VantoCore;
using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Time;

/// <summary>Knows whether it is day or night in the scene. It starts by day, and tells nobody of that.</summary>
public sealed class TimeStateManager : SceneSingleton<TimeStateManager>
{
    private readonly List<ITimeStateListener> m_Listeners = [];

    /// <summary>The time as it was last set.</summary>
    public TimeState TimeState { get; private set; }

    /// <summary>Who is told, in this order.</summary>
    public IReadOnlyList<ITimeStateListener> Listeners => m_Listeners;

    /// <summary>Has a listener told from now on.</summary>
    public void Add(ITimeStateListener listener) => m_Listeners.Add(listener);

    /// <summary>Has a listener told no more.</summary>
    public void Remove(ITimeStateListener listener) => m_Listeners.Remove(listener);

    /// <summary>Sets the time and tells every listener that is still there at its turn.</summary>
    public void SetTime(TimeState state)
    {
        TimeState = state;
        foreach (var listener in new Snapshot<ITimeStateListener>(m_Listeners))
        {
            if (m_Listeners.Contains(listener)) listener.TimeStateChanged(TimeState);
        }
    }
}
