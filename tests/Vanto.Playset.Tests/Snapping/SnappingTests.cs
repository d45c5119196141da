/*
 * Checks which socket a released toy snaps onto and what its arrival does to the sockets. Some
 * tests go the whole way, moving a toy by finger with Carry and LetGo; others put it in Box.Air
 * and ask Box.Snapping.GetAcceptingSocket directly, where null means that nothing takes it. A toy
 * snaps by its foot, 0.5 below its centre, so the positions used here carry that offset. Distance,
 * speed, blockers and type rules can each rule a socket out.
 */
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Air;
using Rule = VantoPlayset.Sockets.SnappingPieceTypeValidator.Modes;

namespace Tests.Snapping;

public sealed class SnappingTests : ToyBoxTest
{
    [Fact]
    public void A_toy_let_go_between_shelves_snaps_onto_the_free_one_nearest_to_its_foot()
    {
        Box.Shelf(1.9f, 0.9f);
        Box.Toy(default, Box.Shelf(2f, 0f));
        var nearest = Box.Shelf(2.3f, -0.3f);
        nearest.Transform.Angle = 90f;
        var toy = Box.Toy(-2f);

        // The foot is let go at (2, 0.2). The shelf 0.2 away is taken, so the one 0.58 away wins
        // over the one 0.71 away, although the latter is nearer to the toy's centre.
        LetGo(Carry(toy, 2f, 0.7f));

        Assert.Same(nearest, SocketOf(toy));
        // The shelf is turned by 90 degrees, so the toy's half height points to the left: 2.3 -
        // 0.5 = 1.8.
        AssertAt(1.8f, -0.3f, toy);
        Assert.Equal(Vector2.Zero, toy.Moveable!.Velocity);
    }

    /// <summary>
    /// A foot exactly 1 unit away and a speed of exactly 0.5 still snap, so both comparisons must
    /// include the limit.
    /// </summary>
    [Theory]
    [InlineData(1f, 0.5f, true)]
    [InlineData(1.01f, 0f, false)]
    [InlineData(0f, 0.51f, false)]
    public void The_limits_of_distance_and_speed_are_included(float distance, float speed, bool snaps)
    {
        Box.Snapping.SpeedLimit = 0.5f;
        var shelf = Box.Shelf(0f, 0f);
        var toy = Box.Toy(new(0f, 0.5f + distance), Box.Air);
        toy.Moveable!.Velocity = new(speed, 0f);

        Assert.Same(snaps ? shelf : null, Box.Snapping.GetAcceptingSocket(toy));
    }

    [Fact]
    public void Toys_stack_after_a_pan_and_the_plucked_one_takes_those_above_it_along()
    {
        var toys = Enumerable.Range(0, 4).Select(i => Box.Toy(10f - 1.5f * i)).ToArray();
        // The pan brings the first toy from x = 10 to 2 in view, where the others are let go 0.3
        // off and pulled into line.
        Box.Projector.ParallaxPosition = new(8f, 0f);
        for (var i = 1; i < 4; i++) LetGo(Carry(toys[i], 2.3f, Standing + i + 0.3f));
        AssertAt(2f, Standing + 3f, toys[3]);
        Assert.Equal(3, toys[0].Socket!.NestedChildCount);

        LetGo(Carry(toys[2], -2f, 2f));
        Host.Step(60);

        AssertAt(2f, Standing + 1f, toys[1]);
        AssertAt(-2f, Standing + 1f, toys[3]);
        // The floor's contents are only the toys standing on it; those on top sit in the sockets
        // of the toys below.
        Assert.Equal([toys[0], toys[2]], Box.Ground.Contents);
    }

    [Fact]
    public void A_toy_on_the_floor_is_not_snapped_up()
    {
        // The shelf is only 0.2 from the toy's foot, well within reach, so distance is not what
        // keeps the toy down.
        Box.Shelf(2f, ToyBox.FloorY + 0.2f);
        var toy = Box.Toy(2f);

        LetGo(Press(toy));

        Assert.Same(Box.Ground, SocketOf(toy));
    }

    [Fact]
    public void A_toy_is_never_offered_a_socket_on_itself()
    {
        var toy = Box.Toy(0f);
        var lap = Box.Holder(0f, 0f);
        toy.Get<Layer>()!.Add(lap.Get<Layer>()!);
        // This lies 0.22 from the foot, so by distance alone the toy would be put in its own lap
        // and become its own descendant.
        lap.Transform.LocalXY = new(0.2f, -0.4f);

        LetGo(Carry(toy, 0f, 2f));

        Assert.Same(Box.Air, SocketOf(toy));
    }

    /// <summary>
    /// A door blocks only from in front. Switching the map off frees toys but still keeps mouths
    /// out, and m_AllowsEating does the reverse, so the two questions need separate answers.
    /// </summary>
    [Theory]
    [InlineData(true, false, false, true, true)]
    [InlineData(false, false, false, false, false)]
    [InlineData(true, true, false, false, true)]
    [InlineData(true, false, true, true, false)]
    public void A_blocker_covers_what_lies_behind_it(bool isInFront, bool isMapOff, bool allowsEating, bool blocksToys, bool blocksMouths)
    {
        var shelf = Box.Shelf(0f, 0f);
        var door = Make.Place("door");
        Box.Fixtures.Object.Get<Layer>()!.Insert(isInFront ? 1 : 0, door.Add<Layer>());
        door.Add<BoxShape>();
        door.Author<SocketBlocker>(blocker => blocker.m_AllowsEating = allowsEating);
        Box.Blockers.IsDisabled = isMapOff;
        var toy = Box.Toy(new(0f, 0.5f), Box.Air);

        Assert.Same(blocksToys ? null : shelf, Box.Snapping.GetAcceptingSocket(toy));
        Assert.Equal(blocksMouths, Box.Blockers.IsEaterBlocked(shelf.Position, shelf.Layer.Rank));

        // An inactive door must stop blocking at once, whatever the case has set up.
        door.SetActive(false);
        Assert.Same(shelf, Box.Snapping.GetAcceptingSocket(toy));
    }

    /// <summary>
    /// In the requiring mode an unmarked socket still takes an unmarked toy: the mark on the socket
    /// is what brings the rule into force.
    /// </summary>
    [Theory]
    [InlineData(Rule.SocketTypeRequiresPieceType, true, true, true)]
    [InlineData(Rule.SocketTypeRequiresPieceType, true, false, false)]
    [InlineData(Rule.SocketTypeRequiresPieceType, false, false, true)]
    [InlineData(Rule.SocketTypeExcludesPieceType, true, true, false)]
    [InlineData(Rule.SocketTypeExcludesPieceType, true, false, true)]
    public void A_marked_socket_requires_or_refuses_marked_toys(Rule mode, bool isSocketMarked, bool isToyMarked, bool snaps)
    {
        var rule = Make.Place("rule");
        // These two serve as samples of their types; the rule looks for a component of the same
        // type on the socket or the toy.
        var (socketMark, toyMark) = (rule.Add<AirSpot>(), rule.Add<Dropper>());
        rule.Author<SnappingPieceTypeValidator>(v =>
            (v.m_Acceptor, v.m_SocketType, v.m_PieceType, v.m_Mode) = (Box.Snapping, socketMark, toyMark, mode));
        // Invoking a C# event with several handlers returns only the last result. This later yes
        // would hide the validator's refusal unless each handler's answer is taken into account.
        Box.Snapping.Validation += (_, _) => true;
        var (shelf, toy) = (Box.Shelf(0f, 0f), Box.Toy(new(0f, 0.5f), Box.Air));
        if (isSocketMarked) shelf.Object.Add<AirSpot>();
        if (isToyMarked) toy.Object.Add<Dropper>();

        Assert.Same(snaps ? shelf : null, Box.Snapping.GetAcceptingSocket(toy));
    }

    [Fact]
    public void A_missing_map_is_skipped_with_a_warning()
    {
        // The null goes in front of the real map, so the search has to carry on past it to find
        // the shelf.
        Box.Snapping.m_ProximityMaps.Insert(0, null);
        var shelf = Box.Shelf(0f, 0f);

        Assert.Same(shelf, Box.Snapping.GetAcceptingSocket(Box.Toy(new(0f, 0.5f), Box.Air)));
        Assert.StartsWith("Attempted to check a null SocketProximityMap.", Assert.Single(TakeWarnings()));
    }

    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(0.5f, 0.5f)]
    public void A_toy_that_snaps_onto_a_stack_pushes_the_fixture_below(float clamp, float push)
    {
        var swing = Box.Shelf(3f, 0f);
        var force = swing.Object.Author<SnappingForce>(f => f.m_ForceClamp = clamp);
        var bottom = Box.Toy(default, swing);
        // Body, router and listener come after the bottom toy has docked, so its own push cannot
        // reach them and only the second toy counts.
        var body = Make.Body("swing");
        var target = body.Object.Author<MoveableForceApplier>(applier => (applier.m_Moveable, applier.m_Mass) = (body, 1f));
        swing.Object.Author<SnappingForceRouter>(router => (router.m_SnappingForce, router.m_Target) = (force, target));
        Socket? pushed = null;
        force.OnForceAtSocket += (_, socket) => pushed = socket;

        // The toy jumps 0.5 to the right onto the stack at x = 3 and has mass 2, which gives a
        // push of 1, or 0.5 when clamped; a clamp of 0 sets no limit. The body's mass of 1 makes
        // its velocity equal to the push.
        Box.Toy(new(2.5f, 1.5f), bottom.Socket!, mass: 2f);

        Assert.Equal(new(push, 0f), body.Velocity);
        Assert.Same(swing, pushed);
    }

    [Fact]
    public void A_scale_spring_pops_a_socket_up_until_a_toy_resets_it()
    {
        var spring = Box.Holder(0f, 0f).Author<SocketScaleSpring>();
        var resetter = spring.Object.Author<SocketScaleSpringResetter>(it => it.Spring = spring);
        spring.Scale = 1.5f;

        spring.UpdateSpring();
        // From rest, the excess of 0.5 gives a velocity of -0.0625, which is applied in the same
        // step: 1.5 - 0.0625 = 1.4375.
        Assert.Equal((1.4375f, -0.0625f), (spring.Scale, spring.Velocity));

        Box.Toy(default, spring.Socket!);
        Assert.Equal((1f, 0f), (spring.Scale, spring.Velocity));

        (resetter.Enabled, spring.Scale) = (false, 2f);
        Box.Toy(default, spring.Socket!);
        Assert.Equal(2f, spring.Scale);
    }
}
