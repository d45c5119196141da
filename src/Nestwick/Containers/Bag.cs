using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Trashing;

namespace Nestwick.Bag;

/// <summary>What the food bag has swallowed.</summary>
public sealed class BagInventory : ContainerInventory;

/// <summary>The food bag, which swallows food that may be thrown away.</summary>
public sealed class BagDriver : ContainerDriver
{
    private BagInventory? m_BagInventory;

    /// <summary>The inventory beside the driver.</summary>
    public BagInventory? BagInventory => this.Cached(ref m_BagInventory);

    /// <summary>The piece that is being swallowed. One can only be set while there is room and something stands on it.</summary>
    public IPiece? Trashable { get => Morsel; set => Begin(value); }

    /// <summary>The seconds into the swallow.</summary>
    public float TimeSinceTrashed { get => Elapsed; set => Elapsed = value; }

    protected override ContainerInventory? Store => BagInventory;

    /// <summary>Puts the piece away once its time is up.</summary>
    public void UpdateTrashable() => UpdateMorsel();

    protected override bool Takes(ISocketable? piece) => TrashableUtil.IsTrashable(piece) && EdibleUtil.IsEdible(piece);
}
