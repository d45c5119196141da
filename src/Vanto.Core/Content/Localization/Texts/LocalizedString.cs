using System.Globalization;

namespace VantoLocalization;

/// <summary>One entry of a string table: a text, or one text for each plural form. The default value stands for "not found".</summary>
public readonly struct LocalizedString(string? key, string?[]? values)
{
    private static readonly PerRun<bool> s_LocalizeToKeys = new();
    private static readonly PerRun<Dictionary<string, PluralizationRule>> s_Rules = new(() => []);
    private static readonly PerRun<Dictionary<string, int>> s_PluralCounts = new(() => []);
    private static readonly PerRun<Dictionary<string, PluralizationEmptyOrNotApplicableRule>> s_FillRules = new(() => []);

    private static readonly (string[] Prefixes, PluralizationRule Rule)[] s_DefaultRules =
    [
        (["zh", "ja", "ko", "th", "tr"], _ => 0),
        (["en", "da", "de", "nl", "no", "se", "fi", "it", "es", "pt-PT"], OneOrOther),
        (["fr", "pt-BR"], count => CountEquals(count, 0, 1) ? 0 : 1),
        (["ru"], count =>
            CountEndsWith(count, 1) && !CountEquals(count, 11) ? 0
            : CountEndsWith(count, 2, 3, 4) && !CountEquals(count, 12, 13, 14) ? 1
            : 2),
    ];

    /// <summary>Makes the entry that a file holds.</summary>
    public LocalizedString(Json json) : this(json.key, json.values) { }

    /// <summary>Set by the developer tool that captures views for translators; look-ups do not heed it.</summary>
    public static ref bool LocalizeToKeys => ref s_LocalizeToKeys.Value;

    /// <summary>What the entry is looked up by.</summary>
    public string? Key => key;

    /// <summary>The text, or its plural forms in the order of the language's rule.</summary>
    public string?[]? Values => values;

    /// <summary>The plain text; null if it is missing or empty.</summary>
    public string? GetString() => ValueAt(0);

    /// <summary>The form that a rule picks for a count; null if it is missing or empty.</summary>
    public string? GetPluralString(int count, PluralizationRule? rule) => rule is null ? null : ValueAt(rule(count));

    /// <summary>The plural rule of exactly this identifier, which is its default one until another is set.</summary>
    public static PluralizationRule GetPluralizationRule(Language language) =>
        s_Rules.Value.GetValueOrDefault(language.Identifier)
        ?? (s_Rules.Value[language.Identifier] = GetDefaultPluralizationRule(language));

    /// <summary>Replaces the plural rule of exactly this identifier.</summary>
    public static void SetPluralizationRule(Language language, PluralizationRule rule) => s_Rules.Value[language.Identifier] = rule;

    /// <summary>The built-in plural rule of a language; for an unknown one, a warning and a rule that picks no form.</summary>
    public static PluralizationRule GetDefaultPluralizationRule(Language language)
    {
        foreach (var (prefixes, rule) in s_DefaultRules)
        {
            if (prefixes.Any(prefix => Begins(language, prefix))) return rule;
        }

        Log.Warning($"Could not get pluralization rule for language: {language.Identifier}");
        return _ => -1;
    }

    /// <summary>How many plural forms a translator has to give.</summary>
    public static int GetPluralCount(Language language) =>
        s_PluralCounts.Value.GetValueOrDefault(language.Identifier, GetDefaultPluralCount(language));

    /// <summary>Replaces the number of plural forms of exactly this identifier.</summary>
    public static void SetPluralCount(Language language, int value) => s_PluralCounts.Value[language.Identifier] = value;

    /// <summary>The built-in number of plural forms.</summary>
    public static int GetDefaultPluralCount(Language language) => Begins(language, "ru") ? 3 : 2;

    /// <summary>The rule for forms that a translator left open; by default, an empty or "N/A" form repeats the one before.</summary>
    public static PluralizationEmptyOrNotApplicableRule GetPluralizationEmptyOrNotApplicableRule(Language language) =>
        s_FillRules.Value.GetValueOrDefault(language.Identifier, RepeatFormBefore);

    /// <summary>Replaces the rule for open forms of exactly this identifier.</summary>
    public static void SetPluralizationEmptyOrNotApplicableRule(Language language, PluralizationEmptyOrNotApplicableRule rule) =>
        s_FillRules.Value[language.Identifier] = rule;

    /// <summary>Whether a count is one of some numbers, to a thousandth.</summary>
    public static bool CountEquals(float count, params ReadOnlySpan<int> values)
    {
        foreach (var value in values)
        {
            if (MathF.Abs(value - count) < 0.001f) return true;
        }

        return false;
    }

    /// <summary>Whether a count, written with up to seven digits, ends in one of some digits.</summary>
    public static bool CountEndsWith(float count, params ReadOnlySpan<int> values) =>
        count.ToString("G7", CultureInfo.InvariantCulture)[^1] is >= '0' and <= '9' and var digit && CountEquals(digit - '0', values);

    internal static int OneOrOther(float count) => CountEquals(count, 1) ? 0 : 1;

    private string? ValueAt(int index) => values?.ElementAtOrDefault(index) is [_, ..] text ? text : null;

    private static bool Begins(Language language, string prefix) => language.Identifier.StartsWith(prefix, StringComparison.Ordinal);

    private static string?[] RepeatFormBefore(string?[] values, int index)
    {
        if (index > 0 && values[index] is null or [] or ['N' or 'n', '/' or '\\', 'A' or 'a']) values[index] = values[index - 1];
        return values;
    }

    /// <summary>An entry as it stands in a file.</summary>
    public struct Json
    {
        /// <summary>For translators: the screen that shows the text.</summary>
        public string? reference;

        /// <summary>For translators: a hint.</summary>
        public string? comment;

        /// <summary>What the entry is looked up by.</summary>
        public string? key;

        /// <summary>For translators: whether the text depends on a number.</summary>
        public bool plural;

        /// <summary>The text, or its plural forms.</summary>
        public string?[]? values;
    }
}
