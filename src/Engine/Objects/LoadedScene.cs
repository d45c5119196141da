namespace Engine;

/// <summary>One of the scenes that run side by side.</summary>
public sealed class LoadedScene
{
    internal LoadedScene(string path, Transform above)
    {
        AssetPath = path;
        Root = new SceneObject(path, above).Transform;
        Root.SceneOfRoot = this;
    }

    /// <summary>The path that the scene was loaded from; empty for the two that are always there.</summary>
    public string AssetPath { get; }

    /// <summary>Whether the scene is still there.</summary>
    public bool IsLoaded => Root.IsAlive();

    /// <summary>The objects at the top level, in their order.</summary>
    public ReadOnlySpan<Transform> TopLevel => Root.Children;

    /// <summary>The hidden parent of the top level, which spares the tree a special case for "no parent".</summary>
    internal Transform Root { get; }
}
