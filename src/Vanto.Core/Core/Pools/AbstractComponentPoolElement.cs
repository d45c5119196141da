namespace VantoUtils;

/// <summary>An element that knows its pool while it is out, and signs off from it if it is destroyed then.</summary>
/// <typeparam name="T">The class of the pool.</typeparam>
public abstract class AbstractComponentPoolElement<T> : Component, IComponentPoolElement where T : class, IComponentPool
{
    /// <summary>The pool that handed the element out; null while it rests.</summary>
    public T? Pool { get => field.OrNull(); private set; }

    /// <inheritdoc cref="IComponentPoolElement.OnDepool"/>
    public virtual void OnDepool(T? pool) => Pool = pool;

    /// <inheritdoc cref="IComponentPoolElement.OnRepool"/>
    public virtual void OnRepool(T? pool) => Pool = null;

    void IComponentPoolElement.OnDepool(IComponentPool pool) => OnDepool(pool as T);

    void IComponentPoolElement.OnRepool(IComponentPool pool) => OnRepool(pool as T);

    protected override void OnDestroyed() => Pool?.Cleanup(this);
}
