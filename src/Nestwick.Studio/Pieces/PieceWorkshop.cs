using Nestwick.Force;
using Nestwick.Holding;
using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;

namespace Nestwick.Studio;

/// <summary>Makes the pieces of one scene, and the places that hold them.</summary>
public sealed class PieceWorkshop
{
    /// <summary>The priority of the rim around a piece: below all that is drawn, so that it steals no finger from a neighbour.</summary>
    public const int RimPriority = -1;

    // Validators and switches name a type of component by pointing at one.
    private readonly Sketch m_Samples;
    private readonly AudioOnEnable m_SampleSound;
    private readonly MeshRenderer m_SampleRenderer;
    private readonly ForceOnEnable m_SamplePush;

    /// <summary>Opens a workshop for the scene that a camera shows; without one, the touch areas have to be given theirs later.</summary>
    public PieceWorkshop(Camera? camera)
    {
        Camera = camera;
        m_Samples = Thing("Samples").Inactive().With(out m_SampleSound).With(out m_SampleRenderer).With(out m_SamplePush);
        Kit = Thing("Piece Kit").With(out SignalingSpotDriver eachFrame)
            .With(out FrameCounter frames, it => it.m_SignalProvider = eachFrame)
            .With(out SerializedInt first, it => it.m_IntValue = 1)
            .With(out IntComparison hasOpened, it =>
            {
                (it.m_IntProviderA, it.m_IntProviderB) = (frames, first);
                it.m_Mode = IntComparison.Modes.GreaterThan;
            })
            .Holding(Sounds.Sketch, m_Samples);
        (EachFrame, HasOpened) = (eachFrame, hasOpened);
    }

    /// <summary>What all pieces share. It has to be in the scene, once, and outside its layers.</summary>
    public Sketch Kit { get; }

    /// <summary>The sounds that the scene keeps once for all who play them.</summary>
    internal SoundBank Sounds { get; } = new();

    internal Camera? Camera { get; }

    /// <summary>A signal in every step of the playset's loop.</summary>
    internal SignalingSpotDriver EachFrame { get; }

    /// <summary>A flag that holds after the first step of the loop, in which the scene puts its pieces into their places.</summary>
    internal IntComparison HasOpened { get; }

    /// <summary>Makes a piece of a kind, such as "Apple" or "Teb".</summary>
    public PieceTemplate Template(string name) => Template(PieceKinds.Get(name));

    /// <summary>Makes a piece of a kind, with the extras that are meant for it.</summary>
    public PieceTemplate Template(PieceKind kind)
    {
        PieceTemplate piece = kind.IsCast ? new CharacterTemplate(this, LivingBody.Drawn(kind)) : new ThingTemplate(this, kind);
        foreach (var extra in Extra.All.Where(extra => extra.IsFor(kind))) extra.AddTo(piece);
        return piece;
    }

    /// <summary>Makes the validators that keep a snapping acceptor to what fits where.</summary>
    public Sketch Rules(SnappingPieceAcceptor acceptor, bool handsToo = true)
    {
        acceptor.Object.Add<HoldingValidation>();
        var rules = Thing("What Fits Where");
        var holdable = m_Samples.Object.GetOrAdd<Holdable>();
        foreach (var fit in Enum.GetValues<Fit>().Where(fit => fit != Fit.Any))
        {
            var mark = m_Samples.Object.Add(MarkOf(fit));
            Rule(mark, SnappingPieceTypeValidator.Modes.SocketTypeRequiresPieceType, fit == Fit.Thing ? holdable : mark);
        }

        Rule(m_Samples.Object.GetOrAdd<ThingTopMark>(), SnappingPieceTypeValidator.Modes.SocketTypeExcludesPieceType,
            m_Samples.Object.GetOrAdd<WheelchairMark>());
        if (!handsToo) Rule(m_Samples.Object.GetOrAdd<HandMark>(), SnappingPieceTypeValidator.Modes.SocketTypeExcludesPieceType, holdable);
        return rules;

        void Rule(Component socket, SnappingPieceTypeValidator.Modes mode, Component piece) => rules.With<SnappingPieceTypeValidator>(it =>
        {
            (it.m_Acceptor, it.m_Mode) = (acceptor, mode);
            (it.m_SocketType, it.m_PieceType) = (socket, piece);
        });
    }

    /// <summary>Makes a socket for one piece, which snaps into it and stays there through a tap.</summary>
    /// <remarks>
    /// One that takes no drops is filled only by a supply or a staging. One where a piece only grows, rides or is handed on has to be
    /// silent, as the piece would be heard to land twice.
    /// </remarks>
    public Sketch Place(string name, Fit fit, Hold hold, out Socket socket, bool takesDrops = true, bool isSilent = false)
    {
        var place = Thing(name).With<Layer>().With(out socket).With<Moveable>()
            .With<SocketSnapper>(snapper => snapper.m_AnchorType = AnchorOf(hold).FullName)
            .With<DetachOnGrab>();
        if (takesDrops) SwitchingOn(place.With<SocketProximityPoint>(), m_SamplePush);
        if (fit != Fit.Any) place.Object.Add(MarkOf(fit));
        return isSilent ? place : SwitchingOn(place, m_SampleSound);
    }

    /// <summary>Lets the pieces in a floor's socket land with a sound and cast their shadows.</summary>
    public Sketch AsFloor(Sketch floor) => AsGround(SwitchingOn(floor, m_SampleSound));

    /// <summary>Lets the pieces in a place cast their shadows on what it stands on.</summary>
    public Sketch AsGround(Sketch place) => SwitchingOn(place, m_SampleRenderer);

    /// <summary>Makes one piece that points at nothing outside itself: it carries a kit of its own, and knows no camera.</summary>
    internal static T SelfContained<T>(Func<PieceWorkshop, T> make) where T : PieceTemplate
    {
        var workshop = new PieceWorkshop(camera: null);
        var piece = make(workshop);
        piece.Sketch.Holding(workshop.Kit);
        return piece;
    }

    internal static Type MarkOf(Fit fit) => fit switch
    {
        Fit.Thing => typeof(ThingMark),
        Fit.Cast => typeof(CastMark),
        Fit.Hat => typeof(HatMark),
        Fit.Hook => typeof(HookMark),
        Fit.Canvas => typeof(CanvasMark),
        Fit.Fruit => typeof(FruitMark),
        Fit.Cup => typeof(CupMark),
        Fit.Plant => typeof(PlantMark),
        Fit.Sprinkler => typeof(SprinklerMark),
        _ => throw new ArgumentOutOfRangeException(nameof(fit), fit, "It needs no mark."),
    };

    /// <summary>Has a socket keep a piece's first component of a sample's type switched on for as long as the piece is in it.</summary>
    private static Sketch SwitchingOn(Sketch socket, Component sample)
    {
        foreach (var isLeaving in new[] { false, true })
        {
            socket.With<SetAttachedComponentTypeEnabled>(it =>
            {
                (it.m_Socket, it.m_SearchType) = (it.Get<Socket>(), sample);
                (it.m_IsDetachMode, it.m_EnabledValue) = (isLeaving, !isLeaving);
            });
        }

        return socket;
    }

    private static Type AnchorOf(Hold hold) => hold switch
    {
        Hold.Seat => typeof(ButtAnchor),
        Hold.Hook => typeof(HookAnchor),
        Hold.Grip => typeof(GripAnchor),
        _ => typeof(FootAnchor),
    };
}
