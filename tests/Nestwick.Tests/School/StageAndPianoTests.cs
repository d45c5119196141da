/*
 * Plays the piano, the stage curtain and the wall clock with scripted fingers, and checks what is
 * heard, seen and moved. Most tests clear the school first so that no toy is in the way, visit the
 * fixture, touch it and step the host until the effect is due. Frame counts matter throughout,
 * since notes, fades and the curtain run on the host's clock, at 60 frames a second.
 */
using Nestwick.Spots;
using Nestwick.Studio;
using Nestwick.Time;
using VantoPlayset.Pieces;
using VantoPlayset.Spots.Common;
using VantoPlayset.Toggles;

namespace Tests.School;

public sealed class StageAndPianoTests : FixtureTest
{
    private const float KeyY = -92f;

    [Fact]
    public void A_tapped_key_sounds_at_once_and_for_its_shortest_time_and_a_held_one_until_the_last_finger_lifts()
    {
        ClearAway();
        Visit("Piano");
        // Two fingers rest on the same key, so lifting the first must not end its note.
        var (first, second) = (Host.Press(Key(4)).Hold(1), Host.Press(Key(4)).Hold(1));
        Host.Tap(Key(0));
        Assert.True(Loudness("PianoC4") > 0.9f && Loudness("PianoG4") > 0.9f);
        Assert.NotEqual(Rgba.White, Part("G4").Get<PianoSegmentColor>()!.CurrentColor);

        first.Release();
        Host.Step(20);
        // The tapped key was let go long ago, but its note has a shortest time that outlasts these
        // 20 frames; after 60 more it has to be gone.
        Assert.True(Loudness("PianoC4") > 0.9f);
        Host.Step(60);
        Assert.True(Playing("PianoC4") is null && Loudness("PianoG4") > 0.9f);

        second.Release();
        Host.Step(25);
        Assert.Null(Playing("PianoG4"));
        Assert.Equal(Rgba.White, Part("G4").Get<PianoSegmentColor>()!.CurrentColor);
    }

    [Fact]
    public void A_key_is_heard_once_for_each_touch_however_fast_they_come_and_when_it_is_let_go_just_before_its_note_ends()
    {
        ClearAway();
        Visit("Piano");
        // Both are shared with Strike and live on from one call to the next, so a note that starts
        // over the tail of the previous one is noticed.
        var (strikes, place) = (0, float.MaxValue);

        Strike(held: 6, frames: 30);
        Strike(held: 3, frames: 10);
        Strike(held: 6, frames: 60);
        Assert.Equal(3, strikes);
        // Lets go five frames before the clip is over: a clip of 2 seconds gives 60 * 2 - 5 = 115.
        // The frames must outnumber those held, or the finger would stay down.
        Strike(held: (int)(60f * SoundDesk.Clip("PianoA4").Seconds) - 5, frames: 150);
        Assert.Equal(4, strikes);

        void Strike(int held, int frames)
        {
            var finger = Host.Press(Key(5));
            for (var frame = 0; frame < frames; frame++)
            {
                if (frame == held) finger.Release();
                Host.Step();
                var now = Playing("PianoA4")?.PlaybackTime ?? float.MaxValue;
                // A new note shows as a playback time that falls. Silence counts as the largest
                // float, so a start out of silence is a fall as well, while a note that ends is
                // not.
                if (now < place) strikes++;
                place = now;
            }
        }
    }

    /// <summary>
    /// The way from the first key to the last is 238 pixels: about 8 a frame in the quick case,
    /// about 2 in the slow one.
    /// </summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(120, 0)]
    public void A_glide_plays_every_key_without_panning_and_only_a_quick_one_springs_the_surprise(int frames, int surprises)
    {
        ClearAway(but: "Wilo");
        Visit("Piano");
        Host.Step(60);
        var (view, played, sprung) = (ViewX, 0, 0);
        Part<Piano>().SurpriseTrigger.Add(() => sprung++);
        foreach (var key in Fixture.GetAllInChildren<PianoSegment>()) key.HoldTrigger.Add(() => played++);

        // The last leg leaves the keys downwards, which has to empty the list of segments though
        // the finger is still down.
        Host.PressMouse(Key(0)).DragTo(Key(7), frames).DragTo(Pixel(119f, -300f), 5).Hold(70);

        Assert.Equal((view, 8, surprises), (ViewX, played, sprung));
        Assert.Equal(surprises > 0, Find("Wilo").GetInChildren<TriggerRigReaction>()!.TimeLastTriggered > 1f);
        Assert.Empty(Part<Piano>().PianoSegments);
    }

    [Fact]
    public void A_quick_glide_there_and_back_springs_one_surprise()
    {
        ClearAway();
        Visit("Piano");
        var sprung = 0;
        Part<Piano>().SurpriseTrigger.Add(() => sprung++);

        // Passing the keys a second time at about 16 pixels a frame must not count as another
        // glide.
        Host.PressMouse(Key(0)).DragTo(Key(7), 15).DragTo(Key(0), 15).Release();
        Host.Step(60);

        Assert.Equal(1, sprung);
        Assert.Empty(Part<Piano>().PianoSegments);
    }

    [Fact]
    public void A_thing_that_is_let_go_over_a_key_plays_it_once()
    {
        ClearAway();
        Visit("Piano");

        // 51 is the middle of key 5, -119 + 34 * 5, which sounds A4.
        Carry(PutOnFloor("BlockA", -4f), Point(51f, -160f));

        Assert.NotNull(Playing("PianoA4"));
        Host.Step(70);
        Assert.Null(Playing("PianoA4"));
    }

    [Fact]
    public void Who_stands_on_anothers_head_on_the_stage_is_not_seen_above_the_arch()
    {
        ClearAway("Pumbo");
        Visit("StageCurtain");
        // The tuple is filled from left to right, so the picture is taken before the fox is out.
        var (before, fox) = (AboveArch(), PutOnFloor("Fenn", 6f));

        Carry(fox, Find("Pumbo").Socket!.Position + new Vector2(0f, 0.2f));
        Host.Step(30);

        // Shows that the fox really stands up there; had it fallen, the pictures would match for
        // the wrong reason.
        Assert.Same(Find("Pumbo").Socket, fox.Socketable!.Socket);
        Assert.Equal(before, AboveArch());

        // Takes the last 30 rows of the picture.
        Rgba32[] AboveArch() => Host.TakePicture().Pixels[^(30 * Display.Width)..].ToArray();
    }

    [Fact]
    public void A_hat_for_a_tall_player_on_the_stage_falls_down_instead_of_vanishing_behind_the_arch()
    {
        ClearAway();
        Visit("StageCurtain");
        var (player, hat) = (PutOnFloor("Tavi", 6f), PutOnFloor("HatBeanie", -6f));
        Carry(player, Point(10f, -20f));
        Host.Step(60);
        // The player has to be up on the stage, or the hat's fall would prove nothing.
        Assert.Equal("Top", player.Socketable!.Socket!.Object.Name);

        Carry(hat, player.Socket!.Position + new Vector2(0f, 0.2f));
        Host.Step(60);

        Assert.Equal("Floor", hat.Socketable!.Socket!.Object.Name);
    }

    [Fact]
    public void Each_time_the_curtain_is_shut_it_opens_on_the_next_set_and_instrument()
    {
        Visit("StageCurtain");
        var (sets, stand) = (Part<Toggle>(), Find("Drum").Socketable!.Socket!);
        var seen = new List<(int, string)>();

        for (var act = 0; act < 3; act++)
        {
            Host.Tap(Pixel(-330f, -330f));
            // A highest count of exactly 1 means that the knocking was heard, and at no time twice
            // at once.
            Assert.Equal(1f, Watch(60, () => AllPlaying("WoodKnock").Count).Max);
            Assert.Null(Playing("Fanfare"));
            Host.Tap(Pixel(100f, -330f));
            Host.Step(20);
            Assert.Single(AllPlaying("CurtainSlide"));
            Assert.NotNull(Playing("Fanfare"));
            Host.Step(60);
            seen.Add((sets.ActiveIndex, Holder(stand)!.Object.Name));
        }

        // The stage starts on set 0 with the drum, so three acts go once round and end where they
        // began.
        Assert.Equal([(1, "Bongos"), (2, "Xylophone"), (0, "Drum")], seen);
    }

    [Fact]
    public void The_curtain_brings_another_instrument_when_the_last_was_carried_off()
    {
        Visit("StageCurtain");
        var (drum, stand) = (Find("Drum"), Find("Drum").Socketable!.Socket!);
        Carry(drum, new(3f, 0.5f));
        Assert.True(stand.IsEmpty);

        Host.Tap(Pixel(-330f, -330f));
        Host.Step(60);

        // The new instrument is there as soon as the curtain has been shut, without opening it
        // again.
        Assert.Equal("Bongos", Holder(stand)?.Object.Name);
    }

    [Fact]
    public void A_curtain_that_was_opened_less_than_half_keeps_its_set_and_shut_it_keeps_fingers_and_toys_out()
    {
        ClearAway(but: "Drum");
        Visit("StageCurtain");
        var (sets, wing) = (Part<Toggle>(), Part("right-5").Get<SlidingPanel>()!);
        // Shuts the curtain, which moves the sets on from 0 to 1.
        Host.Press(Pixel(340f, -330f)).DragTo(Pixel(-60f, -330f), 20).Hold(10).Release();
        Host.Step(2);

        var finger = Host.Press(Pixel(10f, -50f)).DragTo(Pixel(130f, -50f), 10).Hold(20);
        Assert.Equal(0.4f, wing.Progress, 0.01f);
        // The finger has gone 120 pixels and this part of the wing 60, half as far.
        Assert.Equal(Point(205f + 60f, 0f).X, Part("right-3").Transform.XY.X, 0.02f);
        finger.DragTo(Pixel(-100f, -50f), 10).Hold(10).Release();
        // Still set 1: opening to 0.4 and shutting again does not move on to set 2.
        Assert.Equal((0f, 1), (wing.Progress, sets.ActiveIndex));

        var toy = PutOnFloor("BlockA", -4f);
        Carry(toy, Point(-200f, -30f));
        Assert.Equal("Air", PlaceOf(toy));
    }

    /// <summary>
    /// Clockwise is negative. Half past three is -(3.5 * 30) = -105, and 15:30 looks the same. 1:30
    /// with an offset of -2 is 23:30, so -(11.5 * 30) = -345, which is 15.
    /// </summary>
    [Theory]
    [InlineData(3, 0, -105f)]
    [InlineData(15, 0, -105f)]
    [InlineData(1, -2, 15f)]
    public void The_clock_shows_the_time_of_the_device_and_chimes(int hour, int offset, float hourHand)
    {
        Visit("WallClock");
        Host.SetClock(new DateTime(2030, 5, 6, hour, 30, 0, DateTimeKind.Local));
        Part<ClockHands>().TimeOffset = offset;

        Host.Tap(Pixel(0f, -96f));

        Assert.Equal(hourHand, Part("hand-hour").Transform.LocalAngle, 0.01f);
        // At half past the angle may come out as 180 or -180, hence the absolute value.
        Assert.Equal(180f, MathF.Abs(Part("hand-minute").Transform.LocalAngle), 0.01f);
        Assert.NotNull(Playing("ClockChime"));
    }

    /// <summary>
    /// Eight keys, 34 pixels apart, from -119 for index 0 to 119 for index 7.
    /// </summary>
    private Vector2 Key(int index) => Pixel(-119f + 34f * index, KeyY);
}
