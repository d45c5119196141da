namespace VantoPlayset.Pieces;

/// <summary>Stops a spawner after a number of spawns; one that brought no piece counts too.</summary>
public sealed class PieceSpawnCountCondition : Component
{
    [Authored] internal PieceSpawner? m_PieceSpawner;
    [Authored] internal int m_SpawnCountLimit;

    /// <summary>The spawns so far.</summary>
    public int SpawnCount { get; set; }

    /// <summary>Whether another spawn is allowed.</summary>
    public bool SpawnLimitCondition() => SpawnCount < m_SpawnCountLimit;

    /// <summary>Allows the full number again.</summary>
    [SceneCallable]
    public void ResetSpawnCount() => SpawnCount = 0;

    /// <summary>Counts a spawn.</summary>
    public void OnPieceSpawned(PieceSpawner spawner, IPiece? piece) => SpawnCount++;

    protected override void OnAuthored() => m_PieceSpawner ??= this.GetInChildren<PieceSpawner>();

    protected override void OnEnabled()
    {
        m_PieceSpawner?.OnSpawnedPiece += OnPieceSpawned;
        m_PieceSpawner?.AddCondition(SpawnLimitCondition);
    }

    protected override void OnDisabled()
    {
        m_PieceSpawner?.OnSpawnedPiece -= OnPieceSpawned;
        m_PieceSpawner?.RemoveCondition(SpawnLimitCondition);
    }
}
