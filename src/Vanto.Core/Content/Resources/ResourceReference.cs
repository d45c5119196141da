namespace VantoCore.Resources;

/// <summary>Names one asset by its guid, without loading it; <see cref="ResourceReferenceLoader"/> does that.</summary>
public class ResourceReference : Asset, IResourceReference
{
    [Authored] internal string? m_Guid;

    public virtual string? Guid
    {
        get => m_Guid;
        set => m_Guid = value;
    }

    public virtual string? AssetBundleName => ResourceMap.GetAssetBundleName(m_Guid ?? "");

    public virtual string? AssetPath => ResourceMap.GetAssetPath(m_Guid ?? "");

    public virtual string? ResourcePath => ResourceMap.GetResourcePath(m_Guid ?? "");
}
