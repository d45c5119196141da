/*
 * Checks what reaches the disk and what survives when files are damaged, locked, shared or left
 * over. Preferences are changed in memory, written by `Preferences.Save()` or at the end of a run,
 * and read again by a further `Preferences.UseFile(Stored)`, which the tests use to see the file
 * and not the memory. `SafeFile` is tested below that for single files, and the last tests cover
 * the app's folders, drive space and the device identifier. Each test has a temporary folder of
 * its own, removed in `Dispose`.
 */
using System.IO;
using System.Threading;

namespace Tests.Device;

public sealed class StorageTests : GameTest
{
    private readonly DirectoryInfo m_Folder = Directory.CreateTempSubdirectory();

    private string Stored => Path.Combine(m_Folder.FullName, "preferences.json");

    [Fact]
    public void Preferences_in_a_file_are_saved_at_the_end_of_a_run_and_keep_their_kinds()
    {
        Preferences.UseFile(Stored);
        Preferences.SetInt("launches", -3);
        Preferences.SetText("slot/1", "{\"é\"}\n");
        Preferences.SetText("gone", "soon");
        Preferences.Delete("gone");

        // Disposing the host saves without a call to `Save`. The new host knows nothing of the
        // values until it is given the file.
        Host.Dispose();
        using var next = new HeadlessHost();
        Assert.False(Preferences.Has("launches"));
        Preferences.UseFile(Stored);

        Assert.Equal((-3, "{\"é\"}\n", false), (Preferences.GetInt("launches"), Preferences.GetText("slot/1"), Preferences.Has("gone")));
        // A value asked for as the wrong kind counts as absent, so the given default comes back
        // and nothing is converted.
        Assert.Equal((9, "none"), (Preferences.GetInt("slot/1", 9), Preferences.GetText("launches", "none")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("{\"token\": \"secret")]
    public void A_damaged_preference_file_costs_one_warning_and_is_kept_aside_when_the_next_save_replaces_it(string damaged)
    {
        File.WriteAllText(Stored, damaged);

        Preferences.UseFile(Stored);
        Preferences.SetInt("launches", 1);
        // Minimising saves, as the app may not get another chance. This is the save that moves the
        // damaged file aside.
        Host.Minimise();
        Preferences.UseFile(Stored);

        // The warning must not quote the file, which may hold private values. One warning also
        // means that the second `UseFile` found a good file.
        Assert.DoesNotContain("secret", Assert.Single(TakeWarnings()));
        Assert.Equal(1, Preferences.GetInt("launches"));
        Assert.Equal(damaged, File.ReadAllText($"{Stored}.unread"));
    }

    [Fact]
    public void A_file_that_is_locked_for_a_while_is_left_alone_and_loses_nothing()
    {
        File.WriteAllText(Stored, """{ "kept": 1, "dropped": 2 }""");
        // Sharing nothing makes reading fail as well, so the changes below are made without
        // knowing what the file holds.
        using (File.Open(Stored, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            Preferences.UseFile(Stored);
            Preferences.SetInt("new", 3);
            Preferences.Delete("dropped");
            // Saving now would write a file without "kept", so it must refuse and report false.
            Assert.False(Preferences.Save());
        }

        Assert.True(Preferences.Save());

        Preferences.UseFile(Stored);
        // The changes were remembered as changes and applied to the file once it could be read:
        // "kept" survives, "dropped" is gone and gives 0, "new" is added.
        Assert.Equal((1, 0, 3), (Preferences.GetInt("kept"), Preferences.GetInt("dropped"), Preferences.GetInt("new")));
        // A file that was merely locked is not damaged, so no copy is set aside and no temporary
        // file remains.
        Assert.Single(m_Folder.GetFiles());
    }

    [Fact]
    public void A_file_that_is_held_for_a_moment_is_read_once_it_is_free()
    {
        File.WriteAllText(Stored, "whole");
        var scanner = File.Open(Stored, FileMode.Open, FileAccess.Read, FileShare.None);
        // Frees the file after a tenth of a second on another thread, while `OpenRead` below is
        // already trying; it has to wait and try again instead of failing at once.
        new Thread(() =>
        {
            Thread.Sleep(100);
            scanner.Dispose();
        }).Start();

        using var reader = new StreamReader(SafeFile.OpenRead(Stored));

        Assert.Equal("whole", reader.ReadToEnd());
    }

    [Fact]
    public void Saving_keeps_what_a_second_window_wrote_meanwhile()
    {
        File.WriteAllText(Stored, """{ "shared": 1 }""");
        Preferences.UseFile(Stored);
        // Plays the second window. It writes after this run has read "shared" as 1.
        var other = new PreferenceFile(Stored) { ["shared"] = 2, ["theirs"] = 3 };
        other.Save();

        Preferences.SetInt("ours", 4);
        // Merges just what this run changed into the file as it is now. Writing back all that was
        // read would turn "shared" from 2 into 1.
        Preferences.Save();

        Preferences.UseFile(Stored);
        Assert.Equal((2, 3, 4), (Preferences.GetInt("shared"), Preferences.GetInt("theirs"), Preferences.GetInt("ours")));
    }

    [Fact]
    public void A_file_that_was_set_aside_is_never_replaced_by_the_next_one()
    {
        // `ConvertAll` runs at once, so both files have been set aside before the first is read. A
        // reused name would give "second" twice.
        var places = Array.ConvertAll(["first", "second"], text =>
        {
            File.WriteAllText(Stored, text);
            return SafeFile.SetAside(Stored);
        });

        Assert.Equal(["first", "second"], places.Select(File.ReadAllText));
    }

    [Fact]
    public void Writing_sweeps_what_a_killed_process_left_long_ago_but_not_what_another_is_writing()
    {
        // Age is what tells them apart: an hour old is a leftover, a fresh one may belong to a
        // running process.
        var (old, fresh) = ($"{Stored}.1.tmp", $"{Stored}.2.tmp");
        File.WriteAllText(old, "");
        File.WriteAllText(fresh, "");
        File.SetLastWriteTimeUtc(old, DateTime.UtcNow.AddHours(-1));

        SafeFile.WriteText(Stored, "{}");

        Assert.Equal((false, true), (File.Exists(old), File.Exists(fresh)));
    }

    [Fact]
    public void A_save_that_fails_says_so_leaves_nothing_behind_and_is_tried_again()
    {
        Preferences.UseFile(Stored);
        Preferences.SetInt("launches", 1);
        // A folder in the place of the file makes the save fail on each system, whatever rights
        // the user has.
        Directory.CreateDirectory(Stored);

        Assert.False(Preferences.Save());
        Assert.Single(TakeWarnings());
        // `GetFiles` does not list the folder itself, so this finds temporary files that the
        // failed save left.
        Assert.Empty(m_Folder.GetFiles());

        Directory.Delete(Stored);
        // The change must still count as unsaved after the failure, or the file would lack it.
        Assert.True(Preferences.Save());
        Assert.Contains("launches", File.ReadAllText(Stored));
    }

    [Fact]
    public void What_cannot_be_synced_counts_as_written()
    {
        if (OperatingSystem.IsWindows()) return;

        // The system answers as it does for a file on some network drives.
        using var file = File.OpenWrite("/dev/null");

        Assert.Null(Record.Exception(file.FlushToDisk));
    }

    [Fact]
    public void A_headless_run_writes_only_into_a_temporary_folder_that_goes_with_it()
    {
        string[] folders = [AppFolders.Data, AppFolders.Cache, AppFolders.Shared, AppFolders.Pictures];
        // The "slots" folder does not exist yet, so writing has to create it. It also makes sure
        // that a folder with content is removed at the end.
        SafeFile.WriteText(Path.Combine(AppFolders.Data, "slots", "1.json"), "{}");
        Assert.All(folders, folder => Assert.True(Directory.Exists(folder) && folder.StartsWith(Path.GetTempPath())));

        // The paths were copied into the array before, as they are needed after the host has gone.
        Host.Dispose();

        Assert.DoesNotContain(folders, Directory.Exists);
    }

    [Fact]
    public void Trying_a_folder_tells_what_may_be_done_there_and_leaves_nothing_in_it()
    {
        Assert.Equal(new(true, true, true), FolderAccess.Of(m_Folder.FullName));
        // The default value says no to each question: a missing folder is an answer and not an
        // exception.
        Assert.Equal(default, FolderAccess.Of(Path.Combine(m_Folder.FullName, "unplugged")));
        Assert.Empty(m_Folder.GetFileSystemInfos());
    }

    [Fact]
    public void A_folder_that_is_yet_to_be_made_has_the_space_of_its_drive()
    {
        // Two levels of the path are missing, so the space must come from the nearest folder that
        // exists.
        var space = Assert.NotNull(DiskSpace.Of(Path.Combine(m_Folder.FullName, "not", "yet")));

        Assert.InRange(space.Free, 1, space.Total);
    }

    [Fact]
    public void The_device_keeps_its_identifier_as_long_as_the_shared_folder_lasts()
    {
        var first = DeviceFacts.OfThisMachine().UniqueId;
        Assert.Equal(first, DeviceFacts.OfThisMachine().UniqueId);

        // An empty shared folder brings a new identifier, which shows that it is kept there and
        // not derived from the machine alone.
        AppFolders.Shared = m_Folder.FullName;

        Assert.NotEqual(first, DeviceFacts.OfThisMachine().UniqueId);
    }

    public override void Dispose()
    {
        // The base is closed down before the folder is deleted, so late writes neither fail nor
        // bring the folder back.
        base.Dispose();
        m_Folder.Delete(recursive: true);
    }
}
