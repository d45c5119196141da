using VantoPlayset.Core;
using VantoPlayset.Time;
using VantoPlayset.Toggles;

namespace Nestwick.Time;

/// <summary>A room's light switch: each touch on the sensor on its object turns day to night or night to day.</summary>
public sealed class LocalTimeStateToggle : Component
{
    [Authored] internal Toggle? m_Toggle;
    private PassiveTouchSensor? m_PassiveTouchSensor;
    private LocalTimeStateManager? m_LocalTimeStateManager;

    /// <summary>The time that the switch set last.</summary>
    public TimeState TimeState { get; set; }

    /// <summary>Who notices the fingers.</summary>
    public PassiveTouchSensor? Sensor => this.Cached(ref m_PassiveTouchSensor);

    /// <summary>The nearest manager at or above the switch.</summary>
    public LocalTimeStateManager? LocalTimeStateManager => this.CachedInParents(ref m_LocalTimeStateManager);

    /// <summary>Switches the room's time, and the switch's own look with it.</summary>
    public void ToggleTimeState()
    {
        if (LocalTimeStateManager is not { } room) return;
        TimeState = room.TimeState == TimeState.Day ? TimeState.Night : TimeState.Day;
        room.SetTime(TimeState);
        m_Toggle.OrNull()?.ToggleNext();
    }

    protected override void OnEnabled() => Sensor?.OnTrigger += ToggleTimeState;

    protected override void OnDisabled() => m_PassiveTouchSensor?.OnTrigger -= ToggleTimeState;
}
