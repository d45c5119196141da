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

    /// <summary>Puts a version in if it has the expected CRC (0 expects none) and is a content file of its stated length.</summary>
    /// <exception cref="ContentException">It was refused, or could not be written.</exception>
    internal static void Write(string file, uint crc, byte[] bytes)
    {
        try
        {
            if (crc != 0 && CrcOf(bytes) != crc) throw new InvalidDataException("its CRC is not the expected one");
            if (bytes.Length < ContentIndex.HeadSize) throw new InvalidDataException("it is not a content file");
            ContentIndex.Read(bytes.Length, (offset, count) => bytes.AsSpan((int)offset, count).ToArray());
            SafeFile.WriteBytes(file, bytes);
        }
        catch (Exception exception) when (exception is InvalidDataException || exception.IsFileError())
        {
            throw new ContentException($"Cannot cache the bundle as \"{file}\": {exception.Message.TrimEnd('.')}.", exception);
        }
    }

    /// <summary>A name may have folders in it, each of plain characters and not ending in a dot or blank, which rules out "..".</summary>
    private static string? FolderOf(string name)
    {
        var parts = name.Split('/');
        var isSafe = parts.All(part => part is [.., not ('.' or ' ')] && !part.AsSpan().ContainsAnyExcept(s_NameCharacters));
        return isSafe ? Path.Combine([AppFolders.Cache, "Bundles", .. parts]) : null;
    }
}
