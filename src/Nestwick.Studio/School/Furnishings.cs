using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>All that stands in the rooms and stays there: fixtures, places and supplies.</summary>
internal sealed class Furnishings(SchoolLayout layout, Places places, Answers answers, Rooms rooms)
{
    /// <summary>Makes them, farthest foot first through the whole school, since some reach into the next room.</summary>
    public Sketch Make() =>
        Layered("Furnishings").Holding(layout.Rooms.SelectMany(In).OrderBy(thing => thing.Y).Select(thing => thing.Sketch));

    /// <summary>Flatter than a toy's, or the wide feet of the furniture would darken the floor.</summary>
    private static Sketch Shadow(float width)
    {
        var art = DrawingDesk.Art.Get("effects/GroundShadow");
        var scale = width / art.Length("foot");
        return Picture(art).At(SchoolLayout.Scene(5f, 0f)).Scaled(scale, scale * 0.7f);
    }

    private IEnumerable<(float Y, Sketch Sketch)> In(RoomLayout room)
    {
        List<(float Y, Sketch Sketch)> things =
        [
            .. room.Places.Select(place => (place.Y, places.Make(room, place))),
            .. room.Supplies.Select(supply => (supply.Places[0].Y, places.Make(room, supply))),
            .. room.Fixtures.Select(fixture => (fixture.Y, Make(room, fixture))),
        ];
        if (room.Front is { } front) things.Add((front.Y, Rooms.Front(room, front)));
        foreach (var (_, thing) in things) thing.Object.Transform.LocalPosition += new Vector3(layout.MiddleOf(room), 0f, 0f);
        return things;
    }

    private Sketch Make(RoomLayout room, FixtureLayout fixture)
    {
        var art = DrawingDesk.Art.Get($"fixtures/{fixture.Art}");
        var back = art.Without([.. fixture.Front, .. fixture.Parts.Select(part => part.Name)]);
        var step = art.Length("foot");
        var sketch = Layered(fixture.Art).At(SchoolLayout.Scene(fixture.X, fixture.Y));

        if (!fixture.Hangs) sketch.Holding(Shadow(step));
        sketch.Holding([
            .. Enumerable.Range(0, fixture.Repeats).Select(copy => Picture(back).At((copy - (fixture.Repeats - 1) / 2f) * step, 0f)),
            .. fixture.Parts.Select(part => Picture(art[part.Name]).Turned(part.Turn).Scaled(part.Narrow, 1f)),
            .. fixture.Keys.Select((clip, index) => answers.Key(art[$"key-{index + 1}"], clip)),
            .. fixture.Places.Where(place => !place.InFront).Select(place => places.Make(room, place)),
            .. fixture.Supplies.Select(supply => places.Make(room, supply))]);
        if (fixture.Front.Length > 0) sketch.Holding(Picture(art.Only(fixture.Front), "Front"));
        sketch.Holding(fixture.Places.Where(place => place.InFront).Select(place => places.Make(room, place)));

        if (fixture.Sound is not { } sound) return sketch;
        var touch = answers.Touch(sketch, art.Bounds, sound);
        if (fixture.Squashes) touch.Squash();
        if (fixture.Switches is { } group) touch.Toggle(Answers.Hidden(sketch, art[group]));
        if (fixture.DimsRoom) touch.Toggle(rooms.Shade(room));
        return sketch;
    }
}
