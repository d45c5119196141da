namespace VantoPlayset.Utils.Collections;

/// <summary>Members in the order of their priority, higher first; equal ones keep no defined order.</summary>
public abstract class PriorityRegistry<T> where T : class
{
    private readonly Func<T, int> m_PriorityOf;

    /// <summary>Makes an empty registry that reads each member's priority as it is added.</summary>
    protected PriorityRegistry(Func<T, int> priorityOf)
    {
        m_PriorityOf = priorityOf;
        Sorted = new(Compare);
    }

    /// <summary>The members.</summary>
    protected SortedSet<T> Sorted { get; }

    /// <summary>Counts removals, so that a walk only has to look for them when there were some.</summary>
    protected int Removals { get; private set; }

    /// <summary>Adds a member unless it is one already.</summary>
    public void Add(T member) => Sorted.Add(member);

    /// <summary>Removes a member if it is one.</summary>
    public void Remove(T member)
    {
        if (Sorted.Remove(member)) Removals++;
    }

    /// <summary>Negative when the first member comes earlier, positive when the second does.</summary>
    public int Compare(T x, T y) => m_PriorityOf(y).CompareTo(m_PriorityOf(x));
}
