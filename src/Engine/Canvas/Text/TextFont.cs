namespace Engine;

/// <summary>Names the system fonts that a text would like. One that names none has no glyphs, and leaves all to the fallback.</summary>
public sealed class TextFont : Asset
{
    [Authored] private string[] m_Families = [];

    /// <summary>Makes a font without glyphs.</summary>
    public TextFont() { }

    /// <summary>Makes a font that stands for the first of some families that is installed.</summary>
    public TextFont(params string[] families) => m_Families = families;

    /// <summary>The families, the best first.</summary>
    public IReadOnlyList<string> Families => m_Families;
}
