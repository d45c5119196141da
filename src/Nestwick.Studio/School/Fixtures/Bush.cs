using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bush, which rustles, and blooms at the touch of the wand.</summary>
internal sealed class Bush : Fixture
{
    protected override void Make()
    {
        var season = Rigging.Looks("Season", out var blooms, Layered("bare"), Picture(Art["blossoms"]));
        Root.Holding(Shadow(), Picture(Art).DarkAtNight(), season, Wand.Charm(Art.Bounds, blooms));
        AnswerTouch("PaperPickUp", effect: NamedEffects.Leaf);
    }
}
