using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The switch that brings dusk to the nap room.</summary>
internal sealed class LightSwitch : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art));
        var touch = new Answers(School).Touch(Root, Art.Bounds, "LightOff");
        touch.Squash();
        touch.Toggle(Answers.Hidden(Root, Art["face-night"]));
        touch.Toggle(School.Rooms.Shade(Room));
    }
}
