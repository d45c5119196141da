/*
 * Builds the school scene and adds it as "Main" to the content that ShellChapter describes. Make
 * works on one Site, which holds the rig, the stock, the rooms and the fixtures that the later
 * steps share. It first adds managers, mealtimes, furnishings and pieces to that site, and then
 * hangs the finished parts under the root. The order matters, because the last expression reads
 * what the earlier calls have collected.
 */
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
    public static void Write(Book book) =>
        book.Content(ShellChapter.ContentName).AddScene("Main", Make(SchoolLayout.Read(), Wardrobe.Of(book)));

    private static Sketch Make(SchoolLayout layout, Wardrobe wardrobe)
    {
        var school = new Site(layout);
        var (rig, modes) = (school.Rig, school.Modes);

        // The managers come first, so that they are there when the others wake. Among layers, later is nearer.
        school.Root.With<PlaysetSceneController>().With<LayerRootHelper>(helper => helper.m_RootLayers = [rig.Layers]).Holding(
            Thing("Managers").With<SocketManager>().With<SpotManager>().With<RigManager>()
                .With<MusicManager>(music => music.m_StartFadeDuration = 1f),
            school.Toys.Kit);
        Mealtimes.AddTo(school);

        var furnishings = Furnishings.Make(school);
        Fixtures.Wand.Enchant(school);
        // Each home is noted twice: in the staging whose room lies nearest, and in the count
        // behind its kind's supply.
        foreach (var room in layout.Rooms) school.Stock.SettleOnFloor(room, modes.FloorSocket);
        Roster.AddTo(school, wardrobe);

        // Settling must be done by now, since Stagings and Inventory read those notes. Soundscape
        // looks up the nap panel and the big wheel, and throws unless exactly one of each is made.
        return school.Root.Holding(
            rig.Make(
                school.Rooms.Sky,
                rig.Content.Holding(
                    school.Rooms.Heavens,
                    school.Rooms.Backdrops,
                    school.Rooms.WindowViews,
                    school.Rooms.Walls,
                    furnishings,
                    modes.Floor,
                    modes.Air,
                    modes.Hand,
                    Pooping.Make(school),
                    school.Stock.Stagings(rig),
                    Soundscape.Make(school))),
            modes.Acceptors(school.PlaceMap, school.Blockers),
            school.Stock.Inventory(),
            HomeButtonSketch.Make()).Restorable(school);
    }
}
