using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Nestwick.Studio;

/// <summary>Makes the pieces of one scene, and the places that hold them.</summary>
public sealed partial class PieceWorkshop
{
    private readonly Camera m_Camera;
    private readonly SoundBank m_Sounds = new();
    private readonly SignalingSpotDriver m_EachFrame;

    // Validators and switches name a type of component by pointing at one.
    private readonly Dictionary<Fit, Component> m_SampleMarks = [];
    private readonly AudioOnEnable m_SampleSound;
    private readonly MeshRenderer m_SampleRenderer;

    /// <summary>Opens a workshop for the scene that a camera shows.</summary>
    public PieceWorkshop(Camera camera)
    {
        m_Camera = camera;
        var samples = Thing("Samples").Inactive().With(out m_SampleSound).With(out m_SampleRenderer);
        foreach (var fit in Enum.GetValues<Fit>().Where(fit => fit != Fit.Any)) m_SampleMarks[fit] = samples.Object.Add(MarkOf(fit));
        Kit = Thing("Piece Kit").With(out m_EachFrame).Holding(m_Sounds.Sketch, samples);
    }

    /// <summary>What all pieces share. It has to be in the scene, once, and outside its layers.</summary>
    public Sketch Kit { get; }

    /// <summary>The sounds that the scene keeps once for all who play them.</summary>
    internal SoundBank Sounds => m_Sounds;

    /// <summary>Makes a piece of a kind, such as "Apple" or "Teb".</summary>
    public PieceTemplate Template(string name) => PieceKinds.Get(name) is var kind && kind.IsCast ? Character(kind) : Toy(kind);

    /// <summary>Makes the validators that keep a snapping acceptor to what fits where.</summary>
    public Sketch Rules(SnappingPieceAcceptor acceptor) => m_SampleMarks.Values.Aggregate(Thing("What Fits Where"), (rules, mark) =>
        rules.With<SnappingPieceTypeValidator>(rule => (rule.m_Acceptor, rule.m_SocketType, rule.m_PieceType, rule.m_Mode) =
            (acceptor, mark, mark, SnappingPieceTypeValidator.Modes.SocketTypeRequiresPieceType)));

    /// <summary>Makes a socket for one piece, which snaps into it and stays there through a tap.</summary>
    /// <remarks>One that takes no drops is filled only by a supply or a staging.</remarks>
    public Sketch Place(string name, Fit fit, Hold hold, out Socket socket, bool takesDrops = true)
    {
        var place = Thing(name).With<Layer>().With(out socket).With<Moveable>()
            .With<SocketSnapper>(snapper => snapper.m_AnchorType = AnchorOf(hold).FullName)
            .With<DetachOnGrab>();
        if (takesDrops) place.With<SocketProximityPoint>();
        if (fit != Fit.Any) place.Object.Add(MarkOf(fit));
        return SwitchingOn(place, m_SampleSound);
    }

    /// <summary>Lets the pieces in a floor's socket land with a sound and cast their shadows.</summary>
    public Sketch AsGround(Sketch floor) => SwitchingOn(SwitchingOn(floor, m_SampleSound), m_SampleRenderer);

    // Only a piece's first component of the type is switched: see Footing.
    private static Sketch SwitchingOn(Sketch socket, Component sample)
    {
        foreach (var isLeaving in new[] { false, true })
        {
            socket.With<SetAttachedComponentTypeEnabled>(it =>
                (it.m_Socket, it.m_SearchType, it.m_IsDetachMode, it.m_EnabledValue) = (it.Get<Socket>(), sample, isLeaving, !isLeaving));
        }

        return socket;
    }

    private static Type MarkOf(Fit fit) => fit switch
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

    private static Type AnchorOf(Hold hold) => hold switch
    {
        Hold.Seat => typeof(ButtAnchor),
        Hold.Hook => typeof(HookAnchor),
        Hold.Grip => typeof(GripAnchor),
        _ => typeof(FootAnchor),
    };
}
