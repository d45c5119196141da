namespace Engine;

/// <summary>The assets and templates that come with the game, by exact path and type. Each load gives the same object.</summary>
public static class Packaged
{
    /// <summary>The asset, template or template's component at a path; null if there is none of that type.</summary>
    public static T? Load<T>(string path) where T : Node => (T?)Load(path, typeof(T));

    /// <inheritdoc cref="Load{T}"/>
    public static Node? Load(string path, Type type)
    {
        var library = ContentLibrary.Current;
        return library.MemoryPackage.Load(path, type) ?? library.Package?.Load(path, type);
    }

    /// <summary>Does the same off the main thread.</summary>
    public static Loading<Node> LoadAsync(string path, Type type) => new(_ =>
    {
        var node = Load(path, type);
        return () => node;
    });

    /// <summary>Stops keeping an asset or template in memory. It stays whole for those who hold it, and can be loaded again.</summary>
    public static void Release(Node node) => ContentLibrary.Current.Package?.Release(node is Component component ? component.Object : node);
}
