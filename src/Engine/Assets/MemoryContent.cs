using System.Collections.Concurrent;

namespace Engine;

/// <summary>Content that a test puts in place without files, for the present run. It hides files of the same path.</summary>
internal sealed class MemoryContent(string name) : ContentSource(name)
{
    private readonly ConcurrentDictionary<string, Node> m_Nodes = new();
    private readonly ConcurrentDictionary<string, Func<SceneObject[]>> m_Scenes = new();

    /// <summary>The packaged resources and scenes.</summary>
    public static MemoryContent Packaged => ContentLibrary.Current.MemoryPackage;

    /// <summary>The bundle that stands in for the file of this name in the bundle folder.</summary>
    public static MemoryContent Bundle(string name) =>
        ContentLibrary.Current.MemoryBundles.GetOrAdd(ContentStore.BundlePath(name), _ => new(name));

    /// <summary>Takes a bundle away, like a deleted file.</summary>
    public static void RemoveBundle(string name) => ContentLibrary.Current.MemoryBundles.TryRemove(ContentStore.BundlePath(name), out _);

    /// <summary>Puts an asset, or the template of an object or component, at a path.</summary>
    public T Add<T>(string path, T node) where T : Node
    {
        m_Nodes[path] = node is Component component ? component.Object : node;
        return node;
    }

    /// <summary>Puts a scene at an asset path. Each load clones the sleeping trees, each by itself.</summary>
    public void AddScene(string assetPath, params SceneObject[] topLevel) =>
        AddScene(assetPath, () => [.. topLevel.Select(Cloning.CloneAsleep)]);

    /// <summary>Puts a scene at an asset path whose sleeping trees are made for each load, on the main thread.</summary>
    public void AddScene(string assetPath, Func<SceneObject[]> build) => m_Scenes[assetPath] = build;

    public void Remove(string path)
    {
        m_Nodes.TryRemove(path, out _);
        m_Scenes.TryRemove(path, out _);
    }

    public override string? FindScene(string path) =>
        m_Scenes.Keys.FirstOrDefault(key => key == path || SceneLoader.ScenePathOf(key) == path);

    public override SceneObject[] ReadScene(string assetPath, Action<float>? progress) => m_Scenes[assetPath]();

    protected override Node? Find(string path) => m_Nodes.GetValueOrDefault(path).OrNull();
}
