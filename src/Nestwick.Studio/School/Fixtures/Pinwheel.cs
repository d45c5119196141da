using Nestwick.Force;
using VantoPlayset.Core;
using VantoPlayset.Spots.Common;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The pinwheel, which fingers turn, and whatever is carried or thrown past it.</summary>
internal sealed class Pinwheel : Fixture
{
    /// <summary>One swipe sets it racing.</summary>
    private const float Mass = 0.2f;

    /// <summary>In degrees a frame. From half the way to the next of its four blades on, it would seem to turn backwards.</summary>
    private const float TopSpeed = 20f;

    protected override void Make()
    {
        var blades = Art["blades"];
        var radius = 1.2f * blades.Bounds.YMax;
        var area = Rect.Around(default, new(2f * radius));
        Root.Holding(
            Shadow(),
            Picture(Art["stick"]),
            Picture(blades).With(out Rotatable wheel, it => (it.m_LocalEndPoint, it.m_Mass) = (new(0f, radius), Mass))
                .With<Spinner>().With(out Grabbable hold).Handle(School, area, hold)
                .Whirring(wheel, "WhirrLoop", fullSpeed: 0.2f * radius, lowestPitch: 0.5f),
            Picture(Art["hub"]),

            // A mere touch stirs it, one way or the other as its arm happens to stand.
            Layered("Breath").At(blades.Origin).Sensing(School, out _, area).Sounding(School.Sound("PaperPickUp"))
                .Pushing(ForceUtil.ForceDirection.Left, 0.02f, wheel));
        Root.With<SpinnerDriver>(it =>
        {
            (it.m_AirSocket, it.m_HandSocket) = (School.Modes.AirSocket, School.Modes.HandSocket);
            (it.m_Friction, it.m_MaxAngularVelocity) = (0.015f, TopSpeed);
        });
    }
}
