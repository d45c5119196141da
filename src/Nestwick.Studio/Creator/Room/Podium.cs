/*
 * Builds the sliding podium and wires up the friend's behaviour on it. The friend's layer goes to
 * the preview, while the behaviour gets the grab reactor, the leg lock and the timeouts and
 * attention parts that sit on the inactive Habits object. Both preview and behaviour go back to
 * the dressing room, which connects them to the controller later.
 */
using VantoCore.Depth;
using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;
using VantoPlayset.Rigs.Behaviours;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>Where the friend stands, with the mirror behind it, and all that makes it look about and react.</summary>
internal static class Podium
{
    /// <summary>
    /// Applies to the Friend layer alone, so the mirror and the podium keep their drawn size.
    /// </summary>
    private const float FriendScale = 1.2f;

    public static Sketch Make(
        Camera camera, Transform middle, Transform side, out CharacterPreview preview, out CharacterPreviewBehaviour life)
    {
        // The mover knows three places, of which 0 and 1 are both the middle and 2 is the side.
        // Whoever picks a place by its index relies on this order.
        var podium = Layered("Podium")
            .Sliding(out var mover, middle, middle, side)
            .Touchable(camera, FriendPriority, 240f, 400f, Pixels(0f, -200f))
            .With(out Grabbable handle)
            .With<TouchAreaGrabber>()
            .With(out GrabReactor reactor, reactor => reactor.m_Grabbable = handle)
            .With(out CharacterPreviewLegLock legLock)
            .Holding(
                Shown(Dressing("Mirror")).At(Pixels(0f, -82f)).Sorted(-1),
                Shown(Dressing("Podium")),
                Shown(DrawingDesk.Art.Get("effects/GroundShadow")).Scaled(1.4f, 1f),
                Thing("Friend").With(out Layer friend).Scaled(FriendScale),
                Thing("Habits").Inactive()
                    .With(out TimeoutBehaviour eating, timeout => timeout.m_Duration = 2f)
                    .With(out TimeoutBehaviour reacting, timeout => timeout.m_Duration = 1.5f)
                    .With(out LookTargetFocuser noticing, LookFar)
                    .With(out LookTargetDefocuser tiring, attention =>
                    {
                        // Sets the pace and reach shared with the focuser. The span that follows,
                        // 0.4, is four of its intervals of 0.1.
                        LookFar(attention);
                        attention.m_AttentionSpan = 0.4f;
                    }))
            .With(out CharacterPreviewBehaviour behaviour, behaviour =>
            {
                (behaviour.m_ReactionProbability, behaviour.m_MinReactionInterval) = (0.3f, 6f);
                (behaviour.m_GrabReactor, behaviour.m_LegLocker) = (reactor, legLock);
                (behaviour.m_EatReactionTimeoutBehaviour, behaviour.m_FaceReactionTimeoutBehaviour) = (eating, reacting);
                (behaviour.m_LookTargetFocuser, behaviour.m_LookTargetDefocuser) = (noticing, tiring);
            });

        // Hats and wings reach out before the flower, which can still be turned there.
        podium.With<DrawnTouchArea>(area =>
        {
            (area.m_Camera, area.RendererSearchRoot) = (camera, friend.Transform);
            (area.m_Priority, area.m_PassTouchesThrough) = (FriendPriority - 1, true);
        });

        // A lambda cannot capture an out parameter, so the wiring uses the local and the caller
        // gets it here.
        life = behaviour;
        return podium.With(out preview, preview =>
        {
            (preview.m_Camera, preview.m_PositionMover) = (camera, mover);
            (preview.m_Layer, preview.m_Behaviours) = (friend, behaviour);
        });
    }

    /// <summary>
    /// Used for noticing and for tiring, so that both look equally often and equally far.
    /// </summary>
    private static void LookFar(AttentionBehaviour attention) => (attention.m_Interval, attention.m_ViewExtent) = (0.1f, 10f);
}
