using System.IO;
using VantoMoments;

namespace Tests.Capture;

/// <summary>A test in a title that has moments, and is offline until the test says otherwise.</summary>
public abstract class MomentsTest : GameTest
{
    protected TestMoments Adaptor { get; } = new();

    protected static string AccountFolder => MomentsCache.GetAccountUploadFolder("family")!;

    /// <summary>The names of the folders in the account's cache.</summary>
    protected static string[] Cached =>
        Directory.Exists(AccountFolder) ? [.. new DirectoryInfo(AccountFolder).GetDirectories().Select(item => item.Name).Order()] : [];

    /// <summary>Two pixels, red above blue.</summary>
    protected static Texture Picture() => new(1, 2, [new(0, 0, 255), new(255, 0, 0)]);

    /// <summary>Puts a file at a path from the account's folder, and returns its full path.</summary>
    protected static string Put(string path, int bytes = 1, int daysOld = 0)
    {
        path = Path.GetFullPath(path, AccountFolder);
        SafeFile.WriteBytes(path, new byte[bytes]);
        File.SetLastWriteTimeUtc(path, DateTime.UtcNow.AddDays(-daysOld));
        return path;
    }
}
