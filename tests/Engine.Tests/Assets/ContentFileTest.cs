/*
 * Gives derived tests real content files to load. A test first adds its entries to Package, Things
 * and Scenes, then calls WriteFiles, which packs what they hold at that moment; Open and Forge
 * work on the files on disk. Forge changes a written file in place and renews its checksums, so
 * that a test gets past these to the checks behind them. Holding and TargetOf put a node into a
 * small component and take it out again, to follow a reference through a load.
 */
using System.IO;

namespace Tests.Assets;

/// <summary>A test with real content files in a temporary folder: the package, a resource bundle and a scene bundle.</summary>
public abstract class ContentFileTest : GameTest
{
    protected ContentFileTest()
    {
        ContentStore.Folder = AppFolders.Data;
        Things = new("things", Package);
        Scenes = new("scenes", Things);
    }

    protected PackedFile Package { get; } = new(ContentStore.PackageName);

    protected PackedFile Things { get; }

    protected PackedFile Scenes { get; }

    protected string PathOf(PackedFile file) =>
        file == Package ? Path.Combine(ContentStore.Folder, file.Name) : ContentStore.BundlePath(file.Name);

    protected void WriteFiles()
    {
        // One packer gets all three files, so that an entry in one can refer to an entry in
        // another.
        var packer = new ContentPacker(Package, Things, Scenes);
        foreach (var file in new[] { Package, Things, Scenes }) SafeFile.WriteBytes(PathOf(file), packer.Pack(file));
    }

    protected ContentBundle Open(PackedFile file)
    {
        var opening = ContentBundle.OpenAsync(PathOf(file));
        return opening.Finish() ?? throw new InvalidOperationException(opening.Error);
    }

    /// <summary>Changes a file as an attacker or an older build would have it: with every checksum right.</summary>
    protected void Forge(PackedFile file, Action<byte[]> changeIndex, Action<byte[]>? changeEntry = null)
    {
        var bytes = File.ReadAllBytes(PathOf(file));
        var index = ContentIndex.Read(bytes.Length, (at, count) => bytes.AsSpan((int)at, count).ToArray());
        var bodies = index.Entries.Select(entry => bytes.AsSpan((int)entry.Offset, entry.Length).ToArray()).ToList();
        if (changeEntry is not null) bodies.ForEach(changeEntry);

        // The entries keep their offsets and lengths and get only a new checksum, so changeEntry
        // has to alter bytes in place.
        var head = new ByteWriter();
        (index with { Entries = [.. index.Entries.Zip(bodies, (entry, body) => entry with { Crc = Checksum.Of(body) })] }).Write(head);
        var table = head.Written[ContentIndex.HeadSize..].ToArray();
        changeIndex(table);
        // Taken after changeIndex has run. Its bytes replace the last ones of the head, right
        // before the table.
        byte[] crc = BitConverter.GetBytes(Checksum.Of(table));
        SafeFile.WriteBytes(PathOf(file),
            [.. head.Written[..(ContentIndex.HeadSize - crc.Length)], .. crc, .. table, .. bodies.SelectMany(body => body)]);
    }

    internal static SceneObject Holding(string name, Node? target)
    {
        var item = SceneObject.Asleep(name);
        // Set while the object is asleep, so that OnCreated finds the target if a copy wakes
        // later.
        item.Add<Holder>().m_Target = target;
        return item;
    }

    internal static Node? TargetOf(SceneObject? item) => item?.Get<Holder>()?.m_Target;

    internal sealed class Holder : Component
    {
        [Authored] internal Node? m_Target;

        public bool WasWokenWithTarget { get; private set; }

        protected override void OnCreated() => WasWokenWithTarget = m_Target is not null;
    }

    internal sealed class Link : Asset
    {
        [Authored] internal Node? m_Next;
    }
}
