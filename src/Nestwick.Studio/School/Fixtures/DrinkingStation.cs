using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The barrel that fills empty cups.</summary>
internal sealed class DrinkingStation : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
        AnswerTouch("Drip", gives: false);
    }
}
