/*
 * Exercises AndroidStorageHandler, which keeps values in an encrypted file shared between apps and
 * mirrors them in Preferences. A store is opened with the key that the current ServiceSettings
 * yield, so Configure has to run before Open, and a test that needs another salt configures again.
 * Changes reach the file once OneTurn frames have passed, or when the host quits or is minimised;
 * until then the mirror holds them. Opening a second store on the same path plays the part of the
 * next start.
 */
using System.Globalization;
using System.IO;
using System.Security.Cryptography;
using System.Text;
using VantoPlatform;
using VantoUtils;

namespace Tests.Core;

public sealed class SharedStoreTests : GameTest
{
    private const int OneTurn = 181;

    /// <summary>The key of the settings below, and a file of another app under it; both were made by other tools.</summary>
    private const string Key = "8693ef6ec1c8665aaa82ccff4de84cde", TheirFile =
        "wJKH7AIjnF34C+w7ef/3bQyW3uPSHre0dWiF7gdDosoXF96MMRjzLee3+E9hVcmbfBEc3ukwCQ/u"
        + "23yCeD8hESh/V7Pt4blG+cV6SHkXKIu5UEWr2GE3n3KHJbk0Yvfg8JoAVvNmkPSwv5sMU34DXA==";

    /// <summary>
    /// Worked out once at construction, so it does not follow when a test points AppFolders.Shared
    /// elsewhere.
    /// </summary>
    private readonly string m_File = Path.Combine(AppFolders.Shared, "Maker", "storage.dat");

    public SharedStoreTests() => Configure();

    [Fact]
    public void Another_apps_file_is_read_and_written_back_in_its_own_format()
    {
        SafeFile.WriteText(m_File, TheirFile);
        var store = Open();
        Assert.Equal("näck", store.ReadStringFromStore("theirs"));

        store.WriteBoolToStore("ours", true);
        // The save must not come early: after 176 frames the file is still untouched, and the last
        // 5 complete the turn.
        Host.Step(OneTurn - 5);
        Assert.Equal(TheirFile, File.ReadAllText(m_File));
        Host.Step(5);

        using var cipher = Aes.Create();
        cipher.Key = Convert.FromHexString(Key);
        // The format uses the key as the initialisation vector too and fills the last block with
        // zeros, hence no padding mode here and the trimmed '\0' below.
        var plain = cipher.DecryptCbc(Convert.FromBase64String(File.ReadAllText(m_File)), cipher.Key, PaddingMode.None);
        Assert.Equal(
            $$"""{"createdAt":"{{FrameClock.LocalNow:u}}","version":1.0,"data":"""
                + """ "{\"theirs\":\"näck\",\"ratio\":\"1,5\",\"ours\":\"True\"}"}""".TrimStart(),
            Encoding.UTF8.GetString(plain).TrimEnd('\0'));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_changes_just_before_quitting_or_minimising_is_in_the_file_at_the_next_start(bool quits)
    {
        var lasting = Directory.CreateTempSubdirectory("shared-");
        AppFolders.Shared = lasting.FullName;
        var store = Open();
        // The token has to reach the file first; otherwise its absence at the end would not show
        // that the deletion was saved.
        store.SetStringInStore("token", "signed in");
        Host.Step(OneTurn);
        store.DeleteStringFromStore("token");
        store.WriteIntToStore("level", 7);

        if (quits) Host.Dispose();
        else Host.Minimise();
        using var next = quits ? new HeadlessHost() : null;
        Configure();
        AppFolders.Shared = lasting.FullName;
        var again = Open();

        Assert.Equal((false, true), (again.StoreContainsKey("token"), again.DiskStoreContainsKey("level")));
        Assert.Equal(7, again.ReadIntFromStore("level", 0));
        lasting.Delete(recursive: true);
    }

    [Fact]
    public void A_value_that_was_just_set_survives_a_kill()
    {
        var preferences = Path.Combine(AppFolders.Data, "preferences.json");
        Preferences.UseFile(preferences);
        Open().SetStringInStore("token", "signed in");

        Preferences.UseFile(preferences);

        Assert.Equal("signed in", Open().ReadStringFromStore("token"));
    }

    /// <summary>
    /// The three cases fail at different depths: the first is no Base64, the second decodes to 3
    /// bytes and so to no whole AES block, and the third to 16 bytes, one whole block whose content
    /// is not a store.
    /// </summary>
    [Theory]
    [InlineData("not Base64 at all")]
    [InlineData("AAAA")]
    [InlineData("AAAAAAAAAAAAAAAAAAAAAA==")]
    public void An_unreadable_file_is_set_aside_before_the_first_save_and_the_mirror_fills_the_new_one(string damaged)
    {
        SafeFile.WriteText(m_File, damaged);
        Preferences.SetText("token", "from an older version");

        Assert.Equal("from an older version", Open().ReadStringFromStore("token"));
        Host.Step(OneTurn);

        Assert.Equal(damaged, File.ReadAllText($"{m_File}.unread"));
        Assert.True(Open().DiskStoreContainsKey("token"));
        // The text was put into the preferences in the clear; the store has replaced it there with
        // a sealed one.
        Assert.DoesNotContain("older", Preferences.GetText("token"));
    }

    [Fact]
    public void A_failed_save_is_tried_again()
    {
        Open().SetStringInStore("token", "kept");
        // A folder in the file's place makes the write fail. Two turns pass, yet one warning is
        // expected, so repeated failures are not reported again.
        Directory.CreateDirectory(m_File);
        Host.Step(2 * OneTurn);
        Assert.Single(TakeWarnings());

        Directory.Delete(m_File);
        Host.Step(OneTurn);

        Assert.True(Open().DiskStoreContainsKey("token"));
    }

    [Theory]
    [InlineData("", true)]
    [InlineData("short", true)]
    [InlineData("a salt for tests", false)]
    public void Without_a_key_or_leave_to_write_only_the_sealed_mirror_is_used(string salt, bool mayWrite)
    {
        Configure(salt);
        FolderAccess.Pretended = new(IsMounted: true, MayRead: true, mayWrite);
        var store = Open();

        store.SetStringInStore("token", "a secret");
        Host.Step(OneTurn);
        Host.Minimise();

        Assert.False(store.IsSupported);
        Assert.Empty(Directory.GetFileSystemEntries(AppFolders.Shared));
        Assert.Equal("a secret", Open().ReadStringFromStore("token"));
        Assert.DoesNotContain("secret", Preferences.GetText("token"));
        // Each call opens a new store, so the second gets false because the first removed the
        // entry from the mirror itself.
        Assert.Equal((true, false), (Open().DeleteStringFromStore("token"), Open().DeleteStringFromStore("token")));
    }

    [Theory]
    [InlineData("de-DE", 1.5)]
    [InlineData("en-US", -1)]
    public void Numbers_are_written_alike_in_every_language_and_a_comma_never_means_thousands(string culture, double theirs)
    {
        var usual = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new(culture);
        SafeFile.WriteText(m_File, TheirFile);
        var store = Open();

        store.WriteDoubleToStore("ours", 2.5);
        // The foreign "1,5" is 1.5 under de-DE; under en-US it gives the fallback -1 and not 15.
        // The reads must come before the culture is put back.
        var read = (store.ReadStringFromStore("ours"), store.ReadDoubleFromStore("ours", -1), store.ReadDoubleFromStore("ratio", -1));
        CultureInfo.CurrentCulture = usual;

        Assert.Equal(("2.5", 2.5, theirs), read);
    }

    private static void Configure(string salt = "a salt for tests") =>
        ServiceSettings.Current = new() { PassPhrase = "a pass phrase for tests", Salt = salt };

    private static AndroidStorageHandler Open() => new(AESHasher.GetConfiguredKey(), "Maker/storage.dat");
}
