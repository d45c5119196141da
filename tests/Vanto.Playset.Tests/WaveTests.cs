/*
 * Tests the waves that move joints, bodies and scales, from compound waves through fixtures to a
 * bird's wing. Rig tests call UpdateRig by hand, so one call is one frame, while the fixtures run
 * with the host's steps. Most expected values are exact points of a wave, such as its peak, so a
 * driver that is one frame off fails.
 */
using VantoPlayset.Core;
using VantoPlayset.PeriodicMotion;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Bird;
using VantoPlayset.Spots;
using VantoPlayset.Spots.PeriodicMotion;

namespace Tests;

public sealed class WaveTests : ToyBoxTest
{
    [Theory]
    [InlineData(CompoundRunningWave.Operation.Add, 0f, 30f, 20f, 10f, 0f)]
    [InlineData(CompoundRunningWave.Operation.Multiply, 0f, 20f, 0f, -60f, 0f)]
    public void A_joint_shows_a_compound_of_waves_from_their_starting_phase_on(
        CompoundRunningWave.Operation operation, params float[] angles)
    {
        var rig = Make.Place("rig").Add<RigDriver>();
        var wave = rig.Object.Author<CompoundRunningWave>(it => it.OperationType = operation);
        // A compound without members evaluates to 0, also when it multiplies.
        Assert.Equal(0f, wave.Evaluate());
        var members = Make.Place("members", default, rig.Transform);
        members.Author<RunningSine>(it => (it.Amplitude, it.PhaseStep) = (2f, 0.25f));
        members.Author<RunningAnimationCurve>(it => (it.Curve, it.PhaseStep) = (KeyCurve.Line(1f, 0f, 3f, 4f), 0.25f));
        var joint = Make.Place("joint").Author<Rotatable>();
        rig.Object.Author<RunningWaveRotationDriver>(it => (it.m_Source, it.Target, it.Amplitude) = (wave, joint, 10f));

        AssertRuns(angles, rig.UpdateRig, () => joint.Degrees);
    }

    [Fact]
    public void Bobbing_and_stretching_go_about_the_drivers_own_place_and_scale()
    {
        var rig = Make.Place("rig", new(1f, 5f)).Add<RigDriver>();
        rig.Transform.LocalScale = new(2f, 2f, 1f);
        var wave = rig.Object.Author<RunningSine>(it => (it.Amplitude, it.Phase) = (1f, 0.25f));
        var body = Make.Body("body", rig.Transform);
        var belly = body.Object.Author<Stretchable>();
        rig.Object.Author<RunningWaveBobDriver>(it => (it.m_Source, it.Target, it.Amplitude) = (wave, body, 1f));
        rig.Object.Author<RunningWaveStretchDriver>(it => (it.m_Source, it.Target, it.Amplitude) = (wave, belly, 0.5f));

        rig.UpdateRig();

        // The sine stands at its peak of 1. The bob is an offset within the rig, whose scale of 2
        // doubles it: 5 + 2 = 7. The stretch is added to the rig's scale: 2 + 0.5 = 2.5.
        Assert.Equal((new(1f, 7f), 2.5f), (body.Position, belly.StretchScale));
    }

    [Fact]
    public void Fixtures_follow_their_sines_and_only_a_swing_goes_on_where_it_stopped()
    {
        Box.Root.Add<SpotManager>();
        var cloud = Make.Place("cloud", new(2f, 1f), Box.Fixtures);
        var (body, joint, belly) = (cloud.Add<Moveable>(), cloud.Author<Rotatable>(), cloud.Author<Stretchable>());
        var bob = cloud.Author<PeriodicBobDriver>(it => it.m_Wave = new(0.5f, 1f, 0f));
        var swing = cloud.Author<PeriodicRotationDriver>(it => it.RotationWave = new(20f, 1f, 0f));
        var pulse = cloud.Author<PeriodicStretchDriver>(it => it.m_Wave = new(0.25f, 1f, 0f));
        // The first frame shows the starting phase, so frame 31 is 30 advances on, a quarter of
        // the cycle and thus the peak.
        Host.StepUntil(() => bob.FrameCount == 31);
        Assert.Equal((new(2f, 1.5f), 20f, 1.25f), (body.LocalPosition, joint.Degrees, belly.StretchScale));

        swing.DisableRotation();
        pulse.DisableStretch();
        pulse.Reset();
        bob.EnableBob(flip: true);
        Host.Step(31);
        // The bob began afresh and, flipped, is at its trough. The swing held its 20 degrees, and
        // the reset pulse is back at scale 1.
        Assert.Equal((new(2f, 0.5f), 20f, 1f), (body.LocalPosition, joint.Degrees, belly.StretchScale));

        swing.EnableRotation(flip: false);
        Host.Step(60);
        // Sixty steps are half a cycle, from the held peak to the trough. A swing that began
        // afresh would be near 0 here.
        Assert.Equal(-20f, joint.Degrees, 1e-3f);
    }

    /// <summary>
    /// The amount closes half of its gap to 1 each frame, as the target of 3 is capped: 0.5, 0.75,
    /// 0.875, 0.9375. The beat runs 2, 1, 0, 1 and the range is 10, so frame two gives 0.75 * 1 *
    /// 10 = 7.5.
    /// </summary>
    [Theory]
    [InlineData(false, 10f, 7.5f, 0f, 9.375f)]
    [InlineData(true, -10f, -7.5f, 0f, -9.375f)]
    public void A_wing_eases_into_its_beat_and_folds_completely_afterwards(bool isInverted, params float[] angles)
    {
        var rig = Make.Place("bird").Add<RigDriver>();
        var wing = rig.Object.Author<Rotatable>();
        var flapper = rig.Object.Author<BirdWingFlapper>(it => (it.Period, it.Range, it.AmountResponse) = (4, 10f, 0.5f));
        rig.Object.Add<BirdWingDriver>();
        (flapper.IsInverted, flapper.TargetAmount) = (isInverted, 3f);

        AssertRuns(angles, rig.UpdateRig, () => wing.Degrees);

        flapper.TargetAmount = 0f;
        // Update 25 falls on the beat's highest point, so a zero there comes from the amount
        // alone. Halving would only come close to 0, hence the comparison without tolerance.
        for (var frame = 0; frame < 21; frame++) rig.UpdateRig();
        Assert.Equal(0f, wing.Degrees);
    }

    private static void AssertRuns(float[] expected, Action step, Func<float> value)
    {
        foreach (var next in expected)
        {
            step();
            Assert.Equal(next, value(), 1e-3f);
        }
    }
}
