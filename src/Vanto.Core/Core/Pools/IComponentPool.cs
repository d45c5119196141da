namespace VantoUtils;

/// <summary>A pool of components, as its elements see it.</summary>
public interface IComponentPool
{
    /// <summary>Forgets an element that was destroyed while it was out.</summary>
    void Cleanup(IComponentPoolElement? element);

    /// <summary>Hands out an element, or null at the pool's limit.</summary>
    IComponentPoolElement? Depool();

    /// <summary>Takes an element back.</summary>
    void Repool(IComponentPoolElement? element);
}
