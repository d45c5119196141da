using VantoPlatform;
using VantoUtils;

namespace VantoDeviceInfo;

/// <summary>The device on a desktop: no store installed the game, it uses no camera, and it sees no app but itself.</summary>
internal static class DeviceInfo
{
    private const string Unknown = "Unknown";

    public static string AppBundleId => AppFacts.Identifier;
    public static string? AppStoreName => null;
    public static string AppVersionName => AppFacts.Version;
    public static int AppVersionCode => PlatformUtil.GetSettings<ProductInfo>()?.Build ?? 0;
    public static string AppDisplayName => AppFacts.ProductName;

    public static string Architecture => DeviceFacts.Current.Architecture;
    public static string Manufacturer => Unknown;
    public static string Board => Unknown;
    public static string Hardware => DeviceFacts.Current.Model;
    public static string Brand => DeviceFacts.Current.Kind;
    public static int OSVersion => System.Environment.OSVersion.Version.Major;
    public static bool HasFrontCamera => false;
    public static bool HasRearCamera => false;
    public static string VendorId => DeviceFacts.Current.UniqueId;

    public static long TotalMemory => DeviceFacts.Current.TotalMemory;
    public static long AvailableMemory => Math.Max(TotalMemory - MemoryFigures.Measure().Reserved, 0);
    public static bool IsLowMemory => AvailableMemory < TotalMemory / 10;

    public static string Language => SystemLocale.Current.Identifier.Split('-')[0];
    public static string Country => SystemLocale.Current.Region;
    public static string TimeZone => TimeZoneInfo.Local.Id;

    /// <summary>Their identifiers, with commas between them.</summary>
    public static string GetInstalledAppsWithPackageNamePrefix(string prefix) =>
        AppBundleId.StartsWith(prefix, StringComparison.Ordinal) ? AppBundleId : "";

    /// <summary>Takes a list of apps as JSON, and gives it back with the installed ones marked.</summary>
    public static string GetInstalledAppsWithPackageNames(string json)
    {
        var apps = JsonConvert.DeserializeObject<List<DeviceUtil.App>>(json, JsonConvert.Settings.JsonToObject) ?? [];
        foreach (var app in apps) app.Installed = app.BundleId == AppBundleId;
        return JsonConvert.SerializeObject(apps, settings: JsonConvert.Settings.ObjectToJson);
    }
}
