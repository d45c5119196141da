namespace VantoLocalization;

/// <summary>One entry of a string table: a text, or one text for each plural form. The default value stands for "not found".</summary>
public readonly partial struct LocalizedString(string? key, string?[]? values)
{
    private static readonly PerRun<bool> s_LocalizeToKeys = new();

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

    private string? ValueAt(int index) => values?.ElementAtOrDefault(index) is [_, ..] text ? text : null;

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
