using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>A socket whose bottom piece can be packed away bit by bit. Others move the progress, and others show it.</summary>
public sealed class PackableStack : Component, ISocket, IFloatProvider
{
    [Authored] internal Socket? m_Socket;

    private float m_Progress;

    /// <summary>Raised when the progress has just become 1.</summary>
    public event Action<PackableStack>? DidPack;

    public Socket? Socket => m_Socket.OrNull();

    /// <summary>The piece that is being packed.</summary>
    public ISocketable? BottomElement => Socket?.GetFirstContent();

    /// <summary>From 0, unpacked, to 1, packed. It falls back to 0 whenever a piece leaves the socket.</summary>
    public float Progress { get => m_Progress; set => SetProgress(value, notifyDidPack: true); }

    public float Value => m_Progress;

    /// <summary>Sets the progress, with or without telling of its arrival at 1.</summary>
    public void SetProgress(float value, bool notifyDidPack)
    {
        value = Maths.Clamp01(value);
        if (value == m_Progress) return;
        m_Progress = value;
        if (value == 1f && notifyDidPack) DidPack?.Invoke(this);
    }

    protected override void OnEnabled() => m_Socket?.OnDidDetach += OnDetach;

    protected override void OnDisabled() => m_Socket?.OnDidDetach -= OnDetach;

    private void OnDetach(Socket socket, ISocketable piece) => Progress = 0f;
}
