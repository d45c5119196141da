using VantoEasing;

namespace VantoAudio;

/// <summary>One fade of a volume. Its duration is given in seconds but counted in frames at the target rate.</summary>
public sealed record VolumeFadeParameters(float From, float To, float Duration, AudioPlayer.Delegate? Completion)
{
    private const int StandardFrameRate = 60;

    /// <summary>Fades a player's volume, or for none the master volume.</summary>
    internal IEnumerator RunFadeVolume(AudioPlayer? player)
    {
        var frameRate = FrameClock.TargetFrameRate >= 1 ? FrameClock.TargetFrameRate : StandardFrameRate;
        var step = Duration > 0f ? 1f / (frameRate * Duration) : 1f;
        SetVolume(player, From);
        for (var t = 0f; t < 1f;)
        {
            yield return null;
            t = Maths.Clamp01(t + step);
            SetVolume(player, Quadratic.EaseInOut(From, To, t));
        }

        Completion?.Invoke(player);
    }

    private static void SetVolume(AudioPlayer? player, float volume)
    {
        if (player is null) SoundListener.Volume = volume;
        else player.Volume = volume;
    }
}
