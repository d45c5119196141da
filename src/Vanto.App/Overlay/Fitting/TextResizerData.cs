namespace VantoStore;

/// <summary>One of the texts of a <see cref="ViewEqualTextResizerComponent"/>.</summary>
public sealed class TextResizerData
{
    [Authored] internal LocalizedTextComponent? m_LocalizedTextComponent;
    [Authored] internal int m_FontSizeOffset;
    [Authored] internal TextUnderline? m_StrikeoutLine;
}
