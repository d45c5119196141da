using VantoAudio;

namespace VantoPlayset.Audio;

/// <summary>The one way in which the playset starts a sound.</summary>
public static class AudioUtil
{
    /// <summary>Plays the entry of the nearest set that has the object's name, or else the object's own source.</summary>
    /// <returns>The player; null if the object names no sound.</returns>
    public static AudioPlayer? PlayAudio(SceneObject? audio)
    {
        if (!audio.IsAlive()) return null;
        if (audio.GetInParents<AudioSet>() is { } set) return set.Play(audio.Name);
        if (audio.Get<SoundSource>() is not { } source || AudioManager.Instance is not { } manager) return null;

        audio.GetOrAdd<OwnLevels>().Restore(source);
        return manager.Play(source, manager.Transform);
    }

    /// <summary>Plays a sound from a place, quieter far to either side of the listener; from no place it is as loud as it comes.</summary>
    public static void PlayFrom(SceneObject? audio, Vector2? place, Vector2 listener, float rolloffDistance)
    {
        if (PlayAudio(audio) is { } player && place is { X: var x }) player.Volume *= Falloff(x - listener.X, rolloffDistance);
    }

    /// <summary>What is left of a volume at an offset from the listener: all within the distance, half one unit beyond it.</summary>
    public static float Falloff(float offset, float distance)
    {
        var excess = MathF.Max(0f, MathF.Abs(offset) - distance);
        return 1f / (excess * excess + 1f);
    }

    /// <summary>Closes a share of the gaps to a volume and a pitch.</summary>
    internal static void Approach(this AudioPlayer player, float volume, float volumeResponse, float pitch, float pitchResponse)
    {
        var source = player.Source;
        source.Volume = Closer(source.Volume, volume, volumeResponse);
        source.Pitch = Closer(source.Pitch, pitch, pitchResponse);

        // Without the last jump, a volume on its way to 0 ends among the tiny numbers on which the mixer's arithmetic crawls.
        static float Closer(float value, float target, float response) =>
            MathF.Abs(target - value) < 1e-6f ? target : value + response * (target - value);
    }

    /// <summary>A routine that moves a volume in game time; a fade of no length changes nothing.</summary>
    internal static IEnumerator Fade(float from, float to, float seconds, Action<float> setVolume)
    {
        for (var elapsed = 0f; elapsed < seconds;)
        {
            elapsed += FrameClock.Delta;
            setVolume(elapsed < seconds ? Maths.Lerp(from, to, elapsed / seconds) : to);
            yield return null;
        }
    }

    /// <summary>Remembers how a bare source was authored: each user turns it down, and it would get quieter with every play.</summary>
    internal sealed class OwnLevels : Component
    {
        private (float Volume, float Pitch)? m_Levels;

        public void Restore(SoundSource source) => (source.Volume, source.Pitch) = m_Levels ??= (source.Volume, source.Pitch);
    }
}
