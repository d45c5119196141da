using System.Text;
using VantoDeviceInfo;
using VantoPlatform;
using VantoUtils;

namespace VantoMixpanelBinding;

/// <summary>The platform of builds without the plug-in: each event is one request, and lost if that fails.</summary>
/// <param name="token">The project's token.</param>
/// <param name="distinctID">The device's id; without one, an id is drawn and kept.</param>
/// <param name="enableLogging">Whether payloads, without their token, and answers are logged.</param>
public sealed class DefaultMixpanelPlatform(string? token, string? distinctID, bool enableLogging) : IMixpanelPlatform
{
    private const string DistinctIdKey = "mixpanel_distinct_id";
    private const float TimeoutSeconds = 30f;

    /// <summary>Where events go, with a place for the payload.</summary>
    public static string APIUrlFormat => $"{ServiceSettings.Current.AnalyticsAddress.TrimEnd('/')}/track/?data={{0}}";

    public string? MixpanelId { get; } = string.IsNullOrEmpty(distinctID) ? StoredId() : distinctID;

    public bool IsDebuggingEnabled => false;

    /// <summary>The properties that go with every event.</summary>
    public Dictionary<string, object?> SuperProperties { get; set; } = [];

    /// <summary>The Base64 of a text's UTF-8.</summary>
    public static string EncodeTo64(string toEncode) => Convert.ToBase64String(Encoding.UTF8.GetBytes(toEncode));

    /// <summary>Runs a routine that outlives scenes.</summary>
    public static void StartRoutine(IEnumerator routine) => MixpanelRoutineRunner.Instance?.StartRoutine(routine);

    public void RegisterSuperProperties(Dictionary<string, object?> superProperties) => SuperProperties = new(superProperties)
    {
        { "$model", DeviceUtil.DeviceModel },
        { "mp_device_model", DeviceUtil.DeviceModel },
        { "$os", DeviceUtil.OperatingSystem },
    };

    /// <exception cref="ArgumentException">A property has the name of another.</exception>
    public void TrackEvent(string eventName, Dictionary<string, object?>? properties)
    {
        if (string.IsNullOrEmpty(token))
        {
            Log.Error("Attempted to send an event without setting the Mixpanel.Token variable.");
            return;
        }

        var json = Payload(eventName, token, properties);
        if (enableLogging) Log.Info($"Sending mixpanel event: {Payload(eventName, "***", properties)}");
        StartRoutine(SendEventRoutine(APIUrlFormat.Replace("{0}", Uri.EscapeDataString(EncodeTo64(json)))));
    }

    /// <summary>Sends one event's address, and logs what became of it.</summary>
    public IEnumerator SendEventRoutine(string url)
    {
        using var request = new WebCall(url) { TimeoutSeconds = TimeoutSeconds };
        yield return request.Send();
        if (request.Error is { } error) Log.Warning($"Error sending mixpanel event: {error}");
        else if (request.Text.Trim() == "0") Log.Warning($"Error on mixpanel processing event: {WebExcerpt.ForLog(request.Text)}");
        else if (enableLogging) Log.Info($"Mixpanel processed event: {WebExcerpt.ForLog(request.Text, token, url.Split("data=")[^1])}");
    }

    public void TimeEvent(string eventName) { }

    public void SetAlias(string alias, string original) { }

    public void ArchiveEvents() { }

    public void EnableDebugMode() { }

    public void DisableDebugMode() { }

    private static string StoredId()
    {
        if (!Preferences.Has(DistinctIdKey)) Preferences.SetText(DistinctIdKey, Guid.NewGuid().ToString());
        return Preferences.GetText(DistinctIdKey);
    }

    private string Payload(string eventName, string shownToken, Dictionary<string, object?>? eventProperties)
    {
        var properties = new Dictionary<string, object?> { ["distinct_id"] = MixpanelId, ["token"] = shownToken };
        foreach (var (key, value) in SuperProperties.Concat(eventProperties ?? []))
            properties.Add(key, value is float single ? (double)single : value);
        return JsonConvert.SerializeObject(new { @event = eventName, properties });
    }
}
