namespace VantoUtils;

/// <summary>A component that wants to know which <see cref="VantoUtils.SceneObjectPool"/> made its object.</summary>
public interface IPooledObject
{
    /// <summary>The pool that made the object.</summary>
    SceneObjectPool? SceneObjectPool { set; }

    /// <summary>Gives the object back to its pool.</summary>
    void Destroy();
}
