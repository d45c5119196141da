/*
 * Drops the reminders it is given and only logs the request for leave; the list in
 * NotificationService is kept regardless.
 */
namespace VantoNotifications;

/// <summary>Shows no reminder.</summary>
public sealed class NotificationUtilMockPlatform : INotificationUtilPlatform
{
    public void RequestAuthorizationWithOptions() => Log.Info("Request Authorization With Options - Mock Platform");

    public void ScheduleNotification(VantoNotification notification) { }

    public void CancelNotification(VantoNotification notification) { }
}
