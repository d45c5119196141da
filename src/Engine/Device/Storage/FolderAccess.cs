using System.IO;

namespace Engine;

/// <summary>What the game may do in a folder. A desktop asks for no permission, so the answer comes from trying.</summary>
public readonly record struct FolderAccess(bool IsMounted, bool MayRead, bool MayWrite)
{
    private static readonly PerRun<FolderAccess?> s_Pretended = new();

    /// <summary>The answer to give for every folder in place of the true one.</summary>
    public static ref FolderAccess? Pretended => ref s_Pretended.Value;

    /// <summary>Tries a folder, such as <see cref="AppFolders.Shared"/>, and leaves nothing in it.</summary>
    public static FolderAccess Of(string folder) => Pretended ?? new(
        Directory.Exists(folder),
        Works(() => Directory.EnumerateFileSystemEntries(folder).GetEnumerator()),
        Works(() => File.Create(Path.Combine(folder, $"{Guid.NewGuid():N}.tmp"), 1, FileOptions.DeleteOnClose)));

    private static bool Works(Func<IDisposable> open)
    {
        try
        {
            open().Dispose();
            return true;
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            return false;
        }
    }
}
