using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Vehicles;

namespace Nestwick.Spots.Vehicles;

/// <summary>Steps the pipe of a vehicle each frame, at the velocity of its body.</summary>
public sealed class VehiclePipeSpotDriver : SpotDriver
{
    [Authored] internal VehiclePipeDriver? m_Pipe;
    [Authored] internal Moveable? m_Moveable;

    public override void UpdateDriver() => m_Pipe.OrNull()?.UpdatePipe(m_Moveable.OrNull()?.Velocity ?? default);
}
