namespace VantoCore;

/// <summary>A service that is made on first use, outlives all scenes, and is not made again once the game quits.</summary>
/// <typeparam name="T">The service's own class.</typeparam>
public abstract class AppSingleton<T> : Component where T : AppSingleton<T>
{
    private static T? s_Instance;

    /// <summary>The one service; null only if it is asked for while the game quits and it is gone or never was.</summary>
    public static T? Instance => s_Instance.OrNull() ?? (s_Instance = World.FindFirst<T>() ?? Make());

    /// <summary>The one service if it exists, for those who only want to sign out.</summary>
    public static T? Existing => s_Instance.OrNull();

    /// <summary>Whether this is the one service, and not a second copy that is about to destroy itself.</summary>
    protected bool IsInstance => s_Instance == this;

    protected override void OnCreated()
    {
        if (!s_Instance.IsAlive()) s_Instance = (T)this;
        if (IsInstance) Object.KeepAcrossScenes();
        else Object.Destroy();
    }

    private static T? Make() => GameLoop.IsQuitting ? null : new SceneObject(typeof(T).Name).Add<T>();
}
