/*
 * Answers questions about the app and the device by turning what the static DeviceInfo reports
 * into the strings, flags and lists of IDeviceInfoPlatform. DeviceUtil keeps one instance and
 * forwards most of its own members to it. The class holds no state, so two reads may differ.
 * Questions about installed apps travel as text: a comma-separated string for a prefix, JSON both
 * ways for a list.
 */
using System.Globalization;
using VantoUtils;

namespace VantoDeviceInfo;

/// <summary>The platform of this build, which asks <see cref="DeviceInfo"/> anew each time.</summary>
public sealed class AndroidDeviceInfoPlatform : IDeviceInfoPlatform
{
    public string? BundleId => DeviceInfo.AppBundleId;
    public string? AppStoreName => StoreNameOf(DeviceInfo.AppStoreName);
    public string? BundleVersion => DeviceInfo.AppVersionName;
    public string? BundleVersionCode => DeviceInfo.AppVersionCode.ToString(CultureInfo.InvariantCulture);
    public string AndroidDeviceArchitecture => DeviceInfo.Architecture;
    public string? DisplayName => DeviceInfo.AppDisplayName;
    public string? UrlScheme => BundleId;
    public string Manufacturer => DeviceInfo.Manufacturer;
    public string Board => DeviceInfo.Board;
    public string Hardware => DeviceInfo.Hardware;
    public string Brand => DeviceInfo.Brand;
    public long TotalMemory => DeviceInfo.TotalMemory;
    public long AvailableMemory => DeviceInfo.AvailableMemory;
    /// <summary>
    /// Spelled out because bool.ToString() would give "True" or "False" with a capital.
    /// </summary>
    public string LowMemory => DeviceInfo.IsLowMemory ? "true" : "false";
    /// <summary>
    /// Language "en" and region "US" give "en-US".
    /// </summary>
    public string Locale => $"{Language}-{Region}";
    public string Language => DeviceInfo.Language;
    public string Region => DeviceInfo.Country;
    public string OperatingSystem => "Android";
    public string OperatingSystemVersion => DeviceInfo.OSVersion.ToString(CultureInfo.InvariantCulture);
    public bool HasCamera => HasFrontCamera || HasRearCamera;
    public bool HasFrontCamera => DeviceInfo.HasFrontCamera;
    public bool HasRearCamera => DeviceInfo.HasRearCamera;
    public string? TimeZone => DeviceInfo.TimeZone;
    public string VendorId => DeviceInfo.VendorId;

    /// <summary>
    /// The length check matters: splitting an empty string would give a list with one empty name,
    /// not an empty list.
    /// </summary>
    public List<string> GetInstalledAppsWithPackageNamePrefix(string prefix) =>
        DeviceInfo.GetInstalledAppsWithPackageNamePrefix(prefix) is { Length: > 0 } names ? [.. names.Split(',')] : [];

    /// <summary>
    /// The result holds new objects read back from JSON, so the Installed flags of the caller's own
    /// apps stay as they were.
    /// </summary>
    public List<DeviceUtil.App> CheckAppsAvailability(List<DeviceUtil.App> apps)
    {
        var json = JsonConvert.SerializeObject(apps, settings: JsonConvert.Settings.ObjectToJson);
        Log.Info($"Sending serialized app list to native:\n{json}");
        var answer = DeviceInfo.GetInstalledAppsWithPackageNames(json);
        return JsonConvert.DeserializeObject<List<DeviceUtil.App>>(answer, JsonConvert.Settings.ObjectToJson) ?? [];
    }

    /// <summary>
    /// An unlisted installer keeps its raw identifier, and null stays null.
    /// </summary>
    private static string? StoreNameOf(string? installer) => installer switch
    {
        "com.amazon.venezia" => "Amazon",
        "com.android.vending" => "GooglePlay",
        _ => installer,
    };
}
