namespace VantoAudio;

/// <summary>A sound that starts at one frame of an animation.</summary>
public struct AudioAnimationElement
{
    /// <summary>What is played.</summary>
    [Authored] public SoundClip? AudioClip;

    /// <summary>The frame that starts the sound.</summary>
    [Authored] public int FrameIndex;

    /// <summary>Tells the element from others for an author; players do not read it.</summary>
    [Authored] public string? GUID;

    /// <summary>Whether the sound repeats.</summary>
    [Authored] public bool IsLoop;

    /// <summary>How high it is played.</summary>
    [Authored] public float Pitch;

    /// <summary>How loud it is played.</summary>
    [Authored] public float Volume;
}
