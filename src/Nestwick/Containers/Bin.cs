using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Bin;

/// <summary>Marks a piece that the toy bin may swallow.</summary>
public sealed class Binable : Component;

/// <summary>What the toy bin has swallowed.</summary>
public sealed class BinInventory : ContainerInventory;

/// <summary>The toy bin, which swallows pieces that are marked for it.</summary>
public sealed class BinDriver : ContainerDriver
{
    private BinInventory? m_BinInventory;

    /// <summary>The inventory beside the driver.</summary>
    public BinInventory? BinInventory => this.Cached(ref m_BinInventory);

    /// <summary>The piece that is being swallowed. One can only be set while there is room and something stands on it.</summary>
    public IPiece? Binable { get => Morsel; set => Begin(value); }

    /// <summary>The seconds into the swallow.</summary>
    public float TimeSinceBined { get => Elapsed; set => Elapsed = value; }

    protected override ContainerInventory? Store => BinInventory;

    /// <summary>Whether a piece carries the mark.</summary>
    public static bool IsBinable(ISocketable? piece) => piece?.Socketable?.Get<Binable>() is not null;

    /// <summary>Puts the piece away once its time is up.</summary>
    public void UpdateBinable() => UpdateMorsel();

    protected override bool Takes(ISocketable? piece) => IsBinable(piece);
}
