using VantoPlayset.Core;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Vehicles;
using static Nestwick.Studio.SchoolParts;
using static Nestwick.Studio.Vehicles;

namespace Nestwick.Studio.Fixtures;

/// <summary>The pedal car: dragged by its side or its driver from one end of its room to the other, it sags and hums.</summary>
internal sealed class Car : Fixture
{
    private const float Friction = 0.035f;
    private const float HalfLength = 145f;

    protected override void Make()
    {
        var reach = Room.Width / 2f - HalfLength;
        var load = Layout.Places[0].Holds.Sum(kind => PieceKinds.Get(kind).Mass);
        var inside = Art.Without("body", "wheel-*");
        var car = Layered("Car").With(out Moveable body).With(out Grabbable hold);

        // It is drawn facing left, and turned to face the way on which it has room.
        car.Holding(
            Shadow(),
            Ends(-HalfLength, HalfLength, out var ends),
            Sprung(out var springs, load).Holding(
                Picture(inside).Scaled(-1f, 1f),
                Grip(School, inside, hold, "TrumpetG4", 0.25f, springs).Scaled(-1f, 1f),
                Seat(0, out _).At(PointOf(0)).Cockpit(School).Steering(),
                Picture(Art["body"]).Scaled(-1f, 1f)),
            Wheel(Art["wheel-right"], out var back).At(Art["wheel-right"].Origin * new Vector2(-1f, 1f)),
            Wheel(Art["wheel-left"], out var front).At(Art["wheel-left"].Origin * new Vector2(-1f, 1f)),
            Grip(School, Rect.FromMinMax(Pixels(-HalfLength, 0f), Pixels(HalfLength, -92f)), hold, "TrumpetG4", 0.25f, springs));

        Root.Holding(car
            .With<VehicleMover>(it =>
            {
                (it.m_Mass, it.m_Friction) = (20f, Friction);
                (it.m_LeftBound, it.m_RightBound) = (SchoolLayout.Scene(-reach - Layout.X), SchoolLayout.Scene(reach - Layout.X));
                it.m_Wheels = [back, front];
            })
            .With<VehicleDragger>(it => (it.m_Response, it.m_PanTargets) = (0.2f, ends))
            .With<SnappingForce>(it => it.m_ForceClamp = 0.35f)
            .With<VehicleDriver>()
            .With<RestorableVehicle>(it => it.m_Moveable = body)
            .Humming(body, "CarEngineLoop", fullSpeed: 0.1f));
    }
}
