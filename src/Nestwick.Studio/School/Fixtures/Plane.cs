using Nestwick.Paths;
using Nestwick.Spots.Vehicles;
using VantoPlayset.Core;
using VantoVectorGraphics;
using static Nestwick.Studio.SchoolParts;
using static Nestwick.Studio.Vehicles;

namespace Nestwick.Studio.Fixtures;

/// <summary>The plane: tapped or dragged, it runs along its rail and bounces back from the ends.</summary>
internal sealed class Plane : Fixture
{
    private const float TapSpeed = 0.22f;
    private const float Friction = 0.014f;
    private const float Bounciness = 0.8f;
    private const int StretchesPerCurve = 8;

    protected override void Make()
    {
        var drawing = DrawingDesk.Art.Get("fixtures/PlaneRide");
        var (rail, swoosh) = (Rail(), School.Sound("Swoosh"));
        Root.With<PathData>(it => it.Trace(rail)).With(out Paths.Path path, it => it.m_PathType = Paths.Path.PathType.SVG);

        // It waits short of the middle, so that the first tap sends it off nose first.
        var plane = Layered("Plane").At(rail[rail.Length / 2 - 2]).With(out Moveable body).With(out Grabbable hold);
        plane.Holding(
            Layered("Undercarriage").With<Moveable>().With(out PathVehicleWheel wheel).Holding(Wheel(drawing["wheel"], out _)),
            Ends(-144f, 145f, out var ends),
            Sprung(out var springs).Holding(
                Picture(drawing["inside"]),
                Seat(0, out _).At(PointOf(0)).Cockpit(School).Steering(),
                Picture(drawing["body"]),
                Picture(drawing["propeller"], "crossing blades").As(out var crossing),
                Picture(drawing["propeller"]).As(out var blades),
                Picture(drawing["nose"]),
                Grip(School, drawing.Only("body", "propeller"), hold, "MetalKnock", 0.25f, springs)),

            // A single pair of blades would be gone wherever the shaft stops with them edge on.
            Shaft(blades, out var propeller),
            Shaft(crossing, out var crossingPropeller).Turned(90f),
            Grip(School, Rect.FromMinMax(Pixels(-144f, 0f), Pixels(145f, -105f)), hold, "MetalKnock", 0.25f, springs));

        plane
            .With(out PathVehicleMover mover, it =>
            {
                (it.m_Path, it.m_Wheel) = (path, wheel);
                (it.m_Mass, it.m_Friction) = (1f, Friction);
                (it.m_SpeedLimit, it.m_BounceForce) = (0.35f, Bounciness);
            })
            .With<PathVehicleDragger>(it =>
            {
                (it.m_Response, it.m_PanTargets) = (0.2f, ends);
                it.m_TapForce = new(TapSpeed, 0f);
            })
            .With<PathVehicleDriver>()
            .With<PropellerDriver>(it => (it.m_Propeller, it.m_Moveable) = (propeller, body))
            .With<PropellerDriver>(it => (it.m_Propeller, it.m_Moveable) = (crossingPropeller, body))
            .Humming(body, "PropellerLoop", fullSpeed: 0.12f);

        Root.Holding(
            Picture(Art),
            plane,
            Thing("Middle").With<PlaneAudioTrigger>(it => (it.m_Moveable, it.m_Audio) = (body, swoosh)),

            // After the plane, so that its rider is back aboard before it moves: at the top of the rail a tall one would lose the hat.
            Thing("Last place").With<RestorablePathVehicle>(it => it.m_Mover = mover));
    }

    private static Sketch Shaft(SceneObject blades, out Propeller propeller) => Thing("Shaft")
        .With<Rotatable>(it => it.m_LocalEndPoint = new(0f, 0.2f))
        .With(out propeller, it => it.m_View = blades.Transform);

    private Vector2[] Rail()
    {
        var curves = Art.Curves("path");
        var steps = Enumerable.Range(1, StretchesPerCurve).Select(step => step / (float)StretchesPerCurve);
        return [curves[0].P0, .. curves.SelectMany(curve => steps.Select(t => VectorUtils.Eval(curve, t)))];
    }
}
