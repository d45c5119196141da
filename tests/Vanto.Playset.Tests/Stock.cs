using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests;

/// <summary>Authors inventories, and lists and maps of kinds. A kind is any word.</summary>
internal static class Stock
{
    /// <summary>A manager whose inventory has an entry for each supply and its kinds, like (3, "apple pear").</summary>
    public static PieceManager Of(params (int Supply, string Kinds)[] entries) => Of(() => Make.Piece("piece"), entries);

    /// <summary>The same with toys that can be played with in a box.</summary>
    public static PieceManager In(ToyBox box, params (int Supply, string Kinds)[] entries) => Of(() =>
    {
        var toy = box.Toy(default, box.Air);
        box.Air.Detach(toy);
        return toy;
    }, entries);

    /// <summary>Takes a piece out of the inventory and into a socket.</summary>
    public static IPiece Give(this Socket? socket, string kind)
    {
        var piece = PieceManager.Instance?.GetPiece(kind);
        Assert.NotNull(piece);
        Assert.NotNull(socket);
        socket.Attach(piece);
        return piece;
    }

    /// <summary>The kinds of the first stack in a socket, from the bottom up.</summary>
    public static string Kinds(this Socket? socket) =>
        socket?.GetFirstContent() is IPiece piece ? $"{piece.SKU} {piece.Socket.Kinds()}".TrimEnd() : "";

    public static PieceSKUList List(string kinds, bool startsAnywhere = false)
    {
        var list = new SceneObject("list");
        foreach (var kind in Words(kinds)) list.Author<SerializedPieceSKU>(entry => entry.SKU = kind);
        return list.Author<PieceSKUList>(it => it.m_RandomizeStartIndex = startsAnywhere);
    }

    public static PieceSKUMap Map(SceneObject place, params (string Inputs, string Outputs)[] rules)
    {
        foreach (var (inputs, outputs) in rules)
        {
            place.Author<PieceSKUMapping>(rule =>
            {
                if (inputs.Contains(' ')) (rule.m_HasMultipleInput, rule.InputList) = (true, List(inputs));
                else rule.m_InputSKU = inputs;
                if (outputs.Contains(' ')) (rule.HasMultipleOutput, rule.OutputList) = (true, List(outputs));
                else rule.OutputSKU = outputs;
            });
        }

        return place.Author<PieceSKUMap>();
    }

    public static Piece As(this Piece piece, string kind, SceneObject parent)
    {
        (piece.SKU, piece.Object.Name) = (kind, kind);
        piece.Moveable?.SetParent(parent.Transform);
        return piece;
    }

    private static PieceManager Of(Func<Piece> make, (int Supply, string Kinds)[] entries)
    {
        var root = new SceneObject("inventory");
        foreach (var (supply, kinds) in entries)
        {
            var entry = Make.Place("entry", default, root.Transform).Author<PieceInventoryEntry>(it => it.Supply = supply);
            foreach (var kind in Words(kinds)) make().As(kind, entry.Object);
        }

        root.Author<PieceInventory>();
        return root.Author<PieceManager>();
    }

    private static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
}
