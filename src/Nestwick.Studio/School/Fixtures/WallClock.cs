using Nestwick.Rigs.Behaviours;
using Nestwick.Time;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The clock on the classroom wall: it shows the time that it is, and chimes when it is touched.</summary>
internal sealed class WallClock : Fixture
{
    protected override void Make() => Root
        .Holding(Picture(Art.Without("hand-*")), Picture(Art["hand-hour"]).As(out var hour), Picture(Art["hand-minute"]).As(out var minute))
        .Holding(Picture(Art["hand-second"]).With<Rotatable>().With<PartDriver>()
            .With(out RotationSpring spring, it => (it.Stiffness, it.Damping) = (0.4f, 0.4f))
            .With(out TickMotion ticks, it => it.m_RotationSpring = spring)
            .With<RigBehaviourDriver>(it => it.m_Behaviour = ticks))
        .With<ClockHands>(it => (it.m_HourHandObject, it.m_MinuteHandObject) = (hour, minute))
        .Ducking(School, Art.Bounds, out _).Sounding(School.Sound("ClockChime"));
}
