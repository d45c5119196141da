/*
 * Tests the fixtures that answer a touch: doors and chests that offer pieces, the easel, the magic
 * wand's targets and plain things that only duck and sound. Visit chooses a fixture and brings it
 * into view, and Pixel and Point then turn offsets from it into places on the screen or in the
 * scene. The tests act through scripted fingers and step the host to give movements time. They
 * judge by sounds, by the fixture's scale and by OnOffer, which reads the chosen fixture's
 * spawners.
 */
using Nestwick;
using VantoCore.Depth;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;
using VantoPlayset.Toggles;

namespace Tests.School;

public sealed class DoorTests : FixtureTest
{
    /// <summary>
    /// Read afresh at each use. Empty spawners drop out, and so does a piece as soon as it has left
    /// its spawner's socket.
    /// </summary>
    private List<Piece> OnOffer => [.. Fixture.GetAllInChildren<PieceSpawner>().Select(spawner => Holder(spawner.Socket!)).OfType<Piece>()];

    [Theory]
    [InlineData("ToyChest", 1, -100f, -30f)]
    [InlineData("BlockCupboard", 1, -78f, -20f)]
    [InlineData("PictureCupboard", 1, 78f, -20f)]
    [InlineData("CupCupboard", 1, -56f, -70f)]
    [InlineData("CakeCupboard", 1, 56f, -70f)]
    [InlineData("HouseDoor", 1, -85f, -290f)]
    [InlineData("Fridge", 4, -80f, -350f)]
    public void A_tap_opens_it_on_something_new_and_another_sends_that_home(string name, int offers, float x, float y)
    {
        Visit(name);
        var before = Pieces.Count;
        Assert.Empty(OnOffer);

        var finger = Host.Press(Pixel(x, y)).Hold(1);
        // Checked while the finger is still down, one frame after the touch, so an answer that
        // waits for the release would fail.
        Assert.True(Playing("WoodKnock") is not null && Fixture.Transform.LocalScale.Y < 1f, "The knock is not answered at once.");
        finger.Release();
        Host.Step(40);
        // The kinds are noted because the pieces themselves go home. The last check wants as many
        // offers as before with none of these kinds among them.
        var first = OnOffer.ConvertAll(piece => piece.SKU);
        Assert.Equal(offers, first.Count);

        Host.Tap(Pixel(x, y));
        Host.Step(2);
        Assert.NotNull(Playing("DoorShut"));
        // The count is taken only after the door has come to rest. It must be back to its first
        // value, which shows that the offered pieces went home.
        AssertStops(150, () => Fixture.Transform.LocalScale.Y);
        Assert.Equal(before, Pieces.Count);

        Host.Tap(Pixel(x, y));
        Host.Step(40);
        Assert.Equal(offers, OnOffer.Count(piece => !first.Contains(piece.SKU)));
    }

    /// <summary>
    /// Each point lies on the open door and also within reach of a neighbour, whose sound must stay
    /// away.
    /// </summary>
    [Theory]
    [InlineData("CupCupboard", -70f, -50f, "MouseSqueak")]
    [InlineData("ToyChest", -75f, -222f, "ClothPickUp")]
    public void A_tap_on_an_open_door_shuts_it_without_calling_the_mouse_next_to_it_or_drawing_the_curtain_behind_it(
        string name, float x, float y, string other)
    {
        Visit(Root.GetAllInChildren<Layer>().Last(layer => layer.Object.Name == name));
        Host.Tap(Pixel(0f, -50f));
        Host.Step(40);
        Assert.Single(OnOffer);

        Host.Tap(Pixel(x, y));
        Host.Step(2);

        Assert.NotNull(Playing("DoorShut"));
        Assert.Null(Playing(other));
    }

    [Fact]
    public void The_lid_of_an_open_chest_keeps_fingers_from_what_somebody_holds_behind_it_and_the_curtain()
    {
        ClearAway();
        var (tully, train) = (PutOnFloor("Tully", 3f), PutOnFloor("ToyTrain", -3f));
        // Tully takes the leftmost place at the curtain and holds the train in his left hand,
        // which puts it where the chest's open lid will cover it.
        PieceAttacherUtil.AttachPiece(Visit("StageCurtain").GetAllInChildren<Socket>().MinBy(place => place.Position.X)!, tully);
        PieceAttacherUtil.AttachPiece(tully.Object.GetAllInChildren<HandMark>().MinBy(hand => hand.Transform.XY.X)!.Get<Socket>()!, train);
        Host.Tap(Pixel(360f, -250f));
        Host.Step(120);
        Visit(Root.GetAllInChildren<Layer>().Last(layer => layer.Object.Name == "ToyChest"));
        Host.Tap(Pixel(0f, -50f));
        Host.Step(60);

        // A finger that got through the lid would carry the train off to the right, and it would
        // no longer hang below Tully.
        Host.Press(Pixel(-80f, -250f)).Hold(1).DragTo(Pixel(170f, -250f), 20).Hold(10);

        Assert.True(train.Transform.IsAtOrBelow(tully.Transform));
    }

    [Fact]
    public void A_visitor_takes_nothing_on_the_threshold_stays_once_carried_in_and_toots_on_the_cushion()
    {
        Visit("HouseDoor");
        Host.Tap(Pixel(0f, -200f));
        Host.Step(60);
        var (visitor, cushion) = (Assert.Single(OnOffer), Find("WhoopieCushion"));
        // Each place on the visitor is tried with a block of its own, which is stashed afterwards
        // so that it cannot get in the way of the next.
        foreach (var socket in visitor.Object.GetAllInChildren<SocketProximityPoint>().Select(point => point.Socket!))
        {
            var block = PutOnFloor("BlockA", -3f);
            Carry(block, socket.Position);
            Assert.False(block.Transform.IsAtOrBelow(visitor.Transform));
            PieceUtil.Stash(block);
        }

        Carry(visitor, cushion.Socket!.Position);
        Assert.Same(cushion.Socket, visitor.Socketable!.Socket);
        Assert.NotNull(Playing("Whoopee"));

        // The door's toggle would send home whatever its spawner still holds. The visitor now sits
        // on the cushion and must be left alone.
        Part<Toggle>().ToggleNext();
        Host.Step(5);
        Assert.Contains(visitor, Pieces);
    }

    [Fact]
    public void A_visitor_who_is_pulled_just_over_the_threshold_comes_down_from_the_doorway()
    {
        Visit("HouseDoor");
        Host.Tap(Pixel(0f, -200f));
        Host.Step(60);
        var visitor = Assert.Single(OnOffer);

        Carry(visitor, Point(0f, 70f));
        Host.Step(60);

        // Scene heights grow upwards while the offsets grow downwards. The foot was let go at
        // offset 70 and must end lower than offset 130, clear of the doorway.
        Assert.True(visitor.Floorable!.FootAnchor!.Position.Y < Point(0f, 130f).Y, "The next one is hidden behind this one.");
    }

    [Fact]
    public void The_next_visitor_waits_until_the_last_is_put_down_but_not_for_ever_and_comes_without_a_thud()
    {
        Visit("HouseDoor");
        Host.Tap(Pixel(0f, -200f));
        Host.Step(60);

        // This visitor is held for 60 frames and nobody follows. Once he is put down, the next one
        // has 40 frames to appear.
        var finger = Grab(Assert.Single(OnOffer)).DragTo(Pixel(-300f, -100f), 10).Hold(60);
        Assert.Empty(OnOffer);
        finger.Release();
        Host.Step(40);

        // This finger is not lifted again, so the visitor who stands there after 180 frames came
        // although the last was still held. The highest count of the thud in all that time must be
        // 0.
        Grab(Assert.Single(OnOffer)).DragTo(Pixel(-500f, -100f), 10);
        Assert.Equal(0f, Watch(180, () => AllPlaying("ClothDrop").Count).Max);
        Assert.Single(OnOffer);
    }

    [Fact]
    public void A_toy_that_is_being_tapped_as_the_lid_shuts_goes_home_and_lets_the_finger_go()
    {
        Visit("ToyChest");
        Host.Tap(Pixel(-100f, -30f));
        Host.Step(40);
        var toy = Assert.Single(OnOffer);

        // The order matters: the closing finger is down before the toy is grabbed and lifts while
        // it is held, so the lid shuts under a toy in use. The drag that follows must not bring it
        // back.
        var closer = Host.Press(Pixel(-100f, -30f)).Hold(1);
        var holder = Grab(toy);
        closer.Release();
        holder.Hold(2).DragTo(new(600f, 500f), 20).Release();
        Host.Step(5);

        Assert.DoesNotContain(toy, Pieces);
        Assert.False(toy.Grabbable!.IsGrabbed);
    }

    [Fact]
    public void A_blank_canvas_on_the_easel_becomes_a_picture_and_a_picture_stays_what_it_is()
    {
        var easel = Visit("PaintStation").GetInChildren<MapPieceSpawnerDriver>()!.Socket!;

        Carry(PutOnFloor("CanvasBlank", 2f), easel.Position + new Vector2(0f, 0.4f));
        Host.Step(60);
        var picture = Holder(easel)!;
        // Any canvas but the blank one will do: the name must start with "Canvas" and not go on
        // with "Blank".
        Assert.Matches("^Canvas(?!Blank)", picture.Object.Name);

        // The picture is lifted off and put back, and it must still be the same object, not a
        // newly made one.
        Carry(picture, easel.Position + new Vector2(0f, 0.4f));
        Host.Step(60);
        Assert.Same(picture, Holder(easel));
    }

    [Theory]
    [InlineData(0f, -190f)]
    [InlineData(106f, -184f)]
    public void The_empty_easel_and_its_brush_answer_a_finger(float x, float y)
    {
        Visit("PaintStation");

        Host.Press(Pixel(x, y)).Hold(1);

        Assert.NotNull(Playing("PaintSplat"));
    }

    [Theory]
    [InlineData("Bush", "Season", -50f)]
    [InlineData("NapLamp", "Shade", -110f)]
    [InlineData("StageCurtain", "Sets", -300f)]
    public void The_wand_changes_a_thing_once_for_each_visit(string name, string looks, float y)
    {
        var (wand, air) = (Find("MagicWand"), Root.GetInChildren<DroppedPieceDriver>()!.Socket!);
        Visit(name);
        var (toggle, changes) = (Part(looks).Get<Toggle>()!, 0);
        toggle.DidToggle += _ => changes++;
        // A wand that nobody holds is left near the thing for 90 frames first, and must change
        // nothing.
        air.Attach(wand);
        wand.Moveable!.Position = Point(0f, y) - new Vector2(0f, 0.5f);
        Host.Step(90);
        Assert.Equal(0, changes);

        var finger = Grab(wand).DragTo(Pixel(0f, y + 45f), 20).Hold(60);
        // Sixty frames over the thing make one change, not one for each frame. Staying there must
        // not allocate memory either.
        Assert.Equal(1, changes);
        Assert.Equal(0, AllocatedBy(() => Host.Step(20)));

        // Going away for 45 frames ends the visit, so coming back counts as a second one.
        finger.DragTo(Pixel(0f, y + 45f) with { Y = 30f }, 5).Hold(45).DragTo(Pixel(0f, y + 45f), 10).Hold(5);
        Assert.Equal(2, changes);
        Assert.NotNull(Playing("Magic"));
    }

    [Theory]
    [InlineData("Cloud1", -30f, "ClothDrop")]
    [InlineData("Bush", -40f, "PaperPickUp")]
    [InlineData("TreeRound", -200f, "PaperPickUp")]
    [InlineData("FruitBasket", -15f, "WoodKnock")]
    [InlineData("Bin", -60f, "MetalKnock")]
    public void A_plain_fixture_ducks_and_sounds_in_the_frame_of_the_touch_but_not_for_the_air_beside_it(string name, float y, string sound)
    {
        Visit(name);
        // 170 pixels to the side is beside the thing, where the scale must stay at exactly 1. The
        // touch 20 pixels from the middle has to lower it in its first frame.
        Host.Press(Pixel(-170f, y)).Hold(1).Release();
        Assert.Equal(1f, Fixture.Transform.LocalScale.Y);

        Host.Press(Pixel(-20f, y)).Hold(1).Release();

        Assert.True(Playing(sound) is not null && Fixture.Transform.LocalScale.Y < 1f);
        AssertStops(150, () => Fixture.Transform.LocalScale.Y);
    }
}
