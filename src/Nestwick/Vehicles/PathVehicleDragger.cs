using VantoPlayset.Spots.Vehicles;
using VantoTouch;

namespace Nestwick.Spots.Vehicles;

/// <summary>Lets a finger pull a vehicle along its path, or send it off with a tap.</summary>
public sealed class PathVehicleDragger : VehicleDraggerBase
{
    [Authored] internal Vector2 m_TapForce;
    private PathVehicleMover? m_Mover;
    private Touch? m_Touch;

    protected override Vector2 VehiclePosition => Mover?.Position ?? Transform.XY;

    private PathVehicleMover? Mover => this.Cached(ref m_Mover);

    /// <summary>Does one frame of the pull, once the finger has shown that it is not tapping.</summary>
    public void ApplyDragger()
    {
        if (m_Touch is { IsTap: false }) Drag();
    }

    protected override void SetVelocity(Vector2 velocity) => Mover?.SetVelocity(velocity);

    protected override void OnDragBegan(Touch touch) => m_Touch = touch;

    protected override void OnDragEnded(Touch? touch)
    {
        if (touch is { IsTap: true }) Mover?.ApplyForceOnTap(m_TapForce);
        m_Touch = null;
    }
}
