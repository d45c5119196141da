using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;
using VantoLocalization;

namespace VantoStore;

/// <summary>Rewrites the tags of a text.</summary>
public static partial class TextUtil
{
    [GeneratedRegex("(?<=<b>)(((?!<b>).)*)(?=</b>)", RegexOptions.IgnoreCase)]
    private static partial Regex BoldRun { get; }

    [GeneratedRegex("(<(b|/b)>)", RegexOptions.IgnoreCase)]
    private static partial Regex BoldTag { get; }

    [GeneratedRegex("#([A-Fa-f0-9]{8}|[A-Fa-f0-9]{6})")]
    private static partial Regex HexColor { get; }

    [GeneratedRegex("^ja|zh|ru$")]
    private static partial Regex SystemFontLanguage { get; }

    /// <summary>Colours each bold run that stays on one line; if asked to, then drops the bold where the language has none.</summary>
    [return: NotNullIfNotNull(nameof(text))]
    public static string? ReplaceBoldInString(string? text, Rgba color, bool disableForUnsupportedLanguages)
    {
        if (string.IsNullOrEmpty(text)) return text;
        var colored = BoldRun.Replace(text, $"<color=#{color.ToHex()}>$&</color>");
        return disableForUnsupportedLanguages ? RemoveBoldInString(colored, onlyDisableForUnsupportedLanguages: true) : colored;
    }

    /// <summary>Drops the bold tags: always, or only where the language has no bold.</summary>
    public static string RemoveBoldInString(string text, bool onlyDisableForUnsupportedLanguages) =>
        onlyDisableForUnsupportedLanguages && IsBoldSupportedForCurrentLanguage() ? text : BoldTag.Replace(text, "");

    /// <summary>Whether the fonts of the player's first language have a bold weight.</summary>
    public static bool IsBoldSupportedForCurrentLanguage() =>
        Locale.Current.PreferredLanguages is not [var first, ..] || !NeedsSystemFont(first.LanguageCode);

    /// <summary>Replaces every colour that is written as six or eight hex digits.</summary>
    public static string ReplaceColorInString(string text, Rgba newColor) => HexColor.Replace(text, $"#{newColor.ToHex()}");

    internal static bool NeedsSystemFont(string languageCode) => SystemFontLanguage.IsMatch(languageCode);
}
