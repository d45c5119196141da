/*
 * Downloads bundles from a local server with one prepared response, and checks what the cache
 * keeps. The constructor packs a single text into m_Bytes, which is both the usual response body
 * and the source of the CRC that Download expects. Download asks for version s_New and steps the
 * host until the result can be read.
 */
using System.Threading;
using Tests.Web;

namespace Tests.Assets;

public sealed class BundleDownloadTests : ContentFileTest
{
    private const string Nowhere = "http://127.0.0.1:1/";

    private static readonly ContentHash s_Old = new(1), s_New = new(2);

    private readonly byte[] m_Bytes;

    public BundleDownloadTests()
    {
        Things.Add("Words", new TextData("hello"));
        m_Bytes = new ContentPacker(Things).Pack(Things);
    }

    [Fact]
    public void A_version_is_fetched_once_and_again_only_if_its_copy_was_damaged()
    {
        using (var server = Serve(m_Bytes)) Assert.Equal("hello", Download(server.Address).Bundle?.Load<TextData>("Words")?.Text);

        // With the server disposed, the bundle can only come from the copy that the first download
        // cached.
        Assert.NotNull(Download(Nowhere).Bundle);

        // Dropping the first byte breaks the cached copy's CRC, which forces a new fetch.
        SafeFile.WriteBytes(BundleCache.FileOf("things", s_New), m_Bytes.AsSpan(1));
        using (var server = Serve(m_Bytes)) Assert.NotNull(Download(server.Address).Bundle);
    }

    [Fact]
    public void A_download_with_another_crc_never_enters_the_cache()
    {
        // The length stays right, so only the CRC can give the change away.
        using var server = Serve([.. m_Bytes[..^1], 0]);

        Assert.Contains("CRC", Download(server.Address).Error);
        Assert.Empty(BundleCache.Versions("things"));
    }

    [Fact]
    public void Versions_are_cleared_all_but_one_or_all()
    {
        foreach (var hash in new[] { s_Old, s_New }) SafeFile.WriteBytes(BundleCache.FileOf("things", hash), m_Bytes);

        Assert.True(BundleCache.ClearOtherVersions("things", s_New));
        Assert.Equal([s_New], BundleCache.Versions("things"));
        Assert.True(BundleCache.ClearAllVersions("things"));
        Assert.Empty(BundleCache.Versions("things"));
    }

    [Theory]
    [InlineData("../things")]
    [InlineData("/things")]
    [InlineData("a\\..\\..\\b")]
    [InlineData("C:things")]
    [InlineData("")]
    public void No_name_leads_out_of_the_cache(string name) => Assert.Contains("cannot be a cached bundle", Download(Nowhere, name).Error);

    private static LocalServer Serve(byte[] body) =>
        new([.. System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {body.Length}\r\n\r\n"), .. body]);

    private BundleDownload Download(string address, string name = "things")
    {
        var download = new BundleDownload(address, name, s_New, BundleCache.CrcOf(m_Bytes));
        // Each check waits up to 1 ms of real time, because host steps alone could outrun the
        // socket.
        Host.StepUntil(() => SpinWait.SpinUntil(() => download.IsDone, 1), limit: 30_000);
        return download;
    }
}
