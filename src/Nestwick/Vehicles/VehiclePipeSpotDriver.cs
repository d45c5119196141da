using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Vehicles;

namespace Nestwick.Spots.Vehicles;

/// <summary>Steps the pipe of a vehicle each frame, at the velocity of its body up to a top speed.</summary>
public sealed class VehiclePipeSpotDriver : SpotDriver
{
    [Authored] internal VehiclePipeDriver? m_Pipe;
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal float m_TopSpeed = float.PositiveInfinity;

    public override void UpdateDriver()
    {
        var velocity = m_Moveable.OrNull()?.Velocity ?? default;
        m_Pipe.OrNull()?.UpdatePipe(Vector2.Clamp(velocity, new(-m_TopSpeed), new(m_TopSpeed)));
    }
}
