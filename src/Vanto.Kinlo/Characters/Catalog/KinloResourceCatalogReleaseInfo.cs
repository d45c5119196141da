using VantoUtils;

namespace VantoKinlo.Content;

/// <summary>Tells authors which ids have been released, and so may be in a child's record. The game does not read it.</summary>
public sealed class KinloResourceCatalogReleaseInfo : Asset
{
    [Authored] internal Release[] m_Releases = [];
    [Authored] internal ReleasedAsset[] m_ReleasedAssets = [];

    /// <summary>One release of a product.</summary>
    public sealed class Release
    {
        [Authored] internal int m_ReleaseId;
        [Authored] internal string? m_ProductName;
        [Authored] internal string? m_Note;
        [Authored] internal string? m_Date;

        /// <summary>When it came out.</summary>
        public DateTime DateTime { get => DateTimeUtil.ToDateTime(m_Date); set => m_Date = DateTimeUtil.ToString(value); }
    }

    /// <summary>An asset, and the releases that it was in.</summary>
    public sealed class ReleasedAsset
    {
        [Authored] internal string? m_Identifier;
        [Authored] internal string? m_AssetPath;
        [Authored] internal int[] m_Releases = [];
    }
}
