/*
 * Checks the easing families, whose functions take a start, an end and a time from 0 to 1.
 * Families lists the three curves of each with the share of the way covered at one half and one
 * quarter, and one theory tests them all; the facts after it cover limits, tolerances and the
 * elastic amplitude.
 */
using VantoEasing;
using Ease = System.Func<float, float, float, float>;

namespace Tests.Easing;

public sealed class EasingTests
{
    /// <summary>
    /// A negative share means that the curve first swings back behind its start.
    /// </summary>
    public static TheoryData<Ease, Ease, Ease, float, float> Families => new()
    {
        { Linear.EaseIn, Linear.EaseOut, Linear.EaseInOut, 0.5f, 0.25f },
        { Quadratic.EaseIn, Quadratic.EaseOut, Quadratic.EaseInOut, 0.25f, 0.125f },
        { Cubic.EaseIn, Cubic.EaseOut, Cubic.EaseInOut, 0.125f, 0.0625f },
        { Quartic.EaseIn, Quartic.EaseOut, Quartic.EaseInOut, 0.0625f, 0.03125f },
        { Quintic.EaseIn, Quintic.EaseOut, Quintic.EaseInOut, 0.03125f, 0.015625f },
        { Sine.EaseIn, Sine.EaseOut, Sine.EaseInOut, 0.292893f, 0.146447f },
        { Circular.EaseIn, Circular.EaseOut, Circular.EaseInOut, 0.133975f, 0.066987f },
        { Exponential.EaseIn, Exponential.EaseOut, Exponential.EaseInOut, 0.03125f, 0.015625f },
        { Elastic.EaseIn, Elastic.EaseOut, Elastic.EaseInOut, -0.015625f, 0.011969f },
        { Back.EaseIn, Back.EaseOut, Back.EaseInOut, -0.087698f, -0.099682f },
        { Bounce.EaseIn, Bounce.EaseOut, Bounce.EaseInOut, 0.234375f, 0.117188f },
    };

    [Theory]
    [MemberData(nameof(Families), DisableDiscoveryEnumeration = true)]
    public void Each_family_runs_from_start_to_end_through_its_known_values_and_mirrors_itself(
        Ease easeIn, Ease easeOut, Ease easeInOut, float inAtHalf, float inOutAtQuarter)
    {
        Assert.Equal(2f, easeIn(2f, 12f, 0f), 1e-4f);
        Assert.Equal(12f, easeIn(2f, 12f, 1f), 1e-4f);
        // For the quadratic family this is 2 + 10 × 0.25 = 4.5.
        Assert.Equal(2f + 10f * inAtHalf, easeIn(2f, 12f, 0.5f), 1e-4f);
        Assert.Equal(2f + 10f * inOutAtQuarter, easeInOut(2f, 12f, 0.25f), 1e-4f);
        // Steps of 1/32 are exact in a float, so the loop does reach 1.
        for (var t = 0f; t <= 1f; t += 1f / 32f)
        {
            Assert.Equal(easeIn(12f, 2f, 1f - t), easeOut(2f, 12f, t), 1e-4f);
            Assert.Equal(easeInOut(12f, 2f, 1f - t), easeInOut(2f, 12f, t), 1e-4f);
        }
    }

    /// <summary>
    /// The underscored form takes the time first and does not clamp: 10 × 1.5 = 15. The quadratic
    /// gives 10 × 2² = 40.
    /// </summary>
    [Fact]
    public void Only_the_linear_family_stops_at_its_ends() =>
        Assert.Equal((10f, 15f, 40f), (Linear.EaseIn(0f, 10f, 1.5f), Linear._EaseIn(1.5f, 0f, 10f, 1f), Quadratic.EaseIn(0f, 10f, 2f)));

    [Fact]
    public void Special_cases_are_met_within_a_tolerance()
    {
        Assert.Equal((3f, 7f), (Exponential.EaseIn(3f, 7f, 0.00005f), Exponential.EaseOut(3f, 7f, 0.99995f)));
        // Just outside the tolerance the formula applies again: 2^(10 × (0.0002 - 1)) is about
        // 0.000978, not 0.
        Assert.Equal(0.000978f, Exponential.EaseIn(0f, 1f, 0.0002f), 1e-6f);
        Assert.Equal(Back.EaseIn(0f, 1f, 0.5f), Back.EaseIn(0f, 1f, 0.5f, 0.00005f));
    }

    [Fact]
    public void An_elastic_amplitude_is_in_units_for_numbers_and_in_whole_ways_for_vectors()
    {
        Assert.Equal(Elastic.EaseOut(0f, 10f, 0.2f), Elastic.EaseOut(0f, 10f, 0.2f, 2f, 0f));
        // For numbers, 2 units are less than the way of 10 and change nothing. Here 2 means twice
        // the way, 20, and gives 10 + 20 × 0.25 × -0.5 = 7.5.
        Assert.Equal(7.5f, Elastic.EaseOut(Vector3.Zero, new(10f), 0.2f, 2f, 0f).X, 1e-3f);
    }
}
