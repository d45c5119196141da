using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The easel with its trough of paint.</summary>
internal sealed class Easel : Fixture
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art.Without("trough", "brush")), Place(0).Painting(School))
            .Holding(Picture(Art.Only("trough", "brush"), "Front"));
        AnswerTouch("PaintSplat", gives: false);
    }
}
