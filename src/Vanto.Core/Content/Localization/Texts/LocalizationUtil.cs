namespace VantoLocalization;

/// <summary>Looks texts up in all registered tables. A key that none has costs a warning and gives the caller's default text.</summary>
/// <remarks>The first table that has the key for the current locale answers alone, whichever languages the caller asks for.</remarks>
public static class LocalizationUtil
{
    /// <summary>Sorted by priority, and by registration within one.</summary>
    private static readonly PerRun<List<(int Priority, LocalizedStringReference? Table)>> s_Tables = new(() => []);

    /// <summary>Start-up hook: registers the tables of the localization settings, without reading any text yet.</summary>
    public static void Initialize()
    {
        foreach (var table in LocalizationSettings.Instance.LocalizedStringReferences ?? []) AddLocalizedStringReference(table, 0);
    }

    /// <summary>Registers a table, once; lower priorities are asked first.</summary>
    public static void AddLocalizedStringReference(LocalizedStringReference? localizedStringReference, int priority)
    {
        var tables = s_Tables.Value;
        if (tables.Exists(entry => entry.Table == localizedStringReference))
            Log.Warning($"[LocalizationUtil] {localizedStringReference?.Name ?? "An empty entry"} has already been loaded.");
        else
            tables.Insert(tables.FindLastIndex(entry => entry.Priority <= priority) + 1, (priority, localizedStringReference));
    }

    /// <summary>The text for a key.</summary>
    public static string GetString(string key, string value, LanguageChoice languages = default) =>
        TableWith(key)?.GetString(key, value, languages) ?? value;

    /// <summary>The text for a key, with arguments in the place of {0}, {1} and so on.</summary>
    /// <exception cref="FormatException">The text does not fit the arguments.</exception>
    public static string GetStringFormat(string key, string value, params object?[] args) => string.Format(GetString(key, value), args);

    /// <inheritdoc cref="GetStringFormat(string, string, object?[])"/>
    public static string GetStringFormat(string key, string value, LanguageChoice languages, params object?[] args) =>
        string.Format(GetString(key, value, languages), args);

    /// <summary>The plural form of a text for a count.</summary>
    public static string GetPluralString(string key, string value, int count, LanguageChoice languages = default) =>
        TableWith(key)?.GetPluralString(key, value, count, languages) ?? value;

    /// <summary>The plural form of a text for a count, with arguments filled in; the count is not one of them by itself.</summary>
    public static string GetPluralStringFormat(string key, string value, int count, params object?[] args) =>
        string.Format(GetPluralString(key, value, count), args);

    /// <inheritdoc cref="GetPluralStringFormat(string, string, int, object?[])"/>
    public static string GetPluralStringFormat(string key, string value, int count, LanguageChoice languages, params object?[] args) =>
        string.Format(GetPluralString(key, value, count, languages), args);

    private static LocalizedStringReference? TableWith(string key)
    {
        foreach (var (_, table) in s_Tables.Value)
        {
            if (table.IsAlive() && table.HasString(key)) return table;
        }

        var reason = s_Tables.Value.Count == 0 ? ". No LocalizedStringReference loaded." : "";
        Log.Warning($"[LocalizationUtil] Could not get string for key: {key}{reason}");
        return null;
    }
}
