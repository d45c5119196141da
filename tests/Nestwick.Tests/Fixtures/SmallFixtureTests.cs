/*
 * Checks small fixtures on scenes built by hand: a toilet, a bed, turned bounds and a rope.
 * NewSocket and NewPiece supply the bare parts, and the tests attach them to each other or set a
 * value and read the outcome at once, without stepping the host.
 */
using Nestwick.PendulumSwing;
using Nestwick.Pieces;
using Nestwick.Sockets;
using Nestwick.Spots;
using Nestwick.Touches;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.Fixtures;

/// <summary>The cases that the school's own wiring never comes to.</summary>
public sealed class SmallFixtureTests : GameTest
{
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void Only_what_is_trashable_ends_in_the_toilets_drain_which_shuts_the_seat_meanwhile(bool isTrashable, bool startsInDrain)
    {
        var (seat, drain, toy) = (NewSocket(), NewSocket(), NewPiece());
        var point = seat.Object.Add<SocketProximityPoint>();
        seat.Object.Author<ToiletController>(it => it.m_TrashSocket = drain);
        toy.m_IsTrashable = isTrashable;

        (startsInDrain ? drain : seat).Attach(toy);
        // A trashable toy goes from the seat to the drain and the seat's point is off meanwhile.
        // Any other toy ends in the seat with the point on, even when it was put into the drain
        // first.
        Assert.Equal((isTrashable ? drain : seat, !isTrashable), (toy.Socketable!.Socket, point.Enabled));

        drain.Detach(toy);
        Assert.True(point.Enabled);
    }

    [Fact]
    public void A_bed_does_not_hide_the_torso_of_somebody_who_rides_on_what_is_put_there()
    {
        var (bed, cushion, rider) = (NewSocket(), NewPiece(), NewPiece());
        var torso = MeshRenderer.AddTo(rider.Object.Add<HideableTorso>().Object, null);
        // The rider sits on the cushion before the cushion goes to bed, so the bed receives it
        // indirectly. Its torso may vanish only when the rider itself is attached.
        NewSocket(cushion.Transform).Attach(rider);
        bed.Object.Add<HideAttachedTorso>();

        bed.Attach(cushion);
        Assert.True(torso.Enabled);
        bed.Attach(rider);
        Assert.False(torso.Enabled);
    }

    [Fact]
    public void Bounds_are_the_upright_box_around_a_turned_rectangle_and_need_a_camera_for_a_hit()
    {
        var camera = new SceneObject("camera").Author<Camera>();
        var area = new SceneObject("area").Author<CustomBounds>(it => (it.Center, it.Extents) = (new(1f, 0f), Vector2.One));
        area.Transform.SetLocalPose(new(0f, 0f, 5f), Turns.AboutZ(45f), Vector3.One);
        // The centre (1, 0) turns to (0.707, 0.707), and half the diagonal is 1.414, so the
        // upright box ends at 2.121. The point (2.1, 2.1) is just inside the box but outside the
        // turned square, and ten pixels further right it is outside both.
        var corner = camera.SceneToScreen(new(2.1f, 2.1f, 0f)).XY();

        Assert.True(Vector3.Distance(new(2.828f, 2.828f, 0f), area.Bounds.Size) < 0.001f);
        Assert.False(area.BoundsHitTest(corner, area.Bounds));
        area.m_Camera = camera;
        Assert.True(area.BoundsHitTest(corner, area.Bounds));
        Assert.False(area.BoundsHitTest(corner + new Vector2(10f, 0f), area.Bounds));
    }

    /// <summary>
    /// A response of 0.5 turns 0.1 into -0.05. For 9 it would be -4.5, but the limit holds: a rope
    /// of 4 at 60 degrees rises by 2, and the speed for that is the root of 2 * 0.01 * 2, which is
    /// 0.2.
    /// </summary>
    [Theory]
    [InlineData(0.1f, -0.05f)]
    [InlineData(9f, -0.2f)]
    public void A_rope_swings_back_when_its_carrier_sets_off_but_never_past_its_limit(float acceleration, float seatSpeed)
    {
        var carrier = new SceneObject("cart").Add<Moveable>();
        var rope = new SceneObject("rope", carrier.Transform).Author<Rotatable>(it => it.LocalEndPoint = new(0f, -4f));
        rope.Object.Author<Pendulum>(it => it.m_Gravity = 0.01f);
        rope.Object.Author<PendulumSwingRopeModel>(it => it.m_AngleLimit = 60f);
        rope.Object.Author<PendulumSwingMotionReactor>(it => it.m_Response = 0.5f);

        carrier.Velocity = new(acceleration, 0f);

        Assert.Equal(seatSpeed, rope.LinearVelocity.X, 1e-4f);
    }

    private static Socket NewSocket(Transform? parent = null) => new SceneObject("socket", parent).Add<Socket>();

    private static Piece NewPiece()
    {
        // The layer, the moveable and the socketable go on before the piece, so they are present
        // when it is added.
        var item = new SceneObject("piece");
        item.Add<Layer>();
        item.Add<Moveable>();
        item.Add<Socketable>();
        return item.Author<Piece>();
    }
}
