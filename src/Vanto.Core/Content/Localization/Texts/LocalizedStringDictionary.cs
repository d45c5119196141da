namespace VantoLocalization;

/// <summary>The entries of one table in one language, by key.</summary>
public sealed class LocalizedStringDictionary : Dictionary<string, LocalizedString>
{
    /// <summary>Takes all entries that have a key; of two with the same, the later one.</summary>
    public LocalizedStringDictionary(IEnumerable<LocalizedString> entries)
    {
        foreach (var entry in entries)
        {
            if (!string.IsNullOrEmpty(entry.Key)) this[entry.Key] = entry;
        }
    }

    /// <summary>Takes the entries of a file.</summary>
    public LocalizedStringDictionary(Json json) : this((json.localizedStrings ?? []).Select(entry => new LocalizedString(entry))) { }

    /// <summary>The file of one table in one language.</summary>
    public struct Json
    {
        /// <summary>All entries.</summary>
        public LocalizedString.Json[]? localizedStrings;
    }
}
