namespace Engine;

/// <summary>
/// A text in the system's fonts, sharp at any size, which overflows its rectangle rather than lose a line. It may hold the tags
/// <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> (or RRGGBBAA) and <c>&lt;size=n&gt;</c>.
/// </summary>
public sealed partial class CanvasText : CanvasGraphic
{
    /// <summary>An invisible character. At the end of a text it makes an empty last line count, as it must for a caret.</summary>
    public const string LineKeeper = "\u200B";

    [Authored] private string? m_Text;
    [Authored] private TextFont? m_Font;
    [Authored] private int m_FontSize = 24;
    [Authored] private TextWeight m_Weight;
    [Authored] private CanvasAlignment m_Alignment = CanvasAlignment.MiddleCenter;
    [Authored] private float m_LineSpacing = 1f;
    [Authored] private bool m_IsRich = true;
    [Authored] private bool m_Wraps = true;
    [Authored] private bool m_BestFit;
    [Authored] private int m_MinFontSize = 10;
    [Authored] private int m_MaxFontSize = 40;

    /// <summary>What is shown; never null.</summary>
    public string Text { get => m_Text ?? ""; set => StoreForLayout(ref m_Text, value); }

    /// <summary>The font; without one, a round and friendly family if the system has one.</summary>
    public TextFont? Font { get => m_Font.OrNull(); set => StoreForLayout(ref m_Font, value); }

    /// <summary>The size of the letters in canvas units, unless <see cref="BestFit"/> chooses it.</summary>
    public int FontSize { get => m_FontSize; set => StoreForLayout(ref m_FontSize, value); }

    /// <summary>How heavy the letters are.</summary>
    public TextWeight Weight { get => m_Weight; set => StoreForLayout(ref m_Weight, value); }

    /// <summary>Where in the rectangle the lines gather.</summary>
    public CanvasAlignment Alignment { get => m_Alignment; set => m_Alignment = value; }

    /// <summary>The height of a line as a multiple of what the font asks for.</summary>
    public float LineSpacing { get => m_LineSpacing; set => StoreForLayout(ref m_LineSpacing, value); }

    /// <summary>Whether tags are obeyed rather than shown.</summary>
    public bool IsRich { get => m_IsRich; set => StoreForLayout(ref m_IsRich, value); }

    /// <summary>Whether long lines break at the width of the rectangle rather than overflow it.</summary>
    public bool Wraps { get => m_Wraps; set => StoreForLayout(ref m_Wraps, value); }

    /// <summary>Whether the text takes the largest size between the two limits at which it fits its rectangle.</summary>
    public bool BestFit { get => m_BestFit; set => StoreForLayout(ref m_BestFit, value); }

    /// <summary>The lower limit of <see cref="BestFit"/>.</summary>
    public int MinFontSize { get => m_MinFontSize; set => StoreForLayout(ref m_MinFontSize, value); }

    /// <summary>The upper limit of <see cref="BestFit"/>, and the size for which such a text asks a layout for room.</summary>
    public int MaxFontSize { get => m_MaxFontSize; set => StoreForLayout(ref m_MaxFontSize, value); }

    /// <summary>Makes typed or received words safe to put into a rich text: they show as they are and open or close no tag.</summary>
    public static string Escape(string words) => words.Replace("<", $"<{TextMarkup.Shield}", StringComparison.Ordinal);
}
