/*
 * Checks how jointed parts of a character react to what it wears, where it sits and whether it is
 * being carried. Character builds the shared subject, a piece with a rig driver and two legs under
 * a hip object, while the first test builds a lone head with a dock and a socket. Tests move
 * pieces between sockets and read joint angles, spring limits and whether each leg's motion
 * reactor is enabled.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Utils;

namespace Tests;

public sealed class PoseTests : ToyBoxTest
{
    [Fact]
    public void A_head_turns_what_it_wears_and_grows_long_and_heavy_under_a_stack()
    {
        var head = Make.Place("head").Author<Rotatable>(it => it.Mass = 2f);
        var (dock, top) = (head.Object.Add<MoveableDock>(), Make.Socket("top", Vector2.UnitY));
        top.Object.Author<MoveableAnchor>(it => it.m_Dock = dock);
        top.Object.Author<RiggedSocket>(it => it.m_Rotatable = head);
        var (hat, apple) = (Make.Piece("hat"), Make.Piece("apple"));

        top.Attach(hat);
        // Each piece adds 2 to the head's own mass of 2. The hat alone leaves the length at 1, and
        // the apple on top of it adds 0.875. Detaching the hat takes the apple's share away too.
        Assert.Equal((1f, 4f), (head.LocalLength, head.Mass));
        hat.Socket!.Attach(apple);
        Assert.Equal((1.875f, 6f), (head.LocalLength, head.Mass));
        head.Degrees = 20f;
        // No rig driver runs in this test, so the dock has to be updated by hand before the hat
        // takes on the head's angle.
        dock.UpdateDock();
        Assert.Equal(20f, hat.Transform.Angle, 1e-3f);
        top.Detach(hat);
        Assert.Equal((1f, 2f), (head.LocalLength, head.Mass));
    }

    [Fact]
    public void A_seat_splays_locks_and_hides_the_legs_and_lifts_the_tail_until_the_sitter_leaves()
    {
        var (sitter, legs) = Character();
        var tail = Make.Place("tail", default, sitter.Transform).Author<RotationSpring>(it => it.RotationLimit = 10f);
        var raiser = tail.Object.Author<RaiseSittingTail>(it => (it.m_RaiseAngle, it.m_RangeScale) = (15f, 2f));
        var seat = Box.Shelf(0f, 0f);
        seat.Get<SocketSnapper>()!.m_AnchorType = typeof(ButtAnchor).FullName;
        seat.Object.Author<LockAttachedLegs>(it => it.m_HideLegsToo = true);

        seat.Attach(sitter);
        raiser.Raise();
        // The legs stand at -0.2 and 0.2 from the hips and tilt by 20 degrees, each to its own
        // side.
        Assert.Equal([-20f, 20f], legs.Select(leg => leg.Rotatable!.Degrees));
        // The limit is the spring's own 10 times the range scale of 2.
        Assert.Equal((15f, 20f), (tail.RestAngle, tail.RotationLimit));
        Assert.All(legs, leg => Assert.False(leg.Get<MeshRenderer>()!.Enabled || Swings(leg)));

        // Nothing lowers the tail or shows the legs by hand. Leaving the seat must itself undo the
        // tilt, the hiding, the lock and the raised tail.
        Box.Air.Attach(sitter);
        Assert.Equal((0f, 10f), (tail.RestAngle, tail.RotationLimit));
        Assert.All(legs, leg => Assert.True(leg.RestAngle == 0f && leg.Get<MeshRenderer>()!.Enabled && Swings(leg)));
    }

    [Fact]
    public void Legs_dangle_in_the_hand_and_stand_straight_on_floor_and_shelf()
    {
        var (walker, legs) = Character();
        var shelf = Box.Shelf(4f, 1f);
        Host.Step(60);
        Assert.DoesNotContain(legs, Swings);

        var finger = Press(walker).DragTo(Box.Pixel(4f, 1.5f), 10);
        Assert.All(legs, leg => Assert.NotEqual(0f, leg.Rotatable!.Degrees));
        LetGo(finger.Hold(10));

        Assert.Same(shelf, SocketOf(walker));
        Assert.All(legs, leg => Assert.True(leg.Rotatable!.Degrees == 0f && !Swings(leg)));
    }

    /// <summary>
    /// The rider, legs included, hangs below the cart once attached, so a plain search through the
    /// cart's descendants would find the rider's legs. The lookup has to stop at the piece's own
    /// parts.
    /// </summary>
    [Fact]
    public void A_piece_without_legs_does_not_pass_off_its_riders_as_its_own()
    {
        var (cart, rider) = (Box.Toy(3f), Character().Piece);
        cart.Socket!.Attach(rider);

        Assert.Null(TiltSittingLegs.FindInstance(cart));
        Assert.NotNull(TiltSittingLegs.FindInstance(rider));
    }

    private static bool Swings(RotationSpring leg) => leg.Get<RotatingMotionReactor>()!.Enabled;

    /// <summary>
    /// Builds a character in the air. The manager is fetched or added, so a second character in the
    /// same box shares it. The legs are already in place under the hips when the two components
    /// that pose them are added; keep that order.
    /// </summary>
    private (Piece Piece, RotationSpring[] Legs) Character()
    {
        Box.Root.GetOrAdd<RigManager>();
        var piece = Box.Toy(default, Box.Air);
        piece.Object.Add<RigDriver>();
        var hips = Make.Place("legs", default, piece.Transform);
        RotationSpring[] legs = [Leg(-0.2f), Leg(0.2f)];
        hips.Add<LockStandingLegs>();
        hips.Author<TiltSittingLegs>(it => it.m_TiltAngle = 20f);
        return (piece, legs);

        RotationSpring Leg(float x)
        {
            var leg = Make.Place("leg", new(x, 0f), hips.Transform).AddDefaultRenderer().Object;
            leg.Author<Rotatable>();
            var spring = leg.Author<RotationSpring>();
            leg.Add<RotatingMotionReactor>();
            leg.Add<PartDriver>();
            return spring;
        }
    }
}
