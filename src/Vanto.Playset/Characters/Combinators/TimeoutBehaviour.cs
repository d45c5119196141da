namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Ends the state that it belongs to: once its time is up, it tells the rig so at every update.</summary>
public sealed class TimeoutBehaviour : RigBehaviour
{
    private static readonly TimeoutMessage s_Timeout = new();

    [Authored] internal float m_Duration;

    /// <summary>The seconds that the state lasts.</summary>
    public float Duration { get => m_Duration; set => m_Duration = value; }

    /// <summary>The fixed-step time at which it began.</summary>
    public float TimeActivated { get; set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceActivated => FrameClock.FixedTime - TimeActivated;

    public override void Activate() => TimeActivated = FrameClock.FixedTime;

    public override void UpdateBehaviour()
    {
        if (TimeSinceActivated > m_Duration) RigBehaviourMessage.Dispatch(this, s_Timeout);
    }
}
