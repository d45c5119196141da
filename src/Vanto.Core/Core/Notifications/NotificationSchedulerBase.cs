namespace VantoNotifications;

/// <summary>Owns some definitions of reminders, and knows which of them are scheduled.</summary>
/// <typeparam name="T">What decides whether one is due.</typeparam>
public abstract class NotificationSchedulerBase<T> : Component
{
    /// <summary>The definitions.</summary>
    public List<INotification<T>> Notifications { get; } = [];

    /// <summary>The scheduled reminders that belong to them.</summary>
    public List<VantoNotification> ScheduledNotifications { get; } = [];

    /// <summary>Finds its own among the reminders that earlier runs have scheduled.</summary>
    public virtual void OnInitialize() => ScheduledNotifications.AddRange(
        NotificationService.Instance?.GetCurrentListOfVantoNotifications()
            .Where(scheduled => Notifications.Exists(own => own.GetUniqueID() == scheduled.ID)) ?? []);

    /// <summary>Takes them all back, last first.</summary>
    public void RemovePreviouslyScheduledNotifications()
    {
        foreach (var scheduled in Enumerable.Reverse(ScheduledNotifications))
            NotificationService.Instance?.RemoveAndCancelNotification(scheduled);
        ScheduledNotifications.Clear();
    }

    protected override void OnFirstFrame() => OnInitialize();
}
