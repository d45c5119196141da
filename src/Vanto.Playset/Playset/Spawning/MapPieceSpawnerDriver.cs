using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace VantoPlayset.Pieces;

/// <summary>A springy socket, such as an oven's, that swaps a piece for what it turns into a moment after it is put in.</summary>
public sealed class MapPieceSpawnerDriver : SpotDriver
{
    [Authored] internal float m_Mass;
    [Authored] internal float m_SpringStiffness;
    [Authored] internal float m_SpringDamping;
    [Authored] internal float m_Delay;
    [Authored] internal ParallaxParticles? m_Particles;
    [Authored] internal SceneObject? m_InputAudio;
    [Authored] internal SceneObject? m_OutputAudio;

    private DetachOnPluck? m_Pluck;
    private Moveable? m_SocketMoveable;
    private SnappingForce? m_SnappingForce;
    private MapPieceSpawner? m_Spawner;

    /// <summary>Whether a swap is coming.</summary>
    public bool IsArmed { get; private set; }

    /// <summary>Where the spring holds the socket, in its parent's space.</summary>
    public Vector2 SocketRestPoint { get; private set; }

    /// <summary>The fixed-step time at which the last piece came.</summary>
    public float TimeAttached { get; private set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceAttached => FrameClock.FixedTime - TimeAttached;

    /// <summary>The first socket of the snapping force beside the driver.</summary>
    public Socket? Socket => this.Cached(ref m_SnappingForce)?.Sockets is [var first, ..] ? first : null;

    private Moveable? SocketMoveable => Socket?.Cached(ref m_SocketMoveable);

    private MapPieceSpawner? Spawner => this.Cached(ref m_Spawner);

    /// <summary>Without a mass the socket stands still.</summary>
    private float InverseMass => SpringMaths.Response(1f, m_Mass);

    /// <summary>Cuts loose what a piece carries and returns it.</summary>
    public static ISocketable? DetachStackedPiece(IPiece piece) => PieceUtil.DetachChild(piece);

    public override void UpdateDriver()
    {
        UpdateSpring();
        if (!IsArmed || TimeSinceAttached <= m_Delay) return;

        var piece = Socket?.GetFirstContent() as IPiece;
        if (GrabbableUtil.IsGrabbed(piece)) return;

        // Still armed during the swap, so that the new piece is not taken for the next input.
        SwapPiece(piece);
        IsArmed = false;
    }

    /// <summary>Swaps a piece now. What it carried moves over to the new one, or else goes to whoever accepts it.</summary>
    public void SwapPiece(IPiece? piece)
    {
        if (piece is null || Socket is not { } socket) return;
        var rider = DetachStackedPiece(piece);
        if (StashAndSpawnPiece(piece) is { } output)
        {
            output.Moveable?.Position = socket.Position + PieceSpawner.EntryOffset;
            socket.Attach(output);
            m_Particles.OrNull()?.Play();
            output.Socket?.Attach(rider);
            AudioUtil.PlayAudio(m_OutputAudio);
        }

        if (rider is { Socketable.Socket: null }) SocketManager.Instance?.FindAcceptingSocket(rider)?.Attach(rider);
    }

    /// <summary>Exchanges a piece and attaches nothing: the new piece and what the old one carried are the caller's to place.</summary>
    public IPiece? GetSwappedPiece(IPiece piece)
    {
        DetachStackedPiece(piece);
        return StashAndSpawnPiece(piece);
    }

    /// <summary>Gives a piece back and fetches what it turns into, or one of its own kind if that has run out.</summary>
    public IPiece? StashAndSpawnPiece(IPiece piece)
    {
        PieceManager.Instance?.StashPiece(piece);
        return Spawner?.Spawn(piece) ?? PieceManager.Instance?.GetPiece(piece.SKU);
    }

    protected override void OnFirstFrame() => SocketRestPoint = SocketMoveable?.LocalPosition ?? default;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Socket?.OnDidAttach += OnAttach;
        m_SnappingForce?.OnForceAt += OnForceAt;
        this.CachedInChildren(ref m_Pluck)?.OnDetach += OnPlucked;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Socket?.OnDidAttach -= OnAttach;
        m_SnappingForce?.OnForceAt -= OnForceAt;
        m_Pluck?.OnDetach -= OnPlucked;
    }

    private void UpdateSpring()
    {
        if (SocketMoveable is not { } body) return;
        body.Damp(m_SpringDamping);
        body.LocalVelocity += (SocketRestPoint - body.LocalPosition) * m_SpringStiffness * InverseMass;
        body.ApplyVelocity();
    }

    private void OnForceAt(Vector2 force, Vector2 point) => SocketMoveable?.Velocity += new Vector2(0f, force.Y * InverseMass);

    private void OnAttach(Socket socket, ISocketable piece)
    {
        TimeAttached = FrameClock.FixedTime;
        if (IsArmed || Spawner?.IsMapped(piece as IPiece) is not true) return;
        IsArmed = true;
        AudioUtil.PlayAudio(m_InputAudio);
    }

    private void OnPlucked(Socket socket, ISocketable piece) => IsArmed = false;
}
