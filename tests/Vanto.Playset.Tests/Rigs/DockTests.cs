/*
 * Checks parts that follow a dock and the order in which a rig runs its drivers. Each test anchors
 * m_Part, which starts 2 to the right of m_Dock, then moves, turns or scales the dock and has it
 * report through UpdateDock, NotifyDidUpdate or a rig update. Anchors act on that report, so
 * changing the dock's transform alone does not move the part.
 */
using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace Tests;

public sealed class DockTests : GameTest
{
    /// <summary>
    /// Field initializers run before the base constructor, so both objects exist before GameTest's
    /// constructor body starts.
    /// </summary>
    private readonly MoveableDock m_Dock = Make.Place("dock").Add<MoveableDock>();
    private readonly SceneObject m_Part = Make.Place("part", new(2f, 0f));

    /// <summary>
    /// The full share takes the offset (2, 0), doubles it to (4, 0) and turns it by 90 degrees to
    /// (0, 4). Half a share lands midway between start and full result, at (1, 2) with 45 degrees
    /// and scale 1.5. No share leaves the part alone.
    /// </summary>
    [Theory]
    [InlineData(1f, 0f, 4f, 90f, 2f)]
    [InlineData(0.5f, 1f, 2f, 45f, 1.5f)]
    [InlineData(0f, 2f, 0f, 0f, 1f)]
    public void An_anchor_follows_its_share_of_a_dock_that_turns_and_doubles(float share, float x, float y, float degrees, float scale)
    {
        var anchor = Anchor();
        anchor.PositionTracking = anchor.RotationTracking = anchor.ScaleTracking = share;

        (m_Dock.Transform.LocalAngle, m_Dock.Transform.LocalScale) = (90f, new(2f));
        m_Dock.UpdateDock();

        Assert.Equal(0f, Vector2.Distance(new(x, y), m_Part.Transform.XY), 1e-5f);
        Assert.Equal(degrees, m_Part.Transform.Angle, 1e-3f);
        Assert.Equal(new(scale, scale, 1f), m_Part.Transform.LocalScale);
    }

    [Fact]
    public void An_anchor_keeps_its_offset_while_it_is_off_and_stays_off_once_it_has_lost_its_dock()
    {
        var anchor = Anchor();
        anchor.Enabled = false;
        MoveDockTo(10f);
        Assert.Equal(2f, m_Part.Transform.XY.X);

        anchor.Enabled = true;
        m_Dock.UpdateDock();
        // The offset of 2 dates from the first anchoring, not from the enabling, so the part jumps
        // to 10 + 2.
        Assert.Equal(12f, m_Part.Transform.XY.X);

        // Losing the dock switches the anchor off, and giving the dock back does not switch it on
        // again.
        anchor.Dock = null;
        anchor.Dock = m_Dock;
        MoveDockTo(20f);
        Assert.Equal(12f, m_Part.Transform.XY.X);
    }

    [Fact]
    public void A_dock_that_was_flat_when_it_was_anchored_to_does_not_blow_the_part_up()
    {
        m_Dock.Transform.LocalScale = new(0f, 1f, 1f);
        Anchor().ScaleTracking = 1f;

        m_Dock.Transform.LocalScale = new(2f);
        m_Dock.UpdateDock();

        // The dock's X scale went from 0 to 2, a ratio that has no finite value, so the part keeps
        // 1 there. Y doubles from 1 to 2 as usual.
        Assert.Equal(new(1f, 2f, 1f), m_Part.Transform.LocalScale);
    }

    [Fact]
    public void A_part_feels_the_swing_of_its_dock_in_the_same_run_only_if_the_dock_has_the_higher_priority()
    {
        var rig = Make.Place("rig").Add<RigDriver>();
        m_Dock.Transform.SetParent(rig.Transform);
        m_Part.Transform.SetParent(rig.Transform);
        Anchor();
        var (neck, neckDriver) = Spring(m_Dock.Object);
        var (ear, _) = Spring(m_Part);
        ear.LocalEndPoint = Vector2.UnitX;
        // Passes the part's movement on to the ear as a swing. The dock turns about the origin and
        // lifts the part at (2, 0), so an ear pointing along X lags and turns negative.
        m_Part.Add<RotatingMotionReactor>();
        (neckDriver.Dock, neckDriver.DriverPriority, neck.AngularVelocity) = (m_Dock, -1, 0.1f);

        rig.UpdateRig();
        // With priority -1 the neck runs after the ear, so its swing comes too late for this run.
        // The ear's speed is set to 0 before the second run, so that only the new swing counts.
        Assert.Equal(0f, ear.Degrees);

        (neckDriver.DriverPriority, ear.AngularVelocity, neck.AngularVelocity) = (1, 0f, 0.3f);
        rig.UpdateRig();
        Assert.True(ear.Degrees < -5f);

        static (Rotatable, PartDriver) Spring(SceneObject part)
        {
            part.Author<RotationSpring>();
            return (part.Author<Rotatable>(), part.Add<PartDriver>());
        }
    }

    [Fact]
    public void A_signalling_part_fires_at_its_place_in_the_one_rig_that_it_was_given()
    {
        var (rig, other) = (m_Part.Add<RigDriver>(), Make.Place("other").Add<RigDriver>());
        List<string> heard = [];
        m_Part.Add<PartDriver>().Dock = m_Dock;
        m_Dock.OnDidUpdate += _ => heard.Add("dock");
        // Only added, not authored: its signal must not show up in the list.
        m_Part.Add<SignalingPartDriver>().Signal += () => heard.Add("never authored");
        var part = m_Part.Author<SignalingPartDriver>(it => it.m_DriverPriority = 5);
        part.Signal += () => heard.Add("signal");

        rig.UpdateRig();
        part.RigDriver = other;
        rig.UpdateRig();
        other.UpdateRig();

        // Priority 5 puts the signal ahead of the dock's driver. After the move to the other rig,
        // the first rig reports only the dock, and the signal comes from the new one.
        Assert.Equal(["signal", "dock", "dock", "signal"], heard);
    }

    /// <summary>
    /// Switching the anchor off, moving the dock to 1 and switching it on again, in that order,
    /// takes a new offset of 1. Tripled and turned by 90 degrees it leads to (1, 3); the old offset
    /// of 2 would lead to (1, 6).
    /// </summary>
    [Fact]
    [Obsolete("Covers the older docks.")]
    public void Older_rigs_take_their_offset_anew_at_each_enabling_and_copy_turn_and_scale()
    {
        var dock = m_Dock.Object.Add<PartDock>();
        var anchor = m_Part.Author<PartAnchor>(a => a.Dock = dock);
        m_Part.Add<AlignWithDock>().Dock = dock;
        m_Part.Add<ScaleWithDock>().Dock = dock;
        (anchor.Enabled, dock.Transform.XY, anchor.Enabled) = (false, new(1f, 0f), true);

        (dock.Transform.LocalAngle, dock.Transform.LocalScale) = (90f, new(3f));
        dock.UpdateDock();

        Assert.Equal(0f, Vector2.Distance(new(1f, 3f), m_Part.Transform.XY), 1e-5f);
        Assert.Equal(90f, m_Part.Transform.Angle, 1e-3f);
        Assert.Equal(new(3f), m_Part.Transform.LocalScale);
    }

    private MoveableAnchor Anchor() => m_Part.Author<MoveableAnchor>(anchor => anchor.m_Dock = m_Dock);

    private void MoveDockTo(float x)
    {
        m_Dock.Transform.XY = new(x, 0f);
        m_Dock.NotifyDidUpdate();
    }
}
