using VantoPlatform;

namespace VantoDeviceInfo;

/// <summary>The one door to facts about the device and the installed app. Every answer is read afresh.</summary>
public static class DeviceUtil
{
    /// <summary>By which road the internet is reached.</summary>
    public enum ConnectivityType { WIFI = 0, DATA = 1, NONE = 2, UNKNOWN = 3 }

    /// <summary>The platform that gives most answers.</summary>
    public static IDeviceInfoPlatform DeviceInfoPlatform { get; } = new AndroidDeviceInfoPlatform();

    /// <inheritdoc cref="IDeviceInfoPlatform.BundleId"/>
    public static string? BundleId => DeviceInfoPlatform.BundleId;

    /// <inheritdoc cref="IDeviceInfoPlatform.AppStoreName"/>
    public static string? AppStoreName => DeviceInfoPlatform.AppStoreName;

    /// <inheritdoc cref="IDeviceInfoPlatform.BundleVersion"/>
    public static string? BundleVersion => DeviceInfoPlatform.BundleVersion;

    /// <inheritdoc cref="IDeviceInfoPlatform.BundleVersionCode"/>
    public static string? BundleVersionCode => DeviceInfoPlatform.BundleVersionCode;

    /// <inheritdoc cref="IDeviceInfoPlatform.AndroidDeviceArchitecture"/>
    public static string AndroidDeviceArchitecture => DeviceInfoPlatform.AndroidDeviceArchitecture;

    /// <inheritdoc cref="IDeviceInfoPlatform.DisplayName"/>
    public static string? DisplayName => DeviceInfoPlatform.DisplayName;

    /// <inheritdoc cref="IDeviceInfoPlatform.UrlScheme"/>
    public static string? UrlScheme => DeviceInfoPlatform.UrlScheme;

    /// <inheritdoc cref="IDeviceInfoPlatform.Manufacturer"/>
    public static string Manufacturer => DeviceInfoPlatform.Manufacturer;

    /// <inheritdoc cref="IDeviceInfoPlatform.Board"/>
    public static string Board => DeviceInfoPlatform.Board;

    /// <inheritdoc cref="IDeviceInfoPlatform.Hardware"/>
    public static string Hardware => DeviceInfoPlatform.Hardware;

    /// <inheritdoc cref="IDeviceInfoPlatform.Brand"/>
    public static string Brand => DeviceInfoPlatform.Brand;

    /// <inheritdoc cref="IDeviceInfoPlatform.TotalMemory"/>
    public static long TotalMemory => DeviceInfoPlatform.TotalMemory;

    /// <inheritdoc cref="IDeviceInfoPlatform.AvailableMemory"/>
    public static long AvailableMemory => DeviceInfoPlatform.AvailableMemory;

    /// <inheritdoc cref="IDeviceInfoPlatform.LowMemory"/>
    public static string LowMemory => DeviceInfoPlatform.LowMemory;

    /// <inheritdoc cref="IDeviceInfoPlatform.Locale"/>
    public static string Locale => DeviceInfoPlatform.Locale;

    /// <inheritdoc cref="IDeviceInfoPlatform.Language"/>
    public static string Language => DeviceInfoPlatform.Language;

    /// <inheritdoc cref="IDeviceInfoPlatform.Region"/>
    public static string Region => DeviceInfoPlatform.Region;

    /// <inheritdoc cref="IDeviceInfoPlatform.OperatingSystem"/>
    public static string OperatingSystem => DeviceInfoPlatform.OperatingSystem;

    /// <inheritdoc cref="IDeviceInfoPlatform.OperatingSystemVersion"/>
    public static string OperatingSystemVersion => DeviceInfoPlatform.OperatingSystemVersion;

    /// <inheritdoc cref="IDeviceInfoPlatform.HasCamera"/>
    public static bool HasCamera => DeviceInfoPlatform.HasCamera;

    /// <inheritdoc cref="IDeviceInfoPlatform.HasFrontCamera"/>
    public static bool HasFrontCamera => DeviceInfoPlatform.HasFrontCamera;

    /// <inheritdoc cref="IDeviceInfoPlatform.HasRearCamera"/>
    public static bool HasRearCamera => DeviceInfoPlatform.HasRearCamera;

    /// <inheritdoc cref="IDeviceInfoPlatform.TimeZone"/>
    public static string? TimeZone => DeviceInfoPlatform.TimeZone;

    /// <inheritdoc cref="IDeviceInfoPlatform.VendorId"/>
    public static string VendorId => DeviceInfoPlatform.VendorId;

    /// <summary>The name of the present <see cref="ConnectivityType"/>.</summary>
    public static string InternetConnectionType => (Connectivity.Reachability switch
    {
        Reachability.None => ConnectivityType.NONE,
        Reachability.CarrierData => ConnectivityType.DATA,
        Reachability.LocalNetwork => ConnectivityType.WIFI,
        _ => ConnectivityType.UNKNOWN,
    }).ToString();

    /// <summary>The platform of this build.</summary>
    public static Platform Platform => PlatformUtil.ActivePlatform;

    /// <summary>The make of the device.</summary>
    public static string DeviceModel => DeviceFacts.Current.Model;

    /// <summary>What the owner calls it.</summary>
    public static string DeviceName => DeviceFacts.Current.Name;

    /// <summary>The screen's pixels to the inch.</summary>
    public static float ScreenDensity => Display.Dpi;

    /// <summary>Which way up the screen is.</summary>
    public static ScreenOrientation ScreenOrientation => Display.Orientation;

    /// <summary>Its height in pixels.</summary>
    public static int ScreenHeight => Display.Height;

    /// <summary>Its width in pixels.</summary>
    public static int ScreenWidth => Display.Width;

    /// <summary>Five things that a device may have, each "true" or "false".</summary>
    public static Dictionary<string, string> PlatformFeatures => new (string Name, bool IsThere)[]
    {
        ("Accelerometer", DeviceFacts.Current.HasAccelerometer),
        ("Gyroscope", DeviceFacts.Current.HasGyroscope),
        ("Location Service", DeviceFacts.Current.HasLocation),
        ("Vibration", DeviceFacts.Current.HasVibration),
        ("Has Camera", HasCamera),
    }.ToDictionary(feature => feature.Name, feature => feature.IsThere ? "true" : "false");

    /// <inheritdoc cref="IDeviceInfoPlatform.GetInstalledAppsWithPackageNamePrefix"/>
    public static List<string> GetInstalledAppsWithPackageNamePrefix(string prefix) =>
        DeviceInfoPlatform.GetInstalledAppsWithPackageNamePrefix(prefix);

    /// <inheritdoc cref="IDeviceInfoPlatform.CheckAppsAvailability"/>
    public static List<App> CheckAppsAvailability(List<App> apps) => DeviceInfoPlatform.CheckAppsAvailability(apps);

    /// <summary>An app to look for.</summary>
    public sealed class App
    {
        /// <summary>Its identifier.</summary>
        public string? BundleId;

        /// <summary>Its name.</summary>
        public string? Name;

        /// <summary>Whether it was found.</summary>
        public bool Installed;

        /// <summary>The scheme of its links.</summary>
        public string? UrlScheme;

        /// <summary>Its maker.</summary>
        public string? CompanyName;
    }
}
