using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The rails, as wide as their room.</summary>
internal sealed class TrainTrack : Fixture
{
    protected override void Make()
    {
        var step = Art.Length("foot");
        var count = (int)MathF.Round(SchoolLayout.Scene(Room.Width) / step);
        Root.Holding(Enumerable.Range(0, count).Select(rail => Picture(Art).At((rail - (count - 1) / 2f) * step, 0f)));
    }
}
