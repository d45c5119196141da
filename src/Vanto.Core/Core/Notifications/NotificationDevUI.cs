namespace VantoNotifications;

/// <summary>The place for a developers' page about reminders.</summary>
public sealed class NotificationDevUI : Component;
