using System.IO;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using VantoUtils;

namespace VantoMixpanelBinding;

/// <summary>Analytics on a desktop: each event is a line of JSON in a file in the data folder. Nothing is sent anywhere.</summary>
/// <remarks>Its callers hold the lock of <see cref="MixpanelUtil"/>.</remarks>
/// <param name="token">The project. Each has a file of its own, whose name does not give the token away.</param>
internal sealed class Mixpanel(string? token)
{
    /// <summary>A file of this size becomes the one older file, so that the two never fill a disk.</summary>
    public const long LargestFile = 4 * 1024 * 1024;

    private readonly string m_File = Path.Combine(
        AppFolders.Data, $"analytics-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token ?? "")))[..8]}.jsonl");

    private readonly Dictionary<string, DateTime> m_Started = [];
    private readonly JsonObject m_SuperProperties = [];

    public string? DistinctID { get; set; }

    public bool IsDebuggingEnabled { get; set; }

    public void RegisterSuperProperties(string json) => Merge(m_SuperProperties, json);

    public void TimeEvent(string eventName) => m_Started[eventName] = FrameClock.UtcNow;

    public void SetAlias(string alias, string original) =>
        TrackEventWithProperties("Alias", JsonConvert.SerializeObject(new { alias, original }));

    public void TrackEvent(string eventName) => TrackEventWithProperties(eventName, "{}");

    public void TrackEventWithProperties(string eventName, string json)
    {
        var now = FrameClock.UtcNow;
        var entry = new JsonObject { ["event"] = eventName, ["time"] = DateTimeUtil.ToIso8601String(now), ["distinct_id"] = DistinctID };
        if (m_Started.Remove(eventName, out var start)) entry["duration"] = Math.Round((now - start).TotalSeconds, 3);
        entry["properties"] = Merge(m_SuperProperties.DeepClone().AsObject(), json);

        var line = JsonConvert.SerializeObject(entry);
        if (IsDebuggingEnabled) Log.Info(line);
        if (new FileInfo(m_File) is { Exists: true, Length: >= LargestFile }) File.Move(m_File, $"{m_File}.old", overwrite: true);
        File.AppendAllText(m_File, $"{line}\n");
    }

    /// <summary>Each event is handed to the system as it comes; this waits until they are on the disk.</summary>
    public void ArchiveEvents()
    {
        using var file = new FileStream(m_File, FileMode.Append, FileAccess.Write, FileShare.ReadWrite);
        file.FlushToDisk();
    }

    private static JsonObject Merge(JsonObject into, string json)
    {
        foreach (var (key, value) in JsonNode.Parse(json)?.AsObject() ?? []) into[key] = value?.DeepClone();
        return into;
    }
}
