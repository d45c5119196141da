using System.IO;

namespace VantoUtils;

/// <summary>Storage on a desktop: internal is the drive of the game's own files, external that of the shared ones.</summary>
internal static class DiskUtil
{
    /// <exception cref="IOException">The system does not tell.</exception>
    public static DiskSpace Measure(bool isExternalStorage) =>
        DiskSpace.Of(isExternalStorage ? AppFolders.Shared : AppFolders.Data) ?? throw new IOException("The drive does not tell its size.");
}
