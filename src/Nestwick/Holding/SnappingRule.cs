using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>A further rule for the snapping acceptor on or above its object, which counts for as long as it is enabled.</summary>
public abstract class SnappingRule : Component
{
    private SnappingPieceAcceptor? m_SnappingPieceAcceptor;

    /// <summary>The acceptor that follows the rule.</summary>
    protected SnappingPieceAcceptor? Acceptor => this.CachedInParents(ref m_SnappingPieceAcceptor);

    /// <summary>Tells whether a piece may snap into a socket.</summary>
    protected abstract Func<Socket, ISocketable, bool> Rule { get; }

    protected override void OnEnabled()
    {
        OnDisabled();
        Acceptor?.Validation += Rule;
    }

    protected override void OnDisabled() => m_SnappingPieceAcceptor?.Validation -= Rule;
}
