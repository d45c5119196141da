using Nestwick.Bag;
using VantoPlayset.Core;
using VantoPlayset.Spots.PeriodicMotion;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bag that eats food, and gives it back.</summary>
internal sealed class Bag : Swallowing
{
    // Its mouth lies high: the fourth toy would stand above the view, out of sight.
    protected override int HighestPile => 3;

    protected override void Make()
    {
        Keep<BagDriver, BagInventory>(capacity: 12);
        AnswerTouch("Gulp");
    }

    // It breathes, being alive enough to eat.
    protected override Sketch Dressed(Sketch picture) => Layered("Breath").With<Stretchable>()
        .With<PeriodicStretchDriver>(breath => breath.m_Wave = new(0.015f, 0.6f, 0f)).Holding(picture);
}
