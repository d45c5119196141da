using Nestwick.Touches;
using VantoAudio;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Nestwick.Pieces;

/// <summary>On a tap, lets a piece pop up somewhere in a rectangle and drops it.</summary>
public sealed class DropPieceSpawner : Component
{
    /// <summary>How far beside the rectangle a piece still lies where it fell.</summary>
    private const float Reach = 1f;

    [Authored] internal PassiveTouchSensor? m_PassiveTouchSensor;
    [Authored] internal PieceSpawnerLists? m_SpawnerLists;
    [Authored] internal CustomBounds? m_CustomBounds;
    [Authored] internal Socket? m_DropSocket;
    [Authored] internal Socket? m_ScaleSocket;
    [Authored] internal Socket? m_FloorSocket;
    [Authored] internal SocketScaleSpring? m_SocketScaleSpring;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal ParallaxParticles? m_ParallaxParticles;
    [Authored] internal float m_Cooldown = 0.3f;
    [Authored] internal float m_ScaleDelay = 0.25f;
    private Moveable? m_ScaleSocketMoveable;
    private Routine? m_CooldownRoutine, m_ScaleDelayRoutine;
    private Playback m_Playback;

    /// <summary>The seconds since the last tap that counted, up to the cooldown.</summary>
    public float DelayTimer { get; set; }

    /// <summary>Whether a tap would count now.</summary>
    public bool CanSpawn => DelayTimer >= m_Cooldown;

    /// <summary>The seconds that a piece grows before it falls: never longer than the cooldown.</summary>
    public float ScaleDelay => MathF.Min(m_Cooldown, m_ScaleDelay);

    /// <summary>The player of the last sound, until that plays for somebody else.</summary>
    public AudioPlayer? AudioPlayer => m_Playback.Player;

    /// <summary>What lets the piece grow; unless authored, the spring on the spawner's object.</summary>
    public SocketScaleSpring? SocketScaleSpring => this.Cached(ref m_SocketScaleSpring);

    /// <summary>A chance x within the rectangle.</summary>
    public float RandomX => Dice.Range(Area.Min.X, Area.Max.X);

    /// <summary>A chance y within the rectangle.</summary>
    public float RandomY => Dice.Range(Area.Min.Y, Area.Max.Y);

    private Box3 Area => m_CustomBounds.OrNull()?.Bounds ?? new(Transform.Position, default);

    /// <summary>Does one frame of the growing.</summary>
    public void UpdateScale() => SocketScaleSpring?.UpdateSpring();

    protected override void OnEnabled()
    {
        DelayTimer = m_Cooldown;
        m_PassiveTouchSensor?.OnTap += OnTap;
    }

    protected override void OnDisabled() => m_PassiveTouchSensor?.OnTap -= OnTap;

    private void OnTap()
    {
        if (!CanSpawn) return;
        if (m_ScaleSocket.IsAlive() && (m_SpawnerLists.OrNull()?.Spawn() ?? FindLeftLying()) is { } piece)
            PopUp(piece, m_ScaleSocket, new(RandomX, RandomY));
        StopRoutine(m_CooldownRoutine);
        m_CooldownRoutine = StartRoutine(CoolDown());
    }

    // With nothing left at home, what has lain longest where it fell comes again. What a child has carried off stays there.
    private IPiece? FindLeftLying() => m_FloorSocket.OrNull()?.Contents.OfType<IPiece>().FirstOrDefault(piece =>
        m_SpawnerLists.OrNull()?.Gives(piece.SKU) is true
        && piece.Moveable is { Position.X: var x } && MathF.Abs(x - Area.Center.X) < Area.Extents.X + Reach
        && PieceUtil.GetChild(piece) is null && !GrabbableUtil.IsGrabbed(piece));

    private void PopUp(IPiece piece, Socket socket, Vector2 point)
    {
        // The cooldown can end a frame before the last piece's delay, and that piece would hang here for good.
        StopRoutine(m_ScaleDelayRoutine);
        foreach (var earlier in socket.WalkContents()) Drop(earlier, socket);

        socket.Cached(ref m_ScaleSocketMoveable)?.Position = point;
        piece.Moveable?.Position = point;
        socket.Attach(piece);
        if (SocketScaleSpring is { } spring) (spring.Scale, spring.Velocity) = (0f, 0f);
        m_ScaleDelayRoutine = StartRoutine(DropLater(piece, socket));
        m_ParallaxParticles.OrNull()?.Transform.XY = point;
        m_ParallaxParticles.OrNull()?.Play();
        m_Playback = new(AudioUtil.PlayAudio(m_Audio));
    }

    private IEnumerator CoolDown()
    {
        for (DelayTimer = 0f; !CanSpawn;)
        {
            DelayTimer += FrameClock.Delta;
            yield return null;
        }
    }

    private IEnumerator DropLater(IPiece piece, Socket socket)
    {
        yield return Wait.Seconds(ScaleDelay);

        // A finger that has taken it meanwhile keeps it.
        if (socket.Contains(piece)) Drop(piece, socket);
    }

    // A finger that may still be a tap has not taken it yet, and the piece would fall out from under it.
    private void Drop(ISocketable piece, Socket socket)
    {
        if (GrabbableUtil.IsGrabbed(piece)) DetacherUtil.Detach(socket, piece);
        else m_DropSocket?.Attach(piece);
    }
}
