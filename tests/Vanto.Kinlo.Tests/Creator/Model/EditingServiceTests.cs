/*
 * Checks what CharacterCreatorController announces, how it changes its record and which preview it
 * finally shows. A test opens a record through the base class, makes its edits and then calls
 * Settle, because the preview is built over several frames while the record changes at once. Event
 * handlers are attached after the opening, so they hear only the edits under test. Where edits
 * follow each other without Settle, one is meant to overtake the other.
 */
using VantoKinlo;
using VantoKinlo.Content;
using VantoKinlo.Creator;
using static Tests.Creator.Dolls;
using static VantoKinlo.KinloCharacterDefinition;

namespace Tests.Creator;

public sealed class EditingServiceTests : EditingTest
{
    [Fact]
    public void A_change_of_body_is_announced_in_order_and_takes_counterparts_along()
    {
        var definition = Wearing("Small", "hat=Cap", "top=Shirt", "cape=Cape");
        // Both properties hold the same value, but only "favourite" is listed as specific to the
        // rig, so only that one may be translated to LongShirt.
        definition.Properties = new() { ["favourite"] = "Shirt", ["other"] = "Shirt" };
        Open(definition);
        var heard = new List<string>();
        Creator.WillApplyRig += (record, _) => heard.Add($"will rig on {record.Parts![0].Identifier}");
        Creator.WillApplyOutfit += (_, _) => heard.Add("will outfit");
        Creator.DidApplyRig += (record, _) => heard.Add($"did rig on {record.Parts![0].Identifier}");
        Creator.DidApplyOutfit += (_, _) => heard.Add("did outfit");
        KinloProjectConfig.OnCharacterEdited += _ => heard.Add("edited");
        Creator.CharacterPreviewGenerated += _ => heard.Add("preview");

        Creator.ApplyCharacterRigAndOutfit("Tall", Plain("hat=Crown"));
        Settle();

        // Both will-events come before the record changes, so the first still reads Small. Rig and
        // outfit each report an edit before their did-event, and a single preview covers the two.
        Assert.Equal(["will rig on Small", "will outfit", "edited", "did rig on Tall", "edited", "did outfit", "preview"], heard);
        // Shirt became its counterpart LongShirt, and the new outfit put Crown in place of Cap.
        // Cape has no counterpart on Tall, so it is dropped with the warning below.
        Assert.Equal("Tall Crown LongShirt", Preview);
        // The assertion reads the object that was passed in, so the creator edits the caller's
        // record and not a copy.
        Assert.Equal(["LongShirt", "Shirt"], definition.Properties.Values);
        Assert.Equal(["No part found to replace Cape in for rig Tall"], TakeWarnings());
    }

    [Fact]
    public void Whichever_edit_overtakes_which_one_preview_of_the_last_record_remains()
    {
        Action[] edits =
        [
            () => Creator.ApplyOutfit(Plain("hat=Cap")),
            () => Creator.ApplyCharacterRig("Tall"),
            () => Creator.ApplyMount("Chair", "seat", null),
            () => Creator.EditCharacter(Wearing("Small", "top=Shirt"), null),
        ];
        // Pairs each edit with each, itself included, at gaps of 0 to 4 frames: 4 x 4 x 5 = 80
        // rounds.
        foreach (var (first, second, gap) in from a in edits from b in edits from frames in Enumerable.Range(0, 5) select (a, b, frames))
        {
            Open(Wearing("Small", "top=Shirt"));
            // Without this, resources cached in an earlier round would load faster, and the second
            // edit might no longer catch the first at work.
            KinloAssetCatalog.ClearResourceCache();
            first();
            Host.Step(gap);
            second();
            Settle();

            // Inactive rigs are counted too, so a half-built or replaced rig left in the scene
            // fails here.
            Assert.Equal([Creator.CharacterPreview!], Rigs);
            Assert.False(Creator.CharacterPreview!.Object.ActiveSelf);
            var built = KinloCharacterSerializer.Serialize(Creator.CharacterPreview);
            // The ids are sorted because the record and the built rig may list their slots in
            // different orders.
            Assert.Equal(IdsIn(Creator.CharacterDefinition.Parts![0]).Order(), IdsIn(built.Parts!.Single()).Order());
        }

        // Collects the ids of a part and of everything in its slots; an empty slot adds nothing,
        // so the record may name slots that the built rig leaves out.
        static IEnumerable<string> IdsIn(KinloPartDefinition? part) =>
            part?.Identifier is { } id ? [id, .. (part.Slots ?? []).SelectMany(slot => IdsIn(slot.Part))] : [];
    }

    [Fact]
    public void The_caller_hears_once_that_its_record_is_ready_and_a_dropped_one_never()
    {
        var ready = new List<string>();
        // With a job still running, the first record cannot become ready inside its own call, and
        // the second one replaces it in time.
        KeepTheFactoryBusy();
        Creator.EditCharacter(Wearing("Small"), _ => ready.Add("first"));
        Creator.EditCharacter(Wearing("Tall"), _ => ready.Add(Preview));
        Creator.ApplyOutfit(Plain("hat=Cap"));
        Settle();
        Creator.ApplyOutfit(Plain("hat=Crown"));
        Settle();

        // The outfit applied while the second record was still loading is already part of what its
        // caller sees. The later Crown brings no second call.
        Assert.Equal(["Tall Cap"], ready);
    }

    [Fact]
    public void Properties_count_as_a_change_only_if_one_differs()
    {
        Open(Wearing("Small"));
        var (applied, changed) = (0, 0);
        Creator.DidApplyProperties += (_, _) => applied++;
        Creator.DidChangeCharacter += _ => changed++;

        // The first red and the blue are changes, the repeated red is not: three times applied,
        // twice changed.
        foreach (var skin in (string[])["red", "red", "blue"]) Creator.ApplyProperties(new() { ["skin"] = skin });

        Assert.Equal((3, 2), (applied, changed));
    }

    [Fact]
    public void A_mount_wraps_the_body_once_keeps_its_own_colours_and_comes_off_again()
    {
        Open(Wearing("Small", "hat=Cap"));
        var colors = new Dictionary<string, string?> { ["colors"] = "red" };
        Creator.ApplyMount("Chair", "seat", colors);
        // A second mount of the same kind must not put a chair into the chair.
        Creator.ApplyMount("Chair", "seat", colors);
        Creator.ApplyOutfit(Plain("hat=Crown"));
        // The caller empties its dictionary after the calls; red must survive in the record, so
        // the creator has to keep a copy.
        colors.Clear();
        Settle();
        Assert.Equal("Chair Small Crown", Preview);
        Assert.Equal("red", Creator.CharacterDefinition.Parts![0].Properties!["colors"]);
        // The chair is now the outermost part, and GetCharacterPart has to look past it to the
        // body.
        Assert.Equal("Small", Creator.GetCharacterPart(Creator.CharacterPreview!)!.Identifier);

        // A null mount takes the chair off, while Crown, put on during the ride, stays with the
        // body.
        Creator.ApplyMount(null, "seat", null);
        Settle();
        Assert.Equal("Small Crown", Preview);
    }

    [Fact]
    public void A_record_without_a_body_refuses_outfits_with_an_error()
    {
        Creator.CreateNewCharacter(null);
        // The refusal has to come before the first announcement, so that listeners never prepare
        // for an outfit that is not applied.
        Creator.WillApplyOutfit += (_, _) => Assert.Fail("Nothing is applied.");
        Creator.ApplyOutfit(Plain("hat=Cap"));

        Assert.Equal(["Unable to make a proper default character"], TakeWarnings());
        Assert.StartsWith("No character part found in definition\n{", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_session_opens_once_and_leaves_its_date_for_the_next()
    {
        CharacterCreatorUtil.SetLastSessionDateTime(new(2025, 3, 1));
        Open(Wearing("Small"));
        Open(Wearing("Tall"));

        // The session runs from the stored date to the filter's date. If the second opening began
        // a session as well, both dates would read June 1.
        Assert.Equal(new(new(2025, 3, 1), new(2025, 6, 1)), Creator.SessionDetail);
        Assert.Equal(new(2025, 6, 1), CharacterCreatorUtil.GetLastSessionDateTime());
    }
}
