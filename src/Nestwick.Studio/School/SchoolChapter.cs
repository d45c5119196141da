using VantoNavigation.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Rigs;
using VantoPlayset.Scene;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Nestwick.Studio;

/// <summary>The school: the scene that the child plays in.</summary>
internal static class SchoolChapter
{
    public static void Write(Book book) => book.Content(ShellChapter.ContentName).AddScene("Main", Make(SchoolLayout.Read()));

    private static Sketch Make(SchoolLayout layout)
    {
        var rig = new PanRig(layout);
        var toys = new PieceWorkshop(rig.Camera);
        var stock = new Stock(layout, toys);
        var modes = new Modes(layout, rig, toys);
        var rooms = new Rooms(layout);
        var furnishings = new Furnishings(layout, new Places(toys, stock), new Answers(rig.Camera), rooms).Make();
        foreach (var room in layout.Rooms) stock.SettleOnFloor(room, modes.FloorSocket);

        // The managers come first, so that they are there when the others wake. Among layers, later is nearer.
        return Thing("School").With<PlaysetSceneController>().With<LayerRootHelper>(helper => helper.m_RootLayers = [rig.Layers]).Holding(
            Thing("Managers").With<SocketManager>().With<SpotManager>().With<RigManager>()
                .With<MusicManager>(music => music.m_StartFadeDuration = 1f),
            toys.Kit,
            rig.Make(
                rooms.Sky(),
                rig.Content.With(out SocketProximityMap map).Holding(
                    rooms.Backdrops(),
                    rooms.WindowViews(),
                    rooms.Walls(),
                    furnishings,
                    modes.Floor,
                    modes.Air,
                    modes.Hand,
                    stock.Stagings(rig),
                    Soundscape.Outdoors(layout))),
            modes.Acceptors(map),
            stock.Inventory(),
            Soundscape.Music(),
            HomeButtonSketch.Make());
    }
}
