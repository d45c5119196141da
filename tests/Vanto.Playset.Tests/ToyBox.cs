/*
 * Builds a playable scene in code for tests that press, drag and drop toys. The constructor puts a
 * camera and a content object under one pan rig, gives the content its acceptors and confiner, and
 * then adds the floor, a parent for fixtures, and the sockets for falling and for held pieces.
 * These parts refer to one another, so the order of construction matters. Once the box exists,
 * tests add toys and shelves to it and use Pixel to turn scene positions into the screen points
 * that fingers press.
 */
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Parallax;
using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using VantoPlayset.Sockets;

namespace Tests;

/// <summary>The smallest scene that can be played: a view 10 high that pans 20 to either side, a floor, the modes.</summary>
internal sealed class ToyBox
{
    public const float FloorY = -4f;
    public const float PanRange = 20f;
    public const float Inset = 0.5f;
    /// <summary>
    /// Half the view's height times the 16:9 aspect, about 8.89 units from the middle of the view
    /// to either side.
    /// </summary>
    public const float HalfWidth = 5f * 16f / 9f;

    public ToyBox()
    {
        // The tree is built asleep and joins the world only in the last statement, when the
        // references between its components are set.
        Root = SceneObject.Asleep("toy box");
        Root.Author<SocketManager>();
        var rig = Make.Place("pan rig", default, Root.Transform);
        Camera = Make.Place("camera", default, rig.Transform).Author<Camera>(camera => camera.IsMain = true);
        Camera.Transform.LocalZ = -500f;

        var content = Make.Place("content", default, rig.Transform);
        Content = content.Author<Moveable>();
        content.Author<Layer>();
        Projector = content.Author<ParallaxProjector>(projector => projector.m_FocalLength = 10f);
        Blockers = content.Author<SocketBlockerMap>();
        List<SocketProximityMap?> maps = [content.Author<SocketProximityMap>()];
        Snapping = content.Author<SnappingPieceAcceptor>(a =>
            (a.m_AcceptorPriority, a.m_DistanceLimit, a.m_SpeedLimit, a.m_ProximityMaps, a.m_BlockerMap) = (80, 1f, 0.6f, maps, Blockers));
        content.Author<FlooredPieceAcceptor>(acceptor => acceptor.m_AcceptorPriority = 40);

        // From here on, steps read what earlier ones stored: the confiner takes the PanBounds that
        // AuthorPan puts on the rig, the floor takes Confiner, and the air and the hand take both
        // Confiner and Floor. A property read too early would still be null.
        Pan = AuthorPan(rig);
        Confiner = content.Author<Confiner>(c => (c.m_Bounds, c.m_Projector, c.m_BoundaryInset) = (rig.Get<PanBounds>(), Projector, Inset));
        (Ground, Floor) = AuthorFloor();
        Fixtures = Make.Place("fixtures", default, Content.Transform).Author<Layer>().Transform;
        Air = AuthorAir();
        Hand = AuthorHand();
        Root.Author<PlaysetSceneController>();
        World.Add("", Root);
    }

    public SceneObject Root { get; }

    public Camera Camera { get; }

    public Moveable Content { get; }

    public ParallaxProjector Projector { get; }

    public PanController Pan { get; }

    public Confiner Confiner { get; }

    public SocketBlockerMap Blockers { get; }

    public SnappingPieceAcceptor Snapping { get; }

    public Transform Fixtures { get; }

    public FloorSegment Floor { get; }

    public Socket Ground { get; }

    public Socket Air { get; }

    public Socket Hand { get; }

    /// <summary>Where the middle of the view is in the content.</summary>
    public float ViewX => -Content.Position.X;

    /// <summary>
    /// Takes scene coordinates. Panning moves the content under the camera, so a place in the
    /// content must first be shifted by Content.Position.X: with the content at -3, its place 5 is
    /// at scene x 2.
    /// </summary>
    public Vector2 Pixel(float x, float y) => Camera.SceneToScreen(new(x, y, 0f)).XY();

    /// <summary>
    /// Uses the toy's position at the time of the call, so the pixel must be asked for again once
    /// the toy has moved.
    /// </summary>
    public Vector2 Pixel(Piece toy) => Camera.SceneToScreen(toy.Transform.Position).XY();

    /// <summary>A stackable block of one unit that stands on the floor.</summary>
    public Piece Toy(float x, float mass = 1f)
    {
        // The toy enters Air at height zero and is then put on the floor at once instead of
        // falling there. Floorable cannot be null below, because the other overload authors it.
        var toy = Toy(new Vector2(x, 0f), Air, mass);
        toy.Floorable!.SnapToFloor(Floor);
        return toy;
    }

    /// <summary>A stackable block of one unit in a socket.</summary>
    public Piece Toy(Vector2 position, Socket socket, float mass = 1f)
    {
        var toy = Make.Piece("toy", mass, position);
        // The components are authored before the toy is attached at the end, so they are all
        // present when the socket takes it in.
        toy.Object.Author<Floorable>();
        toy.Object.Author<GrabbedPanTarget>();
        toy.Object.Author<BlockableTouchArea>(area => (area.Camera, area.UseRendererBounds, area.Extents) = (Camera, false, new(0.5f)));
        toy.Object.Author<TouchAreaGrabber>();
        toy.Object.Author<LayerRankedTouchPriority>();
        // The toy's own socket gets the snapping parts as well, which is what lets another toy be
        // stacked on it. Its Moveable is passed as the carrier, since this socket travels with the
        // toy.
        AuthorSnapping(toy.Socket!, toy.Moveable).Author<DetachOnGrab>();
        socket.Attach(toy);
        return toy;
    }

    /// <summary>A place for one toy, which a drag takes out again.</summary>
    public Socket Shelf(float x, float y) => Holder(x, y).Author<DetachOnGrab>().Socket!;

    /// <summary>A place for one toy, without a detacher.</summary>
    public SceneObject Holder(float x, float y) => AuthorSnapping(Make.Socket("shelf", new(x, y), Fixtures), null);

    /// <summary>
    /// Gives a socket what a piece needs to snap into it, and returns the socket's object so that
    /// callers can author more on it. The carrier is the Moveable that the socket rides on, or null
    /// for a shelf.
    /// </summary>
    private static SceneObject AuthorSnapping(Socket socket, Moveable? carrier)
    {
        // The anchor type is stored as a name. Taking it from typeof lets the compiler notice a
        // renamed FootAnchor, which a literal string would not.
        socket.Object.Author<SocketSnapper>(snapper => snapper.m_AnchorType = typeof(FootAnchor).FullName);
        socket.Object.Author<SocketProximityPoint>(point => point.m_Moveable = carrier);
        return socket.Object;
    }

    /// <summary>
    /// Puts the pan components on the rig in an order that lets each refer to one already made: the
    /// dragger gets the tracker, and the limiter gets the Grabbable.
    /// </summary>
    private PanController AuthorPan(SceneObject rig)
    {
        var hold = rig.Author<Grabbable>();
        rig.Author<PanBounds>(b => (b.m_MarginLeft, b.m_MarginRight, b.m_BleedLimit) = (-PanRange, PanRange, 1.5f));
        rig.Author<PanDamper>(damper => damper.m_Damping = 0.08f);
        rig.Author<PanGrabber>(g => (g.m_IsGrabEnabled, g.m_DragOverAllowance, g.m_Priority) = (true, 0.3f, -100));
        var tracker = rig.Author<PanTargetTracker>(t => (t.m_Strength, t.m_SafeArea, t.m_ResponseFade) = (0.004f, 0.5f, 1f));
        rig.Author<PanDragger>(dragger => dragger.m_TargetTracker = tracker);
        rig.Author<PanLimiter>(l =>
            (l.m_Grabbable, l.m_SpringStiffness, l.m_SpringDamping, l.m_BleedStepLimit) = (hold, 0.03f, 0.5f, 0.3f));
        return rig.Author<PanController>();
    }

    private (Socket, FloorSegment) AuthorFloor()
    {
        var floor = Make.Socket("floor", new(0f, FloorY), Content.Transform);
        // The ends lie 40 to either side. A pan of 20 plus half the view's width comes to about
        // 28.9, so they stay out of sight.
        Make.Place("left", new(-40f, 0f), floor.Transform).Author<Moveable>();
        Make.Place("right", new(40f, 0f), floor.Transform).Author<Moveable>();
        floor.Object.Author<FlooredPieceDriver>(d => (d.m_Confiner, d.m_Friction, d.m_BoundaryBounciness) = (Confiner, 0.15f, 0.4f));
        floor.Object.Author<DetachOnGrab>(detacher => detacher.m_Mode = DetachOnGrab.DetachMode.Immediate);
        return (floor, floor.Object.Author<FloorSegment>());
    }

    /// <summary>
    /// Makes the socket for pieces in the air. The driver and StartAboveFloor share one Floorer, so
    /// both go by the same floor. Floor and Confiner must be set before this is called.
    /// </summary>
    private Socket AuthorAir()
    {
        var air = Make.Socket("air", default, Content.Transform);
        var floorer = air.Object.Author<Floorer>(f => f.m_Floor = Floor);
        var dropper = air.Object.Author<Dropper>(d => d.m_Gravity = 0.015f);
        air.Object.Author<DroppedPieceAcceptor>();
        air.Object.Author<TossedPieceDiscarder>(discarder => discarder.m_ScreenRectPadding = 1f);
        air.Object.Author<DroppedPieceDriver>(driver =>
        {
            (driver.m_Confiner, driver.m_Dropper, driver.m_Floorer) = (Confiner, dropper, floorer);
            (driver.m_BoundaryBounciness, driver.m_OffscreenFriction, driver.m_OffscreenGravityScale) = (0.5f, 0.1f, 1f);
        });
        air.Object.Author<AttachToFloor>();
        air.Object.Author<StartAboveFloor>(start => start.m_Floorer = floorer);
        air.Object.Author<DetachOnGrab>(detacher => detacher.m_Mode = DetachOnGrab.DetachMode.Immediate);
        return air;
    }

    /// <summary>
    /// Makes the socket that holds a piece while a finger drags it. Its acceptor has priority 100,
    /// against 80 for snapping and 40 for the floored acceptor on the content. DetachOnRelease ends
    /// the hold when the finger lets go. Floor and Confiner must be set here too.
    /// </summary>
    private Socket AuthorHand()
    {
        var hand = Make.Socket("hand", default, Content.Transform);
        var floorer = hand.Object.Author<Floorer>(f => f.m_Floor = Floor);
        var dragger = hand.Object.Author<Dragger>(d => (d.m_Stiffness, d.m_GrabOffsetDecayRate) = (0.4f, 0.1f));
        hand.Object.Author<GrabbedPieceAcceptor>(acceptor => acceptor.m_AcceptorPriority = 100);
        hand.Object.Author<PieceDragger>(d => (d.m_Confiner, d.m_Dragger, d.m_Floorer) = (Confiner, dragger, floorer));
        hand.Object.Author<DetachOnRelease>();
        return hand;
    }
}
