using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The basket on the counter: pull one fruit out, and the next comes.</summary>
internal sealed class FruitBasket : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art["inside"]), Places(NamedEffects.Leaf.Scaled(0.7f)), Picture(Art["front"]));
        AnswerTouch("WoodKnock");
    }
}
