namespace VantoCore.Scenes;

/// <summary>Where one scene is to be found.</summary>
public struct SceneMapValue
{
    /// <summary>The scene's path, with its extension.</summary>
    [Authored] public string? AssetPath;

    /// <summary>The scene's guid.</summary>
    [Authored] public string? Guid;

    /// <summary>The bundle that holds the scene; empty for none.</summary>
    [Authored] public string? AssetBundleName;
}
