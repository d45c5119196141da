namespace Engine;

/// <summary>A text that comes with the content: a string table, a map, a configuration.</summary>
public sealed class TextData : Asset
{
    [Authored] internal string? m_Text;

    /// <summary>Makes an empty text.</summary>
    public TextData() { }

    /// <summary>Makes an asset that holds a text.</summary>
    public TextData(string text) => m_Text = text;

    /// <summary>The whole text.</summary>
    public string Text => m_Text ?? "";
}
