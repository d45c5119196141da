/*
 * Checks the arithmetic of a rotating arm and of the springs, pendulum and target that turn it.
 * The tests work on m_Arm, whose end lies 2 units up its own y axis and which xUnit builds afresh
 * for each case. They call ApplySpring, ApplyPendulum or UpdateTarget by hand, one call per step,
 * so no frame loop takes part. Angles are set and read in degrees, but angular velocity is in
 * radians per step.
 */
using VantoPlayset.Core;
using VantoPlayset.Rotation;

namespace Tests;

public sealed class RotationTests : GameTest
{
    private readonly Rotatable m_Arm = Make.Place("arm").Author<Rotatable>(arm => arm.m_LocalEndPoint = new(0f, 2f));

    /// <summary>
    /// The share of a push across the arm is divided by mass and arm length: 1 / (2 * 2) = 0.25.
    /// The velocity is wrapped to within half a turn, so -16 gives 4 - Tau, and a mass of zero
    /// gives no turn at all.
    /// </summary>
    [Theory]
    [InlineData(0f, 2f, 0f, 5f, 0f)]
    [InlineData(0f, 2f, -1f, 0f, 0.25f)]
    [InlineData(90f, 2f, 0f, -1f, 0.25f)]
    [InlineData(0f, 2f, -16f, 0f, 4f - MathF.Tau)]
    [InlineData(0f, 0f, -1f, 0f, 0f)]
    public void Only_the_part_of_a_push_across_the_arm_turns_it(float degrees, float mass, float x, float y, float expected)
    {
        (m_Arm.Degrees, m_Arm.m_Mass) = (degrees, mass);

        m_Arm.ApplyForce(new(x, y));

        Assert.Equal(expected, m_Arm.AngularVelocity, 1e-5f);
    }

    [Fact]
    public void The_angle_is_wrapped_and_follows_whoever_else_turns_the_object()
    {
        m_Arm.Degrees = 270f;
        Assert.Equal(-90f, m_Arm.Degrees);

        m_Arm.Transform.LocalAngle = 30f;
        Assert.Equal(30f, m_Arm.Degrees, 1e-3f);
    }

    [Fact]
    public void A_step_damps_then_pulls_then_turns()
    {
        var spring = m_Arm.Object.Author<RotationSpring>();
        (m_Arm.Degrees, m_Arm.AngularVelocity) = (10f, 0.1f);

        spring.ApplySpring();

        // Damping takes 0.1 to 0.08, then 10 degrees (0.17453 rad) times a stiffness of 0.05 pulls
        // off 0.0087266. The new velocity, 4.0837 degrees, is what moves the angle, so another
        // order of steps would change both results.
        Assert.Equal(0.08f - 0.0087266f, m_Arm.AngularVelocity, 1e-6f);
        Assert.Equal(14.0837f, m_Arm.Degrees, 1e-3f);
    }

    [Theory]
    [InlineData(false, 1f, 170f)]
    [InlineData(false, -1f, 170f)]
    [InlineData(true, 1f, 130f)]
    public void A_spring_comes_to_a_full_stop_at_its_rest_angle_the_short_way_round(bool global, float mirror, float expected)
    {
        var parent = Make.Place("parent").Transform;
        (parent.LocalAngle, parent.LocalScale) = (40f, new(mirror, 1f, 1f));
        m_Arm.Transform.SetParent(parent, keepScenePose: false);
        var spring = m_Arm.Object.Author<RotationSpring>(s => (s.m_RestAngle, s.m_GlobalRestAngle) = (170f, global));
        m_Arm.Degrees = -170f;
        // From -170 the short way to 170 or 130 runs through 180, so an angle within 90 of zero
        // would mean the long way round.
        m_Arm.OnDidRotate += arm => Assert.True(MathF.Abs(arm.Degrees) > 90f);

        for (var i = 0; i < 200; i++) spring.ApplySpring();

        Assert.Equal(expected, m_Arm.Degrees, 1e-3f);
        Assert.Equal(0f, m_Arm.AngularVelocity);
    }

    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(30f, 0.2618f)]
    public void A_twist_gives_no_more_energy_than_the_spring_holds_at_its_limit(float limit, float expected)
    {
        var spring = m_Arm.Object.Author<RotationSpring>(s => (s.m_Stiffness, s.m_RotationLimit) = (0.25f, limit));

        spring.ApplyTorque(1f);

        // The cap is the root of the stiffness times the limit in radians: 0.5 * 0.5236 = 0.2618.
        // A limit of 0 sets no cap.
        Assert.Equal(expected, m_Arm.AngularVelocity, 1e-4f);
    }

    [Fact]
    public void A_minimum_energy_kicks_the_spring_and_keeps_it_swinging_until_it_is_switched_off()
    {
        var spring = m_Arm.Object.Author<RotationSpring>();
        var keeper = m_Arm.Object.Author<MinRotationSpringEnergy>(k => (k.m_Spring, k.m_MinEnergy, k.m_Damping) = (spring, 0.02f, 0.1f));
        // Enabling the keeper gives the kick, so its fields must be set inside Author. Half of the
        // squared arm length, 4, times 0.1 squared is the 0.02 asked for.
        Assert.Equal(0.1f, m_Arm.AngularVelocity, 1e-6f);

        spring.ApplyTorque(0.5f);
        for (var i = 0; i < 2000; i++) spring.ApplySpring();
        Assert.InRange(keeper.Energy, 0.01f, 0.021f);

        (keeper.Enabled, spring.Damping) = (false, 0.2f);
        for (var i = 0; i < 200; i++) spring.ApplySpring();
        Assert.Equal(0f, keeper.Energy);
    }

    [Fact]
    public void A_pendulum_ends_hanging_straight_down()
    {
        var pendulum = m_Arm.Object.Author<Pendulum>(p => (p.m_Gravity, p.m_Damping) = (0.02f, 0.05f));
        m_Arm.Degrees = 90f;
        // At 90 degrees the end is 2 above its lowest point, and 0.02 * 2 = 0.04.
        Assert.Equal(0.04f, Pendulum.CalculateEnergy(0.02f, m_Arm.RadialVector, default), 1e-6f);

        for (var i = 0; i < 600; i++) pendulum.ApplyPendulum();

        Assert.Equal(0f, Vector2.Distance(new(0f, -2f), m_Arm.EndPoint), 1e-3f);
    }

    [Fact]
    public void A_target_spring_turns_the_x_axis_away_from_the_target()
    {
        var target = Make.Place("target", new(0f, -3f))
            .Author<RotationSpringTarget>(t => (t.Rotatable, t.Stiffness, t.Damping) = (m_Arm, 0.1f, 0.3f));

        for (var i = 0; i < 100; i++) target.UpdateTarget();

        Assert.Equal(90f, m_Arm.Degrees, 1e-2f);
    }
}
