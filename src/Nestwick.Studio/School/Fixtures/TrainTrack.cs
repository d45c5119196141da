using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The rails: through their room, and out onto the grass on both sides.</summary>
internal sealed class TrainTrack : Fixture
{
    private const int Rails = 14;

    /// <summary>How far they reach to each side.</summary>
    public float HalfLength => Rails * Art.Length("foot") / 2f;

    protected override void Make() =>
        Root.Holding(Enumerable.Range(0, Rails).Select(rail => Picture(Art).At((rail + 0.5f) * Art.Length("foot") - HalfLength, 0f)));
}
