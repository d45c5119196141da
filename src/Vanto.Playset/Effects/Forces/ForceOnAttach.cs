using VantoPlayset.Sockets;

namespace VantoPlayset.Effects.Force;

/// <summary>Pushes when a piece is put into a socket, or onto the stack in it.</summary>
public class ForceOnAttach : RandomForceSource
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is listened to.</summary>
    public Socket? Socket => m_Socket.OrNull();

    protected override void OnEnabled() => Socket?.OnDidAttachInChildren += OnDidAttach;

    protected override void OnDisabled() => m_Socket?.OnDidAttachInChildren -= OnDidAttach;

    private void OnDidAttach(Socket socket, ISocketable piece) => ApplyTapForce();
}
