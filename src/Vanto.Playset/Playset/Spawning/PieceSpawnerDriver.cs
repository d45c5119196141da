using VantoPlayset.Spots;

namespace VantoPlayset.Pieces;

/// <summary>Runs the spawners on this object and below it in the spot step of the loop.</summary>
public sealed class PieceSpawnerDriver : SpotDriver
{
    private List<PieceSpawner>? m_PieceSpawners;

    public override void UpdateDriver()
    {
        foreach (var spawner in m_PieceSpawners ??= Object.GetAllInChildren<PieceSpawner>()) spawner.OrNull()?.UpdateSpawner();
    }
}
