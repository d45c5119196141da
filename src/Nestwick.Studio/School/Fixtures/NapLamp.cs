using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The lamp in the nap room.</summary>
internal sealed class NapLamp : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art));
        var touch = new Answers(School).Touch(Root, Art.Bounds, "LightOn");
        touch.Squash();
        touch.Toggle(Answers.Hidden(Root, Art["shade-on"]));
    }
}
