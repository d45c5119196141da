using VantoPlayset.Trashing;
using VantoSignalFlow;

namespace VantoPlayset.Sockets;

/// <summary>A yes-or-no question about a socket.</summary>
public abstract class SocketCondition : Component, IBoolProvider
{
    [Authored] internal Socket? m_Socket;

    /// <summary>The socket that is asked about.</summary>
    public Socket? Socket { get => m_Socket.OrNull(); set => m_Socket = value; }

    public abstract bool Value { get; }
}

/// <summary>Whether a socket holds exactly so many pieces, stacked ones included.</summary>
public sealed class ChildCountCondition : SocketCondition
{
    [Authored] internal int m_ChildCount;

    /// <summary>The number.</summary>
    public int ChildCount { get => m_ChildCount; set => m_ChildCount = value; }

    public override bool Value => Socket?.NestedChildCount == m_ChildCount;
}

/// <summary>Whether a socket holds at least so many pieces, stacked ones included.</summary>
public sealed class MinChildCountCondition : SocketCondition
{
    [Authored] internal int m_MinChildCount;

    /// <summary>The number.</summary>
    public int MinChildCount { get => m_MinChildCount; set => m_MinChildCount = value; }

    public override bool Value => Socket?.NestedChildCount >= m_MinChildCount;
}

/// <summary>Whether a socket is empty, or missing.</summary>
public sealed class EmptySocketCondition : SocketCondition
{
    public override bool Value => Socket?.IsEmpty ?? true;
}

/// <summary>Whether a socket's first piece may be thrown away.</summary>
public sealed class TrashableContentCondition : SocketCondition
{
    public override bool Value => TrashableUtil.IsTrashable(Socket?.GetFirstContent());
}
