/*
 * Checks when a toy leaves the socket that holds it: by touch from a shelf, by a pull from a
 * DetachOnPluck holder, and by code through the hand. The touch helpers play the finger, while
 * SocketOf and the detach events tell where the toy went. A toy that is let go may be back in its
 * old socket at the end, so the tests also record events on the way.
 */
using VantoPlayset.Sockets;

namespace Tests.Detaching;

public sealed class DetachingTests : ToyBoxTest
{
    /// <summary>
    /// Either time or distance makes a touch more than a tap. With no pull, 15 frames are too few
    /// and 21 enough; a pull of 0.08 is too short, while 0.12 takes the toy after one frame.
    /// </summary>
    [Theory]
    [InlineData(0f, 15, false)]
    [InlineData(0.08f, 2, false)]
    [InlineData(0.12f, 1, true)]
    [InlineData(0f, 21, true)]
    public void A_toy_leaves_its_shelf_only_when_the_touch_is_more_than_a_tap(float pull, int frames, bool isTaken)
    {
        var shelf = Box.Shelf(0f, 0f);
        var toy = Box.Toy(default, shelf);
        var departures = 0;
        shelf.OnDidDetach += (_, _) => departures++;

        var finger = Press(toy).MoveTo(Box.Pixel(pull, 0.5f)).Hold(frames);
        Assert.Same(isTaken ? Box.Hand : shelf, SocketOf(toy));

        LetGo(finger);
        Host.Step(30);
        Assert.Same(shelf, SocketOf(toy));
        // The toy ends on the shelf in both cases, so only the count of departures shows whether
        // it had been away.
        Assert.Equal(isTaken ? 1 : 0, departures);
    }

    /// <summary>
    /// Distance is 1, so 0.9 fails and 1.1 plucks. With a direction, only the part along the line
    /// counts, either way: at 90 degrees a pull of 2 sideways fails and 2 downwards plucks. Turning
    /// the space by 90 lays that line level, and the sideways pull succeeds.
    /// </summary>
    [Theory]
    [InlineData(false, 0f, 0.9f, 0f, false)]
    [InlineData(false, 0f, 1.1f, 0f, true)]
    [InlineData(true, 0f, 2f, 0f, false)]
    [InlineData(true, 0f, 0f, -2f, true)]
    [InlineData(true, 90f, 2f, 0f, true)]
    public void A_pluck_takes_a_pull_that_is_long_enough_along_its_line(bool isDirectional, float turn, float x, float y, bool isPlucked)
    {
        var space = Make.Place("space").Transform;
        space.Angle = turn;
        var pluck = Box.Holder(0f, -0.5f).Author<DetachOnPluck>(p =>
            (p.Distance, p.IsDirectional, p.Direction, p.CoordinateSpace) = (1f, isDirectional, 90f, space));
        var toy = Box.Toy(default, pluck.Socket!);
        List<string> heard = [];
        pluck.OnGrab += (_, _) => heard.Add("grab");
        pluck.OnRelease += (_, _) => heard.Add("release");
        // The socket is read inside the handler, which proves that the toy is already in the hand
        // when OnDetach is raised.
        pluck.OnDetach += (_, _) => heard.Add($"plucked into {SocketOf(toy)!.Object}");

        LetGo(Carry(toy, x, y));

        Assert.Equal(["grab", isPlucked ? "plucked into hand" : "release"], heard);
    }

    [Fact]
    public void A_disabled_pluck_holds_on_and_forgets_a_toy_that_leaves_meanwhile()
    {
        var pluck = Box.Holder(0f, 0f).Author<DetachOnPluck>(p => p.Distance = 1f);
        var toy = Box.Toy(default, pluck.Socket!);
        pluck.Enabled = false;

        LetGo(Carry(toy, 3f, 0f));
        Assert.Same(pluck.Socket, SocketOf(toy));

        // The toy now sits in another holder, so a grab of it must no longer reach this pluck.
        pluck.OnGrab += (_, _) => Assert.Fail("The toy has left.");
        Box.Holder(3f, 0f).Get<Socket>()!.Attach(toy);
        LetGo(Carry(toy, -3f, 0f));
        AssertAt(3f, 0.5f, toy);
    }

    [Fact]
    public void A_toy_put_into_the_hand_by_code_is_sent_on_at_once() => Assert.Same(Box.Air, SocketOf(Box.Toy(default, Box.Hand)));

    [Fact]
    public void A_socket_that_is_handed_back_what_it_will_not_keep_leaves_it_free()
    {
        // Air is where the hand sends a toy that no finger holds. With DetachOnRelease on Air
        // itself, passing the toy on leads back to Air, so it must end in no socket, with one
        // warning.
        Box.Air.Object.Author<DetachOnRelease>();

        var toy = Box.Toy(default, Box.Air);

        Assert.Null(SocketOf(toy));
        Assert.True(Box.Air.IsEmpty);
        Assert.Single(TakeWarnings());
    }
}
