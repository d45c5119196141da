using VantoPlatform;

namespace VantoMixpanelBinding;

/// <summary>The two project tokens, which come from the settings, and the names of events that several modules track.</summary>
public static class MixpanelConstants
{
    /// <summary>The parents' button on the title was pressed.</summary>
    public const string EventForParentsClicksHomeScreenIcon = "For Parents - Clicked on Home Screen";

    /// <summary>Another app's icon on the title was pressed.</summary>
    public const string EventXPromoClicksHomeScreenIcon = "X-Promo - Clicks Home Screen Icon";

    /// <summary>Another app's icon on the title was shown.</summary>
    public const string EventXPromoImpressionIconOnHomeScreen = "X-Promo - Impression Icon on Home Screen";

    /// <summary>The token of the project for trials, a secret.</summary>
    public static string TokenDebug => ServiceSettings.Current.AnalyticsDevelopmentToken;

    /// <summary>The token of the real project, a secret.</summary>
    public static string TokenRelease => ServiceSettings.Current.AnalyticsProductionToken;
}
