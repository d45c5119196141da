namespace VantoCore.AssetBundles;

/// <summary>Asks the configuration service once for the host of the bundles. Routines can yield it.</summary>
public sealed class HostedAssetBundleHostProvider : IWaitable
{
    /// <summary>The keys under which <see cref="CollectAppInfo"/> tells about the app.</summary>
    public const string AppInfoAppVersionKey = "AppVersion", AppInfoLocaleKey = "Locale", AppInfoPlatformKey = "Platform",
        AppInfoBundleIdKey = "BundleId", AppProductLineKey = "ProductLine";

    private const string Tag = "[HostedAssetBundleHostProvider]";
    private const float SecondsToAnswer = 30f, SecondsValid = 15f;

    private static readonly PerRun<Action<Dictionary<string, string>>?> s_CollectAppInfo = new();

    /// <summary>Sends the question, in routines of the runner.</summary>
    public HostedAssetBundleHostProvider(Component runner, string? url)
    {
        Enter(HostProviderState.Running);
        runner.StartRoutine(Request(url));
        runner.StartRoutine(TimeOut(ExpiresAt));
    }

    /// <summary>Fills in what the service is told about the app, if it is set.</summary>
    public static ref Action<Dictionary<string, string>>? CollectAppInfo => ref s_CollectAppInfo.Value;

    /// <summary>How far the question has come.</summary>
    public HostProviderState State { get; private set; }

    /// <summary>The universal time at which the wait ends, and later at which the outcome is too old.</summary>
    public System.DateTime ExpiresAt { get; private set; }

    /// <summary>The answer.</summary>
    public string? HostName { get; private set; }

    /// <summary>Whether the question is open.</summary>
    public bool keepWaiting => State == HostProviderState.Running;

    /// <summary>Whether the outcome is too old to serve another load.</summary>
    public bool HasExpiredData => !keepWaiting && ExpiresAt < FrameClock.UtcNow;

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>The address of the question to a service; null without one.</summary>
    public static string? GetRequestUrl(string? serverUrl)
    {
        if (string.IsNullOrEmpty(serverUrl)) return null;
        Dictionary<string, string> app = [];
        CollectAppInfo?.Invoke(app);
        var productLine = Value(AppProductLineKey) is { Length: > 0 } line ? $"&productLine={line}" : "";
        return $"{serverUrl.TrimEnd('/')}/config/hab?appVersion={Value(AppInfoAppVersionKey)}&locale={Value(AppInfoLocaleKey)}"
            + $"&platform={Value(AppInfoPlatformKey)}&bundleId={Value(AppInfoBundleIdKey)}{productLine}";

        string Value(string key) => Uri.EscapeDataString(app.GetValueOrDefault(key) ?? "");
    }

    /// <summary>When a state that begins now will expire; the earliest date of all for never.</summary>
    public static System.DateTime GetExpiresAt(HostProviderState state) => state switch
    {
        HostProviderState.Running => FrameClock.UtcNow.AddSeconds(SecondsToAnswer),
        HostProviderState.Complete or HostProviderState.Error => FrameClock.UtcNow.AddSeconds(SecondsValid),
        _ => System.DateTime.MinValue,
    };

    /// <summary>Stops waiting for the answer.</summary>
    public void Cancel()
    {
        if (!keepWaiting) return;
        Log.Warning($"{Tag} Cancelled state set");
        State = HostProviderState.Error;
    }

    private void Enter(HostProviderState state) => (State, ExpiresAt) = (state, GetExpiresAt(state));

    private void Fail(string warning)
    {
        Enter(HostProviderState.Error);
        Log.Warning($"{Tag} {warning}");
    }

    private IEnumerator Request(string? url)
    {
        if (string.IsNullOrEmpty(url))
        {
            Fail("Url is empty.");
            yield break;
        }

        // Its own limit only closes a line that nobody listens to any more.
        using var request = new WebCall(url) { TimeoutSeconds = 2 * SecondsToAnswer }.Send();
        Log.Info($"{Tag} Sending request: url = {url}");
        yield return request;

        if (!keepWaiting) Log.Warning($"{Tag} Operation was cancelled. Ignoring web request return.");
        else if (request.Error is { } error) Fail($"Request failed: status = {request.StatusCode}, error='{error}'");
        else if (!PlainJson.TryRead<ResponseJson>(request.Text, out var reply))
            Fail($"Request response parsing failed: data = {WebExcerpt.ForLog(request.Text)}");
        else
        {
            HostName = reply.hab.host;
            Log.Info($"{Tag} Request complete: hostname = {WebExcerpt.ForLog(HostName)} (rawdata = {WebExcerpt.ForLog(request.Text)})");
            Enter(HostProviderState.Complete);
        }
    }

    private IEnumerator TimeOut(System.DateTime limit)
    {
        while (keepWaiting && FrameClock.UtcNow <= limit) yield return null;
        if (keepWaiting) Log.Warning($"{Tag} Cancelling due to timeout...");
        Cancel();
    }

    private sealed class ResponseJson
    {
        public HostedAssetBundleJson hab = new();
    }

    private sealed class HostedAssetBundleJson
    {
        public string host = "";
    }
}
