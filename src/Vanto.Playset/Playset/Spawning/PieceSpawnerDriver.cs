using VantoPlayset.Spots;

namespace VantoPlayset.Pieces;

/// <summary>Runs the spawners on this object and below it in the spot step of the loop.</summary>
public sealed class PieceSpawnerDriver : Component, ISpotDriver
{
    private List<PieceSpawner>? m_PieceSpawners;

    public int DriverPriority => 0;

    public void UpdateDriver()
    {
        foreach (var spawner in m_PieceSpawners ??= Object.GetAllInChildren<PieceSpawner>()) spawner.OrNull()?.UpdateSpawner();
    }

    protected override void OnEnabled() => SpotManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SpotManager.Instance?.RemoveDriver(this);
}
