using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The plane on its rail.</summary>
internal sealed class Plane : Fixture
{
    protected override void Make()
    {
        var plane = DrawingDesk.Art.Get("fixtures/PlaneRide");
        string[] front = ["body", "propeller", "nose"];
        Root.Holding(
            Picture(Art),
            Layered("Plane").At(Pixels(0f, -122f)).Holding(Picture(plane.Without(front)), Places(), Picture(plane.Only(front), "Front")));
    }
}
