using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;

namespace VantoPlayset.Sockets;

/// <summary>Pulls each held piece towards its finger, within the limits of the scene and never into the floor.</summary>
public sealed class PieceDragger : SocketDriver
{
    [Authored] internal Confiner? m_Confiner;
    [Authored] internal Dragger? m_Dragger;
    [Authored] internal Floorer? m_Floorer;

    /// <summary>Who knows the limits.</summary>
    public Confiner? Confiner => m_Confiner.OrNull();

    /// <summary>Who knows how tightly pieces follow.</summary>
    public Dragger? Dragger => m_Dragger.OrNull();

    /// <summary>Who lands pieces.</summary>
    public Floorer? Floorer => m_Floorer.OrNull();

    /// <summary>A velocity, cut so that the piece's next step ends within the boundary.</summary>
    public static Vector2 ApplyBoundaryForce(ISocketable piece, Vector2 boundary, Vector2 velocity)
    {
        if (MoveableUtil.GetMoveable(piece) is not { } body) return velocity;
        var next = body.Position.X + velocity.X;
        return velocity with { X = velocity.X + MathF.Max(0f, boundary.X - next) + MathF.Min(boundary.Y - next, 0f) };
    }

    /// <summary>A velocity, without what would push the piece into the floor that it lies on.</summary>
    public static Vector2 ApplyFloorForce(ISocketable piece, Vector2 velocity)
    {
        if (FloorableUtil.GetFloorSegment(piece) is not { } floor || MoveableUtil.GetMoveable(piece) is not { } body) return velocity;
        var normal = floor.GetFloorAt(body.Position.X).Normal;
        return velocity - normal * MathF.Min(0f, Vector2.Dot(velocity, normal));
    }

    public override void UpdateDriver()
    {
        if (Confiner is not { } confiner || Dragger is null || Floorer is null || Socket is not { } socket)
        {
            Log.Info($"{Confiner} {Dragger} {Floorer} {Socket}", this);
            return;
        }

        var boundary = confiner.CalculateBoundary(0f);
        foreach (var piece in socket.WalkContents()) UpdatePiece(piece, boundary);
    }

    /// <summary>Does one frame for a piece.</summary>
    public void UpdatePiece(ISocketable piece, Vector2 boundary)
    {
        // A touch area that is switched off in the meantime, as a bed does, never hears that its finger was lifted.
        if (GrabbableUtil.GetGrabbable(piece) is { Touch: { IsCancelledOrEnded: true } lifted } held)
        {
            held.Release(lifted);
            return;
        }

        DragPiece(piece, boundary);
        FloorPiece(piece);
    }

    /// <summary>Moves a piece towards its finger. The step stays as its velocity, which is what a throw flies on with.</summary>
    public void DragPiece(ISocketable piece, Vector2 boundary)
    {
        if (Dragger is not { } dragger || MoveableUtil.GetMoveable(piece) is not { } body) return;
        var pull = Dragger.CalculateDragVelocity(piece as IDraggable, dragger.Stiffness);
        body.Velocity = ApplyFloorForce(piece, ApplyBoundaryForce(piece, boundary, pull));
        body.ApplyVelocity();
        dragger.DecayGrabOffset(piece as IDraggable);
    }

    /// <summary>Lands a piece whose foot has just crossed the floor.</summary>
    public void FloorPiece(ISocketable piece) => Floorer?.ApplyFloorer(piece as IFloorable);
}
