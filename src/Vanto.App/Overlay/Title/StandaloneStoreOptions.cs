namespace VantoStore;

/// <summary>Hangs the standalone options on the settings template of a build.</summary>
public sealed class StandaloneStoreOptions : Component
{
    [Authored] internal StandaloneStoreOptionsAsset? m_Options;

    /// <summary>The options.</summary>
    public StandaloneStoreOptionsAsset? Options => m_Options.OrNull();
}
