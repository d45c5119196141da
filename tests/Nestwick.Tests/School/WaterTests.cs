/*
 * Drives the wet, burning and waving fixtures with simulated fingers and judges them mostly by
 * counting. Drops counts the raindrops in the whole scene, while Particles sums what the emitters
 * below one object hold, so a test can tell what falls from what clings to a piece. Both are read
 * anew at each use, and the frames stepped in between decide what they find. Part and Plants look
 * in the fixture visited last, which makes the order of the visits matter.
 */
using Nestwick.Paint;
using Nestwick.Rigs.Behaviours;
using Nestwick.Spots.Flag;
using VantoPlayset.Eating;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Effects.Fire;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

/// <summary>All that pours, drips, rains, burns or waves.</summary>
public sealed class WaterTests : FixtureTest
{
    private int Drops => Root.GetAllInChildren<Raindrop>().Count;

    /// <summary>
    /// Any piece below the visited fixture counts as a plant, so this holds only while the garden
    /// bed is that fixture and nothing else lies on it.
    /// </summary>
    private List<Piece> Plants => Fixture.GetAllInChildren<Piece>();

    [Theory]
    [InlineData("Apple", true)]
    [InlineData("CanvasBlank", false)]
    public void What_is_dipped_in_paint_splashes_and_drips_for_a_while_unless_it_is_a_picture(string kind, bool isPainted)
    {
        ClearAway();
        Visit("PaintStation");
        var piece = PutOnFloor(kind, 3f);

        Carry(piece, Point(0f, -30f));
        Assert.Same(Part<PaintSplashOnAttach>().Socket, piece.Socketable!.Socket);
        Assert.Equal(isPainted ? 10 : 0, Drops);

        Carry(piece, new(4f, 3f));
        // The dripping is sampled twice: after 120 frames it must still go on, and after 300 more
        // nothing may be left anywhere in the scene.
        Host.Step(120);
        Assert.Equal(isPainted, Particles(piece.Object) > 0);
        Host.Step(300);
        Assert.Equal((0, 0), (Drops, Particles(Root)));
    }

    [Fact]
    public void A_tap_turns_the_sink_on_and_off_and_a_bather_drips_afterwards()
    {
        var bather = Visit("Sink").GetInChildren<Piece>()!;

        Host.Tap(Pixel(0f, -60f));
        Assert.NotNull(Playing("Drip"));
        Host.Step(200);
        Assert.True(Particles(Fixture) > 3 && Playing("Drip") is not null);

        Host.Tap(Pixel(0f, -60f));
        // Particles already in the air outlive the tap, so they get 120 frames to vanish before
        // the count must be zero.
        Host.Step(120);
        Assert.Equal((0, null), (Particles(Fixture), Playing("Drip")));

        Grab(bather).DragTo(Pixel(-150f, -300f), 20).Hold(40);
        // The particles are counted below the bather, not the fixture, so water from the sink
        // cannot pass for dripping.
        Assert.True(Particles(bather.Object) > 0);
    }

    [Fact]
    public void A_cup_fills_under_the_tap_goes_on_where_it_was_taken_away_and_falls_empty_when_it_is_drunk()
    {
        Visit("DrinkingStation");
        Host.Step(130);
        Assert.Equal(1f, Part<FillingCup>().Progress);
        ClearAway();
        var (empty, mouth) = (PutOnFloor("CupBlueEmpty", 0f), PutOnFloor("Teb", -4f).GetInChildren<IEater>()!);

        Carry(empty, Point(0f, -5f));
        Host.Step(50);
        // The empty cup has been replaced by another piece by now, so it is looked up again. The
        // old variable no longer stands for what is under the tap.
        var cup = Part<Piece>();
        var level = cup.Object.Get<FillingCup>()!;
        Assert.Equal("CupBlueFull", cup.Object.Name);
        Assert.True(Playing("PourLoop") is not null && Particles(Fixture) > 0);

        Carry(cup, new(0f, 0.5f));
        Assert.InRange(level.Progress, 0.3f, 0.5f);
        Assert.Null(Playing("PourLoop"));
        Carry(cup, Point(0f, -5f));
        // Fifty frames filled at most half, so at a steady pace a start from nothing would need
        // 100 or more. Being full within 95 shows that the filling went on from its old level.
        Assert.InRange(Host.StepUntil(() => !level.NotFull), 60, 95);
        Host.Step(60);
        Assert.Equal((0, null), (Particles(Fixture), Playing("PourLoop")));

        Carry(cup, mouth.Position - new Vector2(0f, 0.6f));
        Host.Step(90);
        var floor = Pieces.Where(piece => PlaceOf(piece) == "Floor").Select(piece => piece.Object.Name);
        // The names are sorted, so the order in which the pieces are listed does not matter.
        // Finding "CupBlueEmpty" shows that the full cup was exchanged again after the drink.
        Assert.Equal(["CupBlueEmpty", "Teb"], floor.Order());
    }

    [Fact]
    public void A_cup_that_is_pressed_when_it_would_be_filled_stays_in_the_hand()
    {
        Visit("DrinkingStation");
        ClearAway();
        var cup = PutOnFloor("CupBlueEmpty", 0f);
        Carry(cup, Point(0f, -5f));
        Host.Step(10);

        // The grip starts ten frames after the cup was put down and spans the time of the
        // exchange. Were the piece swapped under the finger, this one would no longer be in the
        // hand.
        Grab(cup).Hold(30);

        Assert.Equal("Hand", PlaceOf(cup));
    }

    [Fact]
    public void The_octopus_sprays_while_it_is_held_and_waters_the_bed_only_from_above_it()
    {
        var octopus = Find("SprinklerOctopus");
        Visit("GardenBed");
        // The octopus is stashed and put down afresh at a known spot, so the drag does not depend
        // on where it stood.
        PieceUtil.Stash(octopus);
        octopus = PutOnFloor("SprinklerOctopus", 4f);

        var finger = Grab(octopus).DragTo(Pixel(300f, -250f), 10).Hold(90);
        Assert.True(Drops > 20 && Playing("Spritz") is not null);
        // Beside the bed it sprays just as much but nothing grows. Only the horizontal move to the
        // middle brings the third plant.
        Assert.Equal(2, Plants.Count);

        finger.DragTo(Pixel(0f, -330f), 10).Hold(60);
        Assert.Equal(3, Plants.Count);

        finger.DragTo(Pixel(300f, -330f), 10).Hold(10).Release();
        Host.Step(120);
        Assert.Equal(0, Drops);
    }

    [Fact]
    public void A_tap_on_the_cloud_makes_it_rain_for_a_while_and_the_free_places_of_the_bed_grow_full()
    {
        // The hanging drops are looked up before the garden bed is visited, while the cloud is
        // still the current fixture.
        var (cloud, hanging) = (Visit("CloudRain").GetInChildren<MeshRenderer>()!, Part("drops").Get<MeshRenderer>()!);
        Visit("GardenBed");
        // One plant is carried off, which leaves one standing and two places for the rain to fill.
        Carry(Plants[0], Point(0f, 140f));
        Host.Step(100);
        Assert.Equal((1, 0, true), (Plants.Count, Drops, hanging.Enabled));

        Host.Tap(PixelOf(cloud.Transform.XY));
        // Two plants come up, yet no more than one pop may sound at a time.
        Assert.Equal(1f, Watch(70, () => AllPlaying("Pop").Count).Max);
        Assert.InRange(Loudness("RainLoop"), 0.3f, 1f);
        Assert.True(Drops > 10 && !hanging.Enabled && Part("Wet soil").Get<MeshRenderer>()!.Enabled);
        // After 70 frames the two new plants must be in mid-growth. A plant that appears at full
        // size at once would fail here.
        Assert.Equal(2, Plants.Count(plant => plant.Transform.SceneScale.Y is > 0.1f and < 0.9f));

        Host.Step(450);
        Assert.All(Plants, plant => Assert.Equal(1f, plant.Transform.SceneScale.Y, 0.01f));
        Assert.Equal((3, 0, false), (Plants.Count, Drops, Part("Wet soil").Get<MeshRenderer>()!.Enabled));
    }

    [Fact]
    public void Rain_takes_its_drops_from_a_pool_and_allocates_nothing_once_that_has_grown()
    {
        ClearAway();
        var cloud = Visit("CloudRain").GetInChildren<MeshRenderer>()!;
        // The finger is never lifted, so it goes on raining while the bytes are measured. The 400
        // frames give the pool time to grow.
        Host.Press(PixelOf(cloud.Transform.XY)).Hold(400);

        // The supplies have brought some of the cast back, who blink and look about now and then.
        var bytes = Enumerable.Range(0, 8).Select(_ => AllocatedBy(() => Host.Step(15))).ToList();

        Assert.True(Drops > 20);
        // One quiet stretch of 15 frames out of eight is enough, since a blink can spoil some of
        // them but the rain would spoil them all.
        Assert.Equal(0, bytes.Min());
    }

    [Fact]
    public void The_candles_are_lit_and_blown_out_by_taps_and_put_out_by_the_cloud()
    {
        var cloud = Visit("CloudRain").GetInChildren<MeshRenderer>()!;
        var fires = Visit("BirthdayCake").GetAllInChildren<Fire>();

        // The third tap lights the candles again, so that there is something for the cloud to put
        // out.
        foreach (var (size, sound) in new[] { (1f, "FlameLight"), (0f, "FlameOut"), (1f, "FlameLight") })
        {
            Host.Tap(Pixel(0f, -50f));
            Host.Step();
            Assert.NotNull(Playing(sound));
            Host.Step(100);
            Assert.All(fires, fire => Assert.Equal(size, fire.Scale, 0.001f));
            Assert.Equal(size > 0f, Loudness("FireLoop") > 0.01f);
        }

        var grip = PixelOf(cloud.Transform.XY);
        // Only X changes in the drag, so the cloud is pulled sideways to the cake at its own
        // height.
        Host.PressMouse(grip).Hold(60).DragTo(grip with { X = Pixel(0f, 0f).X }, 30).Hold(100).Release();
        Assert.All(fires, fire => Assert.Equal(0f, fire.Scale, 0.001f));
    }

    [Fact]
    public void The_flag_is_hoisted_by_a_drag_waves_harder_up_there_and_comes_down_at_a_tap()
    {
        ClearAway();
        Visit("Flag");
        var flag = Part<WavingFlag>();
        var low = flag.CurrentSettings;

        Host.Press(Pixel(70f, -110f)).DragTo(Pixel(70f, -300f), 20).Hold(20).Release();
        Host.Step(20);
        // The finger went up to -300, but the flag must settle at -252, its fixed place at the
        // top.
        Assert.Equal(Point(0f, -252f).Y, flag.Transform.XY.Y, 0.01f);
        Assert.True(flag.Amplitude > 2f * low.Amplitude && flag.Velocity > 2f * low.Velocity);

        Host.Tap(Pixel(70f, -252f));
        Host.Step(60);
        Assert.Equal(low, flag.CurrentSettings);
    }

    [Theory]
    [InlineData("Apple", false)]
    [InlineData("ToyDuck", true)]
    [InlineData("Wilo", true)]
    public void What_falls_into_the_pond_splashes_stirs_the_reeds_and_floats_or_sinks_and_goes_home(string kind, bool floats)
    {
        ClearAway("ToyBoat");
        Visit("Pond");
        var (piece, reed) = (PutOnFloor(kind, -3f), Part<BendyMesh>());
        var wentHome = false;
        // The listener is set before the piece is dropped, and once true it stays true, so pieces
        // stashed later cannot undo it.
        PieceManager.Instance!.OnStashed += stashed => wentHome |= stashed == piece;

        Carry(piece, Point(-60f, -260f));
        Host.StepUntil(() => PlaceOf(piece) == "Raft");
        Host.Step(8);
        Assert.True(Playing("Splash") is not null && Particles(Fixture) > 10 && reed.BendAmount != 0f);

        // Reed and piece are watched as one sum, so the wait ends when both have come to rest.
        AssertStops(480, () => reed.BendAmount + piece.Transform.XY.Y);
        Assert.Equal(!floats, wentHome);
        // A floating piece keeps its one raft socket, while a sunken one must leave none behind.
        Assert.Equal(floats ? 1 : 0, Fixture.GetAllInChildren<Socket>().Count(socket => socket.Object.Name == "Raft"));
        if (!floats) return;

        Grab(piece).DragTo(Pixel(-100f, -400f), 20).Hold(30);
        Assert.True(PlaceOf(piece) == "Hand" && Particles(piece.Object) > 0);
    }

    /// <summary>
    /// Particles are summed, not emitters, so an emitter that has run dry adds nothing.
    /// </summary>
    private static int Particles(SceneObject place) => place.GetAllInChildren<ParticleEmitter>().Sum(emitter => emitter.Count);
}
