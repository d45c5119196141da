/*
 * Opens a content file by its index and serves assets, templates and scenes from it by path. A
 * lookup goes through m_Paths to an entry, Reading loads and checks that entry's bytes, and an
 * EntryReader fills the nodes, calling Follow for links, which may lead into another loaded file.
 * Nodes of assets and templates go through m_Taken so that they can be shared, while a scene is
 * built anew at each ReadScene. Instances come from Open or OpenChecked, and entries cannot be
 * read after Close.
 */
using System.IO;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>An open content file. Only its index is in memory: an entry is read, with all it refers to, on first use.</summary>
internal sealed class ContentFile : ContentSource
{
    private readonly ContentLibrary m_Library;
    private readonly string m_File;
    private readonly SafeFileHandle m_Handle;
    private readonly ContentIndex m_Index;
    /// <summary>
    /// An entry's path and its alias, if it has one, both lead to the same index.
    /// </summary>
    private readonly Dictionary<string, int> m_Paths = [];
    private readonly TakenEntries m_Taken;

    private ContentFile(ContentLibrary library, string file, SafeFileHandle handle, ContentIndex index) : base(index.Name)
    {
        m_Library = library;
        m_File = file;
        m_Handle = handle;
        m_Index = index;
        for (var i = 0; i < index.Entries.Length; i++)
        {
            m_Paths[index.Entries[i].Path] = i;
            if (index.Entries[i].Alias.Length > 0) m_Paths[index.Entries[i].Alias] = i;
        }

        // The array belongs to the library and outlives this object, so a file reopened with the
        // same name, CRC and entry count starts from the identities already known.
        m_Taken = new(library.IdentitiesOf(index));
    }

    /// <exception cref="ContentException">The file is missing or damaged.</exception>
    public static ContentFile Open(ContentLibrary library, string file)
    {
        SafeFileHandle? handle = null;
        try
        {
            // The cache may drop a version, and the studio replace a file, while a game has it open.
            handle = File.OpenHandle(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            var index = ContentIndex.Read(RandomAccess.GetLength(handle), (at, count) => ReadBytes(handle, at, count));
            return new(library, file, handle, index);
        }
        catch (Exception exception) when (exception is InvalidDataException or ArgumentException || exception.IsFileError())
        {
            // No object owns the handle yet when opening fails, so it has to be closed here.
            handle?.Dispose();
            throw exception is FileNotFoundException or DirectoryNotFoundException
                ? new ContentException($"The content file \"{file}\" is missing.", exception)
                : Unreadable(file, "", exception);
        }
    }

    /// <summary>Opens a file and checks every entry against its CRC, so that damage shows now and not in the middle of play.</summary>
    /// <exception cref="ContentException">The file is missing or damaged.</exception>
    public static ContentFile OpenChecked(ContentLibrary library, string file, Action<float>? progress)
    {
        var opened = Open(library, file);
        var entries = opened.m_Index.Entries;
        try
        {
            var buffer = new byte[64 * 1024];
            foreach (var entry in entries)
            {
                Check(opened.m_Handle, entry, buffer);
                // Measured by where the entry ends in the file: one that ends at 300, with the
                // last ending at 1200, reports 0.25. Without entries the loop never runs, so
                // entries[^1] is not reached.
                progress?.Invoke((float)(entry.Offset + entry.Length) / (entries[^1].Offset + entries[^1].Length));
            }

            return opened;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            opened.Close();
            throw Unreadable(file, "", exception);
        }
    }

    /// <summary>Reads a file through without taking it into any library.</summary>
    /// <exception cref="InvalidDataException">It is no content file, or a damaged one.</exception>
    public static void CheckWhole(string file)
    {
        // The handle is closed on return, which BundleCache.Admit needs because it moves the file
        // next.
        using var handle = File.OpenHandle(file);
        var buffer = new byte[64 * 1024];
        var index = ContentIndex.Read(RandomAccess.GetLength(handle), (at, count) => ReadBytes(handle, at, count));
        foreach (var entry in index.Entries) Check(handle, entry, buffer);
    }

    /// <summary>
    /// An alias is answered with the entry's own path, and an entry that is not a scene with null.
    /// </summary>
    public override string? FindScene(string path) =>
        m_Paths.TryGetValue(path, out var index) && m_Index.Entries[index] is { Kind: EntryKind.Scene } scene ? scene.Path : null;

    /// <summary>
    /// The path must be a known one, such as FindScene returns; the indexer throws on any other.
    /// </summary>
    public override SceneObject[] ReadScene(string assetPath, Action<float>? progress) => Reading(m_Paths[assetPath], reader =>
    {
        // One map for each load: objects of this scene that link the same material get the same
        // copy, and the next load gets another.
        var ownMaterials = new Dictionary<Node, Node[]>();
        reader.Fill((file, path) => Follow(file, path, ownMaterials), progress);
        return reader.TopLevel;
    });

    // What is packaged under a path is kept for good: the game writes state on its settings assets.
    public override void ReleaseUnused() => m_Taken.LetGo((index, _) => m_Index.Entries[index].Alias.Length == 0);

    public override void Release(Node node) => m_Taken.LetGo((_, held) => held == node);

    public override void Close()
    {
        // A read that begins after this fails with ObjectDisposedException, which Reading reports
        // as an unloaded bundle.
        m_Handle.Dispose();
        m_Taken.LetGo(static (_, _) => true);
    }

    /// <summary>
    /// The first node of an entry is the one that stands for it.
    /// </summary>
    protected override Node? Find(string path) =>
        m_Paths.TryGetValue(path, out var index) && m_Index.Entries[index].Kind != EntryKind.Scene ? NodesOf(index)[0] : null;

    /// <summary>
    /// The cause's own full stop is trimmed, so that the message does not end in two.
    /// </summary>
    private static ContentException Unreadable(string file, string what, Exception cause) =>
        new($"Cannot read {what}the content file \"{file}\": {cause.Message.TrimEnd('.')}.", cause);

    private static byte[] ReadBytes(SafeFileHandle handle, long offset, int count)
    {
        // The array need not be zeroed, since ReadInto either fills it all or throws.
        var bytes = GC.AllocateUninitializedArray<byte>(count);
        ReadInto(handle, offset, bytes);
        return bytes;
    }

    private static void ReadInto(SafeFileHandle handle, long offset, Span<byte> bytes)
    {
        // One read may return less than was asked: if 60 of 100 bytes come, the next asks for 40
        // at offset + 60. Zero means the end of the file.
        for (int done = 0, read; done < bytes.Length; done += read)
        {
            read = RandomAccess.Read(handle, bytes[done..], offset + done);
            if (read == 0) throw new InvalidDataException("it ends too early");
        }
    }

    private static void Check(SafeFileHandle handle, ContentEntry entry, byte[] buffer)
    {
        uint crc = 0;
        // Goes through the entry in buffer-sized parts and carries the CRC along, so 150 KiB with
        // a 64 KiB buffer is read as 64, 64 and 22.
        for (long done = 0; done < entry.Length; done += buffer.Length)
        {
            var part = buffer.AsSpan(0, (int)Math.Min(buffer.Length, entry.Length - done));
            ReadInto(handle, entry.Offset + done, part);
            crc = Checksum.Of(part, crc);
        }

        if (crc != entry.Crc) throw new InvalidDataException($"\"{entry.Path}\" is damaged");
    }

    private Node[] NodesOf(int index) => m_Taken.Held(index) ?? Take(index);

    private Node[] Take(int index) => m_Taken.Take(index, announce => ReadNodes(index, announce));

    private Node[] ReadNodes(int index, Action<Node[]>? announce) => Reading(index, reader =>
    {
        // This has to come before Fill, whose links ask m_Taken through NodesOf and may lead back
        // to this entry while it is being filled.
        announce?.Invoke(reader.Nodes);
        reader.Fill((file, path) => Follow(file, path, ownMaterials: null));
        return reader.Nodes;
    });

    private T Reading<T>(int index, Func<EntryReader, T> fill)
    {
        var entry = m_Index.Entries[index];
        try
        {
            var bytes = ReadBytes(m_Handle, entry.Offset, entry.Length);
            // Checked at each read, before anything is parsed, because Open alone checks no entry.
            if (Checksum.Of(bytes) != entry.Crc) throw new InvalidDataException("it is damaged");
            return fill(new(bytes, entry.Kind, m_Index.Types));
        }
        catch (Exception exception) when (exception is not ContentException)
        {
            // A ContentException from a linked entry passes through unwrapped, so the message
            // names the entry that really failed.
            var cause = exception is ObjectDisposedException ? new IOException("its bundle was unloaded") : exception;
            throw Unreadable(m_File, $"\"{entry.Path}\" from ", cause);
        }
    }

    /// <summary>The nodes of a linked entry. A scene gets materials of its own at each load, because play fades and tints them.</summary>
    private Node[] Follow(string name, string path, Dictionary<Node, Node[]>? ownMaterials)
    {
        // An empty name means a link within this file.
        var file = name.Length == 0 ? this : m_Library.FileNamed(name);
        if (file is null) throw new InvalidDataException($"it needs the bundle \"{name}\", which is not loaded");
        if (!file.m_Paths.TryGetValue(path, out var index) || file.m_Index.Entries[index].Kind == EntryKind.Scene)
            throw new InvalidDataException($"it needs \"{path}\", which \"{file.Name}\" does not hold");

        var nodes = file.NodesOf(index);
        if (ownMaterials is null || nodes[0] is not Material shared) return nodes;
        // ReadNodes goes around m_Taken, so the copy never becomes the shared material. What the
        // copy itself links to is still shared, as ReadNodes follows links without a map.
        return ownMaterials.TryGetValue(shared, out var own) ? own : ownMaterials[shared] = file.ReadNodes(index, null);
    }
}
