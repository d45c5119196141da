using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The engine and its two wagons.</summary>
internal sealed class Train : Fixture
{
    protected override void Make()
    {
        Root.Holding(
            Shadow(),
            Picture(Art.Without("car-*-side", "wheel-1*", "wheel-2*")),
            Places(),
            Picture(Art.Only("car-*-side", "wheel-1*", "wheel-2*"), "Front"));
        AnswerTouch("TrainWhistle", gives: false);
    }
}
