using VantoPlayset.Core;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;

namespace Nestwick.Studio;

/// <summary>What the curtain and the nap room's panel have in common.</summary>
internal static class Sliders
{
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

    /// <summary>Lets a rectangle of a layer drag a panel, and keep fingers and pieces from all that lies behind it.</summary>
    public static Sketch Covering(this Sketch part, Site school, Rect area, SlidingPanel panel) => part
        .Handle(school, area, panel.Get<Grabbable>()!)
        .With<BoxShape>(box => (box.Offset, box.Size) = (area.Center, area.Size))
        .With<SocketBlocker>();
}
