using System.Buffers;
using System.IO;

namespace Engine;

/// <summary>The downloaded bundles, one file for each name and version. Only whole, checked files ever enter it.</summary>
public static class BundleCache
{
    private static readonly SearchValues<char> s_NameCharacters =
        SearchValues.Create("abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789-_. ");

    /// <summary>The versions of a bundle that are there.</summary>
    public static List<ContentHash> Versions(string name)
    {
        try
        {
            if (FolderOf(name) is not { } folder || !Directory.Exists(folder)) return [];
            return [.. Directory.GetFiles(folder).Select(file => ContentHash.Parse(Path.GetFileName(file))).Where(hash => hash.IsValid)];
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            return [];
        }
    }

    /// <summary>The file that holds a version, or will.</summary>
    /// <exception cref="ContentException">The name could lead out of the cache, or the hash is the zero one.</exception>
    public static string FileOf(string name, ContentHash hash) => FolderOf(name) is { } folder && hash.IsValid
        ? Path.Combine(folder, hash.ToString())
        : throw new ContentException($"\"{name}\" with the hash {hash} cannot be a cached bundle.");

    /// <summary>The CRC that a <see cref="BundleDownload"/> expects of a file.</summary>
    public static uint CrcOf(ReadOnlySpan<byte> bytes) => Checksum.Of(bytes);

    /// <summary>Removes every version of a bundle but one, and tells whether all of those are gone.</summary>
    public static bool ClearOtherVersions(string name, ContentHash kept)
    {
        var isClear = true;
        foreach (var hash in Versions(name).Where(hash => hash != kept))
        {
            try
            {
                File.Delete(FileOf(name, hash));
            }
            catch (Exception exception) when (exception.IsFileError())
            {
                isClear = false;
            }
        }

        return isClear;
    }

    /// <summary>Removes every version of a bundle, and tells whether they are gone.</summary>
    public static bool ClearAllVersions(string name) => ClearOtherVersions(name, default);

    /// <summary>A place beside a version's file for the download to go to.</summary>
    /// <exception cref="ContentException">The cache cannot be written to.</exception>
    internal static string AsideFor(string file)
    {
        try
        {
            return SafeFile.PrepareAside(file);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            throw CannotCache(file, exception);
        }
    }

    /// <summary>Moves a download in if it has the expected CRC (0 expects none) and is a whole content file; else it is deleted.</summary>
    /// <exception cref="ContentException">It was refused, or could not be moved.</exception>
    internal static void Admit(string download, string file, uint crc)
    {
        try
        {
            if (crc != 0 && CrcOfFile(download) != crc) throw new InvalidDataException("its CRC is not the expected one");
            ContentFile.CheckWhole(download);
            File.Move(download, file, overwrite: true);
        }
        catch (Exception exception) when (exception is InvalidDataException || exception.IsFileError())
        {
            Discard(download);
            throw CannotCache(file, exception);
        }
    }

    /// <summary>Deletes a download if it can; the next one of that version sweeps up what stays.</summary>
    internal static void Discard(string download)
    {
        try
        {
            File.Delete(download);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Info($"Could not delete {download}: {exception.Message}");
        }
    }

    private static ContentException CannotCache(string file, Exception cause) =>
        new($"Cannot cache the bundle as \"{file}\": {cause.Message.TrimEnd('.')}.", cause);

    private static uint CrcOfFile(string file)
    {
        using var stream = File.OpenRead(file);
        var chunk = new byte[64 * 1024];
        uint crc = 0;
        while (stream.Read(chunk) is > 0 and var count) crc = Checksum.Of(chunk.AsSpan(0, count), crc);
        return crc;
    }

    /// <summary>A name may have folders in it, each of plain characters and not ending in a dot or blank, which rules out "..".</summary>
    private static string? FolderOf(string name)
    {
        var parts = name.Split('/');
        var isSafe = parts.All(part => part is [.., not ('.' or ' ')] && !part.AsSpan().ContainsAnyExcept(s_NameCharacters));
        return isSafe ? Path.Combine([AppFolders.Cache, "Bundles", .. parts]) : null;
    }
}
