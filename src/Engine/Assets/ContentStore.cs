using System.IO;

namespace Engine;

/// <summary>Where the content that came with the game lies, and how its memory is given back.</summary>
public static class ContentStore
{
    /// <summary>The file of the packaged resources and scenes, in <see cref="Folder"/>.</summary>
    public const string PackageName = "packaged";

    /// <summary>The folder of the packaged bundles, in <see cref="Folder"/>.</summary>
    public const string BundleFolderName = "Bundles";

    /// <summary>The folder of all content: "Content" beside the program, unless another is set before the first load.</summary>
    public static string Folder
    {
        get => ContentLibrary.Current.Folder;
        set => ContentLibrary.Current.Folder = value;
    }

    /// <summary>The folder of the bundles that came with the game.</summary>
    public static string BundleFolder => Path.Combine(Folder, BundleFolderName);

    /// <summary>Makes sure that the packaged content is there and whole, to its last entry.</summary>
    /// <exception cref="ContentException">It is missing or damaged.</exception>
    public static void Check() => ContentFile.OpenChecked(ContentLibrary.Current, ContentLibrary.Current.PackageFile, null).Close();

    /// <summary>Lets go of the assets that nothing refers to any more. It takes a frame, and never touches one that is in use.</summary>
    public static IWaitable ReleaseUnused()
    {
        var library = ContentLibrary.Current;
        var isWorthCollecting = Host.Current is not HeadlessHost;
        return new Loading<object>(_ =>
        {
            library.Package?.ReleaseUnused();
            foreach (var bundle in library.Bundles) bundle.ReleaseUnused();

            // Behind a closed transition a pause is not seen, and only this mode hands a scene file's bytes back to the system.
            if (isWorthCollecting) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            return static () => null;
        });
    }

    internal static string BundlePath(string name) => Path.Combine(BundleFolder, name);
}
