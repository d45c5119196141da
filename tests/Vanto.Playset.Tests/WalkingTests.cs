/*
 * Checks the parts that make a figure walk: cycles that swing positions, angles and stretches,
 * drivers that advance and blend them by motion, a leg that bends to reach a point, and the sound
 * of its footfalls. The blend and reach tests set properties and read the result at once, while
 * the others step a rig or the host. Leg builds the leg for the last two tests, with both parts
 * one unit long.
 */
using VantoAudio;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Walking;
using VantoSignalFlow;

namespace Tests;

public sealed class WalkingTests : GameTest
{
    [Fact]
    public void A_compound_takes_its_children_the_short_way_round_each_at_its_speed()
    {
        var walk = Make.Place("walk").Add<CompoundCycle>();
        var slow = Make.Place("slow", default, walk.Transform).Add<StretchCycle>();
        var fast = Make.Place("fast", default, walk.Transform).Add<StretchCycle>();
        fast.Object.Add<CycleSpeedScale>().SpeedScale = 1.5f;
        walk.Phase = -0.1f;
        var (source, distance) = (walk.Object.Add<SignalOnUpdate>(), walk.Object.Author<SerializedFloat>(it => it.m_FloatValue = 0.6f));
        walk.Object.Author<CycleDriver>(it =>
            (it.m_SignalProvider, it.Cycle, it.DistanceProvider, it.DistancePerCycle) = (source, walk, distance, 2f));

        // A distance of 0.6 at 2 per cycle is 0.3 of a cycle, from -0.1 to 0.2. The fast child
        // covers 1.5 times as much, which makes 0.3. Had -0.1 been taken as 0.9, it would be half
        // a cycle out.
        Host.Step();

        Assert.Equal(0.2f, walk.Phase, 1e-5f);
        Assert.Equal(0.2f, slow.Phase, 1e-5f);
        Assert.Equal(0.3f, fast.Phase, 1e-5f);
    }

    /// <summary>
    /// A phase of 1.25 is a full swing without an offset and none with one of 0.25. At blend 0 a
    /// cycle rests at its offset alone, which swaps the two. Blend 0.5 lies halfway between, and
    /// with blending disabled the blend of 0 is ignored.
    /// </summary>
    [Theory]
    [InlineData(true, 0f, 1f, 0f)]
    [InlineData(true, 0.5f, 0.5f, 0.5f)]
    [InlineData(false, 0f, 0f, 1f)]
    public void A_blend_holds_a_pose_back_at_its_phase_offset(bool blends, float blend, float offsetSwing, float plainSwing)
    {
        var (part, cycles) = (Make.Place("part", new(3f, 0f)), Make.Place("cycles", new(0f, 1f)));
        var (body, turn, squash) = (part.Add<Moveable>(), part.Add<RotationSpring>(), part.Add<StretchSpring>());
        cycles.Author<PositionCycle>(it => (it.m_Moveable, it.m_Amplitude, it.m_PhaseOffset) = (body, 2f, 0.25f));
        cycles.Author<RotationCycle>(it => (it.m_Spring, it.m_Amplitude, it.m_PhaseOffset) = (turn, 10f, 0.25f));
        cycles.Author<StretchCycle>(it => (it.m_Spring, it.m_Amplitude, it.m_Offset) = (squash, 1f, 5f));

        // The flag goes first: no frame is stepped, so the parts have to move as the phase and the
        // blend are set.
        foreach (var cycle in cycles.GetAll<BlendedCycle>()) (cycle.m_IsBlendEnabled, cycle.Phase, cycle.Blend) = (blends, 1.25f, blend);

        Assert.True(body.Position.IsNear(new(3f, 1f + 2f * offsetSwing)));
        Assert.Equal(10f * offsetSwing, turn.RestAngle, 1e-4f);
        Assert.Equal(5f + plainSwing, squash.RestOffset, 1e-4f);
    }

    [Fact]
    public void A_walk_fades_in_with_the_way_dragged_lasts_through_a_long_slide_and_ends_completely()
    {
        var body = Make.Body("walker");
        var (rig, walk) = (body.Object.Add<RigDriver>(), body.Object.Author<StretchCycle>(it => it.m_IsBlendEnabled = true));
        body.Object.Author<MotionBasedCycleDriver>(it => (it.m_MotionSource, it.m_Cycle) = (body, walk));
        var fader = body.Object.Author<MotionBasedBlendDriver>(it => (it.m_MotionSource, it.m_Target) = (body, walk));

        // The phase grows with the way gone, whatever its direction. The fader stands at 0.25
        // after this, and the cycle receives it eased: half of 1 minus the cosine of 45 degrees is
        // 0.146.
        Walk(-0.075f, frames: 1, isDragged: true);
        Assert.Equal(0.075f, walk.Phase, 1e-5f);
        Assert.Equal(0.146f, walk.Blend, 1e-3f);
        // Without the drag the blend holds while the slide is fast enough, loses 0.025 in a step
        // at 0.02, and must reach exactly zero at rest.
        Walk(0.05f, frames: 10, isDragged: false);
        Assert.Equal(0.25f, fader.Blend, 1e-5f);
        Walk(0.02f, frames: 1, isDragged: false);
        Assert.Equal(0.225f, fader.Blend, 1e-5f);
        Walk(0f, frames: 90, isDragged: false);
        Assert.Equal(0f, fader.Blend);

        void Walk(float speed, int frames, bool isDragged)
        {
            (body.Velocity, fader.IsBlendInForced) = (new(speed, 0f), isDragged);
            for (var frame = 0; frame < frames; frame++) rig.UpdateRig();
        }
    }

    /// <summary>
    /// Two unit parts with the foot 1.41421 below the hip make a right angle, so the knee stands
    /// out by 0.7071, to the side that the inversion picks. Half the scale halves both numbers. A
    /// target 5 away is out of reach, so the leg straightens and the foot stops at 2.
    /// </summary>
    [Theory]
    [InlineData(0f, -1.41421f, false, 1f, -0.7071f, -1.41421f)]
    [InlineData(0f, -1.41421f, true, 1f, 0.7071f, -1.41421f)]
    [InlineData(0f, -1.41421f, false, 0.5f, -0.35355f, -0.7071f)]
    [InlineData(1f, -1f, false, 1f, 0f, -1f)]
    [InlineData(0f, -5f, false, 1f, 0f, -2f)]
    public void A_leg_reaches_as_far_as_it_can_for_its_foot(float x, float y, bool isInverted, float scale, float kneeX, float footY)
    {
        var leg = Leg();
        (leg.m_IsKneeInverted, leg.Transform.LocalScale) = (isInverted, new(scale, scale, 1f));

        leg.LocalEndPoint = new(x, y);

        Assert.Equal(kneeX, leg.Shin!.Position.X, 1e-3f);
        Assert.Equal(0f, Vector2.Distance(new(x, footY), leg.Shin.EndPoint), 1e-3f);
    }

    [Theory]
    [InlineData(1f, 3)]
    [InlineData(0.2f, 0)]
    public void Each_step_that_lifts_the_foot_high_enough_is_heard_once_as_loud_as_it_is_fast(float blend, int heard)
    {
        var (leg, steps) = (Leg(), MakeSound.InSet());
        var cycle = Make.Place("path", new(0f, -1.3f)).Author<IKLegCycle>(it => (it.m_Leg, it.m_IsBlendEnabled) = (leg, true));
        var sensor = Make.Place("ground", new(0f, -1.8f)).Author<FootfallSensor>(it => (it.Leg, it.ArmedHeight) = (leg, 0.3f));
        var audio = steps.Add<AudioSetElementCollection>();
        leg.Object.Author<FootfallAudio>(it =>
            (it.m_Sensors, it.m_Audio, it.m_InputSpeedRange, it.m_OutputVolumeRange) =
                ([null, sensor], audio, new(0f, 1.41421f), new(0.2f, 1f)));
        List<float> levels = [];
        // FootfallAudio is authored before this handler is added, so the sound is already playing
        // when its level is read.
        sensor.FootDidFall += (_, _) => levels.Add(steps.Level());
        cycle.Blend = blend;

        // Thirteen quarters are three and a quarter turns, enough for three falls. At a blend of
        // 0.2 the foot does not rise far enough to arm the sensor.
        for (var quarter = 0; quarter < 13; quarter++)
        {
            cycle.Phase += 0.25f;
            Host.Step(10);
        }

        Assert.Equal(heard, levels.Count);
        // The volume of 0.6 is the middle of the output range, which belongs to a foot speed of
        // 0.7071, and 0.8 is the level of the sound itself. With no falls the list is empty and
        // this passes.
        Assert.All(levels, level => Assert.Equal(0.8f * 0.6f, level, 1e-3f));
    }

    private static IKLeg Leg()
    {
        var leg = Make.Place("leg").Author<IKLeg>();
        leg.Thigh = Make.Place("thigh", default, leg.Transform).Author<Rotatable>(it => it.m_LocalEndPoint = -Vector2.UnitY);
        leg.Shin = Make.Place("shin", default, leg.Transform).Author<Rotatable>(it => it.m_LocalEndPoint = Vector2.UnitX);
        return leg;
    }
}
