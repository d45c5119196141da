namespace VantoPlayset.Pieces;

/// <summary>One supply, shared by the kinds of the source pieces below it.</summary>
public sealed class PieceInventoryEntry : Component
{
    [Authored] internal int m_Supply = 1;

    private Dictionary<string, PiecePool>? m_Pools;

    /// <summary>Raised with the new supply when it has changed.</summary>
    public event Action<int>? OnSupplyUpdate;

    /// <summary>How many more pieces may be handed out, of all kinds together; never below 0.</summary>
    public int Supply
    {
        get => m_Supply;
        set
        {
            var supply = Math.Max(0, value);
            if (supply == m_Supply) return;
            m_Supply = supply;
            OnSupplyUpdate?.Invoke(supply);
        }
    }

    /// <summary>The pools by kind, made once from the source pieces.</summary>
    public IReadOnlyDictionary<string, PiecePool> Pools => m_Pools ?? CreatePools();

    /// <summary>A piece of a kind, still in its pool, or null if the supply is used up.</summary>
    public IPiece? GetPiece(string sku)
    {
        if (Supply < 1 || Pools.GetValueOrDefault(sku)?.Depool() is not { } piece) return null;
        Supply--;
        return piece;
    }

    /// <summary>Takes a piece out of its socket into its pool, and tells whether it did; one that is back already stays.</summary>
    public bool StashPiece(IPiece piece)
    {
        if (!Pools.TryGetValue(piece.SKU, out var pool))
        {
            Log.Warning($"No PiecePool found for SKU {piece.SKU}", this);
            return false;
        }

        // Whoever hears of the detaching may stash the piece first, or find it a new socket.
        piece.Socketable?.Socket?.Detach(piece);
        if (pool.Holds(piece) || piece.Socketable?.Socket is not null) return false;

        pool.Pool(piece);
        Supply++;
        return true;
    }

    private Dictionary<string, PiecePool> CreatePools()
    {
        m_Pools = [];
        foreach (var piece in Object.GetAllInChildren<Piece>())
        {
            if (piece.SKU.Length == 0) Log.Warning($"No SKU found on {piece}", piece);
            else if (m_Pools.ContainsKey(piece.SKU)) Log.Warning($"{this} already contains Piece with SKU {piece.SKU}", this);
            else m_Pools.Add(piece.SKU, CreatePool(piece));
        }

        return m_Pools;
    }

    private PiecePool CreatePool(Piece piece)
    {
        var pool = new SceneObject($"{piece.Object.Name}Pool", Transform).Add<PiecePool>();
        pool.Object.SetActive(false);
        pool.Initialize(piece, single: Supply == 1);
        return pool;
    }
}
