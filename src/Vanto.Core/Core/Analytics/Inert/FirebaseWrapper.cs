namespace VantoMixpanelBinding;

/// <summary>The place of a second analytics service, which this build does not have: nothing is ever sent.</summary>
public static class FirebaseWrapper
{
    private static readonly PerRun<bool> s_IsFirebaseReady = new();
    private static readonly PerRun<Queue<(string EventName, FirebaseEvent Event)>> s_FirebaseEvents = new(() => []);

    /// <summary>Whether the service has said that it is ready.</summary>
    public static ref bool IsFirebaseReady => ref s_IsFirebaseReady.Value;

    /// <summary>The events that wait for that.</summary>
    public static Queue<(string EventName, FirebaseEvent Event)> FirebaseEvents => s_FirebaseEvents.Value;

    /// <summary>Drops the events that wait.</summary>
    public static void SendAllQueuedEvents() => FirebaseEvents.Clear();

    /// <summary>Does nothing.</summary>
    public static void Initialize() { }

    /// <summary>Does nothing.</summary>
    public static void SendEvent(string eventName, FirebaseEvent firebaseEvent) { }

    /// <summary>Does nothing.</summary>
    public static void LogEvent(string eventName, FirebaseEvent firebaseEvent) { }

    /// <summary>Does nothing.</summary>
    public static void EnableAnalyticCollection() { }

    /// <summary>Does nothing.</summary>
    public static void DisableAnalyticCollection() { }
}
