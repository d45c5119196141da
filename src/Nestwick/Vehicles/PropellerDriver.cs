using VantoPlayset.Core;
using VantoPlayset.Spots;

namespace Nestwick.Spots.Vehicles;

/// <summary>Spins a propeller as fast as a body goes left or right.</summary>
public sealed class PropellerDriver : SpotDriver
{
    [Authored] internal Propeller? m_Propeller;
    [Authored] internal Moveable? m_Moveable;

    public override void UpdateDriver()
    {
        if (m_Propeller.IsAlive() && m_Moveable.IsAlive()) PathVehicleWheel.Roll(m_Propeller.Rotatable, m_Moveable.Velocity.X);
    }
}
