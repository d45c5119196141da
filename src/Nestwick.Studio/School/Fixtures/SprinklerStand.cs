using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The stand of the octopus.</summary>
internal sealed class SprinklerStand : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art), Places());
        AnswerTouch("SprinklerBurst", gives: false);
    }
}
