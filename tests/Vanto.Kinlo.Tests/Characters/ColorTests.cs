/*
 * Checks how swatches chosen by id become the colour pairs a mesh renderer draws, and how one
 * marked colour follows the character's hair. The constructor puts a remap table and four swatches
 * into the test content and authors the Cap and Base that rigs are assembled from, so further
 * appliers have to be added before Assemble. A test then assembles, retrofits or recolours a rig
 * and reads the renderer back through Drawn. Its result lists new colours in pair order: the cap's
 * two channels at 0 and 1, the hair at 2.
 */
using VantoKinlo;
using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using static Tests.Characters.Records;

namespace Tests.Characters;

public sealed class ColorTests : RigTest
{
    private static readonly Rgba s_Red = new(1f, 0f, 0f), s_Green = new(0f, 1f, 0f), s_Blue = new(0f, 0f, 1f);
    /// <summary>
    /// DefaultAlpha is what sets s_LikeHair apart as a colour to resolve. s_Marker is the mesh
    /// colour of the pairs set up here, so a pair that draws it got no colour from a swatch.
    /// </summary>
    private static readonly Rgba s_Marker = new(0.1f, 0f, 0f), s_LikeHair = new(1f, 1f, 0f, CharacterColorRemapInfo.DefaultAlpha);
    private readonly CharacterPropertyIdentifierInfo m_Hair = Id<CharacterPropertyIdentifierInfo>("hair");
    private readonly CharacterColorRemapInfo m_Table;

    // The cap shows its own first two channels, and then the character's hair.
    public ColorTests()
    {
        m_Table = new() { m_ColorEntries = [new() { m_OriginalColor = s_LikeHair, m_SwatchCharacterProperty = m_Hair }] };
        TestContent.AddResource(CharacterColorRemapUtil.ResourcePath, m_Table);
        AddSwatch("red", s_Red);
        AddSwatch("green", s_Green);
        AddSwatch("matching", s_Blue, s_LikeHair);
        AddSwatch("hairlike", s_LikeHair);
        Base.Author<ColorSwatchKinloCharacterProperty>(it => it.m_PropertyIdentifier = m_Hair);
        MeshRenderer.AddTo(Cap, TriangleMesh.Quad());
        var own = Cap.Author<ColorSwatchKinloPartProperty>(it => it.m_PropertyIdentifier = Id<PartPropertyIdentifierInfo>("colors"));
        AddApplier(own.m_PropertyIdentifier!, offset: 0, channels: 2);
        AddApplier(m_Hair, offset: 2, channels: 1);
    }

    [Fact]
    public void Appliers_share_a_renderer_and_a_colour_like_the_hair_follows_it_and_survives_cloning()
    {
        var rig = Assemble(Capped("red", "matching"));
        // "matching" holds blue and then the marked colour, so channel 1 resolves to the hair's
        // red and equals the hair's own pair at index 2.
        Assert.Equal([s_Blue, s_Red, s_Red], Drawn(rig));
        rig.Object.SetActive(true);

        rig.Get<IKinloCharacterProperty>()!.ApplyProperties(new Dictionary<string, string?> { ["hair"] = "green" }, null);
        Host.Step(15);

        Assert.Equal([s_Blue, s_Green, s_Green], Drawn(rig));
        Assert.Equal([s_Blue, s_Green, s_Green], Drawn(rig.Clone()));
        // The resolved green is only drawn: the saved record still names "matching" for the cap.
        Assert.Equal(Capped("green", "matching").ToJson(false), KinloCharacterSerializer.Serialize(rig, new(false)).ToJson(false));
    }

    /// <summary>
    /// An absent property leaves the old value alone, while an empty one clears it without an
    /// error. An unknown id also counts as a change, but logs one error.
    /// </summary>
    [Theory]
    [InlineData("red", 0, 0)]
    [InlineData("absent", 0, 0)]
    [InlineData("green", 1, 0)]
    [InlineData("", 1, 0)]
    [InlineData("unknown", 1, 1)]
    public void A_property_tells_only_of_real_changes_and_shows_markers_without_a_swatch(string value, int changes, int errors)
    {
        var (rig, heard) = (Assemble(Capped("red", "red")), 0);
        rig.GetInChildren<IKinloPartProperty>(includeInactive: true)!.ValueDidChange += _ => heard++;

        Retrofit(rig, value == "absent" ? Record(Part("Cap")) : Capped("red", value));

        Assert.Equal((changes, errors), (heard, TakeErrors().Count));
        // The red swatch has a single channel, so pair 1 shows the marker in all cases. Pair 2
        // stays red, as the new record repeats the hair or leaves it out.
        Assert.Equal([changes == 0 ? s_Red : value == "green" ? s_Green : s_Marker, s_Marker, s_Red], Drawn(rig));
    }

    [Fact]
    public void Hair_that_is_coloured_like_the_hair_comes_to_rest()
    {
        KinloAssetCatalog.IsResourceCacheEnabled = true;
        var rig = Assemble(Capped("red", "red"));

        // The hair's own swatch is now the colour that the table maps to the hair, so resolving it
        // leads back to itself.
        Retrofit(rig, Capped("hairlike", "hairlike"));

        Assert.Equal(s_LikeHair, Drawn(rig)[2]);
    }

    [Fact]
    public void A_record_resolves_a_colour_only_if_it_is_marked_and_has_the_swatch()
    {
        Assert.Equal([s_Blue, s_Red], Resolved(new KinloCharacterDefinition().With("hair", "red"), s_Blue, s_LikeHair));
        Assert.Equal([s_LikeHair], Resolved(new(), s_LikeHair));

        // Plain blue lacks the marking alpha, so the entries do not match it until BeforeSave has
        // run; the last check therefore reads the colours back from the entries.
        m_Table.m_ColorEntries = [.. Enumerable.Repeat(m_Table.ColorEntries[0] with { m_OriginalColor = s_Blue }, 2)];
        ((IAuthoredHooks)m_Table).AfterLoad();
        Assert.Equal([s_Blue], Resolved(Capped("red", ""), s_Blue));

        ((IAuthoredHooks)m_Table).BeforeSave();
        Assert.Equal([s_Red, s_Red], Resolved(Capped("red", ""), [.. m_Table.ColorEntries.Select(entry => entry.m_OriginalColor)]));
        Assert.Contains("already contained an entry", Assert.Single(TakeWarnings()));

        static Rgba[] Resolved(KinloCharacterDefinition record, params Rgba[] colors) =>
            CharacterColorRemapUtil.CreateRemappedSwatch(new ColorSwatch(colors), record).Colors;
    }

    [Fact]
    public void No_more_than_eight_pairs_reach_a_renderer()
    {
        // Four channels from offset 7 would fill pairs 7 to 10, but only pair 7 fits below the
        // limit of eight.
        AddApplier(m_Hair, offset: 7, channels: 4);
        var rig = Assemble(Capped("green", "red"));
        Assert.Equal((8, s_Green), (Drawn(rig).Length, Drawn(rig)[7]));

        var swap = rig.Object.Author<MeshColorSwap>(it =>
            it.Swaps = [.. Enumerable.Repeat(new MeshColorSwap.ColorSwapPair { m_MeshColor = s_Marker, m_NewColor = s_Blue }, 10)]);
        swap.Apply();
        // Indexes -1 and 10 lie outside the ten swaps and must change nothing; index 0 falls back
        // to its mesh colour, the marker.
        foreach (var index in new[] { -1, 0, 10 }) swap.ResetNewColor(index);
        swap.Apply();
        Assert.Equal([s_Marker, .. Enumerable.Repeat(s_Blue, 7)], Drawn(rig));
    }

    [Fact]
    public void A_palette_shows_magenta_for_what_is_missing()
    {
        var palette = new ColorPaletteInfo { m_Swatches = [AddSwatch("blue", s_Blue), null, AddSwatch("blank")] };

        Assert.Equal([s_Blue, new(1f, 0f, 1f), new(1f, 0f, 1f)], palette.PrimaryColors);
    }

    private static KinloCharacterDefinition Capped(string hair, string cap) => Record(Part("Cap").With("colors", cap)).With("hair", hair);

    private static Rgba[] Drawn(KinloCharacter rig)
    {
        var block = new PropertyBlock();
        rig.GetInChildren<MeshRenderer>(includeInactive: true)!.GetProperties(block);
        // _ColorsCount counts vectors, not pairs: mesh colour and new colour alternate, so eight
        // pairs make 16 vectors and the second of each two is the one drawn.
        var vectors = block.GetVectors(ShaderProperty.Id("_Colors"))[..block.GetInt(ShaderProperty.Id("_ColorsCount"))];
        return [.. vectors.ToArray().Chunk(2).Select(pair => Rgba.FromVector(pair[1]))];
    }

    private void AddApplier(PropertyIdentifierInfo property, int offset, int channels) => Cap.Author<ColorSwatchApplier>(it =>
    {
        (it.m_ColorSwatchPropertyIdentifier, it.m_MeshColorSwapOffset) = (property, offset);
        it.m_ChannelTargets = [.. Enumerable.Range(0, channels)
            .Select(channel => new ColorSwatchApplier.ColorSwatchChannelTarget { m_MeshColor = s_Marker, m_SwatchChannelIndex = channel })];
    });
}
