/*
 * Loads one asset, by path and type, out of a named bundle. The constructor stores the three
 * values and hands one of two routines to Start. Both pass what they loaded to Take, unless
 * getting the bundle already failed and set the error.
 */
using VantoCore.AssetBundles;

namespace VantoCore.Resources;

/// <summary>Fetches an asset from its bundle. Only an asynchronous load brings that bundle in if it is not there.</summary>
public sealed class AssetBundleAdaptor : ResourceReferenceAdaptor
{
    private readonly string m_BundleName;
    private readonly string m_AssetPath;
    private readonly Type m_Type;

    /// <summary>Begins the load.</summary>
    public AssetBundleAdaptor(IResourceReference resourceReference, Type resourceType, bool async)
    {
        m_BundleName = Required(resourceReference, "AssetBundleName", reference => reference.AssetBundleName);
        (m_AssetPath, m_Type) = (resourceReference.AssetPath ?? "", resourceType);
        // Comes last because both routines read the fields set above.
        Start(async ? LoadAsync() : LoadNow());
    }

    private IEnumerator LoadNow()
    {
        // Looks the bundle up without loading it; a missing one sets the error but logs nothing
        // here.
        if (AssetBundleReference.FindReference(m_BundleName)?.assetBundle is { } bundle) Take(bundle.Load(m_AssetPath, m_Type));
        else error = $"Could not load asset from asset bundle: asset bundle not loaded: {m_BundleName}";
        // Makes this method an iterator, so that Start can take either routine.
        yield break;
    }

    private IEnumerator LoadAsync()
    {
        // Disposed on every way out, so the request is held until the asset has been taken.
        using var request = AssetBundleLoader.LoadAsync(m_BundleName);
        yield return request;
        if (!string.IsNullOrEmpty(request.error))
        {
            error = request.error;
            Log.Error($"Failed to load AssetBundle {m_BundleName}: {error}");
            yield break;
        }

        // With neither error nor bundle, loading stays null and Take reports the failure.
        var loading = request.assetBundle?.LoadAsync(m_AssetPath, m_Type);
        yield return loading;
        Take(loading?.Result);
    }

    private void Take(Node? loaded)
    {
        asset = loaded;
        if (loaded is not null) return;
        error = "Could not load asset from asset bundle: "
            + $"asset bundle name = {m_BundleName}, asset path = {m_AssetPath}, asset type = {m_Type.FullName}";
        Log.Error(error);
    }
}
