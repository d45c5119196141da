using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>All that lies behind the furniture: sky, backdrops, the views through the windows, walls and floors.</summary>
internal sealed class Rooms
{
    private const string ViewLayer = "layer-0-view";

    /// <summary>The colour of the night, thin enough to see the walls through.</summary>
    private static readonly Rgba s_Dusk = new(0.24f, 0.26f, 0.68f, 0.5f);

    private readonly SchoolLayout m_Layout;
    private readonly Dictionary<RoomLayout, Sketch> m_Walls;
    private readonly Sketch m_Shades = Layered("Shades");

    public Rooms(SchoolLayout layout)
    {
        m_Layout = layout;
        m_Walls = layout.Rooms.ToDictionary(room => room, Wall);
        Sky = Picture(Art(layout.Sky));

        // Three tiles are enough: a backdrop moves little while the outdoor rooms go by.
        Backdrops = Layered("Backdrops").Holding(layout.Backdrops.Select(backdrop =>
            PanRig.Distant(backdrop.Art, layout.MiddleOf(layout.Outdoors), backdrop.Parallax).Holding(
                Enumerable.Range(-1, 3).Select(tile => Picture(Art(backdrop.Art)).At(tile * PanRig.View.X, 0f)))));
        WindowViews = Layered("Window views").Holding(layout.Rooms.Where(room => Art(room.Art).HasGroup(ViewLayer)).Select(room =>
            PanRig.Distant(room.Name, layout.MiddleOf(room), layout.WindowParallax).Showing(Art(room.Art).Only(ViewLayer))));
        Walls = Layered("Rooms").Holding(
            [Mirrored(layout.Rooms[0], layout.Left), .. m_Walls.Values, Mirrored(layout.Rooms[^1], layout.Right), m_Shades]);
    }

    /// <summary>The picture that stands still behind everything.</summary>
    public Sketch Sky { get; }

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

    /// <summary>Lays a veil over the walls of a room, switched off.</summary>
    public MeshRenderer Shade(RoomLayout room)
    {
        var (half, top) = (SchoolLayout.Scene(room.Width) / 2f, PanRig.View.Y);
        Vector3[] corners = [new(-half, 0f, 0f), new(half, 0f, 0f), new(half, top, 0f), new(-half, top, 0f)];
        var mesh = new TriangleMesh(corners, [0, 1, 2, 0, 2, 3], [s_Dusk, s_Dusk, s_Dusk, s_Dusk]);
        m_Shades.Holding(Layered(room.Name).At(m_Layout.MiddleOf(room), 0f).As(out var veil));
        var renderer = MeshRenderer.AddTo(veil, mesh);
        renderer.Enabled = false;
        return renderer;
    }

    private static Drawing Art(string name) => DrawingDesk.Art.Get($"rooms/{name}");

    private Sketch Wall(RoomLayout room)
    {
        var art = Art(room.Art).Without(room.Front?.Layers ?? []);
        return Picture(art.HasGroup(ViewLayer) ? art.Without(ViewLayer) : art, room.Name).At(m_Layout.MiddleOf(room), 0f);
    }

    private Sketch Mirrored(RoomLayout room, float edge) =>
        Picture(Art(room.Art), $"beyond {room.Name}").At(2f * edge - m_Layout.MiddleOf(room), 0f).Scaled(-1f, 1f);
}
