namespace VantoAudio;

/// <summary>Whether there may still be an <see cref="AudioManager"/>.</summary>
public enum AudioManagerState
{
    /// <summary>The game runs.</summary>
    Unknown = 0,

    /// <summary>The game has quit.</summary>
    Quit = 1,
}
