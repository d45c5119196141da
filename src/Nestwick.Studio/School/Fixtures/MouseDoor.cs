using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A tiny door out of which a mouse pushes something far too big.</summary>
internal sealed class MouseDoor : Fixture
{
    protected override void Make()
    {
        Root.Holding(Picture(Art), Places());
    }
}
