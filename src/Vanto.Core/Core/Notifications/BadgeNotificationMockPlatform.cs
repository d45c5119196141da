/*
 * Meets the badge contract without effect, so BadgeNotification can forward every call without
 * asking whether the system has badges.
 */
namespace VantoNotifications;

/// <summary>Shows no number.</summary>
public sealed class BadgeNotificationMockPlatform : IBadgeNotificationPlatform
{
    /// <summary>Says so in the log.</summary>
    public BadgeNotificationMockPlatform() => Log.Info("Badge Notification - Mock Platform");

    public int DecorateEventInfoPriority => 0;

    /// <summary>
    /// Returns the very dictionary it was given, with nothing added, so the caller's event goes on
    /// unchanged.
    /// </summary>
    public Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo) => eventInfo;

    public void RegisterForBadgeNotifications() { }

    public void ScheduleBadgeNotification(int number, DateTime date) { }

    public void ApplicationPaused(bool isPaused) { }

    public void ApplicationEnding() { }
}
