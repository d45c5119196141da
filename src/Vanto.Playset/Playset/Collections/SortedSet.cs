namespace VantoPlayset.Utils.Collections;

/// <summary>A list in the order of a comparison that holds each item once. Items that compare as equal may both be held.</summary>
/// <remarks>An item is sorted in when it is added, and is not moved when its key changes later.</remarks>
/// <param name="comparison">The order.</param>
public sealed class SortedSet<T>(Comparison<T> comparison) : IComparer<T> where T : class
{
    private readonly List<T> m_Contents = [];
    private readonly HashSet<T> m_Members = new(ReferenceEqualityComparer.Instance);

    /// <summary>The order.</summary>
    public Comparison<T> Comparison { get; set; } = comparison;

    /// <summary>The items in their order; not to be changed by the reader.</summary>
    public List<T> Contents => m_Contents;

    /// <summary>The same items in no order.</summary>
    public IReadOnlySet<T> Members => m_Members;

    /// <summary>Sorts an item in unless it is a member, and returns its insertion index either way.</summary>
    public int Add(T item)
    {
        var index = GetInsertionIndex(item);
        if (m_Members.Add(item)) m_Contents.Insert(index, item);
        return index;
    }

    /// <summary>Takes an item out and tells whether it was a member.</summary>
    public bool Remove(T item) => m_Members.Remove(item) && m_Contents.Remove(item);

    /// <summary>Takes all items out.</summary>
    public void Clear()
    {
        m_Contents.Clear();
        m_Members.Clear();
    }

    /// <summary>Whether an item is a member.</summary>
    public bool Contains(T item) => m_Members.Contains(item);

    /// <summary>Where an item would go: in front of an equal one, or else of the first greater one.</summary>
    public int GetInsertionIndex(T item)
    {
        var index = m_Contents.BinarySearch(item, this);
        return index < 0 ? ~index : index;
    }

    public int Compare(T? x, T? y) => x is null || y is null ? 0 : Comparison(x, y);
}
