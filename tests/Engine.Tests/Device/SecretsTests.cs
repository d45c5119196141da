/*
 * Checks that secrets are stored sealed among the preferences and open again in a later run. The
 * sealed text lies in the preference file and the key in a file of its own, both in a temporary
 * folder. A restart is played by disposing the host, creating a new one and calling `UseFolder`
 * again.
 */
using System.IO;

namespace Tests.Device;

public sealed class SecretsTests : GameTest
{
    private readonly DirectoryInfo m_Folder = Directory.CreateTempSubdirectory();

    private string Stored => Path.Combine(m_Folder.FullName, "preferences.json");

    private string KeyFile => Path.Combine(m_Folder.FullName, "secrets.key");

    /// <summary>
    /// After any meddling the answer must be null and not an exception or garbage.
    /// </summary>
    [Theory]
    [InlineData("nothing", "open sesame")]
    [InlineData("the key file is lost", null)]
    [InlineData("the key file is cut", null)]
    [InlineData("a letter is changed", null)]
    [InlineData("another secret is put in its place", null)]
    public void A_secret_lies_sealed_and_comes_back_at_the_next_start_unless_it_was_meddled_with(string meddling, string? expected)
    {
        UseFolder();
        Secrets.Set("token", "open sesame");
        // Holds the same words as "token", so the swap below can fail only because a sealed text
        // belongs to its name.
        Secrets.Set("other", "open sesame");
        var box = Preferences.GetText("token");
        // Position 20 gets a letter that surely differs from the one there, and the length stays
        // the same.
        if (meddling == "a letter is changed") Preferences.SetText("token", box[..20] + (box[20] == 'A' ? 'B' : 'A') + box[21..]);
        if (meddling == "another secret is put in its place") Preferences.SetText("token", Preferences.GetText("other"));
        // Ending the run saves the preferences, so the file can be read from here on. The key file
        // is damaged after this, between the two runs.
        Host.Dispose();
        Assert.DoesNotContain("sesame", File.ReadAllText(Stored));
        // On Unix the key may be read and written by its owner alone.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(KeyFile));
        if (meddling == "the key file is lost") File.Delete(KeyFile);
        if (meddling == "the key file is cut") File.WriteAllBytes(KeyFile, [1]);

        using var next = new HeadlessHost();
        UseFolder();

        Assert.Equal(expected, Secrets.Get("token"));
        // A lost or cut key must not block the name for good: a new secret can be stored and read.
        Secrets.Set("token", "anew");
        Assert.Equal("anew", Secrets.Get("token"));
    }

    [Fact]
    public void A_text_from_before_it_was_a_secret_is_sealed_when_it_is_first_read()
    {
        Preferences.SetText("token", "open sesame");

        Assert.Equal("open sesame", Secrets.Get("token"));

        // The first read replaced the plain text by the sealed one, and the second read has to
        // open that.
        Assert.DoesNotContain("sesame", Preferences.GetText("token"));
        Assert.Equal("open sesame", Secrets.Get("token"));
    }

    public override void Dispose()
    {
        // The base goes first, so whatever it still writes while closing down finds the folder in
        // place.
        base.Dispose();
        m_Folder.Delete(recursive: true);
    }

    private void UseFolder()
    {
        // The data folder decides where the key file lies, so it is set anew for each host, before
        // the first secret is used.
        AppFolders.Data = m_Folder.FullName;
        Preferences.UseFile(Stored);
    }
}
