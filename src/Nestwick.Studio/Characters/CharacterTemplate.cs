using Nestwick.Holding;
using Nestwick.Pieces;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;
using VantoPlayset.Time;
using VantoPlayset.Utils.Renderer;
using VantoPlayset.Walking;
using VantoSignalFlow;
using VantoTouch;

namespace Nestwick.Studio;

/// <summary>The piece around a living body: it is picked up, sits, holds and wears things, notices what is held, and goes to bed.</summary>
internal sealed class CharacterTemplate : PieceTemplate
{
    private const float ReactionSeconds = 1.6f;
    private const float GlanceSeconds = 0.2f;

    /// <summary>How long it lies awake in a bed.</summary>
    private const float DozeSeconds = 2f;

    // From the palm, outwards and up. The thing lies before the paw, which shows beside it.
    private static readonly Vector2 s_Grip = new Vector2(22f, 4f) * Pixel;

    // From the chin of a sleeper, level: where what it holds peeps over the quilt.
    private static readonly Vector2 s_LeftOnQuilt = new Vector2(172f, 32f) * Pixel, s_RightOnQuilt = new Vector2(110f, 52f) * Pixel;

    private readonly Sketch m_Bedtime;
    private readonly IsEnabledProvider m_IsInBed;
    private readonly BoolInverter m_IsUp;
    private readonly ComponentEnabler m_WentToBedOrGotUp;

    public CharacterTemplate(PieceWorkshop workshop, LivingBody body)
        : base(workshop, body.Kind, TorsoOf(body), body.Trunk)
    {
        Body = body;
        Sketch.With(out TriggerRigReaction trigger, it => (it.Face, it.m_SocketReactionProbability) = (body.Face, Kind.Temperament.Reacts))
            .With(out RecoilOnAttach recoil)
            .With<TimeStateSleeper>()
            .With<CompoundVisibilityObserver>(observer => observer.CreateAndConnectObservers())

            // Not the mind as well: switched off and on, it would begin its state and its sound anew.
            .With<DisableInvisibleBehaviours>(it => it.m_Behaviours = [it.Get<RigDriver>()])
            .Holding(Thing("Chin").At(Foot + Chin).With<TorsoAnchor>());
        (Trigger, Recoil) = (trigger, recoil);
        body.AddTo(Sketch, Foot);

        // Limbs swing out beyond the drawing's bounds, and a kite flies there. The head takes fingers by itself, since a quilt hides
        // all the rest.
        var width = MathF.Max(Kind.Drawing.Bounds.Width, Kind.Height);
        var reach = Rect.Around(new(0f, Kind.Height / 2f), new Vector2(width, Kind.Height) * 2f);
        var bodyArea = Touchable<ColliderTouchArea>(Trunk.Sketch.With<LayerRankedTouchPriority>(), reach);
        Touchable<ColliderTouchArea>(Limbs["head"].With<LayerRankedTouchPriority>(), reach with { Y = -Kind.Height });

        // Spines that stand out around the head stay in sight in a bed: then the belly is a group of its own.
        var hidden = Trunk.Sketch.Object.Transform.Children.ToArray().Where(part => part.Object.Name is not ("head" or "Legs"))
            .Select(part => part.Find("belly") ?? part);
        foreach (var back in Kind.Drawing.Groups.Where(part => part.HasGroup("belly"))) AddToHead(back.Without("belly"));
        Trunk.Sketch.With(out HideableTorso torso, it => (it.Enabled, it.m_TorsoVisualsRoots) = (false, [.. hidden]));
        Torso = torso;
        m_Bedtime = Thing("Bedtime").With(out m_IsInBed, it => it.Component = torso).With(out m_IsUp, it => it.m_BoolProvider = m_IsInBed);
        m_Bedtime.With(out m_WentToBedOrGotUp, Switching(bodyArea, workshop.EachFrame, m_IsUp));
        Sketch.Holding(m_Bedtime);
        OffInBed(Rim);

        LeftHand = AddHand("forearm-left", "HandLeft", s_LeftOnQuilt);
        RightHand = AddHand("forearm-right", "HandRight", s_RightOnQuilt);
        body.Splats.Transform.SiblingIndex = Trunk.Sketch.Object.Transform.ChildCount - 1;
        AddTop(body.Crown, Hold.Foot, Limbs.Dock("head"))
            .With<RiggedSocket>(it => it.m_Rotatable = Limbs.Spring("head").Rotatable);
        AddPoses();
        Walk = new(this, Sketch);
        Waddle = Walk.Swing(Trunk.Lean, degrees: 4f);

        Yawn = Mind.AddState("Yawn").Showing(speaks: true, body.Looks.Yawning).LeadingTo(Mind.Sleep, 1.4f);
        Grabbed = Mind.React.Whenever(Grabbable);
        Mind.Idle.Sketch.With(out LookTargetFocuser focuser, it => it.ExcludeTarget = LookTarget);
        Mind.Look.With(out LookTargetDefocuser defocuser, it => it.AttentionSpan = Kind.Temperament.Attention);
        (Focuser, Defocuser) = (focuser, defocuser);
        JoinStates();
    }

    public LivingBody Body { get; }

    public Mind Mind => Body.Mind;

    public Limbs Limbs => Body.Limbs;

    /// <summary>What runs while it is dragged or slides, measured in the frame of the root.</summary>
    public Walk Walk { get; }

    /// <summary>The rocking of the whole body in that walk.</summary>
    public RotationCycle Waddle { get; }

    /// <summary>The state that leads into sleep.</summary>
    public MindState Yawn { get; }

    /// <summary>The member by which a state gives way to a finger.</summary>
    public Component Grabbed { get; }

    public TriggerRigReaction Trigger { get; }

    public RecoilOnAttach Recoil { get; }

    /// <summary>What a quilt hides: at first all that hangs on the body but head and legs.</summary>
    public HideableTorso Torso { get; }

    public LookTargetFocuser Focuser { get; }

    public LookTargetDefocuser Defocuser { get; }

    // The point that lies on a pillow's edge: the neck, or just below a mouth that hangs lower than that.
    private Vector2 Chin => Kind.Drawing["head"].Pivot is var neck && MathF.Abs(Body.Bite.X - neck.X) < 48f * Pixel
        ? neck with { Y = MathF.Min(neck.Y, Body.Bite.Y - 16f * Pixel) }
        : neck;

    // How far whoever lies in a bed is turned.
    private static float BedLean => DrawingDesk.Art.Get("fixtures/BedRed").Number("turn");

    private static Rect TorsoOf(LivingBody body) =>
        Rect.Around(new(0f, body.Crown.Y / 2f), new(body.Kind.Drawing.Length("foot"), body.Crown.Y));

    /// <summary>Has it keep its head level in a bed, where the others lean it with the rest of them.</summary>
    public void KeepHeadLevelInBed()
    {
        var neck = Limbs.JointAbove("head", "neck").Object.Transform;
        foreach (var (turn, isSo) in new (float, Component)[] { (-BedLean, m_IsInBed), (0f, m_IsUp) })
            Trunk.Sketch.Holding(Matching(Thing("Head rest").At(neck.LocalXY).Turned(turn), neck, isSo));
    }

    // Lets fingers on what stands out around the head find the head, down to where a quilt would hide it.
    private void AddToHead(Drawing spines)
    {
        var neck = Kind.Drawing["head"].Pivot;
        Limbs["head"].With<PolygonShape>(shape =>
            shape.Points = [.. Outline.Hull(spines.About(neck)).Where(corner => corner.Y > Chin.Y - neck.Y)]);
    }

    private void JoinStates()
    {
        var doze = Mind.AddState("Doze").Showing(speaks: false, Body.Looks.Resting).Sharing(Focuser, Grabbed).LeadingTo(Yawn, DozeSeconds);
        Mind.Idle.Sharing(Focuser, Grabbed, doze.Whenever(m_IsInBed));

        // Scanning on, the mouth opens at once when a block is swapped for an apple.
        foreach (var state in new[] { Mind.Look, Mind.Blink, Yawn }) state.Sharing(Focuser, Grabbed);
        Mind.Sleep.Sharing(Grabbed);
        Mind.React.Lasting(ReactionSeconds);
        Mind.Eat.Lasting(ReactionSeconds);
        Sketch.Then(_ =>
        {
            Focuser.Interval = Defocuser.Interval = GlanceSeconds;
            Focuser.ViewExtent = Defocuser.ViewExtent = Kind.Temperament.View;
            Mind.Look.Sketch.Object.Get<LookBehaviour>()?.m_HeadSocket = Top;
        });
    }

    private void AddPoses()
    {
        Body.Legs?.With<LockStandingLegs>().With<TiltSittingLegs>(legs => legs.m_TiltAngle = 20f);
        if (Limbs.Names.Contains("tail"))
            Limbs["tail"].With<RaiseSittingTail>(tail => (tail.m_RaiseAngle, tail.m_RangeScale) = (15f, 1f));
    }

    private Socket AddHand(string forearm, string name, Vector2 onQuilt)
    {
        var palm = Limbs.Posed(forearm, Kind.Drawing[forearm].Point("hand"));
        var hand = Carrier(name, Hold.Grip, Limbs.Dock(forearm), out var socket)
            .At(palm + s_Grip with { X = s_Grip.X * Limbs.Outwards(forearm) })
            .With<HandMark>().With<HoldingSocket>().With<PruneNonHoldable>();
        Trunk.Sketch.Holding(hand);
        foreach (var part in new Component?[] { socket.Get<MoveableAnchor>(), socket.Get<SocketProximityPoint>() }) OffInBed(part!);

        m_Bedtime.Holding(Matching(Thing(name).At(Foot + Chin + onQuilt.Rotated(-BedLean)), socket.Transform, m_IsInBed));
        return socket;
    }

    // On going to bed or on getting up, a part takes the place and the turn of a mark.
    private Sketch Matching(Sketch mark, Transform part, Component isSo) => mark
        .With(out TransformProvider here, it => it.Transform = it.Object.Transform)
        .With(out TransformProvider moved, it => it.Transform = part)
        .With(out SignalGate gate, it => (it.m_SignalProvider, it.m_BoolProvider) = (m_WentToBedOrGotUp, isSo))
        .With<TransformStateMatcher>(it =>
        {
            it.m_SignalProvider = gate;
            (it.m_TransformProvider, it.m_ReferenceTransformProvider) = (moved, here);
        });

    private void OffInBed(Component part) => m_Bedtime.With(Switching(part, m_WentToBedOrGotUp, m_IsUp));
}
