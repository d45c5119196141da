/*
 * Checks the two nights of the school and what hangs on them: tints, sounds, sleep, beds, the
 * radio and the lamp. The night outdoors belongs to TimeStateManager and is switched by tapping
 * the sun or moon or by SetTime, while the nap room has a LocalTimeStateManager that the light
 * switch toggles. A test visits a fixture, taps points of its drawing, steps enough frames for
 * fades to end and then reads loudness, colour or sleep. Pixel and Part go by the fixture last
 * visited, so the order of visits matters.
 */
using Nestwick;
using Nestwick.Pieces;
using Nestwick.Sockets;
using Nestwick.Studio;
using Nestwick.Time;
using VantoPlayset.Effects.Color;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Common;
using VantoPlayset.Time;

namespace Tests.School;

public sealed class NightTests : FixtureTest
{
    /// <summary>
    /// The opacity of the fader's material: 0 by day and 1 once the night has fully come.
    /// </summary>
    private static float Darkness => World.FindFirst<TimeStateFader>()!.Renderer!.SharedMaterial!.Color.A;

    [Fact]
    public void A_tap_on_the_sun_brings_the_night_outdoors_and_one_on_the_moon_the_day_while_a_drag_only_pans()
    {
        ClearAway();
        var (sun, moon) = (Root.GetAllInChildren<TimeStateMover>()[0], Root.GetAllInChildren<TimeStateMover>()[1]);
        Visit(sun);
        // The drag begins on the very point that is tapped below, so the movement alone must keep
        // the sun from reacting.
        Host.Press(Pixel(0f, -95f)).DragTo(Pixel(60f, -95f), 30).Hold(10).Release();
        Host.Step(30);
        Assert.Equal(0f, Darkness);

        // The pixel is worked out anew, since the drag may have panned the view.
        Host.Tap(Pixel(0f, -95f));
        Host.Step(400);
        Assert.True(Darkness == 1f && sun.Transform.XY.Y < -2f && IsTinted("garden") && !IsTinted("classroom") && !IsTinted("nap-room"));
        Assert.True(Loudness("BirdsLoop") == 0f && Loudness("NightCricketsLoop") > 0.9f);

        Visit(moon);
        Host.Tap(Pixel(0f, -95f));
        Host.Step(400);
        Assert.True(Darkness == 0f && moon.Transform.XY.Y < -2f && !IsTinted("garden"));
        Assert.True(Loudness("BirdsLoop") > 0.9f && Loudness("NightCricketsLoop") == 0f);

        // It is still day, but the birds must not be heard from this part of the school: loudness
        // depends on the view too.
        LookAt(0f);
        Host.Step(30);
        Assert.Equal(0f, Loudness("BirdsLoop"), 0.01f);
    }

    [Fact]
    public void The_window_shows_a_moon_at_night_as_bright_as_the_sun_by_day()
    {
        ClearAway();
        var (sun, sky) = SeenThroughTheWindow();
        Visit(Root.GetAllInChildren<TimeStateMover>()[0]);
        Host.Tap(Pixel(0f, -95f));
        Host.Step(400);

        var (moon, night) = SeenThroughTheWindow();
        Assert.Equal(sun, moon);
        Assert.NotEqual(sky, night);

        (Rgba32 Light, Rgba32 Sky) SeenThroughTheWindow()
        {
            // Both pictures are taken from the same view, so that the same two pixels can be
            // compared by day and by night.
            LookAt(0f);
            Host.Step(30);
            var picture = Host.TakePicture();
            // Pixels lie row by row, so an index is row times width plus column: both samples are
            // from column 285, in rows 557 and 600.
            return (picture.Pixels[557 * picture.Width + 285], picture.Pixels[600 * picture.Width + 285]);
        }
    }

    [Fact]
    public void However_the_two_nights_are_switched_mid_fade_two_days_leave_no_trace_of_them()
    {
        Visit("LightSwitch");
        // The fixed seed gives the same taps and pauses in each run.
        var (time, room, dice) = (TimeStateManager.Instance!, Root.GetInChildren<LocalTimeStateManager>()!, new Random(3));
        // The colours by day, taken before any switching, are what each colorer must come back to.
        var colours = Root.GetAllInChildren<MaterialColorer>().ToDictionary(colorer => colorer, colorer => colorer.Color);

        for (var turn = 0; turn < 60; turn++)
        {
            if (dice.Next(2) == 0) Host.Tap(Pixel(0f, -60f));
            else time.SetTime((TimeState)dice.Next(2));
            // Pauses of 0 to 39 frames let a new switch come before the last fade has ended.
            Host.Step(dice.Next(40));
        }
        time.SetTime(TimeState.Day);
        // SetTime names the state it wants, but the light switch can only toggle, so it is tapped
        // only if the room is still dark.
        if (room.TimeState == TimeState.Night) Host.Tap(Pixel(0f, -60f));
        Host.Step(400);

        Assert.All(colours, day => Assert.True(day.Key.Color.IsNear(day.Value), $"{day.Key.Transform} is still {day.Key.Color}."));
        Assert.Equal((0f, 0f, true), (Darkness, Loudness("Lullaby"), Part("face-day").ActiveSelf));
    }

    [Fact]
    public void The_light_switch_dims_its_room_alone_and_a_panel_that_is_shut_dulls_the_lullaby_from_the_start()
    {
        var panel = Visit("NapPanel").GetInChildren<SlidingPanel>()!;
        Host.Tap(Pixel(0f, -340f));
        Host.Step(60);
        // A progress of 0 is a shut panel; it is shut before the lullaby begins, so the lullaby
        // has to start out dull.
        Assert.Equal(0f, panel.Progress);

        Visit("LightSwitch");
        Host.Tap(Pixel(0f, -60f));
        Assert.NotNull(Playing("LightOff"));
        Visit("nap-room");
        Host.Step(200);
        Assert.True(IsTinted("nap-room") && !IsTinted("garden") && Darkness == 0f && Loudness("PlayroomTune") == 0f);
        // Behind the shut panel the lullaby has half its loudness and a low-pass cutoff of 450;
        // once the panel is open it has 1 and 22000.
        Assert.Equal((0.5f, 450f), (MathF.Round(Loudness("Lullaby"), 2), Playing("Lullaby")!.Get<LowPassFilter>()!.Cutoff));

        // The nap room is the fixture by now, so the point is given from the panel itself, with y
        // upwards.
        Host.Tap(PixelOf(panel.Transform.XY + new Vector2(0f, 4.7f)));
        Host.Step(200);
        Assert.Equal((1f, 22000f), (MathF.Round(Loudness("Lullaby"), 2), Playing("Lullaby")!.Get<LowPassFilter>()!.Cutoff));
    }

    [Fact]
    public void The_radio_plays_from_tap_to_tap_dull_behind_the_panel_also_when_it_comes_there_later()
    {
        var panel = Visit("NapPanel").GetInChildren<SlidingPanel>()!;
        // The nook is remembered because the radio is taken out of it and put back below.
        var (radio, nook) = (Find("Radio"), Find("Radio").Socketable!.Socket!);
        Host.Tap(FingerRoom(radio)[0]);
        Host.Step(60);
        Assert.Equal(1f, Loudness("RadioTune"), 0.01f);

        Host.Tap(Pixel(0f, -340f));
        Host.Step(60);
        // The first round finds the radio dulled by the panel shutting in front of it, the second
        // by its own return to the nook behind the panel.
        for (var visit = 0; visit < 2; visit++)
        {
            Assert.Equal((0.2f, 450f), (MathF.Round(Loudness("RadioTune"), 2), Playing("RadioTune")!.Get<LowPassFilter>()!.Cutoff));
            // Attaching moves the radio without a finger, so no touch or pan has a part in the
            // change of sound.
            Root.GetInChildren<FloorSegment>()!.Socket!.Attach(radio);
            Host.Step(30);
            Assert.Equal(1f, Loudness("RadioTune"), 0.01f);
            nook.Attach(radio);
            Host.Step(30);
        }

        Host.Tap(PixelOf(panel.Transform.XY + new Vector2(0f, 4.7f)));
        Host.Step(60);
        Host.Tap(FingerRoom(radio)[0]);
        Assert.Null(Playing("RadioTune"));
    }

    [Fact]
    public void The_radio_silences_the_tune_of_the_rooms_that_it_is_carried_to()
    {
        var (radio, start) = (Find("Radio"), MiddleOf("nap-room"));
        Visit("NapPanel");
        Host.Tap(FingerRoom(radio)[0]);

        // Holding the radio near the left edge makes the view pan left along with it; it is not
        // released, so it is still in hand when the sounds are compared.
        Grab(radio).DragTo(new(15f, 400f), 20).Hold(200);

        Assert.True(ViewX < start - Soundscape.NapRoomReach);
        Assert.Equal((1f, 0f), (MathF.Round(Loudness("RadioTune"), 2), Loudness("PlayroomTune")));
    }

    [Fact]
    public void The_school_s_tune_is_soft_in_the_lit_nap_room_and_silent_while_the_radio_plays_there()
    {
        Visit("NapPanel");
        // The first tap starts the radio, which must silence the tune; the second stops it, and
        // the tune must return at 0.3.
        foreach (var (radio, tune) in new[] { (1f, 0f), (0f, 0.3f) })
        {
            Host.Tap(FingerRoom(Find("Radio"))[0]);
            Host.Step(100);
            Assert.Equal((radio, tune), (MathF.Round(Loudness("RadioTune"), 2), MathF.Round(Loudness("PlayroomTune"), 2)));
        }
    }

    [Fact]
    public void The_lullaby_is_silent_while_the_radio_plays_in_the_dark_nap_room_and_comes_back_after_it()
    {
        Visit("LightSwitch");
        Host.Tap(Pixel(0f, -60f));
        Visit("NapPanel");
        foreach (var lullaby in new[] { 0f, 1f })
        {
            Host.Tap(FingerRoom(Find("Radio"))[0]);
            Host.Step(100);
            // Lullaby and radio take turns: after the first tap they stand at 0 and 1, after the
            // second at 1 and 0.
            Assert.Equal((lullaby, 1f - lullaby), (MathF.Round(Loudness("Lullaby"), 2), MathF.Round(Loudness("RadioTune"), 2)));
        }
    }

    [Fact]
    public void The_radio_pulses_while_it_plays_and_has_its_old_shape_afterwards()
    {
        Visit("NapPanel");
        var radio = Find("Radio");
        var body = radio.Transform.Find("Body")!;

        Host.Tap(FingerRoom(radio)[0]);
        Host.Step(120);
        // The 30 frames have to take in both ends of a pulse, as the least and the greatest scale
        // are each checked against a range.
        var (low, high) = Watch(30, () => body.LocalScale.Y);
        Assert.True(low is > 0.85f and < 0.97f && high is > 1.03f and < 1.15f, $"It pulses from {low} to {high}.");

        Host.Tap(FingerRoom(radio)[0]);
        // Standing still is not enough, since the body could stop while squashed; hence the check
        // for a scale of 1 that follows.
        AssertStops(150, () => body.LocalScale.Y);
        Assert.Equal(1f, body.LocalScale.Y, 0.001f);
    }

    [Theory]
    [InlineData("BedBlue")]
    [InlineData("BedLagoon")]
    public void Who_is_let_go_over_the_middle_of_a_bed_goes_to_bed_and_not_onto_the_blanket(string name)
    {
        ClearAway(but: "Teb");
        var (teb, bed) = (Find("Teb"), Visit(name).GetInChildren<HideAttachedTorso>()!.Socket!);
        // Teb starts from the floor, so that only the carrying can bring him into the bed's
        // socket.
        Root.GetInChildren<FloorSegment>()!.Socket!.Attach(teb);
        teb.Moveable!.Position = Point(0f, -100f);
        Host.Step(30);

        Carry(teb, Point(35f, -110f));

        Assert.Same(bed, teb.Socketable!.Socket);
    }

    [Theory]
    [InlineData("BedBlue", "Wilo", -100f)]
    [InlineData("BedRed", "Quib", -70f)]
    [InlineData("BedHoney", "Teb", -120f)]
    public void A_finger_on_the_bedding_puts_a_character_to_bed_but_no_second_one(string name, string who, float y)
    {
        ClearAway(who, "Tully");
        var bed = Visit(name).GetInChildren<HideAttachedTorso>()!.Socket!;

        // The order matters: the first piece fills the bed, and Tully, who is dragged to the same
        // point, must then end up on the floor.
        foreach (var piece in new[] { Find(who), Find("Tully") })
        {
            Root.GetInChildren<FloorSegment>()!.Socket!.Attach(piece);
            piece.Moveable!.Position = new(5f, 0f);
            Host.Step(30);
            Grab(piece).DragTo(Pixel(0f, y), 20).Hold(40).Release();
            Host.Step(60);
        }

        Assert.Same(bed, Find(who).Socketable!.Socket);
        Assert.Equal("Floor", PlaceOf(Find("Tully")));
    }

    [Theory]
    [InlineData("BedRed")]
    [InlineData("BedBlue")]
    [InlineData("BedHoney")]
    [InlineData("BedLagoon")]
    public void A_bed_takes_everybody_who_is_held_by_the_middle_over_its_mattress(string name)
    {
        ClearAway();
        var bed = Visit(name).GetInChildren<HideAttachedTorso>()!.Socket!;
        // Refusals are gathered rather than asserted one by one, so that a failure names every
        // kind that the bed did not take.
        var refused = new List<string>();

        foreach (var kind in PieceKinds.All.Where(kind => kind.IsCast))
        {
            var sleeper = PutOnFloor(kind.Name, 4f);
            Grab(sleeper).DragTo(Pixel(10f, -90f), 15).Hold(30).Release();
            Host.Step(5);
            if (!bed.Contains(sleeper)) refused.Add(kind.Name);
            // The bed has to be empty again before the next sleeper is tried.
            PieceUtil.Stash(sleeper);
        }

        Assert.True(refused.Count == 0, string.Join(", ", refused));
    }

    [Fact]
    public void Whoever_is_put_to_bed_lies_chin_on_the_pillow_under_the_quilt_and_sleeps_until_pulled_out()
    {
        ClearAway(but: "Wilo");
        var (wilo, bed) = (Find("Wilo"), Visit("BedBlue").GetInChildren<HideAttachedTorso>()!.Socket!);
        var torso = wilo.GetInChildren<HideableTorso>()!;
        var quilt = new[] { "Quilt", "Lining" }.Select(side => Part(side).Get<MeshRenderer>()!).ToList();
        // The renderers are collected beforehand, so the same ones can be checked in bed and after
        // the character is pulled out.
        var body = torso.TorsoVisualsRoots.SelectMany(root => root!.Object.GetAllInChildren<MeshRenderer>()).ToList();
        wilo.Moveable!.Position = Point(300f, 0f);
        Host.Step(30);

        Carry(wilo, bed.Position - new Vector2(0f, 0.5f));
        // The torso's anchor, not the piece's own position, has to meet the bed's socket.
        Assert.True(wilo.Alignable!.GetAnchor<TorsoAnchor>()!.Position.IsNear(bed.Position));
        Assert.True(quilt.TrueForAll(side => side.Enabled) && !body.Exists(part => part.Enabled));
        // Sleep comes some time after lying down, even by day, so it is waited for, 500 frames at
        // most.
        Host.StepUntil(() => Sleeps(wilo), 500);

        var finger = Grab(wilo);
        finger.DragTo(finger.Position + new Vector2(100f, 100f), 8).Hold(5);
        Assert.True(!Sleeps(wilo) && !quilt.Exists(side => side.Enabled) && body.TrueForAll(part => part.Enabled));
    }

    [Fact]
    public void The_nap_rooms_night_puts_only_its_own_to_sleep_and_again_after_a_sunrise()
    {
        Visit("LightSwitch");
        var (grobbo, wilo, time) = (Find("Grobbo"), Find("Wilo"), TimeStateManager.Instance!);
        Host.Tap(Pixel(0f, -60f));
        Host.Step(5);
        // Grobbo is under the nap room's night and Wilo is not, so the light switch may send only
        // Grobbo to sleep.
        Assert.Equal((true, false), (Sleeps(grobbo), Sleeps(wilo)));

        time.SetTime(TimeState.Night);
        Assert.True(Sleeps(wilo));
        // The day outdoors wakes Grobbo too, though his room is still dark; that is why he is then
        // given up to 3000 frames to nod off again.
        time.SetTime(TimeState.Day);
        Assert.Equal((false, false), (Sleeps(grobbo), Sleeps(wilo)));
        Host.StepUntil(() => Sleeps(grobbo), 3000);

        Host.Tap(Pixel(0f, -60f));
        // Sleep is turned into 0 or 1 for Watch, so a greatest value of 0 means that he was awake
        // in each of the 600 frames.
        Assert.Equal(0f, Watch(600, () => Sleeps(grobbo) ? 1f : 0f).Max);
    }

    [Fact]
    public void A_visitor_who_went_home_asleep_is_awake_when_it_comes_again_by_day()
    {
        Visit("HouseDoor");
        Knock();
        var visitor = Visitor();
        TimeStateManager.Instance!.SetTime(TimeState.Night);
        Assert.True(Sleeps(visitor));
        // The first knock let the visitor in and this one sends it home, while it is asleep.
        Knock();
        Assert.DoesNotContain(visitor, Pieces);

        TimeStateManager.Instance.SetTime(TimeState.Day);
        // Knocks let visitors in and send them home by turns, and others may come first, so
        // several are allowed until the same one is back.
        for (var turn = 0; turn < 14 && !Pieces.Contains(visitor); turn++) Knock();

        Assert.Same(visitor, Visitor());
        Assert.False(Sleeps(visitor));

        void Knock()
        {
            Host.Tap(Pixel(0f, -350f));
            Host.Step(40);
        }

        // Asks the spawner's socket anew at each call, and needs the house door to be the fixture.
        Piece Visitor() => Holder(Part<PieceSpawner>().Socket!)!;
    }

    [Fact]
    public void With_both_nights_on_and_every_ride_played_out_a_frame_allocates_nothing_even_while_panning()
    {
        ClearAway();
        Visit("LightSwitch");
        Host.Tap(Pixel(0f, -60f));
        TimeStateManager.Instance!.SetTime(TimeState.Night);
        foreach (var (name, x, y) in new[] { ("RopeSwing", 174f, -70f), ("Seesaw", 150f, -70f), ("SpringRide", 0f, -120f) })
        {
            Visit(name);
            // The drawing has y downwards, so y - 80 pulls each ride up as well as to the right.
            Host.Press(Pixel(x, y)).DragTo(Pixel(x + 80f, y - 80f), 10).Release();
        }
        // The rides must have swung out before the count, which is about a school at rest with
        // both nights on.
        Host.Step(600);
        void Pan() => LookAt(ViewX - 0.01f);
        // Panning beforehand gets what is allocated only once out of the way, since the count
        // below must be exactly 0.
        for (var frame = 0; frame < 60; frame++) Pan();

        Assert.Equal(0, AllocatedBy(() =>
        {
            for (var frame = 0; frame < 400; frame++) Pan();
        }));
    }

    [Fact]
    public void Each_tap_turns_the_lamp_on_or_off()
    {
        ClearAway();
        Visit("NapLamp");

        // The lamp is off to begin with, so these are the states expected after each of the three
        // taps.
        foreach (var isOn in new[] { true, false, true })
        {
            Host.Tap(Pixel(0f, -100f));
            Assert.Equal((isOn, !isOn), (Part("shade-on").ActiveSelf, Part("shade-off").ActiveSelf));
            Assert.NotNull(Playing(isOn ? "LightOn" : "LightOff"));
        }
    }

    private static bool Sleeps(Piece character) => character.GetInChildren<RigBehaviourSwitcher>()!.IsSleeping;

    /// <summary>
    /// A room counts as tinted if a colorer on the room's own object, not on something inside it,
    /// has another colour than white.
    /// </summary>
    private bool IsTinted(string room) =>
        Root.GetAllInChildren<MaterialColorer>().Any(it => it.Transform.ToString().EndsWith($"Rooms/{room}") && it.Color != Rgba.White);
}
