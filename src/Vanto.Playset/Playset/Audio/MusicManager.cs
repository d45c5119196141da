using VantoAudio;
using VantoCore;

namespace VantoPlayset.Audio;

/// <summary>Mixes the scene's music and loops: each is as loud as it is near, and rises in pitch when it is flung.</summary>
public sealed class MusicManager : SceneSingleton<MusicManager>
{
    private const float FadeOutSeconds = 0.5f;
    private const float SpeedOfFirstRise = 0.5f;
    private const float HighestPitch = 2.5f;

    private static readonly PerRun<bool> s_IsEnabled = new();

    // At 0 there is no fade, and so the music is never heard.
    [Authored] internal float m_StartFadeDuration;
    [Authored] internal float m_VolumeResponse = 0.5f;
    [Authored] internal float m_PitchResponse = 0.5f;

    private readonly Dictionary<IAudioProximityPoint, Playback> m_AudioProximityPoints = [];

    /// <summary>Whether music may start; the scene's controller sets it.</summary>
    public static bool IsEnabled { get => s_IsEnabled.Value; set => s_IsEnabled.Value = value; }

    /// <summary>The volume that no point exceeds; 0 until the first fade.</summary>
    public float MasterVolume { get; set; }

    /// <summary>The points that are mixed, with their sounds.</summary>
    public IReadOnlyDictionary<IAudioProximityPoint, Playback> AudioProximityPoints => m_AudioProximityPoints;

    /// <summary>Starts a sound and mixes it for a point; null while music is switched off.</summary>
    public AudioPlayer? PlayMusic(SceneObject? audio, IAudioProximityPoint point)
    {
        var player = IsEnabled ? AudioUtil.PlayAudio(audio) : null;
        PlayMusic(player, point);
        return player;
    }

    /// <summary>Mixes a started player for a point, rising from silence, until it is stopped or started again.</summary>
    public void PlayMusic(AudioPlayer? player, IAudioProximityPoint point)
    {
        if (!IsEnabled || !player.IsAlive()) return;
        m_AudioProximityPoints[point] = new(player);
        player.Volume = 0f;
    }

    /// <summary>Stops a point's sound and forgets the point.</summary>
    public void StopMusic(IAudioProximityPoint point)
    {
        if (m_AudioProximityPoints.Remove(point, out var playback)) playback.Player?.Stop();
    }

    /// <summary>Forgets a point and leaves its sound as it is.</summary>
    public void RemoveProximityPoint(IAudioProximityPoint point) => m_AudioProximityPoints.Remove(point);

    /// <summary>Raises the master volume from silence.</summary>
    public void FadeIn() => StartRoutine(FadeMasterVolume(0f, 1f, m_StartFadeDuration));

    /// <summary>Lowers the master volume from full to silence in half a second.</summary>
    public void FadeOut() => StartRoutine(FadeMasterVolume(1f, 0f, FadeOutSeconds));

    /// <summary>A routine that moves the master volume; it does not end one that is running.</summary>
    public IEnumerator FadeMasterVolume(float from, float to, float time) =>
        AudioUtil.Fade(from, to, time, volume => MasterVolume = volume);

    protected override void OnFrame()
    {
        IAudioProximityPoint? asleep = null;
        foreach (var (point, playback) in m_AudioProximityPoints)
        {
            if (!point.IsAlive() || playback.Player is not { } player)
            {
                RemoveProximityPoint(point);
                continue;
            }

            if (!player.Object.ActiveInHierarchy) asleep = point;
            Mix(point, player);
        }

        if (asleep is not null) RemoveProximityPoint(asleep);
    }

    private void Mix(IAudioProximityPoint point, AudioPlayer player)
    {
        var (volume, pitch) = (0f, 1f);
        if (point.Moveable.OrNull() is { } body)
        {
            volume = point.EvaluateVolume(point is ISignedAudioProximityPoint ? -body.Position.X : MathF.Abs(body.Position.X));
            pitch = Maths.Lerp(1f, HighestPitch, body.Velocity.Length() - SpeedOfFirstRise);
        }

        player.Approach(volume, m_VolumeResponse, pitch, m_PitchResponse);
        player.Volume = Maths.Clamp(player.Volume, 0f, MasterVolume);
    }
}
