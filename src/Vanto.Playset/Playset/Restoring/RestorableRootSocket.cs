using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Restores the pieces in a socket, the stack on each, and what hands hold. They join whatever is there by then.</summary>
public sealed class RestorableRootSocket : RestorableObject
{
    private static readonly PerRun<List<Predicate<IPiece>>> s_Exclusions = new(() => []);

    [Authored] internal Socket? m_Socket;

    /// <summary>What is carried or under way below these, in sockets without a record of their own, comes back in this socket.</summary>
    [Authored] internal Transform[] m_Transits = [];

    /// <summary>A piece of which any of these says true is not saved; what it carries takes its place.</summary>
    public static List<Predicate<IPiece>> GlobalExcludeFromSaveCheck => s_Exclusions.Value;

    /// <summary>The authored socket, or the first at or below this object.</summary>
    public Socket? Socket => this.CachedInChildren(ref m_Socket);

    public override object SaveState() => new RestoreData([.. SaveContents(Socket), .. SaveTransits()]);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data && Socket is { } socket) RestoreContents(socket, data.Contents);
    }

    private IEnumerable<PieceData> SaveTransits() =>
        from transit in m_Transits
        from source in transit.Object.GetAllInChildren<Socket>()
        where Socket is not null && source.GetInParents<IPiece>() is null && source.Get<RestorableRootSocket>() is null
        from data in SaveContents(source)
        let place = source.Transform.PointToScene(data.LocalPosition.WithZ(0f))
        select data with { LocalPosition = Socket!.Transform.PointToLocal(place).XY() };

    private static List<PieceData> SaveContents(Socket? socket)
    {
        List<PieceData> saved = [];
        foreach (var content in FromBackToFront(socket)) WriteRootContent(content, saved);
        return saved;
    }

    // What was put back behind others came after them. In a snapping socket, the first is the one that the others lie under.
    private static IEnumerable<ISocketable> FromBackToFront(Socket? socket) =>
        socket is null ? [] : SocketSnapper.FindInstance(socket) is not null ? socket.Contents
            : socket.Contents.OrderBy(content => content.Socketable?.Layer is { } layer ? socket.Layer.IndexOf(layer) : 0);

    private static void WriteRootContent(ISocketable content, List<PieceData> saved)
    {
        if (FindSaveRoot(content) is { } piece) Write(piece, content, GetNestedContents(piece), saved);
    }

    private static IPiece? FindSaveRoot(ISocketable content)
    {
        var piece = content as IPiece;
        while (IsExcludedFromSave(piece)) piece = PieceUtil.GetChild(piece);
        return piece;
    }

    private static List<PieceData>? GetNestedContents(IPiece piece)
    {
        if (PieceUtil.GetChild(piece) is not { } child) return null;
        List<PieceData> saved = [];
        StackUtil.ForEachPiece(child, nested => WriteNestedContent(nested, saved));
        return saved;
    }

    private static void WriteNestedContent(IPiece piece, List<PieceData> saved)
    {
        if (!IsExcludedFromSave(piece)) Write(piece, piece, null, saved);
    }

    private static void Write(IPiece kind, ISocketable place, List<PieceData>? nested, List<PieceData> saved) =>
        saved.Add(new(kind.SKU, place.Moveable?.LocalPosition ?? default, nested, GetHeldContents(kind)));

    private static Dictionary<string, List<PieceData>> GetHeldContents(IPiece piece) =>
        HandsOf(piece).Where(hand => hand.Contents.Count > 0).ToDictionary(hand => hand.Object.Name, SaveContents);

    /// <summary>The sockets of a piece other than the one that it is stacked on by.</summary>
    private static IEnumerable<Socket> HandsOf(IPiece? piece) =>
        (piece as Component)?.Object.GetAllInChildren<Socket>(includeInactive: true)
            .Where(hand => hand != piece?.Socket && hand.GetInParents<IPiece>() == piece).DistinctBy(hand => hand.Object.Name) ?? [];

    private static bool IsExcludedFromSave(IPiece? piece) =>
        piece is not null && GlobalExcludeFromSaveCheck.Exists(isExcluded => isExcluded(piece));

    private static void RestoreContents(Socket socket, List<PieceData> contents)
    {
        var isStacking = SocketSnapper.FindInstance(socket) is not null;
        foreach (var (index, data) in contents.Index())
        {
            if (RestoreContent(socket, data, isStacking && index > 0 ? LayBehind : null) is { } carrier) RestoreNested(carrier, data.NestedContents);

            // What can no longer be had leaves its place to what it carried.
            else if (data.NestedContents is [var first, .. var others])
                RestoreContents(socket, [first with { LocalPosition = data.LocalPosition, NestedContents = others }]);
        }

        // A snapping socket stacks what it is given, but what is hidden under a sitter lay beside him.
        void LayBehind(IPiece piece)
        {
            if (piece.Socketable is not { Layer: { } layer } item || item.Socket == socket) return;
            socket.Attach(piece);
            if (socket.Contains(piece)) socket.Layer?.Insert(0, layer);
        }
    }

    private static IPiece? RestoreContent(Socket socket, PieceData data, Action<IPiece>? didAttach = null)
    {
        var piece = PieceAttacherUtil.Attach(GetPieceSocketMapping(socket, data), null, didAttach);

        // What was passed over in saving may have come back below the piece.
        var holder = piece;
        while (holder is not null && holder.SKU != data.SKU) holder = PieceUtil.GetChild(holder);
        foreach (var hand in HandsOf(holder).Where(hand => hand.Contents.Count == 0))
        {
            if (data.HeldContents?.GetValueOrDefault(hand.Object.Name) is { } held) RestoreContents(hand, held);
        }
        return StackUtil.GetTopPiece(piece);
    }

    // A snapping socket puts each newcomer on top of the stack in it.
    private static void RestoreNested(IPiece? carrier, List<PieceData>? nested)
    {
        if (carrier?.Socket is not { } socket) return;
        foreach (var data in nested ?? []) RestoreContent(socket, data);
    }

    private static PieceSocketMapping GetPieceSocketMapping(Socket socket, PieceData data) =>
        new(data.SKU, socket.Transform.PointToScene(data.LocalPosition.WithZ(0f)).XY(), socket);

    /// <summary>One saved piece; for one at the bottom, also those stacked on it, from the bottom up.</summary>
    /// <remarks>What it holds is kept by the name of each hand.</remarks>
    public readonly record struct PieceData(
        string SKU, Vector2 LocalPosition, List<PieceData>? NestedContents, Dictionary<string, List<PieceData>>? HeldContents = null);

    /// <summary>Where a saved piece is put.</summary>
    public record struct PieceSocketMapping(string? SKU, Vector2 Position, Socket? Socket) : IPieceSocketMapping;

    /// <summary>A socket's record.</summary>
    public sealed record RestoreData(List<PieceData> Contents);
}
