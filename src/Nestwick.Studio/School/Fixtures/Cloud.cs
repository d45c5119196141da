using VantoPlayset.Core;
using VantoPlayset.Spots.PeriodicMotion;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A white cloud, which drifts up and down, and puffs when it is touched.</summary>
internal sealed class Cloud : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art).DarkAtNight().With<Moveable>()
            .With<PeriodicBobDriver>(drift => drift.m_Wave = new(0.08f, 0.3f, phase: Foot.X)));
        AnswerTouch("ClothDrop", effect: NamedEffects.Puff.Scaled(1.3f));
    }
}
