namespace VantoPlayset.Pieces;

/// <summary>Takes pieces from the inventory by a list of kinds, passing over those that are out of stock.</summary>
public sealed class ListPieceSpawner : Component
{
    [Authored] internal PieceSKUList? m_SKUList;

    /// <summary>The kinds.</summary>
    public PieceSKUList? SKUList { get => m_SKUList.OrNull(); set => m_SKUList = value; }

    /// <summary>A piece of the list's next kind that can be had, or null.</summary>
    public IPiece? SpawnNextPiece() => Spawn(atRandom: false);

    /// <summary>A piece of a random kind of the list, or else of the next one after it that can be had, or null.</summary>
    public IPiece? SpawnRandomPiece() => Spawn(atRandom: true);

    /// <summary>A piece of a kind, or else of the list's next kind that can be had, or null once as many were tried as it has.</summary>
    public static IPiece? FindValidPiece(PieceSKUList list, string? sku)
    {
        for (var tried = 1; ; tried++, sku = list.GetNext())
        {
            if (PieceManager.Instance?.GetPiece(sku) is { } piece) return piece;
            if (tried >= list.Count) return null;
        }
    }

    internal IPiece? Spawn(bool atRandom)
    {
        if (SKUList is { } list) return FindValidPiece(list, atRandom ? list.GetRandom() : list.GetNext());
        Log.Warning($"No PieceSKUList provided for PieceSpawner {this}", this);
        return null;
    }
}
