/*
 * Gives download tests a local service that stands for the bundle hosts and the host question,
 * with settings that point to it. The first part of a request's path shows which road was taken:
 * named for the host that the question returns, default for the fallback and toys for the cloud.
 * Tests call Pack first, since Serve can only answer for bundles that were packed.
 */
using Tests.Core;
using VantoBuild.AssetBundles;
using VantoCore.AssetBundles;

namespace Tests.Content;

/// <summary>A build whose bundles come from the real packer, and lie with a server that also plays the services around them.</summary>
public abstract class DownloadTest : GameTest
{
    protected const string GeolocationKey = "k&y+of the test";

    protected DownloadTest()
    {
        Service = new(Host);
        Service.On("GET", "/config/hab", TestService.Text($$$"""{"status":200,"hab":{"host":"{{{Service.Address}}}/named/"}}"""));
        Service.On("GET", "/named/*", Serve);
        Service.On("GET", "/default/*", Serve);
        Service.On("GET", "/toys/*", Serve);
        // The doubled braces leave {PID} in the cloud address as text; with the project "toys",
        // cloud requests arrive under /toys/.
        TestBuild.Configure(new()
        {
            BundleHost = $"{Service.Address}/default",
            BundleHostProvider = $"{Service.Address}/",
            CloudAddress = $"{Service.Address}/{{PID}}/",
            CloudProject = "toys",
            CloudBucket = "box",
            GeolocationAddress = Service.Address,
            GeolocationKey = GeolocationKey,
        });
        CloudContentDeliveryPrefs.Init();
    }

    protected TestService Service { get; }

    protected Dictionary<string, byte[]> Bundles { get; } = [];

    protected List<string> Asked => [.. Service.Requests.Select(request => request.Path + request.Query)];

    public override void Dispose()
    {
        Service.Dispose();
        base.Dispose();
    }

    protected AssetBundleMetadata Pack(string name)
    {
        var file = new PackedFile(name);
        file.Add("note", new TextData(name));
        var bytes = Bundles[name] = new ContentPacker(file).Pack(file);
        // Hash, checksum and length come from the same bytes that the service returns, so they
        // match the download.
        return new(
            name, ContentHash.Of(bytes), BundleCache.CrcOf(bytes), "/v1/", bytes.Length, [AssetBundleAdaptorType.HostedAssetBundle], false);
    }

    /// <summary>
    /// The query is included because the cloud carries the bundle's path there: "?path=/v1/blocks"
    /// yields "blocks".
    /// </summary>
    protected TestService.Reply Serve(TestRequest request) => TestService.Bytes(Bundles[(request.Path + request.Query).Split('/')[^1]]);
}
