using VantoPlatform;

namespace VantoStore;

/// <summary>Finds the standalone options of this build.</summary>
public static class StandaloneStoreOptionsUtil
{
    /// <summary>The options; null if the build has none.</summary>
    public static StandaloneStoreOptionsAsset? GetCurrentOptions() =>
        PlatformSettingsMultiplexer.Instance?.GetTemplate()?.Get<StandaloneStoreOptions>()?.Options;
}
