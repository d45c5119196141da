using VantoAudio;

namespace VantoKinlo.Creator;

/// <summary>Fades the creator's music in and out.</summary>
public sealed class CharacterCreatorMusicController : Component
{
    [Authored] internal AudioSetElementCollection? m_AudioCollection;
    [Authored] internal AudioSet? m_AudioSet;

    /// <summary>The tunes.</summary>
    public AudioSetElementCollection? AudioCollection => m_AudioCollection.OrNull();

    /// <summary>The set that plays them: the authored one, or else the nearest above them.</summary>
    public AudioSet? AudioSet => AudioCollection?.CachedInParents(ref m_AudioSet) ?? m_AudioSet.OrNull();

    /// <summary>Starts a tune.</summary>
    public void FadeIn(float fadeDuration)
    {
        if (AudioCollection is { } tunes) AudioSet?.FadeIn(tunes.Object.Name, fadeDuration);
    }

    /// <summary>Ends the tune.</summary>
    public void FadeOut(float fadeDuration)
    {
        if (AudioCollection is { } tunes) AudioSet?.FadeOut(tunes.Object.Name, fadeDuration);
    }
}
