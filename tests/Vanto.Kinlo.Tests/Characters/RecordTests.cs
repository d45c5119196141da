/*
 * Checks character records as plain data, without building a rig: their JSON form, copying,
 * editing, searching and scoring. Records are written as trees with the helpers of Records,
 * changed through KinloCharacterDefinitionUtil, and mostly compared through Shape or the compact
 * JSON. The two scoring tests fix the prices by which a worn part is compared with a wanted one.
 */
using System.Text.Json;
using VantoKinlo;
using static Tests.Characters.Records;
using static VantoKinlo.KinloCharacterDefinitionUtil;

namespace Tests.Characters;

public sealed class RecordTests : GameTest
{
    /// <summary>
    /// The line breaks stand only between JSON tokens, so removing them yields the exact compact
    /// text.
    /// </summary>
    private const string Stored = """
        {"version":1,"parts":[{"partId":"A","note":null,"properties":[],"slots":[{"slotId":"S","note":null,"part":
        {"partId":"B","note":"é \"so\"","properties":[{"name":"c","value":null}],"slots":[]}},{"slotId":"T","note":null,"part":null}]}],
        "properties":[{"name":"P","value":"V"}]}
        """;

    [Fact]
    public void The_stored_text_is_fixed_to_the_letter_whatever_the_version()
    {
        var record = Record(Part("A", Slot("S", Part("B").With("c", null)), Slot("T"))).With("P", "V");
        // The writer puts its own version, 1, into the text and ignores this 7.
        record.Version = 7;
        FindPart(record, "B")!.Note = "é \"so\"";

        var text = record.ToJson(isPrettyFormat: false);

        // Also fixes that missing lists are written as [] and that é is not escaped.
        Assert.Equal(Stored.ReplaceLineEndings(""), text);
        Assert.Equal(text, KinloCharacterDefinition.FromJson(record.ToJson(isPrettyFormat: true)).ToJson(isPrettyFormat: false));
        Assert.Equal("{\n  \"slotId\": \"T\",\n  \"note\": null,\n  \"part\": null\n}", Slot("T").ToJson(isPrettyFormat: true));
    }

    [Fact]
    public void An_odd_record_is_read_as_far_as_it_goes()
    {
        // Names match whatever their case and unknown ones are skipped. Null parts, null slots and
        // properties without a name are dropped, and the last of two equal names wins.
        var record = KinloCharacterDefinition.FromJson("""
            {"VERSION":2,"more":1,"parts":[null,{"partId":"A","slots":[null]}],
             "properties":[null,{"name":"","value":"x"},{"name":"P","value":"first"},{"name":"P","value":"last"}]}
            """);

        Assert.StartsWith("Invalid version in KinloCharacterDefinition: 2.  Expected: 1", Assert.Single(TakeErrors()));
        // A foreign version is reported but kept, and reading goes on.
        Assert.Equal(2, record.Version);
        Assert.Empty(Assert.Single(record.Parts!).Slots!);
        Assert.Equal(new("P", "last"), Assert.Single(record.Properties!));
    }

    /// <summary>
    /// Unlike odd content, a wrong type at the root, in the version or in the parts stops the
    /// reading.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("[]")]
    [InlineData("""{"version":"one"}""")]
    [InlineData("""{"version":1,"parts":{}}""")]
    public void A_text_that_is_no_record_is_refused(string text) =>
        Assert.ThrowsAny<JsonException>(() => KinloCharacterDefinition.FromJson(text));

    [Fact]
    public void A_copy_shares_nothing_and_fills_an_empty_slot_with_a_nameless_part()
    {
        var source = Record(Part("A", Slot("S", Part("B").With("c", "red")), Slot("T"))).With("P", "V");
        var before = source.ToJson(false);

        var copy = new KinloCharacterDefinition(source).With("P", "other");
        FindPart(copy, "B")!.With("c", "blue");
        copy.Parts![0].Slots!.Add(Slot("U"));

        Assert.Equal(before, source.ToJson(false));
        // Copying turned the empty slot T into one with a nameless part, hence "T=". U was added
        // afterwards and still has none.
        Assert.Equal("A(S=B T= U)", Shape(copy));
        Assert.True(new KinloCharacterDefinition(null) is { Version: 0, Parts: null, Properties: null });
    }

    [Fact]
    public void Changes_replace_slots_in_place_or_follow_them_as_copies()
    {
        var (record, change) = (Record(Part("A", Slot("a", Part("X")), Slot("b", Part("Y")))), Slot("a", Part("Z")));

        // The change for "a" takes the place of the old slot although it comes second; "c" is
        // unknown to the part and goes to the end.
        UpdateDefinition(record.Parts![0], [Slot("c", Part("W")), change]);
        // Renaming the change afterwards must not reach the record, which holds a copy.
        change.Part!.Identifier = "later";

        Assert.Equal("A(a=Z b=Y c=W)", Shape(record));
    }

    [Fact]
    public void A_part_is_mounted_where_it_stands_and_lifted_out_again()
    {
        var record = Record(Part("Pet"), Part("Body", Slot("head", Part("Hat"))));

        MountPart(record, "Body", "Chair", "seat", null);
        MountPart(record, "Hat", "Peg", "top", null);
        // A part that is not in the record leaves it as it was.
        MountPart(record, "Nobody", "Chair", "seat", null);
        Assert.Equal("Pet Chair(seat=Body(head=Peg(top=Hat)))", Shape(record));

        // The name is that of the rider, not of the mount: Chair sits in nothing, so nothing
        // happens. Unmounting Body puts it where Chair stood.
        UnmountPart(record, "Chair");
        UnmountPart(record, "Body");
        Assert.Equal("Pet Body(head=Peg(top=Hat))", Shape(record));
    }

    [Fact]
    public void Searches_go_depth_first_and_tell_mounted_from_unmounted()
    {
        var (deep, inner) = (Part("X"), Part("B"));
        inner.Slots = [Slot("s", deep)];
        var record = Record(Part("A", Slot("empty"), Slot("t", inner), Slot("s", Part("X"))), Part("X"));

        // The X inside B is found before the ones in A's last slot and at the root, as the search
        // goes down a branch before it moves on.
        Assert.Same(deep, FindPart(record, "X", out var holder));
        Assert.Same(holder, FindSlot(record, "s"));
        // Names the root part above X, which is A, and not B, which holds it directly. A part at
        // the root has no mount and gives null.
        Assert.Equal("A", GetMountPartId(record, deep));
        Assert.Null(GetMountPartId(record, record.Parts![1]));
    }

    /// <summary>
    /// Only what the wanted part names is compared, so the unmentioned size costs nothing. A filled
    /// slot against no id costs 10, an empty one 0. An unknown slot wanting Cap in red costs 10 +
    /// 1. An empty id, unlike null, counts as another part.
    /// </summary>
    [Theory]
    [InlineData("hat", "Cap", "red", 0)]
    [InlineData("hat", "Cap", null, 0)]
    [InlineData("hat", "Cap", "blue", 1)]
    [InlineData("hat", "Crown", "red", 10)]
    [InlineData("hat", null, null, 10)]
    [InlineData("bare", null, null, 0)]
    [InlineData("bare", "Cap", "red", 11)]
    [InlineData("other", null, null, 0)]
    [InlineData("other", "", null, 10)]
    [InlineData(null, "Cap", "red", 11)]
    public void A_slot_costs_ten_for_another_part_and_one_for_another_property(string? slot, string? part, string? color, int score)
    {
        var worn = Part("Body", Slot("hat", Part("Cap").With("c", "red").With("size", "big")), Slot("bare"));

        Assert.Equal(score, CompareSlottedParts(worn, [Slot(slot, color is null ? Part(part) : Part(part).With("c", color))]));
    }

    /// <summary>
    /// Getting off costs 20 and changing the mount 10. The third row shows that the colour is not
    /// added to a change of mount; it costs 1 only where the mount stays.
    /// </summary>
    [Theory]
    [InlineData("Body", null, "red", 0)]
    [InlineData("Chair", null, "red", 20)]
    [InlineData("Body", "Chair", "blue", 10)]
    [InlineData("Chair", "Chair", "blue", 1)]
    [InlineData("Chair", "Chair", "red", 0)]
    public void Getting_off_costs_more_than_changing_the_mount(string root, string? mount, string color, int score) => Assert.Equal(
        score, CompareMountParts(Part(root).With("c", "red"), "Body", mount, new Dictionary<string, string?> { ["c"] = color }));
}
