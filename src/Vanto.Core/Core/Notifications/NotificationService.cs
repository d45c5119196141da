using VantoCore;
using VantoCore.Analytics;

namespace VantoNotifications;

/// <summary>Keeps the list of reminders that are still to come, and tells analytics which one has opened the app.</summary>
public sealed class NotificationService : AppSingleton<NotificationService>, IAnalyticsEventInfoDecorator
{
    private const string DefaultPrefix = "Orbly";

    private VantoNotificationData? m_CurrentScheduledNotifications;
    private string? m_AnalyticsEventName;

    /// <summary>For the app to follow a reminder's link.</summary>
    public Action<string>? HandleDeepLinkAction { get; set; }

    /// <summary>The preference that holds the list.</summary>
    public string PlayerPrefsKey { get; private set; } = KeyOf(DefaultPrefix);

    /// <summary>The reminder that has opened the app, as the platform tells, until that is reported.</summary>
    public VantoNotification? LastFiredNotification { get; set; }

    public int DecorateEventInfoPriority => 0;

    private VantoNotificationData Current => m_CurrentScheduledNotifications ??= LoadStoredNotificationsList();

    /// <summary>Reads and tidies the list, asks for leave to show reminders, and names the event that reports their campaigns.</summary>
    public void InitializeService(string playerPrefsPrefix = DefaultPrefix, string analyticsEvent = "App Exit")
    {
        // A list that was read before the key was known would be saved over the right one.
        if (PlayerPrefsKey != KeyOf(playerPrefsPrefix)) m_CurrentScheduledNotifications = null;
        PlayerPrefsKey = KeyOf(playerPrefsPrefix);
        m_AnalyticsEventName = analyticsEvent;
        AnalyticsService.RegisterEventInfoDecorator(this);
        NotificationUtil.RequestAuthorizationWithOptions();
        PerformNotificationsCheck();
    }

    /// <summary>The list itself.</summary>
    public List<VantoNotification> GetCurrentListOfVantoNotifications() => Current.notifications;

    /// <summary>Stores a reminder and hands it to the platform, unless its time has passed or its id is taken.</summary>
    public void ScheduleNotification(VantoNotification notification)
    {
        if (notification.IsPast || Current.notifications.Exists(other => other.ID == notification.ID)) return;
        AddNotificationToStorage(notification);
        NotificationUtil.ScheduleNotification(notification);
    }

    /// <summary>Takes a reminder back and tells whether it was listed. The next check saves the list.</summary>
    public bool RemoveAndCancelNotification(VantoNotification notification)
    {
        var wasListed = Current.notifications.Remove(notification);
        NotificationUtil.CancelNotification(notification);
        return wasListed;
    }

    /// <summary>Drops the reminders whose time has passed, and saves the list.</summary>
    public void PerformNotificationsCheck()
    {
        CleanupOldVantoNotifcations();
        SaveNotificationsToStorage(Current);
    }

    /// <summary>Takes back the reminders whose time has passed, last first.</summary>
    public void CleanupOldVantoNotifcations()
    {
        foreach (var past in Current.notifications.Where(notification => notification.IsPast).Reverse()) RemoveAndCancelNotification(past);
    }

    /// <summary>The stored list; an empty one if there is none or it cannot be read.</summary>
    public VantoNotificationData LoadStoredNotificationsList() =>
        PlainJson.TryRead<VantoNotificationData>(Preferences.GetText(PlayerPrefsKey), out var data) ? data : new();

    /// <summary>Appends a reminder to the list, and saves that.</summary>
    public void AddNotificationToStorage(VantoNotification notification)
    {
        Current.notifications.Add(notification);
        SaveNotificationsToStorage(Current);
    }

    /// <summary>Saves a list at once.</summary>
    public void SaveNotificationsToStorage(VantoNotificationData data)
    {
        Preferences.SetText(PlayerPrefsKey, PlainJson.Write(data));
        Preferences.Save();
    }

    public Dictionary<string, object?> DecorateEventInfo(string eventName, Dictionary<string, object?> eventInfo)
    {
        if (eventName != m_AnalyticsEventName || LastFiredNotification is not { } fired) return eventInfo;
        eventInfo["Notification Campaign"] = fired.ID;
        if (fired.GetExtraData()?.GetValueOrDefault("Action") is { } action) eventInfo["Notification Action"] = action;
        LastFiredNotification = null;
        return eventInfo;
    }

    /// <summary>Does nothing: no platform of this build tells what it has shown.</summary>
    public void HandleDeliveredNotifications() { }

    /// <summary>Does nothing: no platform of this build tells what it holds.</summary>
    public void CompareLocalNotificationsToPhoneNotifications() { }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsInstance) Object.Name = "[ Notification Service - Singleton ]";
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused) PerformNotificationsCheck();
    }

    private static string KeyOf(string prefix) => $"{prefix}.Notifications.NotificationService";
}
