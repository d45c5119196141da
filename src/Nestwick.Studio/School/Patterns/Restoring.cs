using Nestwick.Pieces;
using Nestwick.Studio.Fixtures;
using VantoPlayset.Panning;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;
using VantoPlayset.Spots.Water;
using VantoPlayset.Time;
using VantoPlayset.Toggles;

namespace Nestwick.Studio;

/// <summary>Lets the school be put back as it was after a visit to the creator.</summary>
/// <remarks>
/// Floor, air, places, stores, vehicles, seesaw and big wheel bring their own records. Doors come back shut, and what they offered has gone
/// home.
/// </remarks>
internal static class Restoring
{
    /// <summary>Adds the restorer and the records of view, time, panels and spells, and numbers all. Call it on the whole school.</summary>
    public static Sketch Restorable(this Sketch root, Site school) =>
        root.With<PlaysetSceneRestorer>(restorer => restorer.m_SocketBlockerMap = school.Blockers).Then(scene =>
        {
            foreach (var pan in All<PanController>(scene)) pan.Object.Author<RestorablePanController>();
            foreach (var time in All<TimeStateManager>(scene)) time.Object.Author<RestorableTimeState>(it => it.TimeStateManager = time);
            foreach (var panel in All<SlidingPanel>(scene))
                panel.Object.Author<RestorableSlidingPanel>(it => it.m_Moveable = panel.Moveable);
            foreach (var charm in All<ToggleRouting>(scene)) charm.Toggle?.Object.Author<RestorableToggle>();

            // A second finger may be holding somebody at the tap, and no supply would bring that one back.
            Component[] transits =
            [
                school.Modes.HandSocket, school.Find<Toilet>().Drain,
                .. All<SocketSlide>(scene), .. All<PondSocketDriver>(scene), .. All<DropPieceSpawner>(scene),
            ];
            school.Modes.AirSocket.Get<RestorableRootSocket>()!.m_Transits = [.. transits.Select(transit => transit.Transform)];
            foreach (var (index, record) in All<RestorableObject>(scene).Index()) record.Identifier = index + 1;
        });

    private static List<T> All<T>(SceneObject scene) where T : Component => scene.GetAllInChildren<T>(includeInactive: true);
}
