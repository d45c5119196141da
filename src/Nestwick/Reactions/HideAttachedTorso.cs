using Nestwick.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Sockets;

/// <summary>Hides the torso of whoever is in its socket, as under a quilt.</summary>
public sealed class HideAttachedTorso : SocketWatcher
{
    protected override void OnPieceCame(Socket socket, ISocketable piece) => HideableTorso.FindInstance(piece)?.Hide();

    protected override void OnPieceLeft(ISocketable piece) => HideableTorso.FindInstance(piece)?.Show();
}
