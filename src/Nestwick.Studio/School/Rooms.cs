using VantoPlayset.Time;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>All that lies behind the furniture: sky, backdrops, the views through the windows, walls and floors.</summary>
internal sealed class Rooms
{
    private const string ViewLayer = "layer-0-view", BlueLayer = "layer-0-sky";

    private readonly SchoolLayout m_Layout;
    private readonly Dictionary<RoomLayout, Sketch> m_Walls;

    public Rooms(SchoolLayout layout, Camera camera)
    {
        m_Layout = layout;
        m_Walls = layout.Rooms.ToDictionary(room => room, Wall);

        // The camera clears to the sky's blue: drawn, it would cost a machine without a graphics card a tenth of each frame.
        camera.Background = Art(layout.Sky)[BlueLayer].Mesh.Colors[0];
        Sky = Picture(Art(layout.Sky).Without(BlueLayer)).Holding(NightSky());

        // Three tiles are enough: a backdrop moves little while the outdoor rooms go by.
        Backdrops = Layered("Backdrops").Holding(layout.Backdrops.Select(backdrop =>
            PanRig.Distant(backdrop.Art, layout.MiddleOf(layout.Outdoors), backdrop.Parallax).Holding(
                Enumerable.Range(-1, 3).Select(tile => Picture(Art(backdrop.Art)).DarkAtNight().At(tile * PanRig.View.X, 0f)))));
        WindowViews = Layered("Window views").Holding(layout.Rooms.Where(room => Art(room.Art).HasGroup(ViewLayer)).Select(room =>
            PanRig.Distant(room.Name, layout.MiddleOf(room), layout.WindowParallax).Holding(View(Art(room.Art)[ViewLayer]))));
        Walls = Layered("Rooms").Holding(
            [Mirrored(layout.Rooms[0], layout.Left), .. m_Walls.Values, Mirrored(layout.Rooms[^1], layout.Right)]);
    }

    /// <summary>The picture that stands still behind everything.</summary>
    public Sketch Sky { get; }

    /// <summary>What stands in the sky, and sets behind the hills.</summary>
    public Sketch Heavens { get; } = Layered("Heavens");

    /// <summary>The far hills and trees.</summary>
    public Sketch Backdrops { get; }

    /// <summary>What is seen through the windows.</summary>
    public Sketch WindowViews { get; }

    /// <summary>The rooms in a row. Past each end stands the mirror image of the last room, for a view that is pulled too far.</summary>
    public Sketch Walls { get; }

    /// <summary>The layers of a room that stand among its things.</summary>
    public static Sketch Front(RoomLayout room, RoomFront front) => Picture(Art(room.Art).Only(front.Layers), $"{room.Name} front");

    /// <summary>The picture of one room.</summary>
    public Sketch WallOf(RoomLayout room) => m_Walls[room];

    private static Drawing Art(string name) => DrawingDesk.Art.Get($"rooms/{name}");

    // It lies before the sky of the day, and is faded in.
    private static Sketch NightSky()
    {
        var sky = Layered("Night sky").As(out var item);
        var stars = MeshRenderer.AddTo(item, Art("far-sky-night").Mesh, new(Shader.VertexColor) { Color = Rgba.White with { A = 0f } });
        return sky.With<TimeStateFader>(it =>
        {
            it.Renderer = stars;
            it.OpaqueTime = TimeState.Night;
            it.Response = Night.Response;
            it.Damping = Night.Kept;
        });
    }

    // What is the sun by day stays bright at night, as the moon.
    private static IEnumerable<Sketch> View(Drawing view) => view.HasGroup("sun")
        ? [Picture(view.Without("*")).DarkAtNight(), Picture(view["sun"]), Picture(view["land"]).DarkAtNight()]
        : [Picture(view).DarkAtNight()];

    // Indoors the lights stay on.
    private static Sketch Lit(RoomLayout room, Sketch picture) => Art(room.Art).HasGroup("*-lawn") ? picture.DarkAtNight() : picture;

    private Sketch Wall(RoomLayout room)
    {
        var art = Art(room.Art).Without(room.Front?.Layers ?? []);
        return Lit(room, Picture(art.HasGroup(ViewLayer) ? art.Without(ViewLayer) : art, room.Name)).At(m_Layout.MiddleOf(room), 0f);
    }

    private Sketch Mirrored(RoomLayout room, float edge) =>
        Lit(room, Picture(Art(room.Art), $"beyond {room.Name}")).At(2f * edge - m_Layout.MiddleOf(room), 0f).Scaled(-1f, 1f);
}
