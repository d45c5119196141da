using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick;

/// <summary>The pieces that a container has swallowed. They wait hidden, and the last one comes back first.</summary>
public abstract class ContainerInventory : Component
{
    [Authored] internal Socket? m_InventorySocket;
    [Authored] internal ListPieceSpawner? m_StartingInventory;
    [Authored] internal int m_InventoryCapacity;

    /// <summary>Where the pieces wait.</summary>
    public Socket? InventorySocket => m_InventorySocket.OrNull();

    /// <summary>Gives the first pieces, one for each of its children.</summary>
    public ListPieceSpawner? StartingInventory => m_StartingInventory.OrNull();

    /// <summary>The most pieces that are kept.</summary>
    public int InventoryCapacity => m_InventoryCapacity;

    /// <summary>The pieces that are kept.</summary>
    public Stack<IPiece> Inventory { get; } = [];

    /// <summary>Whether there is no room for another.</summary>
    public bool IsFull => Inventory.Count >= m_InventoryCapacity;

    /// <summary>Hides a piece, out of the socket that it was in.</summary>
    public void AddToInventory(IPiece piece)
    {
        InventorySocket?.Attach(piece);
        Inventory.Push(piece);
        piece.Moveable?.Object.SetActive(false);
    }

    /// <summary>Wakes the piece that was hidden last, if there is one; the caller has to find it a socket.</summary>
    public IPiece? PopInventoryTop()
    {
        if (!Inventory.TryPop(out var piece)) return null;
        piece.Moveable?.Object.SetActive(true);
        return piece;
    }

    /// <summary>The next of the first pieces, or null if its supply is dry.</summary>
    public IPiece? Spawn() => StartingInventory?.SpawnNextPiece();

    /// <summary>Leaves the container to whoever restores it: it gets no first pieces.</summary>
    public void DisableFilling() => m_StartingInventory = null;

    protected override void OnEnabled() => StartRoutine(FillAfterAFrame());

    private IEnumerator FillAfterAFrame()
    {
        yield return null;
        for (var i = 0; i < StartingInventory?.Transform.ChildCount && !IsFull; i++)
        {
            if (Spawn() is { } piece) AddToInventory(piece);
        }
    }
}
