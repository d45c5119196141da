namespace VantoAudio;

/// <summary>What an <see cref="AudioSetElement"/> takes its sound from.</summary>
public enum AudioSetElementType
{
    /// <summary>Its own clip and values.</summary>
    AudioClip = 0,

    /// <summary>A template source, as far as it is told to.</summary>
    AudioSource = 1,
}

/// <summary>Whether the sound of an <see cref="AudioSetElement"/> repeats.</summary>
public enum AudioSetElementPlaybackMode
{
    /// <summary>It ends with its clip.</summary>
    PlayOnce = 0,

    /// <summary>It goes on until it is stopped.</summary>
    Loop = 1,
}
