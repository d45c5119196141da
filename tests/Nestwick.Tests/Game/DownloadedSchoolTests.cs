using System.IO;
using VantoApp.Project;
using VantoCore.AssetBundles;
using VantoPlatform;

namespace Tests.Game;

/// <summary>The real game with the real bundles, which its map says are on the web.</summary>
public sealed class DownloadedSchoolTests : RoadTest
{
    private const string Hosted = "HostedAssetBundle", Cloud = "CloudContentDelivery", Both = $"{Hosted} {Cloud}";

    private readonly TestService m_Service;

    public DownloadedSchoolTests()
    {
        m_Service = new(Host);
        m_Service.On("GET", "/config/hab", TestService.Text($$$"""{"hab":{"host":"{{{m_Service.Address}}}/files/hosted"}}"""));
        ServiceSettings.Current = new()
        {
            BundleHostProvider = m_Service.Address,
            CloudAddress = $"{m_Service.Address}/files/{{PID}}",
            CloudProject = "cloud",
            CloudBucket = "school",
            GeolocationAddress = m_Service.Address,
            GeolocationKey = "secret-key",
            AnalyticsMode = "Development",
            AnalyticsDevelopmentToken = "secret-token",
        };
    }

    private List<string> Roads =>
        [.. m_Service.Requests.Select(request => request.Path.Split('/')).Where(path => path[1] == "files").Select(path => path[2])];

    private static string[] Cached => Directory.GetFiles(AppFolders.Cache, "*", SearchOption.AllDirectories);

    [Theory]
    [InlineData(Hosted, "CN", "hosted")]
    [InlineData(Cloud, "SE", "cloud")]
    [InlineData(Both, "SE", "hosted")]
    [InlineData(Both, "CN", "cloud")]
    public void The_school_comes_by_each_road_with_progress_and_the_second_time_from_the_cache(string kinds, string country, string road)
    {
        Start(kinds, country);
        Serve(bytes => m_Service.Drip(bytes, 8));
        var progress = new SortedSet<float>();

        Host.Tap(Doorway);
        Host.StepUntil(() =>
        {
            progress.Add(Navigator.ProgressReport.TotalProgress);
            return IsPlaying;
        });
        GoHome();
        Connectivity.Pretended = Reachability.None;
        Enter();

        Assert.Equal([road, road], Roads);
        Assert.InRange(progress.Count, 8, 100);
        var written = Directory.GetFiles(AppFolders.Data).Select(File.ReadAllText).ToList();
        Assert.Contains(written, text => text.Contains("[Standalone] App Start"));
        Assert.DoesNotContain([.. TakeInfos(), .. TakeWarnings(), .. written], text => text.Contains("secret-"));
    }

    [Theory]
    [InlineData(Hosted, "cut", "[HAB] The connection broke off")]
    [InlineData(Cloud, "stalled", "[CCD] Request timed out")]
    [InlineData(Hosted, "endless", "[HAB] The reply is too large")]
    [InlineData(Cloud, "corrupt", "its CRC is not the expected one")]
    [InlineData(Both, "circular", "[HAB] HTTP 307")]
    [InlineData(Hosted, "unwritable", "[HAB] Cannot cache")]
    [InlineData(Both, "full", LowDiskSpaceAssetBundleAdaptor.LowDiskSpaceError, ProjectNavigatorError.RunOutOfDiskSpace)]
    [InlineData(Cloud, "offline", null, ProjectNavigatorError.NoInternet)]
    public void A_bad_download_ends_in_the_error_scene_leaves_no_file_and_Retry_works(
        string kinds, string fault, string? text, ProjectNavigatorError error = ProjectNavigatorError.UnknownError)
    {
        Start(kinds, "SE");
        var (limits, obstacle) = (BundleDownload.Limits, Path.Combine(AppFolders.Cache, "Bundles"));
        if (fault == "stalled") BundleDownload.Limits.StallSeconds = 0.3f;
        if (fault == "endless") BundleDownload.Limits.Bytes = 8_000_000;
        if (fault == "unwritable") File.WriteAllText(obstacle, "");
        if (fault == "full") LowDiskSpaceAssetBundleAdaptor.IsDiskSpaceLow = () => Cached.Length > 0;
        if (fault == "offline") Connectivity.Pretended = Reachability.None;
        Serve(bytes => fault switch
        {
            "cut" => TestService.Cut(bytes),
            "stalled" => TestService.Stall(bytes),
            "endless" => TestService.Flood(),
            "corrupt" => TestService.Bytes([.. bytes[..^1], (byte)~bytes[^1]]),
            "circular" => TestService.Redirect("/files/hosted/nestwick-scenes"),
            _ => m_Service.Drip(bytes, 8),
        });

        Host.Tap(Doorway);
        Host.StepUntil(() => Navigator is { State: ProjectNavigatorState.Error, IsReady: true });
        if (fault == "unwritable") File.Delete(obstacle);

        Assert.Equal(error, Navigator.Error);
        Assert.Contains(text ?? "", string.Concat(TakeErrors()));
        Assert.Empty(Cached);

        BundleDownload.Limits = limits;
        LowDiskSpaceAssetBundleAdaptor.IsDiskSpaceLow = null;
        Connectivity.Pretended = null;
        Serve(bytes => TestService.Bytes(bytes));
        Host.Tap(PlaceOf("Retry"));
        Host.StepUntil(() => IsPlaying);
        Assert.Equal(kinds == Cloud || fault == "circular" ? "cloud" : "hosted", Roads[^1]);
    }

    public override void Dispose()
    {
        m_Service.Dispose();
        base.Dispose();
    }

    private void Start(string kinds, string country)
    {
        m_Service.On("GET", "/json/", TestService.Text($$"""{"status":"success","countryCode":"{{country}}"}"""));
        var map = PlainJson.Read<AssetBundleMap.Json>(Packaged.Load<TextData>("AssetBundleMap")!.Text);
        map.remoteAdaptorTypes = kinds.Split(' ');
        foreach (var bundle in map.assetBundles) bundle.adaptorTypes = map.remoteAdaptorTypes;
        MemoryContent.Packaged.Add("AssetBundleMap", new TextData(PlainJson.Write(map)));
        StartAndSkipIntro();
    }

    private void Serve(Func<byte[], TestService.Reply> reply)
    {
        var folder = ContentStore.BundleFolder;
        m_Service.On("GET", "/files/*", (TestRequest request) =>
            reply(File.ReadAllBytes(Path.Combine(folder, (request.Path + request.Query).Split('/')[^1]))));
    }
}
