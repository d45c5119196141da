namespace VantoLocalization;

/// <summary>The languages that a look-up tries.</summary>
/// <remarks>Pass a <see cref="Locale"/>, one <see cref="Language"/>, or nothing for the current locale.</remarks>
public readonly struct LanguageChoice
{
    private readonly IReadOnlyList<Language>? m_Languages;

    private LanguageChoice(IReadOnlyList<Language> languages) => m_Languages = languages;

    internal IReadOnlyList<Language> Languages => m_Languages ?? Locale.Current.PreferredLanguages;

    /// <summary>Chooses the preferred languages of a locale.</summary>
    public static implicit operator LanguageChoice(Locale locale) => new(locale.PreferredLanguages);

    /// <summary>Chooses one language alone, without any to fall back on.</summary>
    public static implicit operator LanguageChoice(Language language) => new([language]);
}
