namespace Engine;

/// <summary>What a camera does with the picture that is there before it draws.</summary>
public enum CameraClear
{
    /// <summary>Covers it with the background colour.</summary>
    Background,

    /// <summary>Draws on top of it.</summary>
    Keep,
}
