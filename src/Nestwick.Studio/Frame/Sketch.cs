namespace Nestwick.Studio;

/// <summary>A sleeping object tree, declared in the shape of the scene.</summary>
/// <remarks>
/// Objects and components exist as soon as they are named, so anything later can refer to them. Their values come in
/// <see cref="Build"/>, when the whole tree stands: first every authoring default, then every set-up in the order of writing.
/// </remarks>
/// <example>
/// <code>
/// Thing("Room").Holding(
///     Thing("Camera").At(0f, 5f, -10f).With(out Camera camera),
///     Thing("Ball").At(2f, 0f).Showing(ball).With&lt;TouchArea&gt;(area => area.Camera = camera))
/// </code>
/// </example>
public sealed class Sketch
{
    private readonly List<Component> m_Unauthored = [];
    private readonly List<Component> m_Companions = [];
    private readonly List<Action> m_SetUps = [];
    private Sketch? m_Holder;

    private Sketch(SceneObject item) => Object = item;

    /// <summary>The object at the top.</summary>
    public SceneObject Object { get; }

    // What is written on a part after it was put into a tree is built with that tree.
    private Sketch Top => m_Holder?.Top ?? this;

    /// <summary>Lets a sleeping tree that was made in another way, or a part of one, stand where a sketch is wanted.</summary>
    public static implicit operator Sketch(SceneObject item) => new(item);

    /// <summary>Begins an object.</summary>
    public static Sketch Thing(string name) => SceneObject.Asleep(name);

    /// <summary>Makes an asset as an author does: its authoring defaults, then the given values.</summary>
    public static T Settings<T>(string name, Action<T>? setUp = null) where T : Asset, new()
    {
        var asset = new T { Name = name };
        asset.RaiseAuthored();
        setUp?.Invoke(asset);
        return asset;
    }

    /// <summary>Places the object within its parent; smaller z is nearer.</summary>
    public Sketch At(float x, float y, float z = 0f) => Now(item => item.Transform.LocalPosition = new(x, y, z));

    /// <inheritdoc cref="At(float, float, float)"/>
    public Sketch At(Vector2 point, float z = 0f) => At(point.X, point.Y, z);

    /// <summary>Turns the object against the clock.</summary>
    public Sketch Turned(float degrees) => Now(item => item.Transform.LocalAngle = degrees);

    /// <summary>Scales the object, alike in both directions unless a second factor is given.</summary>
    public Sketch Scaled(float x, float? y = null) => Now(item => item.Transform.LocalScale = new(x, y ?? x, 1f));

    /// <summary>Puts the object, and not its children, on a render layer.</summary>
    public Sketch OnLayer(int renderLayer) => Now(item => item.RenderLayer = renderLayer);

    /// <summary>Switches the object off.</summary>
    public Sketch Inactive() => Now(item => item.SetActive(false));

    /// <summary>Lets the object show a drawing as one mesh.</summary>
    public Sketch Showing(Drawing drawing) => Now(item => drawing.ShowOn(item));

    /// <summary>Names the object, so that something else can refer to it.</summary>
    public Sketch As(out SceneObject item)
    {
        item = Object;
        return this;
    }

    /// <summary>Adds a component, or takes over the one that came as another's required companion.</summary>
    public Sketch With<T>(Action<T>? setUp = null) where T : Component => With(out _, setUp);

    /// <summary>Does the same and names the component, so that something else can refer to it.</summary>
    public Sketch With<T>(out T component, Action<T>? setUp = null) where T : Component
    {
        var added = component = (T?)m_Companions.Find(companion => companion.GetType() == typeof(T)) ?? Add<T>();
        m_Companions.Remove(added);
        return setUp is null ? this : Then(_ => setUp(added));
    }

    /// <summary>Adds children, in this order.</summary>
    public Sketch Holding(params IEnumerable<Sketch> children)
    {
        foreach (var child in children)
        {
            child.Object.Transform.SetParent(Object.Transform, keepScenePose: false);
            Top.m_Unauthored.AddRange(Drain(child.m_Unauthored));
            Top.m_SetUps.AddRange(Drain(child.m_SetUps));
            child.m_Holder = this;
        }

        return this;
    }

    /// <summary>Works on the object at once: for helpers that hang objects of their own under it.</summary>
    public Sketch Now(Action<SceneObject> work)
    {
        work(Object);
        return this;
    }

    /// <summary>Works on the object after the set-ups written so far: for references to things that were named further down.</summary>
    public Sketch Then(Action<SceneObject> work)
    {
        Top.m_SetUps.Add(() => work(Object));
        return this;
    }

    /// <summary>Gives all components their values and returns the tree. The <see cref="Book"/> does this for what it is handed.</summary>
    public SceneObject Build()
    {
        // A set-up may add to the tree, as one that asks for a sound does.
        while (m_Unauthored.Count + m_SetUps.Count > 0)
        {
            foreach (var component in Drain(m_Unauthored)) component.RaiseAuthored();
            foreach (var setUp in Drain(m_SetUps)) setUp();
        }

        return Object;
    }

    private static T[] Drain<T>(List<T> list)
    {
        var items = list.ToArray();
        list.Clear();
        return items;
    }

    private T Add<T>() where T : Component
    {
        var before = Object.Components.Length;
        var component = Object.Add<T>();
        Top.m_Unauthored.AddRange(Object.Components[before..]);
        m_Companions.AddRange(Object.Components[before..]);
        return component;
    }
}
