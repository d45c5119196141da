namespace Engine;

/// <summary>How heavy the letters of a text are where no tag says otherwise.</summary>
public enum TextWeight
{
    Normal,
    Bold,
}
