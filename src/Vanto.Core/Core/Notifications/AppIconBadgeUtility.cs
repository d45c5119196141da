namespace VantoNotifications;

/// <summary>What a platform with badges would count about them. This build only holds the values.</summary>
public static class AppIconBadgeUtility
{
    private static readonly PerRun<(int Days, bool WasShown, int Times, Action? Register, Action? DidRegister)> s_State = new();

    /// <summary>The days since a badge was shown.</summary>
    public static ref int ElapsedDaysSinceBadgeShown => ref s_State.Value.Days;

    /// <summary>Whether one was.</summary>
    public static ref bool WasBadgeShown => ref s_State.Value.WasShown;

    /// <summary>How often.</summary>
    public static ref int NumberOfTimesBadgeShown => ref s_State.Value.Times;

    /// <summary>Asks for leave to show badges.</summary>
    public static ref Action? RegisterBadgeNotificationAction => ref s_State.Value.Register;

    /// <summary>Runs when that is given.</summary>
    public static ref Action? DidRegisterForBadgeNotificationAction => ref s_State.Value.DidRegister;

    /// <summary>Does nothing.</summary>
    public static void ScheduleBadgeNotification(int number, DateTime date) { }

    /// <summary>Does nothing.</summary>
    public static void CacheEventInfoIfBadgeWasShown() { }

    /// <summary>Does nothing.</summary>
    public static void ResetBadgeCounters() { }

    /// <summary>Does nothing.</summary>
    public static void CancelAllScheduledBadgeNotifications() { }

    /// <summary>Does nothing.</summary>
    public static void ApplicationPaused(bool isPaused) { }
}
