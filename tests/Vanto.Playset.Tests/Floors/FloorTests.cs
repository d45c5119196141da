/*
 * Checks how toys land on, stand on and leave floors, and the sounds a Floorer makes for it.
 * Landing is judged by ApplyFloor from a toy's position and velocity, leaving by Move, and both
 * put a toy's centre at Standing above the floor. Tests that call these directly first place the
 * toy by hand; the others carry it with a finger and step the host.
 */
using VantoPlayset.Flooring;

namespace Tests.Floors;

public sealed class FloorTests : ToyBoxTest
{
    [Fact]
    public void A_slope_runs_between_its_outermost_points_and_turns_a_landing_along_itself()
    {
        var slope = Make.Place("slope");
        // Only the points with the least and the greatest x count, whatever their order, so the
        // floor runs from (0, 0) to (4, 4) and the peak at (2, 9) is ignored.
        Vector2[] points = [new(2f, 9f), new(4f, 4f), new(0f, 0f)];
        foreach (var point in points) Make.Body("point", slope.Transform).Position = point;
        var toy = Box.Toy(new(1f, 1f), Make.Socket("anywhere"));
        toy.Moveable!.Velocity = new(0f, -1f);

        toy.Floorable!.ApplyFloor(slope.Add<FloorSegment>());

        // At x = 1 the slope is 1 high, and the toy's centre rests 0.5 above it. Of the velocity
        // (0, -1), only the part along the slope is left, (-0.5, -0.5).
        AssertAt(1f, 1.5f, toy);
        Assert.True(toy.Moveable.Velocity.IsNear(new(-0.5f, -0.5f)));
    }

    [Fact]
    public void The_floor_stays_level_when_what_first_stood_on_it_is_gone()
    {
        var first = Box.Toy(default(Vector2), Box.Ground);
        first.Floorable!.SnapToFloor(Box.Floor);
        Box.Air.Attach(first);
        first.Object.SetActive(false);
        // Far off to the side and raised: if the floor still took its level from this toy, the
        // second one would come to rest at the wrong height.
        first.Moveable!.Position = new(60f, 5f);

        var second = Box.Toy(0f);
        Carry(second, 0f, 0f).Release();
        Host.Step(60);

        AssertAt(0f, Standing, second);
    }

    [Fact]
    public void A_floorer_sounds_each_landing_and_once_when_the_toy_has_left_again()
    {
        var floorer = Box.Hand.Get<Floorer>()!;
        var (thud, swish) = (Sound(), Sound());
        (floorer.m_AttachAudio, floorer.m_DetachAudio) = (thud.Object, swish.Object);

        var finger = Carry(Box.Toy(0f), 0f, 0f).DragTo(Box.Pixel(0f, -4.5f), 10).Hold(5);
        Assert.Equal((true, false), (thud.IsPlaying, swish.IsPlaying));

        finger.DragTo(Box.Pixel(0f, 0f), 10);
        Assert.True(swish.IsPlaying);

        // Silenced by hand, so that it could play again only if the departure were sounded a
        // second time.
        swish.Stop();
        finger.Hold(5);
        Assert.False(swish.IsPlaying);

        static SoundSource Sound() => Make.Place("sound").Author<SoundSource>(source => source.Clip = TestSounds.Level(600));
    }

    /// <summary>
    /// The step is judged from position minus velocity to position. From 20 above to 30 below
    /// lands, however fast. Rising, moving level, or starting at 0.5 below the floor does not, nor
    /// does a crossing at x = 41, past the floor's end.
    /// </summary>
    [Theory]
    [InlineData(0f, -30f, 0f, -50f, true)]
    [InlineData(0f, 0.5f, 0f, 1f, false)]
    [InlineData(0f, 0f, 1f, 0f, false)]
    [InlineData(0f, -1.5f, 0f, -1f, false)]
    [InlineData(41f, -0.5f, 0f, -1f, false)]
    public void A_toy_lands_only_if_its_last_step_went_down_through_the_floor(float x, float height, float vx, float vy, bool lands)
    {
        var toy = Box.Toy(new(x, Standing + height), Make.Socket("anywhere"));
        toy.Moveable!.Velocity = new(vx, vy);

        toy.Floorable!.ApplyFloor(Box.Floor);

        Assert.Equal(lands, FloorableUtil.IsFloored(toy));
    }

    /// <summary>
    /// A push down is absorbed, and so is a rise of 0.00004; a rise of 0.0001 ends the standing, as
    /// does x = 41.
    /// </summary>
    [Theory]
    [InlineData(1f, -2f, null)]
    [InlineData(0f, 0.00004f, null)]
    [InlineData(0f, 0.0001f, "risen")]
    [InlineData(41f, 0f, "past the end")]
    public void A_standing_toy_stays_on_the_floor_until_it_rises_or_passes_the_end(float x, float y, string? departure)
    {
        var toy = Box.Toy(0f);
        string? heard = null;
        // The point's Floor is null when the toy has run past the end, and set when it rose from
        // the floor.
        toy.Floorable!.OnDidLeaveFloor += (_, point) => heard = point.Floor is null ? "past the end" : "risen";

        toy.Moveable!.Move(new(x, y));

        Assert.Equal(departure, heard);
        Assert.Equal(departure is null, FloorableUtil.IsFloored(toy));
        AssertAt(x, Standing, toy);
    }
}
