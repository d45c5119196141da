namespace VantoPlayset.Time;

/// <summary>Where a body belongs at a time.</summary>
public sealed class TimeStateMoveTarget
{
    /// <summary>The time.</summary>
    [Authored] public TimeState TimeState;

    /// <summary>The place.</summary>
    [Authored] public Transform? TargetTransform;
}

/// <summary>How loud a sound is at a time.</summary>
public sealed class TimeStateVolumeTarget
{
    /// <summary>The time.</summary>
    [Authored] public TimeState TimeState;

    /// <summary>The volume, from 0 to 1.</summary>
    [Authored] public float VolumeTarget;

    /// <summary>The volume of the last entry for a time, or null if there is none.</summary>
    public static float? Find(List<TimeStateVolumeTarget> targets, TimeState time) =>
        targets.FindLast(target => target.TimeState == time)?.VolumeTarget;
}
