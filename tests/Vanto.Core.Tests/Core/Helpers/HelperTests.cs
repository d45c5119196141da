/*
 * Checks the small helpers for dates, angles, curves, file names and component searches. Nearly
 * all are plain calls compared with fixed results; only the search test builds a scene tree. Its
 * Taker component records what is assigned to it, which shows the objects an assignment reached.
 */
using VantoCore.Assignables;
using VantoUtils;

namespace Tests.Core;

public sealed class HelperTests : GameTest
{
    private static readonly DateTime s_Morning = new(2024, 3, 5, 7, 8, 9, DateTimeKind.Local);

    [Fact]
    public void A_clock_value_goes_through_texts_and_epoch_times_unshifted()
    {
        // The 45 milliseconds tell the two text forms apart: the plain one drops them, the ISO one
        // keeps them. The local hour 7 is written with a Z and read back as 7, with no time zone
        // shift.
        var precise = s_Morning.AddMilliseconds(45);

        Assert.Equal("2024-03-05 07:08:09Z", DateTimeUtil.ToString(precise));
        Assert.Equal("2024-03-05T07:08:09.045Z", DateTimeUtil.ToIso8601String(precise));
        Assert.Equal(s_Morning, DateTimeUtil.ToDateTime("2024-03-05 07:08:09Z"));
        Assert.Equal(precise, DateTimeUtil.Iso8601StringToDateTime("2024-03-05T07:08:09.045Z"));
        // The added 0.4 is a fraction of a millisecond and must be gone from the result.
        Assert.Equal(precise, DateTimeUtil.ToUtcDateTime(DateTimeUtil.ToUtcMillisecondsSinceEpoch(precise) + 0.4));
        // A date with slashes is read month first, so this is 5 March. Text that is no date gives
        // DateTime.MinValue instead of an exception.
        Assert.Equal((s_Morning.Date, DateTime.MinValue), (DateTimeUtil.ToDateTime("03/05/2024"), DateTimeUtil.ToDateTime("soon")));
    }

    /// <summary>
    /// The language code is matched with its case, so "DE" falls back to English. The flag
    /// capitalises the month, which Russian writes in lower case.
    /// </summary>
    [Theory]
    [InlineData("de", false, "März")]
    [InlineData("DE", false, "March")]
    [InlineData("fr", false, "mars")]
    [InlineData("ru", true, "Март")]
    public void A_date_is_written_in_the_language_that_is_named_exactly(string language, bool capital, string month) =>
        Assert.Equal(month, DateTimeUtil.ToLocalizedString(s_Morning, language, "MMMM", capital));

    /// <summary>
    /// WrappedAngle keeps to above -180 up to 180, PositiveAngle to above 0 up to 360. That is why
    /// -180 becomes 180, and 720 becomes 0 in one and 360 in the other.
    /// </summary>
    [Theory]
    [InlineData(-180f, 180f, 180f)]
    [InlineData(540f, 180f, 180f)]
    [InlineData(-190f, 170f, 170f)]
    [InlineData(-90f, -90f, 270f)]
    [InlineData(720f, 0f, 360f)]
    public void Angles_wrap_with_the_upper_end_included(float degrees, float wrapped, float positive) =>
        Assert.Equal((wrapped, positive), (MathUtil.WrappedAngle(degrees), MathUtil.PositiveAngle(degrees)));

    [Theory]
    [InlineData(0f, 2f, 90f)]
    [InlineData(1f, -1f, -45f)]
    [InlineData(-1f, 0f, 0f)]
    public void The_signed_angle_is_counter_clockwise_and_zero_for_opposites(float x, float y, float degrees) =>
        Assert.Equal(degrees, MathUtil.SignedAngle(Vector3.UnitX, new(x, y, 0f)), 0.001f);

    [Fact]
    public void A_tangent_is_the_slope_of_its_curve_and_spherical_coordinates_lead_back_to_their_point()
    {
        Vector3 a = new(1f, 0f, 2f), b = new(0f, 3f, 1f), c = new(-4f, 2f, -1f), d = new(5f, 5f, 0f);

        // A central difference around 0.3: the curve's change from 0.29 to 0.31 divided by that
        // width approximates the tangent, hence the loose tolerance of 0.01.
        var slope = (MathUtil.Bezier(a, b, c, d, 0.31f) - MathUtil.Bezier(a, b, c, d, 0.29f)) / 0.02f;

        Assert.InRange(Vector3.Distance(slope, MathUtil.BezierTangent(a, b, c, d, 0.3f)), 0f, 0.01f);
        Assert.InRange(Vector3.Distance(c, MathUtil.SphericalToCartesian(MathUtil.CartesianToSpherical(c))), 0f, 0.0001f);
    }

    /// <summary>
    /// Runs of spaces become one underscore, a curly apostrophe a straight one, and other signs
    /// vanish. A limit of 6 cuts to "Ann's_", whose trailing underscore goes as well.
    /// </summary>
    [Theory]
    [InlineData("  Ann’s   new, hat!  ", 64, "Ann's_new_hat")]
    [InlineData("Ann’s new hat", 6, "Ann's")]
    [InlineData("../..\\c:Zoë\t*", 64, "cZo")]
    public void Free_text_becomes_a_safe_name(string text, int length, string name) =>
        Assert.Equal(name, RuntimeAssetPathUtil.GetValidNameFromText(text, length));

    [Fact]
    public void A_search_by_breadth_finds_the_nearest_and_passes_over_inactive_branches()
    {
        var root = new SceneObject("Root").Add<DepthGroup>();
        // Branch is made before Near, so a depth-first search meets Deep first although Near is
        // one level higher.
        var deep = new SceneObject("Deep", new SceneObject("Branch", root.Transform).Transform).Add<Taker>();
        var near = new SceneObject("Near", root.Transform).Add<Taker>();
        Assert.Same(deep, root.GetComponentInChildren<Taker>(false));
        Assert.Same(near, root.GetComponentInChildren<Taker>(false, breadthFirst: true));

        near.Object.SetActive(false);
        AssignableUtil.AssignInChildren("face", root, includeInactive: false);

        Assert.Same(deep, root.GetComponentInChildren<Taker>(false, breadthFirst: true));
        Assert.Same(near, root.GetComponentInChildren<Taker>(true, breadthFirst: true));
        Assert.Equal(("face", null), (deep.Value, near.Value));
    }

    private sealed class Taker : Component, IAssignable<string>
    {
        public string? Value { get; private set; }

        public void Assign(string value) => Value = value;
    }
}
