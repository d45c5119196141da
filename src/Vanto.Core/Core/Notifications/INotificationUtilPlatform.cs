namespace VantoNotifications;

/// <summary>How one system shows reminders.</summary>
public interface INotificationUtilPlatform
{
    /// <summary>Asks for leave to show them.</summary>
    void RequestAuthorizationWithOptions();

    /// <summary>Has one shown at its time.</summary>
    void ScheduleNotification(VantoNotification notification);

    /// <summary>Takes one back.</summary>
    void CancelNotification(VantoNotification notification);
}
