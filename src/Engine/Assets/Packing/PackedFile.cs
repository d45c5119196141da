namespace Engine;

/// <summary>The plan of one content file: what it holds under which paths. <see cref="ContentPacker"/> adds what that refers to.</summary>
/// <param name="name">The bundle's name, or <see cref="ContentStore.PackageName"/>.</param>
/// <param name="basis">The file that is always loaded while this one is, so that this one may refer into it and into its basis.</param>
public sealed class PackedFile(string name, PackedFile? basis = null)
{
    /// <summary>The name of the file.</summary>
    public string Name => name;

    internal List<PackedEntry> Entries { get; } = [];

    /// <summary>This file, its basis, and so on.</summary>
    internal PackedFile[] Reach => field ??= [this, .. basis?.Reach ?? []];

    /// <summary>Adds an asset, or the sleeping template that an object or component is the top of.</summary>
    /// <param name="assetPath">The path by which it is loaded.</param>
    /// <param name="node">The asset, object or component.</param>
    /// <param name="resourcePath">A second path, for a packaged resource.</param>
    public void Add(string assetPath, Node node, string resourcePath = "") => Entries.Add(PackedEntry.OwnerOf(node) switch
    {
        SceneObject template => new(EntryKind.Template, [template], assetPath, resourcePath) { Home = this },
        var asset => new(EntryKind.Asset, [asset], assetPath, resourcePath) { Home = this },
    });

    /// <summary>Adds a scene by its sleeping top-level objects.</summary>
    public void AddScene(string assetPath, params IEnumerable<SceneObject> topLevel) =>
        Entries.Add(new(EntryKind.Scene, [.. topLevel], assetPath, SceneLoader.ScenePathOf(assetPath)) { Home = this });
}
