using Nestwick.Force;
using VantoPlayset.Sockets;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>Builds one thing that stays put. The layout names a class in <c>Fixtures</c>, and nothing else lists them.</summary>
internal abstract class Fixture
{
    /// <summary>What there is around it.</summary>
    public Site School { get; private set; } = null!;

    /// <summary>The room that it stands in.</summary>
    public RoomLayout Room { get; private set; } = null!;

    /// <summary>Where it stands and what it holds.</summary>
    public FixtureLayout Layout { get; private set; } = null!;

    /// <summary>Its object: a layer at the middle of its foot, named like its drawing. Later children are nearer.</summary>
    public Sketch Root { get; private set; } = null!;

    /// <summary>Where that stands in the panned content.</summary>
    public Vector2 Foot => Pixels(Layout.X, Layout.Y) + new Vector2(School.Layout.MiddleOf(Room), 0f);

    /// <summary>Its drawing.</summary>
    public Drawing Art => DrawingDesk.Art.Get($"fixtures/{Layout.Art ?? Layout.Is}");

    /// <summary>Builds what a line of the layout names.</summary>
    /// <exception cref="ContentException">There is no such class.</exception>
    public static Fixture Build(Site school, RoomLayout room, FixtureLayout layout)
    {
        if (Type.GetType($"Nestwick.Studio.Fixtures.{layout.Is}") is not { } type || Activator.CreateInstance(type) is not Fixture fixture)
            throw new ContentException($"The room \"{room.Name}\" has a \"{layout.Is}\", but Nestwick.Studio.Fixtures has no such class.");

        fixture.School = school;
        fixture.Room = room;
        fixture.Layout = layout;
        fixture.Root = Layered(layout.Art ?? layout.Is).At(fixture.Foot);
        fixture.Make();
        return fixture;
    }

    /// <summary>Wires it to other fixtures, once all of them are made: see <see cref="Site.Find{T}"/>.</summary>
    public virtual void Connect() { }

    /// <summary>Fills <see cref="Root"/>.</summary>
    protected abstract void Make();

    /// <summary>Its shadow on the ground: flatter than a toy's, or the wide feet of the furniture would darken the floor.</summary>
    protected Sketch Shadow()
    {
        var shadow = DrawingDesk.Art.Get("effects/GroundShadow");
        var scale = Art.Length("foot") / shadow.Length("foot");
        return Picture(shadow).At(Pixels(5f, 0f)).Scaled(scale, scale * 0.7f);
    }

    /// <summary>All its places where the layout has them, and before them its supply, whose newcomers may come with an effect.</summary>
    protected Sketch Places(Effect? onOffer = null)
    {
        var places = Layered("Places").Holding(Layout.Places.Select((_, index) => Place(index)));
        return Layout.Supply is { } supply ? places.Holding(School.Places.Make(Room, supply, onOffer)) : places;
    }

    /// <summary>One of its places where the layout has it, with whoever is at home there.</summary>
    protected Sketch Place(int index) => School.Places.Make(Room, Layout.Places[index]);

    /// <summary>Only the socket of a place, at the origin: for a seat that rides on a moving part, or is wired further.</summary>
    protected Sketch Seat(int index, out Socket socket) => School.Places.Socket(Room, Layout.Places[index], out socket);

    /// <summary>Where the layout has one of its places.</summary>
    protected Vector2 PointOf(int index) => Pixels(Layout.Places[index].X, Layout.Places[index].Y);

    /// <summary>The plain answer to a finger: a sound, perhaps an effect, and unless it is rigid, a duck and a spring back.</summary>
    protected void AnswerTouch(string sound, bool gives = true, Effect? effect = null)
    {
        List<Component> pushed = gives ? [TouchAnswer.Springy(Root, Art.Bounds.YMax)] : [];
        if (effect is not null)
        {
            Root.Holding(effect.Make(out var particles).At(Art.Bounds.Center.X, Art.Bounds.YMax * 0.7f)
                .With(out ParticlesOnForce shown, it => it.m_ParallaxParticles = particles));
            pushed.Add(shown);
        }

        Root.Holding(TouchAnswer.Sensor(School, Art, out _).Answering(School.Sound(sound), [.. pushed]));
    }
}
