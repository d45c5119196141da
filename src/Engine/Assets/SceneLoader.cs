namespace Engine;

/// <summary>Adds scenes from the packaged content or from a loaded bundle to those that run.</summary>
public static class SceneLoader
{
    /// <summary>Reads a scene off the main thread and wakes it in one frame, before the load counts as done.</summary>
    /// <param name="path">The scene path or the asset path. A scene that is missing or damaged ends the load with an error.</param>
    public static Loading<LoadedScene> LoadAsync(string? path)
    {
        var library = ContentLibrary.Current;
        var bundles = library.Bundles;
        return new(progress =>
        {
            var (source, assetPath) = Locate(path ?? "", library, bundles);

            // A test's scene is built by the test's own code, which expects the main thread.
            var topLevel = source is MemoryContent ? null : source.ReadScene(assetPath, progress);
            return () => World.Add(assetPath, topLevel ?? source.ReadScene(assetPath, null));
        });
    }

    /// <summary>Reads and wakes a scene inside the call. It is the active scene by the time that its objects wake.</summary>
    /// <exception cref="ContentException">The scene is missing or damaged.</exception>
    public static LoadedScene LoadFirst(string path)
    {
        var library = ContentLibrary.Current;
        var (source, assetPath) = Locate(path, library, library.Bundles);
        return World.Add(assetPath, asActive: true, source.ReadScene(assetPath, null));
    }

    /// <summary>An asset path without its first folder and its extension: "Assets/School/Main.scn" gives "School/Main".</summary>
    public static string ScenePathOf(string assetPath)
    {
        var (firstSlash, dot) = (assetPath.IndexOf('/'), assetPath.LastIndexOf('.'));
        return firstSlash < 0 ? "" : assetPath[(firstSlash + 1)..(dot > assetPath.LastIndexOf('/') ? dot : assetPath.Length)];
    }

    private static (ContentSource Source, string AssetPath) Locate(string path, ContentLibrary library, ContentSource[] bundles)
    {
        foreach (var source in (ContentSource?[])[library.MemoryPackage, .. bundles, library.Package])
        {
            if (source?.FindScene(path) is { } assetPath) return (source, assetPath);
        }

        throw new ContentException($"The scene \"{path}\" is neither packaged nor in a loaded bundle.");
    }
}
