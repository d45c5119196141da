namespace Engine;

/// <summary>Numbers things from 0 in the order in which they first come up; its keys are in that order.</summary>
internal sealed class Numbering<T> : OrderedDictionary<T, int> where T : notnull
{
    public int NumberOf(T item) => TryGetValue(item, out var number) ? number : this[item] = Count;
}
