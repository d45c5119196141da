namespace VantoLocalization;

/// <summary>Keeps the fonts of all texts in step with the language that the texts come in.</summary>
public static class LocaleFonts
{
    /// <summary>The start-up hook; the fonts load on another thread while the first scene shows.</summary>
    public static void FollowLocale()
    {
        Use(Locale.Current);
        Locale.OnLocaleDidChange += static (_, locale) => Use(locale);
    }

    private static void Use(Locale locale)
    {
        var translated = locale.PreferredLanguages.Select(language => language.Identifier)
            .Intersect(Language.DefaultLanguages.Select(language => language.Identifier));
        SystemFonts.Language = translated.FirstOrDefault("en");
        SystemFonts.WarmUp();
    }
}
