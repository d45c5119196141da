namespace VantoApp.ContentSettings;

/// <summary>Picks one of a content's looks.</summary>
public sealed class ThemeContentSettings : Asset
{
    [Authored] internal int m_Theme;

    /// <summary>A number whose meaning is up to the content.</summary>
    public int Theme => m_Theme;
}
