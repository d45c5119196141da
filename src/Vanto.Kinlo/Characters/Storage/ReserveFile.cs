using System.IO;

namespace VantoKinlo.Storage.ReserveFiles;

/// <summary>Keeps a payload in a file whose room is claimed in advance. Callers name it without its ending ".reserve".</summary>
public static class ReserveFile
{
#pragma warning disable IDE1006
    /// <summary>The bytes that every write must leave free on the disk.</summary>
    public const int _MinimumDiskSpace = 102400;
#pragma warning restore IDE1006

    /// <summary>Whether the file is there.</summary>
    public static bool Exists(string path) => File.Exists(GetReservePath(path));

    /// <summary>Makes the file, or lengthens it, so that a payload of some length fits; tells whether it does now.</summary>
    public static bool Reserve(string path, int byteCount) => Exists(path) ? Enlarge(path, byteCount) : CreateReserve(path, byteCount);

    /// <summary>Replaces the payload, and tells whether that worked. The file never gets shorter.</summary>
    /// <exception cref="FileNotFoundException">Nothing was reserved.</exception>
    public static bool WriteAllBytes(string path, byte[] bytes)
    {
        var file = GetReservePath(path);
        var oldLength = new FileInfo(file).Length;
        return Attempt(file, nameof(WriteAllBytes), () =>
        {
            var needed = (long)ReserveFileHeader.SizeOf + bytes.Length;
            if (!HasSufficientDiskSpace(file, needed)) return false;
            Write(file, FileMode.Open, bytes, Math.Max(oldLength, needed));
            if (needed > oldLength)
                Log.Warning($"[ReserveFile] Written file filled/enlarged reserve file '{file}' [+{needed - oldLength} to {oldLength}]");
            return true;
        });
    }

    /// <summary>The payload, or as much of it as the file holds.</summary>
    /// <exception cref="InvalidDataException">It is some other kind of file.</exception>
    /// <exception cref="ArgumentOutOfRangeException">It is of another version.</exception>
    public static byte[] ReadAllBytes(string path)
    {
        using var reader = new BinaryReader(File.OpenRead(GetReservePath(path)));
        var header = ReadFileHeader(reader);
        if (header.Label != ReserveFileHeader.VantoLabel) throw new InvalidDataException($"Not a reserve file: '{path}'");
        if (header.Version != ReserveFileHeader.CurrentVersion)
        {
            throw new ArgumentOutOfRangeException(
                nameof(header.Version), header.Version, $"Unsupported reserve file version {header.Version} in '{path}'");
        }
        return reader.ReadBytes(checked((int)Math.Min(header.ContentsSize, reader.BaseStream.Length - ReserveFileHeader.SizeOf)));
    }

    /// <summary>Removes the file, and gives its room back.</summary>
    public static void Delete(string path) => File.Delete(GetReservePath(path));

    internal static string GetReservePath(string inputPath) => inputPath + ".reserve";

    private static bool CreateReserve(string path, int byteCount)
    {
        var file = GetReservePath(path);
        Log.Info($"[ReserveFile] Creating reserve file '{file}' [{byteCount}]");
        return Attempt(file, nameof(CreateReserve), () =>
        {
            ArgumentOutOfRangeException.ThrowIfNegative(byteCount);
            new FileInfo(file).Directory?.Create();
            var length = (long)ReserveFileHeader.SizeOf + byteCount;
            if (!HasSufficientDiskSpace(file, length)) return false;
            Write(file, FileMode.CreateNew, [], length);
            return true;
        });
    }

    private static bool Enlarge(string path, int newByteCount)
    {
        var file = GetReservePath(path);
        return Attempt(file, nameof(Enlarge), () =>
        {
            var growth = (long)ReserveFileHeader.SizeOf + newByteCount - new FileInfo(file).Length;
            if (growth <= 0) return true;
            Log.Warning($"[ReserveFile] Enlarging reserve file '{file}' [+{growth} to {newByteCount}]");
            if (!HasSufficientDiskSpace(file, growth)) return false;
            using var stream = new FileStream(file, FileMode.Append, FileAccess.Write);
            stream.Write(new byte[growth]);
            return true;
        });
    }

    /// <summary>Writes the whole file in one go over what is there. The zeros are real ones: a hole would claim no room.</summary>
    private static void Write(string file, FileMode mode, byte[] payload, long length)
    {
        var image = new byte[length];
        using (var writer = new BinaryWriter(new MemoryStream(image)))
        {
            WriteFileHeader(new(payload.Length), writer);
            writer.Write(payload);
        }
        using var stream = new FileStream(file, mode, FileAccess.Write);
        stream.Write(image);
        stream.FlushToDisk();
    }

    private static ReserveFileHeader ReadFileHeader(BinaryReader reader) =>
        new(reader.ReadUInt32(), reader.ReadUInt32(), reader.ReadInt64());

    private static void WriteFileHeader(ReserveFileHeader header, BinaryWriter writer)
    {
        writer.Write(header.Label);
        writer.Write(header.Version);
        writer.Write(header.ContentsSize);
    }

    private static long FreeBytes(string file) => DiskSpace.Of(file)?.Free ?? long.MaxValue;

    private static bool HasSufficientDiskSpace(string file, long spaceRequired) => FreeBytes(file) >= spaceRequired + _MinimumDiskSpace;

    private static void LogDiskSpace(string context, long space) => Log.Info($"[ReserveFile] [{context}] '{space}' bytes free on disk");

    private static bool Attempt(string file, string operation, Func<bool> work)
    {
        var free = FreeBytes(file);
        try
        {
            return work();
        }
        catch (Exception exception)
        {
            LogDiskSpace($"Exception in {operation}", free);
            Log.Exception(exception);
            return false;
        }
    }
}
