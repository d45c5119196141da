using VantoPlayset.Flooring;

namespace VantoPlayset.Sockets;

/// <summary>Lifts a piece that comes into its socket with the foot below the floor, where it would fall for ever.</summary>
public sealed class StartAboveFloor : SocketWatcher
{
    [Authored] internal Floorer? m_Floorer;

    /// <summary>Puts a piece's foot on a floor if it is below it.</summary>
    public static void ApplyFloor(IFloor? floor, ISocketable piece)
    {
        if (!floor.IsAlive() || FloorableUtil.GetFloorable(piece) is not { Moveable: { } body, FootAnchor.Position: var foot }) return;
        var point = floor.GetFloorAt(body.Position.X);
        if (point.Floor is not null && point.Position.Y > foot.Y) body.Position += point.Position - foot;
    }

    protected override void OnPieceCame(Socket socket, ISocketable piece) =>
        ApplyFloor(m_Floorer.OrNull()?.GetFloor(piece as IFloorable), piece);
}
