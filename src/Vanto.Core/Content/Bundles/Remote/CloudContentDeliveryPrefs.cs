using VantoCore.AssetBundles;
using VantoPlatform;

namespace VantoBuild.AssetBundles;

/// <summary>Takes the cloud options from the settings of this build.</summary>
public static class CloudContentDeliveryPrefs
{
    /// <summary>The project, if there are options.</summary>
    public static string? ProjectId => GetCurrentOptions()?.ProjectId;

    /// <summary>Its bucket, if there are options.</summary>
    public static string? BucketId => GetCurrentOptions()?.BucketId;

    /// <summary>The start-up hook.</summary>
    public static void Init() => CloudContentDeliveryOptionsUtil.GetCurrentOptionFunc = GetCurrentOptions;

    /// <summary>The options, if the build has any.</summary>
    public static CloudContentDeliveryOptions? GetCurrentOptions() => PlatformUtil.GetSettings<CloudContentDeliveryOptions>();
}
