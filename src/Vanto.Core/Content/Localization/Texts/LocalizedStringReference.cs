namespace VantoLocalization;

/// <summary>A string table: one JSON text for each language, read when that language is first asked for.</summary>
/// <remarks>A look-up that no language answers warns and gives its default text, which is the key itself where it takes none.</remarks>
public sealed class LocalizedStringReference : LocalizedResourceReference<TextData>
{
    /// <summary>A beginning of keys that look-ups cut off.</summary>
    public const string ExternTag = "[extern].";

    private readonly Dictionary<string, LocalizedStringDictionary> m_LanguageDictionary = [];

    /// <summary>Whether a key begins with the <see cref="ExternTag"/>, in any case.</summary>
    public static bool IsKeyExtern(string key) => key.StartsWith(ExternTag, StringComparison.OrdinalIgnoreCase);

    /// <summary>Forgets what was read, so that each language is read again.</summary>
    public void Clear() => m_LanguageDictionary.Clear();

    /// <summary>Whether any of the languages has a text for a key.</summary>
    public bool HasString(string key, LanguageChoice languages = default) => Find(key, null, languages) is not null;

    /// <summary>The text of the first language that has one.</summary>
    public string GetString(string key, LanguageChoice languages = default) => GetString(key, key, languages);

    /// <inheritdoc cref="GetString(string, LanguageChoice)"/>
    public string GetString(string key, string value, LanguageChoice languages = default) =>
        Find(key, null, languages) ?? Default(value, $"Could not get string for key: {key}");

    /// <summary>The text, with arguments in the place of {0}, {1} and so on.</summary>
    /// <exception cref="FormatException">The text does not fit the arguments.</exception>
    public string GetStringFormat(string key, params object?[] args) => string.Format(GetString(key), args);

    /// <inheritdoc cref="GetStringFormat(string, object?[])"/>
    public string GetStringFormat(string key, LanguageChoice languages, params object?[] args) =>
        string.Format(GetString(key, languages), args);

    /// <inheritdoc cref="GetStringFormat(string, object?[])"/>
    public string GetStringFormat(string key, string value, params object?[] args) => string.Format(GetString(key, value), args);

    /// <inheritdoc cref="GetStringFormat(string, object?[])"/>
    public string GetStringFormat(string key, string value, LanguageChoice languages, params object?[] args) =>
        string.Format(GetString(key, value, languages), args);

    /// <summary>The plural form for a count, of the first language that has it.</summary>
    public string GetPluralString(string key, int count, LanguageChoice languages = default) => GetPluralString(key, key, count, languages);

    /// <inheritdoc cref="GetPluralString(string, int, LanguageChoice)"/>
    public string GetPluralString(string key, string value, int count, LanguageChoice languages = default) =>
        Find(key, count, languages) ?? Default(value, $"Could not get plural string for key: {key}");

    /// <summary>The plural form for a count, with arguments filled in; the count is not one of them by itself.</summary>
    public string GetPluralStringFormat(string key, int count, params object?[] args) => string.Format(GetPluralString(key, count), args);

    /// <inheritdoc cref="GetPluralStringFormat(string, int, object?[])"/>
    public string GetPluralStringFormat(string key, int count, LanguageChoice languages, params object?[] args) =>
        string.Format(GetPluralString(key, count, languages), args);

    /// <inheritdoc cref="GetPluralStringFormat(string, int, object?[])"/>
    public string GetPluralStringFormat(string key, string value, int count, params object?[] args) =>
        string.Format(GetPluralString(key, value, count), args);

    /// <inheritdoc cref="GetPluralStringFormat(string, int, object?[])"/>
    public string GetPluralStringFormat(string key, string value, int count, LanguageChoice languages, params object?[] args) =>
        string.Format(GetPluralString(key, value, count, languages), args);

    private static string Default(string value, string warning)
    {
        Log.Warning(warning);
        return value;
    }

    private static string Prepare(string key) =>
        !IsKeyExtern(key) ? key
        : key.Length > ExternTag.Length ? key[ExternTag.Length..]
        : Default(key, $"[LocalizedStringReference] Improperly formatted key ({key})");

    private string? Find(string key, int? pluralCount, LanguageChoice choice)
    {
        key = Prepare(key);
        var languages = choice.Languages;
        for (var i = 0; i < languages.Count; i++)
        {
            if (!EntriesOf(languages[i].Identifier).TryGetValue(key, out var entry)) continue;
            var text = pluralCount is { } count
                ? entry.GetPluralString(count, LocalizedString.GetPluralizationRule(languages[i]))
                : entry.GetString();
            if (text is not null) return text;
        }

        return null;
    }

    private LocalizedStringDictionary EntriesOf(string identifier)
    {
        if (m_LanguageDictionary.TryGetValue(identifier, out var entries)) return entries;

        // A language whose file is missing or broken has no entries, and the next one answers.
        var json = default(LocalizedStringDictionary.Json);
        if (GetInfo(identifier).IsValid && Load(identifier).asset is { } file) PlainJson.TryRead(file.Text, out json);
        return m_LanguageDictionary[identifier] = new(json);
    }
}
