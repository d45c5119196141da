using VantoPlayset.Rigs.Behaviours;

namespace VantoPlayset.Time;

/// <summary>Sends a character to sleep at night, and wakes it by day.</summary>
public sealed class TimeStateSleeper : TimeStateListener
{
    [Authored] internal Component? m_MessageDispatcher;

    /// <summary>The character's ear for such messages.</summary>
    public IRigBehaviourMessageDispatcher? MessageDispatcher => m_MessageDispatcher.As<IRigBehaviourMessageDispatcher>();

    public override void TimeStateChanged(TimeState timeState) =>
        MessageDispatcher?.DispatchMessage(new TriggerSleepMessage(timeState == TimeState.Night));

    protected override void OnEnabled()
    {
        base.OnEnabled();

        // It may have gone home asleep, and heard nothing of the day there.
        if (TimeStateManager.Instance is { TimeState: TimeState.Day }) TimeStateChanged(TimeState.Day);
    }

    protected override void OnAuthored() => m_MessageDispatcher = this.GetInChildren<IRigBehaviourMessageDispatcher>() as Component;
}
