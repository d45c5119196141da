/*
 * Checks how the asset bundle map is read from packaged JSON, how it chooses a kind of delivery
 * for a bundle, and how a refresh finds the bundles that still have to be downloaded. Most tests
 * first call Install, which packages a map and then asks for the shared instance, so the JSON must
 * be in place before the instance is first used.
 */
using VantoCore.AssetBundles;
using VantoPlatform;
using static VantoCore.AssetBundles.AssetBundleAdaptorType;

namespace Tests.Content;

public sealed class AssetBundleMapTests : GameTest
{
    private const string Both = "HostedAssetBundle CloudContentDelivery";
    private const string Hash = "000000000000000000000000000000ab";

    /// <summary>
    /// The stored kind wins where both the build and the bundle allow it, and otherwise a kind that
    /// the bundle has is taken. For example, a bundle with CloudContentDelivery and
    /// OnDemandResources under a stored HostedAssetBundle gets OnDemandResources. A bundle without
    /// a known kind gets no adaptor.
    /// </summary>
    [Theory]
    [InlineData("HostedAssetBundle StreamingAssets", true, CloudContentDelivery, StreamingAssets)]
    [InlineData("CloudContentDelivery", true, HostedAssetBundle, CloudContentDelivery)]
    [InlineData(Both, false, HostedAssetBundle, HostedAssetBundle)]
    [InlineData(Both, true, Unknown, CloudContentDelivery)]
    [InlineData(Both, true, CloudContentDelivery, CloudContentDelivery)]
    [InlineData(Both, false, CloudContentDelivery, CloudContentDelivery)]
    [InlineData("CloudContentDelivery OnDemandResources", false, HostedAssetBundle, OnDemandResources)]
    [InlineData("NoSuchKind", true, Unknown, null)]
    public void Each_bundle_gets_the_delivery_that_suits_it_and_none_is_left_waiting(
        string kinds, bool isAutomatic, AssetBundleAdaptorType stored, AssetBundleAdaptorType? expected)
    {
        var map = Install(Both, ("toys", kinds));
        map.UseAutoRemoteAdaptorType = isAutomatic;
        if (isAutomatic) map.AutoRemoteAdaptorType = stored;
        else map.CustomRemoteAdaptorType = stored;

        using var adaptor = map.CreateAdaptor("toys", downloadOnly: true, null);
        Host.StepUntil(() => adaptor is not { keepWaiting: true }, limit: 5);

        Assert.Equal(expected, adaptor?.adaptorType);
        // No service is set up here, so the remote kinds must end with an error inside the five
        // steps and not go on waiting.
        Assert.Equal(expected is null or StreamingAssets, string.IsNullOrEmpty(adaptor?.error));
    }

    [Fact]
    public void A_failure_on_the_hosted_road_switches_to_the_cloud_for_good()
    {
        using var service = new TestService(Host);
        service.On("GET", "/json/", TestService.Text("""{"status":"success","countryCode":"SE"}"""));
        ServiceSettings.Current = new() { GeolocationAddress = service.Address, GeolocationKey = "key", BundleHost = service.Address };
        ServiceAssets.Fill();
        var map = Install(Both, ("toys", Both));
        Host.Step();
        Assert.Equal(HostedAssetBundle, map.AutoRemoteAdaptorType);

        using var adaptor = map.CreateAdaptor("toys", downloadOnly: false, null)!;
        Host.StepUntil(() => adaptor.isDone);
        // The service answers only the region question, so the request for the bundle fails with
        // 404, and this failure makes the map switch.
        Assert.Equal("[HAB] HTTP 404 NotFound", adaptor.error);

        // Six hours later the region is asked again and the answer is still SE, which had led to
        // HostedAssetBundle before; the switch must outlast it.
        Host.SetClock(FrameClock.UtcNow.AddHours(6));
        var again = DownloadRegionService.Instance.DownloadRegionOperation;
        Assert.Equal(1, Host.StepUntil(() => !again.keepWaiting));

        Assert.Equal(CloudContentDelivery, map.AutoRemoteAdaptorType);
    }

    [Fact]
    public void Only_kinds_that_the_build_supports_are_stored_and_read()
    {
        var map = Install("CloudContentDelivery");
        Assert.Equal(CloudContentDelivery, map.AutoRemoteAdaptorType);

        map.CustomRemoteAdaptorType = HostedAssetBundle;
        map.AutoRemoteAdaptorType = (AssetBundleAdaptorType)9;

        // HostedAssetBundle is not among this build's remote kinds and 9 is no kind at all, so
        // both read back as Unknown, with one error for the two assignments together.
        Assert.Equal((Unknown, Unknown), (map.CustomRemoteAdaptorType, map.AutoRemoteAdaptorType));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_map_with_a_repeated_name_loads_as_the_empty_map()
    {
        // One repeated name discards the whole map, and not just the second entry.
        var map = Install("", ("toys", ""), ("toys", ""));

        Assert.Empty(map.AssetBundleNamesToMetadata);
        Assert.Equal(["[AssetBundleMap] Could not parse file AssetBundleMap from resources."], TakeErrors());
    }

    [Fact]
    public void Absent_fields_keep_their_defaults()
    {
        MemoryContent.Packaged.Add("AssetBundleMap",
            new TextData("""{"assetBundles":[{"name":"toys","adaptorTypes":["PlayAssetDelivery"]}]}"""));

        var map = AssetBundleMap.Instance;

        Assert.Equal((0L, false, true), (map.GetFileSize("toys"), map.GetAssetBundleHash("toys").IsValid, map.IsRemote("toys")));
    }

    [Fact]
    public void A_refresh_lists_what_is_neither_packaged_nor_cached_in_its_present_version()
    {
        Install(Both, ("packaged", "StreamingAssets"), ("cached", Both), ("outdated", Both), ("demand", "OnDemandResources"));
        // The file lies under the hash that Install gives to all bundles, so it is the present
        // version; the next one lies under another hash and counts as outdated.
        SafeFile.WriteText(BundleCache.FileOf("cached", ContentHash.Parse(Hash)), "");
        SafeFile.WriteText(BundleCache.FileOf("outdated", new(1)), "");

        var refresh = new RefreshAssetBundlesOperation(AssetBundleLoader.Instance, ["packaged", "cached", "outdated", "demand", "unknown"]);

        Assert.Equal(5, Host.StepUntil(() => !refresh.keepWaiting));
        // A name that the map lacks is listed too, and the order of the request is kept.
        Assert.Equal(["outdated", "demand", "unknown"], refresh.AssetBundlesToDownload);
        Assert.True(refresh.HasRemovableAssetBundles);
    }

    [Fact]
    public void A_refresh_that_cannot_run_is_an_error_and_does_not_wait()
    {
        // No runner, no list, and a runner that is not the loader and sleeps: each must be in the
        // error state straight after construction, without a step.
        RefreshAssetBundlesOperation[] refreshes =
            [new(null, []), new(AssetBundleLoader.Instance, null), new(SceneObject.Asleep("Runner").Add<Camera>(), ["toys"])];

        Assert.All(refreshes, refresh =>
            Assert.Equal(RefreshAssetBundlesOperation.OperationState.Error, refresh.AssetBundleOperationState));
        Assert.Equal(3, TakeErrors().Count);
    }

    private static AssetBundleMap Install(string remoteKinds, params (string Name, string Kinds)[] bundles)
    {
        MemoryContent.Packaged.Add("AssetBundleMap", new TextData(PlainJson.Write(new AssetBundleMap.Json
        {
            remoteAdaptorTypes = remoteKinds.Split(' '),
            assetBundles =
                [.. bundles.Select(bundle =>
                    new AssetBundleMetadata.Json { name = bundle.Name, hash = Hash, adaptorTypes = bundle.Kinds.Split(' ') })],
        })));
        return AssetBundleMap.Instance;
    }
}
