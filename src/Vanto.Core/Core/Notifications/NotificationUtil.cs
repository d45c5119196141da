/*
 * Passes the calls of NotificationService on to one mock platform, and stops a null reminder
 * before it gets there. It keeps no list and compares no times, since the service does both before
 * it schedules.
 */
namespace VantoNotifications;

/// <summary>Hands reminders to the platform, which in this build shows none.</summary>
public static class NotificationUtil
{
    /// <summary>
    /// Lives as long as the process, not per run as in BadgeNotification; that works because the
    /// mock holds no state.
    /// </summary>
    private static readonly NotificationUtilMockPlatform s_Platform = new();

    /// <inheritdoc cref="INotificationUtilPlatform.RequestAuthorizationWithOptions"/>
    public static void RequestAuthorizationWithOptions() => s_Platform.RequestAuthorizationWithOptions();

    /// <inheritdoc cref="INotificationUtilPlatform.ScheduleNotification"/>
    public static void ScheduleNotification(VantoNotification? notification)
    {
        if (notification is null) Log.Warning("NotificationUtil.ScheduleNotification: notification = NULL");
        else s_Platform.ScheduleNotification(notification);
    }

    /// <inheritdoc cref="INotificationUtilPlatform.CancelNotification"/>
    public static void CancelNotification(VantoNotification? notification)
    {
        if (notification is null) Log.Warning("NotificationUtil.CancelNotification: notification = NULL");
        else s_Platform.CancelNotification(notification);
    }
}
