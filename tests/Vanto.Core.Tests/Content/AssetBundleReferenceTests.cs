/*
 * Checks how users of an asset bundle share one counted reference, and what becomes of the bundle
 * when they let go of it, when the load fails or when the disk runs full. The constructor adds the
 * bundle "toys" before each test; the tests then load it through the loader or hold the reference
 * directly.
 */
using VantoCore.AssetBundles;

namespace Tests.Content;

public sealed class AssetBundleReferenceTests : GameTest
{
    public AssetBundleReferenceTests() => TestContent.AddBundle("toys");

    [Fact]
    public void All_users_share_one_load_and_the_last_release_unloads_at_once()
    {
        var reference = AssetBundleReference.FindOrCreateReference("toys");
        reference.Retain();
        var request = AssetBundleLoader.LoadAsync("toys");
        Host.Step(5);
        var bundle = reference.assetBundle;
        Assert.Equal((true, 1f, bundle), (bundle?.IsLoaded, request.progress, request.assetBundle));
        Assert.Single(TakeInfos(), line => line.StartsWith("[StreamingAssetsAdaptor] Load asset bundle"));

        request.Dispose();
        // The second call must not count as another release, or the bundle would go while the
        // reference above still holds it.
        request.Dispose();
        Assert.True(bundle?.IsLoaded);
        reference.Release();

        Assert.False(bundle?.IsLoaded);
        Assert.Equal(["AssetBundleReference.Dispose(): toys"], TakeWarnings());
    }

    [Fact]
    public void A_reference_that_nobody_retains_goes_when_its_load_ends_and_stays_gone()
    {
        var old = AssetBundleReference.FindOrCreateReference("toys");
        Host.StepUntil(() => old.isDone);
        Assert.Null(AssetBundleReference.FindReference("toys"));
        using var fresh = AssetBundleLoader.LoadAsync("toys");

        // The old reference is dead though a new one with the same name lives. Holding and
        // releasing it must neither load again, unload the new one's bundle nor tell a second
        // disposal.
        old.Retain();
        old.Release();
        Host.Step(3);

        Assert.Null(old.assetBundle);
        Assert.True(fresh.assetBundle?.IsLoaded);
        Assert.Single(TakeWarnings());
    }

    [Fact]
    public void A_failed_load_tells_its_kind_and_can_be_tried_again_once_released()
    {
        MemoryContent.RemoveBundle("toys");
        var failed = AssetBundleReference.FindOrCreateReference("toys");
        failed.Retain();
        Host.StepUntil(() => failed.isDone);
        Assert.Equal((-1f, AssetBundleAdaptorType.StreamingAssets, null), (failed.progress, failed.errorAdaptorType, failed.adaptor));
        Assert.Equal($"Could not load asset bundle from file: {ContentStore.BundlePath("toys")}", failed.error);

        // References are shared by name, so the failed one has to go before a new load can get a
        // fresh start.
        failed.Release();
        MemoryContent.Bundle("toys");
        using var retry = AssetBundleLoader.LoadAsync("toys");
        Host.StepUntil(() => retry.isDone);

        Assert.NotNull(retry.assetBundle);
    }

    [Fact]
    public void A_bundle_that_the_map_lacks_fails_at_once()
    {
        using var request = AssetBundleLoader.LoadAsync("other");

        Assert.Equal((true, "Could not create adaptor for asset bundle: other"), (request.isDone, request.error));
        Assert.Equal(["[AssetBundleMap] Could not find metadata for asset bundle other"], TakeErrors());
    }

    [Fact]
    public void A_bundle_that_arrives_after_its_adaptor_was_disposed_is_unloaded()
    {
        // Disposed before the first step, so the bundle arrives with nobody to take it.
        new StreamingAssetsAdaptor("toys", new(ContentStore.BundleFolder), downloadOnly: false).Dispose();

        Host.Step(2);

        Assert.Empty(ContentLibrary.Current.Bundles);
    }

    [Theory]
    [InlineData(true, null)]
    [InlineData(false, LowDiskSpaceAssetBundleAdaptor.LowDiskSpaceError)]
    public void Space_that_runs_low_ends_only_a_delivery_that_needs_some(bool isCached, string? error)
    {
        var isLow = false;
        LowDiskSpaceAssetBundleAdaptor.IsDiskSpaceLow = () => isLow;
        AssetBundleReference.CreateAdaptor = name => new LowDiskSpaceAssetBundleAdaptor(new EndlessDownload(name, isCached));
        using var request = AssetBundleLoader.LoadAsync("toys");
        Host.Step(3);
        Assert.True(request.keepWaiting);

        isLow = true;
        Host.Step();

        // A cached delivery needs no space and goes on waiting without an error; the other ends
        // within one step.
        Assert.Equal((isCached, error), (request.keepWaiting, request.error));
    }

    private sealed class EndlessDownload : DeliveryAdaptor
    {
        public EndlessDownload(string name, bool isCached) : base(AssetBundleAdaptorType.HostedAssetBundle)
        {
            canSkipLowDiskSpaceCheck = isCached;
            // The routine is empty and sets no result, so the delivery never finishes by itself.
            Start(name, Enumerable.Empty<object>().GetEnumerator());
        }
    }
}
