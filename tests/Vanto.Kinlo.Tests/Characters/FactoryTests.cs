/*
 * Checks how a factory builds a rig from a record over several frames, how a retrofit changes a
 * finished rig, and how jobs are cancelled. Most tests use Assemble or Retrofit and compare the
 * rig's Shape, a short text of its parts and slots. Those about running jobs call the factory
 * itself, keep the handle it gives out and step the host by hand. Logged errors and warnings are
 * taken and compared where a record asks for something that cannot be found.
 */
using VantoKinlo;
using VantoKinlo.Content;
using VantoKinlo.Rigs;
using VantoKinlo.Rigs.Watchers;
using VantoPlayset.Core;
using static Tests.Characters.Records;

namespace Tests.Characters;

public sealed class FactoryTests : RigTest
{
    /// <summary>
    /// Builds a new record on each access, so a test may change one without touching the next.
    /// </summary>
    private static KinloCharacterDefinition Dressed => Record(Part("Body", Slot("hat", Part("Cap")), Slot("hand", Part("Ball"))));

    private static int RigCount => World.Top.GetAllInChildren<KinloCharacter>(true).Count;

    [Fact]
    public void A_rig_arrives_switched_off_with_all_that_could_be_found()
    {
        // Each failure drops only its own branch: the unknown part "Gone", the Ball in a slot Body
        // lacks, and the unknown part "Lost". The hat still arrives.
        var rig = Assemble(
            Record(Part("Gone"), Part("Body", Slot("tail", Part("Ball")), Slot("hat", Part("Cap")), Slot("hand", Part("Lost")))));

        Assert.Equal("Body(hat=Cap)", Shape(rig));
        Assert.True(rig.Object is { Name: "KinloCharacter-v1", ActiveSelf: false });
        Assert.Empty(Factory.ActiveAssemblyObjects);
        Assert.Equal(["No part prefab found for partId:Gone", "No part prefab found for partId:Lost"], TakeErrors().Select(FirstLine));
        Assert.Equal(["Part prefab not found.  Part:Gone", "Slot not found.  Part:Body, Slot:tail", "Part prefab not found.  Part:Lost"],
            TakeWarnings().Select(FirstLine));
    }

    [Fact]
    public void A_part_inside_itself_and_parts_without_end_are_left_out()
    {
        var loop = Part("Body");
        // The record now contains itself, Body in Chair in Body and so on. Building stops at the
        // second Body, which leaves the chair's seat empty.
        loop.Slots = [Slot("hand", Part("Chair", Slot("seat", loop)))];
        KinloAssetCatalog.IsResourceCacheEnabled = true;

        Assert.Equal("Body(hand=Chair)", Shape(Assemble(Record(loop))));
        // Of 5000 root parts, 128 are built. The two errors counted below cover both assemblies.
        Assert.Equal(128, Assemble(Record([.. Enumerable.Repeat(Part("Ball"), 5000)])).Transform.ChildCount);
        Assert.Equal(2, TakeErrors().Count);
    }

    /// <summary>
    /// An empty set filters nothing, and an allow set wins over an ignore set: "hat" in both is
    /// still handled. Ignoring the part Body drops all that hangs on it, so the assembly is empty
    /// and the retrofit leaves both crowns.
    /// </summary>
    [Theory]
    [InlineData("hat", "hat", "", "", "Body(hat=Cap)", "Body(hat=Cap hand=Crown)")]
    [InlineData("", "hat", "", "", "Body(hand=Ball)", "Body(hat=Crown hand=Ball)")]
    [InlineData("", "", "Body Ball", "Ball", "Body(hand=Ball)", "Body(hat=Crown hand=Ball)")]
    [InlineData("", "", "", "Body", "", "Body(hat=Crown hand=Crown)")]
    public void Filters_leave_out_of_an_assembly_what_they_leave_alone_in_a_retrofit(
        string slotsToAllow, string slotsToIgnore, string partsToAllow, string partsToIgnore, string assembled, string retrofitted)
    {
        var filters = new KinloCharacterFactory.Options
        {
            SlotsToAllow = Set(slotsToAllow),
            SlotsToIgnore = Set(slotsToIgnore),
            PartsToAllow = Set(partsToAllow),
            PartsToIgnore = Set(partsToIgnore),
        };
        var crowned = Assemble(Record(Part("Body", Slot("hat", Part("Crown")), Slot("hand", Part("Crown")))));

        Retrofit(crowned, Dressed, filters);

        Assert.Equal((assembled, retrofitted), (Shape(Assemble(Dressed, filters)), Shape(crowned)));

        static HashSet<string> Set(string words) => [.. words.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
    }

    [Fact]
    public void A_job_that_is_cancelled_in_any_frame_leaves_nothing_and_never_calls_back()
    {
        var start = FrameClock.Frame;
        // One full run measures how many frames a job takes. DestroyNow removes the rig at once,
        // so that the component count taken next is a clean baseline.
        Assemble(Dressed).Object.DestroyNow();
        var (frames, objects) = (FrameClock.Frame - start, ObjectCount());
        Assert.True(frames > 3);

        // Frame 0 cancels before the host has stepped at all; later rounds cancel one frame
        // further into the job.
        for (var frame = 0; frame < frames; frame++)
        {
            string? handle = null;
            Factory.Assemble(Dressed, given => handle = given, (_, _) => Assert.Fail("It called back."));
            // The handle is given before Assemble returns and ends in a running number. The
            // measuring run took 1, so the first round sees 2.
            Assert.EndsWith($"_{frame + 2}", handle);
            Host.Step(frame);
            Factory.Cancel(handle, destroy: true);
            // Steps for as long as a whole job would take, so that a job which survived its
            // cancelling would call back or leave components behind.
            Host.Step(frames);
            Assert.Equal(objects, ObjectCount());
        }
        Assert.Empty(Factory.ActiveAssemblyObjects);

        static int ObjectCount() => World.Top.GetAllInChildren<Component>(true).Count;
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void A_job_cancels_the_one_before_it_but_never_a_finished_one(bool destroys, int rigs)
    {
        string? handle = null;
        Factory.Assemble(Dressed, given => handle = given, (_, _) => Assert.Fail("It called back."));

        // PreviousHandle is read when the options are built, before HandleAssigned overwrites the
        // variable, so it still names the first job.
        Assemble(Dressed,
            new() { PreviousHandle = handle, ShouldDestroyPreviousHandle = destroys, HandleAssigned = given => handle = given });
        // By now the handle names the finished job, so even destroy: true must leave its rig
        // standing. With destroys false the first job's unfinished rig stays too, which makes two.
        Factory.Cancel(handle, destroy: true);
        Host.Step();

        Assert.Equal(rigs, RigCount);
    }

    [Fact]
    public void Switching_a_factory_off_stops_its_own_jobs_and_no_others()
    {
        var (other, isDone) = (NewFactory(), false);
        other.Assemble(Dressed, (_, _) => Assert.Fail("It called back."));
        Factory.Assemble(Dressed, (_, _) => isDone = true);

        other.Enabled = false;

        Host.StepUntil(() => isDone);
        // Gives the stopped job of the other factory more frames in which a late callback would
        // fail the test.
        Host.Step(5);
    }

    [Fact]
    public void A_rig_that_is_destroyed_under_its_job_ends_it_quietly()
    {
        Factory.Assemble(Dressed, (_, _) => Assert.Fail("It called back."));
        // Six frames bring the job far enough to have its object listed, yet not to its end.
        Host.Step(6);

        Factory.ActiveAssemblyObjects.Values.Single().Destroy();
        Host.Step(30);

        Assert.Empty(Factory.ActiveAssemblyObjects);
        Assert.Empty(World.Top.GetAllInChildren<KinloPart>(true));
    }

    [Fact]
    public void A_retrofit_keeps_the_parts_that_stay_in_their_places_and_no_others()
    {
        // Holds two Bodies and two Caps, so that the retrofit has to match parts by their place
        // and not by id alone.
        var rig = Assemble(
            Record(Part("Body", Slot("hat", Part("Cap")), Slot("hand", Part("Ball")), Slot("hood", Part("Cap"))), Part("Body")));
        var ball = KinloCharacterFactory.GetPart(rig, "Ball");

        Retrofit(rig, Record(Part("Cap"), Part("Body", Slot("hat", Part("Crown")), Slot("hand", Part("Ball")))));
        // The kept Body comes before the new Cap although the record names Cap first. The second
        // Body and the Cap in the hood are gone.
        Assert.Equal("Body(hat=Crown hand=Ball) Cap", Shape(rig));
        Assert.Same(ball, KinloCharacterFactory.GetPart(rig, "Ball"));

        // Body moves from the root into a seat, which is another place, so it is built anew and
        // the old Ball goes with the old Body.
        Retrofit(rig, Record(Part("Chair", Slot("seat", Part("Body", Slot("hat"), Slot("hand", Part("Ball")))))));
        Assert.Equal("Chair(seat=Body(hand=Ball))", Shape(rig));
        Assert.False(ball.IsAlive());
    }

    [Fact]
    public void Whoever_sits_in_a_mount_that_cannot_be_found_stands_in_its_place_and_is_kept_by_a_retrofit()
    {
        var record = Record(Part("Gone", Slot("seat", Part("Body", Slot("hat", Part("Cap"))))));
        var rig = Assemble(record);
        var body = KinloCharacterFactory.GetPart(rig, "Body");

        // Body sits at the root of the rig but in a seat in the record. The retrofit has to skip
        // the missing mount in the same way to recognise it.
        Retrofit(rig, record);

        Assert.Equal("Body(hat=Cap)", Shape(rig));
        Assert.Same(body, KinloCharacterFactory.GetPart(rig, "Body"));
        Assert.Equal(Enumerable.Repeat("No part prefab found for partId:Gone", 2), TakeErrors().Select(FirstLine));
        Assert.Equal(Enumerable.Repeat("Part prefab not found.  Part:Gone", 2), TakeWarnings().Select(FirstLine));
    }

    [Fact]
    public void A_part_sits_on_its_slot_by_the_slots_kind_of_anchor_also_in_a_scaled_rig()
    {
        var seat = SlotOf(Chair, "seat");
        (seat.Transform.LocalXY, seat.m_AlignableAnchor) = (new(0f, 2f), seat.Object.Add<ButtAnchor>());
        new SceneObject("butt", Body.Transform) { Transform = { LocalXY = new(0f, 0.5f) } }.Add<ButtAnchor>();
        var rig = Assemble(Record(Part("Chair")));
        rig.Transform.SetLocalPose(new(7f, 0f, 0f), Quaternion.Identity, new(0.5f, 0.5f, 1f));

        Retrofit(rig, Record(Part("Chair", Slot("seat", Dressed.Parts![0]))));

        var body = KinloCharacterFactory.GetPart(rig, "Body")!;
        // The rig's scale of 0.5 puts the seat at 2 * 0.5 = 1 and the butt 0.5 * 0.5 = 0.25 above
        // the body's origin. For both to meet, the body stands at 1 - 0.25 = 0.75.
        Assert.Equal((new Vector2(7f, 0.75f), 0.5f), (body.Transform.XY, body.Transform.SceneScale.X));
        // Asking a slot that does not hold the part changes nothing; only the part's own slot lets
        // go of it.
        SlotOf(rig.Object, "hat").RemovePart(body);
        Assert.NotNull(body.ParentSlot);
        body.ParentSlot.RemovePart(body);
        Assert.Null(body.Transform.Parent);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hood_hides_the_hat_and_a_hat_the_hair_however_they_come_and_go(bool isAwake)
    {
        var hair = new SceneObject("hair", Body.Transform);
        // A filled hood switches off what is in the hat slot. The null among the secondary slots
        // has to be passed over.
        Body.Author<KinloExclusiveSlotManager>(it =>
            (it.m_PrimarySlot, it.m_SecondarySlots) = (SlotOf(Body, "hood"), [null, SlotOf(Body, "hat")]));
        // Shows the hair while the hat slot is empty, or its part hidden by the hood, but only if
        // the hand is filled.
        Body.Author<KinloSlotWatcher>(it =>
        {
            (it.m_Slot, it.m_IsInverted) = (SlotOf(Body, "hat"), true);
            (it.m_TargetObjects, it.m_RequiredFilledSlot) = ([hair], SlotOf(Body, "hand"));
        });
        var rig = Assemble(Dressed);
        rig.Object.SetActive(isAwake);

        foreach (var (hood, hat, hand, shown) in new[]
        {
            ("Crown", "Cap", "Ball", "Ball Crown hair"), ("Chair", "Cap", "Ball", "Ball Chair hair"), ("", "Cap", "Ball", "Cap Ball"),
            ("", "", "Ball", "Ball hair"), ("", "", "", ""),
        })
        {
            Retrofit(rig, Record(Part("Body", Slot("hat", Part(hat)), Slot("hand", Part(hand)), Slot("hood", Part(hood)))));
            var body = KinloCharacterFactory.GetRootParts(rig).Single().Object;
            // Skips the body's own part. Hidden parts are not found, so a covered hat is missing
            // from the text.
            var names = body.GetAllInChildren<KinloPart>().Skip(1).Select(part => part.Identifier);
            Assert.Equal(shown, string.Join(' ', body.Transform.Find("hair")!.Object.ActiveSelf ? names.Append("hair") : names));
        }
    }

    /// <summary>
    /// Log texts may go on over further lines, which these tests do not compare.
    /// </summary>
    private static string FirstLine(string text) => text.Split('\n')[0];
}
