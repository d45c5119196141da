/*
 * Checks curves, gradients, rotations and colour parsing against values worked out by hand or by a
 * second route. No test needs a host or shares state.
 */
namespace Tests.Numbers;

public sealed class MathsTests
{
    /// <summary>
    /// The keys are passed out of order on purpose. Halfway from (0, 1) with an outgoing slope of 2
    /// to (1, 2) with slope 0, the cubic gives 1.5 from the values plus 0.125 times 2 from the
    /// slope, so 1.75.
    /// </summary>
    [Theory]
    [InlineData(-1f, 1f)]
    [InlineData(0.5f, 1.75f)]
    [InlineData(1f, 2f)]
    [InlineData(2.9f, 0.0145f)]
    [InlineData(9f, 0f)]
    public void A_curve_is_cubic_between_its_keys_and_level_outside(float time, float expected) =>
        Assert.Equal(expected, new KeyCurve(new(3f, 0f), new(0f, 1f, 0f, 2f), new(1f, 2f)).Evaluate(time), 1e-4f);

    [Fact]
    public void A_gradient_blends_colour_and_alpha_by_their_own_keys()
    {
        var gradient = new KeyGradient([new(0f, Rgba.Black), new(1f, Rgba.White)], [new(0.5f, Rgba.White), new(1f, Rgba.Clear)]);

        // Colour is three quarters from black to white, while alpha is halfway between its keys at
        // 0.5 and 1, so 0.5.
        Assert.Equal(new Rgba(0.75f, 0.75f, 0.75f, 0.5f), gradient.Evaluate(0.75f));
        Assert.Equal(Rgba.Black, gradient.Evaluate(-1f));
    }

    [Theory]
    [InlineData(0f, 0f, -170f)]
    [InlineData(30f, 0f, 45f)]
    [InlineData(-20f, 140f, 100f)]
    public void Euler_angles_turn_about_depth_first_and_can_be_read_back(float x, float y, float z)
    {
        var turn = Turns.FromEuler(new(x, y, z));
        // The innermost turn applies first: Z, then X, then Y.
        var stepByStep = Turns.About(Vector3.UnitY, y).Turn(Turns.About(Vector3.UnitX, x).Turn(Turns.AboutZ(z).Turn(Vector3.One)));

        Assert.Equal(0f, Vector3.Distance(stepByStep, turn.Turn(Vector3.One)), 1e-4f);
        Assert.Equal(0f, Vector3.Distance(new(x, y, z), turn.ToEuler()), 1e-2f);
    }

    /// <summary>
    /// Opposite directions leave the axis open; a half turn must come out about Z.
    /// </summary>
    [Fact]
    public void The_turn_between_opposite_directions_stays_in_the_plane_of_play() =>
        Assert.Equal(180f, MathF.Abs(Turns.Between(Vector3.UnitY, -Vector3.UnitY).ToEuler().Z), 1e-3f);

    [Theory]
    [InlineData("#fefefe", "FEFEFEFF")]
    [InlineData("#F0593B80", "F0593B80")]
    [InlineData("#fff", null)]
    [InlineData("fefefe1", null)]
    [InlineData("#fefefg", null)]
    public void Colours_are_read_from_hexadecimal_text(string text, string? expected) =>
        Assert.Equal(expected, Rgba.TryParse(text, out var color) ? color.ToHex() : null);
}
