namespace VantoPlayset.Pieces;

/// <summary>Takes from the inventory the piece that another one turns into, by the map on this object or below it.</summary>
public sealed class MapPieceSpawner : Component
{
    /// <summary>How a mapping with several outputs is walked.</summary>
    [Authored] public Modes Mode = Modes.Random;

    [Authored] internal PieceSKUMap? m_Map;

    private ListPieceSpawner? m_Spawner;

    /// <summary>The ways to walk a list.</summary>
    public enum Modes
    {
        /// <summary>In its order, round and round.</summary>
        Cycle,

        /// <summary>By chance, but not the same kind twice running.</summary>
        Random,
    }

    /// <summary>Whether a piece turns into anything.</summary>
    public bool IsMapped(IPiece? source) => MappingOf(source) is not null;

    /// <summary>The piece that another turns into, still in its pool, or null if there is no such kind or none left.</summary>
    public IPiece? Spawn(IPiece? source)
    {
        if (MappingOf(source) is not { } mapping) return null;
        if (!mapping.HasMultipleOutput) return PieceManager.Instance?.GetPiece(mapping.OutputSKU);

        m_Spawner ??= Object.Add<ListPieceSpawner>();
        m_Spawner.SKUList = mapping.OutputList;
        return m_Spawner.Spawn(atRandom: Mode != Modes.Cycle);
    }

    private PieceSKUMapping? MappingOf(IPiece? source) => this.CachedInChildren(ref m_Map)?.GetMapping(source.OrNull()?.SKU);
}
