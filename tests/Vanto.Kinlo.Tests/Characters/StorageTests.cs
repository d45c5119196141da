/*
 * Runs the save, load and delete calls of KinloCharacterStorage against its providers, and checks
 * the files that they leave on disk. The tests share slot file 2.json and go through Save, Load
 * and Delete, which turn a callback into a returned result by way of Result. A provider is chosen
 * by assigning StorageProvider or by putting a provider component into the scene; otherwise the
 * default one writes plain files. The tests of ReserveFile work on its bytes directly, without the
 * storage class.
 */
using System.IO;
using VantoKinlo.Storage;
using VantoKinlo.Storage.ReserveFiles;
using static Tests.Characters.Records;

namespace Tests.Characters;

public sealed class StorageTests : GameTest
{
    private static string Folder => Path.Combine(AppFolders.Data, "VantoKinlo", "CharacterStorage");

    private static string SlotFile => Path.Combine(Folder, "2.json");

    /// <summary>
    /// The case "files" matches none of the conditions below and so runs with the provider that is
    /// in place by default.
    /// </summary>
    [Theory]
    [InlineData("files")]
    [InlineData("reserved")]
    [InlineData("preferences")]
    [InlineData("scene")]
    public void Each_provider_keeps_replaces_and_deletes_a_slot_by_itself(string provider)
    {
        if (provider == "scene") new SceneObject("storage").Author<DevKinloStorageProvider>();
        if (provider == "reserved") KinloCharacterStorage.StorageProvider = new ReservedLocalKinloStorageProvider();
        if (provider == "preferences") KinloCharacterStorage.StorageProvider = new PlayerPrefsKinloStorageProvider();
        // A slot that was never saved gives a result with just its index and a null definition.
        // The same result is expected again after the delete.
        Assert.Equal(new(new(2, null)), Load(2));

        // Slot 2 gets a long name and then a short one, so leftovers of the first text would spoil
        // the second load. Slot 3 shows that replacing and deleting leave a neighbour alone.
        foreach (var (slot, name) in new[] { (2, "A long first one"), (3, "Other"), (2, "Second") })
            Assert.True(Save(slot, name).IsSuccessful);
        Assert.Equal("Second", Shape(Load(2).Character.Definition));
        // Only the file provider leaves 2.json itself, which also proves that the other cases
        // really used another provider.
        Assert.Equal(provider == "files", File.Exists(SlotFile));

        Assert.True(Delete(2).IsSuccessful);
        Assert.Equal(new(new(2, null)), Load(2));
        Assert.Equal("Other", Shape(Load(3).Character.Definition));
    }

    [Fact]
    public void A_file_is_the_bare_text_and_the_caller_hears_of_it_before_the_listeners()
    {
        var heard = new List<string>();
        KinloCharacterStorage.DidCompleteSave += result => heard.Add($"listener {result.ErrorMessage}");

        KinloCharacterStorage.Save(new(2, new()), _ => heard.Add("caller"));
        // A null definition is refused with a message, and the caller's callback may be null; the
        // listeners still hear of the failure.
        KinloCharacterStorage.Save(new(2, null), null);

        // A successful save has no message to print, so its line ends right after the blank.
        Assert.Equal(["caller", "listener ", "listener Failed to save empty character 2"], heard);
        // Comparing bytes and not text means that a byte order mark or a trailing line break would
        // fail the test.
        Assert.Equal("""{"version":1,"parts":[],"properties":[]}"""u8.ToArray(), File.ReadAllBytes(SlotFile));
    }

    [Fact]
    public void A_save_never_writes_into_the_old_file()
    {
        Save(2, "Old");
        // Sharing delete access lets the file be replaced while this reader holds it open. The
        // reader has read nothing yet, so it would see "New" if the save wrote into the same file.
        using var old = new StreamReader(new FileStream(SlotFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete));

        Save(2, "New");

        Assert.Contains("Old", old.ReadToEnd());
        // The slot file must be the only one in the folder, so a save may not leave a temporary
        // file behind.
        Assert.Equal([SlotFile], Directory.GetFiles(Folder));
    }

    [Fact]
    public void A_save_that_the_disk_refuses_is_a_failure()
    {
        // This turns 2.json into a folder with something in it, so no file can be written or moved
        // to that path.
        Directory.CreateDirectory(Path.Combine(SlotFile, "in the way"));

        var result = Save(2, "A");

        Assert.True(result is { IsSuccessful: false, ErrorMessage.Length: > 0 });
        Assert.StartsWith($"Failed to save character JSON '{SlotFile}'", TakeErrors()[0]);
        Assert.False(Load(2).IsSuccessful, "What cannot be read is not an empty slot.");
        TakeErrors();
    }

    /// <summary>
    /// The first case is a file of no length, which must fail, unlike a missing file, which is an
    /// empty slot. The third is well-formed JSON stretched by 300,000 blanks. In the fourth each
    /// repeat opens an object, an array and another object, so 5,000 repeats nest about 15,000
    /// levels deep.
    /// </summary>
    [Theory]
    [InlineData("", 0, "")]
    [InlineData("""{"version":1,"parts":[{"partId":"A","slo""", 0, "")]
    [InlineData("""{"version":1}""", 300_000, " ")]
    [InlineData("""{"version":1,"parts":[""", 5000, """{"slots":[{"part":""")]
    public void A_file_that_is_empty_cut_huge_or_bottomless_fails_and_stays_as_it_is(string start, int repeats, string filling)
    {
        var text = start + string.Concat(Enumerable.Repeat(filling, repeats));
        SafeFile.WriteText(SlotFile, text);

        Assert.True(Load(2) is { IsSuccessful: false, ErrorMessage.Length: > 0, Character: { Index: 2, Definition: null } });
        Assert.StartsWith($"Failed to load character JSON '{SlotFile}'", TakeErrors()[0]);
        // A failed load must not repair, replace or delete the file, so that its content can still
        // be rescued.
        Assert.Equal(text, File.ReadAllText(SlotFile));
    }

    [Fact]
    public void A_scenes_provider_can_copy_the_real_characters_and_leaves_them_alone()
    {
        Save(1, "Real");
        // From here on Save, Load and Delete reach the scene's provider, and "Real" can be loaded
        // from it only because GetAllFromCreator copies it.
        var scenes = new SceneObject("storage").Author<DevKinloStorageProvider>();

        scenes.GetAllFromCreator();
        Assert.Equal("Real", Shape(Load(1).Character.Definition));
        Assert.Equal("Invalid index", Save(5, "A").ErrorMessage);
        Delete(1);
        // Destroying the provider's object brings the earlier provider back. The delete above hit
        // only the copy, so the real slot 1 still loads.
        scenes.Object.DestroyNow();

        Assert.Equal("Real", Shape(Load(1).Character.Definition));
    }

    [Fact]
    public void A_reserve_file_grows_but_never_shrinks_and_pads_with_zeros()
    {
        Assert.True(ReserveFile.Reserve(SlotFile, 1000));
        // The file is a 16-byte header followed by the reserved space: 5 listed bytes and 1011
        // zeros make 1016, which is 16 + 1000.
        Assert.Equal([0x90, 0x5A, 0, 0, 1, .. new byte[1011]], Reserved());

        ReserveFile.WriteAllBytes(SlotFile, [.. Enumerable.Repeat((byte)7, 2000)]);
        // 2000 bytes do not fit into the 1000 reserved, so the file of 1016 bytes grows by 1000,
        // with a warning.
        Assert.Contains("[+1000 to 1016]", Assert.Single(TakeWarnings()));
        ReserveFile.WriteAllBytes(SlotFile, [1, 2, 3]);
        // Reserving 500 is less than the file already has and changes nothing; 2100 extends it.
        Assert.True(ReserveFile.Reserve(SlotFile, 500) && ReserveFile.Reserve(SlotFile, 2100));

        // Byte 8 now holds the 3, the length of the content, which starts at byte 16. The old
        // sevens are overwritten with zeros, and 16 + 3 + 2097 gives 2116 bytes, the header plus
        // 2100.
        Assert.Equal([0x90, 0x5A, 0, 0, 1, 0, 0, 0, 3, 0, 0, 0, 0, 0, 0, 0, 1, 2, 3, .. new byte[2097]], Reserved());
        Assert.Equal([1, 2, 3], ReserveFile.ReadAllBytes(SlotFile));

        static byte[] Reserved() => File.ReadAllBytes($"{SlotFile}.reserve");
    }

    [Fact]
    public void A_nearly_full_disk_fails_a_reserved_save_and_keeps_the_old_character()
    {
        KinloCharacterStorage.StorageProvider = new ReservedLocalKinloStorageProvider();
        Save(2, "Old");
        // The shortage is pretended only after the first save, so "Old" is written normally and
        // the second save alone meets it.
        DiskSpace.Pretended = new(1_000_000, 50_000);

        Assert.Equal("Failed to write bytes", Save(2, "New").ErrorMessage);
        Assert.Equal("Old", Shape(Load(2).Character.Definition));
    }

    /// <summary>
    /// Damage to byte 0 or byte 4 makes reading throw. Byte 13 lies beyond the low byte of the
    /// length at 8, and damage there yields the 10 reserved bytes and no more.
    /// </summary>
    [Theory]
    [InlineData(0, typeof(InvalidDataException))]
    [InlineData(4, typeof(ArgumentOutOfRangeException))]
    [InlineData(13, null)]
    public void A_reserve_header_is_not_trusted(int damagedByte, Type? error)
    {
        ReserveFile.Reserve(SlotFile, 10);
        var bytes = File.ReadAllBytes($"{SlotFile}.reserve");
        bytes[damagedByte] = 99;
        File.WriteAllBytes($"{SlotFile}.reserve", bytes);

        if (error is null) Assert.Equal(10, ReserveFile.ReadAllBytes(SlotFile).Length);
        else Assert.Throws(error, () => ReserveFile.ReadAllBytes(SlotFile));
    }

    private static KinloStorageResult Save(int slot, string part) =>
        Result(done => KinloCharacterStorage.Save(new(slot, Record(Part(part))), done));

    private static KinloStorageResult Load(int slot) => Result(done => KinloCharacterStorage.Load(slot, done));

    private static KinloStorageResult Delete(int slot) => Result(done => KinloCharacterStorage.Delete(slot, done));

    /// <summary>
    /// Expects the callback exactly once and before the operation returns: a late, missing or
    /// repeated call fails at Assert.Single.
    /// </summary>
    private static KinloStorageResult Result(Action<Action<KinloStorageResult>> operation)
    {
        var results = new List<KinloStorageResult>();
        operation(results.Add);
        return Assert.Single(results);
    }
}
