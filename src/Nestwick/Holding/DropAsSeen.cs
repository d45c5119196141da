using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Sockets;

namespace Nestwick.Holding;

/// <summary>Takes from a piece that is let go the speed that it only had to keep up with the moving view.</summary>
/// <remarks>What a still finger held at the edge, where the view follows it, would else fly on out of sight.</remarks>
public sealed class DropAsSeen : SocketListener
{
    [Authored] internal PanController? m_PanController;

    protected override void OnDidDetach(Socket socket, ISocketable piece)
    {
        if (GrabbableUtil.IsGrabbed(piece) || m_PanController.OrNull() is not { } pan || piece.Moveable is not { } body) return;
        var speed = body.Velocity;
        body.Velocity = speed with { X = speed.X - Math.Clamp(-pan.LastStep.X, MathF.Min(speed.X, 0f), MathF.Max(speed.X, 0f)) };
    }
}
