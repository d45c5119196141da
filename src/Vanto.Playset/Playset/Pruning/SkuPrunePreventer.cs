using VantoPlayset.Pieces;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Sockets;

/// <summary>Keeps pruners from throwing some kinds out of its socket, or all if it names none.</summary>
public sealed class SkuPrunePreventer : Component, IPrunePreventer
{
    [Authored, Subclass(typeof(PieceSKU))] internal string[] m_SKUs = [];

    /// <summary>The kinds, as they were when first asked for.</summary>
    public IReadOnlySet<string> SKUsLookup => field ??= m_SKUs.ToHashSet();

    public bool CanDetachContents(Socket? socket, Socket? stackBase)
    {
        if (socket is null) return true;
        foreach (var content in socket.WalkContents())
        {
            if (content is IPiece piece && SKUsLookup.Contains(piece.SKU)) return false;
        }

        return SKUsLookup.Count > 0;
    }
}
