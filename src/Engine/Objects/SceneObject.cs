using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A named place in the tree of a scene, carrying components.</summary>
public sealed class SceneObject : Node
{
    private readonly List<Component> m_Components = [];

    /// <summary>Makes an empty object under a parent, or at the top level of the active scene.</summary>
    public SceneObject(string name, Transform? parent = null) : this(name, activeSelf: true) =>
        Enter(parent.OrNull() ?? World.ActiveScene.Root);

    /// <summary>Makes an object outside every scene.</summary>
    internal SceneObject(string name, bool activeSelf)
    {
        Name = name;
        ActiveSelf = activeSelf;
        Transform = new(this);
    }

    /// <summary>What the object is called; sounds, layers and paths are looked up by it.</summary>
    public string Name { get; set; }

    /// <summary>The render layer, 0 to 31, by which cameras and queries pick objects. Children have their own.</summary>
    public int RenderLayer
    {
        get;
        set => field = value is >= 0 and < 32 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "Layers are 0 to 31.");
    }

    /// <summary>Where the object is, in the tree and in space.</summary>
    public Transform Transform { get; }

    /// <summary>The object's own switch.</summary>
    public bool ActiveSelf { get; private set; }

    /// <summary>Whether the object and all above it are switched on, in a running scene.</summary>
    public bool ActiveInHierarchy { get; internal set; }

    /// <summary>The scene that holds the object; null for a sleeping tree such as a template.</summary>
    public LoadedScene? Scene => Transform.Top.SceneOfRoot;

    /// <summary>The components in their order. Do not add or destroy any while walking them.</summary>
    public ReadOnlySpan<Component> Components => CollectionsMarshal.AsSpan(m_Components);

    /// <summary>The <see cref="World.Version"/> of the last change of shape, switches or components at or below the object.</summary>
    internal long ChangedAt { get; set; }

    internal SearchMisses? Misses { get; set; }

    /// <summary>Makes the top of a tree outside every scene, in which nothing wakes: templates and content are built there.</summary>
    public static SceneObject Asleep(string name) => new(name, activeSelf: true);

    /// <summary>Switches the object; the callbacks of everything below it run inside the call.</summary>
    public void SetActive(bool active)
    {
        if (ActiveSelf == active || Life == Life.Dead) return;
        ActiveSelf = active;
        World.NoteChange(this);
        Waking.Update(this);
    }

    /// <summary>Adds a component as running code does, without authoring defaults. On an active object it wakes inside the call.</summary>
    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <inheritdoc cref="Add{T}"/>
    public Component Add(Type type) => Wake(Install(type, authored: false));

    /// <summary>The first component of a type on this object, added if there is none.</summary>
    public T GetOrAdd<T>() where T : Component => this.Get<T>() ?? Add<T>();

    /// <summary>Adds a component as an author does: its authoring defaults, then the given values, and only then does it wake.</summary>
    public T Author<T>(Action<T>? setUp = null) where T : Component
    {
        var component = (T)Install(typeof(T), authored: true);
        setUp?.Invoke(component);
        Wake(component);
        return component;
    }

    /// <summary>Moves the object to the top level of the scene that outlives all others.</summary>
    public void KeepAcrossScenes()
    {
        if (Scene is not null) Transform.SetParent(World.PersistentScene.Root);
    }

    /// <inheritdoc/>
    public override string ToString() => Name;

    /// <summary>Hangs a tree that has no parent under one, as it stands, and wakes it if that is active.</summary>
    internal void Enter(Transform parent)
    {
        parent.Link(Transform);
        World.NoteChange(parent.Object);
        Waking.Update(this);
    }

    /// <summary>Puts a component in place without waking it or telling anyone.</summary>
    internal void Link(Component component)
    {
        component.Object = this;
        m_Components.Add(component);
    }

    internal void DropDeadComponents() => m_Components.RemoveAll(static component => component.Life == Life.Dead);

    private static Component Wake(Component component)
    {
        Waking.Sync(component);
        return component;
    }

    private Component Install(Type type, bool authored)
    {
        if (Life == Life.Dead) throw new InvalidOperationException($"Cannot add {type.Name} to \"{Name}\": the object is destroyed.");

        var kind = ComponentKind.Of(type);
        foreach (var companion in kind.Companions)
        {
            if (this.Get(companion) is null) Wake(Install(companion, authored));
        }

        var component = kind.Make();
        Link(component);
        World.NoteChange(this);
        if (authored) component.RaiseAuthored();
        return component;
    }
}
