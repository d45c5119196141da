namespace VantoUI;

/// <summary>Working lists that keep their storage between uses. For the main thread only.</summary>
public static class ListPool<T>
{
    private static readonly ObjectPool<List<T>> s_Pool = new(null, static list => list.Clear());

    /// <summary>An empty list.</summary>
    public static List<T> Get() => s_Pool.Get();

    /// <summary>Empties a list and takes it back.</summary>
    public static void Put(List<T> list) => s_Pool.Put(list);
}
