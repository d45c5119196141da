namespace VantoAudio;

/// <summary>Hooks for systems on which an app has to claim the speaker or the microphone. A desktop asks for none of it.</summary>
public static class AudioSessionUtil
{
    /// <summary>Claims the speaker when it suits the system.</summary>
    public static void ConfigureAudioSession() { }

    /// <summary>Claims the speaker now.</summary>
    public static void ConfigureAudioSessionImmediately() { }

    /// <summary>A routine that claims the speaker after two frames.</summary>
    public static IEnumerator ConfigureAudioSessionAtEndOfFrame()
    {
        yield return null;
        yield return null;
        ConfigureAudioSessionImmediately();
    }

    /// <summary>Claims the microphone.</summary>
    public static void BeginMicrophoneRecording() { }

    /// <summary>Gives the microphone back.</summary>
    public static void EndMicrophoneRecording() { }

    /// <summary>Whether the game may record.</summary>
    public static AudioSessionRecordPermission HasMicrophoneAccess() => AudioSessionRecordPermission.Unknown;
}
