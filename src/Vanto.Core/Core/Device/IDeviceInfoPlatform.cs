namespace VantoDeviceInfo;

/// <summary>What one platform tells about the device and the installed app.</summary>
public interface IDeviceInfoPlatform
{
    /// <summary>The app's identifier.</summary>
    string? BundleId { get; }

    /// <summary>The store that installed the app, if one did.</summary>
    string? AppStoreName { get; }

    /// <summary>The version that people see.</summary>
    string? BundleVersion { get; }

    /// <summary>The build number.</summary>
    string? BundleVersionCode { get; }

    /// <summary>The processor's instruction set.</summary>
    string AndroidDeviceArchitecture { get; }

    /// <summary>The app's name.</summary>
    string? DisplayName { get; }

    /// <summary>The scheme of the app's links.</summary>
    string? UrlScheme { get; }

    /// <summary>Who made the device.</summary>
    string Manufacturer { get; }

    /// <summary>Its main board.</summary>
    string Board { get; }

    /// <summary>The name of its hardware.</summary>
    string Hardware { get; }

    /// <summary>The brand that it is sold under.</summary>
    string Brand { get; }

    /// <summary>Its bytes of memory.</summary>
    long TotalMemory { get; }

    /// <summary>Those of them that are free.</summary>
    long AvailableMemory { get; }

    /// <summary>Whether memory is short: "true" or "false".</summary>
    string LowMemory { get; }

    /// <summary>Language and region, with a hyphen between them even if there is no region.</summary>
    string Locale { get; }

    /// <summary>The user's language.</summary>
    string Language { get; }

    /// <summary>The user's country; empty if the system names none.</summary>
    string Region { get; }

    /// <summary>The system that the build is made for.</summary>
    string OperatingSystem { get; }

    /// <summary>The system's version.</summary>
    string OperatingSystemVersion { get; }

    /// <summary>Whether the app can use any camera.</summary>
    bool HasCamera { get; }

    /// <summary>Whether one faces the user.</summary>
    bool HasFrontCamera { get; }

    /// <summary>Whether one faces away.</summary>
    bool HasRearCamera { get; }

    /// <summary>The local time zone.</summary>
    string? TimeZone { get; }

    /// <summary>Tells this device from others, for the maker's apps alone.</summary>
    string VendorId { get; }

    /// <summary>The identifiers of the installed apps that begin with a prefix.</summary>
    List<string> GetInstalledAppsWithPackageNamePrefix(string prefix);

    /// <summary>Some apps, each marked as installed or not.</summary>
    List<DeviceUtil.App> CheckAppsAvailability(List<DeviceUtil.App> apps);
}
