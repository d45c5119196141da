namespace VantoCore.AssetBundles;

/// <summary>The setting that names a build's bucket of bundles in the cloud.</summary>
public sealed class CloudContentDeliveryOptions : Component
{
    [Authored] internal string? m_ProjectId;
    [Authored] internal string? m_BucketId;

    /// <summary>The project.</summary>
    public string ProjectId => m_ProjectId ?? "";

    /// <summary>Its bucket.</summary>
    public string BucketId => m_BucketId ?? "";
}
