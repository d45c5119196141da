/*
 * Checks the queue that downloads contents one after another, each with its resource bundle first
 * and its scene bundle second. The constructor packs six bundles for the contents a, b and c,
 * publishes a map and a project for them, and turns the downloader's events into short lines in
 * m_Told. Tests request or cancel items, change the service or the network and step the host; many
 * then compare the lines in full through AssertTold, which also checks whether errors were logged.
 */
using VantoApp.Content;
using VantoApp.ContentDownloader;
using VantoApp.Project;
using VantoCore.AssetBundles;
using VantoCore.Submodules;
using State = VantoApp.ContentDownloader.ContentDownloadState;

namespace Tests.Content;

public sealed class ContentDownloaderTests : DownloadTest
{
    /// <summary>
    /// Field initialisers run before the base constructors, so the downloader is fetched before
    /// DownloadTest has set up the service.
    /// </summary>
    private readonly AbstractContentDownloader m_Downloader = ContentDownloader.Instance!;
    private readonly List<string> m_Told = [];
    private readonly ContentDownloadItem[] m_Items;

    public ContentDownloaderTests()
    {
        // Each character of the text gives one content, so a has the bundles a and a-scenes.
        ContentInfo[] contents =
            [.. "abc".Select(name => new Farm { m_ResourceAssetBundleName = $"{name}", m_SceneAssetBundleName = $"{name}-scenes" })];
        MemoryContent.Packaged.Add(nameof(SubmoduleMap), new SubmoduleMap());
        MemoryContent.Packaged.Add(ProjectInfo.ResourcePath, new ProjectInfo { m_ContentInfo = contents });
        MemoryContent.Packaged.Add("AssetBundleMap", new TextData(PlainJson.Write(new AssetBundleMap.Json
        {
            assetBundles = [.. "abc".SelectMany(name => new[] { Pack($"{name}").ToJson(), Pack($"{name}-scenes").ToJson() })],
        })));

        m_Items = m_Downloader.GetContentDownloadItems(contents);
        m_Downloader.OnDownloaderDownloadStart += item => m_Told.Add($"start {item.ResourceBundleName}");
        m_Downloader.OnDownloaderDownloadCancel += item => m_Told.Add($"cancel {item.ResourceBundleName}");
        m_Downloader.OnDownloaderDownloadFinish += (item, success) =>
            m_Told.Add($"{(success ? "done" : "failed")} {item.ResourceBundleName}");
        // An error without a bundle, such as a missing network before the start, would leave
        // blanks at the end; Trim removes them.
        m_Downloader.OnDownloaderDownloadError += (error, _, bundle, kind, _) => m_Told.Add($"{error} {bundle} {kind}".Trim());
    }

    private ContentDownloadItem A => m_Items[0];

    private ContentDownloadItem B => m_Items[1];

    [Fact]
    public void A_content_is_downloaded_with_progress_found_by_the_refresh_and_removed_again()
    {
        Service.On("GET", "/named/*", request => Service.Drip(Bundles[request.Path.Split('/')[^1]], 4));
        var progress = new List<float>();
        RefreshAllContent.OnRefreshAllContent();

        A.RequestDownload("test");
        Host.StepUntil(() =>
        {
            progress.Add(A.DownloadProgress);
            return A.State == State.Complete;
        });
        // Progress must never fall. The first bundle covers the lower half and the second the
        // upper, so parts of both must be seen.
        Assert.Equal(progress.Order(), progress);
        Assert.Contains(progress, part => part is > 0f and < 0.5f);
        Assert.Contains(progress, part => part is > 0.5f and < 1f);
        Assert.Empty(ContentLibrary.Current.Bundles);

        // At 60 steps a second, 0 keeps the content for six seconds at least, while 1 below
        // removes it after about three.
        A.RemoveDownload(0f);
        Host.Step(6 * 60);
        Assert.Equal([State.Complete, State.Unknown, State.Unknown], m_Items.Select(item => item.State));

        A.RemoveDownload(1f);
        Assert.InRange(Host.StepUntil(() => A.State == State.Unknown), 180, 186);
        Assert.Empty(BundleCache.Versions("a").Concat(BundleCache.Versions("a-scenes")));
        Assert.Empty(DownloadAssetBundleReference.References);
    }

    [Fact]
    public void A_download_that_loses_the_network_waits_silently_and_goes_first_when_it_is_back()
    {
        Service.On("GET", "/named/v1/a-scenes", TestService.Cut(Bundles["a-scenes"]));
        RequestAll();
        Host.StepUntil(() => A.DownloadProgress >= 0.5f);
        Connectivity.Pretended = Reachability.None;
        Host.Step(200);
        // The broken download returns to the queue instead of ending in the error state, and the
        // lines below show it start again before b. Its first bundle is asked for only once, as it
        // was finished before the cut.
        Assert.Equal(State.Queued, A.State);

        Service.On("GET", "/named/*", Serve);
        Connectivity.Pretended = null;

        AssertTold(
            "start a", "LostWifi a-scenes HostedAssetBundle", "failed a", "start a", "done a", "start b", "done b", "start c", "done c");
        Assert.Single(Asked, "/named/v1/a");
    }

    [Fact]
    public void An_outage_before_a_download_is_told_once_and_a_request_during_it_fails_until_it_is_cancelled()
    {
        A.RequestDownload(null);
        Connectivity.Pretended = Reachability.CarrierData;
        B.RequestDownload(null);
        Host.Step(200);
        // A waits for the network, but B, requested during the outage, fails and stays so even
        // after carrier data is allowed, until CancelDownload clears it.
        Assert.Equal((State.Queued, ContentDownloadError.NoWifi, 0), (A.State, B.Error, WebCall.SentCount));

        ProjectServices.DownloadViaWiFiOnly = false;
        B.RequestDownload(null);
        Assert.Equal(State.Error, B.State);
        B.CancelDownload();
        B.RequestDownload(null);

        AssertTold("NoWifi", "start a", "done a", "start b", "done b");
    }

    [Fact]
    public void A_full_disk_fails_the_whole_queue()
    {
        LowDiskSpaceAssetBundleAdaptor.IsDiskSpaceLow = () => true;

        RequestAll();

        // Only a is started and told; b and c get the same error without an event.
        AssertTold("start a", "RunOutOfDiskSpace a HostedAssetBundle", "failed a");
        Assert.All(m_Items, item => Assert.Equal((State.Error, ContentDownloadError.RunOutOfDiskSpace), (item.State, item.Error)));
    }

    [Fact]
    public void Any_other_failure_and_a_listener_that_throws_cost_only_that_content()
    {
        Service.On("GET", "/named/v1/a", TestService.Text("", 500));
        B.ContentInfo!.m_SceneAssetBundleName = "";
        m_Downloader.OnDownloaderDownloadFinish += (_, _) => throw new FormatException();

        RequestAll();

        AssertTold("start a", "UnknownError a HostedAssetBundle", "failed a", "start b", "UnknownError", "failed b", "start c", "done c");
        Assert.DoesNotContain("/named/v1/a-scenes", Asked);
    }

    [Fact]
    public void Only_cancelling_a_running_download_is_told()
    {
        Service.On("GET", "/named/v1/a", Service.Never());
        RequestAll();
        Host.Step(10);

        B.CancelDownload();
        A.CancelDownload();

        // B was still waiting, so its end is silent, and a's cancellation is told as a failure
        // too.
        AssertTold("start a", "cancel a", "failed a", "start c", "done c");
        Assert.DoesNotContain(Asked, asked => asked is "/named/v1/a-scenes" or "/named/v1/b");
        m_Items[2].CancelDownload();
        Assert.Equal([State.Unknown, State.Unknown, State.Complete], m_Items.Select(item => item.State));
    }

    [Fact]
    public void A_download_that_keeps_losing_a_connection_which_seems_fine_never_holds_the_frame()
    {
        var mock = MockContentDownloader.Instance!;
        mock.MockError = ContentDownloadError.LostWifi;
        var item = mock.GetContentDownloadItem(A.ContentInfo!);
        item.RequestDownload(null);
        // The mock fails again and again while the network seems fine. If it retried inside one
        // frame, this call would not return.
        Host.Step(10);

        mock.MockError = ContentDownloadError.None;
        Host.Step(61);

        Assert.Equal(0.5f, item.DownloadProgress, 0.02f);
        Host.StepUntil(() => item.State == State.Complete, limit: 65);
    }

    private void RequestAll()
    {
        // Each item is requested twice, and the second request must add no second download.
        foreach (var item in m_Items.Concat(m_Items)) item.RequestDownload(null);
    }

    private void AssertTold(params string[] expected)
    {
        Host.Step(120);
        Assert.Equal(expected, m_Told);
        // A cancelled download is told as failed but must log no error.
        Assert.Equal(expected.Any(told => told.StartsWith("failed") && !expected.Contains("cancel a")), TakeErrors().Count > 0);
    }

    private sealed class Farm : ContentInfo;
}
