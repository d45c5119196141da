namespace VantoLocalization;

/// <summary>Where the player is, and which languages they read. A copy equals its source; one made anew never does.</summary>
public readonly record struct Locale
{
    private static readonly PerRun<Locale> s_Current = new();
    private static readonly PerRun<Action<Locale, Locale>?> s_DidChange = new();

    private readonly Data m_Data;
    private readonly Language[]? m_PreferredLanguages;

    /// <summary>Makes the locale of an identifier; without preferred languages, its own language is the one.</summary>
    public Locale(string? identifier, IEnumerable<Language>? preferredLanguages = null) : this(new Data(identifier), preferredLanguages) { }

    /// <summary>Makes the locale of some parts; without preferred languages, its own language is the one.</summary>
    public Locale(string? languageCode, string? scriptCode, string? countryCode, IEnumerable<Language>? preferredLanguages = null)
        : this(new Data(languageCode, scriptCode, countryCode), preferredLanguages) { }

    private Locale(Data data, IEnumerable<Language>? preferredLanguages)
    {
        List<string> identifiers = [.. (preferredLanguages ?? []).Select(language => language.Identifier).DefaultIfEmpty(data.Identifier)];
        for (var i = 0; i < identifiers.Count; i++)
        {
            if (GetParentIdentifier(identifiers[i]) is { } parent && !identifiers.Contains(parent)) identifiers.Insert(i + 1, parent);
        }

        m_Data = data;
        m_PreferredLanguages = [.. identifiers.Append("en").Distinct().Select(identifier => new Language(identifier))];
    }

    /// <summary>Raised with the previous and the new locale when <see cref="Current"/> is set to another.</summary>
    public static event Action<Locale, Locale>? OnLocaleDidChange
    {
        add => s_DidChange.Value += value;
        remove => s_DidChange.Value -= value;
    }

    /// <summary>The game's locale, which the <see cref="LocaleProvider"/> works out when it is first read.</summary>
    public static Locale Current
    {
        get => s_Current.Value.m_PreferredLanguages is null ? s_Current.Value = LocaleProvider.GetLocale() : s_Current.Value;
        set
        {
            var previous = s_Current.Value;
            if (value == previous) return;
            s_Current.Value = value;
            s_DidChange.Value?.Invoke(previous, value);
        }
    }

    /// <summary>The languages to try, best first: each is followed by its form without a country, and English is among them.</summary>
    public IReadOnlyList<Language> PreferredLanguages => m_PreferredLanguages ?? [];

    /// <inheritdoc cref="Data.Identifier"/>
    public string Identifier => m_Data.Identifier;

    /// <inheritdoc cref="Data.LanguageCode"/>
    public string LanguageCode => m_Data.LanguageCode;

    /// <inheritdoc cref="Data.ScriptCode"/>
    public string? ScriptCode => m_Data.ScriptCode;

    /// <inheritdoc cref="Data.CountryCode"/>
    public string? CountryCode => m_Data.CountryCode;

    /// <inheritdoc cref="Data.IsValid(string?)"/>
    public static bool IsValid(string? identifier) => Data.IsValid(identifier);

    /// <inheritdoc cref="Data.IsValid(string?, string?, string?)"/>
    public static bool IsValid(string? languageCode, string? scriptCode, string? countryCode) =>
        Data.IsValid(languageCode, scriptCode, countryCode);

    /// <inheritdoc cref="Data.GetParentIdentifier"/>
    public static string? GetParentIdentifier(string? identifier) => Data.GetParentIdentifier(identifier);
}
