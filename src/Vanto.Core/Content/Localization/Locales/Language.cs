namespace VantoLocalization;

/// <summary>A language that texts and pictures can come in.</summary>
public readonly record struct Language
{
    private readonly Data m_Data;

    /// <inheritdoc cref="Data(string?)"/>
    public Language(string? identifier) => m_Data = new(identifier);

    /// <inheritdoc cref="Data(string?, string?, string?)"/>
    public Language(string? languageCode, string? scriptCode, string? countryCode) => m_Data = new(languageCode, scriptCode, countryCode);

    /// <summary>The nine languages that the game is translated into.</summary>
    public static IReadOnlyList<Language> DefaultLanguages { get; } =
        [new("de"), new("en"), new("fr"), new("ja"), new("ru"), new("zh-Hans"), new("zh-Hant"), new("es"), new("pt-BR")];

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
