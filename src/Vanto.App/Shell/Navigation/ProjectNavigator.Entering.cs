/*
 * Runs the way into a content as one routine: show the loading scene, leave the old content, load
 * two bundles in turn, then load and enter the main scene. The helper routines return no result;
 * they record a failure in Error and call NavigateToError, and the main routine goes on only while
 * State is still NavigateToContent. ProgressReport is updated at each step, and the spinner reads
 * it for its percentage.
 */
using VantoApp.Content;
using VantoCore.AssetBundles;
using VantoNavigation;

namespace VantoApp.Project;

// The way into a content.
public sealed partial class ProjectNavigator
{
    /// <summary>
    /// The resource bundle, the scene bundle and the main scene, as steps 0 to 2.
    /// </summary>
    private const int LoadSteps = 3;

    private SavedRotation? m_SavedRotation;

    /// <summary>
    /// Must be asked again after a wait that can fail, since State may have changed meanwhile.
    /// </summary>
    private bool IsStillEntering => State == ProjectNavigatorState.NavigateToContent;

    private IEnumerator NavigateToContentImpl(ContentInfo next)
    {
        if (SceneNavigator.Instance is not { } scenes) yield break;
        var project = Project;
        AllowTouches(false);
        Guarded.Run(WillNavigateToContent, next);
        m_Spinner = CreateLoadingSpinner(project.NavigateToContentLoadingSpinner, () => (int)(ProgressReport.TotalProgress * 100f));
        yield return GoTo(scenes, project.NavigateToContentScene, project.NavigateToContentTransition);
        // ContentInfo still names the old content here, so this has to come before the assignment
        // below. From then on it names the new one, which is what the error scene's Retry loads
        // again.
        yield return ContentInfo is { } current ? ExitFromContentImpl(scenes, current) : ContentStore.ReleaseUnused();

        (ContentInfo, m_SavedRotation) = (next, new());
        Guarded.Run(next.OnProjectNavigatorWillActivateContent);
        ApplyContentSettings(next);

        var refresh = new RefreshAssetBundlesOperation(this, [next.ResourceAssetBundleName, next.SceneAssetBundleName]);
        yield return refresh;
        // Bundles that need no download are loaded without asking for the internet.
        if (refresh.HasAssetBundlesToDownload) yield return CheckReachability();
        if (!IsStillEntering) yield break;

        Guarded.Run(NavigateToContentWillLoadAssetBundles, next);
        ResourceAssetBundle = Hold(next.ResourceAssetBundleName);
        yield return AwaitBundle(next, 0, ResourceAssetBundle);
        if (!IsStillEntering) yield break;
        SceneAssetBundle = Hold(next.SceneAssetBundleName);
        yield return AwaitBundle(next, 1, SceneAssetBundle);
        if (!IsStillEntering) yield break;
        // Handlers hear of success once, after both bundles; AwaitBundle tells them of a failure.
        Guarded.RunEach(NavigateToContentDidLoadAssetBundles, handler => handler(next, true));
        Guarded.Run(next.OnProjectNavigatorDidActivateContent);

        Guarded.Run(NavigateToContentWillLoadMainScene, next);
        Report(2, new LoadSceneProgressReportItem(next.MainScene));
        yield return Load(scenes, next.MainScene);
        if (!scenes.SceneIsLoaded(next.MainScene)) yield break;
        AllowTouches(true);
        Guarded.RunEach(NavigateToContentDidLoadMainScene, handler => handler(next, true));
        yield return GoTo(scenes, next.MainScene, project.NavigateToContentTransition);

        // Clears the step and its item, so TotalProgress reads 0 again.
        ProgressReport.Reset();
        Settle(ProjectNavigatorState.Content);
        Guarded.Run(DidNavigateToContent, next);
    }

    private IEnumerator CheckReachability()
    {
        using var check = new InternetReachabilityYieldInstruction(this);
        yield return check;
        if (check.IsInternetReachable) yield break;
        Error = check.Error;
        NavigateToError(Error, "", "", "Internet is not reachable.");
    }

    private static AssetBundleReference Hold(string name)
    {
        Log.Info($"ProjectNavigator-> Finding or creating reference to asset bundle: {name}", DebugContext.VantoApp);
        var bundle = AssetBundleReference.FindOrCreateReference(name);
        // The hold is taken before the caller waits for the load.
        bundle.Retain();
        return bundle;
    }

    private IEnumerator AwaitBundle(ContentInfo content, int step, AssetBundleReference bundle)
    {
        Report(step, new LoadAssetBundleProgressReportItem(bundle));
        yield return bundle;
        var name = bundle.assetBundleName ?? "";
        Log.Info($"ProjectNavigator-> Completed finding or creating reference to asset bundle: {name}", DebugContext.VantoApp);
        // A null or empty error counts as success.
        if (bundle.error is not { Length: > 0 } error) yield break;

        Log.Error(error, DebugContext.VantoApp);
        Error = error switch
        {
            LowDiskSpaceAssetBundleAdaptor.LowDiskSpaceError => ProjectNavigatorError.RunOutOfDiskSpace,
            AssetBundleAdaptorError.NoInternet => ProjectNavigatorError.NoInternet,
            _ => ProjectNavigatorError.UnknownError,
        };
        // Handlers are told before the navigator turns to the error.
        Guarded.RunEach(NavigateToContentDidLoadAssetBundles, handler => handler(content, false));
        NavigateToError(Error, name, $"{bundle.errorAdaptorType}", error);
    }

    private void Report(int step, ProgressReportItem item)
    {
        // With step 1 half done, TotalProgress is 1/3 + 0.5/3, so the spinner is at half.
        ProgressReport.Count = LoadSteps;
        ProgressReport.Index = step;
        ProgressReport.Item = item;
    }
}
