/*
 * Checks the components that make an object bounce, pulse or jiggle, and the detector for shakes.
 * A test puts a component on the toy, triggers it or feeds it a reading, steps a set number of
 * frames and compares scale, angle or event. The effects work relative to the transform's resting
 * value and must give it back.
 */
using VantoUtils;

namespace Tests.Liveliness;

public sealed class LivelinessTests : GameTest
{
    private readonly SceneObject m_Toy = new("toy");

    private float Scale => m_Toy.Transform.LocalScale.X;

    [Fact]
    public void A_bounce_squashes_at_once_overshoots_and_ends_at_rest_sixty_frames_after_its_last_trigger()
    {
        m_Toy.Transform.LocalScale = new(2f);
        var bounce = m_Toy.Author<BounceScaleBehaviour>();

        bounce.Trigger();
        Assert.Equal(1.4f, Scale, 1e-5f);
        Host.Step(7);
        Assert.InRange(Scale, 2.2f, 2.4f);

        // Triggered while the scale is above 2.2, the bounce must start from the resting 2 again:
        // 0.7 times 2 is 1.4. Taking the current scale as rest would make the toy grow with each
        // trigger.
        bounce.Trigger();
        Assert.Equal(1.4f, Scale, 1e-5f);
        Assert.Equal(60, Host.StepUntil(() => !bounce.Enabled));
        Assert.Equal(2f, Scale);
    }

    /// <summary>
    /// With a period of 60, frame 15 is the crest, 30 the middle, and 105 is one period plus 45,
    /// the trough. A period of 0 leaves the scale at 1.
    /// </summary>
    [Theory]
    [InlineData(60, 15, 1.1f)]
    [InlineData(60, 30, 1f)]
    [InlineData(60, 105, 0.9f)]
    [InlineData(0, 15, 1f)]
    public void A_pulse_follows_a_sine(int period, int frames, float scale)
    {
        m_Toy.Author<PulseScaleBehaviour>(pulse => pulse.PeriodInFrames = period);

        Host.Step(frames);

        Assert.Equal(scale, Scale, 1e-5f);
    }

    [Theory]
    [InlineData("runs out")]
    [InlineData("is switched off")]
    [InlineData("falls asleep")]
    public void A_jiggle_leaves_the_angle_as_it_was_however_it_ends(string ending)
    {
        m_Toy.Transform.LocalAngle = 20f;
        // In the asleep case the component starts disabled, yet the same 24.97 is expected, so
        // Trigger has to work from that state too.
        var jiggle = m_Toy.Author<JiggleRotationBehaviour>(jiggle => jiggle.Enabled = ending != "falls asleep");
        jiggle.Trigger();
        Host.Step(4);
        jiggle.Trigger();
        Assert.Equal(24.97f, jiggle.Rotation, 0.01f);

        if (ending == "runs out") Host.Step(42);
        else if (ending == "is switched off") jiggle.Enabled = false;
        else m_Toy.SetActive(false);

        Assert.False(jiggle.IsJiggling);
        Assert.Equal(20f, jiggle.Rotation, 1e-3f);
    }

    [Theory]
    [InlineData(2f, false)]
    [InlineData(2.3f, true)]
    public void Only_a_hard_jolt_is_a_shake(float jump, bool expected)
    {
        var shaken = false;
        Host.Acceleration = new(0f, -1f, 0f);
        m_Toy.Author<ShakeDetector>().ShakeDetected += _ => shaken = true;
        Host.Step(5);

        // The reading jumps from -1 to -3 or -3.3 on Y; only the second counts as a shake.
        Host.Acceleration -= new Vector3(0f, jump, 0f);
        Host.Step(5);

        Assert.Equal(expected, shaken);
    }
}
