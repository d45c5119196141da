/*
 * Checks which plural form a count selects in each language and how gaps in a list of forms are
 * filled. FormsOf runs a language's rule over all of s_Counts and joins the results, so each digit
 * of an expected string belongs to the count at the same position: in Russian 21 gives 0 and 22
 * gives 1.
 */
using VantoLocalization;

namespace Tests.Localization;

public sealed class PluralTests : GameTest
{
    private static readonly int[] s_Counts = [0, 1, 2, 5, 11, 12, 21, 22, 111, 112];

    [Theory]
    [InlineData("de-CH", "1011111111")]
    [InlineData("pt-BR", "0011111111")]
    [InlineData("ru", "2012220101")]
    [InlineData("ja", "0000000000")]
    public void Each_language_picks_its_forms(string language, string forms) => Assert.Equal(forms, FormsOf(language));

    /// <summary>
    /// The settings must be in the packaged content before Initialize reads them. Only zh-Hant
    /// gains a second form; ja-JP keeps one.
    /// </summary>
    [Fact]
    public void The_settings_give_two_forms_to_exactly_the_identifiers_of_the_tables()
    {
        var settings = new LocalizationSettings { m_AllowPluralizationForNonPluralizedLanguages = true };
        MemoryContent.Packaged.Add("VantoLocalization/DefaultLocalizationSettings", settings);

        PluralizationRulesUtil.Initialize();

        Assert.Equal(("1011111111", "0000000000"), (FormsOf("zh-Hant"), FormsOf("ja-JP")));
    }

    /// <summary>
    /// The rule is asked for once per count, ten times in all, yet one warning is left.
    /// </summary>
    [Fact]
    public void A_language_without_a_rule_warns_once_and_has_no_plural_texts()
    {
        var entry = new LocalizedString("toys", ["um", "muitos"]);

        Assert.All(s_Counts, count => Assert.Null(entry.GetPluralString(count, LocalizedString.GetPluralizationRule(new("pt")))));

        Assert.Equal(["Could not get pluralization rule for language: pt"], TakeWarnings());
    }

    /// <summary>
    /// Index 2 takes "a" from index 1. Index 3 takes the "N/A" before it as it stands, without
    /// searching further back, and index 0 has nothing to copy.
    /// </summary>
    [Theory]
    [InlineData(0, "|a|N/A|")]
    [InlineData(1, "|a|N/A|")]
    [InlineData(2, "|a|a|")]
    [InlineData(3, "|a|N/A|N/A")]
    public void An_open_form_repeats_the_one_before(int index, string filled)
    {
        var fill = LocalizedString.GetPluralizationEmptyOrNotApplicableRule(new("ru"));

        Assert.Equal(filled, string.Join('|', fill(["", "a", "N/A", ""], index)));
    }

    private static string FormsOf(string language) =>
        string.Concat(s_Counts.Select(count => LocalizedString.GetPluralizationRule(new(language))(count)));
}
