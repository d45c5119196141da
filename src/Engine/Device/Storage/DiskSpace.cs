using System.IO;

namespace Engine;

/// <summary>The size of a drive and what is left of it, in bytes.</summary>
public readonly record struct DiskSpace(long Total, long Free)
{
    private static readonly PerRun<DiskSpace?> s_Pretended = new();

    /// <summary>The answer to give for every folder in place of the true one.</summary>
    public static ref DiskSpace? Pretended => ref s_Pretended.Value;

    /// <summary>The space of the drive that a folder lies on, or would lie on; null if the system does not tell.</summary>
    public static DiskSpace? Of(string folder)
    {
        if (Pretended is not null) return Pretended;
        try
        {
            var existing = new DirectoryInfo(folder);
            while (existing is { Exists: false, Parent: { } parent }) existing = parent;
            var drive = new DriveInfo(existing.FullName);
            return new(drive.TotalSize, drive.AvailableFreeSpace);
        }
        catch (Exception exception) when (exception is ArgumentException || exception.IsFileError())
        {
            return null;
        }
    }
}
