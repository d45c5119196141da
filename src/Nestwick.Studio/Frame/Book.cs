using System.Runtime.CompilerServices;
using System.Text;
using VantoCore.AssetBundles;
using VantoCore.Resources;
using VantoCore.Scenes;
using VantoCore.Submodules;

namespace Nestwick.Studio;

/// <summary>All the content of the game, which the <see cref="Chapters"/> fill in turn.</summary>
/// <remarks>Only what is loaded by path or guid needs adding: whatever that refers to comes along by itself, once.</remarks>
public sealed class Book
{
    private readonly PackedFile m_Package = new(ContentStore.PackageName);
    private readonly OrderedDictionary<string, BundledContent> m_Contents = [];
    private readonly List<ResourceMapValue> m_Resources = [];
    private readonly List<SceneMapValue> m_Scenes = [];
    private readonly List<SubmoduleMapElement> m_Submodules = [];
    private readonly List<string> m_WantedScenes = [];
    private readonly Dictionary<string, object> m_Shared = [];

    /// <summary>Adds an asset or template that the game loads by this path, or by a guid that is given or derived from it.</summary>
    public ResourceReference AddResource(string path, Node node, string? guid = null) =>
        AddAsset(m_Package, $"Assets/Resources/{path}", node, guid, resourcePath: path);

    /// <inheritdoc cref="AddResource(string, Node, string?)"/>
    [OverloadResolutionPriority(-1)]
    public ResourceReference AddResource(string path, Sketch template, string? guid = null) => AddResource(path, template.Build(), guid);

    /// <summary>Adds a scene that is packaged with the app, at a scene path like "Shell/Title".</summary>
    public SceneReference AddScene(string scenePath, params IEnumerable<Sketch> topLevel) => AddScene(m_Package, scenePath, topLevel);

    /// <summary>The reference to a scene that any chapter adds, earlier or later; the build fails if none does.</summary>
    public SceneReference SceneAt(string scenePath)
    {
        m_WantedScenes.Add(AssetPathOfScene(scenePath));
        return new(GuidOf(AssetPathOfScene(scenePath)));
    }

    /// <summary>The content of a name with its two bundles; the same one for every chapter that asks.</summary>
    public BundledContent Content(string name) => m_Contents.GetValueOrDefault(name) ?? (m_Contents[name] = new(this, name, m_Package));

    /// <summary>Lists a module, whose assets lie in the folder of its name, by its marker class.</summary>
    public void AddSubmodule(string name, Type marker) =>
        m_Submodules.Add(new() { SubmoduleName = name, SubmodulePath = $"Assets/{name}", SubmoduleType = marker.FullName });

    /// <summary>Something that several chapters share, made when it is first asked for.</summary>
    public T Once<T>(string key, Func<T> make) where T : class => (T)(m_Shared.GetValueOrDefault(key) ?? (m_Shared[key] = make()));

    /// <summary>Ends the book: makes the maps from what was added, and gives each file by its path in the content folder.</summary>
    /// <exception cref="ContentException">Something is missing, is there twice, or cannot be stored.</exception>
    public IReadOnlyDictionary<string, byte[]> Bind()
    {
        Check();
        m_Package.Add("Assets/Resources/ResourceMap.asset", new ResourceMap { m_Values = [.. m_Resources] }, nameof(ResourceMap));
        m_Package.Add("Assets/Resources/SceneMap.asset", new SceneMap { m_Values = [.. m_Scenes] }, nameof(SceneMap));
        m_Package.Add("Assets/Resources/SubmoduleMap.asset", new SubmoduleMap { m_Elements = [.. m_Submodules] }, nameof(SubmoduleMap));

        // The bundle map is packaged but tells the hashes of the bundles, so its text comes last.
        var bundleMap = new TextData { Name = nameof(AssetBundleMap) };
        m_Package.Add($"Assets/Resources/{AssetBundleMap.FileName}", bundleMap, bundleMap.Name);
        var bundles = m_Contents.Values.SelectMany(content => content.Bundles).ToList();
        var packer = new ContentPacker([m_Package, .. bundles]);
        var packed = bundles.ConvertAll(bundle => (bundle.Name, Bytes: packer.Pack(bundle)));
        bundleMap.m_Text = PlainJson.Write(new AssetBundleMap.Json { assetBundles = [.. packed.Select(Describe)] }, indented: true);
        packer.Refresh(bundleMap);

        var files = packed.ToDictionary(bundle => $"{ContentStore.BundleFolderName}/{bundle.Name}", bundle => bundle.Bytes);
        files[m_Package.Name] = packer.Pack(m_Package);
        return files;
    }

    internal ResourceReference AddAsset(PackedFile file, string stem, Node node, string? guid, string resourcePath = "")
    {
        var assetPath = stem + (node is Asset ? ".asset" : ".template");
        if (node is Asset { Name.Length: 0 } unnamed) unnamed.Name = stem[(stem.LastIndexOf('/') + 1)..];
        guid ??= GuidOf(assetPath);
        file.Add(assetPath, node, resourcePath);
        m_Resources.Add(new() { AssetPath = assetPath, Guid = guid, AssetBundleName = BundleNameOf(file), ResourcePath = resourcePath });
        return new() { Guid = guid };
    }

    internal SceneReference AddScene(PackedFile file, string scenePath, IEnumerable<Sketch> topLevel)
    {
        var assetPath = AssetPathOfScene(scenePath);
        file.AddScene(assetPath, topLevel.Select(sketch => sketch.Build()));
        m_Scenes.Add(new() { AssetPath = assetPath, Guid = GuidOf(assetPath), AssetBundleName = BundleNameOf(file) });
        return new(GuidOf(assetPath));
    }

    private static string AssetPathOfScene(string scenePath) => $"Assets/{scenePath}.scn";

    private static string GuidOf(string assetPath) => ContentHash.Of(Encoding.UTF8.GetBytes(assetPath)).ToString();

    private static AssetBundleMetadata.Json Describe((string Name, byte[] Bytes) bundle) => new AssetBundleMetadata(
        bundle.Name, ContentHash.Of(bundle.Bytes), BundleCache.CrcOf(bundle.Bytes), path: "", bundle.Bytes.Length,
        [AssetBundleAdaptorType.StreamingAssets], installTimeDelivery: true).ToJson();

    private string BundleNameOf(PackedFile file) => file == m_Package ? "" : file.Name;

    private void Check()
    {
        var keys = m_Resources.SelectMany(value => new[] { value.AssetPath, value.Guid }).Concat(m_Scenes.Select(value => value.AssetPath));
        if (keys.OfType<string>().CountBy(key => key).FirstOrDefault(count => count.Value > 1).Key is { } twice)
            throw new ContentException($"\"{twice}\" was added twice.");
        if (m_WantedScenes.Except(m_Scenes.Select(scene => scene.AssetPath)).FirstOrDefault() is { } missing)
            throw new ContentException($"The scene \"{missing}\" is referred to, but no chapter adds it.");
    }
}
