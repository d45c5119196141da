using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>A live set of what some sockets hold. It only follows their events: what they held before it woke is not in it.</summary>
public sealed class SocketContentsProvider : Component, IEnumerableObjectsProvider
{
    [Authored] internal Socket?[]? m_Sockets;
    [Authored] internal Component? m_Processor;
    [Authored] internal bool m_IncludeNestedSockets;

    private readonly HashSet<object> m_Contents = [];

    /// <summary>The sockets that are followed from the next enabling on.</summary>
    public Socket?[] Sockets { get => m_Sockets ?? []; set => m_Sockets = value; }

    /// <summary>Picks what is kept for each piece; without one nothing is.</summary>
    public ISocketContentsProcessor? Processor
    {
        get => m_Processor.As<ISocketContentsProcessor>();
        set => m_Processor = value as Component;
    }

    /// <summary>Whether the pieces further up each stack count too.</summary>
    public bool IncludeNestedSockets { get => m_IncludeNestedSockets; set => m_IncludeNestedSockets = value; }

    /// <summary>What is kept, in no order.</summary>
    public IReadOnlySet<object> Contents => m_Contents;

    public IEnumerable<object> Value => m_Contents;

    protected override void OnEnabled()
    {
        foreach (var socket in Sockets)
        {
            if (socket is null) continue;
            Unsubscribe(socket);
            if (m_IncludeNestedSockets)
            {
                socket.OnDidAttachInChildren += OnAttach;
                socket.OnDidDetachInChildren += OnDetach;
            }
            else
            {
                socket.OnDidAttach += OnAttach;
                socket.OnDidDetach += OnDetach;
            }
        }
    }

    protected override void OnDisabled()
    {
        foreach (var socket in Sockets)
        {
            if (socket is not null) Unsubscribe(socket);
        }
    }

    private void Unsubscribe(Socket socket)
    {
        socket.OnDidAttach -= OnAttach;
        socket.OnDidDetach -= OnDetach;
        socket.OnDidAttachInChildren -= OnAttach;
        socket.OnDidDetachInChildren -= OnDetach;
    }

    private void OnAttach(Socket socket, ISocketable content) => Note(content, isHeld: true);

    private void OnDetach(Socket socket, ISocketable content) => Note(content, isHeld: false);

    private void Note(ISocketable content, bool isHeld)
    {
        if (Processor?.ProcessContent(content) is { } item) _ = isHeld ? m_Contents.Add(item) : m_Contents.Remove(item);
        if (m_IncludeNestedSockets && SocketUtil.GetSocket(content)?.GetFirstContent() is { } carried) Note(carried, isHeld);
    }
}
