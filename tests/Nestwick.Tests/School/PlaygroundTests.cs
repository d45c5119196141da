/*
 * Works the rides and fixtures of the school by finger and checks their motion, riders, sounds and
 * gifts. A test usually clears the pieces away, calls Visit, and then aims with Pixel or Point,
 * whose coordinates belong to the fixture visited last, with y growing downwards and 72 pixels to
 * a unit. Watch gives the lowest and highest value over a number of frames, and AssertStops checks
 * that a motion dies down. Visit therefore has to come before Part, Pixel and Point, and parts of
 * one fixture must be fetched before the next is visited.
 */
using Nestwick.PendulumSwing;
using Nestwick.Pieces;
using Nestwick.Seesaw;
using Nestwick.Studio;
using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;
using VantoPlayset.Time;

namespace Tests.School;

public sealed class PlaygroundTests : FixtureTest
{
    [Theory]
    [InlineData(-70f)]
    [InlineData(-240f)]
    public void A_swing_that_is_flung_stays_within_its_limit_with_its_seat_on_the_rope_and_comes_to_rest(float y)
    {
        ClearAway();
        Visit("RopeSwing");
        var (model, seat) = (Part<PendulumSwingRopeModel>(), Part("seat").Transform);
        var finger = Host.Press(Pixel(174f, y)).Hold(1);
        Assert.NotNull(Playing("SwingCreak"));

        // Pulls far past what the rope allows and waits, so the angle should settle within 2
        // degrees of the limit.
        finger.DragTo(Pixel(420f, -300f), 20).Hold(20);
        Assert.Equal(model.AngleLimit, model.Rotatable.Degrees, 2f);
        finger.DragTo(Pixel(150f, -70f), 5).Release();

        // After the fling to the left the rope must pass -35 degrees, but may overshoot its limit
        // by no more than 3.
        Assert.InRange(Watch(120, () => model.Rotatable.Degrees).Min, -model.AngleLimit - 3f, -35f);
        Assert.True(Vector2.Distance(model.Rotatable.EndPoint, seat.XY) < 0.01f);
        Assert.NotEqual(0f, Part<PendulumSwingRopeView>().SmoothBendRatio);
        AssertStops(1400, () => model.Rotatable.Degrees);
    }

    [Fact]
    public void A_rider_weighs_the_rope_straight_swings_it_when_pulled_aside_and_comes_off_when_pulled_up()
    {
        ClearAway(but: "Bingle");
        Visit("RopeSwing");
        var (rider, rope, dragger) = (Find("Bingle"), Part<PendulumSwingRopeModel>().Rotatable, Part<PendulumSwingDragger>());
        Host.Step(20);
        // The bare rope has a mass of 1, to which the rider's is added. A bend ratio of 0 means
        // that the weight pulls it straight.
        Assert.Equal((1f + rider.Mass, 0f), (rope.Mass, Part<PendulumSwingRopeView>().SmoothBendRatio));

        var finger = Grab(rider);
        finger.DragTo(finger.Position + new Vector2(220f, -20f), 15).Hold(15);
        Assert.True(rope.Degrees > 35f && rider.Transform.IsAtOrBelow(Fixture.Transform));

        finger.DragTo(Pixel(174f, -450f), 10).Hold(5);
        // The finger still holds the rider, but no longer the swing. The rope's mass of 1 shows
        // that the rider's weight was taken off again.
        Assert.Equal(("Hand", 1f, false), (PlaceOf(rider), rope.Mass, dragger.IsGrabbed));
    }

    [Fact]
    public void The_swings_tree_rustles_at_a_touch_on_its_branch_and_bows_under_what_is_dropped_on_the_seat()
    {
        ClearAway();
        Visit("RopeSwing");
        Host.Press(Pixel(140f, -350f)).Hold(1).Release();
        Assert.NotNull(Playing("PaperPickUp"));
        // Lets the branch come to rest after the touch, as the height read next is the baseline
        // for the bow.
        Host.Step(200);
        var pivot = Part("Pivot").Transform;
        var height = pivot.XY.Y;

        Carry(PutOnFloor("BlockA", 4f), Point(174f, -130f));

        // The pivot must dip by 0.03 to 0.5 units, which is about 2 to 36 pixels.
        Assert.InRange(height - Watch(20, () => pivot.XY.Y).Min, 0.03f, 0.5f);
    }

    [Fact]
    public void A_ball_that_is_let_go_over_the_light_end_of_the_seesaw_throws_the_heavy_rider()
    {
        ClearAway("Wrenna", "Dorn");
        Visit("Seesaw");
        var (plank, dorn) = (Part<SeesawDriver>().Rotatable, Find("Dorn"));
        var seated = dorn.Transform.XY.Y;

        // Lets the ball go 0.9 above Wrenna's own socket, so that it falls on her end and drives
        // Dorn's end up.
        Carry(PutOnFloor("BallSoccer", -6f), Find("Wrenna").Socket!.Position + new Vector2(0f, 0.9f));

        Assert.InRange(Watch(60, () => dorn.Transform.XY.Y).Max - seated, 2f, 6f);
        AssertStops(300, () => plank.Degrees);
        Assert.Equal("Floor", PlaceOf(dorn));
        // A positive angle means that the left end is down, so the plank comes to rest on Wrenna's
        // side after Dorn has been thrown off to the right.
        Assert.InRange(plank.Degrees, 12f, 13f);
        Assert.True(dorn.Transform.XY.X > Point(230f, 0f).X);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whoever_is_set_on_the_empty_seesaw_a_little_low_stays_seated(int end)
    {
        ClearAway();
        Visit("Seesaw");
        var seat = Part<SeesawDriver>().SnappingForce.Sockets[end];
        // Failures are collected rather than asserted at once, so one run names all the riders
        // that were thrown.
        var thrown = new List<string>();

        foreach (var kind in PieceKinds.All.Where(kind => kind.IsCast))
        {
            foreach (var low in new[] { 10f, 50f })
            {
                var rider = PutOnFloor(kind.Name, 0f);
                // The stretch from the foot anchor to the butt anchor. Taking it from the seat's
                // position gives the point where the feet belong when the rider sits.
                var legs = rider.Alignable!.GetAnchor<ButtAnchor>()!.Position - rider.Floorable!.FootAnchor!.Position;
                Host.Step(60);
                // Dividing by 72 turns pixels into units, so 50 pixels low is about 0.69 units
                // below the right height.
                Carry(rider, seat.Position - legs - new Vector2(0f, low / 72f));
                Host.Step(90);
                if (!seat.Contains(rider)) thrown.Add($"{kind.Name}, set {low} pixels low");
                // Frees the seat, which has to be empty for the next try.
                PieceUtil.Stash(rider);
            }
        }

        Assert.True(thrown.Count == 0, string.Join('\n', thrown));
    }

    [Theory]
    [InlineData("Slide")]
    [InlineData("TurningWheel")]
    [InlineData("PlaneRail")]
    public void The_tallest_can_look_out_from_the_highest_seats(string ride)
    {
        const float EyeHeight = 25f;
        ClearAway();
        Visit(ride);
        // Of all the seats the one highest at the time of the visit is taken, and the riders are
        // compared on that same seat.
        var seat = Fixture.GetAllInChildren<Socket>().FindAll(socket => socket.Object.Name == "Seat").MaxBy(socket => socket.Position.Y)!;

        foreach (var kind in new[] { "Garro", "Tavi", "Wilo" })
        {
            var rider = PutOnFloor(kind, seat.Position.X - 3f);
            Carry(rider, seat.Position - rider.Alignable!.GetAnchor<ButtAnchor>()!.Position + rider.Floorable!.FootAnchor!.Position);
            Host.Step(40);
            Assert.Same(seat, rider.Socketable!.Socket);

            // Takes the higher of the rider's eyes. Screen pixels count upwards here, so it must
            // stay more than 25 below the display's height.
            var eyes = rider.Object.GetAllInChildren<Eye>().Max(eye => PixelOf(eye.Transform.XY).Y);
            Assert.True(eyes < Display.Height - EyeHeight, $"{kind}'s eyes are at {eyes}.");
            PieceUtil.Stash(rider);
        }
    }

    [Fact]
    public void The_seesaw_thuds_as_either_end_comes_down_and_not_while_it_lies_there()
    {
        Visit("Seesaw");
        var plank = Part<SeesawDriver>().Rotatable;
        // Measured before the riders are cleared away, so a loaded seesaw at rest is covered as
        // well.
        Assert.Equal(0f, Watch(30, () => Loudness("SeesawThud")).Max);
        ClearAway();

        var finger = Host.Press(Pixel(-150f, -110f)).Hold(2);
        // Pulling the left end down to 60 gives a positive angle, and lifting it to -260 a
        // negative one. Multiplying by side lets one range serve both, as -12 times -1 is 12.
        foreach (var (y, side) in new[] { (60f, 1f), (-260f, -1f) })
        {
            finger.MoveTo(Pixel(-150f, y));
            Host.StepUntil(() => Playing("SeesawThud") is not null);
            Assert.InRange(side * plank.Degrees, 10f, 13f);
            // Gives the thud time to fade. After that, the finger still holding the plank down
            // must not set it off again.
            Host.Step(90);
            Assert.Equal(0f, Watch(30, () => Loudness("SeesawThud")).Max);
        }
    }

    /// <summary>
    /// The finger travels the same 130 pixels either way: about 1 pixel a frame over 120 frames, or
    /// more than 32 a frame over 4. Only the speed decides whether Dorn is thrown.
    /// </summary>
    [Theory]
    [InlineData(120, false)]
    [InlineData(4, true)]
    public void A_finger_lifts_the_seesaws_rider_and_throws_only_when_it_is_quick(int frames, bool isThrown)
    {
        ClearAway(but: "Dorn");
        Visit("Seesaw");

        Host.Press(Pixel(-150f, -110f)).DragTo(Pixel(-150f, 20f), frames).Hold(12);

        Assert.True(Part<SeesawDriver>().Rotatable.Degrees > 8f);
        Assert.Equal(isThrown, PlaceOf(Find("Dorn")) == "Air");
    }

    [Fact]
    public void Three_fingers_hold_swing_seesaw_and_sun_at_once()
    {
        ClearAway();
        var swing = Visit("RopeSwing");
        // These parts have to be fetched now, as the visit to the seesaw below changes which
        // fixture Part and Pixel refer to.
        var (seat, rope) = (Part("seat").Transform, Part<PendulumSwingRopeModel>().Rotatable);
        var plank = Visit("Seesaw").Get<SeesawDriver>()!.Rotatable;
        // The swing's X is measured from the view at the seesaw, so half of it leads to the
        // midpoint between the two. With the view at 40 and the swing at 12, it looks at 46.
        LookAt(ViewX + swing.Transform.XY.X / 2f);
        Host.Step(300);
        // The tuple is evaluated from left to right, so the view is noted before either finger
        // goes down. The exact comparison at the end shows that holding toys does not pan it.
        var (view, first, second) = (ViewX, Host.Press(PixelOf(seat.XY)), Host.Press(Pixel(-150f, -80f)));

        Host.Tap(PixelOf(Root.GetInChildren<TimeStateMover>()!.Transform.XY + Vector2.UnitY));
        first.MoveTo(first.Position + new Vector2(-100f, 0f));
        second.MoveTo(second.Position + new Vector2(0f, -60f)).Hold(40);

        Assert.True(rope.Degrees < -20f && plank.Degrees > 10f && ViewX == view);
        Assert.Equal(TimeState.Night, TimeStateManager.Instance!.TimeState);
    }

    [Theory]
    [InlineData("TurningWheel")]
    [InlineData("SpringRide")]
    public void No_feet_hang_out_below_a_ride(string ride)
    {
        ClearAway();
        var seat = Visit(ride).GetAllInChildren<Socket>().First(socket => socket.Object.Name == "Seat");
        var rider = PutOnFloor("Wilo", 4f);

        // Attaches the rider directly, so the check concerns only how it is drawn when seated and
        // not whether a drop succeeds.
        PieceAttacherUtil.AttachPiece(seat, rider);
        Host.Step(2);

        Assert.DoesNotContain(rider.GetInChildren<TiltSittingLegs>()!.Renderers, leg => leg.Enabled);
    }

    [Fact]
    public void The_big_wheel_carries_its_rider_upright_to_its_tune_until_the_next_touch()
    {
        ClearAway(but: "Mirla");
        Visit("TurningWheel");
        var (wheel, rider) = (Part<Rotatable>(), Find("Mirla").Transform);
        // The hanger is found through the rider's anchor, so the depth is compared with the very
        // seat that carries it.
        var hanger = rider.Object.GetInParents<MoveableAnchor>()!.Transform.Find("Hanger")!;
        Assert.True(rider.Position.Z < hanger.Position.Z);

        Host.Tap(Pixel(90f, -360f));
        var (low, high) = Watch(260, () => rider.XY.Y);
        // Seats circle at a radius of 148 pixels, so the rider's height has to range over 2 * 148
        // / 72, about 4.11 units. The 260 frames must therefore include both the top and the
        // bottom.
        Assert.Equal(2f * 148f / 72f, high - low, 0.05f);
        Assert.Equal(0f, rider.Angle);
        // The wheel's tune takes the place of the playroom's, which returns to full loudness once
        // the wheel has stopped.
        Assert.True(Loudness("WheelTuneLoop") > 0.9f && Loudness("PlayroomTune") == 0f);

        Host.Tap(Pixel(-120f, -10f));
        AssertStops(400, () => wheel.Degrees);
        Assert.Equal((0f, 1f), (Loudness("WheelTuneLoop"), Loudness("PlayroomTune")));
    }

    [Fact]
    public void The_ball_tree_drops_one_ball_for_two_quick_taps_which_bounces_lower_and_lower()
    {
        ClearAway();
        Visit("BallTree");

        Host.Tap(Pixel(-100f, 0f));
        Host.Step(6);
        Host.Tap(Pixel(-100f, 0f));
        // Balls still waiting in the tree are in an Opening and do not count. Assert.Single fails
        // if the second tap dropped another.
        var ball = Assert.Single(Pieces, piece => piece.Get<BouncyBall>() is not null && PlaceOf(piece) != "Opening");

        var peaks = new List<float>();
        for (var (frame, wasRising) = (0, false); frame < 400; frame++)
        {
            Host.Step();
            var isRising = ball.Moveable!.Velocity.Y > 0f;
            // A peak is the frame in which upward motion ends. The first fall adds none, as
            // wasRising starts out false.
            if (wasRising && !isRising) peaks.Add(ball.Transform.XY.Y);
            wasRising = isRising;
        }
        Assert.InRange(peaks.Count, 3, 8);
        // Comparing the list with its own descending copy shows that no bounce is higher than the
        // one before.
        Assert.Equal(peaks.OrderDescending(), peaks);
        Assert.Equal("Floor", PlaceOf(ball));
    }

    [Fact]
    public void A_ball_thuds_once_for_each_landing_and_softer_and_softer()
    {
        ClearAway();
        Visit("BallTree");
        // The recorder hears the whole mix, so music would hide the quiet thuds or be counted as
        // one.
        foreach (var music in Root.GetAllInChildren<MusicOnEnable>()) music.Enabled = false;
        Host.Step(30);
        Host.Tap(Pixel(-100f, 0f));
        var ball = Assert.Single(Pieces, piece => piece.Get<BouncyBall>() is not null && PlaceOf(piece) != "Opening");
        Assert.Empty(AllPlaying("RubberDrop"));
        Host.StepUntil(() => ball.Moveable!.Velocity.Y < -0.1f);

        using var mix = new SoundRecorder();
        // Starting at 1 asks for a peak above 2 in the first frame, which keeps a sound left over
        // from the tap from counting as a thud.
        var (landings, thuds, before) = (0, new List<float>(), 1f);
        ball.Floorable!.OnDidApplyFloor += (_, _) => landings++;
        for (var frame = 0; frame < 300; frame++)
        {
            mix.Clear();
            Host.Step();
            // A thud is a sudden rise: after a frame of 0.05 the next must exceed 0.1. The fading
            // tail of a thud falls from frame to frame and is not counted again.
            if (mix.Peak > 0.02f && mix.Peak > 2f * before) thuds.Add(mix.Peak);
            before = mix.Peak;
        }

        Assert.InRange(landings, 3, 8);
        Assert.Equal(landings, thuds.Count);
        Assert.True(thuds[^1] < 0.5f * thuds[0]);
    }

    [Fact]
    public void However_fast_a_mouse_door_is_tapped_nothing_stays_hanging_and_it_ends_shut()
    {
        ClearAway();
        var growing = Visit("MouseDoor").GetInChildren<DropPieceSpawner>()!.m_ScaleSocket!;

        Host.Tap(Pixel(0f, -40f));
        Host.Step(2);
        Assert.True(Part("open").ActiveSelf && Playing("MouseSqueak") is not null);
        // Two frames after the tap the gift is caught while still growing, neither absent nor at
        // full size.
        Assert.InRange(growing.Scale, 0.01f, 0.7f);
        for (var tap = 0; tap < 60; tap++) Host.Tap(Pixel(-30f, -60f));
        Host.Step(120);

        Assert.True(growing.IsEmpty && Part("closed").ActiveSelf);
        // Sixty hasty taps may leave only 2 to 4 pieces on the floor, so most of the taps must
        // bring nothing.
        Assert.InRange(Pieces.Count(piece => PlaceOf(piece) == "Floor"), 2, 4);
    }

    /// <summary>
    /// The gift is taken 15 or 35 frames after the knock, once with a pull and once by a finger
    /// that only holds still.
    /// </summary>
    [Theory]
    [InlineData(15, 80f)]
    [InlineData(35, 0f)]
    public void What_a_finger_takes_from_the_mouse_stays_in_the_hand(int frames, float drag)
    {
        ClearAway();
        var growing = Visit("MouseDoor").GetInChildren<DropPieceSpawner>()!.m_ScaleSocket!;
        Host.Tap(Pixel(0f, -40f));
        Host.Step(frames);
        var gift = Holder(growing)!;

        var finger = Grab(gift);
        // The single-argument Vector2 sets both axes, so 80 drags 80 pixels right and 80 up.
        // Holding for 60 frames then gives the door time to take the gift back, which it must not
        // do.
        finger.DragTo(finger.Position + new Vector2(drag), 5).Hold(60);

        Assert.Equal("Hand", PlaceOf(gift));
    }

    [Theory]
    [InlineData("stage-mouse")]
    [InlineData("mouse-door")]
    public void A_mouse_has_a_gift_for_every_knock_and_now_and_then_a_golden_heap(string supply)
    {
        var door = Root.GetAllInChildren<DropPieceSpawner>().Single(spawner => spawner.Object.Name == supply);
        Visit(door.Transform.Parent!.Object.Get<Layer>()!);
        var gifts = new List<string>();

        for (var knock = 0; knock < 60; knock++)
        {
            Host.Tap(Pixel(0f, -40f));
            // An empty socket is recorded as a word of its own, so a knock without a gift keeps
            // its place in the list and the indices still match the knocks.
            gifts.Add(Holder(door.m_ScaleSocket!)?.Object.Name ?? "nothing");
            Host.Step(60);
        }

        Assert.DoesNotContain("nothing", gifts);
        // Index 7 is the eighth knock, so the golden heap is expected at a fixed turn and not by
        // chance.
        Assert.Equal("PoopGold", gifts[7]);
    }

    [Fact]
    public void The_spring_fish_rocks_its_rider_to_and_fro_and_stops()
    {
        ClearAway();
        Visit("SpringRide");
        var toy = PutOnFloor("BlockA", 3f);
        Carry(toy, Point(6f, -160f));
        Host.Step(200);
        // The toy's settled place on the ride is the zero for the swings to the left and right
        // measured below.
        var rest = toy.Transform.XY.X;

        // The pull goes 320 pixels to the left and is held, so the spring is fully drawn when the
        // finger lets go.
        Host.Press(Pixel(-80f, -120f)).DragTo(Pixel(-400f, -120f), 10).Hold(20).Release();

        var (left, right) = Watch(60, () => toy.Transform.XY.X - rest);
        Assert.InRange(left, -1.6f, -0.3f);
        Assert.InRange(right, 0.2f, 1.6f);
        AssertStops(700, () => toy.Transform.XY.X);
    }

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(false, -1f)]
    [InlineData(true, 1f)]
    public void The_pinwheel_turns_the_way_that_a_finger_or_a_toy_goes_past_it(bool withToy, float rightwards)
    {
        ClearAway();
        Visit("Pinwheel");
        var blades = Part<Rotatable>();

        // The toy is first brought to the left of the pinwheel, and only the shared move below
        // sweeps past it. A bare finger starts just beside the hub, on the side it will come from.
        var finger = withToy
            ? Grab(PutOnFloor("BlockA", -4f)).DragTo(Pixel(-280f, -290f), 20)
            : Host.Press(Pixel(-90f * rightwards, -270f));
        finger.DragTo(Pixel(250f * rightwards, -280f), 14).Hold(2);

        // The path runs above the hub, where going right turns the blades clockwise, which is a
        // negative velocity. Multiplying by the direction makes the expected sign negative both
        // ways.
        Assert.True(blades.AngularVelocity * rightwards < -0.06f && Loudness("WhirrLoop") > 0.1f, $"It turns at {blades.AngularVelocity}.");
        AssertStops(900, () => blades.Degrees);
    }

    [Fact]
    public void The_pinwheel_that_a_finger_whirls_never_goes_so_fast_that_it_seems_to_turn_backwards()
    {
        Visit("Pinwheel");
        var (blades, speeds) = (Part<Rotatable>(), new List<float>());
        var finger = Host.Press(Pixel(70f, -216f));

        for (var frame = 0; frame < 90; frame++)
        {
            // The finger circles the hub at a radius of 70 pixels and moves on by 80 each frame,
            // far more than the 30 that the blades may reach.
            finger.MoveTo(Pixel(0f, -216f) + new Vector2(70f, 0f).Rotated(80f * frame)).Hold(1);
            speeds.Add(blades.AngularVelocity * Maths.DegreesPerRadian);
        }

        // The first 10 frames are left out because the blades are still gathering speed.
        Assert.All(speeds[10..], speed => Assert.InRange(speed, 15f, 30f));
    }
}
