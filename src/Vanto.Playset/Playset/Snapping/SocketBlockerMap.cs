namespace VantoPlayset.Sockets;

/// <summary>The enabled blockers below it.</summary>
public sealed class SocketBlockerMap : Component
{
    private readonly HashSet<SocketBlocker> m_Blockers = [];

    /// <summary>The blockers in no order.</summary>
    public IReadOnlySet<SocketBlocker> Blockers => m_Blockers;

    /// <summary>Whether sockets count as open for now, as while a scene is restored; mouths stay blocked.</summary>
    public bool IsDisabled { get; set; }

    /// <summary>Has a blocker count.</summary>
    public void Add(SocketBlocker blocker) => m_Blockers.Add(blocker);

    /// <summary>Has a blocker count no more.</summary>
    public void Remove(SocketBlocker blocker) => m_Blockers.Remove(blocker);

    /// <summary>Whether a socket lies behind a blocker.</summary>
    public bool IsBlocked(Socket? socket) => socket.IsAlive() && IsBlocked(socket.Position, socket.Layer.Rank);

    /// <summary>Whether a point of the scene at a depth rank lies behind a blocker.</summary>
    public bool IsBlocked(Vector2 point, int rank) => !IsDisabled && IsCovered(point, rank, isEater: false);

    /// <summary>Whether a mouth at a depth rank lies behind a blocker that does not allow eating.</summary>
    public bool IsEaterBlocked(Vector2 point, int rank) => IsCovered(point, rank, isEater: true);

    private bool IsCovered(Vector2 point, int rank, bool isEater)
    {
        foreach (var blocker in m_Blockers)
        {
            if (!(isEater && blocker.AllowsEating) && blocker.IsBlocking(point, rank)) return true;
        }

        return false;
    }
}
