using Nestwick.Bin;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Nestwick.Studio;

/// <summary>Keeps count of the pieces while the school is furnished, and then makes the stagings and the inventory.</summary>
internal sealed class Stock(SchoolLayout layout, PieceWorkshop toys)
{
    /// <summary>The seconds from the opening to the first greeting: by then the wipe is over.</summary>
    private const float FirstGreeting = 1.2f;

    private const float GreetingPause = 0.4f;

    private readonly Dictionary<string, PieceTemplate> m_Templates =
        PieceKinds.All.ToDictionary(kind => kind.Name, kind => toys.Template(kind.Name));

    private readonly Dictionary<StagingLayout, List<Sketch>> m_Mappings =
        layout.Stagings.ToDictionary(staging => staging, _ => new List<Sketch>());

    private readonly List<string> m_Staged = [];
    private readonly Dictionary<string, string> m_Partners = [];

    /// <summary>Stages what stands on the floor of a room.</summary>
    public void SettleOnFloor(RoomLayout room, Socket floor)
    {
        foreach (var home in room.Floor)
            Settle(room, home, floor, SchoolLayout.Scene(home.X, layout.Floor) + new Vector2(layout.MiddleOf(room), 0f));
    }

    /// <summary>Stages those who are at home in a socket.</summary>
    public void Settle(RoomLayout room, HomeLayout home, Socket socket, Vector2? ground = null)
    {
        if (home.Holds is not [var lowest, .. var riders]) return;

        // Only a character's sockets can be named, since it is never a copy. A snapping place stacks what it is given by itself;
        // on the floor each rider is put down where the top of the one below will be, and snaps to it.
        var (carrier, sole) = (Template(lowest), ground ?? default);
        Stage(room, lowest, socket, sole);
        foreach (var (below, rider) in home.Holds.Zip(riders))
        {
            var top = Template(below).Top ?? throw new ContentException($"{below} cannot carry {rider}.");
            sole += top.Position - Template(below).Foot;
            Stage(room, rider, PieceKinds.Get(below).IsCast ? top : ground is null ? socket : null, sole);
        }

        foreach (var (held, hand) in new[] { (home.Left, carrier.LeftHand), (home.Right, carrier.RightHand) })
        {
            if (held is not null) Stage(room, held, hand ?? throw new ContentException($"{lowest} has no hand for {held}."));
        }
    }

    /// <summary>Stages one who comes from outside the inventory, if at all, on the floor.</summary>
    public void SettleGuest(Type kind, GuestLayout home, Socket floor) => m_Mappings[Nearest(home.Room)].Add(Thing(kind.Name)
        .At(layout.MiddleOf(home.Room) + SchoolLayout.Scene(home.X), 0f)
        .With<PieceSocketMapping>(mapping => (mapping.m_SKU, mapping.m_Socket) = (PieceSKU.KeyOf(kind), floor)));

    /// <summary>The ways to begin. All of them are set up, and between them the whole school; one is glided to.</summary>
    public Sketch Stagings(PanRig rig) => Thing("Stagings")
        .With<StagingController>(controller =>
        {
            controller.m_PanController = rig.Controller;

            // Half a view, and slowly enough to outlast the wipe: the glide is what tells a child that there is more to the side.
            (controller.m_PanDistance, controller.m_PanForce) = (PanRig.View.X / 2f, 0.0012f);
        })
        .Holding(layout.Stagings.Select(staging => Thing(staging.Name)
            .With<Staging>(view => view.m_ProjectorPosition = layout.MiddleOf(staging.Room) + SchoolLayout.Scene(staging.X))
            .With<PieceAttacher>()
            .Holding(m_Mappings[staging])));

    /// <summary>Joins the supplies of two kinds that turn into each other, or one would run out while the other came home.</summary>
    public void Share(string kind, string partner) => m_Partners.Add(partner, kind);

    /// <summary>A supply for every kind, so that anything can be put back.</summary>
    public Sketch Inventory() => Thing("Pieces").With<PieceManager>().Holding(
        Thing("Inventory").With<PieceInventory>().Holding(m_Templates.Keys
            .GroupBy(kind => m_Partners.GetValueOrDefault(kind, kind))
            .Select(kinds => Thing(kinds.Key).With<PieceInventoryEntry>(entry => entry.m_Supply = kinds.Sum(SupplyOf))
                .Holding(kinds.Select(Marked)))));

    /// <summary>The template of a kind, to which a fixture may add.</summary>
    public PieceTemplate Template(string kind) => m_Templates[PieceKinds.Get(kind).Name];

    private StagingLayout Nearest(string room) =>
        layout.Stagings.OrderBy(staging => MathF.Abs(layout.MiddleOf(staging.Room) - layout.MiddleOf(room))).First();

    private int SupplyOf(string kind) => Math.Max(layout.Stock.CountOf(PieceKinds.Get(kind)), m_Staged.Count(staged => staged == kind));

    private Sketch Marked(string kind)
    {
        var piece = Template(kind).Sketch;
        if (layout.Stock.IsToy(kind)) piece.With<Binable>();
        return layout.Stock.IsKept(kind) ? piece.Then(root => root.Get<Piece>()?.m_IsTrashable = false) : piece;
    }

    private void Stage(RoomLayout room, string kind, Socket? socket, Vector2 sole = default)
    {
        if (PieceKinds.Get(kind).IsCast && m_Staged.Contains(kind)) throw new ContentException($"{kind} has two homes.");
        m_Staged.Add(kind);
        var start = Thing(kind).At(sole - Template(kind).Foot)
            .With<PieceSocketMapping>(mapping => (mapping.m_SKU, mapping.m_Socket) = (PieceKinds.Get(kind).Key, socket));
        var beginning = m_Mappings[Nearest(room.Name)];
        beginning.Add(start);

        // Whoever is not in the view at the end of the glide would greet only when the child comes by, and break off at once.
        if (!PieceKinds.Get(kind).IsCast || !Array.Exists(layout.Stagings, staging => staging.Room == room.Name)) return;
        var earlier = beginning.Count(other => other.Object.Get<StagedPieceFaceReactor>() is not null);
        start.With<StagedPieceFaceReactor>(greeting => greeting.m_Delay = FirstGreeting + earlier * GreetingPause);
    }
}
