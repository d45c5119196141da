using VantoPlayset.Core;
using VantoPlayset.Spots.PeriodicMotion;
using VantoPlayset.Time;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>Sun and moon: a tap on the one that is up lets it set behind the hills, and the other rise.</summary>
internal sealed class Sun : Fixture
{
    protected override void Make()
    {
        var rays = Picture(Art["rays"]).With<Rotatable>()
            .With<PeriodicRotationDriver>(it => it.m_Wave = new() { Amplitude = 10f, Frequency = 0.25f });
        School.Root.With<TimeStateManager>();
        School.Rooms.Heavens.Holding(
            Body("Sun", TimeState.Day, setsTowards: 120f, rays, Picture(Art["disc"])),
            Body("Moon", TimeState.Night, setsTowards: -120f, Picture(DrawingDesk.Art.Get("fixtures/Moon")).At(Pixels(0f, -20f))));
    }

    private Sketch Body(string name, TimeState shines, float setsTowards, params Sketch[] pictures)
    {
        var other = shines == TimeState.Day ? TimeState.Night : TimeState.Day;
        var (up, down) = (Foot, new Vector2(Foot.X, 0f) + Pixels(setsTowards, 0f) - new Vector2(0f, Art.Bounds.Height + 0.5f));
        var look = Layered("Look").Holding(pictures).Ducking(School, Art.Bounds, out var sensor).Sounding(School.Sound("Magic"))
            .With(out Grabbable hold)
            .With<PassiveTouchGrabber>(it => (it.m_Sensor, it.m_Grabbable) = (sensor, hold))
            .With<TimeStateSwitcher>(it => (it.TimeState, it.Grabbable) = (other, hold));
        return Layered(name).Holding(
            Thing("Up").At(up).As(out var high),
            Thing("Down").At(down).As(out var low),
            Layered("Body").At(shines == TimeState.Day ? up : down).With(out Moveable body).Holding(look).With<TimeStateMover>(it =>
            {
                it.Targets.Add(new() { TimeState = shines, TargetTransform = high.Transform });
                it.Targets.Add(new() { TimeState = other, TargetTransform = low.Transform });
                it.Moveable = body;
                it.Response = 0.0015f;
                it.Damping = 0.92f;
            }));
    }
}
