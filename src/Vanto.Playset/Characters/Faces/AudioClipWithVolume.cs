namespace VantoPlayset.Rigs;

/// <summary>A voice clip and how loud it is played.</summary>
public struct AudioClipWithVolume : IAuthoredHooks
{
    [Authored] internal SoundClip? m_Audio;
    [Authored] internal float m_Volume;
    [Authored] internal bool m_HasEverBeenSerialized;

    /// <summary>The clip, if any.</summary>
    public SoundClip? AudioClip { readonly get => m_Audio.OrNull(); set => m_Audio = value; }

    /// <summary>The volume, kept within 0 to 1.</summary>
    public float Volume { readonly get => m_Volume; set => m_Volume = Maths.Clamp01(value); }

    void IAuthoredHooks.BeforeSave() => m_HasEverBeenSerialized = true;

    void IAuthoredHooks.AfterLoad()
    {
        if (!m_HasEverBeenSerialized) m_Volume = 1f;
    }
}
