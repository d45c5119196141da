namespace VantoUtils;

/// <summary>A component that a pool hands out and takes back.</summary>
public interface IComponentPoolElement
{
    /// <summary>Runs when the element has left the pool.</summary>
    void OnDepool(IComponentPool pool);

    /// <summary>Runs when the element is back in the pool.</summary>
    void OnRepool(IComponentPool pool);
}
