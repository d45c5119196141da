using System.Threading;

namespace Engine;

/// <summary>All running scenes.</summary>
public static class World
{
    private static readonly PerRun<State> s_State = new(() => new());

    private static long s_Version;

    /// <summary>The scenes that were added and not yet unloaded, oldest first.</summary>
    public static IReadOnlyList<LoadedScene> Scenes => s_State.Value.Scenes;

    /// <summary>The scene that takes new objects without a parent.</summary>
    public static LoadedScene ActiveScene
    {
        get => s_State.Value.Active;
        set => s_State.Value.Active = value.IsLoaded ? value : throw new ArgumentException($"\"{value.AssetPath}\" is not loaded.");
    }

    /// <summary>The scene of the objects that outlive all others.</summary>
    public static LoadedScene PersistentScene => s_State.Value.Persistent;

    /// <summary>Rises with every change of shape, switches or components in any tree.</summary>
    internal static long Version => Volatile.Read(ref s_Version);

    /// <summary>The hidden object above the roots of all scenes.</summary>
    internal static SceneObject Top => s_State.Value.Top;

    /// <summary>Starts a scene from sleeping trees: all of them are in place before the first one wakes, inside the call.</summary>
    /// <remarks>What they make at the top level as they wake belongs to the new scene.</remarks>
    public static LoadedScene Add(string assetPath, params ReadOnlySpan<SceneObject> topLevel) => Add(assetPath, asActive: false, topLevel);

    /// <summary>Does the same, and can leave the scene the active one.</summary>
    public static LoadedScene Add(string assetPath, bool asActive, params ReadOnlySpan<SceneObject> topLevel)
    {
        var scene = new LoadedScene(assetPath, Top.Transform);
        s_State.Value.Scenes.Add(scene);
        foreach (var item in topLevel)
        {
            if (item.Transform.Above is not null) throw new ArgumentException($"\"{item.Name}\" is not the top of a sleeping tree.");
            scene.Root.Link(item.Transform);
        }

        NoteChange(scene.Root.Object);
        var before = ActiveScene;
        ActiveScene = scene;
        Waking.Update(topLevel);
        if (!asActive && ActiveScene == scene && before.IsLoaded) ActiveScene = before;
        return scene;
    }

    /// <summary>Destroys a scene with all its objects at the next flush.</summary>
    public static void Unload(LoadedScene scene)
    {
        var state = s_State.Value;
        if (!state.Scenes.Remove(scene)) return;
        if (state.Active == scene) state.Active = state.Default;
        scene.Root.Destroy();
    }

    /// <summary>The first component of a type on an active object of any scene; if none lives, one that is just being destroyed.</summary>
    public static T? FindFirst<T>() where T : class => Top.GetInChildren<T>() ?? Destruction.FirstDying<T>();

    /// <summary>All components of a type in all scenes.</summary>
    public static List<T> FindAll<T>(bool includeInactive = false) where T : class => Top.GetAllInChildren<T>(includeInactive);

    /// <summary>An active object by a path of names from the top level, like "Root/child".</summary>
    public static SceneObject? Find(string path)
    {
        foreach (var root in Top.Transform.Children)
        {
            if (root.Find(path) is { Object.ActiveInHierarchy: true } found) return found.Object;
        }

        return null;
    }

    internal static void NoteChange(SceneObject item)
    {
        var version = Interlocked.Increment(ref s_Version);
        for (var place = item.Transform; place is not null; place = place.Above) place.Object.ChangedAt = version;
    }

    private sealed class State
    {
        public State()
        {
            Top = SceneObject.Asleep("");
            Top.ActiveInHierarchy = true;
            Persistent = new("", Top.Transform);
            Active = Default = new("", Top.Transform);
        }

        public SceneObject Top { get; }

        public LoadedScene Persistent { get; }

        public LoadedScene Default { get; }

        public LoadedScene Active { get; set; }

        public List<LoadedScene> Scenes { get; } = [];
    }
}
