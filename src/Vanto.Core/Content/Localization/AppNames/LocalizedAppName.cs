using VantoLocalization;
using VantoPlatform;

namespace VantoApp;

/// <summary>The names of this game and of the others of its family, in the player's language.</summary>
public static partial class LocalizedAppName
{
    private static readonly Locale s_EnglishLocale = new("en");

    /// <summary>A constant's name, with blanks between its words, is the app's English name.</summary>
    private static readonly Dictionary<string, string> s_EnglishNames = typeof(AppCodes).GetFields().ToDictionary(
        code => $"{code.GetRawConstantValue()}",
        code => string.Concat(code.Name.Select(letter => char.IsUpper(letter) ? $" {letter}" : $"{letter}")).TrimStart());

    /// <summary>The running game's name; empty if the product information gives no code.</summary>
    public static string AppName => GetLocalizedAppNameByAppCode(AppCode);

    /// <summary>The running game's name in English.</summary>
    public static string EnglishAppName => GetLocalizedAppNameByAppCode(AppCode, s_EnglishLocale);

    private static string? AppCode => PlatformUtil.GetSettings<ProductInfo>()?.AppCode;

    /// <summary>The name of the app with a code; empty for none, and, with an error, for an unknown one.</summary>
    public static string GetLocalizedAppNameByAppCode(string? appCode, LanguageChoice languages = default)
    {
        if (string.IsNullOrEmpty(appCode)) return "";
        if (s_EnglishNames.TryGetValue(appCode, out var name))
            return LocalizationUtil.GetString($"{appCode}.AppName.Text", name, languages);

        Log.Error($"LocalizedAppName does not contain a translation for the appCode provided ({appCode})");
        return "";
    }
}
