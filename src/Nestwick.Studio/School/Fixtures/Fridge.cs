using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The fridge, which holds other things each time it is opened.</summary>
internal sealed class Fridge : Doorway
{
    protected override void Make()
    {
        Root.Holding(Shadow(), Picture(Art["body"]));
        Hang(
            closed: (Layered("closed").Holding(Picture(Art["door"])), Art),
            open: (Layered("open").Holding(Picture(Art["door-open"])), Art.Only("body", "door-open")));
        Root.Holding(Layout.Places.Select((_, index) => Place(index)));
    }
}
