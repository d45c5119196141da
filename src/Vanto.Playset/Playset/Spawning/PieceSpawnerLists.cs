namespace VantoPlayset.Pieces;

/// <summary>Draws pieces from a regular list, and after every so many from a special one.</summary>
public sealed class PieceSpawnerLists : Component
{
    /// <summary>How the lists are walked.</summary>
    [Authored] public Modes Mode;

    [Authored] internal ListPieceSpawner? m_RegularSpawner;
    [Authored] internal ListPieceSpawner? m_SpecialSpawner;
    [Authored] internal int m_SpecialRarity;

    private readonly ListPieceSpawner?[] m_Spawners = new ListPieceSpawner?[2];

    /// <summary>The ways to walk a list.</summary>
    public enum Modes
    {
        /// <summary>In its order, round and round.</summary>
        Cycle,

        /// <summary>By chance, but not the same kind twice running.</summary>
        Random,
    }

    /// <summary>The regular pieces still to come before the special list is tried.</summary>
    public int SpawnsUntilSpecial { get; set; }

    /// <summary>The next piece, still in its pool, or null if no list can give one.</summary>
    public IPiece? Spawn()
    {
        foreach (var spawner in GetSpawnerList())
        {
            if (spawner.OrNull()?.Spawn(atRandom: Mode == Modes.Random) is not { } piece) continue;
            UpdateSpawnCount(didSpawnSpecial: spawner == m_SpecialSpawner);
            return piece;
        }

        return null;
    }

    /// <summary>Whether a kind is on the regular list.</summary>
    public bool Gives(string? sku) => m_RegularSpawner.OrNull()?.SKUList?.Contains(sku) is true;

    /// <summary>The lists that the next draw tries, in their order; one that is not set is passed over.</summary>
    public ReadOnlySpan<ListPieceSpawner?> GetSpawnerList()
    {
        (m_Spawners[0], m_Spawners[1]) = (m_SpecialSpawner, m_RegularSpawner);
        return m_Spawners.AsSpan(SpawnsUntilSpecial < 1 ? 0 : 1);
    }

    /// <summary>Counts a piece that was drawn.</summary>
    public void UpdateSpawnCount(bool didSpawnSpecial) => SpawnsUntilSpecial = didSpawnSpecial ? m_SpecialRarity : SpawnsUntilSpecial - 1;

    /// <summary>Starts a whole round of regular pieces.</summary>
    public void ResetSpawnCount() => SpawnsUntilSpecial = m_SpecialRarity;

    protected override void OnCreated() => ResetSpawnCount();
}
