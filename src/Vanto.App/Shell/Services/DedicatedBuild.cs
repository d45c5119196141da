using VantoApp.Content;

namespace VantoApp;

/// <summary>Tells build tools which contents a build is made for.</summary>
public sealed class DedicatedBuild : Component
{
    [Authored] internal List<ContentInfo> m_ContentInfo = [];

    /// <summary>Those contents.</summary>
    public IReadOnlyList<ContentInfo> ContentInfo => m_ContentInfo;
}
