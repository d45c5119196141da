using VantoApp.Content;

namespace VantoApp.ContentDownloader;

/// <summary>Clears a content's two bundles from the cache, after a pause in which a screen can say so.</summary>
public sealed class RemoveYieldInstruction : AbstractDownloaderYieldInstruction
{
    private const float PauseSeconds = 2f;

    /// <summary>Begins the job.</summary>
    public RemoveYieldInstruction(Component? host, ContentInfo contentInfo) => Start(host, Remove(contentInfo));

    private IEnumerator Remove(ContentInfo content)
    {
        yield return Wait.Seconds(PauseSeconds);
        foreach (var name in new[] { content.ResourceAssetBundleName, content.SceneAssetBundleName })
        {
            Log.Info($"ContentDownloader-> Removing asset bundle: {name}");
            if (!BundleCache.ClearAllVersions(name)) Log.Warning($"ContentDownloader-> Could not remove all of asset bundle: {name}");
            yield return null;
        }

        Complete();
    }
}
