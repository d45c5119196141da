namespace VantoLocalization;

/// <summary>Works out the locale from the override in the preferences and, after that, from what the system says.</summary>
public static class LocaleProvider
{
    /// <summary>The preference that holds the override.</summary>
    public const string AppPrefsKey = "VantoLocalization.LocaleProvider";

    /// <summary>Reads both sources anew. Identifiers that cannot be taken apart are passed over.</summary>
    public static Locale GetLocale()
    {
        Json[] sources = [ReadFromAppPrefs(), ReadFromNativePrefs()];
        var languages = sources.SelectMany(source => source.preferredLanguageIdentifiers ?? []).Where(Language.IsValid);
        return new(
            sources.Select(source => source.localeIdentifier).FirstOrDefault(Locale.IsValid, "en-US"),
            languages.DefaultIfEmpty("en").Distinct().Select(identifier => new Language(identifier)));
    }

    /// <summary>The system's locale and languages.</summary>
    public static Json ReadFromNativePrefs() =>
        new() { localeIdentifier = SystemLocale.Current.Identifier, preferredLanguageIdentifiers = [.. SystemLocale.Current.Languages] };

    /// <summary>The override; an empty one if none is stored or it is damaged.</summary>
    public static Json ReadFromAppPrefs() =>
        Preferences.Has(AppPrefsKey) && PlainJson.TryRead<Json>(Preferences.GetText(AppPrefsKey), out var json)
            ? json
            : new() { localeIdentifier = "", preferredLanguageIdentifiers = [] };

    /// <summary>Stores an override, which counts from the next start on.</summary>
    public static void WriteToAppPrefs(Json json) => Preferences.SetText(AppPrefsKey, PlainJson.Write(json, indented: true));

    /// <summary>Forgets the override.</summary>
    public static void ClearAppPrefs() => Preferences.Delete(AppPrefsKey);

    /// <summary>What one source says.</summary>
    public struct Json
    {
        /// <summary>The locale.</summary>
        public string? localeIdentifier;

        /// <summary>The languages, best first.</summary>
        public string[]? preferredLanguageIdentifiers;
    }
}
