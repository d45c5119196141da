using System.Text;
using VantoCore.Networking;
using VantoDebug.Json;
using VantoPlatform;

namespace VantoDebug;

/// <summary>Gathers the sections of a bug report from whoever has one, and uploads it to the support service.</summary>
public sealed class BugReporter : Component
{
    /// <summary>A service that never answers must not keep the console's buttons switched off for the rest of the run.</summary>
    private const float UploadSeconds = 60f;

    private static readonly PerRun<BugReporter?> s_Instance = new();

    private WebCall? m_Upload;

    /// <summary>Raised for every report that is made, to have sections added to it.</summary>
    public event Action<BugReport>? OnCreateBugReport;

    /// <summary>The reporter; made whenever none is alive, even while the game quits.</summary>
    public static BugReporter Instance => s_Instance.Value.OrNull() ?? (s_Instance.Value = Make());

    /// <summary>Whether an upload runs.</summary>
    public bool IsSendingBugReport => m_Upload is not null;

    /// <summary>Where reports go; without a support service in the settings that is no address, and nothing is sent.</summary>
    public static string GetExportUrl() => $"{ServiceSettings.Current.SupportAddress.TrimEnd('/')}/api/1.0/support/uploadConsoleLog";

    /// <summary>Makes a report of things as they stand; a section that fails is logged and left out.</summary>
    public BugReport CreateBugReport()
    {
        var report = new BugReport();
        Guarded.Run(OnCreateBugReport, report);
        return report;
    }

    /// <summary>Makes a report and uploads it, unless an upload runs; the log tells how it went.</summary>
    public void SendBugReport()
    {
        if (!IsSendingBugReport) StartRoutine(Upload(CreateBugReport().ToJsonString(), GetExportUrl()));
    }

    protected override void OnDisabled() => EndUpload();

    private static BugReporter Make()
    {
        var item = new SceneObject(nameof(BugReporter));
        item.KeepAcrossScenes();
        return item.Add<BugReporter>();
    }

    private IEnumerator Upload(string data, string address)
    {
        var call = m_Upload = new(address, "POST") { Body = Encoding.UTF8.GetBytes(data), TimeoutSeconds = UploadSeconds };
        call.Headers["Content-Type"] = "application/json";
        Log.Info($"[Export] Starting upload to {address}...", this);
        yield return call.Send();

        if (call.IsConnectionError() || call.IsProtocolError()) Log.Warning($"[Export] Upload failed: status = {call.Error}", this);
        else Log.Info($"[Export] {WebExcerpt.ForLog(OutcomeOf(call))}", this);
        EndUpload();
    }

    private static string OutcomeOf(WebCall call) => (PlainJson.TryRead(call.Text, out ExportUploadResponse reply), reply) switch
    {
        (true, { status: 1 }) when call.StatusCode == 200 => "Upload complete",
        (true, { errorTitle.Length: > 0 }) => $"Request failed: error = {reply.errorTitle}: {reply.errorDescription}",
        _ => $"Request failed: data = {call.Text}",
    };

    private void EndUpload()
    {
        m_Upload?.Dispose();
        m_Upload = null;
    }
}
