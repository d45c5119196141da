using Nestwick.Pieces;
using VantoPlayset.Spots;

namespace Nestwick.Spots;

/// <summary>Lets the pieces of a <see cref="Pieces.DropPieceSpawner"/> grow.</summary>
public sealed class DropPieceSpawnerDriver : SpotDriver
{
    [Authored] internal DropPieceSpawner? m_DropPieceSpawner;

    /// <summary>The spawner; unless authored, the first at or below the driver.</summary>
    public DropPieceSpawner? DropPieceSpawner => this.CachedInChildren(ref m_DropPieceSpawner);

    public override void UpdateDriver() => DropPieceSpawner?.UpdateScale();
}
