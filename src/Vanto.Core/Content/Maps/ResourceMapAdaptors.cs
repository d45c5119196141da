namespace VantoCore.Resources;

/// <summary>The adaptors that can stand behind <see cref="ResourceMap"/>.</summary>
public enum ResourceMapMode { Editor, Player }

/// <summary>Answers for <see cref="ResourceMap"/> from the packaged map.</summary>
public static class ResourceMapPlayerAdaptor
{
    /// <inheritdoc cref="ResourceMap.Contains"/>
    public static bool Contains(string? assetGuid) => ResourceMap.Instance.HasValueForGuid(assetGuid);

    /// <inheritdoc cref="ResourceMap.GetAssetBundleName"/>
    public static string? GetAssetBundleName(string? assetGuid) => ResourceMap.Instance.ValueForGuid(assetGuid).AssetBundleName;

    /// <inheritdoc cref="ResourceMap.GetAssetPath"/>
    public static string? GetAssetPath(string? assetGuid) => ResourceMap.Instance.ValueForGuid(assetGuid).AssetPath;

    /// <inheritdoc cref="ResourceMap.GetResourcePath"/>
    public static string? GetResourcePath(string? assetGuid) => ResourceMap.Instance.ValueForGuid(assetGuid).ResourcePath;

    /// <inheritdoc cref="ResourceMap.GetResourceReference"/>
    public static ResourceReference GetResourceReference(string? assetPath) =>
        new() { Guid = ResourceMap.Instance.ValueForAssetPath(assetPath).Guid };
}

/// <summary>Stands for an editor's project files, which the game does not have: every call is refused.</summary>
public static class ResourceMapEditorAdaptor
{
    /// <inheritdoc cref="ResourceMap.Contains"/>
    public static bool Contains(string? assetGuid) => throw new InvalidOperationException();

    /// <inheritdoc cref="ResourceMap.GetAssetBundleName"/>
    public static string? GetAssetBundleName(string? assetGuid) => throw new InvalidOperationException();

    /// <inheritdoc cref="ResourceMap.GetAssetPath"/>
    public static string? GetAssetPath(string? assetGuid) => throw new InvalidOperationException();

    /// <inheritdoc cref="ResourceMap.GetResourcePath"/>
    public static string? GetResourcePath(string? assetGuid) => throw new InvalidOperationException();

    /// <inheritdoc cref="ResourceMap.GetResourceReference"/>
    public static ResourceReference GetResourceReference(string? assetPath) => throw new InvalidOperationException();
}
