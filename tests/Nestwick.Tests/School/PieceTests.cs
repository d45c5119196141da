/*
 * Checks single pieces: lifting, landing, tapping, wearing, carrying, stacking and picking by a
 * near touch. Most tests get a piece through Fetch or PutOnFloor, work it with a simulated finger,
 * and then look at its socket, its sounds or its grabbed state. Hush has to come before the action
 * whose sound is judged, since Heard lists whatever is still playing under the piece kit. Fetch
 * leaves the piece bare in the middle of the view, which the tests that touch it there depend on.
 */
using Nestwick;
using Nestwick.Studio;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

public sealed class PieceTests : SchoolTest
{
    [Fact]
    public void Every_kind_of_the_catalogue_can_be_lifted_and_lands_with_a_sound_and_its_shadow()
    {
        // The subclasses are found by reflection, so a new kind that is missing from
        // PieceKinds.All fails the comparison. Both key lists are sorted, which makes their order
        // irrelevant but still shows a duplicate.
        var catalogue = typeof(Apple).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(PieceSKU))).Select(PieceSKU.KeyOf);
        Assert.Equal(catalogue.Order(), PieceKinds.All.Select(kind => kind.Key).Order());
        Root.GetInChildren<SnappingPieceAcceptor>()!.Enabled = false;

        foreach (var kind in PieceKinds.All)
        {
            var piece = Fetch(kind.Name);
            // The shadow's renderer serves as the landing signal: it has to be off while the piece
            // is held and on again once it stands.
            var shadow = piece.Transform.Find("Foot/Shadow")!.Object.Get<MeshRenderer>()!;

            var finger = Host.Press(PixelOf(piece.Transform.XY));
            finger.Hold(1).DragTo(finger.Position + new Vector2(0f, 30f), 2).Hold(4);
            Assert.True(piece.Floorable!.CurrentFloor is null && !shadow.Enabled, $"{kind.Name} was not lifted.");
            // Silences the sounds of lifting, so that what is heard afterwards comes from the
            // landing.
            Hush();
            finger.Release();
            // Balls get 120 frames to come down, other kinds only 20.
            Host.StepUntil(() => shadow.Enabled, kind.Name.StartsWith("Ball") ? 120 : 20);

            // The sole is the lowest mesh corner in scene space. The shadow is left out, as it
            // would otherwise be compared with itself, and parts without a mesh add no corners.
            var sole = piece.Object.GetAllInChildren<MeshRenderer>().Where(part => part != shadow)
                .SelectMany(part => (part.Mesh?.Positions.ToArray() ?? []).Select(part.Transform.PointToScene)).Min(corner => corner.Y);
            Assert.True(MathF.Abs(sole - shadow.Transform.XY.Y) < 0.3f, $"{kind.Name} does not stand on its shadow.");
            Assert.True(Heard().Exists(sound => sound.Object.Name == $"{kind.Material}Drop"), $"{kind.Name} landed unheard.");
            // Moves the piece 50 units away so that the next kind finds the middle of the view
            // free.
            piece.Moveable!.Position += new Vector2(50f, 0f);
        }
    }

    [Theory]
    [InlineData("BlockA", "WoodPickUp")]
    [InlineData("Trumpet", "Trumpet")]
    public void Taps_sound_in_turns_and_leave_the_piece_where_it_is(string kind, string sound)
    {
        var piece = Fetch(kind);
        var (place, clips) = (piece.Transform.XY, new HashSet<string>());

        for (var tap = 0; tap < 3; tap++)
        {
            // Without this, the sound of the previous tap could still be playing and Assert.Single
            // would find two.
            Hush();
            Host.Press(PixelOf(place)).Hold(1).Release();
            Host.Step();
            var heard = Assert.Single(Heard());
            Assert.StartsWith(sound, heard.Clip!.Name);
            clips.Add(heard.Clip.Name);
        }

        // The set drops repeated names, so a count of 3 proves that three taps in a row used three
        // different clips.
        Assert.Equal(3, clips.Count);
        Assert.Equal(place, piece.Transform.XY);
    }

    [Theory]
    [InlineData("HatTop", "Top", true)]
    [InlineData("Teb", "Top", true)]
    [InlineData("Apple", "HandRight", true)]
    [InlineData("Teb", "HandRight", false)]
    public void Heads_carry_anybody_and_hands_only_things(string kind, string part, bool isTaken)
    {
        var socket = Fetch("Vessa").Object.GetAllInChildren<Socket>().First(socket => socket.Object.Name == part);
        var piece = Fetch(kind);

        // The piece is first placed with the anchor that the socket's snapper asks for, and only
        // then detached, so the socket is judged with the piece exactly in position.
        piece.Alignable!.AlignAnchorWithPoint(piece.Alignable.GetAnchor(socket.Get<SocketSnapper>()!.AnchorType), socket.Position);
        DetacherUtil.Detach(piece.Socketable!.Socket!, piece);

        Assert.Equal(isTaken, socket.Contains(piece));
    }

    [Fact]
    public void What_is_dropped_into_the_basket_stays_in_it_on_the_way()
    {
        LookAt(MiddleOf("lawn"));
        var (basket, apple) = (PutOnFloor("Basket", 0f), PutOnFloor("Apple", 3f));

        Carry(apple, basket.Transform.XY + new Vector2(0f, 0.5f));
        var finger = Grab(basket);
        finger.DragTo(finger.Position + new Vector2(-200f, -150f), 20).Release();
        Host.Step(60);

        Assert.True(basket.Socket!.Contains(apple));
    }

    [Theory]
    [InlineData("BlockA", "BlockB", "BlockC", "BlockOne", "BlockTwo", "BlockThree", "BlockMoon", "BlockSquare")]
    [InlineData("Ebbo", "Kestle", "Zorri")]
    public void What_is_put_on_too_high_a_tower_falls_instead_of_standing_above_the_view(params string[] tower)
    {
        LookAt(MiddleOf("lawn"));
        var top = PutOnFloor(tower[0], 0f);
        // Each new piece goes into the socket of the one before, so top is the highest piece after
        // each round. Attaching directly builds the tower without a finger.
        foreach (var kind in tower[1..])
        {
            var next = PutOnFloor(kind, 3f);
            top.Socket!.Attach(next);
            top = next;
        }

        // The view follows what is carried.
        var last = PutOnFloor("BlockCircle", -3f);
        var finger = Grab(last);
        // The pixel above the tower is worked out anew for each of the three legs, because the
        // view may have moved during the last one. The finger stays 2 pixels below the upper edge.
        for (var leg = 0; leg < 3; leg++) finger.DragTo(PixelOf(top.Transform.XY) with { Y = Display.Height - 2f }, 20).Hold(10);
        finger.Release();
        Host.Step(60);

        Assert.Equal("Floor", last.Socketable!.Socket!.Object.Name);
    }

    [Fact]
    public void A_finger_just_beside_a_toy_gets_it_unless_another_is_drawn_there()
    {
        LookAt(MiddleOf("lawn"));
        var (block, ball) = (PutOnFloor("BlockA", 0f), PutOnFloor("BallTennis", 1.25f));
        // Both points lie 0.75 from the ball's middle. The left one, at about 0.5, falls on the
        // block standing at 0, while the right one, at about 2, has no other toy near it.
        var (left, right) = (ball.Transform.XY - new Vector2(0.75f, 0f), ball.Transform.XY + new Vector2(0.75f, 0f));

        Host.Press(PixelOf(left)).Hold(1);
        Assert.True(block.Grabbable!.IsGrabbed && !ball.Grabbable!.IsGrabbed);

        Host.Press(PixelOf(right)).Hold(1);
        Assert.True(ball.Grabbable.IsGrabbed);
    }

    // Stands a piece of a kind, with nothing on it, on the floor in the middle of the view.
    private Piece Fetch(string kind)
    {
        // A kind that is in stock is simply put out. Otherwise the piece already in the school is
        // used, and has to be freed from its place first.
        if (PieceUtil.IsInStock(PieceKinds.Get(kind).Key)) return PutOnFloor(kind, 0f);

        var (piece, floor) = (Find(kind), Root.GetInChildren<FloorSegment>()!);
        // The piece and whatever it carries all go to the floor, the carried ones 50 units aside,
        // so nothing is left on it to catch the finger or fill its sockets.
        foreach (var other in piece.Object.GetAllInChildren<Piece>())
        {
            floor.Socket!.Attach(other);
            other.Moveable!.Position = new(other == piece ? 0f : 50f, 5f);
            other.Floorable!.SnapToFloor(floor);
        }

        floor.Socket!.Layer.Add(piece.Socketable!.Layer!);
        Host.Step();
        return piece;
    }

    /// <summary>
    /// Searching only below the piece kit keeps the music and the sounds of the fixtures out of the
    /// result.
    /// </summary>
    private List<SoundSource> Heard() =>
        Root.Transform.Find("Piece Kit")!.Object.GetAllInChildren<SoundSource>().FindAll(it => it.IsPlaying);

    private void Hush() => Heard().ForEach(source => source.Stop());
}
