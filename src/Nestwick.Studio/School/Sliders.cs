using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>What the curtain and the nap room's panel have in common.</summary>
internal static class Sliders
{
    /// <summary>The render layer of the screens. No camera shows it.</summary>
    private const int ScreenLayer = 10;

    /// <summary>Lets a part slide sideways between two x of its parent. A tap carries it all the way, to a knock.</summary>
    public static Sketch Sliding(this Sketch part, Site school, float left, float right, out SlidingPanel panel)
    {
        var (swish, knock) = (school.Sound("CurtainSlide"), school.Sound("WoodKnock"));
        return part.With<Moveable>().With(out Grabbable hold).SoundingOnGrab(hold, school.Sound("ClothPickUp")).With(out panel, it =>
        {
            (it.m_StopA, it.m_StopB) = (left, right);
            it.m_Friction = 0.06f;
            it.m_DragStiffness = 0.5f;
            it.m_TapStrength = 0.35f;
            (it.m_SwipeAudio, it.m_SwipeVolumeRange) = (swish, 0.2f);
            (it.m_ImpactAudio, it.m_ImpactVolumeRange) = (knock, 0.15f);
        });
    }

    /// <summary>Keeps a stack on a place from reaching behind a panel.</summary>
    public static Sketch BehindPanel(this Sketch place, Site school) =>
        place.With<PruneBlockedStack>(it => (it.m_StackBase, it.m_Destination) = (it.Get<Socket>(), school.Modes.AirSocket));

    /// <summary>Keeps the fingers on a drawing that lies before a panel from that panel. They can still pan the view.</summary>
    public static Sketch Screen(Drawing drawing) => Layered("Screen").OnLayer(ScreenLayer).Outlined(drawing.Mesh);

    /// <summary>Lets a rectangle of a layer drag a panel, and keep fingers and pieces from all that lies behind it.</summary>
    public static Sketch Covering(this Sketch part, Site school, Rect area, SlidingPanel panel) => part
        .Handle<BlockableTouchArea>(school, area, panel.Get<Grabbable>()!)
        .Then(item => item.Get<BlockableTouchArea>()!.BlockerLayer = 1 << ScreenLayer)
        .With<BoxShape>(box => (box.Offset, box.Size) = (area.Center, area.Size))
        .With<SocketBlocker>();
}
