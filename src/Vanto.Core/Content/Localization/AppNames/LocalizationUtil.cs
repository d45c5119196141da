using VantoLocalization;

namespace VantoApp;

/// <summary>Looks texts up in the app-wide string table alone.</summary>
public static class LocalizationUtil
{
    private static readonly PerRun<LocalizedStringReference?> s_Table = new();

    /// <summary>Without the packaged table, an empty one answers every look-up with a warning and the default text.</summary>
    private static LocalizedStringReference Table =>
        (s_Table.Value ??= Packaged.Load<LocalizedStringReference>("VantoApp/Strings")) ?? new();

    /// <summary>The text for a key, or the default text.</summary>
    public static string GetString(string key, string value, LanguageChoice languages = default) => Table.GetString(key, value, languages);

    /// <summary>The text for a key, or the default text, with arguments in the place of {0}, {1} and so on.</summary>
    public static string GetStringFormat(string key, string value, params object?[] args) => Table.GetStringFormat(key, value, args);

    /// <inheritdoc cref="GetStringFormat(string, string, object?[])"/>
    public static string GetStringFormat(string key, string value, LanguageChoice languages, params object?[] args) =>
        Table.GetStringFormat(key, value, languages, args);
}
