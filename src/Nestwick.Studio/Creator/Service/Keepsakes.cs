/*
 * Builds the places where a friend is photographed and the controller that weighs changes to
 * decide on a picture. Make puts a capturer and a moments controller on one object, then adds
 * three inactive backdrops and registers a shot for each. The scores are turned from sorts of wear
 * into slots with the wardrobe's help.
 */
using VantoCore.Depth;
using VantoKinlo.Creator;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The picture that is taken of a friend on the way out: its backdrops, and how much must have changed for another.</summary>
internal static class Keepsakes
{
    /// <summary>
    /// Half the height of the picture. It sets both camera size and viewpoint, so the view is 560
    /// pixels tall with one edge at the backdrop's origin.
    /// </summary>
    private const float HalfHeight = 280f;

    /// <summary>
    /// Sorts in one bracket form a single group with one score.
    /// </summary>
    private static readonly (Wear[] Sorts, int Score)[] s_Scores =
    [
        ([Wear.Head, Wear.Skin], 50),
        ([Wear.Hair], 50),
        ([Wear.Clothing], 50),
        ([Wear.Costume], 50),
        ([Wear.Hat, Wear.Covering, Wear.Eyewear], 35),
        ([Wear.Footwear, Wear.Accessory, Wear.HandAccessory], 35),
    ];

    public static Sketch Make(Wardrobe wardrobe, CharacterCreatorController creator, out CreatorMomentsController moments)
    {
        var studio = Layered("Keepsakes").With(out CreatorMomentCapturer capturer).With(out moments, moments =>
        {
            (moments.m_CharacterCreator, moments.m_MomentCapturer) = (creator, capturer);
            moments.m_SlotChangeScores =
                [.. s_Scores.Select(group => new SlotGroupScore { m_Slots = [.. wardrobe.SlotsOf(group.Sorts)], m_Score = group.Score })];
        });
        foreach (var name in (string[])["MomentMeadow", "MomentStage", "MomentParty"])
        {
            // Each drawing must have a "stand" point, where the friend is placed; without it,
            // Point throws.
            studio.Holding(Thing(name).Inactive().With(out Layer backdrop).Holding(
                Shown(Dressing(name)),
                Thing("Stand").At(Dressing(name).Point("stand")).With(out Layer stand),
                Thing("Viewpoint").At(Pixels(0f, -HalfHeight)).As(out var viewpoint)));
            capturer.m_ShotConfigs.Add(new()
            {
                m_BackgroundRoot = backdrop,
                m_CharacterPositions = [stand],
                m_CameraPosition = viewpoint.Transform,
                m_CameraSize = Units(HalfHeight),
            });
        }
        return studio;
    }
}
