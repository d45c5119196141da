namespace VantoAudio;

/// <summary>Whether the game may use the microphone.</summary>
public enum AudioSessionRecordPermission
{
    /// <summary>Nobody was asked.</summary>
    Unknown = 0,

    /// <summary>It may.</summary>
    Yes = 1,

    /// <summary>It may not.</summary>
    No = 2,
}
