using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>All that stands in the rooms and stays there: fixtures, places, and the parts of rooms that stand among them.</summary>
internal static class Furnishings
{
    /// <summary>Makes them, farthest foot first through the whole school, since some reach into the next room.</summary>
    public static Sketch Make(Site school)
    {
        school.Furnish();
        var things = school.Fixtures.Select(fixture => (Y: fixture.Layout.Depth ?? fixture.Layout.Y, Sketch: fixture.Root));
        return Layered("Furnishings").Holding(
            school.Layout.Rooms.SelectMany(room => OwnOf(school, room)).Concat(things).OrderBy(it => it.Y).Select(it => it.Sketch));
    }

    private static IEnumerable<(float Y, Sketch Sketch)> OwnOf(Site school, RoomLayout room)
    {
        var middle = new Vector2(school.Layout.MiddleOf(room), 0f);
        foreach (var place in room.Places) yield return (place.Y, school.Places.Make(room, place).At(middle + Pixels(place.X, place.Y)));
        if (room.Front is { } front) yield return (front.Y, Rooms.Front(room, front).At(middle));
    }
}
