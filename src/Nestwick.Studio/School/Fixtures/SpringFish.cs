/*
 * Builds a fish that rides on a coil with two motions, a lean and a stretch, each with a spring of
 * its own. A pull on the fish works on both motions through the dragger, and so does the load on
 * the seat, through one router for each spring. A mere touch pushes the lean alone. The fish and
 * its seat follow through the dock on the coil.
 */
using Nestwick.Force;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The fish on a spring: pulled and let go, tapped or sat on, it rocks its rider.</summary>
internal sealed class SpringFish : Fixture
{
    protected override void Make()
    {
        var (coil, fish) = (Art["spring"], Art["fish"]);
        // Runs from the foot of the coil to the seat, so that the lean is worked out at the
        // rider's height.
        var arm = PointOf(0) - coil.Origin;

        // Only the coil is squeezed. The fish rides on it.
        var spring = Picture(coil)
            .With(out Rotatable lean, it => it.m_LocalEndPoint = arm)
            .With(out RotationSpring sway, it =>
            {
                it.Stiffness = 0.03f;
                it.Damping = 0.035f;
                it.RotationLimit = 22f;
            })
            .With(out Stretchable length, it => it.m_UnstretchedSize = fish.Origin.Y - coil.Origin.Y)
            .With(out StretchSpring bounce, it =>
            {
                it.Stiffness = 0.4f;
                it.Damping = 0.08f;
                it.StretchLimit = 0.25f;
            })
            .Then(_ => length.Mass = 4f)
            .With(out MoveableDock dock).With<PartDriver>(it => it.Dock = dock);
        // The seat hangs from the fish, so it is measured from there, while the arm above is
        // measured from the coil; at rest both end at the same point.
        var seat = Seat(0, out _).At(PointOf(0) - fish.Origin).Cockpit(School).With(out SnappingForce load, it => it.m_ForceClamp = 0.2f);
        // A router has one target, so it takes two to let the same load both tilt and squeeze the
        // coil.
        foreach (var target in new Component[] { sway, bounce })
            seat.With<SnappingForceRouter>(it => (it.m_SnappingForce, it.m_Target) = (load, target));

        Root.Holding(
            Shadow(),
            spring,
            Picture(Art["base"]),
            Picture(fish.Without("side")).Riding(dock, turning: 1f).With(out Grabbable hold).Handle(School, fish.Bounds, hold).Holding(
                Layered("Nudge").Sensing(School, out _, fish.Bounds).Sounding(School.Sound("BoingSmall"))
                    .Pushing(ForceUtil.ForceDirection.Left, 0.07f, sway),
                seat,
                Picture(fish.Only("side"), "Side").At(0f, 0f)));
        // The dragger moves the lean and the length themselves, not their springs, and shares the
        // grab with the fish's handle.
        Root.With<RigDriver>().With<SpringRideDriver>().With<SpringRideDragger>(it =>
        {
            it.m_Rotatable = lean;
            it.m_Stretchable = length;
            it.m_Grabbable = hold;
            it.m_Strength = 0.2f;
            it.m_Damping = 0.3f;
            it.m_Limit = 0.7f;
        });
    }
}
