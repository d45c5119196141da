namespace VantoCore.Scenes;

/// <summary>Tells for the guid of each scene where that is to be found.</summary>
public sealed class SceneMap : GuidMap<SceneMapValue>
{
    /// <summary>The packaged map.</summary>
    public static SceneMap Instance =>
        Packaged.Load<SceneMap>("SceneMap") ?? throw new InvalidOperationException("Could not load scene map.");

    /// <summary>Which adaptor answers: always the player's, and it cannot be changed.</summary>
    public static SceneMapMode Mode
    {
        get => SceneMapMode.Player;
        set => throw new InvalidOperationException();
    }

    /// <summary>The path by which a scene is loaded: its asset path without first folder and extension; null for none.</summary>
    public static string? AssetPathToScenePath(string? assetPath) => SceneMapPlayerAdaptor.AssetPathToScenePath(assetPath);

    /// <summary>Whether the map knows a scene.</summary>
    public static bool Contains(string? guid) => SceneMapPlayerAdaptor.Contains(guid);

    /// <summary>The bundle that holds a scene: empty for none, null for an unknown guid.</summary>
    public static string? GetAssetBundleName(string? guid) => SceneMapPlayerAdaptor.GetAssetBundleName(guid);

    /// <summary>The path of a scene, with its extension; null for an unknown guid.</summary>
    public static string? GetAssetPath(string? guid) => SceneMapPlayerAdaptor.GetAssetPath(guid);

    /// <summary>The path by which a scene is loaded; null for an unknown guid.</summary>
    public static string? GetScenePath(string? guid) => SceneMapPlayerAdaptor.GetScenePath(guid);

    /// <summary>The reference to the scene at an asset path; an empty one if there is none.</summary>
    public static SceneReference GetSceneReference(string? assetPath) => SceneMapPlayerAdaptor.GetSceneReference(assetPath);

    private protected override (string? AssetPath, string? Guid) KeysOf(SceneMapValue value) => (value.AssetPath, value.Guid);
}
