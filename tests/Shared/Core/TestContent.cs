using VantoCore.AssetBundles;
using VantoCore.Resources;
using VantoCore.Scenes;
using VantoCore.Submodules;

namespace Tests;

/// <summary>Puts content in place for the present run, without files, and keeps the maps that find it by guid.</summary>
/// <remarks>The bundle map is read once: add to every bundle before the first one is loaded.</remarks>
internal static class TestContent
{
    private static readonly PerRun<Maps> s_Maps = new(() => new());

    /// <summary>Adds a packaged resource, and returns a reference to it.</summary>
    public static ResourceReference AddResource(string resourcePath, Node node, string? guid = null)
    {
        MemoryContent.Packaged.Add(resourcePath, node);
        return Map($"Assets/Resources/{resourcePath}.asset", guid, "", resourcePath);
    }

    /// <summary>Adds an asset or template to a bundle, and returns a reference to it.</summary>
    public static ResourceReference AddAsset(string bundle, string assetPath, Node node, string? guid = null)
    {
        AddBundle(bundle).Add(assetPath, node);
        return Map(assetPath, guid, bundle, "");
    }

    /// <summary>Adds a scene at a path like "Assets/School/Main.scn", packaged or in a bundle. Each load builds it anew.</summary>
    public static SceneReference AddScene(string assetPath, Func<SceneObject[]> build, string bundle = "", string? guid = null)
    {
        (bundle.Length == 0 ? MemoryContent.Packaged : AddBundle(bundle)).AddScene(assetPath, build);
        var map = s_Maps.Value.Scenes;
        map.m_Values = [.. map.Values, new() { AssetPath = assetPath, Guid = guid ??= $"guid of {assetPath}", AssetBundleName = bundle }];
        map.AfterLoad();
        return new(guid);
    }

    /// <summary>Lists a module by its marker class or content descriptor.</summary>
    public static void AddSubmodule<T>(string name, string path)
    {
        var map = s_Maps.Value.Submodules;
        map.m_Elements = [.. map.Elements, new() { SubmoduleName = name, SubmodulePath = path, SubmoduleType = typeof(T).FullName }];
    }

    /// <summary>Lists a packaged bundle in the bundle map, and returns what it holds.</summary>
    public static MemoryContent AddBundle(string name)
    {
        var bundles = s_Maps.Value.Bundles;
        bundles[name] = new AssetBundleMetadata(name, new(1), 0, "", 1, [AssetBundleAdaptorType.StreamingAssets], true).ToJson();
        MemoryContent.Packaged.Add(nameof(AssetBundleMap),
            new TextData(PlainJson.Write(new AssetBundleMap.Json { assetBundles = [.. bundles.Values] })));
        return MemoryContent.Bundle(name);
    }

    private static ResourceReference Map(string assetPath, string? guid, string bundle, string resourcePath)
    {
        var map = s_Maps.Value.Resources;
        guid ??= $"guid of {assetPath}";
        map.m_Values = [.. map.Values, new() { AssetPath = assetPath, Guid = guid, AssetBundleName = bundle, ResourcePath = resourcePath }];
        map.AfterLoad();
        return new() { Guid = guid };
    }

    private sealed class Maps
    {
        public ResourceMap Resources { get; } = MemoryContent.Packaged.Add(nameof(ResourceMap), new ResourceMap());

        public SceneMap Scenes { get; } = MemoryContent.Packaged.Add(nameof(SceneMap), new SceneMap());

        public SubmoduleMap Submodules { get; } = MemoryContent.Packaged.Add(nameof(SubmoduleMap), new SubmoduleMap());

        public Dictionary<string, AssetBundleMetadata.Json> Bundles { get; } = [];
    }
}
