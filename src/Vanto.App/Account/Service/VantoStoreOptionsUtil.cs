using VantoPlatform;

namespace VantoStore;

/// <summary>Finds the <see cref="VantoStoreOptions"/> of this build.</summary>
public static class VantoStoreOptionsUtil
{
    /// <summary>The options, if the build has any.</summary>
    public static VantoStoreOptions? GetCurrentOptions() => PlatformSettingsMultiplexer.Instance?.GetTemplate()?.Get<VantoStoreOptions>();
}
