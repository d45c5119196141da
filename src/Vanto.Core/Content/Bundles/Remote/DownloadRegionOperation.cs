using VantoCore.Analytics;
using VantoPlatform;

namespace VantoCore.AssetBundles;

/// <summary>Finds out whether the device is where the maker's host may not be used: from the host app, or by its address.</summary>
public sealed class DownloadRegionOperation : IWaitable
{
    /// <summary>How long the geolocation service may take.</summary>
    public const int RequestsTimeoutInSeconds = 10;

    /// <summary>The analytics event of each look-up.</summary>
    public const string Event_DownloadRegion = "Core Download Region Operation";

    private const string Tag = "[DownloadRegionOperation]";

    /// <summary>Asks the service for the status and the country code, and nothing else.</summary>
    private const string Query = "/json/?fields=16386&key=";

    private static readonly PerRun<Func<string?>?> s_GetDeviceRegionCodeFunc = new();

    private readonly System.DateTime m_ExpiresAt;
    private string m_RegionCode = "", m_Message = "";
    private long m_ResponseCode;

    /// <summary>Begins the look-up as a routine of the runner; without one it is complete, and knows nothing.</summary>
    public DownloadRegionOperation(Component? runner, System.DateTime expiresAt, Action<DownloadRegionOperation>? onComplete)
    {
        (m_ExpiresAt, Status) = (expiresAt, OperationStatus.Running);
        if (runner.OrNull()?.StartRoutine(Run(onComplete)) is null) Status = OperationStatus.Complete;
    }

    /// <summary>What a look-up can find.</summary>
    public enum DownloadRegion { Unknown = 0, Restricted = 1, NotRestricted = 2 }

    /// <summary>How far it has come.</summary>
    public enum OperationStatus { Unknown = 0, Running = 1, Complete = 2 }

    /// <summary>Tells the device's own region code, if the host app sets it.</summary>
    public static ref Func<string?>? GetDeviceRegionCodeFunc => ref s_GetDeviceRegionCodeFunc.Value;

    /// <summary>The key of the geolocation service, a secret; empty if there is none.</summary>
    public static string IpApiKey => IpApiPrefs_Generated.Instance?.IpApiKey ?? "";

    /// <summary>How far the look-up has come.</summary>
    public OperationStatus Status { get; private set; }

    /// <summary>What it has found.</summary>
    public DownloadRegion Result { get; private set; }

    /// <summary>Whether it still runs.</summary>
    public bool keepWaiting => Status == OperationStatus.Running;

    /// <summary>Whether its result is too old to be used.</summary>
    public bool IsExpired => !keepWaiting && m_ExpiresAt > System.DateTime.MinValue && m_ExpiresAt < FrameClock.UtcNow;

    bool IWaitable.KeepWaiting => keepWaiting;

    /// <summary>Whether a region code, in capitals, is one of the restricted ones; an empty one costs a warning.</summary>
    public static bool IsRegionCodeInRestrictedRegion(string? regionCode)
    {
        if (string.IsNullOrEmpty(regionCode))
            Log.Warning($"{Tag} Could not get region code. Make sure that GetDeviceRegionCodeFunc is set.");
        return regionCode is "CN" or "TW" or "HK" or "MO";
    }

    private IEnumerator Run(Action<DownloadRegionOperation>? onComplete)
    {
        yield return LookUp();
        if (Result == DownloadRegion.Unknown)
        {
            Log.Info($"{Tag} Ip-Api Message: {m_Message}");
            Log.Info($"{Tag} Ip-Api ResponseCode: {m_ResponseCode}");
        }

        Guarded.Run(() => AnalyticsService.TrackEvent(Event_DownloadRegion, new()
        {
            ["Result"] = Result.ToString(),
            ["RegionCode"] = m_RegionCode,
            ["IpApiTestMessage"] = m_Message,
            ["IpApiTestResponseCode"] = m_ResponseCode,
        }));
        Log.Info($"{Tag} Result: {Result}");
        Status = OperationStatus.Complete;
        onComplete?.Invoke(this);
    }

    private IEnumerator LookUp()
    {
        m_RegionCode = GetDeviceRegionCodeFunc?.Invoke() ?? "";
        if (IsRegionCodeInRestrictedRegion(m_RegionCode))
        {
            Result = DownloadRegion.Restricted;
            yield break;
        }

        if (IpApiKey is not { Length: > 0 } key)
        {
            m_Message = "Wrong ip-api key!";
            yield break;
        }

        var sentKey = Uri.EscapeDataString(key);
        using var request = new WebCall(ServiceSettings.Current.GeolocationAddress.TrimEnd('/') + Query + sentKey)
        {
            TimeoutSeconds = RequestsTimeoutInSeconds,
            Headers = { ["Content-Type"] = "application/json" },
        };
        yield return request.Send();
        (m_ResponseCode, m_Message) = (request.StatusCode, request.Error ?? request.Text);
        if (request.Error is null) Read(request.Text);

        // The service may quote what it was asked, and so may the parser.
        m_Message = WebExcerpt.ForLog(m_Message, key, sentKey);
    }

    private void Read(string body)
    {
        try
        {
            if (PlainJson.Read<IpApiResponseJson>(body) is not { status: "success", countryCode: var country }) return;
            Result = country != "" && IsRegionCodeInRestrictedRegion(country) ? DownloadRegion.Restricted : DownloadRegion.NotRestricted;
        }
        catch (FormatException exception)
        {
            m_Message = exception.Message;
        }
    }

    private sealed class IpApiResponseJson
    {
        public string status = "", countryCode = "";
    }
}
