namespace Chumlo;

/// <summary>Dresses a scene for the season, once, as it starts.</summary>
public sealed class ChooseSeasonalBackground : Component
{
    private const string OldThemeKey = "appTheme";

    /// <summary>What belongs to which season; an object may belong to several.</summary>
    [Authored] public List<SeasonObjectPair> SeasonObjectPairs = [];

    /// <summary>The season that was chosen.</summary>
    public Seasons Season { get; private set; }

    /// <summary>Carries a theme that an older version stored over to the descriptor's own key.</summary>
    public static void UpdateAppPrefs()
    {
        if (!ContentInfoProxy.AppThemeIsSupported || !Preferences.Has(OldThemeKey)) return;
        var theme = Preferences.GetText(OldThemeKey) switch
        {
            "default" => ContentInfoProxy.AppTheme_Default,
            "original" => ContentInfoProxy.AppTheme_Original,
            "chinesenewyear" => ContentInfoProxy.AppTheme_ChineseNewYear,
            "easter" => ContentInfoProxy.AppTheme_Easter,
            _ => null,
        };
        Preferences.Delete(OldThemeKey);
        if (theme is not null && ContentInfoProxy.AppPref_Key_AppTheme is { } key) Preferences.SetText(key, theme);
    }

    /// <summary>Asks the descriptor which season it is.</summary>
    public void SetSeason() => Season =
        !ContentInfoProxy.AppThemeIsSupported ? Seasons.Normal
        : ContentInfoProxy.IsChineseNewYear ? Seasons.ChineseNewYear
        : ContentInfoProxy.IsEaster ? Seasons.Easter
        : Seasons.Normal;

    protected override void OnFirstFrame()
    {
        SetSeason();
        foreach (var pair in SeasonObjectPairs) pair.Disable();
        foreach (var pair in SeasonObjectPairs.Where(pair => pair.Season == Season)) pair.Enable();
    }
}
