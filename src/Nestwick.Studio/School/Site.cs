using VantoPlayset.Sockets;

namespace Nestwick.Studio;

/// <summary>The school while it is being built: all that a <see cref="Fixture"/> may need of its surroundings.</summary>
internal sealed class Site
{
    private readonly List<Fixture> m_Fixtures = [];

    public Site(SchoolLayout layout)
    {
        Layout = layout;
        Rig = new(layout);
        Rig.Content.With(out SocketProximityMap map).With(out SocketBlockerMap blockers);
        PlaceMap = map;
        Blockers = blockers;
        Toys = new(Rig.Camera);
        Stock = new(layout, Toys);
        Modes = new(layout, Rig, Toys);
        Rooms = new(layout, Camera);
        Places = new(Toys, Stock, Modes);
    }

    /// <summary>The top of the scene: for managers, and for what stays outside the layers and does not pan.</summary>
    public Sketch Root { get; } = Thing("School");

    /// <summary>Where everything stands.</summary>
    public SchoolLayout Layout { get; }

    /// <summary>The panned content and what moves it.</summary>
    public PanRig Rig { get; }

    /// <summary>The camera through which fingers are seen.</summary>
    public Camera Camera => Rig.Camera;

    /// <summary>The sockets of hand, air and floor.</summary>
    public Modes Modes { get; }

    /// <summary>All points that take what is let go near them.</summary>
    public SocketProximityMap PlaceMap { get; }

    /// <summary>All that keeps the places behind it from taking anything.</summary>
    public SocketBlockerMap Blockers { get; }

    /// <summary>Makes bare places.</summary>
    public PieceWorkshop Toys { get; }

    /// <summary>The templates of the pieces, their homes and their numbers.</summary>
    public Stock Stock { get; }

    /// <summary>Makes places, supplies and lists of kinds from the layout.</summary>
    public Places Places { get; }

    /// <summary>The pictures behind the furniture.</summary>
    public Rooms Rooms { get; }

    /// <summary>The fixtures that are made so far.</summary>
    public IReadOnlyList<Fixture> Fixtures => m_Fixtures;

    /// <summary>What stands for a one-shot sound: "Splash" lets its variants take turns. Loops need an audio object of their own.</summary>
    public SceneObject Sound(string name) => Toys.Sounds.Named(name);

    /// <summary>The one fixture of a class. Ask in <see cref="Fixture.Connect"/> or in a set-up, when all are made.</summary>
    public T Find<T>() where T : Fixture =>
        All<T>() is [var only] ? only : throw new ContentException($"The school has {All<T>().Count} of {typeof(T).Name}, not one.");

    /// <summary>All fixtures of a class, room by room.</summary>
    public List<T> All<T>() where T : Fixture => [.. m_Fixtures.OfType<T>()];

    /// <summary>Makes every fixture of the layout, and then lets them find each other.</summary>
    public void Furnish()
    {
        foreach (var room in Layout.Rooms) m_Fixtures.AddRange(room.Fixtures.Select(fixture => Fixture.Build(this, room, fixture)));
        foreach (var fixture in m_Fixtures) fixture.Connect();
    }
}
