namespace VantoLocalization;

/// <summary>Which string tables the game registers when it starts, and how it treats plurals.</summary>
public sealed class LocalizationSettings : Asset
{
    /// <summary>Where the game's settings lie among the packaged resources.</summary>
    internal const string ResourcePath = "VantoLocalization/LocalizationSettings";

    private static readonly PerRun<LocalizationSettings> s_Instance = new(() =>
        Packaged.Load<LocalizationSettings>(ResourcePath)
        ?? Packaged.Load<LocalizationSettings>("VantoLocalization/DefaultLocalizationSettings")
        ?? new());

    [Authored] internal List<LocalizedStringReference?>? m_LocalizedStringReferences;
    [Authored] internal bool m_AllowPluralizationForNonPluralizedLanguages;

    /// <summary>The game's settings, else the packaged defaults, else empty ones.</summary>
    public static LocalizationSettings Instance => s_Instance.Value;

    /// <summary>The tables, in the order in which they are asked.</summary>
    public List<LocalizedStringReference?>? LocalizedStringReferences
    {
        get => m_LocalizedStringReferences;
        set => m_LocalizedStringReferences = value;
    }

    /// <summary>Whether Japanese and Chinese texts have a form for 1 and another for all other counts.</summary>
    public bool AllowPluralizationForNonPluralizedLanguages => m_AllowPluralizationForNonPluralizedLanguages;
}
