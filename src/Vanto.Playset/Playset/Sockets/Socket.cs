using VantoCore.Depth;
using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Sockets;

/// <summary>
/// The container that every piece lives in: its contents move, turn and scale with it and stack in its depth layer.
/// Each change is told to the socket's own listeners, and as an "in children" event to this socket and all above it.
/// </summary>
[Requires(typeof(Layer))]
public sealed class Socket : Component
{
    /// <summary>The smallest scale that a socket takes.</summary>
    public const float MIN_SCALE = 0.01f;

    private readonly List<ISocketable> m_Contents = [];
    private Layer? m_Layer;
    private ISocket? m_Owner;

    /// <summary>Raised before a piece is attached here.</summary>
    public event Action<Socket, ISocketable>? OnWillAttach;

    /// <summary>Raised when a piece has just been put here, so that it can be aligned before the did-events.</summary>
    public event Action<Socket, ISocketable>? OnContentAdded;

    /// <summary>Raised after a piece was attached here.</summary>
    public event Action<Socket, ISocketable>? OnDidAttach;

    /// <summary>Raised before a piece leaves.</summary>
    public event Action<Socket, ISocketable>? OnWillDetach;

    /// <summary>Raised after a piece has left.</summary>
    public event Action<Socket, ISocketable>? OnDidDetach;

    /// <summary>Raised before a piece is attached here or further up the stack, with the socket where that happens.</summary>
    public event Action<Socket, ISocketable>? OnWillAttachInChildren;

    /// <summary>Raised after a piece was attached here or further up the stack, with the socket where that happened.</summary>
    public event Action<Socket, ISocketable>? OnDidAttachInChildren;

    /// <summary>Raised before a piece leaves here or further up the stack, with the socket where that happens.</summary>
    public event Action<Socket, ISocketable>? OnWillDetachInChildren;

    /// <summary>Raised after a piece has left here or further up the stack, with the socket where that happened.</summary>
    public event Action<Socket, ISocketable>? OnDidDetachInChildren;

    /// <summary>The pieces in the order in which they came, as a live list.</summary>
    public IReadOnlyList<ISocketable> Contents => m_Contents;

    /// <summary>The number of pieces held directly.</summary>
    public int Count => m_Contents.Count;

    /// <summary>Whether the socket holds nothing.</summary>
    public bool IsEmpty => Count == 0;

    /// <summary>The number of pieces held here and in the sockets of those pieces, however deep.</summary>
    public int NestedChildCount { get; private set; }

    /// <summary>The mass of those pieces.</summary>
    public float NestedChildMass { get; private set; }

    /// <summary>The depth layer in which the contents stack.</summary>
    public Layer Layer => this.Cached(ref m_Layer) ?? throw new InvalidOperationException($"The socket {Transform} has lost its layer.");

    /// <summary>The piece or stack whose own socket this is, if any.</summary>
    public ISocket? Owner => m_Owner ??= this.GetInParents<ISocket>() is { } nearest && nearest.Socket == this ? nearest : null;

    /// <summary>The owner's side of being held.</summary>
    public Socketable? Socketable => SocketableUtil.GetSocketable(Owner);

    /// <summary>The socket that holds the owner.</summary>
    public Socket? ParentSocket => Socketable?.Socket;

    /// <summary>The socket at the bottom of the stack; this one if nothing holds its owner.</summary>
    public Socket RootSocket => ParentSocket?.RootSocket ?? this;

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The size at which the contents are shown.</summary>
    public float Scale
    {
        get => Transform.LocalScale.X;
        set => Transform.LocalScale = new(new Vector2(MathF.Max(MIN_SCALE, value)), 1f);
    }

    /// <summary>Whether a piece is held directly.</summary>
    public bool Contains(ISocketable? piece) => piece is not null && m_Contents.Contains(piece);

    /// <summary>Whether the socket lies on the piece itself or on something it carries: a piece can never go there.</summary>
    public bool IsPartOf(ISocketable piece) => piece.Moveable is { } body && Transform.IsAtOrBelow(body.Transform);

    /// <summary>The piece that came first, or null.</summary>
    public ISocketable? GetFirstContent() => IsEmpty ? null : m_Contents[0];

    /// <summary>A copy of the contents to keep.</summary>
    public ISocketable[] GetContents() => [.. m_Contents];

    /// <summary>A copy of the contents for one <c>foreach</c>, which allocates nothing.</summary>
    public Snapshot<ISocketable> WalkContents() => new(m_Contents);

    /// <summary>Takes a piece, out of the socket that holds it if there is one.</summary>
    public void Attach(ISocketable? piece)
    {
        if (piece is not { Socketable: { } socketable, Moveable: { } body } || Contains(piece) || IsPartOf(piece)) return;

        // At each turn a listener may have sent the piece elsewhere, and then it stays there.
        socketable.Socket?.Detach(piece);
        if (socketable.Socket is not null || IsPartOf(piece)) return;

        socketable.NotifyWillAttach(this);
        OnWillAttach?.Invoke(this, piece);
        Bubble(static socket => socket.OnWillAttachInChildren, piece);

        m_Contents.Add(piece);
        UpdateTotals();
        body.SetParent(Transform);
        if (socketable.Socket != this) return;
        Straighten(body.Transform);
        if (socketable.Layer is { } layer) Layer.Add(layer);

        OnContentAdded?.Invoke(this, piece);
        if (socketable.Socket != this) return;

        socketable.NotifyDidAttach(this);
        OnDidAttach?.Invoke(this, piece);
        Bubble(static socket => socket.OnDidAttachInChildren, piece);
    }

    /// <summary>Lets a piece go, which then stands where it was, without a parent.</summary>
    public void Detach(ISocketable? piece)
    {
        if (piece is not { Socketable: { } socketable, Moveable: { } body } || !Contains(piece)) return;

        socketable.NotifyWillDetach(this);
        OnWillDetach?.Invoke(this, piece);
        Bubble(static socket => socket.OnWillDetachInChildren, piece);

        if (!m_Contents.Remove(piece)) return;
        UpdateTotals();
        if (socketable.Socket is null)
        {
            body.SetParent(null);
            Straighten(body.Transform);
            if (socketable.Layer is { } layer) Layer.Remove(layer);
        }

        socketable.NotifyDidDetach(this);
        OnDidDetach?.Invoke(this, piece);
        Bubble(static socket => socket.OnDidDetachInChildren, piece);
    }

    private static void Straighten(Transform place) => place.SetLocalPose(place.LocalPosition, Quaternion.Identity, Vector3.One);

    private void Bubble(Func<Socket, Action<Socket, ISocketable>?> listenersOf, ISocketable piece)
    {
        for (var socket = this; socket is not null; socket = socket.ParentSocket) listenersOf(socket)?.Invoke(this, piece);
    }

    /// <summary>Sums each level afresh: adding differences would count twice what a will-listener stacks on the piece.</summary>
    private void UpdateTotals()
    {
        var (count, mass) = (0, 0f);
        foreach (var piece in m_Contents)
        {
            var carried = SocketUtil.GetSocket(piece);
            count += 1 + (carried?.NestedChildCount ?? 0);
            mass += piece.Mass + (carried?.NestedChildMass ?? 0f);
        }

        (NestedChildCount, NestedChildMass) = (count, mass);
        ParentSocket?.UpdateTotals();
    }
}
