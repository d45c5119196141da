namespace VantoUtils;

/// <summary>Hands out copies of some templates and takes them back. Idle copies sleep under an inactive child.</summary>
public sealed class SceneObjectPool : Component
{
    private const string PooledMark = " (Pooled)";

    /// <summary>Whether each object gets a uniform scale from <see cref="ScaleRange"/> when it is handed out.</summary>
    [Authored] public bool ApplyRandomScaling;

    /// <summary>What <see cref="Spawn(Vector3)"/> does when no idle object is left.</summary>
    [Authored] public ExhaustBehaviour ExhaustionBehaviour = ExhaustBehaviour.UseOldest;

    /// <summary>The smallest and the largest random scale.</summary>
    [Authored] public Vector2 ScaleRange = Vector2.One;

    /// <summary>The ways of coping with an empty pool.</summary>
    public enum ExhaustBehaviour
    {
        /// <summary>Nothing is handed out.</summary>
        Ignore = 0,

        /// <summary>The object that has been out longest is taken back and handed out again.</summary>
        UseOldest = 1,

        /// <summary>One of the objects in use is copied, and the pool keeps the copy.</summary>
        Grow = 2,
    }

    /// <summary>How many objects the pool has made.</summary>
    public int PoolSize { get; private set; }

    /// <summary>The objects in use, oldest first.</summary>
    public LinkedList<Transform> ActivePool { get; } = [];

    /// <summary>The parent of the idle objects; null until the pool is initialized.</summary>
    public Transform? InactivePool { get => field.OrNull(); private set; }

    /// <summary>Makes a pool of copies of one template under a parent.</summary>
    public static SceneObjectPool? Create(SceneObject template, int poolSize, Transform? parent) => Create([template], poolSize, parent);

    /// <summary>Makes a pool of copies of randomly drawn templates under a parent; null without any template.</summary>
    public static SceneObjectPool? Create(IReadOnlyList<SceneObject>? templates, int poolSize, Transform? parent)
    {
        if (!parent.IsAlive()) throw new ArgumentException("Could not create SceneObjectPool: parent cannot be null");
        if (templates is not [var first, ..])
        {
            Log.Error($"Failed to create {typeof(SceneObjectPool)}: No template");
            return null;
        }

        var others = templates.Count - 1;
        var item = new SceneObject(others == 0 ? $"Pool - {first.Name}" : $"Random Pool - {first.Name} (+{others} more)");
        item.Transform.SetParent(parent);
        item.Transform.LocalPosition = default;
        var pool = item.Add<SceneObjectPool>();
        pool.Initialize(templates, poolSize);
        return pool;
    }

    /// <summary>Fills the pool with idle objects, unless that was done before.</summary>
    public void Initialize(IReadOnlyList<SceneObject> templates, int poolSize)
    {
        if (InactivePool is not null) return;
        PoolSize = poolSize;
        InactivePool = new SceneObject("Inactive Pool", Transform).Transform;
        InactivePool.Object.SetActive(false);
        ActivePool.Clear();
        for (var id = 0; id < poolSize; id++) AddTemplateToPool(templates[Dice.Range(0, templates.Count)], id);
    }

    /// <summary>Adds one idle copy of a template.</summary>
    public void AddTemplateToPool(SceneObject template, int id)
    {
        var copy = template.Clone();
        copy.Name = $"{template.Name.Split(PooledMark)[0]}{PooledMark} #{id:D3}";
        copy.Transform.SetParent(InactivePool);
        foreach (var pooled in copy.GetAllInChildren<IPooledObject>(includeInactive: true)) pooled.SceneObjectPool = this;
    }

    /// <summary>Hands out an object at a place in the scene, or null if the pool has none to give.</summary>
    public SceneObject? Spawn(Vector3 position)
    {
        if (InactivePool is not { } idle) return null;
        if (idle.ChildCount == 0) Replenish();
        if (idle.Children is not [.., var spawned]) return null;

        spawned.SetParent(Transform);
        spawned.Position = position;
        ActivePool.AddLast(spawned);
        if (ApplyRandomScaling) spawned.LocalScale = new(Dice.Range(ScaleRange.X, ScaleRange.Y));
        return spawned.Object;
    }

    /// <summary>Hands out an object at a place in the scene, turned by Euler angles.</summary>
    public SceneObject? Spawn(Vector3 position, Vector3 rotation)
    {
        var spawned = Spawn(position);
        spawned?.Transform.Rotation = Turns.FromEuler(rotation);
        return spawned;
    }

    /// <summary>Takes an object back.</summary>
    public void Destroy(SceneObject item)
    {
        ActivePool.Remove(item.Transform);
        if (InactivePool is { } idle) item.Transform.SetParent(idle);
    }

    /// <summary>Takes every object back, newest first.</summary>
    public void DestroyAll() => SetActiveCount(0);

    /// <summary>Spawns at the origin, or takes the newest back, until so many objects are in use, as far as the pool has them.</summary>
    public void SetActiveCount(int count)
    {
        count = Math.Min(count, PoolSize);
        while (ActivePool.Count > count && ActivePool.Last is { } newest) Destroy(newest.Value.Object);
        while (ActivePool.Count is var before && before < count)
        {
            Spawn(default);
            if (ActivePool.Count <= before) return;
        }
    }

    /// <summary>An object in use by its age, oldest first; null if there is none at that index.</summary>
    public Transform? GetActiveAt(int index) => ActivePool.ElementAtOrDefault(index);

    private void Replenish()
    {
        if (ExhaustionBehaviour == ExhaustBehaviour.UseOldest && ActivePool.First is { } oldest)
        {
            Destroy(oldest.Value.Object);
        }
        else if (ExhaustionBehaviour == ExhaustBehaviour.Grow && GetActiveAt(Dice.Range(0, ActivePool.Count)).OrNull() is { } model)
        {
            AddTemplateToPool(model.Object, PoolSize);
            PoolSize++;
        }
    }
}
