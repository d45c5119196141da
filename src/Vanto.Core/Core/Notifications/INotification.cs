namespace VantoNotifications;

/// <summary>The definition of a reminder.</summary>
/// <typeparam name="T">What decides whether it is due.</typeparam>
public interface INotification<in T>
{
    /// <summary>Whether the reminder should fire for a value.</summary>
    bool OnFireNotificationCheck(T arg);

    /// <summary>The reminder.</summary>
    VantoNotification GetNotification();

    /// <summary>Its id.</summary>
    string GetUniqueID();
}
