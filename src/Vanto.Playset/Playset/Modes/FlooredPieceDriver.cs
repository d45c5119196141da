using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Parallax;

namespace VantoPlayset.Sockets;

/// <summary>Lets pieces slide out along a floor, and bounce off the ends of the scene.</summary>
public sealed class FlooredPieceDriver : SocketDriver
{
    [Authored] internal Confiner? m_Confiner;
    [Authored] internal float m_BoundaryBounciness;
    [Authored] internal float m_Friction;

    private ParallaxTransform? m_ParallaxTransform;

    /// <summary>Who knows the limits.</summary>
    public Confiner? Confiner => m_Confiner.OrNull();

    public override void UpdateDriver()
    {
        if (Confiner is not { } confiner || Socket is not { } socket) return;
        var boundary = confiner.CalculateBoundary(this.CachedInParents(ref m_ParallaxTransform)?.ParallaxDepth ?? 0f);
        foreach (var piece in socket.WalkContents()) UpdatePiece(piece, boundary);
    }

    /// <summary>Does one frame for a piece. One at rest within the boundary, as nearly all are, costs a look at its position.</summary>
    public void UpdatePiece(ISocketable piece, Vector2 boundary)
    {
        if (piece.Moveable is not { } body) return;
        if (body.LocalVelocity == Vector2.Zero && body.Position.X is var x && x >= boundary.X && x <= boundary.Y) return;

        body.Damp(m_Friction);
        Confiner?.ApplyConfiner(piece, boundary, m_BoundaryBounciness);
        body.ApplyVelocity();
    }
}
