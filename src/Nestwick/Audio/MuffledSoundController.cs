namespace Nestwick.Audio;

/// <summary>Makes a sound dull or clear, as if a door were shut on it or opened.</summary>
public sealed class MuffledSoundController : Component
{
    [Authored] internal LowPassFilter? m_AudioLowPassFilter;
    [Authored] internal bool m_StartMuffled = true;
    [Authored] internal int m_MuffledCutoffFrequency = 300;
    [Authored] internal int m_ClearCutoffFrequency = 22000;

    /// <summary>The filter: the authored one, or the first at or below the object.</summary>
    public LowPassFilter? AudioLowPassFilter => this.CachedInChildren(ref m_AudioLowPassFilter);

    /// <summary>Sets the sound between muffled at 0 and clear at 1.</summary>
    public void UpdateMuffledSound(float amount) =>
        AudioLowPassFilter?.Cutoff = Maths.Lerp(m_MuffledCutoffFrequency, m_ClearCutoffFrequency, amount);

    /// <summary>Sets the sound as it is meant to begin.</summary>
    [SceneCallable]
    public void OnStart() => UpdateMuffledSound(m_StartMuffled ? 0f : 1f);
}
