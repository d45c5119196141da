/*
 * Covers the way from an identifier to the list of languages in which the game looks for texts.
 * Identifiers are split into parts, a locale widens its languages by parents and English, and
 * Locale.Current combines a stored override with the system's locale. The helper LanguagesOf
 * flattens the list, so that its order is compared too.
 */
using VantoLocalization;

namespace Tests.Localization;

public sealed class LocaleTests : GameTest
{
    /// <summary>
    /// A null in the second column means that IsValid and the constructor must both refuse. An
    /// absent part stays as an empty place between the bars, so enUS gives en||US.
    /// </summary>
    [Theory]
    [InlineData("zh-Hant-TW", "zh|Hant|TW")]
    [InlineData("enUS", "en||US")]
    [InlineData("en-", "en||")]
    [InlineData("en_US", null)]
    [InlineData("english", null)]
    [InlineData("", null)]
    public void An_identifier_is_taken_apart_or_refused(string identifier, string? parts)
    {
        Assert.Equal(parts is not null, Language.IsValid(identifier));
        if (parts is null)
        {
            Assert.ThrowsAny<ArgumentException>(() => new Language(identifier));
            return;
        }

        var language = new Language(identifier);
        Assert.Equal((identifier, parts), (language.Identifier, $"{language.LanguageCode}|{language.ScriptCode}|{language.CountryCode}"));
    }

    /// <summary>
    /// An empty list falls back on the identifier itself. Otherwise the identifier adds nothing,
    /// and a parent follows its child directly unless it is listed later: with ja and fr after
    /// fr-CA, fr keeps its own place.
    /// </summary>
    [Theory]
    [InlineData("zh-Hant-TW", "", "zh-Hant-TW zh-Hant en")]
    [InlineData("de-DE", "fr-CA en-GB ja", "fr-CA fr en-GB en ja")]
    [InlineData("de-DE", "fr-CA ja fr fr-CA", "fr-CA ja fr en")]
    public void Preferred_languages_get_their_parents_and_english_once(string identifier, string given, string preferred)
    {
        var locale = new Locale(identifier, given.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => new Language(name)));

        Assert.Equal(preferred, LanguagesOf(locale));
    }

    /// <summary>
    /// Identifier and languages fall back separately. A stored fr-CA with an empty list still takes
    /// the system's en-US and fr, while a stored "?" yields to de but keeps ja, the one readable
    /// language of its list.
    /// </summary>
    [Theory]
    [InlineData(null, "de-AT", "de-AT: de-AT de fr en")]
    [InlineData("""{"localeIdentifier":"fr-CA","preferredLanguageIdentifiers":[]}""", "en-US", "fr-CA: en-US en fr")]
    [InlineData("""{"localeIdentifier":"?","preferredLanguageIdentifiers":["ja",7,"x_y"]}""", "de", "de: ja de fr en")]
    [InlineData("{damaged", "", "en-US: fr en")]
    public void The_override_comes_before_the_system_and_bad_data_is_passed_over(string? stored, string system, string expected)
    {
        SystemLocale.Current = new(system, system, "fr");
        if (stored is not null) Preferences.SetText("VantoLocalization.LocaleProvider", stored);

        Assert.Equal(expected, $"{Locale.Current.Identifier}: {LanguagesOf(Locale.Current)}");
    }

    [Fact]
    public void The_current_locale_is_kept_until_it_is_set_to_one_that_is_not_its_copy()
    {
        var (first, changes) = (Locale.Current, new List<(Locale, Locale)>());
        Locale.OnLocaleDidChange += (previous, current) => changes.Add((previous, current));

        LocaleProvider.WriteToAppPrefs(new() { localeIdentifier = "ja" });
        Locale.Current = Locale.Current;
        Assert.Empty(changes);
        Locale.Current = new("en", null, "US");

        Assert.Equal([(first, Locale.Current)], changes);
        // The stored override still says ja, so setting Current does not write it, just as writing
        // it did not change Current.
        Assert.Equal(("en-US", "ja"), (Locale.Current.Identifier, LocaleProvider.GetLocale().Identifier));
    }

    private static string LanguagesOf(Locale locale) => string.Join(' ', locale.PreferredLanguages.Select(language => language.Identifier));
}
