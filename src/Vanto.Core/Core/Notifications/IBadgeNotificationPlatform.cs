using VantoCore.Analytics;

namespace VantoNotifications;

/// <summary>How one system shows a number on the app's icon.</summary>
public interface IBadgeNotificationPlatform : IAnalyticsEventInfoDecorator
{
    /// <summary>Asks for leave to show one.</summary>
    void RegisterForBadgeNotifications();

    /// <summary>Has a number shown from a date on.</summary>
    void ScheduleBadgeNotification(int number, DateTime date);

    /// <summary>For the host to call when the app pauses or resumes.</summary>
    void ApplicationPaused(bool isPaused);

    /// <summary>For the host to call when the app ends.</summary>
    void ApplicationEnding();
}
