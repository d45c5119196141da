using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Freezes the legs of whoever is put into a seat, and may hide them.</summary>
public sealed class LockAttachedLegs : SocketWatcher
{
    [Authored] internal bool m_HideLegsToo;

    protected override void OnPieceCame(Socket socket, ISocketable piece)
    {
        if (TiltSittingLegs.FindInstance(piece) is not { } legs) return;

        legs.Lock();
        if (m_HideLegsToo) legs.Hide();
    }

    protected override void OnPieceLeft(ISocketable piece)
    {
        if (TiltSittingLegs.FindInstance(piece) is not { } legs) return;

        legs.Unlock();
        legs.Show();
    }
}
