namespace VantoPlayset.Sockets;

/// <summary>Turns each attach in the sockets below it into a push: the mass that the socket now carries, times the piece's jump.</summary>
public sealed class SnappingForce : Component
{
    /// <summary>The greatest push; 0 for no limit.</summary>
    [Authored] internal float m_ForceClamp;

    private Socket[]? m_Sockets;

    /// <summary>Raised with the push and the position of the socket at the bottom of the stack.</summary>
    public event Action<Vector2, Vector2>? OnForceAt;

    /// <summary>Raised with the push and the socket at the bottom of the stack.</summary>
    public event Action<Vector2, Socket>? OnForceAtSocket;

    /// <summary>The sockets at and below the component, as they were when first asked for.</summary>
    public IReadOnlyList<Socket> Sockets => m_Sockets ??= [.. Object.GetAllInChildren<Socket>()];

    /// <summary>Where the last piece was just before it was attached.</summary>
    public Vector2 AttachedFromPosition { get; set; }

    protected override void OnEnabled()
    {
        foreach (var socket in Sockets)
        {
            socket.OnWillAttachInChildren += OnWillAttach;
            socket.OnDidAttachInChildren += OnDidAttach;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var socket in Sockets)
        {
            socket.OnWillAttachInChildren -= OnWillAttach;
            socket.OnDidAttachInChildren -= OnDidAttach;
        }
    }

    private void OnWillAttach(Socket socket, ISocketable piece) => AttachedFromPosition = piece.Moveable?.Position ?? default;

    private void OnDidAttach(Socket socket, ISocketable piece)
    {
        if (piece is not { Moveable: { } body, Socketable.Root.Socket: { } root }) return;
        var force = socket.NestedChildMass * (body.Position - AttachedFromPosition);
        if (m_ForceClamp > 0f) force = force.ClampLength(m_ForceClamp);
        OnForceAt?.Invoke(force, root.Position);
        OnForceAtSocket?.Invoke(force, root);
    }
}
