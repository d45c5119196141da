using Nestwick.Force;
using Nestwick.Holding;
using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Looking;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;
using VantoTouch;

namespace Nestwick.Studio;

/// <summary>What all pieces have in common. The root never turns or squashes, so the anchors stay true; the body on it does.</summary>
public abstract class PieceTemplate
{
    private protected const float Pixel = 1f / DrawingDesk.UnitsPerSceneUnit;

    private const float RimWidth = 16f * Pixel;
    private const float SmallestTarget = 124f * Pixel;

    private protected PieceTemplate(PieceWorkshop workshop, PieceKind kind, Rect target, Trunk trunk)
    {
        Workshop = workshop;
        Kind = kind;
        Trunk = trunk;
        Foot = new(0f, -kind.Height / 2f);
        Sketch = Thing(kind.Name).With<Layer>().With<Moveable>().With<Socketable>().With<Alignable>().With<Floorable>()
            .With(out Grabbable grabbable).With<GrabbedPanTarget>().With<RigDriver>().With(out SpotMessageRouter router)
            .With(out GrabbedLookTarget lookTarget, it => it.m_Grabbable = grabbable)
            .With(out Piece piece, it =>
            {
                it.SKU = kind.Key;
                it.m_Mass = kind.Mass;
                it.m_IsTrashable = kind.IsTrashable;
                it.m_SpotMessageRouter = router;
            });
        Grabbable = grabbable;
        LookTarget = lookTarget;
        Piece = piece;
        foreach (var fit in kind.Fits) Sketch.Object.Add(fit == Fit.Thing ? typeof(Holdable) : PieceWorkshop.MarkOf(fit));

        var reach = Vector2.Max(target.Size + new Vector2(2f * RimWidth), new(SmallestTarget));
        Rim = Touchable<TouchArea>(Sketch, Rect.Around(Foot + target.Center, reach));
        Sketch.Then(_ => Rim.Priority = PieceWorkshop.RimPriority).Holding(
            Footing().At(Foot),
            Thing("Seat").At(Foot.X, Foot.Y + (kind.IsCast ? kind.Drawing.Level("seat") : 0f)).With<ButtAnchor>(),
            Thing("Grip").At(Foot.X, Foot.Y + MathF.Min(0.4f * kind.Height, 36f * Pixel)).With<GripAnchor>(),
            Thing("Hook").At(Foot + Outline.Peak(kind.Drawing) - new Vector2(0f, 10f * Pixel)).With<HookAnchor>(),
            Answer());
    }

    /// <summary>Its kind.</summary>
    public PieceKind Kind { get; }

    /// <summary>The tree. Its origin is halfway up the drawing, where a piece that is flung about comes to hang.</summary>
    public Sketch Sketch { get; }

    /// <summary>The middle of the sole, measured from the origin.</summary>
    public Vector2 Foot { get; }

    /// <summary>The socket on its top or head, if that takes what is put on it. The others have a bare one.</summary>
    public Socket? Top { get; private set; }

    /// <summary>A character's hand on the left of the screen.</summary>
    public Socket? LeftHand { get; private protected init; }

    /// <summary>A character's hand on the right of the screen.</summary>
    public Socket? RightHand { get; private protected init; }

    /// <summary>Where it was made: for sounds, and for the signal of each frame.</summary>
    internal PieceWorkshop Workshop { get; }

    /// <summary>The part that is drawn, and leans and squashes about the foot.</summary>
    internal Trunk Trunk { get; }

    internal Piece Piece { get; }

    internal Grabbable Grabbable { get; }

    internal GrabbedLookTarget LookTarget { get; }

    /// <summary>The margin around it that takes a finger which nothing else wants.</summary>
    private protected TouchArea Rim { get; }

    /// <summary>Has a receiver hear that the piece has come into or left a class of spot.</summary>
    internal void Route<TSpot>(Component receiver) where TSpot : Spot
    {
        foreach (var message in new[] { typeof(AttachedMessage), typeof(DetachedMessage) })
        {
            Sketch.With<SpotMessageRouting>(rule =>
            {
                rule.m_SpotType = typeof(TSpot).AssemblyQualifiedName;
                rule.m_MessageType = message.AssemblyQualifiedName;
                rule.m_Receiver = receiver;
            });
        }
    }

    /// <summary>Lets a finger take the piece by a part of it.</summary>
    internal T Touchable<T>(Sketch part, Rect bounds) where T : TouchArea
    {
        part.With(out T area, it =>
            {
                (it.Camera, it.UseRendererBounds) = (Workshop.Camera, false);
                (it.Center, it.Extents) = (bounds.Center, bounds.Size / 2f);
            })
            .With<TouchAreaGrabber>(grabber => grabber.m_Grabbable = Grabbable);
        return area;
    }

    /// <summary>Adds a top that takes pieces: beside the body and not below it, or the squashes of a tower would multiply.</summary>
    private protected Sketch AddTop(Vector2 point, Hold hold, MoveableDock dock)
    {
        var top = Carrier("Top", hold, dock, out var socket).At(Foot + point)
            .With(out SnappingForce load, force => force.m_ForceClamp = Feel.Nudge);
        foreach (var spring in new Component[] { Trunk.Lean, Trunk.Squash })
            top.With<SnappingForceRouter>(router => (router.m_SnappingForce, router.m_Target) = (load, spring));
        Sketch.Holding(top).Then(_ => Piece.m_Socket = socket);
        Top = socket;
        return top;
    }

    /// <summary>Adds a top that takes no drops, by which bins, bags and ponds measure the piece and stack on it.</summary>
    private protected void AddBareTop() => Sketch
        .Holding(Workshop.Place("Top", Fit.Any, Hold.Foot, out var socket, takesDrops: false).At(-Foot))
        .Then(_ => Piece.m_Socket = socket);

    /// <summary>A place that follows a dock of the piece.</summary>
    private protected Sketch Carrier(string name, Hold hold, MoveableDock dock, out Socket socket)
    {
        var knock = Workshop.Sounds.Knock(Kind);
        return Workshop.Place(name, Fit.Any, hold, out socket)
            .With<MoveableAnchor>(anchor => (anchor.m_Dock, anchor.RotationTracking) = (dock, Kind.IsCast ? 0f : 1f))
            .With<SocketAudio>(audio => (audio.m_AttachAudio, audio.m_RolloffDistance) = (knock, 10f));
    }

    private static Action<AudioOnEnable> Waiting(SceneObject sound) => it => (it.m_Audio, it.Enabled) = (sound, false);

    // This has to stay the first child: sockets switch on a piece's first sound and push as it lands, floors its first renderer.
    private Sketch Footing()
    {
        var shadow = DrawingDesk.Art.Get("effects/GroundShadow");
        return Thing("Foot").With<FootAnchor>().With(Waiting(Workshop.Sounds.Drop(Kind)))

            // What the scene opens with has always stood in its place, and should not squash as if it had just come.
            .With(out ForceGate gate, it => (it.m_Target, it.m_BoolProvider) = (Trunk.Squash, Workshop.HasOpened))
            .With<ForceOnEnable>(push =>
            {
                (push.m_Target, push.Enabled) = (gate, false);
                push.m_Force = new(0f, -Feel.SnapPush);
            })
            .Holding(Thing("Shadow").At(5f * Pixel, 0f).Scaled(Kind.Drawing.Length("foot") / shadow.Length("foot"))
                .Now(item => shadow.ShowOn(item).Enabled = false));
    }

    // A chain of signals that runs when a finger comes or goes: the piece sounds, and is drawn out for as long as it is held.
    private Sketch Answer() => Thing("Answer")
        .With(out var sound, Waiting(Workshop.Sounds.Touch(Kind)))
        .With(out var change, Switching(sound, Workshop.EachFrame, Grabbable))
        .With(out StretchSpringProvider spring, it => it.m_StretchSpring = Trunk.Squash)
        .With(out SerializedFloat stretch, it => it.m_FloatValue = Feel.HeldStretch * Kind.Height)
        .With(out StretchSpringRestOffsetter relax, it => (it.m_SignalProvider, it.m_StretchSpringProvider) = (change, spring))
        .With(out SignalGate held, it => (it.m_SignalProvider, it.BoolProvider) = (relax, Grabbable))
        .With<StretchSpringRestOffsetter>(it =>
        {
            (it.m_SignalProvider, it.m_StretchSpringProvider) = (held, spring);
            it.m_RestOffsetProvider = stretch;
        });

    /// <summary>The set-up of a link that switches a component by a flag, and passes the signal on if that changed it.</summary>
    private protected static Action<ComponentEnabler> Switching(Component target, Component signal, Component flag) => link =>
    {
        link.m_Component = target;
        link.m_SignalProvider = signal;
        link.m_BoolProvider = flag;
    };
}
