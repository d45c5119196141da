/*
 * Checks the arithmetic of stretching and scaling an object and of the springs that do it. The
 * tests share only m_Item, built afresh for each case, and put the components on it themselves. A
 * stretch is a scale along y, where distance = (scale - 1) * unstretched size. Springs are stepped
 * by hand through ApplySpring, so velocities are per call.
 */
using VantoPlayset.Core;

namespace Tests;

public sealed class SizeTests : GameTest
{
    private readonly SceneObject m_Item = Make.Place("item");

    [Fact]
    public void Stretching_keeps_the_area_scaling_is_even_and_neither_goes_to_nothing()
    {
        var stretchable = m_Item.Author<Stretchable>(s => s.m_UnstretchedSize = 2f);
        var scaleable = m_Item.Author<Scaleable>();
        var heard = 0;
        stretchable.OnDidStretch += _ => heard++;
        scaleable.OnDidScale += _ => heard++;

        stretchable.StretchDistance = -1f;
        // A distance of -1 on a size of 2 gives y = 1 / 2, and x becomes 1 / 0.5 = 2 to keep the
        // area.
        Assert.Equal(new(2f, 0.5f, 1f), m_Item.Transform.LocalScale);

        scaleable.Scale = 3f;
        (scaleable.Scale, stretchable.StretchScale) = (0f, 0f);
        // Both zeros are refused without an event, so the scale stays at 3 and only the two valid
        // changes are counted.
        Assert.Equal(new(3f, 3f, 1f), m_Item.Transform.LocalScale);
        Assert.Equal(2, heard);
    }

    /// <summary>
    /// The push is divided by size and mass, -1 / (2 * 2) = -0.25. Inversion flips the sign, a
    /// quarter turn puts the push across the axis, and a zero size or mass yields 0 instead of a
    /// division by zero.
    /// </summary>
    [Theory]
    [InlineData(0f, false, 2f, 2f, -0.25f)]
    [InlineData(0f, true, 2f, 2f, 0.25f)]
    [InlineData(90f, false, 2f, 2f, 0f)]
    [InlineData(0f, false, 0f, 2f, 0f)]
    [InlineData(0f, false, 2f, 0f, 0f)]
    public void A_push_acts_along_the_axis_and_needs_a_size_and_a_mass(float degrees, bool hangs, float size, float mass, float expected)
    {
        var body = m_Item.Author<Stretchable>(s => (s.m_IsInverted, s.m_UnstretchedSize, s.m_Mass) = (hangs, size, mass));
        m_Item.Transform.LocalAngle = degrees;

        body.ApplyForce(new(0f, -1f));

        Assert.Equal(expected, body.ScaleVelocity, 1e-6f);
    }

    [Fact]
    public void A_step_damps_then_pulls_then_grows_and_ends_in_a_full_stop_at_the_rest_offset()
    {
        var body = m_Item.Author<Stretchable>(s => (s.m_UnstretchedSize, s.m_Mass) = (2f, 2f));
        var spring = m_Item.Author<StretchSpring>(s => s.m_RestOffset = 1f);
        body.ScaleVelocity = 0.1f;

        spring.ApplySpring();
        // The velocity is damped to 0.08. The rest offset of 1 on a size of 2 lies 0.5 away in
        // scale, and 0.5 times a stiffness of 0.05 adds 0.025.
        Assert.Equal(1f + 0.08f + 0.025f, body.StretchScale, 1e-6f);

        for (var i = 0; i < 200; i++) spring.ApplySpring();
        Assert.Equal((1.5f, 0f), (body.StretchScale, body.ScaleVelocity));
    }

    /// <summary>
    /// With a stiffness of 1 the velocity is capped at the limit itself: 2 is cut to 1, but passes
    /// under a limit of 3. Zero means no limit.
    /// </summary>
    [Theory]
    [InlineData(0f, 2f)]
    [InlineData(1f, 1f)]
    [InlineData(3f, 2f)]
    public void A_push_gives_no_more_energy_than_the_spring_holds_at_its_limit(float limit, float expected)
    {
        var body = m_Item.Author<Scaleable>();
        var spring = m_Item.Author<ScaleSpring>(s => (s.m_Stiffness, s.m_ScaleLimit) = (1f, limit));

        spring.ApplyForce(new(0f, 2f));

        Assert.Equal(expected, body.DistanceVelocity, 1e-6f);
    }

    [Fact]
    public void A_minimum_energy_squashes_the_spring_and_keeps_it_bouncing()
    {
        var body = m_Item.Author<Stretchable>();
        var spring = m_Item.Author<StretchSpring>();
        var keeper = m_Item.Author<MinStretchSpringEnergy>(k => (k.m_Spring, k.m_MinEnergy, k.m_Damping) = (spring, 0.005f, 0.1f));
        Assert.Equal(-0.1f, body.ScaleVelocity, 1e-6f);

        for (var i = 0; i < 2000; i++) spring.ApplySpring();

        Assert.InRange(keeper.Energy, 0.002f, 0.0051f);
    }
}
