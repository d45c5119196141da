/*
 * Plays out scenes in the school and checks how characters react to food, seats, hats and each
 * other, and how toys answer a tap. A test usually places pieces with Summon, moves them with
 * scripted fingers or attaches them directly, steps Host, and then reads states, faces and
 * positions, partly through the helpers of CastTest. The step counts decide which moment of a
 * reaction is examined, so they belong to what is tested. Where a scene needs a seat that is
 * taken, SendAway clears it first.
 */
using Nestwick.Studio;
using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Rigs.Bird;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;
using VantoPlayset.Walking;

namespace Tests.Cast;

public sealed class CompanyTests : CastTest
{
    [Fact]
    public void Breathing_blinking_and_looking_allocate_nothing()
    {
        foreach (var (index, kind) in PieceKinds.All.Where(kind => kind.IsCast).Index()) Summon(kind.Name, 0.4f * index - 4f);
        var (who, block) = (Find("Brisa"), Summon("BlockA", -7.5f));
        var (idle, face) = (Find("Wrenna").GetInChildren<Face>()!, who.GetInChildren<Face>()!);
        // Holding for 900 frames puts one-time allocations before the measurement, and the block
        // keeps Brisa looking during it.
        Bring(Grab(block), block, () => face.Position + new Vector2(-1f, 3f)).Hold(900);
        var lastBlink = idle.ExpressionTimestamp;

        Assert.Equal(0, AllocatedBy(() => Host.Step(300)));
        Assert.Equal("Look", StateOf(who));
        // Without a blink within the 300 frames, the zero above would say nothing about blinking.
        Assert.True(idle.ExpressionTimestamp > lastBlink, "Nobody blinked meanwhile.");
    }

    [Fact]
    public void No_two_of_the_cast_breathe_or_blink_in_step()
    {
        var cast = PieceKinds.All.Where(kind => kind.IsCast).Select(kind => Summon(kind.Name, 0f).GetInChildren<Breathe>()!).ToList();
        // Skip(index + 1) pairs each character with those after it, so no pair comes twice and
        // none is compared with itself.
        var pairs = cast.SelectMany((one, index) => cast.Skip(index + 1).Select(other => (One: one, Other: other)));

        Assert.All(pairs, pair =>
        {
            // The phase is a fraction of a cycle, and wrapping takes the shorter way round: 0.99
            // against 0.01 is 352.8 degrees, which becomes 7.2 and counts as in step if the
            // frequencies are equal too.
            var lead = MathF.Abs(Maths.WrapAngle(360f * (pair.One.m_StartPhase - pair.Other.m_StartPhase)));
            Assert.True(pair.One.Frequency != pair.Other.Frequency || lead > 10f, $"{NameOf(pair.One)} and {NameOf(pair.Other)}");
            Assert.NotEqual(pair.One.Get<SetBehaviourAfterDelay>()!.m_Delay, pair.Other.Get<SetBehaviourAfterDelay>()!.m_Delay);
        });

        static string NameOf(Component part) => part.GetInParents<Piece>()!.Object.Name;
    }

    /// <summary>
    /// The rider hangs below its carrier in the tree of objects, so a search downwards from the
    /// carrier can come upon the rider's face as well. The message to sleep goes to the carrier's
    /// driver alone.
    /// </summary>
    [Fact]
    public void A_rider_keeps_its_own_face_whatever_its_carrier_does()
    {
        var (carrier, rider) = (Summon("Tully", 0f), Summon("Teb", 5f));
        rider.Floorable!.ClearFloor();
        carrier.Socket!.Attach(rider);
        Host.StepUntil(() => StateOf(carrier) == "Idle" && StateOf(rider) == "Idle");

        carrier.GetInChildren<RigBehaviourDriver>()!.DispatchMessage(new TriggerSleepMessage(true));
        Host.Step(20);

        Assert.Equal(("Asleep", "Happy"), (LookOf(carrier), LookOf(rider)));
    }

    /// <summary>
    /// Heard counts a clip while it plays above a volume of 0.01, so one that plays muted is
    /// allowed. The check runs in each of the 60 frames, because a short clip could begin and end
    /// between two looks.
    /// </summary>
    [Fact]
    public void Those_out_of_sight_neither_call_for_food_nor_are_heard_snoring()
    {
        var (quib, apple) = (Summon("Quib", 0f), Summon("Apple", 0f));
        var sleeper = Summon("Teb", 0f).GetInChildren<RigBehaviourDriver>()!;
        quib.Moveable!.Position += new Vector2(12.5f, 0f);
        sleeper.GetInParents<Piece>()!.Moveable!.Position += new Vector2(12.5f, 0f);
        Host.Step(2);
        sleeper.DispatchMessage(new TriggerSleepMessage(true));

        Host.Step(2);
        apple.Transform.XY = new(8f, 3f);
        // No finger holds the apple here; its look target is switched on directly, as if it were
        // being offered.
        apple.GetInChildren<VantoPlayset.Looking.GrabbedLookTarget>()!.Activate();
        for (var frame = 0; frame < 60; frame++)
        {
            Host.Step();
            Assert.DoesNotContain(Heard(), clip => clip.Contains("Hungry") || clip.Contains("Snore"));
        }
    }

    [Fact]
    public void Food_that_is_thrown_past_a_mouth_or_let_go_at_a_sleeper_is_not_eaten()
    {
        var (who, apple) = (Summon("Wilo", 0f), Summon("Apple", -6f));
        var finger = Bring(Grab(apple), apple, () => MouthOf(who) - new Vector2(3f, 0f));
        // Covers 250 pixels in five steps and lets go in motion, unlike Feed, which holds the food
        // still at the mouth before it releases.
        finger.DragTo(finger.Position + new Vector2(250f, 0f), 5).Release();
        Host.Step();

        // A tap takes its mind off the apple before it has looked away.
        Assert.Equal("Look", StateOf(who));
        Host.Tap(PixelOf(who.GetInChildren<Face>()!.Position));
        Host.StepUntil(() => StateOf(who) == "Idle");
        Assert.Contains(apple, Pieces);

        who.GetInChildren<RigBehaviourDriver>()!.DispatchMessage(new TriggerSleepMessage(true));
        Feed(who, Summon("Apple", -6f));
        // The count covers both apples: neither the thrown one nor the one given to the sleeper
        // may have left crumbs.
        Assert.Equal(0, Root.Get<SplattingEatObserver>()!.SplatLayer!.SplatCount);
        Assert.Equal("Sleep", StateOf(who));
    }

    [Fact]
    public void Whoever_is_held_by_one_finger_can_be_fed_by_another()
    {
        var (who, apple) = (Summon("Teb", 2f), Summon("Apple", -5f));
        // This finger is not released, so Feed has to do its work with a second one.
        Grab(who).Hold(30);

        Feed(who, apple);

        Assert.Equal("Eat", StateOf(who));
        Assert.DoesNotContain(apple, Pieces);
    }

    [Fact]
    public void A_bird_flaps_in_the_hand_and_in_the_air_and_folds_its_wings_on_the_floor()
    {
        var bird = Summon("Vessa", 0f);
        var wings = bird.Object.GetAllInChildren<BirdWingFlapper>();

        Grab(bird).DragTo(new(640f, 600f), 10).Hold(30).Release();
        Host.Step(3);
        // Three frames after the release the bird is still in the air. Comparing with two values
        // also demands exactly two wings.
        Assert.Equal([true, true], wings.Select(wing => wing.Amount > 0.9f));

        Host.Step(120);
        Assert.All(wings, wing => Assert.Equal(0f, wing.Transform.LocalAngle, 0.1f));
    }

    /// <summary>
    /// One apple leaves nothing, a second one brings PoopGold, and a single blueberry is enough for
    /// GemBlue. The names found are joined, so an extra piece in the seat fails the comparison as
    /// well.
    /// </summary>
    [Theory]
    [InlineData("Apple", "")]
    [InlineData("Apple Apple", "PoopGold")]
    [InlineData("Blueberry", "GemBlue")]
    public void Who_eats_on_the_toilet_leaves_something_that_can_be_taken_out(string meals, string found)
    {
        var sitter = Find("Teb");
        var seat = sitter.Socketable!.Socket!;
        LookAt(sitter);
        foreach (var food in meals.Split(' '))
        {
            Feed(sitter, Summon(food, -6f));
            Host.Step(110);
        }

        Grab(sitter).DragTo(new(100f, 600f), 10).Hold(10);

        Assert.Equal(found, string.Concat(seat.Contents.Select(piece => piece.Moveable!.Object.Name)));
        if (seat.GetFirstContent() is Piece heap) Grab(heap).DragTo(new(640f, 20f), 10).Hold(10);
        Assert.True(seat.IsEmpty);
    }

    [Fact]
    public void Whoever_gets_on_a_ride_is_always_glad()
    {
        var seat = Find("Bingle").Socketable!.Socket!;
        SendAway(Find("Bingle"));
        LookAt(seat);
        var rider = Summon("Teb", 3f);

        // Now and then a character is glad wherever it is put, but not twice at once.
        rider.GetInChildren<TriggerRigReaction>()!.m_SocketReactionProbability = 0f;

        // Guided by the ButtAnchor and not by the middle of the body, so that this is the point
        // that meets the seat.
        Bring(Grab(rider), rider.GetInChildren<ButtAnchor>()!, () => seat.Position).Release();
        Host.Step(2);

        Assert.True(seat.Contains(rider));
        AssertHasBegunToReact(rider);
    }

    [Fact]
    public void Whoever_has_seen_a_hat_come_can_be_glad_of_it()
    {
        var (who, hat) = (Summon("Teb", 0f), Summon("HatTop", -5f));
        // At 1 chance is out of play, and the reaction has to come.
        who.GetInChildren<TriggerRigReaction>()!.m_SocketReactionProbability = 1f;

        Bring(Grab(hat), hat.Floorable!.FootAnchor!, () => who.Socket!.Position).Release();
        Host.Step(2);

        Assert.True(who.Socket!.Contains(hat));
        AssertHasBegunToReact(who);
    }

    /// <summary>
    /// The numbers are pixels from the face to the part that is pressed, so they hold for the pose
    /// that the character has reached after 150 frames in the seat. A change of pose or of size can
    /// make the finger miss.
    /// </summary>
    [Theory]
    [InlineData("Garro", "Bench", -125f, -45f)]
    [InlineData("Teb", "BedHoney", -20f, 75f)]
    [InlineData("Zorri", "Bench", 90f, 195f)]
    public void A_finger_takes_somebody_by_the_beak_by_spines_in_bed_or_by_a_bent_tail(string name, string seat, float x, float y)
    {
        var place = Root.GetAllInChildren<Socket>().First(it => it.Object.Name == "Seat" && it.Transform.ToString().Contains(seat));
        LookAt(place);
        // ToList comes first because sending a piece away changes the contents that are being
        // walked through.
        foreach (var piece in place.Contents.OfType<Piece>().ToList()) SendAway(piece);
        var who = Summon(name, 0f);
        PieceAttacherUtil.AttachPiece(place, who);
        Host.Step(150);

        Host.Press(PixelOf(who.GetInChildren<Face>()!.Position) + new Vector2(x, y)).Hold(1);

        Assert.True(who.Grabbable!.IsGrabbed);
    }

    [Fact]
    public void A_hat_stays_down_in_spines_that_shrink_on_landing()
    {
        var (who, hat) = (Summon("Teb", 0f), Summon("HatTop", -5f));
        Bring(Grab(hat), hat.Floorable!.FootAnchor!, () => who.Socket!.Position).Release();
        Host.Step(60);
        var finger = Grab(who);
        finger.DragTo(finger.Position + new Vector2(0f, 250f), 30).Hold(60).Release();

        var spines = PicturesOf(who.Object.GetAllInChildren<Scaleable>().Single(part => part.Object.Name == "body").Object);
        var brim = PicturesOf(hat.Object);
        var least = float.MaxValue;
        for (var i = 0; i < 60; i++)
        {
            Host.Step();
            // The overlap is the highest top of the spines less the lowest bottom of the hat: 3.0
            // and 2.6 give 0.4. Keeping the least of 60 frames catches a gap that opens for a
            // single one.
            least = MathF.Min(least, spines.Max(picture => picture.Bounds.Max.Y) - brim.Min(picture => picture.Bounds.Min.Y));
        }

        // Less, and the sky shows between the tips and the brim, which bends upwards.
        Assert.True(least > 0.25f, $"{least}");

        static List<MeshRenderer> PicturesOf(SceneObject thing) => thing.GetAllInChildren<MeshRenderer>().FindAll(picture => picture.Enabled);
    }

    /// <summary>
    /// The degrees are where the spring rests after 200 frames, give or take 1: Pumbo's tail ends
    /// between 14 and 16, while Bingle's wings stay unturned.
    /// </summary>
    [Theory]
    [InlineData("Pumbo", "tail", 15f)]
    [InlineData("Bingle", "wings", 0f)]
    public void Whoever_sits_raises_the_tail_but_never_one_wing(string name, string part, float degrees)
    {
        LookAt(MiddleOf("lawn"));
        var (who, pillow) = (Summon(name, 4f), Summon("PillowBlue", 0f));

        PieceAttacherUtil.AttachPiece(pillow.Socket!, who);
        Host.Step(200);

        var spring = who.Object.GetAllInChildren<RotationSpring>().Single(spring => spring.Object.Name == part);
        Assert.Equal(degrees, spring.Rotatable!.Degrees, 1f);
    }

    [Fact]
    public void Long_legs_fold_on_a_seat_that_is_lower_than_they_are()
    {
        LookAt(MiddleOf("lawn"));
        var (who, pillow) = (Summon("Brisa", 4f), Summon("PillowBlue", 0f));

        Grab(who).DragTo(new(640f, 400f), 10).DragTo(PixelOf(pillow.Transform.XY), 10).Hold(20).Release();
        Host.Step(10);

        Assert.Same(pillow.Socket, who.Socketable!.Socket);
        var ground = pillow.Floorable!.FootAnchor!.Position.Y;
        // Zero is the level of the pillow's foot, so a shin may end neither below the ground nor
        // more than 0.6 above it.
        Assert.All(who.Object.GetAllInChildren<IKLeg>(), leg => Assert.InRange(leg.Shin!.EndPoint.Y - ground, 0f, 0.6f));
    }

    [Fact]
    public void Long_legs_that_are_stood_on_a_seat_let_their_owner_sit_down()
    {
        var seat = Find("Tobble").Socketable!.Socket!;
        SendAway(Find("Tobble"));
        LookAt(seat);

        var who = Summon("Brisa", 5f);
        Carry(who, seat.Position);

        Assert.True(seat.Contains(who));
    }

    /// <summary>
    /// Each toy has one threshold above zero: the tambourine has to turn by at least 8 degrees, the
    /// slinky to stretch to at least 1.12 of its height, both within 40 frames.
    /// </summary>
    [Theory]
    [InlineData("Tambourine", 8f, 0f)]
    [InlineData("Slinky", 0f, 0.12f)]
    public void A_lively_toy_answers_a_tap_with_its_whole_body_and_comes_to_rest(string kind, float degrees, float stretch)
    {
        var toy = Summon(kind, 0f);
        var body = toy.Transform.Find("Body")!;
        Host.Step(150);

        Grab(toy).Release();
        Host.StepUntil(() => MathF.Abs(body.LocalAngle) >= degrees && body.LocalScale.Y - 1f >= stretch, 40);

        Host.Step(300);
        // Compared exactly, so the motion has to end on its starting values and not merely fade
        // towards them.
        Assert.Equal((0f, Vector3.One), (body.LocalAngle, body.LocalScale));
    }

    /// <summary>
    /// Callers look two frames after the cause. The bound of 0.05 on the time tells a fresh
    /// reaction from one that was already running, so more steps before this call would make it
    /// fail.
    /// </summary>
    private static void AssertHasBegunToReact(Piece who)
    {
        Assert.Equal("React", StateOf(who));
        Assert.InRange(who.GetInChildren<RigBehaviourDriver>()!.TimeSinceBehaviourActivated, 0f, 0.05f);
    }
}
