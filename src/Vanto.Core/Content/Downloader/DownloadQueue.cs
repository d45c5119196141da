namespace VantoApp.ContentDownloader;

/// <summary>A row of items in which none stands twice.</summary>
/// <typeparam name="T">The items.</typeparam>
public sealed class DownloadQueue<T> where T : class
{
    private readonly List<T> m_Items = [];

    /// <summary>Puts an item at the front, unless it has a place.</summary>
    public void AddFirst(T item) => Insert(0, item);

    /// <summary>Puts an item at the end, unless it has a place.</summary>
    public void AddLast(T item) => Insert(m_Items.Count, item);

    /// <summary>The item at the front, if there is one.</summary>
    public T? GetFirst() => m_Items.FirstOrDefault();

    /// <summary>The item at the end, if there is one.</summary>
    public T? GetLast() => m_Items.LastOrDefault();

    /// <summary>Takes the item at the front, if there is one.</summary>
    public T? RemoveFirst() => Take(GetFirst());

    /// <summary>Takes the item at the end, if there is one.</summary>
    public T? RemoveLast() => Take(GetLast());

    /// <summary>Takes an item out, if it is there.</summary>
    public void Remove(T item) => m_Items.Remove(item);

    /// <summary>Takes all out.</summary>
    public void Clear() => m_Items.Clear();

    /// <summary>A copy, front first.</summary>
    public T[] ToArray() => [.. m_Items];

    /// <summary>Whether nothing waits.</summary>
    public bool IsEmpty() => m_Items.Count == 0;

    private void Insert(int index, T item)
    {
        if (!m_Items.Contains(item)) m_Items.Insert(index, item);
    }

    private T? Take(T? item) => item is not null && m_Items.Remove(item) ? item : null;
}
