using VantoPlayset.Audio;

namespace VantoPlayset.Time;

/// <summary>Fades a lasting sound to the volume that it has for each time.</summary>
public sealed class TimeStateAudioController : FadingTimeStateListener
{
    /// <summary>The share of the gap that is closed each frame.</summary>
    [Authored] public float FadeResponse;

    /// <summary>The volumes; a time without one keeps the last.</summary>
    [Authored] public List<TimeStateVolumeTarget> VolumeTargets = [];

    [Authored] internal Component? m_AudioProximityPoint;

    /// <summary>The sound.</summary>
    public IAudioProximityPoint? Audio => m_AudioProximityPoint.As<IAudioProximityPoint>();

    /// <summary>The volume that it is heading for.</summary>
    public float TargetVolume { get; set; }

    public override void TimeStateChanged(TimeState timeState)
    {
        TargetVolume = TimeStateVolumeTarget.Find(VolumeTargets, timeState) ?? TargetVolume;
        NotifyTimeChanged();
    }

    /// <summary>Starts the fade, unless it is under way.</summary>
    public void FadeVolume() => StartFade();

    /// <summary>The routine of the fade.</summary>
    public IEnumerator FadeAsync() => TimeFades.Volume(Audio, () => TargetVolume, FadeResponse);

    private protected override IEnumerator Steps() => FadeAsync();
}
