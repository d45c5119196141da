namespace VantoCore.Scenes;

/// <summary>The adaptors that can stand behind <see cref="SceneMap"/>.</summary>
public enum SceneMapMode { Editor, Player }

/// <summary>Answers for <see cref="SceneMap"/> from the packaged map.</summary>
public static class SceneMapPlayerAdaptor
{
    /// <inheritdoc cref="SceneMap.AssetPathToScenePath"/>
    public static string? AssetPathToScenePath(string? assetPath) =>
        string.IsNullOrEmpty(assetPath) ? null : SceneLoader.ScenePathOf(assetPath);

    /// <inheritdoc cref="SceneMap.Contains"/>
    public static bool Contains(string? guid) => SceneMap.Instance.HasValueForGuid(guid);

    /// <inheritdoc cref="SceneMap.GetAssetBundleName"/>
    public static string? GetAssetBundleName(string? guid) => SceneMap.Instance.ValueForGuid(guid).AssetBundleName;

    /// <inheritdoc cref="SceneMap.GetAssetPath"/>
    public static string? GetAssetPath(string? guid) => SceneMap.Instance.ValueForGuid(guid).AssetPath;

    /// <inheritdoc cref="SceneMap.GetScenePath"/>
    public static string? GetScenePath(string? guid) => AssetPathToScenePath(GetAssetPath(guid));

    /// <inheritdoc cref="SceneMap.GetSceneReference"/>
    public static SceneReference GetSceneReference(string? assetPath) => new(SceneMap.Instance.ValueForAssetPath(assetPath).Guid);
}

/// <summary>Stands for an editor's project files, which the game does not have: every call is refused.</summary>
public static class SceneMapEditorAdaptor
{
    /// <inheritdoc cref="SceneMap.AssetPathToScenePath"/>
    public static string? AssetPathToScenePath(string? assetPath) => throw new InvalidOperationException();

    /// <inheritdoc cref="SceneMap.Contains"/>
    public static bool Contains(string? guid) => throw new InvalidOperationException();

    /// <inheritdoc cref="SceneMap.GetAssetBundleName"/>
    public static string? GetAssetBundleName(string? guid) => throw new InvalidOperationException();

    /// <inheritdoc cref="SceneMap.GetAssetPath"/>
    public static string? GetAssetPath(string? guid) => throw new InvalidOperationException();

    /// <inheritdoc cref="SceneMap.GetScenePath"/>
    public static string? GetScenePath(string? guid) => throw new InvalidOperationException();

    /// <inheritdoc cref="SceneMap.GetSceneReference"/>
    public static SceneReference GetSceneReference(string? assetPath) => throw new InvalidOperationException();
}
