/*
 * Checks the behaviours that push, turn and animate a rig, without a character. Force and torque
 * routings on a single object lead to a Feeler, which writes down each push it gets. Run activates
 * a behaviour and updates it by hand, and the test compares the list of pushes with numbers worked
 * out from the fixed step of a sixtieth of a second.
 */
using VantoPlayset.Core;
using VantoPlayset.Rigs.Behaviours;

namespace Tests.Characters;

public sealed class GestureTests : GameTest
{
    private readonly SceneObject m_Item = Make.Place("gesture");
    private readonly Feeler m_Feeler;

    public GestureTests()
    {
        FrameClock.FixedStep = FrameClock.StandardDelta;
        m_Feeler = m_Item.Add<Feeler>();
        m_Item.Add<ForceRouting>().Target = m_Feeler;
        m_Item.Add<TorqueRouting>().m_Target = m_Feeler;
    }

    [Fact]
    public void Breath_is_felt_by_a_body_that_stays_where_it_is()
    {
        var body = Make.Body("body");
        // The breath goes to the body, so its accelerations are passed on to the Feeler to be
        // recorded with the rest.
        body.OnDidAccelerate += (_, push) => m_Feeler.ApplyForce(push);
        var breath = m_Item.Author<Breathe>(it =>
        {
            (it.MotionTarget, it.m_StartPhase) = (body, 1.25f);
            it.m_PhaseSeparation = 0.5f;
        });
        // The start of 1.25 wraps to 0.25 for the second phase; the first is 0.5 ahead of it, at
        // 0.75.
        Assert.Equal(new(0.75f, 0.25f), breath.Phase);

        Run(breath, 60);

        Assert.Equal(-0.01f, m_Feeler.Felt[^1].Y, 1e-5f);
        Assert.Equal(default, body.Velocity);
    }

    /// <summary>
    /// Steps of 0.3 on a straight line, times 10, give 3, 6 and 9. The fourth step reaches 1.2,
    /// which wraps to 0.2 in a loop and otherwise stays at the end value of 1. The curve replaces
    /// the rest angle of 40 and is not added to it.
    /// </summary>
    [Theory]
    [InlineData(true, new[] { 3f, 6f, 9f, 2f, 5f })]
    [InlineData(false, new[] { 3f, 6f, 9f, 10f, 10f })]
    public void A_curve_moves_a_rest_angle_and_puts_it_back(bool loops, float[] angles)
    {
        var spring = m_Item.Author<RotationSpring>(it => it.RestAngle = 40f);
        var curve = m_Item.Author<CurveBehaviour>(it => (it.m_IsLoop, it.m_Timestep) = (loops, 0.3f));
        curve.m_Curve = KeyCurve.Line(0f, 0f, 1f, 1f);
        m_Item.Author<AnimatedRestAngle>(it => (it.m_Curve, it.m_Target) = (curve, spring)).m_Scale = 10f;

        // So a driver begins.
        curve.Deactivate();
        curve.Activate();
        foreach (var angle in angles)
        {
            curve.UpdateBehaviour();
            Assert.Equal(angle, spring.RestAngle, 1e-3f);
        }

        curve.Deactivate();
        Assert.Equal(40f, spring.RestAngle);
    }

    [Fact]
    public void An_impulse_pushes_once_and_a_lerping_force_until_it_has_arrived()
    {
        Run(m_Item.Author<Impulse>(it => (it.Angle, it.Magnitude) = (90f, 2f)), 5);
        Run(m_Item.Author<LerpingForce>(it =>
        {
            (it.m_Duration, it.m_StartMagnitude) = (0.06f, 0f);
            (it.m_EndAngle, it.m_EndMagnitude) = (180f, 3.6f);
        }), 10);

        // The impulse gives one push of 2 upwards in five frames. The lerp lasts 0.06 seconds, or
        // 3.6 frames, so its magnitude grows by 1 a frame and stops at 3.6; the remaining six
        // frames add nothing. Tenths are rounded to integers to hide float error.
        Assert.Equal([(0, 20), (-10, 0), (-20, 0), (-30, 0), (-36, 0)],
            m_Feeler.Felt.Select(push => (Maths.RoundToInt(10f * push.X), Maths.RoundToInt(10f * push.Y))));
    }

    [Theory]
    [InlineData(typeof(PeriodicForce))]
    [InlineData(typeof(PeriodicTorque))]
    public void A_cycle_holds_one_pulse_each_way(Type kind)
    {
        // Six cycles a second make a cycle of ten frames, and a duty of 0.2 gives two frames each
        // way. Starting at 0.95 keeps the samples half a frame away from the edges of the pulses,
        // so rounding cannot add or lose one.
        var pulses = (PulsingBehaviour)m_Item.Add(kind);
        (pulses.m_Amp, pulses.m_Freq) = (2f, 6f);
        (pulses.m_DutyCycle, pulses.Phase) = (0.2f, 0.95f);

        Run(pulses, 10);

        Assert.Equal([2f, 2f, -2f, -2f], m_Feeler.Felt.Select(push => push.X));
    }

    private static void Run(IRigBehaviour behaviour, int frames)
    {
        // Activated once and never deactivated, so the behaviour is still active when Run returns.
        behaviour.Activate();
        for (var i = 0; i < frames; i++) behaviour.UpdateBehaviour();
    }

    private sealed class Feeler : Component, IForceable, ITorqueable
    {
        public List<Vector2> Felt { get; } = [];

        public void ApplyForce(Vector2 force) => Felt.Add(force);

        /// <summary>
        /// A torque is stored as x, so forces along the x axis and torques can share one expected
        /// list.
        /// </summary>
        public void ApplyTorque(float torque) => Felt.Add(new(torque, 0f));
    }
}
