using System.Runtime.CompilerServices;
using VantoCore.Resources;
using VantoCore.Scenes;
using VantoCore.Submodules;

namespace Nestwick.Studio;

/// <summary>One content of the <see cref="Book"/>: a bundle of resources and one of scenes, loaded only while the child is there.</summary>
/// <remarks>Its scenes may refer to its assets, and both to packaged ones. The other way round it takes a reference by guid.</remarks>
public sealed class BundledContent
{
    private readonly Book m_Book;
    private readonly string m_Name;
    private readonly PackedFile m_Resources;
    private readonly PackedFile m_Scenes;

    internal BundledContent(Book book, string name, PackedFile package)
    {
        (m_Book, m_Name) = (book, name);
        m_Resources = new($"{name.ToLowerInvariant()}-resources", package);
        m_Scenes = new($"{name.ToLowerInvariant()}-scenes", m_Resources);
    }

    /// <summary>The name of the bundle of assets and templates.</summary>
    public string ResourceBundleName => m_Resources.Name;

    /// <summary>The name of the bundle of scenes.</summary>
    public string SceneBundleName => m_Scenes.Name;

    internal PackedFile[] Bundles => [m_Resources, m_Scenes];

    /// <summary>Adds an asset or template that the game loads by guid: one derived from the path unless it is given.</summary>
    public ResourceReference AddAsset(string path, Node node, string? guid = null) =>
        m_Book.AddAsset(m_Resources, $"Assets/{m_Name}/{path}", node, guid);

    /// <inheritdoc cref="AddAsset(string, Node, string?)"/>
    [OverloadResolutionPriority(-1)]
    public ResourceReference AddAsset(string path, Sketch template, string? guid = null) => AddAsset(path, template.Build(), guid);

    /// <summary>Adds a scene; its scene path is the content's name, a slash and this name.</summary>
    public SceneReference AddScene(string name, params IEnumerable<Sketch> topLevel) =>
        m_Book.AddScene(m_Scenes, $"{m_Name}/{name}", topLevel);

    /// <summary>Packages the content's descriptor as "name/ContentInfo", and lists its class as the marker of its folder.</summary>
    public T AddDescriptor<T>(T descriptor) where T : SubmoduleInfo
    {
        m_Book.AddResource($"{m_Name}/ContentInfo", descriptor);
        m_Book.AddSubmodule(m_Name, descriptor.GetType());
        return descriptor;
    }
}
