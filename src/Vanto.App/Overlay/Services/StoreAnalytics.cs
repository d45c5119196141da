using VantoCore.Analytics;

namespace VantoStore;

/// <summary>The overlay's way to the analytics service, and the names of its events.</summary>
public static class StoreAnalytics
{
    /// <summary>A parental gate was passed or left.</summary>
    public const string ParentalLockResult = "Store Parental Lock Result";

    /// <summary>The update prompt was answered.</summary>
    public const string AppUpdateResult = "Store App Update Result";

    /// <summary>The share prompt was answered.</summary>
    public const string SocialShareResult = "Store Social Share Result";

    /// <summary>The title view is about to open.</summary>
    public const string TitleScreenImpression = "Not First Title Screen Impression";

    /// <summary>Continue or Privacy Policy was tapped on the title view.</summary>
    public const string TitleScreenResult = "Not First Title Screen Result";

    /// <summary>The page for parents is opened.</summary>
    public const string ForParentsOpened = VantoMixpanelBinding.MixpanelConstants.EventForParentsClicksHomeScreenIcon;

    /// <summary>The privacy policy is opened.</summary>
    public const string PrivacyPolicyOpened = "Title Open Privacy Policy Link";

    /// <summary>Reports an event with its properties.</summary>
    public static void TrackEvent(string eventName, Dictionary<string, object?>? eventInfo = null) =>
        AnalyticsService.TrackEvent(eventName, eventInfo);

    /// <summary>Sets a lasting property.</summary>
    public static void SetProperty(string propertyName, object? propertyValue) => AnalyticsService.SetProperty(propertyName, propertyValue);

    /// <summary>Starts timing the event of a name.</summary>
    public static void TimeEvent(string eventName) => AnalyticsService.TimeEvent(eventName);
}
