namespace VantoNotifications;

/// <summary>The stored list of reminders.</summary>
public sealed class VantoNotificationData
{
    /// <summary>The reminders, in the order of their scheduling.</summary>
    public List<VantoNotification> notifications = [];
}
