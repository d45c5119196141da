using VantoCore.Resources;

namespace VantoStore;

#pragma warning disable IDE1006 // These names are fixed across the titles.

/// <summary>The font without any letters: a text that is given it is drawn by the system's fallback fonts alone.</summary>
public static class ZeroGlyphFont
{
    internal const string m_ZeroGlyphFontGuid = "0f9985031a8264a85aea5050ab3feb7d";

    private static readonly PerRun<TextFont?> s_Instance = new();

    /// <summary>The font; null if the content lacks it.</summary>
    public static TextFont? Instance => s_Instance.Value = s_Instance.Value.OrNull()
        ?? ResourceReferenceLoader.Load<TextFont>(new ResourceReference { Guid = m_ZeroGlyphFontGuid }).asset as TextFont;
}
