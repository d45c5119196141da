using VantoPlayset.Audio;
using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>Fades a room's sound to the volume of the room's time, and at night to what its panel lets through.</summary>
public sealed class LocalTimeStateAudioController : LocalTimeStateListener
{
    /// <summary>The share of the gap that is closed each frame.</summary>
    [Authored] public float FadeResponse;

    /// <summary>The volumes; a time without one keeps the last.</summary>
    [Authored] public List<TimeStateVolumeTarget> VolumeTargets = [];

    [Authored] internal Component? m_AudioProximityPoint;
    [Authored] internal float m_MuffledVolume = 0.1f;
    [Authored] internal float m_ClearVolume = 1f;

    /// <summary>The sound.</summary>
    public IAudioProximityPoint? Audio => m_AudioProximityPoint.As<IAudioProximityPoint>();

    /// <summary>The volume that it is heading for.</summary>
    public float TargetVolume { get; set; }

    public override void TimeStateChanged(TimeState state)
    {
        TargetVolume = TimeStateVolumeTarget.Find(VolumeTargets, state) ?? TargetVolume;
        FadeVolume();
    }

    /// <summary>At night, heads for the volume behind a panel that is open by a share.</summary>
    public void UpdateTargetVolume(float progress)
    {
        if (LocalTimeStateManager?.TimeState != TimeState.Night) return;
        TargetVolume = Maths.Lerp(m_MuffledVolume, m_ClearVolume, progress);
        FadeVolume();
    }

    /// <summary>Starts the fade anew.</summary>
    public void FadeVolume()
    {
        StopAllRoutines();
        StartRoutine(TimeFades.Volume(Audio, () => TargetVolume, FadeResponse));
    }
}
