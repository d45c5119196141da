using System.IO;
using System.Text.RegularExpressions;

namespace VantoCore.Resources;

/// <summary>Tells by its path whether a file may be a packaged resource.</summary>
public static partial class ResourceAssetUtility
{
    private static readonly PerRun<Func<string, bool>?> s_IsValidResourceAssetFunc = new();

    /// <summary>A test that takes the place of <see cref="IsValidResourceAsset"/>'s own.</summary>
    public static ref Func<string, bool>? IsValidResourceAssetFunc => ref s_IsValidResourceAssetFunc.Value;

    [GeneratedRegex(@"[a-z0-9]{32}\.asset$|.cs$")]
    private static partial Regex GeneratedOrCode { get; }

    /// <summary>Whether the path leads through a folder named "_Resources_".</summary>
    public static bool IsCustomResourcePath(string? path) => HasFolder(path, ResourceFolderName.Custom);

    /// <summary>Whether the path leads through a folder named "Resources".</summary>
    public static bool IsEngineResourcePath(string? path) => HasFolder(path, ResourceFolderName.Engine);

    /// <summary>Whether the path leads through either kind of resource folder.</summary>
    public static bool IsResourcePath(string? path) => IsCustomResourcePath(path) || IsEngineResourcePath(path);

    /// <summary>Whether the path names a file in a resource folder that is neither code, generated nor meant for an editor.</summary>
    public static bool IsValidResourceAsset(string path) => IsValidResourceAssetFunc?.Invoke(path)
        ?? (IsResourcePath(path) && !HasFolder(path, "Editor") && !Directory.Exists(path) && !GeneratedOrCode.IsMatch(path));

    private static bool HasFolder(string? path, string folder) => path?.Contains($"/{folder}/") ?? false;

    /// <summary>The names of the folders that hold resources.</summary>
    public static class ResourceFolderName
    {
        /// <summary>Resources that are found by guid.</summary>
        public const string Custom = "_Resources_";

        /// <summary>Resources that are found by path.</summary>
        public const string Engine = "Resources";
    }
}
