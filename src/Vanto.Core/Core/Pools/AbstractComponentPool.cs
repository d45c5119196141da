namespace VantoUtils;

/// <summary>A pool whose idle elements are its children. One always stays behind, to be cloned when the others are out.</summary>
/// <typeparam name="T">The class of the elements.</typeparam>
public abstract class AbstractComponentPool<T> : Component, IComponentPool where T : Component, IComponentPoolElement
{
    [Authored] internal int m_Maximum;

    private int m_Count = -1;

    /// <summary>How many elements exist beside the one that stays behind.</summary>
    public int Count => m_Count < 0 ? m_Count = Math.Max(Transform.ChildCount - 1, 0) : m_Count;

    /// <summary>Cloning stops once <see cref="Count"/> is above this; 0 or less sets no limit.</summary>
    public int Maximum { get => m_Maximum; set => m_Maximum = value; }

    /// <inheritdoc cref="IComponentPool.Cleanup"/>
    public virtual void Cleanup(T? element) => m_Count = Math.Max(Count - 1, 0);

    /// <summary>Hands out an element as a sibling of the pool, or null at the limit.</summary>
    public virtual T? Depool()
    {
        var element = Transform.ChildCount < 2 ? CloneFirstElement() : GetFirstElement();
        element?.Transform.SetParent(Transform.Parent);
        element?.OnDepool(this);
        return element;
    }

    /// <inheritdoc cref="IComponentPool.Repool"/>
    public virtual void Repool(T? element)
    {
        if (!element.IsAlive()) return;
        element.Transform.SetParent(Transform);
        element.OnRepool(this);
    }

    void IComponentPool.Cleanup(IComponentPoolElement? element) => Cleanup(element as T);

    IComponentPoolElement? IComponentPool.Depool() => Depool();

    void IComponentPool.Repool(IComponentPoolElement? element) => Repool(element as T);

    /// <summary>A copy of the first child at its place, or null at the limit.</summary>
    protected T? CloneFirstElement()
    {
        if ((Maximum > 0 && Maximum < Count) || GetFirstElement() is not { } first) return null;
        var copy = first.Clone();
        copy.Transform.Position = first.Transform.Position;
        m_Count = Count + 1;
        return copy;
    }

    /// <summary>The element on the first child.</summary>
    protected T? GetFirstElement() => Transform.Children is [var first, ..] ? first.Object.Get<T>() : null;
}
