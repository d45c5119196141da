/*
 * Exercises text lookup in single tables and through LocalizationUtil, which asks several tables
 * in turn. The French locale set in the constructor makes fr-FR, fr and en the preferred
 * languages, so most cases turn on when a French gap lets English answer. Table builds the tables
 * from a compact notation, and the log is compared because a fallback must be silent while a
 * failed lookup must warn.
 */
using VantoLocalization;
using static VantoApp.LocalizedAppName;

namespace Tests.Localization;

public sealed class StringTableTests : GameTest
{
    public StringTableTests() => Locale.Current = new("fr-FR");

    /// <summary>
    /// The later of two equal keys wins. An empty first form, a missing key and an unreadable file
    /// all count as no French text, so English answers. The tables know the key as plain "ball", so
    /// the [EXTERN]. prefix has to be dropped before the search.
    /// </summary>
    [Theory]
    [InlineData("ball=balle", "balle")]
    [InlineData("ball=balle ball=ballon", "ballon")]
    [InlineData("ball=|balles", "ball")]
    [InlineData("cup=tasse", "ball")]
    [InlineData("{broken", "ball")]
    public void The_first_preferred_language_with_a_text_answers_in_silence(string french, string text)
    {
        var table = Table("Toys", ("fr", french), ("en", "ball=ball"));

        Assert.Equal(text, table.GetString("[EXTERN].ball", "default"));
        Assert.Empty(TakeWarnings());
    }

    /// <summary>
    /// The locale de brings English along and finds "round". The language de stands alone, so the
    /// key itself comes back with a warning.
    /// </summary>
    [Fact]
    public void A_single_language_has_nothing_to_fall_back_on()
    {
        var table = Table("Toys", ("en", "ball=round"));

        Assert.Equal(("round", "ball"), (table.GetString("ball", new Locale("de")), table.GetString("ball", new Language("de"))));
        Assert.Equal(["Could not get string for key: ball"], TakeWarnings());
    }

    /// <summary>
    /// The count picks the form and the last argument fills the placeholder. French uses form 0 for
    /// 0, but its form for 2 is empty, so English answers by its own rule with form 1. Asked for
    /// French alone, the same gap leads to the default "{0}?" and a warning.
    /// </summary>
    [Fact]
    public void A_plural_form_follows_the_rule_of_the_language_that_answers()
    {
        LocalizationUtil.AddLocalizedStringReference(Table("Toys", ("fr", "toys={0}-jouet|"), ("en", "toys={0}-toy|{0}-toys")), 0);

        Assert.Equal("0-jouet", LocalizationUtil.GetPluralStringFormat("toys", "", 0, 0));
        Assert.Equal("2-toys", LocalizationUtil.GetPluralStringFormat("toys", "", 2, 2));
        Assert.Equal("0-toys", LocalizationUtil.GetPluralStringFormat("toys", "", 0, new Locale("en"), 0));
        Assert.Equal("2?", LocalizationUtil.GetPluralStringFormat("toys", "{0}?", 2, new Language("fr"), 2));
        Assert.Equal(["Could not get plural string for key: toys"], TakeWarnings());
    }

    /// <summary>
    /// The translation wants a second argument where one is given. The default text would fit, but
    /// it does not stand in for a translation that was found.
    /// </summary>
    [Fact]
    public void A_translation_with_a_broken_placeholder_is_an_error_for_the_caller() =>
        Assert.Throws<FormatException>(() => Table("Toys", ("fr", "hello=Salut-{1}")).GetStringFormat("hello", "Hello {0}", "Ann"));

    /// <summary>
    /// First knows "ball" only in English and still beats the French of Second, because tables are
    /// tried before languages. The null entry is skipped, the repeated one warns, and Project
    /// answers neither key although it has both in French.
    /// </summary>
    [Fact]
    public void The_first_table_that_has_a_key_answers_even_if_a_later_one_has_a_better_language()
    {
        var first = Table("First", ("en", "ball=first"));
        LocalizationUtil.AddLocalizedStringReference(Table("Project", ("fr", "ball=projet cup=projet")), 100);
        LocalizationSettings.Instance.LocalizedStringReferences = [null, first, first, Table("Second", ("fr", "ball=second cup=second"))];

        LocalizationUtil.Initialize();

        Assert.Equal(("first", "second"), (LocalizationUtil.GetString("ball", ""), LocalizationUtil.GetString("cup", "")));
        Assert.Equal(["[LocalizationUtil] First has already been loaded."], TakeWarnings());
    }

    /// <summary>
    /// A known app code gives its built-in name with a warning, while an unknown one gives an empty
    /// text and an error.
    /// </summary>
    [Fact]
    public void Without_any_table_the_defaults_stand_in()
    {
        Assert.Equal("Hello, Ann", LocalizationUtil.GetStringFormat("hello", "Hello, {0}", "Ann"));
        Assert.Equal("Cradlin Free", GetLocalizedAppNameByAppCode(AppCodes.CradlinFree));
        Assert.Equal("", GetLocalizedAppNameByAppCode("Unknown"));

        Assert.Equal(
            [
                "[LocalizationUtil] Could not get string for key: hello. No LocalizedStringReference loaded.",
                "Could not get string for key: CradlinFree.AppName.Text",
            ],
            TakeWarnings());
        Assert.Equal(["LocalizedAppName does not contain a translation for the appCode provided (Unknown)"], TakeErrors());
    }

    [Fact]
    public void A_text_that_was_found_before_costs_no_allocation()
    {
        LocalizationUtil.AddLocalizedStringReference(Table("Toys", ("en", "ball=ball")), 0);
        // This first call may allocate; only the second is measured. The lambda there is static
        // and captures nothing, so it adds no closure to the count.
        LocalizationUtil.GetString("ball", "");

        Assert.Equal(0, AllocatedBy(static () => LocalizationUtil.GetString("ball", "")));
    }

    /// <summary>A table from entries like "key=one|many other=text"; what begins with a brace is taken as the file itself.</summary>
    private static LocalizedStringReference Table(string name, params (string Language, string Entries)[] files)
    {
        // The resource path is name plus language, so tables within one test need different names.
        var table = new LocalizedStringReference { Name = name };
        table.SetEntries(
            [.. files.Select(file => (file.Language, TestContent.AddResource(name + file.Language, File(file.Entries)).Guid))]);
        return table;

        // A space parts entries, so the texts use hyphens instead. An empty string would fail here
        // at its first character.
        static TextData File(string entries) => new(entries[0] == '{'
            ? entries
            : PlainJson.Write(new LocalizedStringDictionary.Json { localizedStrings = [.. entries.Split(' ').Select(Entry)] }));

        // Empty forms survive the split: "toys={0}-jouet|" has two values, the second of them
        // empty.
        static LocalizedString.Json Entry(string entry) => new() { key = entry.Split('=')[0], values = entry.Split('=')[1].Split('|') };
    }
}
