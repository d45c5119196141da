using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>Finds the typeface for each character: the wanted font, then the fallbacks of the language, then any that has it.</summary>
/// <remarks>Chains and typefaces last as long as the process. Use them only under <see cref="TextSetting.Gate"/>.</remarks>
internal sealed class FontChain
{
    private static readonly SKFontStyle s_Normal = new(SKFontStyleWeight.Medium, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
    private static readonly SKFontStyle s_Heavier = new(SKFontStyleWeight.SemiBold, SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);

    private static readonly Dictionary<(string Families, string Language, bool IsBold), FontChain> s_Chains = [];
    private static readonly Dictionary<(string Family, bool IsBold), SKFont?> s_Fonts = [];

    private readonly Dictionary<Rune, SKTypeface?> m_Faces = [];
    private readonly IReadOnlyList<string>[] m_Groups;
    private readonly string m_Language;
    private readonly bool m_IsBold;

    private FontChain(IReadOnlyList<string> families, string language, bool isBold)
    {
        m_Groups = [families, .. SystemFonts.FallbacksFor(language)];
        m_Language = language;
        m_IsBold = isBold;
    }

    private SKFontStyle Style => m_IsBold ? SKFontStyle.Bold : s_Normal;

    public static FontChain Of(IReadOnlyList<string> families, string language, bool isBold)
    {
        var key = (string.Join('\n', families), language, isBold);
        return s_Chains.TryGetValue(key, out var chain) ? chain : s_Chains[key] = new(families, language, isBold);
    }

    /// <summary>The typeface that has a character; none if no installed one has.</summary>
    public SKTypeface? FaceOf(Rune character) =>
        m_Faces.TryGetValue(character, out var face) ? face : m_Faces[character] = Search(character.Value);

    private SKTypeface? Search(int character)
    {
        foreach (var group in m_Groups)
        {
            if (group.Select(Open).OfType<SKFont>().FirstOrDefault() is { } font && font.ContainsGlyph(character)) return font.Typeface;
        }

        // Windows and macOS answer this; on Linux, where Skia reads the font folders itself, every family has to be asked.
        var system = SKFontManager.Default;
        return system.MatchCharacter(null, Style, [m_Language], character)
            ?? system.FontFamilies.Select(Open).FirstOrDefault(font => font?.ContainsGlyph(character) ?? false)?.Typeface;
    }

    /// <summary>Some systems file the medium weight as a family of its own.</summary>
    private SKFont? Open(string family) => s_Fonts.TryGetValue((family, m_IsBold), out var font)
        ? font
        : s_Fonts[(family, m_IsBold)] = (m_IsBold ? null : Load($"{family} Medium", Style)) ?? LoadSturdy(family);

    /// <summary>A regular face looks thin beside the drawings, so a family without a medium one answers with the next heavier.</summary>
    private SKFont? LoadSturdy(string family) => Load(family, Style) switch
    {
        { Typeface.FontWeight: < (int)SKFontStyleWeight.Medium } => Load(family, s_Heavier),
        var font => font,
    };

    private static SKFont? Load(string family, SKFontStyle style)
    {
        using var styles = SKFontManager.Default.GetFontStyles(family);
        return styles is { Count: > 0 } && styles.CreateTypeface(style) is { } face ? new(face) : null;
    }
}
