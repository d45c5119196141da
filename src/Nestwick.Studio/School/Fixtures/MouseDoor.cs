using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>A tiny door out of which a mouse pushes something far too big.</summary>
internal sealed class MouseDoor : Fixture
{
    protected override void Make()
    {
        var door = Layered("Door").Holding(
            Picture(Art.Only("frame")),
            Rigging.Looks("Leaf", out var leaf, Picture(Art["closed"]), Picture(Art["open"]).Announced(School.Sound("MouseSqueak"))));

        // Hardly wider than its frame, or a finger that shuts the cupboard next to it would call the mouse as well.
        door.Ducking(School, Rect.Around(Art.Bounds.Center, Pixels(88f, -124f)), out var sensor).Sounding(School.Sound("WoodKnock"));

        // Beside the door, or the gift would hide the giver, and not always on the same spot, or it would hide the last one.
        var gift = new Popping(Rect.Around(Pixels(114f, 14f), Pixels(60f, 0f)), Seconds: 0.7f, NamedEffects.Puff.Scaled(0.6f));
        Root.Holding(door, gift.Make(this, sensor, out var socket)).FlippingWith(leaf, socket);
    }
}
