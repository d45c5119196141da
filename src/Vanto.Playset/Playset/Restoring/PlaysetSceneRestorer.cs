using VantoPlayset.Sockets;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Keeps one snapshot of the scene in memory while the child is elsewhere, and puts the scene back by it.</summary>
public sealed class PlaysetSceneRestorer : Component
{
    private static readonly PerRun<RestorableSceneData?> s_SceneData = new();

    [Authored] internal SocketBlockerMap? m_SocketBlockerMap;

    /// <summary>The snapshot, which outlives its scene.</summary>
    public static RestorableSceneData? SceneData { get => s_SceneData.Value; set => s_SceneData.Value = value; }

    /// <summary>Whether a snapshot waits.</summary>
    public bool HasStateToRestore => SceneData?.ObjectData is not null;

    /// <summary>The blockers, which do not count while pieces are put back.</summary>
    public SocketBlockerMap? SocketBlockerMap { get => m_SocketBlockerMap.OrNull(); set => m_SocketBlockerMap = value; }

    /// <summary>Drops the snapshot.</summary>
    public static void ClearState() => SceneData = null;

    /// <summary>Takes a snapshot of all that is active in the restorer's tree, in place of any earlier one.</summary>
    public void SaveState() => SceneData = CreateSceneData();

    /// <summary>Takes a snapshot on a developer's request.</summary>
    [SceneCallable]
    public void MenuSaveState() => SaveState();

    /// <summary>Restores the snapshot, if there is one, and drops it. An object that fails costs only its own state.</summary>
    public void RestoreState()
    {
        if (SceneData?.ObjectData is not { } entries) return;
        SetBlockerMapEnabled(false);
        try
        {
            var lookup = CreateSceneObjectLookup();
            foreach (var entry in entries) RestoreSceneObject(entry, lookup);
        }
        finally
        {
            SetBlockerMapEnabled(true);
            ClearState();
        }
    }

    private static void SaveSceneObject(IRestorableSceneObject item, RestorableSceneData sceneData) =>
        sceneData.ObjectData?.Add(new(item.Identifier, item.SaveState()));

    private static void RestoreSceneObject(RestorableObjectData entry, Dictionary<int, IRestorableSceneObject> lookup)
    {
        if (lookup.Remove(entry.Identifier, out var item)) Guarded.Run(item.RestoreState, entry.Data);
    }

    private RestorableSceneData CreateSceneData()
    {
        var sceneData = new RestorableSceneData();
        foreach (var item in FindSceneObjects()) SaveSceneObject(item, sceneData);
        return sceneData;
    }

    private List<IRestorableSceneObject> FindSceneObjects() => Transform.Root.Object.GetAllInChildren<IRestorableSceneObject>();

    private Dictionary<int, IRestorableSceneObject> CreateSceneObjectLookup()
    {
        Dictionary<int, IRestorableSceneObject> lookup = [];
        foreach (var item in FindSceneObjects())
        {
            if (!lookup.TryAdd(item.Identifier, item))
                Log.Warning($"Cannot add {(item as Component)?.Object.Name} to lookup - an object with its ID is already present!", item);
        }

        return lookup;
    }

    private void SetBlockerMapEnabled(bool isEnabled) => SocketBlockerMap?.IsDisabled = !isEnabled;

    /// <summary>One object's record, under its identifier.</summary>
    public readonly record struct RestorableObjectData(int Identifier, object? Data);

    /// <summary>A snapshot.</summary>
    public sealed class RestorableSceneData
    {
        /// <summary>The records in the order of the scene.</summary>
        public List<RestorableObjectData>? ObjectData { get; set; } = [];
    }
}
