using VantoCore.Scenes;

namespace VantoNavigation;

// Scenes load one at a time from a queue, and count as loaded once their controller has registered.
public sealed partial class SceneNavigator
{
    private readonly List<SceneReference> m_LoadQueue = [];
    private readonly Dictionary<SceneReference, SceneController> m_SceneControllers = [];

    /// <summary>The load that runs now, if any.</summary>
    public Loading<LoadedScene>? LoadOperation { get; private set; }

    /// <summary>The scene of that load; empty while none runs.</summary>
    public SceneReference LoadOperationScene { get; private set; }

    /// <summary>How far the target of the navigation has loaded.</summary>
    public float TargetSceneLoadProgress => SceneLoadProgress(TargetScene);

    /// <summary>1 for a loaded scene, the load's progress for the one that is loading, else 0.</summary>
    public float SceneLoadProgress(SceneReference sceneReference) =>
        SceneIsLoaded(sceneReference) ? 1f : SceneIsLoading(sceneReference) ? LoadOperation?.Progress ?? 0f : 0f;

    /// <summary>Whether a controller is registered for a scene.</summary>
    public bool SceneIsLoaded(SceneReference sceneReference) => ControllerOf(sceneReference) is not null;

    /// <summary>Whether a scene is the one that loads now; the empty reference is while none does.</summary>
    public bool SceneIsLoading(SceneReference sceneReference) => LoadOperationScene == sceneReference;

    /// <summary>Whether a scene waits in the queue.</summary>
    public bool SceneIsQueuedForLoading(SceneReference sceneReference) => m_LoadQueue.Contains(sceneReference);

    /// <summary>Whether a scene is worth waiting for: not loaded yet, but loading or queued. A failed one is neither.</summary>
    public bool SceneIsOnItsWay(SceneReference sceneReference) =>
        !sceneReference.IsEmpty && !SceneIsLoaded(sceneReference) &&
        (SceneIsLoading(sceneReference) || SceneIsQueuedForLoading(sceneReference));

    /// <summary>Queues a scene that is neither loaded nor loading, at the end or ahead of all others.</summary>
    public void LoadScene(SceneReference sceneReference, bool jumpQueue = false)
    {
        if (SceneIsLoaded(sceneReference) || SceneIsLoading(sceneReference)) return;
        if (jumpQueue) CancelSceneLoad(sceneReference);
        if (!SceneIsQueuedForLoading(sceneReference)) m_LoadQueue.Insert(jumpQueue ? 0 : m_LoadQueue.Count, sceneReference);
    }

    /// <summary>Takes a scene out of the queue; a load that has begun goes on.</summary>
    public void CancelSceneLoad(SceneReference sceneReference) => m_LoadQueue.Remove(sceneReference);

    /// <summary>Registers a controller under the scene that holds it; outside every loaded scene, under the active one.</summary>
    public void RegisterSceneController(SceneController sceneController)
    {
        var path = sceneController.Content.Scene?.AssetPath is { Length: > 0 } own ? own : World.ActiveScene.AssetPath;
        RegisterSceneController(sceneController, path.Length == 0 ? default : SceneMap.GetSceneReference(path));
    }

    /// <summary>Registers a controller; during a load, under the scene being loaded. Without a current scene it comes in at once.</summary>
    public void RegisterSceneController(SceneController sceneController, SceneReference sceneReference)
    {
        sceneController.Scene = LoadOperationScene.IsEmpty ? sceneReference : LoadOperationScene;
        m_SceneControllers[sceneController.Scene] = sceneController;
        if (!CurrentScene.IsEmpty)
        {
            sceneController.Content.SetActive(false);
            return;
        }

        CurrentScene = sceneController.Scene;
        sceneController.OnSceneWillTransitionIn(sceneController, null);
        sceneController.OnSceneDidTransitionIn(sceneController, null);
    }

    /// <summary>Destroys a scene if it is loaded, and releases unused assets; the result can be waited for.</summary>
    public Routine? UnloadScene(SceneReference sceneReference, bool unloadUnusedAssets = true) =>
        StartRoutine(Unload(sceneReference, unloadUnusedAssets));

    protected override void OnFirstFrame() => StartRoutine(WorkOffQueue());

    private SceneController? ControllerOf(SceneReference scene) =>
        scene.IsEmpty ? null : m_SceneControllers.GetValueOrDefault(scene).OrNull();

    private IEnumerator WorkOffQueue()
    {
        while (Enabled) yield return m_LoadQueue.Count == 0 ? null : LoadNext();
    }

    private IEnumerator LoadNext()
    {
        var scene = m_LoadQueue[0];
        m_LoadQueue.RemoveAt(0);
        var load = SceneLoader.LoadAsync(scene.ScenePath);
        (LoadOperation, LoadOperationScene) = (load, scene);
        yield return load;
        (LoadOperation, LoadOperationScene) = (null, default);

        if (load.Result is not { } loaded)
        {
            Log.Error($"SceneNavigator : Scene \"{scene.ScenePath ?? scene.Guid}\" could not be loaded. {load.Error}");
        }
        else if (!SceneIsLoaded(scene) && loaded.IsLoaded)
        {
            World.Unload(loaded);
            throw new InvalidOperationException(
                $"SceneNavigator : Scene \"{scene.ScenePath}\" was loaded but did not register with SceneNavigator.");
        }
    }

    private IEnumerator Unload(SceneReference scene, bool releaseUnused)
    {
        if (ControllerOf(scene) is { } controller)
        {
            Guarded.Run(controller.OnWillBeDestroyed);
            m_SceneControllers.Remove(scene);
            controller.Content.Destroy();
            if (scene == CurrentScene) CurrentScene = default;

            // What was made at the scene's top level would otherwise pile up with every visit.
            if (controller.Content.Scene is { } home && m_SceneControllers.Values.All(other => other.Content.Scene != home))
                World.Unload(home);

            // The scene is gone only at the end of this frame, and the next must not wake beside it.
            if (!releaseUnused) yield return null;
        }

        if (releaseUnused) yield return ContentStore.ReleaseUnused();
    }
}
