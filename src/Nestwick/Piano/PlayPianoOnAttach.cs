using VantoPlayset.Audio;
using VantoPlayset.Sockets;

namespace Nestwick.Spots;

/// <summary>Plays a key once for each piece that is put into its socket, or onto a stack there.</summary>
public sealed class PlayPianoOnAttach : Component
{
    [Authored] internal Socket? m_Socket;
    [Authored] internal PianoSegment? m_PianoSegment;

    /// <summary>The place above the key; unless authored, the nearest socket at or above the object.</summary>
    public Socket? Socket => this.CachedInParents(ref m_Socket);

    protected override void OnEnabled() => Socket?.OnDidAttachInChildren += OnDidAttach;

    protected override void OnDisabled() => m_Socket?.OnDidAttachInChildren -= OnDidAttach;

    private void OnDidAttach(Socket socket, ISocketable piece)
    {
        if (SocketAudio.IsEnabled) m_PianoSegment.OrNull()?.PlaySingleNote();
    }
}
