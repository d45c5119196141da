/*
 * Checks the deliveries over the network: the choice between the hosted road and the cloud by
 * region, the question for the host with its cache and time limit, and what a delivery leaves
 * behind when it ends, fails or is given up. Tests typically pack a bundle, build an adaptor for
 * it, wait through Await, and then read the adaptor, the list of requests or the logs. Time passes
 * by host steps, sixty to a second, or by setting the clock.
 */
using System.Threading.Tasks;
using VantoCore.AssetBundles;
using static VantoCore.AssetBundles.DownloadRegionOperation;

namespace Tests.Content;

public sealed class RemoteDeliveryTests : DownloadTest
{
    private const string Hosted = "/named/v1/blocks", Cloud = "/toys/client_api/v1/buckets/box/entry_by_path/content/?path=/v1/blocks";

    /// <summary>
    /// Among these replies only a successful one with the code HK restricts the region, and case
    /// matters: "hk" counts as not restricted, as does a missing code. A reply that is not a
    /// success, or not JSON, gives Unknown, which takes the cloud just like Restricted. The last
    /// two replies repeat the key in escaped forms, for the check of the logs at the end.
    /// </summary>
    [Theory]
    [InlineData("""{"status":"success","countryCode":"SE"}""", 200, DownloadRegion.NotRestricted, Hosted)]
    [InlineData("""{"status":"success","countryCode":"hk"}""", 200, DownloadRegion.NotRestricted, Hosted)]
    [InlineData("""{"status":"success"}""", 200, DownloadRegion.NotRestricted, Hosted)]
    [InlineData("""{"status":"success","countryCode":"HK"}""", 200, DownloadRegion.Restricted, Cloud)]
    [InlineData("""{"status":"fail","countryCode":"SE"}""", 200, DownloadRegion.Unknown, Cloud)]
    [InlineData("""{"status":"success","countryCode":"SE"}""", 403, DownloadRegion.Unknown, Cloud)]
    [InlineData("<html>", 200, DownloadRegion.Unknown, Cloud)]
    [InlineData("""{"status":"fail","query":"\/json\/?key=k%26y%2Bof%20the%20test"}""", 200, DownloadRegion.Unknown, Cloud)]
    [InlineData("""{"status":"fail","query":"k\u0026y\u002bof the test"}""", 200, DownloadRegion.Unknown, Cloud)]
    public void The_region_chooses_the_road(string reply, int status, DownloadRegion region, string road)
    {
        Service.On("GET", "/json/", TestService.Text(reply, status));
        var (completions, events) = (0, new AnalyticsRecorder());

        using var chooser = Await(new HostedAssetBundleOrCloudContentDeliveryAdaptor(Pack("blocks"), false, _ => completions++));

        Assert.Equal("blocks", chooser.assetBundle?.Load<TextData>("note")?.Text);
        Assert.Equal((region, 1), (DownloadRegionService.Instance.DownloadRegionOperation.Result, completions));
        Assert.Equal(("/json/?fields=16386&key=k%26y%2Bof%20the%20test", road), (Asked[0], Asked[^1]));
        Assert.Contains(events, line => line.Contains($"Result={region}"));
        // The pattern fits the key in plain and in percent-encoded form; neither may reach the
        // analytics, infos or warnings.
        Assert.DoesNotMatch("of(%20| )the", string.Concat([.. events, .. TakeInfos(), .. TakeWarnings()]));
    }

    [Fact]
    public void A_restricted_device_asks_nobody_and_the_answer_lasts_five_hours()
    {
        // The device's own region settles it, so the operation is complete as soon as it exists
        // and nothing is sent.
        GetDeviceRegionCodeFunc = () => "CN";
        var first = DownloadRegionService.Instance.DownloadRegionOperation;
        Assert.Equal((OperationStatus.Complete, DownloadRegion.Restricted, 0), (first.Status, first.Result, WebCall.SentCount));

        Host.SetClock(FrameClock.UtcNow.AddHours(4.9));
        Assert.Same(first, DownloadRegionService.Instance.DownloadRegionOperation);
        // 4.9 and 0.2 hours make 5.1, just past the five for which an answer lasts.
        Host.SetClock(FrameClock.UtcNow.AddHours(0.2));
        Assert.NotSame(first, DownloadRegionService.Instance.DownloadRegionOperation);
    }

    [Fact]
    public void Loads_share_one_question_for_the_host_for_fifteen_seconds()
    {
        HostedAssetBundleHostProvider.CollectAppInfo = app => (app["Locale"], app["ProductLine"]) = ("en&x=1", "toys");
        using var first = new HostedAssetBundleAdaptor(Pack("cars"), downloadOnly: true);
        Await(new HostedAssetBundleAdaptor(Pack("blocks"), downloadOnly: true));

        // Select is lazy, so the steps run only in ToList, one after the other. The question asked
        // at the start still serves after 10 seconds, so the count is 1; after 16 seconds it is
        // older than fifteen, and the count is 2.
        var questions = new[] { 10, 6 }.Select(seconds =>
        {
            Host.Step(seconds * 60);
            Await(new HostedAssetBundleAdaptor(Pack("blocks"), downloadOnly: true));
            return Asked.Count(asked => asked == "/config/hab?appVersion=&locale=en%26x%3D1&platform=&bundleId=&productLine=toys");
        });

        Assert.Equal([1, 2], questions.ToList());
    }

    [Theory]
    [InlineData("""{"status":200,"hab":{"host":""}}""", 200)]
    [InlineData("""{"hab":null}""", 200)]
    [InlineData("<html>", 200)]
    [InlineData("""{"hab":{"host":"https://elsewhere.example"}}""", 500)]
    public void Without_a_good_answer_the_default_host_is_used(string reply, int status)
    {
        Service.On("GET", "/config/hab", TestService.Text(reply, status));

        Assert.Null(Await(new HostedAssetBundleAdaptor(Pack("blocks"), downloadOnly: true)).error);
        Assert.Equal("/default/v1/blocks", Asked[^1]);
    }

    [Fact]
    public void A_question_that_is_not_answered_in_thirty_seconds_is_given_up_and_serves_no_later_load()
    {
        var late = new TaskCompletionSource();
        Service.On("GET", "/config/hab", Service.Held(late.Task, TestService.Text("""{"hab":{"host":"late"}}""")));
        using var adaptor = new HostedAssetBundleAdaptor(Pack("blocks"), downloadOnly: true);
        var provider = HostedAssetBundleAdaptor.GetHostProvider(AssetBundleLoader.Instance!);

        Assert.InRange(Host.StepUntil(() => adaptor.isDone, limit: 2000), 1800, 1810);
        // The answer arrives after the adaptor has given up and used the default host. It must not
        // be stored, so the provider has no host name and its data counts as expired.
        late.SetResult();
        Host.Step(2);

        Assert.Equal(("/default/v1/blocks", null, true), (Asked[^1], provider.HostName, provider.HasExpiredData));
        Assert.EndsWith("Ignoring web request return.", TakeWarnings()[^1]);
    }

    [Fact]
    public void A_mere_download_loads_nothing_drops_older_versions_and_needs_no_space_the_second_time()
    {
        var blocks = Pack("blocks");
        SafeFile.WriteText(BundleCache.FileOf("blocks", new(1)), "");

        // ToList makes both downloads run here, in order. The second finds the file in the cache,
        // so it sends no request and reports that the check for disk space can be skipped.
        var downloads = Enumerable.Range(0, 2).Select(_ => Await(new CloudContentDeliveryAdaptor(blocks, downloadOnly: true))).ToList();

        Assert.Equal([(1f, false), (1f, true)], downloads.Select(download => (download.progress, download.canSkipLowDiskSpaceCheck)));
        Assert.Equal([blocks.Hash], BundleCache.Versions("blocks"));
        Assert.Equal([Cloud], Asked);
        Assert.Empty(ContentLibrary.Current.Bundles);
    }

    [Fact]
    public void A_delivery_that_is_given_up_in_any_frame_leaves_no_bundle_open()
    {
        GetDeviceRegionCodeFunc = () => "CN";
        // Each round gives up one frame later than the last, until a round finishes before it is
        // given up. The number in the name makes a new bundle each time, so that none comes from
        // the cache and shortens the way.
        for (var (frames, hasEnded) = (0, false); !hasEnded; frames++)
        {
            var chooser = new HostedAssetBundleOrCloudContentDeliveryAdaptor(Pack($"blocks{frames}"), false, null);
            Host.Step(frames);
            hasEnded = chooser.isDone;
            chooser.assetBundle?.Unload();

            chooser.Dispose();
            Host.Step(5);

            Assert.Empty(ContentLibrary.Current.Bundles);
        }
    }

    [Fact]
    public void What_is_missing_or_throws_ends_a_delivery_with_a_text_and_no_request()
    {
        var blocks = Pack("blocks");
        CloudContentDeliveryOptionsUtil.GetCurrentOptionFunc = null;
        HostedAssetBundleHostProvider.CollectAppInfo = _ => throw new FormatException();
        List<DownloadingAdaptor> adaptors =
        [
            new HostedAssetBundleAdaptor(new(new() { hash = $"{blocks.Hash}" }), false),
            new HostedAssetBundleOrCloudContentDeliveryAdaptor(new(new() { name = "blocks" }), false, _ => Assert.Fail()),
            new CloudContentDeliveryAdaptor(blocks, false),
            new HostedAssetBundleAdaptor(blocks, false),
        ];
        // Cleared only now, after the other adaptors were built, so that just the last one misses
        // the settings.
        HostedAssetBundlePrefs_Generated.Instance = null!;
        adaptors.Add(new HostedAssetBundleAdaptor(blocks, false));

        Assert.Equal(
            [
                "[HAB] Missing asset bundle name", "[HABorCCD] Missing asset bundle hash", "[CCD] Malformed address",
                "[HAB] The download broke off", "[HAB] Could not load HostedAssetBundlePrefs_Generated.",
            ],
            adaptors.ConvertAll(adaptor => Await(adaptor).error));
        Assert.Equal((0, 1), (WebCall.SentCount, TakeErrors().Count));
    }

    private T Await<T>(T adaptor) where T : IAssetBundleAdaptor
    {
        Host.StepUntil(() => adaptor.isDone);
        return adaptor;
    }
}
