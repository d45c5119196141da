using System.IO;

namespace Engine;

/// <summary>What an entry of a content file holds.</summary>
internal enum EntryKind { Asset, Template, Scene }

/// <summary>One asset, template or scene of a content file.</summary>
/// <param name="Path">Its asset path; for one that was only gathered, a number after a '#'.</param>
/// <param name="Alias">Its resource path or scene path, or nothing.</param>
internal sealed record ContentEntry(string Path, string Alias, EntryKind Kind, int Length, uint Crc)
{
    /// <summary>Where its bytes begin in the file.</summary>
    public long Offset { get; set; }
}

/// <summary>The head of a content file: all that is read to open it.</summary>
/// <remarks>
/// A file is a mark, a version, the length and the CRC of the index, the index, and then the bytes of each entry. The index holds the
/// CRC of each entry, so its own stands for the whole file. An entry is laid out as <see cref="EntryWriter"/> tells.
/// </remarks>
internal sealed record ContentIndex(string Name, StoredType[] Types, ContentEntry[] Entries, uint Crc = 0)
{
    private const uint Mark = 0x544E4F43; // "CONT"
    private const uint Version = 1;
    public const int HeadSize = 16;

    /// <param name="fileLength">The length of the whole file.</param>
    /// <param name="read">Gives the bytes at an offset.</param>
    public static ContentIndex Read(long fileLength, Func<long, int, byte[]> read)
    {
        var head = new ByteReader(read(0, HeadSize));
        if (head.Read<uint>() != Mark) throw new InvalidDataException("it is not a content file");
        if (head.Read<uint>() != Version) throw new InvalidDataException("it was built for another version of the game");
        var (length, crc) = (head.Read<int>(), head.Read<uint>());
        if (length < 0 || length > fileLength - HeadSize) throw new InvalidDataException("it ends too early");

        var data = read(HeadSize, length);
        if (Checksum.Of(data) != crc) throw new InvalidDataException("its index is damaged");
        var bytes = new ByteReader(data);
        var index = new ContentIndex(bytes.Text(), bytes.Many(StoredType.Read), bytes.Many(ReadEntry), crc);

        long end = HeadSize + length;
        foreach (var entry in index.Entries) (entry.Offset, end) = (end, end + entry.Length);
        return end == fileLength ? index : throw new InvalidDataException($"it has {fileLength} bytes in place of {end}");
    }

    public void Write(ByteWriter file)
    {
        var bytes = new ByteWriter();
        bytes.Text(Name);
        bytes.Many(Types, type => type.Write(bytes));
        bytes.Many(Entries, entry =>
        {
            bytes.Text(entry.Path);
            bytes.Text(entry.Alias);
            bytes.Number((int)entry.Kind);
            bytes.Number(entry.Length);
            bytes.Write(entry.Crc);
        });

        foreach (var word in (uint[])[Mark, Version, (uint)bytes.Written.Length, Checksum.Of(bytes.Written)]) file.Write(word);
        file.Put(bytes.Written);
    }

    private static ContentEntry ReadEntry(ByteReader bytes) =>
        new(bytes.Text(), bytes.Text(), (EntryKind)bytes.Index((int)EntryKind.Scene + 1), bytes.Number(), bytes.Read<uint>());
}
