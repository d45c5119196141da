namespace VantoNotifications;

/// <summary>Hands the number on the app's icon to the platform, which in this build shows none.</summary>
public static class BadgeNotification
{
    private static readonly PerRun<IBadgeNotificationPlatform> s_Platform = new(() => new BadgeNotificationMockPlatform());
    private static readonly PerRun<string?> s_EventAppExit = new();

    /// <summary>The event that reports on the badge.</summary>
    public static ref string? EventAppExit => ref s_EventAppExit.Value;

    /// <summary>The platform's rank among the decorators of events.</summary>
    public static int DecorateEventInfoPriority => s_Platform.Value.DecorateEventInfoPriority;

    /// <summary>Lets the platform add to the properties of that event; others pass as they are.</summary>
    public static Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo)
    {
        if (EventAppExit == "")
        {
            Log.Warning(
                "[Badge Notification] Unable to track Analytic event AppExit because BadgeNotification.EventAppExit was never set.");
        }

        return eventName == EventAppExit ? s_Platform.Value.DecorateEventInfo(eventName, eventInfo) : eventInfo;
    }

    /// <inheritdoc cref="IBadgeNotificationPlatform.RegisterForBadgeNotifications"/>
    public static void RegisterForBadgeNotifications() => s_Platform.Value.RegisterForBadgeNotifications();

    /// <inheritdoc cref="IBadgeNotificationPlatform.ScheduleBadgeNotification"/>
    public static void ScheduleBadgeNotification(int number, DateTime date) => s_Platform.Value.ScheduleBadgeNotification(number, date);

    /// <inheritdoc cref="IBadgeNotificationPlatform.ApplicationPaused"/>
    public static void ApplicationPaused(bool isPaused) => s_Platform.Value.ApplicationPaused(isPaused);

    /// <inheritdoc cref="IBadgeNotificationPlatform.ApplicationEnding"/>
    public static void ApplicationEnding() => s_Platform.Value.ApplicationEnding();
}
