namespace VantoUI;

/// <summary>Hands out objects that were put back before it makes new ones. For the main thread only.</summary>
/// <param name="actionOnGet">Runs on each element that is handed out.</param>
/// <param name="actionOnPut">Runs on each element that is put back.</param>
public sealed class ObjectPool<T>(Action<T>? actionOnGet, Action<T>? actionOnPut) where T : class, new()
{
    private readonly Stack<T> m_Stack = [];

    /// <summary>The element that was put back last, or a new one.</summary>
    public T Get()
    {
        var element = m_Stack.TryPop(out var free) ? free : new();
        actionOnGet?.Invoke(element);
        return element;
    }

    /// <summary>Takes an element back. Only the same one twice in a row is noticed and kept once.</summary>
    public void Put(T element)
    {
        actionOnPut?.Invoke(element);
        if (!m_Stack.TryPeek(out var top) || !ReferenceEquals(top, element)) m_Stack.Push(element);
    }
}
