using System.Diagnostics.CodeAnalysis;
using System.Text.RegularExpressions;

namespace VantoLocalization;

/// <summary>An identifier like "zh-Hant-TW", taken apart into language, script and country.</summary>
public readonly partial record struct Data
{
    /// <summary>Takes an identifier apart.</summary>
    /// <exception cref="ArgumentException">It is empty or of another form.</exception>
    public Data(string? identifier)
    {
        if (string.IsNullOrEmpty(identifier)) throw new ArgumentNullException(nameof(identifier));
        if (Pattern().Match(identifier) is not { Success: true, Groups: var parts })
            throw new ArgumentException("Invalid format", nameof(identifier));

        (Identifier, LanguageCode) = (identifier, parts[1].Value);
        ScriptCode = parts[2].Success ? parts[2].Value : null;
        CountryCode = parts[3].Success ? parts[3].Value : null;
    }

    /// <summary>Joins parts, unchecked, of which only the language has to be there.</summary>
    public Data(string? languageCode, string? scriptCode, string? countryCode)
    {
        if (string.IsNullOrEmpty(languageCode)) throw new ArgumentNullException(nameof(languageCode));
        LanguageCode = languageCode;
        ScriptCode = scriptCode;
        CountryCode = countryCode;
        Identifier = string.Join('-', new[] { languageCode, scriptCode, countryCode }.Where(part => !string.IsNullOrEmpty(part)));
    }

    /// <summary>The whole identifier, as it was given.</summary>
    public string Identifier { get; }

    /// <summary>The language, like "zh".</summary>
    public string LanguageCode { get; }

    /// <summary>The script, like "Hant", if one is named.</summary>
    public string? ScriptCode { get; }

    /// <summary>The country, like "TW", if one is named.</summary>
    public string? CountryCode { get; }

    /// <summary>Whether an identifier can be taken apart.</summary>
    public static bool IsValid([NotNullWhen(true)] string? identifier) => identifier is not null && Pattern().IsMatch(identifier);

    /// <summary>Whether parts can be joined.</summary>
    public static bool IsValid(string? languageCode, string? scriptCode, string? countryCode) => !string.IsNullOrEmpty(languageCode);

    /// <summary>The identifier without its country; null if it has none, since one script cannot stand in for another.</summary>
    public static string? GetParentIdentifier(string? identifier) =>
        new Data(identifier) is { CountryCode: not null } data ? new Data(data.LanguageCode, data.ScriptCode, null).Identifier : null;

    [GeneratedRegex(@"^([a-z]{2,3})\W?([A-Z][a-z]{2,})?\W?([A-Z]{2})?$")]
    private static partial Regex Pattern();
}
