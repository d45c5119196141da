/*
 * Runs the tasks that take the navigator home or to the error scene, as routines that wait for the
 * scene navigator step by step. The way home crosses an interim scene, takes the content down
 * behind it and only then loads the main scene. The way to the error scene leaves ContentInfo and
 * the bundles in place, so a later trip home still has them to release. Each task reports its
 * arrival through Settle; one that ends without it is caught by Supervise.
 */
using VantoApp.Content;
using VantoCore.Scenes;
using VantoEngine;
using VantoNavigation;
using VantoTouch;

namespace VantoApp.Project;

// The ways out of a content, home and to the error scene, and the steps that all ways share.
public sealed partial class ProjectNavigator
{
    private static ProjectInfo Project => ProjectInfo.Instance ?? throw new InvalidOperationException("No \"ProjectInfo\" is packaged.");

    private static void AllowTouches(bool allowed) => TouchDispatcher.Instance?.Enabled = allowed;

    /// <summary>Waits until a scene is loaded or has failed to.</summary>
    private static IEnumerator Load(SceneNavigator scenes, SceneReference scene)
    {
        scenes.LoadScene(scene);
        while (scenes.SceneIsOnItsWay(scene)) yield return null;
    }

    /// <summary>
    /// A refused navigation is skipped silently, so a caller that depends on arrival has to check
    /// CurrentScene itself.
    /// </summary>
    private static IEnumerator GoTo(SceneNavigator scenes, SceneReference scene, SceneTransition? transition)
    {
        while (scenes.IsBusy) yield return null;
        if (scenes.CanNavigateToScene(scene)) scenes.NavigateToScene(scene, transition?.Clone(), transition?.Clone(), null, true, true);
        while (scenes.IsBusy) yield return null;
    }

    private IEnumerator NavigateToProjectImpl()
    {
        if (SceneNavigator.Instance is not { } scenes) yield break;
        // The content is kept in a local because DeactivateContent clears the property, while the
        // last event still has to name it.
        var (project, content) = (Project, ContentInfo);
        AllowTouches(false);
        Guarded.Run(WillNavigateToProject, content);
        // Made before the first transition, since it shows itself when that scene has gone out and
        // is destroyed when the second one starts to come in.
        m_Spinner = CreateLoadingSpinner(project.NavigateToProjectLoadingSpinner, null);
        yield return GoTo(scenes, project.NavigateToProjectScene, project.NavigateToProjectTransition);
        if (content is not null) yield return ExitFromContentImpl(scenes, content);

        yield return Load(scenes, project.MainScene);
        // Leaving here keeps State at NavigateToProject, which Supervise reads as a failure and
        // answers by going to the error scene.
        if (!scenes.SceneIsLoaded(project.MainScene)) yield break;
        AllowTouches(true);
        yield return GoTo(scenes, project.MainScene, project.NavigateToProjectTransition);
        Settle(ProjectNavigatorState.Project);
        Guarded.Run(DidNavigateToProject, content);
    }

    private IEnumerator NavigateToErrorImpl(ProjectNavigatorError errorType, string assetBundleName, string adaptorType, string message)
    {
        if (SceneNavigator.Instance is not { } scenes) yield break;
        // ContentInfo is read at each call, not captured here.
        Action<ErrorHandler> tell = handler => handler(ContentInfo, $"{errorType}", assetBundleName, adaptorType, message);
        AllowTouches(true);
        Guarded.RunEach(WillNavigateToError, tell);
        yield return GoTo(scenes, Project.NavigateToErrorScene, Project.NavigateToErrorTransition);

        m_SavedRotation?.Restore();
        m_SavedRotation = null;
        // Must precede the attempt to go home below, which is refused while State is
        // NavigateToError.
        Settle(ProjectNavigatorState.Error);
        Guarded.RunEach(DidNavigateToError, tell);

        // Without the error scene there is no button to press. Home is tried once: it leaves no content behind.
        if (scenes.CurrentScene != Project.NavigateToErrorScene && ContentInfo is not null) TryNavigateToProject();
    }

    private IEnumerator ExitFromContentImpl(SceneNavigator scenes, ContentInfo content)
    {
        Guarded.Run(WillExitFromContent, content);
        yield return DeactivateContent(content);
        yield return UnloadContentScenes(scenes, content);
        m_SavedRotation = null;
        Guarded.Run(DidExitFromContent, content);
    }

    private IEnumerator DeactivateContent(ContentInfo content)
    {
        Guarded.Run(content.OnProjectNavigatorWillDeactivateContent);
        if (MeshLoader.Instance is { } meshes)
        {
            meshes.CancelAllLoadOperations();
            yield return null;
        }

        // The bundles and ContentInfo are let go before ReleaseUnused, so that these references no
        // longer hold the content's assets.
        ReleaseBundles();
        ContentInfo = null;
        ApplyDefaultSettings();
        yield return ContentStore.ReleaseUnused();
        Guarded.Run(content.OnProjectNavigatorDidDeactivateContent);
        yield return null;
    }

    private static IEnumerator UnloadContentScenes(SceneNavigator scenes, ContentInfo content)
    {
        if (content.SubmodulePath is { Length: > 0 } folder)
        {
            // The list is fixed before the first unload, as World.Scenes can change while this
            // routine waits.
            foreach (var scene in World.Scenes.Where(scene => scene.AssetPath.StartsWith(folder, StringComparison.Ordinal)).ToList())
            {
                if (SceneMap.GetSceneReference(scene.AssetPath) is { IsEmpty: false } reference) yield return scenes.UnloadScene(reference);
            }
        }

        yield return null;
    }

    /// <summary>
    /// Clearing both references makes a second call harmless, for instance from OnQuit after an
    /// exit.
    /// </summary>
    private void ReleaseBundles()
    {
        ResourceAssetBundle?.Release();
        SceneAssetBundle?.Release();
        (ResourceAssetBundle, SceneAssetBundle) = (null, null);
    }
}
