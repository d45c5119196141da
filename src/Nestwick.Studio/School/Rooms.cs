using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>All that lies behind the furniture: sky, backdrops, the views through the windows, walls and floors.</summary>
internal sealed class Rooms(SchoolLayout layout)
{
    private const string ViewLayer = "layer-0-view";

    /// <summary>The colour of the night, thin enough to see the walls through.</summary>
    private static readonly Rgba s_Dusk = new(0.24f, 0.26f, 0.68f, 0.5f);

    private readonly Sketch m_Shades = Layered("Shades");

    /// <summary>The layers of a room that stand among its things.</summary>
    public static Sketch Front(RoomLayout room, RoomFront front) => Picture(Art(room.Art).Only(front.Layers), $"{room.Name} front");

    public Sketch Sky() => Picture(Art(layout.Sky));

    /// <summary>Three tiles are enough: a backdrop moves little while the outdoor rooms go by.</summary>
    public Sketch Backdrops() => Layered("Backdrops").Holding(layout.Backdrops.Select(backdrop =>
        PanRig.Distant(backdrop.Art, layout.MiddleOf(layout.Outdoors), backdrop.Parallax).Holding(
            Enumerable.Range(-1, 3).Select(tile => Picture(Art(backdrop.Art)).At(tile * PanRig.View.X, 0f)))));

    public Sketch WindowViews() => Layered("Window views").Holding(layout.Rooms
        .Where(room => Art(room.Art).HasGroup(ViewLayer))
        .Select(room => PanRig.Distant(room.Name, layout.MiddleOf(room), layout.WindowParallax).Showing(Art(room.Art).Only(ViewLayer))));

    /// <summary>The rooms in a row. Past each end stands the mirror image of the last room, for a view that is pulled too far.</summary>
    public Sketch Walls() => Layered("Rooms").Holding([
        Mirrored(layout.Rooms[0], layout.Left),
        .. layout.Rooms.Select(Wall),
        Mirrored(layout.Rooms[^1], layout.Right),
        m_Shades]);

    /// <summary>Lays a veil over the walls of a room, switched off.</summary>
    public MeshRenderer Shade(RoomLayout room)
    {
        var (half, top) = (SchoolLayout.Scene(room.Width) / 2f, PanRig.View.Y);
        Vector3[] corners = [new(-half, 0f, 0f), new(half, 0f, 0f), new(half, top, 0f), new(-half, top, 0f)];
        var mesh = new TriangleMesh(corners, [0, 1, 2, 0, 2, 3], [s_Dusk, s_Dusk, s_Dusk, s_Dusk]);
        m_Shades.Holding(Layered(room.Name).At(layout.MiddleOf(room), 0f).As(out var veil));
        var renderer = MeshRenderer.AddTo(veil, mesh);
        renderer.Enabled = false;
        return renderer;
    }

    private static Drawing Art(string name) => DrawingDesk.Art.Get($"rooms/{name}");

    private Sketch Wall(RoomLayout room)
    {
        var art = Art(room.Art).Without(room.Front?.Layers ?? []);
        return Picture(art.HasGroup(ViewLayer) ? art.Without(ViewLayer) : art, room.Name).At(layout.MiddleOf(room), 0f);
    }

    private Sketch Mirrored(RoomLayout room, float edge) =>
        Picture(Art(room.Art), $"beyond {room.Name}").At(2f * edge - layout.MiddleOf(room), 0f).Scaled(-1f, 1f);
}
