namespace VantoCore.Scenes;

/// <summary>Names a scene by its guid. With a null or empty guid it names none, and all such references are equal.</summary>
public struct SceneReference(string? guid) : IEquatable<SceneReference>
{
    [Authored] internal string? m_Guid = guid;

    /// <summary>The scene's guid.</summary>
    public string? Guid
    {
        readonly get => m_Guid;
        set => m_Guid = value;
    }

    /// <summary>Whether the reference names no scene.</summary>
    public readonly bool IsEmpty => string.IsNullOrEmpty(m_Guid);

    /// <summary>The bundle that holds the scene: empty for none, null for an unknown scene.</summary>
    public readonly string? AssetBundleName => SceneMapPlayerAdaptor.GetAssetBundleName(Key);

    /// <summary>The scene's path with its extension; null for an unknown scene.</summary>
    public readonly string? AssetPath => SceneMapPlayerAdaptor.GetAssetPath(Key);

    /// <summary>The path by which the scene is loaded; null for an unknown scene.</summary>
    public readonly string? ScenePath => SceneMap.AssetPathToScenePath(AssetPath);

    private readonly string Key => m_Guid ?? "";

    /// <summary>Whether both name the same scene.</summary>
    public static bool operator ==(SceneReference left, SceneReference right) => left.Equals(right);

    /// <summary>Whether the two name different scenes.</summary>
    public static bool operator !=(SceneReference left, SceneReference right) => !left.Equals(right);

    public readonly bool Equals(SceneReference other) => Key == other.Key;

    public override readonly bool Equals(object? other) => other is SceneReference reference && Equals(reference);

    public override readonly int GetHashCode() => Key.GetHashCode();

    public override readonly string ToString() => Key;
}
