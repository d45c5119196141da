using System.IO;
using VantoUtils;

namespace VantoMixpanelBinding;

/// <summary>Reports failures, and keeps one that could not be reported for the next start.</summary>
public abstract class AbstractMixpanelCrashReporter
{
    /// <summary>The event of a failure that ended the app.</summary>
    public const string MixpanelCrashEvent = "App Crashed";

    /// <summary>The event of a failure that was only logged.</summary>
    public const string MixpanelUnhandledExceptionEvent = "App Unhandled Exception";

    /// <summary>The properties of both events.</summary>
    public const string MixpanelExceptionType = "Exception Type", MixpanelExceptionMessage = "Exception Message",
        MixpanelExceptionStackTrace = "Exception StackTrace";

    /// <summary>The members of the kept record.</summary>
    public const string JsonKeyExceptionType = "type", JsonKeyExceptionMessage = "message", JsonKeyExceptionStackTrace = "stackTrace";

    /// <summary>The folder of the kept record, once tracking has started.</summary>
    public string PersistentDataPath { get; private set; } = "";

    /// <summary>The kept record.</summary>
    public string CrashLogFilePath => Path.Combine(PersistentDataPath, "exception.txt");

    /// <summary>Reports what the last run has left, and then begins to listen.</summary>
    public void StartTracker()
    {
        PersistentDataPath = AppFolders.Data;
        SendAndPurgePreviousLaunchCrashLog();
        InitializePlatformTracker();
    }

    /// <summary>Reports a failure that ends the app.</summary>
    public void TrackCrashEvent(string? exceptionType, string? exceptionMessage, string? stackTrace) =>
        Track(MixpanelCrashEvent, "Unhandled crash exception", exceptionType, exceptionMessage, stackTrace);

    /// <summary>Reports a failure that the app outlives.</summary>
    public void TrackUnhandledExceptionEvent(string? exceptionType, string? exceptionMessage, string? stackTrace) =>
        Track(MixpanelUnhandledExceptionEvent, "Unhandled exception", exceptionType, exceptionMessage, stackTrace);

    /// <summary>Keeps a failure for the next start, in place of any earlier one.</summary>
    public void SaveCrashLogForNextLaunch(string? exceptionType, string? exceptionMessage, string? stackTrace) =>
        SafeFile.WriteText(CrashLogFilePath, JsonConvert.SerializeObject(new Dictionary<string, string?>
        {
            [JsonKeyExceptionType] = exceptionType,
            [JsonKeyExceptionMessage] = exceptionMessage,
            [JsonKeyExceptionStackTrace] = stackTrace,
        }));

    /// <summary>Reports the kept failure, if there is one. It is deleted first, so that a damaged one is met only once.</summary>
    public void SendAndPurgePreviousLaunchCrashLog()
    {
        if (!File.Exists(CrashLogFilePath)) return;
        Guarded.Run(() =>
        {
            var text = File.ReadAllText(CrashLogFilePath);
            File.Delete(CrashLogFilePath);
            var record = JsonConvert.DeserializeObject<Dictionary<string, string?>>(text) ?? [];
            MixpanelUtil.TrackEvent(
                MixpanelCrashEvent,
                PropertiesOf(record[JsonKeyExceptionType], record[JsonKeyExceptionMessage], record[JsonKeyExceptionStackTrace]));
        });
    }

    /// <summary>Begins to listen for the platform's failures.</summary>
    public abstract void InitializePlatformTracker();

    private static Dictionary<string, object?> PropertiesOf(string? type, string? message, string? stackTrace) =>
        new() { [MixpanelExceptionType] = type, [MixpanelExceptionMessage] = message, [MixpanelExceptionStackTrace] = stackTrace };

    private static void Track(string eventName, string what, string? type, string? message, string? stackTrace)
    {
        Log.Info($"[MixpanelCrashReporter] - {what} occured.\nName: {type}\nMessage: {message}\nStackTrace: {stackTrace}");
        MixpanelUtil.TrackEvent(eventName, PropertiesOf(type, message, stackTrace));
        MixpanelUtil.ArchiveEvents();
    }
}
