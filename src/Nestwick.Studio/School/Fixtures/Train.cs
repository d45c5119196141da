using Nestwick.Force;
using Nestwick.Spots.Vehicles;
using VantoPaths;
using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.PathMotion;
using VantoPlayset.Rigs;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Vehicles;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;
using static Nestwick.Studio.Vehicles;

namespace Nestwick.Studio.Fixtures;

/// <summary>The engine and its two wagons: dragged by any of them, they roll on as one, smoking, and the view follows.</summary>
internal sealed class Train : Fixture
{
    private const float Friction = 0.025f;
    private const float DragStrength = 0.2f;
    private const float PuffsPerUnit = 0.7f;

    /// <summary>More of them, as after a hard fling, would be heard as a buzz.</summary>
    private const float MostPuffsPerFrame = 0.15f;

    /// <summary>Where in the drawing each car begins, and where the last one ends.</summary>
    private static readonly float[] s_Joints = [-240f, -51f, 95f, 241f];

    private readonly Sketch m_Track = Thing("Track");
    private readonly Sketch m_Steps = Thing("Steps");
    private Component? m_LastStep;

    public override void Connect()
    {
        var rails = School.Find<TrainTrack>();
        var (start, length) = (rails.Foot.X - rails.HalfLength - Foot.X, 2f * rails.HalfLength);
        m_Track
            .With(out VantoPaths.Path path, it => it.m_Data = Settings<PathData>("Track", data =>
            {
                data.Vertices = [new(start, 0f), new(start + length, 0f)];
                data.Tangents = [Vector2.UnitX, Vector2.UnitX];
                data.Distances = [0f, length];
            }))
            .With(out SignalOnStart opening)
            .With<PathTrainCarsArranger>(it =>
            {
                (it.m_SignalProvider, it.m_TrainCarsProvider) = (opening, Root.Object.Get<PathTrainCarsSearch>());
                (it.Path, it.NormalizedDistance) = (path, (SchoolLayout.Scene(s_Joints[0]) - start) / length);
            })
            .With<RestorableTrain>();
    }

    protected override void Make()
    {
        var chimney = Chimney(out var pipe, out var puffing);
        RailCar[] cars = [Engine(chimney, puffing), Wagon(1, puffing), Wagon(2, puffing)];

        Root.With(out PathTrainCarsSearch search, it => (it.SearchRoot, it.IsSearchCached) = (Root.Object.Transform, true))
            .With(out PathTrainBodiesProvider bodies, it => it.m_PathTrainCarsProvider = search)
            .Holding([m_Track, .. cars.Select(car => car.Sketch), m_Steps]);
        m_Steps.With(out SignalingSpotDriver frame).With<VehiclePipeSpotDriver>(it =>
        {
            (it.m_Pipe, it.m_Moveable) = (pipe, cars[0].Body);
            it.m_TopSpeed = MostPuffsPerFrame / PuffsPerUnit;
        });
        Drive(cars, bodies, frame);
        Follow(cars[0], search, frame);
    }

    private Sketch Chimney(out VehiclePipeDriver pipe, out Component[] puffing)
    {
        var (drawing, chuff) = (Art["chimney"], School.Sound("Chuff"));

        // It has to rise above the white fence to be seen.
        var cloud = NamedEffects.Smoke with { Speed = new(4f, 5f), Drag = 1.3f, Size = new(1.1f, 1.6f) };
        var chimney = Layered("Chimney").Holding(
            cloud.Make(out var smoke).At(drawing.Origin + drawing.Point("socket", "smoke"))
                .With(out ParticlesOnForce puff, it => it.m_ParallaxParticles = smoke),
            Picture(drawing).With<Stretchable>().With(out StretchSpring spring, it => it.Stiffness = 0.25f)
                .With<RigDriver>().With<PartDriver>());
        puffing = [spring, puff];
        return chimney.With(out pipe, it =>
        {
            (it.m_Particles, it.m_Audio) = (smoke, chuff);
            (it.m_Freq, it.m_WindupDist) = (PuffsPerUnit, 0.25f);
        });
    }

    private RailCar Engine(Sketch chimney, Component[] puffing) => Car(0, Art["engine"], hold =>
    [
        chimney,
        Picture(Art["engine"].Without("chimney", "wheel-*")),
        Grip(School, Art["engine"].Without("wheel-*"), hold, "TrainWhistle", 0.12f, puffing),
        Seat(0, out _).At(PointOf(0)).ForRiders(School),
        Grip(School, Side(0, height: 150f), hold, "TrainWhistle", 0.12f, puffing),
    ]);

    private RailCar Wagon(int number, Component[] puffing) => Car(number, Art[$"car-{number}"], hold =>
    [
        Picture(Art[$"car-{number}"].Without("*-side", "wheel-*")),
        Seat(number, out _).At(PointOf(number)).Cockpit(School),
        Picture(Art[$"car-{number}-side"]),
        Grip(School, Side(number, height: 92f), hold, "WoodKnock", 0.08f, puffing),
    ]);

    private static Rect Side(int index, float height) => Rect.FromMinMax(Pixels(s_Joints[index], 0f), Pixels(s_Joints[index + 1], -height));

    /// <summary>A car stands on the middle of an axle that is as long as itself; its parts are placed as they are drawn.</summary>
    private RailCar Car(int index, Drawing drawing, Func<Grabbable, Sketch[]> parts)
    {
        var (left, right) = (Pixels(s_Joints[index], 0f), Pixels(s_Joints[index + 1], 0f));
        var middle = (left + right) / 2f;
        m_Track.Holding(Thing("Axle")
            .Holding(Thing("Left").With(out PathBody leftBody), Thing("Right").With(out PathBody rightBody))
            .With(out PathBodyTangent axle, it => (it.m_LeftBody, it.m_RightBody) = (leftBody, rightBody)));

        var wheels = drawing.All("wheel-*").Select(wheel => (Sketch: Wheel(wheel, out var turning), Turning: turning)).ToList();
        var car = Layered(drawing.Name).At(middle).With(out Moveable body).With(out Grabbable hold);
        car.Holding(Layered("Parts").At(-middle)
            .Holding([.. parts(hold), .. wheels.Select(wheel => wheel.Sketch)])
            .Holding(Thing("Left edge").At(left).As(out var leftEdge), Thing("Right edge").At(right).As(out var rightEdge)));
        car.With<PathTrainCar>(it =>
        {
            (it.Grabbable, it.PathBodyTangent) = (hold, axle);
            it.LeftEdge = it.LeftPathContact = leftEdge.Transform;
            it.RightEdge = it.RightPathContact = rightEdge.Transform;
        });
        return new(car, body, hold, axle, [.. wheels.Select(wheel => wheel.Turning)]);
    }

    /// <summary>Lays the chain of what happens in a frame.</summary>
    private void Drive(RailCar[] cars, PathTrainBodiesProvider bodies, SignalingSpotDriver frame)
    {
        m_LastStep = frame;
        foreach (var car in cars)
        {
            Next<PathTangentFriction>(it => (it.PathBodyTangent, it.Friction) = (car.Axle, Friction));
            Next<PathTangentDragger>(it =>
            {
                (it.PathBodyTangent, it.Grabbable) = (car.Axle, car.Hold);
                it.DragStrength = DragStrength;
            });
        }

        Next<PathVelocitiesDistributor>(it => it.PathBodiesProvider = bodies);

        // An end of the track holds back only the car that meets it, so all the others take that one's speed.
        foreach (var car in new[] { cars[0], cars[^1] })
        {
            m_Steps.With(out SerializedPathBody end, it => it.m_PathBody = car.Axle.LeftBody)
                .With(out PathBodyVelocityProvider speed, it => it.PathBodyProvider = end);
            Next<PathTangentConfiner>(it => (it.PathBodyTangent, it.m_IsSignalAlwaysRelayed) = (car.Axle, true));
            Next<PathVelocitiesSetter>(it => (it.PathBodiesProvider, it.PathVelocityProvider) = (bodies, speed));
        }

        foreach (var car in cars)
        {
            Next<PathTangentMover>(it => it.PathBodyTangent = car.Axle);
            Next<PathTangentPositionBinding>(it => (it.Tangent, it.Moveable) = (car.Axle, car.Body));
            foreach (var wheel in car.Wheels) Next<PathVelocityToRotation>(it => (it.PathBody, it.Rotatable) = (car.Axle.LeftBody, wheel));
        }
    }

    /// <summary>Has the view keep the whole train in sight while any car is held.</summary>
    private void Follow(RailCar engine, PathTrainCarsSearch search, SignalingSpotDriver frame)
    {
        var middle = (s_Joints[0] + s_Joints[1]) / 2f;
        engine.Sketch.Holding(Ends(s_Joints[0] - middle, s_Joints[^1] - middle, out var ends));
        m_Steps.With(out PanTargetTrackerSearch tracker, it => it.IsSearchCached = true)
            .With(out IsPathTrainGrabbed isHeld, it => it.PathTrainCarsProvider = search);
        foreach (var end in ends)
        {
            m_Steps.With<ConditionalPanTarget>(it =>
            {
                (it.m_SignalProvider, it.TrackerProvider) = (frame, tracker);
                (it.BoolProvider, it.Moveable) = (isHeld, end);
            });
        }
    }

    private void Next<T>(Action<T> setUp) where T : SignalRelay
    {
        m_Steps.With(out var step, setUp);
        (step.m_SignalProvider, m_LastStep) = (m_LastStep, step);
    }

    private sealed record RailCar(Sketch Sketch, Moveable Body, Grabbable Hold, PathBodyTangent Axle, Rotatable[] Wheels);
}
