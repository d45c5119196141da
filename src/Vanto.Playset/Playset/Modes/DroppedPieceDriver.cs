using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;

namespace VantoPlayset.Sockets;

/// <summary>Lets loose pieces fly, bounce off the ends of the scene and land; those thrown out of view are brought down early.</summary>
public sealed class DroppedPieceDriver : SocketDriver
{
    [Authored] internal Confiner? m_Confiner;
    [Authored] internal Dropper? m_Dropper;
    [Authored] internal Floorer? m_Floorer;
    [Authored] internal float m_BoundaryBounciness;
    [Authored] internal float m_OffscreenFriction;
    [Authored] internal float m_OffscreenGravityScale;
    [Authored] internal TossedPieceDiscarder? m_Discarder;

    /// <summary>Who knows the limits.</summary>
    public Confiner? Confiner => m_Confiner.OrNull();

    /// <summary>Who knows gravity.</summary>
    public Dropper? Dropper => m_Dropper.OrNull();

    /// <summary>Who lands pieces.</summary>
    public Floorer? Floorer => m_Floorer.OrNull();

    /// <summary>Who knows what is out of view.</summary>
    public TossedPieceDiscarder? Discarder => this.Cached(ref m_Discarder);

    /// <summary>Whether a piece is rising.</summary>
    public static bool IsMovingUp(IPiece piece) => piece.Moveable?.Velocity.Y > 0f;

    public override void UpdateDriver()
    {
        if (Confiner is not { } confiner || Dropper is null || Floorer is null || Socket is not { } socket) return;
        var boundary = confiner.CalculateBoundary(0f);
        foreach (var content in socket.WalkContents())
        {
            if (content is IPiece piece) UpdateContent(piece, boundary);
        }
    }

    /// <summary>Does one frame for a piece.</summary>
    public void UpdateContent(IPiece piece, Vector2 boundary)
    {
        if (Discarder?.ApplyDiscarder(piece) == true) return;
        Confiner?.ApplyConfiner(piece, boundary, m_BoundaryBounciness);
        Dropper?.ApplyDropper(piece);
        UpdateOffscreenContent(piece);
        Floorer?.ApplyFloorer(piece);
    }

    /// <summary>Slows a piece that is out of view.</summary>
    public void UpdateOffscreenContent(IPiece piece)
    {
        if (Discarder is not { } discarder) return;
        if (discarder.IsOffscreenSide(piece))
        {
            ApplyOffscreenFriction(piece, Vector2.UnitX);
            ApplyOffscreenGravity(piece);
        }
        else if (discarder.IsOffscreenTop(piece) && IsMovingUp(piece))
        {
            ApplyOffscreenFriction(piece, Vector2.UnitY);
        }
    }

    /// <summary>Takes one frame of friction from a piece's velocity along an axis.</summary>
    public void ApplyOffscreenFriction(IPiece piece, Vector2 axis) => piece.Moveable?.Velocity *= Vector2.One - axis * m_OffscreenFriction;

    /// <summary>Adds one frame of the extra gravity to a piece's velocity.</summary>
    public void ApplyOffscreenGravity(IPiece piece) => Dropper.ApplyDropForce(piece, Dropper?.Gravity * m_OffscreenGravityScale ?? default);
}
