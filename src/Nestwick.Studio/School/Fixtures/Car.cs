using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The pedal car.</summary>
internal sealed class Car : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("body", "wheel-*")), Places(), Picture(Art.Only("body", "wheel-*"), "Front"));
        AnswerTouch("TrumpetG4", gives: false);
    }
}
