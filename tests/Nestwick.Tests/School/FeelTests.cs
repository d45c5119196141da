/*
 * Pins down how handling pieces feels: how near a block must be to snap, how fast is a throw, how
 * far things lean and squash, and when the view moves. The tests put pieces on the floor, move
 * them with scripted fingers or Carry, step the host and compare positions, angles and scales with
 * ranges. Distances are in scene units of 72 pixels, and times are counted in frames. The last
 * test borrows BusySchool to measure memory under load.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Tests.School;

public sealed class FeelTests : SchoolTest
{
    /// <summary>
    /// The order is that of the tower from the bottom up. The test with five fingers takes the
    /// first five.
    /// </summary>
    private static readonly string[] s_Blocks =
        ["BlockA", "BlockB", "BlockC", "Block1", "Block2", "Block3", "BlockStar", "BlockHeart", "BlockMoon", "BlockOne"];

    [Theory]
    [InlineData(0f, 0.9f, 0f, true)]
    [InlineData(0f, 1.4f, 0f, false)]
    [InlineData(0.5f, -0.8f, 0f, true)]
    [InlineData(0f, 0f, 0.1f, true)]
    [InlineData(0f, 0f, 0.3f, false)]
    public void A_block_let_go_near_another_goes_on_top_unless_it_is_thrown(float x, float y, float speed, bool isOnTop)
    {
        LookAt(MiddleOf("lawn"));
        var (lower, upper) = (PutOnFloor("BlockA", 1f), PutOnFloor("BlockB", 3f));
        var finger = Grab(upper);
        var goal = PixelOf(lower.Socket!.Position + new Vector2(x, y + 0.61f));

        // The last stretch takes ten frames and ends in the release, so the finger lets go at full
        // speed. A speed of 0.1 covers 72 pixels, or 7.2 a frame, and 0.3 covers 21.6 a frame. At
        // 0 the finger just rests on the goal.
        finger.DragTo(goal - new Vector2(speed * 72f * 10f, 0f), 20).Hold(10).DragTo(goal, 10).Release();
        Host.Step(90);

        Assert.Equal(isOnTop, lower.Socket.Contains(upper));
    }

    [Theory]
    [InlineData("classroom", 130f)]
    [InlineData("play-corner", 200f)]
    public void The_place_on_a_rug_does_not_take_a_block_off_the_tower_that_is_built_before_it(string room, float x)
    {
        LookAt(MiddleOf(room) + x / 72f);
        var (lower, upper) = (PutOnFloor("BlockA", 0f), PutOnFloor("BlockB", 2f));

        foreach (var miss in new[] { -0.2f, 0.3f })
        {
            // The block is taken away before each try, or the second would begin with it already
            // on the tower and prove nothing.
            Carry(upper, new(2f, 3f));
            Host.Step(60);
            Carry(upper, lower.Socket!.Position + new Vector2(0f, miss));
            Assert.True(lower.Socket.Contains(upper), $"Let go {miss} above the top.");
        }
    }

    [Fact]
    public void A_snap_ends_in_a_squash_that_shows()
    {
        LookAt(MiddleOf("lawn"));
        var (lower, upper) = (PutOnFloor("BlockA", 1f), PutOnFloor("BlockB", -1.5f));
        var body = upper.Transform.Find("Body")!;

        Carry(upper, lower.Socket!.Position + new Vector2(0.2f, 0.4f));
        Host.Step(3);

        Assert.True(lower.Socket.Contains(upper));
        // Three frames after the release the body must be visibly flattened, to between 70 and 90
        // percent of its height.
        Assert.InRange(body.LocalScale.Y, 0.7f, 0.9f);
    }

    [Theory]
    [InlineData(0.4f, true)]
    [InlineData(0.9f, false)]
    public void A_hand_takes_only_what_touches_it(float distance, bool isTaken)
    {
        LookAt(MiddleOf("lawn"));
        var (quib, block) = (Find("Quib"), PutOnFloor("BlockA", 2.5f));
        StandOnFloor(quib, -1f);
        Host.Step(90);
        var hand = quib.Object.GetAllInChildren<Nestwick.HandMark>().MaxBy(mark => mark.Transform.XY.X)!.Get<Socket>()!;
        // The way from the block's foot to its grip. Taking it off the goal brings the grip, not
        // the foot, to the given distance from the hand.
        var grip = block.GetInChildren<Nestwick.GripAnchor>()!.Transform.XY - block.Floorable!.FootAnchor!.Transform.XY;

        Carry(block, hand.Position - grip + new Vector2(distance, 0f));

        Assert.Equal(isTaken, hand.Contains(block));
    }

    [Fact]
    public void The_view_stands_still_under_a_thing_held_short_of_its_edge_and_sticks_to_a_finger_on_the_wall()
    {
        LookAt(MiddleOf("lawn"));
        var before = ViewX;
        // At x = 1140 the finger is still short of the zone that pulls the view, so 60 frames of
        // holding must not move it.
        Grab(PutOnFloor("BlockA", 0f)).DragTo(new(1140f, 400f), 20).Hold(60).Release();
        Host.Step(90);
        Assert.Equal(before, ViewX, 0.01f);

        Host.Press(new Vector2(700f, 12f)).Hold(1).DragTo(new(400f, 12f), 10);
        // The finger travels 300 pixels to the left, and the view must go nearly as far to the
        // right. The range allows it to lag by 40 pixels.
        Assert.InRange((ViewX - before) * 72f, 260f, 301f);
    }

    [Theory]
    [InlineData(1250f)]
    [InlineData(30f)]
    public void What_a_still_finger_lets_go_at_the_edge_falls_down_in_view_though_the_view_moves(float edge)
    {
        LookAt(MiddleOf("lawn"));
        // With the acceptors off no place can catch the toy, so it has to fall. The long hold
        // before the release leaves it no speed of its own from the finger.
        Root.GetAllInChildren<SnappingPieceAcceptor>().ForEach(acceptor => acceptor.Enabled = false);
        var toy = PutOnFloor("ToyLion", 0f);

        Grab(toy).DragTo(new(edge, 500f), 20).Hold(60).Release();
        Host.Step(180);

        Assert.InRange(PixelOf(toy.Transform.XY).X, 0f, Display.Width);
    }

    [Fact]
    public void A_toy_leans_as_it_is_carried_squashes_as_it_lands_and_then_is_quite_still()
    {
        Root.GetAllInChildren<SnappingPieceAcceptor>().ForEach(acceptor => acceptor.Enabled = false);
        var duck = PutOnFloor("ToyFrog", -4f);
        var body = duck.Transform.Find("Body")!;

        // The hold lets the swaying from the first drag die down, so the lean that is measured
        // comes from the last 100 pixels in seven frames.
        var finger = Grab(duck).DragTo(new(350f, 400f), 20).Hold(60).DragTo(new(450f, 400f), 7);
        Assert.InRange(body.Angle, 5f, 30f);

        finger.Hold(60).Release();
        Host.StepUntil(() => duck.Floorable!.CurrentFloor is not null);
        Host.Step(3);
        Assert.InRange(body.LocalScale.Y, 0.65f, 0.9f);

        Host.Step(240);
        // Compared without tolerance: a sway that only fades towards zero and never ends would
        // fail here.
        Assert.Equal((0f, Vector3.One), (body.LocalAngle, body.LocalScale));
    }

    [Fact]
    public void A_tower_of_ten_teeters_when_shaken_and_once_put_down_stands_straight_as_high_as_the_view()
    {
        var tower = s_Blocks.Select(kind => PutOnFloor(kind, -3f)).ToList();
        foreach (var (lower, upper) in tower.Zip(tower.Skip(1))) lower.Socket!.Attach(upper);
        Host.Step(120);
        var (finger, lean) = (Grab(tower[0]), 0f);

        // Faster and faster, so that it meets the tower's own rhythm on the way.
        for (var frame = 0; frame < 300; frame++)
        {
            // The swing speeds up from 0.05 to about 0.35 radians a frame over the 300 frames. The
            // top block's greatest tilt on either side is kept as the lean.
            finger.MoveTo(new(640f + 250f * MathF.Sin(frame * (0.05f + frame * 0.0005f)), 150f)).Hold(1);
            lean = MathF.Max(lean, MathF.Abs(tower[^1].Transform.Angle));
        }

        finger.DragTo(new(300f, 0f), 10).Release();
        Host.Step(240);

        Assert.InRange(lean, 8f, 35f);
        // Seven or eight blocks must still stand on the lowest. The eighth is therefore there, and
        // it has to be 7 × 88 / 72, about 8.56 units, straight above the first.
        Assert.InRange(tower[0].Socket!.NestedChildCount, 7, 8);
        Assert.Equal(0f, Vector2.Distance(tower[7].Transform.XY, tower[0].Transform.XY + new Vector2(0f, 7 * 88f / 72f)), 0.005f);
        Assert.True(tower[9].Transform.XY.Y < 3f, "What stood above the view has come down.");
    }

    [Fact]
    public void Five_fingers_each_keep_their_toy_while_one_of_them_pulls_the_view_along()
    {
        var toys = s_Blocks[..5].Select((kind, i) => PutOnFloor(kind, -4f + 2f * i)).ToList();
        var fingers = toys.ConvertAll(Grab);
        foreach (var finger in fingers) finger.DragTo(finger.Position with { Y = 400f }, 10);

        fingers[4].DragTo(new(1250f, 400f), 20).Hold(120);

        // The view has to have moved far, or the four fingers that stayed where they were would
        // prove nothing. Their toys must follow them across the scene to within 25 pixels.
        Assert.InRange(ViewX, 10f, 30f);
        foreach (var (toy, finger) in toys.Zip(fingers))
            Assert.InRange(Vector2.Distance(PixelOf(toy.Transform.XY), finger.Position), 0f, 25f);
    }

    [Fact]
    public void A_frame_with_held_and_flying_pieces_and_a_panning_view_allocates_nothing()
    {
        var school = new BusySchool(Host, pieces: 300);
        // These frames run outside the measurement, so that what is allocated only at the start is
        // not counted.
        for (var frame = 0; frame < 300; frame++) school.PlayAndPan();

        var bytes = AllocatedBy(() =>
        {
            for (var frame = 0; frame < 120; frame++) school.PlayAndPan();
        });

        Assert.Equal(0, bytes);
        // Five held and fifteen flying pieces show that the load was still there at the end, and
        // that the zero was not measured in an idle school.
        Assert.Equal(5, Pieces.Count(piece => piece.Grabbable!.IsGrabbed));
        Assert.Equal(15, Root.GetInChildren<DroppedPieceDriver>()!.Socket!.Count);
    }
}
