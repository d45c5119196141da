using VantoCore.Analytics;

namespace VantoApp.Analytics;

/// <summary>Writes events to the log and nowhere else: nothing about a child's play leaves the device.</summary>
public sealed class LoggingAnalyticsTracker : IAnalyticsTracker
{
    public void TrackEvent(string eventName, Dictionary<string, object?> eventInfo) =>
        Write($"{eventName} {{{string.Join(", ", eventInfo.Select(entry => $"{entry.Key}: {entry.Value}"))}}}");

    public void TimeEvent(string eventName) => Write($"{eventName} begins");

    public void SetProperty(string propertyName, object? propertyValue) => Write($"{propertyName} = {propertyValue}");

    private static void Write(string text) => Log.Info($"[Analytics] {text}", DebugContext.VantoApp);
}
