/*
 * Checks how a scene opens: the controller has the mapped pieces of its stagings attached to their
 * sockets, presents one staging and lets the view glide to it. Staging and Map build these below
 * the controller that the constructor makes, each staging with its own attacher. Pieces are
 * attached and the glide begins in the first step of the host, so mappings, listeners and switches
 * have to be in place before it. Later steps let the view coast and the pieces fall, and fingers
 * test what stops the glide.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Tests.Stagings;

public sealed class StagingTests : ToyBoxTest
{
    private readonly StagingController m_Controller;

    public StagingTests()
    {
        Stock.In(Box, (9, "a b c"));
        // The glide starts 5 units to the left of the staging, so a staging at 10 is first seen
        // from 5.
        m_Controller = Make.Place("stagings", default, Box.Content.Transform)
            .Author<StagingController>(it => (it.m_PanController, it.m_PanDistance, it.m_PanForce) = (Box.Pan, 5f, 0.003f));
    }

    [Fact]
    public void The_pieces_of_all_stagings_are_set_up_once_each_in_the_way_of_its_socket()
    {
        var (shelf, first, second) = (Box.Shelf(3f, 1f), Staging(0f), Staging(0f));
        // Mapping several kinds to one shelf stacks them in this order. The kind that is missing
        // from the stock leaves no gap and gives one warning.
        foreach (var kind in "a b missing c".Split()) Map(first, kind, shelf);
        Map(second, "a", Box.Ground, new(-3f, 2f));
        Map(second, "b", null, new(-6f, 2f));
        m_Controller.DisablePanning();

        Host.Step();
        Assert.Equal(("a b c", "a", "b"), (shelf.Kinds(), Box.Ground.Kinds(), Box.Air.Kinds()));
        // Pieces are one unit apart and the lowest stands half a unit above the shelf, so the
        // third is at 1 + 0.5 + 2 = 3.5.
        Assert.Equal(new(3f, 3.5f), StackUtil.GetTopPiece((IPiece)shelf.Contents[0])!.Moveable!.Position);
        // The piece was mapped at a height of 2 but to the ground, so it keeps its x and stands on
        // the floor at once.
        Assert.Equal(new(-3f, ToyBox.FloorY + 0.5f), Box.Ground.Contents[0].Moveable!.Position);

        Host.Step(100);
        // Three pieces on the shelf and two on the ground make five. The second on the ground is
        // the one that was mapped to no socket and has since fallen out of the air.
        Assert.Equal((5, 2, 0f), (PieceManager.Instance!.ActivePieces.Count, Box.Ground.Count, Box.ViewX));
        Assert.StartsWith("Could not attach mapped piece missing", Assert.Single(TakeWarnings()));
    }

    [Fact]
    public void A_piece_that_no_socket_takes_stands_at_its_place_outside_the_pool()
    {
        // The air otherwise takes pieces that are mapped to no socket. With its acceptor off, they
        // must still be active at their places, without an attach event.
        Box.Air.Object.Get<DroppedPieceAcceptor>()!.Enabled = false;
        var staging = Staging(0f);
        Map(staging, "a", null, new(1f, 2f));
        Map(staging, "a", null, new(4f, 2f));
        staging.Attacher!.OnWillAttach += (_, _) => Assert.Fail("Nothing is attached.");

        Host.Step();

        // Sorted by x, so that the check does not depend on the order of the active pieces.
        var bodies = PieceManager.Instance!.ActivePieces.Select(piece => piece.Moveable!).OrderBy(body => body.Position.X);
        Assert.Equal([(new Vector2(1f, 2f), true), (new(4f, 2f), true)], bodies.Select(body => (body.Position, body.IsActiveAndEnabled)));
    }

    [Fact]
    public void A_host_is_asked_for_each_piece_before_the_inventory()
    {
        var (shelf, staging, own) = (Box.Shelf(0f, 0f), Staging(0f), Box.Toy(5f));
        own.SKU = "own";
        // Returning null hands the question on to the inventory, which then supplies b.
        PieceAttacherUtil.OverrideGetPiece += kind => kind == "a" ? own : null;
        Map(staging, "a", shelf);
        Map(staging, "b", shelf);

        Host.Step();

        Assert.Equal("own b", shelf.Kinds());
    }

    [Fact]
    public void A_host_that_restores_the_scene_keeps_pieces_and_view_as_they_are()
    {
        Map(Staging(10f), "a", Box.Ground);
        m_Controller.DidAttachStagedPieces += _ => Assert.Fail("Nothing is attached.");
        // Both switches must be set before the first step, in which the opening would attach the
        // piece and move the view.
        m_Controller.DisablePieceAttaching();
        m_Controller.DisablePanning();

        Host.Step(3);

        Assert.Equal((0, 0f), (Box.Ground.Count, Box.ViewX));
    }

    [Fact]
    public void An_opening_that_fails_half_way_is_not_begun_again()
    {
        var staging = Staging(10f);
        Map(staging, "a", Box.Ground);
        // Throws after the piece is already in its socket. Each of the two failures may be logged
        // once only, the piece may not be attached again in the next steps, and the glide must
        // still arrive.
        staging.Attacher!.OnDidAttach += (_, _) => throw new InvalidOperationException("while attaching");
        m_Controller.DidPresentStaging += _ => throw new InvalidOperationException("while presenting");

        Host.Step(200);

        Assert.Equal((2, 1), (TakeErrors().Count, Box.Ground.Count));
        Assert.Equal(10f, Box.ViewX, 0.01f);
    }

    [Fact]
    public void The_view_glides_from_the_left_and_comes_to_rest_on_the_staging()
    {
        Staging(10f);

        Host.Step();
        Assert.Equal(5f, Box.ViewX, 0.02f);
        for (var (frame, last) = (0, Box.ViewX); frame < 200; frame++, last = Box.ViewX)
        {
            Host.Step();
            // No step may go backwards or jump, which also rules out overshooting the staging and
            // swinging back.
            Assert.InRange(Box.ViewX - last, 0f, 0.15f);
        }

        Assert.Equal(10f, Box.ViewX, 0.01f);
    }

    [Fact]
    public void A_staging_with_a_height_is_reached_on_both_axes()
    {
        m_Controller.Object.Author<TiltStagingController>(it => it.m_PanController = Box.Pan);
        m_Controller.m_PanDistance = 0f;
        Staging(10f).Object.Author<TiltStaging>(it => it.m_ProjectorPosition = 3f);

        Host.Step();
        // After one step the height is still near 1 and not yet 3, so this axis glides too.
        Assert.Equal(1f, Box.Projector.ParallaxPosition.Y, 0.05f);
        Host.Step(200);

        Assert.Equal(0f, Vector2.Distance(new(10f, 3f), Box.Projector.ParallaxPosition), 0.01f);
    }

    [Theory]
    [InlineData("finger")]
    [InlineData("cancel")]
    [InlineData("full damping")]
    public void A_glide_that_is_stopped_or_cannot_coast_leaves_the_view_where_it_is(string reason)
    {
        Staging(10f);
        // Set before the first step. With full damping no speed is left to coast on, so the view
        // stays near where the glide starts.
        if (reason == "full damping") Box.Pan.Damper!.m_Damping = 1f;
        Host.Step(10);

        if (reason == "finger") Host.Press(Box.Pixel(0f, 3f)).Hold(60).Release();
        if (reason == "cancel") m_Controller.CancelPan();
        Host.Step(200);

        // The glide starts at 5 and had 10 steps to run. Even 200 steps later the view must be
        // nowhere near 10.
        Assert.InRange(Box.ViewX, 5f, 6f);
    }

    /// <summary>
    /// Only a tap on the bell after 60 steps keeps the view. A tap on nothing does not count, and
    /// after 10 steps it is too early even on the bell, also if the finger stays for 30 steps more.
    /// </summary>
    [Theory]
    [InlineData(60, 1, false, false)]
    [InlineData(60, 1, true, true)]
    [InlineData(10, 1, false, false)]
    [InlineData(10, 1, true, false)]
    [InlineData(10, 30, true, false)]
    public void A_mere_tap_keeps_the_view_from_the_staging_only_if_something_answers_it_and_the_child_has_seen_that(
        int frames, int held, bool isOnBell, bool isKept)
    {
        Staging(10f);
        Host.Step(frames);
        var bell = Make.Place("bell", new(0f, 3f));
        bell.Author<BoxShape>(box => box.Size = Vector2.One);
        // Without a sensor the bell is a mere shape that answers no touch.
        if (isOnBell) bell.Author<PassiveTouchSensor>();

        Host.Press(Box.Pixel(0f, 3f)).Hold(held).Release();
        // Taken right after the release, since a view that is kept must stay at just this place.
        var tappedAt = Box.ViewX;
        Host.Step(200);

        Assert.Equal(isKept ? tappedAt : 10f, Box.ViewX, 0.01f);
    }

    [Fact]
    public void The_room_stands_still_under_the_first_grab_until_the_toy_is_carried_to_the_edge()
    {
        Staging(10f);
        Host.Step(10);
        var toy = Box.Toy(0f);
        Host.Step();

        var (finger, grabbedAt) = (Press(toy), Box.ViewX);
        finger.Hold(60);
        // Compared without tolerance, because even a slow remainder of the glide would move the
        // room under the held toy.
        Assert.Equal(grabbedAt, Box.ViewX);

        // Being near the edge moves the view again, so the grab has ended the glide but not locked
        // the view.
        finger.DragTo(Box.Pixel(8f, 0f), 10).Hold(60);
        Assert.True(Box.ViewX > grabbedAt + 2f, $"The view has only gone from {grabbedAt} to {Box.ViewX}.");
    }

    [Fact]
    public void Only_the_characters_of_the_presented_staging_make_a_face_after_their_delay()
    {
        Dictionary<Staging, Face> faces = [];
        foreach (var staging in new[] { Staging(-10f), Staging(10f) })
        {
            Map(staging, "a", Box.Ground).Object.Author<StagedPieceFaceReactor>(reactor => reactor.m_Delay = 0.5f);
            Map(staging, "b", Box.Ground);
            // The event comes for both pieces of a staging, and TryAdd keeps the first, which is
            // the one with the reactor because it was mapped first.
            staging.Attacher!.OnDidAttach += (_, piece) => faces.TryAdd(staging, piece.Moveable!.Object.Add<Face>());
        }

        List<Staging> presented = [];
        m_Controller.DidPresentStaging += presented.Add;

        Assert.InRange(Host.StepUntil(() => faces.Values.Any(face => face.WasMade)), 30, 32);
        // Gives the character of the other staging time to make a face by mistake.
        Host.Step(10);

        Assert.Equal(presented, faces.Keys.Where(staging => faces[staging].WasMade));
        // Twenty draws have to bring up both stagings at least once.
        Assert.Equal(2, Enumerable.Range(0, 20).Select(_ => m_Controller.RandomStaging).Distinct().Count());
    }

    /// <summary>
    /// The place of the mapping is the place of the piece, and a null socket leaves it to the scene
    /// to find one. The mapping is returned so that a test can add a reactor to its object.
    /// </summary>
    private static PieceSocketMapping Map(Staging staging, string kind, Socket? socket, Vector2 position = default) =>
        Make.Place(kind, position, staging.Transform).Author<PieceSocketMapping>(it => (it.m_SKU, it.m_Socket) = (kind, socket));

    /// <summary>
    /// The attacher shares the object of the staging, and tests reach it through the staging to
    /// hook its events.
    /// </summary>
    private Staging Staging(float viewX)
    {
        var place = Make.Place("staging", default, m_Controller.Transform);
        place.Author<PieceAttacher>();
        return place.Author<Staging>(staging => staging.m_ProjectorPosition = viewX);
    }

    private sealed class Face : Component, IFaceReactionTrigger
    {
        public bool WasMade { get; private set; }

        /// <summary>
        /// The assignment also yields the true that is returned, so the reaction counts as made.
        /// </summary>
        public bool TriggerFaceReaction() => WasMade = true;
    }
}
