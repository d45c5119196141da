using System.Buffers;

namespace VantoPlayset.Utils.Collections;

/// <summary>A borrowed copy of a list for one <c>foreach</c>, during which the list may change. It allocates nothing once warm.</summary>
public ref struct Snapshot<T> where T : class
{
    private readonly T[] m_Items;
    private readonly int m_Count;
    private int m_Index = -1;

    /// <summary>Copies a list; null counts as empty.</summary>
    public Snapshot(List<T>? list)
    {
        m_Count = list?.Count ?? 0;
        m_Items = m_Count == 0 ? [] : ArrayPool<T>.Shared.Rent(m_Count);
        list?.CopyTo(m_Items);
    }

    /// <summary>The item that the walk has reached.</summary>
    public readonly T Current => m_Items[m_Index];

    /// <summary>Lets <c>foreach</c> walk the copy.</summary>
    public readonly Snapshot<T> GetEnumerator() => this;

    /// <summary>Goes on to the next item.</summary>
    public bool MoveNext() => ++m_Index < m_Count;

    /// <summary>Gives the copy back; <c>foreach</c> does that.</summary>
    public readonly void Dispose()
    {
        if (m_Count == 0) return;
        Array.Clear(m_Items, 0, m_Count);
        ArrayPool<T>.Shared.Return(m_Items);
    }
}
