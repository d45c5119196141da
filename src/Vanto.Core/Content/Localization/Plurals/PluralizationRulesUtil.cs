namespace VantoLocalization;

/// <summary>Lets Japanese and Chinese texts tell one from many, although their grammar does not.</summary>
public static class PluralizationRulesUtil
{
    /// <summary>Start-up hook: switches the two forms on if the localization settings ask for it.</summary>
    public static void Initialize()
    {
        if (LocalizationSettings.Instance.AllowPluralizationForNonPluralizedLanguages) EnablePluralizationForNonPluralizedLanguages();
    }

    /// <summary>Gives "ja", "zh-Hans" and "zh-Hant" one form for 1 and another for all other counts.</summary>
    public static void EnablePluralizationForNonPluralizedLanguages()
    {
        Log.Info("[VantoLocalization.Pluralization] Enabling pluralization for non-pluralized languages.");
        foreach (var identifier in (string[])["ja", "zh-Hans", "zh-Hant"])
            LocalizedString.SetPluralizationRule(new(identifier), LocalizedString.OneOrOther);
    }
}
