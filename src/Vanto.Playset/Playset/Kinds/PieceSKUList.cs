namespace VantoPlayset.Pieces;

/// <summary>The kinds named on this object and below it, with a cursor that goes round them.</summary>
public sealed class PieceSKUList : Component
{
    [Authored] internal bool m_RandomizeStartIndex;

    private List<SerializedPieceSKU>? m_SKUList;

    /// <summary>The entries in their order, gathered once.</summary>
    public IReadOnlyList<SerializedPieceSKU> SKUList => Entries;

    /// <summary>The number of entries.</summary>
    public int Count => Entries.Count;

    /// <summary>Whether there are no entries.</summary>
    public bool IsEmpty => Count == 0;

    /// <summary>The place of the kind that was handed out last; any number is wrapped into the list.</summary>
    public int CurrentIndex { get; set => field = WrappedIndex(value, Count); }

    private List<SerializedPieceSKU> Entries => m_SKUList ??= Object.GetAllInChildren<SerializedPieceSKU>();

    /// <summary>Steps on to the next kind; null for an empty list.</summary>
    public string? GetNext() => Advance(1);

    /// <summary>Jumps to a kind that is neither the current one nor the one before it, as far as the list is long enough.</summary>
    public string? GetRandom() => Advance(Dice.Range(1, Count - 1));

    /// <summary>The kind at a place, wrapped into the list; null for an empty list.</summary>
    public string? GetSKUAt(int index) => IsEmpty ? null : Entries[WrappedIndex(index, Count)].SKU;

    /// <summary>All kinds in their order.</summary>
    public string[] GetAll() => [.. Entries.Select(entry => entry.SKU ?? "")];

    /// <summary>Whether the list names a kind.</summary>
    public bool Contains(string? sku)
    {
        foreach (var entry in Entries)
        {
            if (entry.SKU == sku) return true;
        }

        return false;
    }

    /// <summary>Puts the entries into a random order.</summary>
    public void Shuffle()
    {
        for (var i = 0; i < Count; i++)
        {
            var j = Dice.Range(0, Count);
            (Entries[i], Entries[j]) = (Entries[j], Entries[i]);
        }
    }

    internal static int WrappedIndex(int index, int count) => count < 1 ? 0 : (index % count + count) % count;

    protected override void OnCreated() => CurrentIndex = m_RandomizeStartIndex ? Dice.Range(0, Count) : Count - 1;

    private string? Advance(int steps)
    {
        CurrentIndex += steps;
        return GetSKUAt(CurrentIndex);
    }
}
