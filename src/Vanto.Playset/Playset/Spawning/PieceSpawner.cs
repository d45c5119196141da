using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Keeps a socket filled: when it has been empty for a while, the next piece of the lists above pops up in it.</summary>
public sealed class PieceSpawner : Component
{
    /// <summary>A new piece comes from here, so that a fixture which feels snaps is pushed upwards.</summary>
    internal static readonly Vector2 EntryOffset = new(0f, -1f);

    [Authored] internal float m_SpawnDelay;
    [Authored] internal ParallaxParticles? m_Particles;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal float m_AudioRolloffDistance = 5f;
    [Authored] internal Vector2 m_AudioRolloffOrigin;
    [Authored] internal Socket? m_Socket;
    [Authored] internal PieceSpawnerLists? m_Spawner;

    private readonly List<Func<bool>> m_Conditions = [];
    private SocketSnapper? m_Snapper;
    private SocketScaleSpring? m_Spring;

    /// <summary>Raised each time a piece was due, with null if the lists had none.</summary>
    public event Action<PieceSpawner, IPiece?>? OnSpawnedPiece;

    /// <summary>The socket that is kept filled: the authored one, or the first at or below the spawner.</summary>
    public Socket? Socket => this.CachedInChildren(ref m_Socket);

    /// <summary>The seconds for which all conditions have held since the last piece came or went.</summary>
    public float TimeSinceSpawn { get; set; }

    private SocketScaleSpring? Spring => this.Cached(ref m_Spring);

    /// <summary>Lets the wait go on only while a condition holds.</summary>
    public void AddCondition(Func<bool> condition) => m_Conditions.Add(condition);

    /// <summary>Takes a condition back.</summary>
    public void RemoveCondition(Func<bool> condition) => m_Conditions.Remove(condition);

    /// <summary>Asks the conditions in their order, up to the first that says no.</summary>
    public bool PassesAllConditions() => m_Conditions.TrueForAll(static condition => condition());

    /// <summary>The spawner's own condition.</summary>
    public bool EmptySocketCondition() => Socket is { IsEmpty: true };

    /// <summary>Does one frame's work.</summary>
    public void UpdateSpawner()
    {
        UpdateScale();
        UpdateSpawn();
    }

    /// <summary>Lets the newest piece grow by one frame.</summary>
    public void UpdateScale() => Spring?.UpdateSpring();

    /// <summary>Waits one frame longer if the conditions hold, and spawns once the delay has passed.</summary>
    public void UpdateSpawn()
    {
        if (!PassesAllConditions()) return;
        UpdateSpawnTimer();
        if (TimeSinceSpawn <= m_SpawnDelay) return;

        var piece = this.CachedInParents(ref m_Spawner)?.Spawn();
        AttachPiece(piece);
        ResetSpawnTimer();
        OnSpawnedPiece?.Invoke(this, piece);
    }

    /// <summary>Lets a piece pop up in the socket.</summary>
    public void AttachPiece(IPiece? piece)
    {
        if (piece is null || Socket is not { } socket) return;
        m_Snapper = m_Snapper.OrNull() ?? SocketSnapper.FindInstance(socket);
        AlignableUtil.Align(piece, m_Snapper?.AnchorType, socket.Position + EntryOffset);
        socket.Attach(piece);
        SetScale(0f);
        PlayAudio();
        m_Particles.OrNull()?.Play();
    }

    /// <summary>Plays the sound of a new piece, quieter far from the view.</summary>
    public void PlayAudio() => AudioUtil.PlayFrom(m_Audio, Socket?.Position, m_AudioRolloffOrigin, m_AudioRolloffDistance);

    /// <summary>Ends the growing at full size.</summary>
    public void ResetScale() => SetScale(1f);

    /// <summary>Starts the wait afresh.</summary>
    public void ResetSpawnTimer() => TimeSinceSpawn = 0f;

    /// <summary>Counts one frame of the wait.</summary>
    public void UpdateSpawnTimer() => TimeSinceSpawn += FrameClock.FixedStep;

    protected override void OnCreated() => AddCondition(EmptySocketCondition);

    protected override void OnEnabled()
    {
        Socket?.OnDidAttach += OnAttach;
        Socket?.OnDidDetach += OnDetach;
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnDidAttach -= OnAttach;
        m_Socket?.OnDidDetach -= OnDetach;
    }

    private void OnAttach(Socket socket, ISocketable piece) => ResetScale();

    private void OnDetach(Socket socket, ISocketable piece)
    {
        ResetScale();
        ResetSpawnTimer();
    }

    private void SetScale(float scale)
    {
        if (Spring is { } spring) (spring.Scale, spring.Velocity) = (scale, 0f);
    }
}
