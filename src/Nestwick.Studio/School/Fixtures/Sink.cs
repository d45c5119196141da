using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The sink.</summary>
internal sealed class Sink : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("bowl")), Places(), Picture(Art.Only("bowl"), "Front"));
        AnswerTouch("Splash", gives: false);
    }
}
