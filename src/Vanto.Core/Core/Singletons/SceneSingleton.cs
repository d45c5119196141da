namespace VantoCore;

/// <summary>A manager that lives with its scene. It is found even before it has woken, and the one that woke last wins.</summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    private static T? s_Instance;

    /// <summary>The manager of the running scene, or null if that has none.</summary>
    public static T? Instance => s_Instance.OrNull() ?? (s_Instance = World.FindFirst<T>());

    protected override void OnCreated() => s_Instance = (T)this;

    protected override void OnDestroyed()
    {
        if (s_Instance == this) s_Instance = null;
    }
}
