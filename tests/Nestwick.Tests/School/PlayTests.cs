/*
 * Plays with the whole school by finger: picking between overlapping toys, swiping to the ends,
 * filling the free places, and listening to the tune. FreePlaces searches the scene anew on each
 * read, so a test reads it once and then walks through the result while pieces come and go.
 * FingerRoom is the common measure of whether a toy can still be reached, and it needs the toy in
 * view, hence the calls to LookAt.
 */
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

public sealed class PlayTests : SchoolTest
{
    /// <summary>The empty places of the school itself, not those of its pieces.</summary>
    private List<Socket> FreePlaces =>
    [
        .. Root.GetAllInChildren<SocketProximityPoint>().Select(point => point.Socket).OfType<Socket>()
            .Where(socket => socket.IsEmpty && socket.GetInParents<Piece>() is null),
    ];

    [Fact]
    public void Of_two_toys_the_front_one_is_picked_up_and_the_view_stays_put()
    {
        var (behind, inFront) = (PutOnFloor("BlockA", 1f), PutOnFloor("BlockB", 1.2f));
        var before = behind.Transform.XY;

        // The finger lands at 1.1, halfway between the blocks at 1 and 1.2, so it touches both.
        Host.Press(PixelOf(before + new Vector2(0.1f, 0f))).DragTo(new(500f, 400f), 20).Hold(10);

        Assert.True(GrabbableUtil.IsGrabbed(inFront));
        Assert.Equal(before, behind.Transform.XY);
        Assert.Equal(0f, ViewX, 0.001f);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(-1f)]
    public void Swiping_reaches_the_end_and_a_toy_thrown_at_it_stays_within_reach(float side)
    {
        LookAt(60f);
        for (var swipe = 0; swipe < 10; swipe++)
        {
            // For side 1 the finger runs from x 1040 to 240, which pulls the view to the right.
            // Ten such swipes are meant to overshoot, so that the margin has to stop them.
            Host.Press(new Vector2(640f + side * 400f, 8f)).DragTo(new(640f - side * 400f, 8f), 12).Release();
            Host.Step(20);
        }

        Host.Step(120);
        Assert.Equal(side > 0f ? Bounds.m_MarginRight : Bounds.m_MarginLeft, ViewX, 0.02f);

        var ball = PutOnFloor("BallTennis", 2f * side);
        // Covering the way to x 1270 or 10 in only 3 frames makes the release a throw.
        Grab(ball).DragTo(new(640f + side * 630f, 500f), 3).Release();
        Host.Step(300);
        LookAt(ball);

        Assert.True(FloorableUtil.IsFloored(ball));
        Assert.NotEmpty(FingerRoom(ball));
    }

    [Fact]
    public void Every_free_place_takes_what_is_put_there_and_keeps_it_within_reach()
    {
        var free = FreePlaces.FindAll(socket => socket.Object.Name is not ("Mouth" or "Bedside"));

        // Assert.All passes on an empty list, so the list has to be shown to hold something.
        Assert.NotEmpty(free);
        Assert.All(free, place =>
        {
            LookAt(place);
            var toy = PutOnFloor(place.Object.Name switch { "Hook" => "BackpackPurple", "Canvas" => "CanvasSun", _ => "BlockA" }, 0f);
            // A hook gets its toy 1.6 below its position. For the others the double minus lifts it
            // by 0.1, so it is let go just above the place.
            Carry(toy, place.Position - new Vector2(0f, place.Object.Name == "Hook" ? 1.6f : -0.1f));

            Assert.True(place.Contains(toy), $"Nothing stays at {place.Position.X + ViewX}, {place.Position.Y}.");
            Assert.True(FingerRoom(toy).Count >= 20, $"A toy is hidden at {place.Position.X + ViewX}, {place.Position.Y}.");
            // Stashing empties the place and puts the toy back in stock, ready for the next round.
            PieceUtil.Stash(toy);
        });
    }

    [Theory]
    [InlineData("BlockA", "Pumbo")]
    [InlineData("Teb", "Grobbo")]
    public void Nothing_that_is_let_go_before_somebody_ends_up_behind(string kind, string name)
    {
        var (piece, somebody) = (kind == "Teb" ? Find(kind) : PutOnFloor(kind, 0f), Find(name));

        // What is let go above a head may well go into a bin.
        Assert.All(FreePlaces.Where(place => place.Object.Name is not ("Mouth" or "Opening")), place =>
        {
            LookAt(place);
            StandOnFloor(somebody, place.Position.X);
            StandOnFloor(piece, place.Position.X - 4f);
            Host.Step(30);

            Carry(piece, place.Position);
            Host.Step(60);

            // The piece need not stay where it was let go. It only has to offer some spot that a
            // finger can touch.
            Assert.NotEmpty(FingerRoom(piece));
        });
    }

    [Fact]
    public void The_tune_is_heard_from_end_to_end()
    {
        foreach (var x in new[] { Bounds.m_MarginLeft, 50f, Bounds.m_MarginRight })
        {
            LookAt(x);
            Host.Step(90);
            // The recorder starts after 90 frames at the new place, so what sounded at the last
            // one does not count.
            using var heard = new SoundRecorder();
            Host.Step(60);
            Assert.True(heard.Peak > 0.02f);
        }
    }
}
