using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Trashing;

namespace VantoPlayset.Spots.Water;

/// <summary>
/// Floating and sinking. Each piece in the water rides a socket of its own, whose body bobs about the driver's height.
/// What may be thrown away sinks after a while, goes on falling in the submerged socket, and goes home from there.
/// </summary>
[Requires(typeof(Layer), typeof(SnappingForce))]
public sealed class PondSocketDriver : Component
{
    [Authored] internal float m_Mass = 1f;
    [Authored] internal float m_Gravity;
    [Authored] internal float m_FloatWeightLimit;
    [Authored] internal float m_FloatStiffness;
    [Authored] internal float m_FloatDamping;
    [Authored] internal float m_SinkDelay;
    [Authored] internal float m_SinkWeightLimit;
    [Authored] internal float m_SinkDamping;
    [Authored] internal Socket? m_SubmergedSocket;
    [Authored] internal float m_SubmergedDepth;
    [Authored] internal bool m_ImpartVelocityOnAttach;
    [Authored] internal float m_VelocityLimit;

    /// <summary>A layer with a child that is socket and body.</summary>
    [Authored] internal SceneObject? m_ClonablePondSocket;

    private readonly Dictionary<Socket, Moveable> m_Moveables = [];
    private readonly Dictionary<Socket, float> m_SinkingSockets = [];
    private readonly List<Socket> m_Walked = [];
    private SnappingForce? m_SnappingForce;
    private PondDriver? m_Pond;

    /// <summary>The socket that takes pieces once they are under water.</summary>
    public Socket SubmergedSocket => m_SubmergedSocket ?? throw new InvalidOperationException($"{Transform} has no submerged socket.");

    private SnappingForce SnappingForce => this.Cached(ref m_SnappingForce)!;

    private PondDriver? Pond => this.CachedInParents(ref m_Pond);

    /// <summary>Does one frame of all that is in the water.</summary>
    public void UpdateSockets()
    {
        m_Walked.Clear();
        m_Walked.AddRange(m_Moveables.Keys);
        foreach (var content in SubmergedSocket.WalkContents())
        {
            if (content is IPiece piece) UpdateSubmergedPiece(piece);
        }

        foreach (var socket in m_Walked) UpdateSocket(socket);
    }

    /// <summary>Gives a piece a socket on the water line where it is, which lasts until it is empty again.</summary>
    public void TemporarilySocketPiece(IPiece piece)
    {
        if (!m_ClonablePondSocket.IsAlive() || piece.Moveable is not { } falling) return;
        var raft = m_ClonablePondSocket.Clone(Transform);
        raft.Transform.XY = new(falling.Position.X, Transform.XY.Y);
        raft.SetActive(true);
        this.Get<Layer>()!.Add(raft.Get<Layer>()!);

        var socket = raft.GetInChildren<Socket>()!;
        socket.OnDidAttach += OnAttach;
        socket.OnDidDetach += OnDetach;
        socket.OnDidDetach += DestroyTemporarySocket;
        var velocity = falling.Velocity;
        socket.Attach(piece);
        if (m_ImpartVelocityOnAttach) GetMoveable(socket)?.Velocity += velocity.ClampLength(m_VelocityLimit);
    }

    /// <summary>The floating body of a socket that is in use, or null.</summary>
    public Moveable? GetMoveable(Socket socket) => m_Moveables.GetValueOrDefault(socket);

    /// <summary>The seconds since rubbish came into a socket; 0 if it holds none.</summary>
    public float GetTimeSinceAttached(Socket socket) =>
        m_SinkingSockets.TryGetValue(socket, out var then) ? FrameClock.FixedTime - then : 0f;

    /// <summary>Whether a socket's rubbish has floated long enough, and has dipped below the water line.</summary>
    public bool IsSinking(Socket socket) =>
        m_SinkingSockets.ContainsKey(socket) && GetTimeSinceAttached(socket) > m_SinkDelay && GetMoveable(socket)?.LocalPosition.Y < 0f;

    /// <summary>Whether a piece's top is down at the submerged socket.</summary>
    public bool IsSubmerged(IPiece piece) => TopOf(piece) <= SubmergedSocket.Position.Y;

    /// <summary>Whether a piece's top is so far below that, that it can go.</summary>
    public bool IsSunk(IPiece piece) => TopOf(piece) <= SubmergedSocket.Position.Y - m_SubmergedDepth;

    /// <summary>Pushes a body up or down; the water takes no pushes sideways.</summary>
    public void PushMoveable(Moveable moveable, Vector2 force) =>
        moveable.Velocity += new Vector2(0f, SpringMaths.Response(force.Y, m_Mass));

    protected override void OnEnabled()
    {
        SnappingForce.OnForceAtSocket += OnForceAtSocket;
        m_SubmergedSocket?.OnDidDetach += OnLeftDepths;
        foreach (var socket in SnappingForce.Sockets)
        {
            socket.OnDidAttach += OnAttach;
            socket.OnDidDetach += OnDetach;
        }
    }

    protected override void OnDisabled()
    {
        SnappingForce.OnForceAtSocket -= OnForceAtSocket;
        m_SubmergedSocket?.OnDidDetach -= OnLeftDepths;
        foreach (var socket in SnappingForce.Sockets)
        {
            socket.OnDidAttach -= OnAttach;
            socket.OnDidDetach -= OnDetach;
        }
    }

    private static float? TopOf(IPiece piece) => (piece.Socket?.Position ?? piece.Moveable?.Position)?.Y;

    private void UpdateSocket(Socket socket)
    {
        if (GetMoveable(socket) is not { } body) return;
        if (IsSinking(socket)) UpdateSinkingSocket(socket, body);
        else UpdateFloatingSocket(socket, body);
    }

    private void UpdateFloatingSocket(Socket socket, Moveable body)
    {
        // Weight and lift come as one push, so that a rider at rest feels nothing.
        var force = Weight(socket.NestedChildMass, m_FloatWeightLimit) - m_FloatStiffness * body.LocalPosition with { X = 0f };
        body.Damp(m_FloatDamping);
        if (!force.IsNearZero()) PushMoveable(body, force);

        // Past an end it would lie on the bank, and come back from a visit to the creator beside the water.
        if (Pond?.ReachesTo(body.Position.X + body.Velocity.X) is false) body.Velocity = body.Velocity with { X = 0f };
        body.ApplyVelocity();
    }

    private void UpdateSinkingSocket(Socket socket, Moveable body)
    {
        Sink(body, socket.NestedChildMass);
        if (socket.GetFirstContent() is IPiece piece && IsSubmerged(piece)) DetachSubmergedPiece(socket, body, piece);
    }

    private void UpdateSubmergedPiece(IPiece piece)
    {
        if (piece.Moveable is { } body) Sink(body, piece.Mass);
        if (IsSunk(piece)) StashSunkPiece(piece);
    }

    private void Sink(Moveable body, float mass)
    {
        body.Damp(m_SinkDamping);
        PushMoveable(body, Weight(mass, m_SinkWeightLimit));
        body.ApplyVelocity();
    }

    private Vector2 Weight(float mass, float limit) => new(0f, -(limit > 0f ? MathF.Min(m_Gravity * mass, limit) : m_Gravity * mass));

    private void DetachSubmergedPiece(Socket socket, Moveable body, IPiece piece)
    {
        SocketProximityPoint.FindInstance(piece.Socket)?.Enabled = false;
        piece.Moveable?.Velocity = body.Velocity;
        SubmergedSocket.Attach(piece);
        if (piece.Socket?.GetFirstContent() is { } nested) ReattachNestedPiece(socket, body, nested);
    }

    private static void ReattachNestedPiece(Socket socket, Moveable body, ISocketable nested)
    {
        if (AlignableUtil.GetAnchor(nested, SocketSnapper.FindInstance(socket)?.AnchorType) is { } anchor)
            body.Position = body.Position with { Y = anchor.Transform.XY.Y };
        socket.Attach(nested);
    }

    private static void StashSunkPiece(IPiece piece) => PieceUtil.StashOrDestroy(piece);

    // Not only on the way home: a piece that a finger rescues has to carry others again too.
    private static void OnLeftDepths(Socket socket, ISocketable piece) =>
        SocketProximityPoint.FindInstance(SocketUtil.GetSocket(piece))?.Enabled = true;

    private void OnAttach(Socket socket, ISocketable piece)
    {
        if (socket.Get<Moveable>() is { } body) m_Moveables.TryAdd(socket, body);
        if (TrashableUtil.IsTrashable(piece)) m_SinkingSockets.TryAdd(socket, FrameClock.FixedTime);
        else m_SinkingSockets.Remove(socket);
    }

    private void OnDetach(Socket socket, ISocketable piece)
    {
        // The rider of a piece that has gone under is about to take its place, and the socket goes on as it is.
        if (piece is IPiece sunk && IsSinking(socket) && IsSubmerged(sunk) && sunk.Socket?.IsEmpty is false) return;

        m_SinkingSockets.Remove(socket);
        if (!m_Moveables.Remove(socket, out var body)) return;
        body.LocalPosition = body.LocalPosition with { Y = 0f };
        body.LocalVelocity = Vector2.Zero;
    }

    private void OnForceAtSocket(Vector2 force, Socket socket)
    {
        if (GetMoveable(socket) is { } body) PushMoveable(body, force);
    }

    private void DestroyTemporarySocket(Socket socket, ISocketable piece)
    {
        if (Object.ActiveInHierarchy) StartRoutine(DestroySocketAsync(socket));
    }

    // It is judged a frame later, when a rider that was left behind has taken it over or has not.
    private IEnumerator DestroySocketAsync(Socket socket)
    {
        yield return null;
        if (!socket.IsAlive() || !socket.IsEmpty) yield break;
        m_Moveables.Remove(socket);
        m_SinkingSockets.Remove(socket);
        socket.Transform.Parent?.Object.Destroy();
    }
}
