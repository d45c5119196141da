/*
 * Packs objects into real files, loads them again and compares, to pin down what the content
 * format keeps, how it matches names and what it refuses. Several tests call Forge between writing
 * and loading, so that the content is wrong while the checksums are right, and then look at the
 * logged warnings or errors. Such changes happen in place, so a new name or number has to fit the
 * space of the old one. The private classes at the end are the content itself: their field names
 * and initial values are part of what is tested.
 */
using System.IO;
using System.Text;

namespace Tests.Assets;

public sealed class ContentFormatTests : ContentFileTest
{
    private enum Mood : byte { Calm, Wild }

    [Fact]
    public void Every_kind_of_authored_value_comes_back_as_it_was()
    {
        Package.Add("Assets/All.template", MakeEverything(), "All");
        WriteFiles();

        var all = Packaged.Load<Everything>("All");

        Assert.NotNull(all);
        var child = all.Transform.GetChild(0).Object;
        Assert.Equal(("Child", false, 7, new Vector3(1f, 2f, 3f)),
            (child.Name, child.ActiveSelf, child.RenderLayer, child.Transform.LocalPosition));
        // Null has to come from the file here, because m_Emptied starts as "not yet" in a new
        // object.
        Assert.Equal((false, Mood.Wild, "größer 大", null, (int?)4), (all.Enabled, all.m_Mood, all.m_Text, all.m_Emptied, all.m_Optional));
        Assert.Equal([new(true, 2f), new(false, -1f)], all.m_Padded);
        Assert.Equal(["a", null, ""], all.m_Rows[1].ToList());
        // References within the object lead to the loaded child, transform and component. The
        // fourth was a destroyed link when it was saved, and comes back as null.
        Assert.Equal([child, child.Transform, all, null], all.m_Nodes);
        Assert.Equal((3, "saved", true),
            (Assert.IsType<Fancy>(all.m_Notes[0]).m_Extra, all.m_Notes[0]?.m_Stamp, all.m_Notes[0]?.WasLoaded));
        Assert.Null(all.m_Notes[1]);
        Assert.Equal(TriangleMesh.Quad().Positions, all.m_Mesh!.Positions);
        // MakeEverything sets Cache to 1, but the field is not marked as authored, so it keeps its
        // default.
        Assert.Equal(0, all.Cache);
    }

    [Fact]
    public void The_same_content_gives_the_same_bytes_also_after_a_round_trip()
    {
        Package.Add("All", MakeEverything());
        WriteFiles();

        // The second packing starts from the loaded object, under the same file name and entry
        // name, so any difference in the bytes comes from saving or loading.
        var again = new PackedFile(Package.Name);
        again.Add("All", Packaged.Load<SceneObject>("All")!);

        Assert.Equal(File.ReadAllBytes(PathOf(Package)), new ContentPacker(again).Pack(again));
    }

    [Fact]
    public void Fields_are_matched_by_name_or_former_name_and_the_rest_is_passed_over()
    {
        Package.Add("Asset", new Before { m_Gone = [new Fancy(), null], m_Dock = "dock", m_Kept = [1, 2], m_Changed = 5 });
        WriteFiles();
        // Both names have six letters, so the new one exactly covers the old one and the index
        // keeps its layout.
        Forge(Package, index => Rename(index, nameof(Before), nameof(Latest)));

        var loaded = Packaged.Load<Latest>("Asset");

        // m_Harbour is filled through its former name m_Dock. The file knows no m_New, which keeps
        // its initial 9. m_Changed was saved as an int and is now a float, so it keeps 1.5 and
        // causes the one warning; m_Gone has no successor and is dropped silently.
        Assert.Equal(("dock", 9, 1.5f), (loaded?.m_Harbour, loaded?.m_New, loaded?.m_Changed));
        Assert.Equal([1, 2], loaded?.m_Kept);
        Assert.Contains("m_Changed", Assert.Single(TakeWarnings()));
    }

    [Theory]
    [InlineData("System.Diagnostics.Process")]
    [InlineData("Engine.ConsoleLog")]
    [InlineData("Engine.GraphicsAsset")]
    [InlineData("Engine.Camera")]
    public void A_file_that_names_anything_but_an_asset_of_the_game_is_refused(string type)
    {
        Package.Add("Asset", new Before());
        WriteFiles();
        // Trailing spaces fill the name up to its old length, or the end of the old name would
        // remain behind it. This is why the expected message below has no closing quote after the
        // type.
        Forge(Package, index => Rename(index, typeof(Before).FullName!, type.PadRight(typeof(Before).FullName!.Length)));

        Assert.Null(Packaged.Load<Asset>("Asset"));
        Assert.Contains($"the game has no Asset of the type \"{type}", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// A name may carry its assembly, but only the right one: "Engine.Camera, Other" finds nothing
    /// although the type part is correct. A generic name with a foreign argument and a name with an
    /// empty type part give null rather than an exception.
    /// </summary>
    [Theory]
    [InlineData("Engine.Camera", true)]
    [InlineData("Engine.Camera, Engine, Version=1.0.0.0, Culture=neutral, PublicKeyToken=null", true)]
    [InlineData("Engine.Camera, Other", false)]
    [InlineData("System.String", false)]
    [InlineData("Engine.PerRun`1[[System.String]]", false)]
    [InlineData(", Engine", false)]
    public void Only_the_games_own_types_are_found_by_name(string name, bool isFound) =>
        Assert.Equal(isFound ? typeof(Camera) : null, GameTypes.Find(name));

    [Fact]
    public void A_bundle_with_any_byte_changed_or_missing_does_not_open()
    {
        Things.Add("Thing", Holding("Thing", new TextData("hello")));
        WriteFiles();
        var whole = File.ReadAllBytes(PathOf(Things));

        for (var i = 0; i < whole.Length; i++)
        {
            // For each position i there are two damaged files: one cut off after i bytes, which is
            // empty for i = 0, and one with all the bits of byte i inverted.
            foreach (var damaged in new[] { whole[..i], [.. whole[..i], (byte)~whole[i], .. whole[(i + 1)..]] })
            {
                File.WriteAllBytes(PathOf(Things), damaged);
                Assert.Throws<ContentException>(() => ContentFile.OpenChecked(ContentLibrary.Current, PathOf(Things), null));
            }
        }
    }

    [Fact]
    public void Forged_files_end_in_a_plain_error_and_never_in_a_huge_allocation()
    {
        Things.Add("All", MakeEverything());
        // The fixed seed repeats the same damage in each run, so a failing round can be found
        // again.
        var random = new Random(1);
        var refused = 0;
        WriteFiles();
        var whole = File.ReadAllBytes(PathOf(Things));

        for (var round = 0; round < 300; round++)
        {
            File.WriteAllBytes(PathOf(Things), whole);
            // Every third round damages the index and leaves the entries whole; the other two
            // leave the index whole and damage each entry.
            Forge(Things, round % 3 == 0 ? Scramble : _ => { }, round % 3 == 0 ? null : Scramble);

            var allocated = AllocatedBy(() =>
            {
                var bundle = ContentBundle.OpenAsync(PathOf(Things)).Finish();
                if (bundle?.Load<SceneObject>("All") is null) refused++;
                bundle?.Unload();
            });

            // A damaged count or length must not be believed before memory is reserved for it, so
            // a round has to stay within two million bytes.
            Assert.InRange(allocated, 0, 2_000_000);
            Assert.All(TakeErrors(), error => Assert.StartsWith("Cannot read ", error));
        }

        // Guards the test itself: fewer than 50 refusals would mean that the damage hardly
        // matters, and 300 that not even harmless changes load.
        Assert.InRange(refused, 50, 299);

        void Scramble(byte[] bytes)
        {
            // Either one random byte or the four bytes of int.MaxValue in little-endian order, the
            // worst case for a count or length. The bytes have to be longer than the poison, or
            // the random position has no valid range.
            ReadOnlySpan<byte> poison = random.Next(2) == 0 ? [(byte)random.Next(256)] : [0xFF, 0xFF, 0xFF, 0x7F];
            poison.CopyTo(bytes.AsSpan(random.Next(bytes.Length - poison.Length)));
        }
    }

    [Fact]
    public void An_endless_chain_of_assets_is_an_error_and_no_stack_overflow()
    {
        // Each step wraps the link made so far in a new one, so the last link leads through 30,000
        // others. A reader that calls itself for each link would go that deep.
        Package.Add("Chain", Enumerable.Range(0, 30_000).Aggregate(new Link(), (next, _) => new() { m_Next = next }));
        WriteFiles();

        Assert.Null(Packaged.Load<Link>("Chain"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Records_inside_records_cannot_make_a_small_file_take_gigabytes()
    {
        const int Size = 20_000;
        // The filler supplies the space that the forged records overwrite, so the file keeps its
        // size.
        Package.Add("Nest", new Nest { m_Inner = [new() { m_Inner = [] }], m_Filler = new byte[Size] });
        WriteFiles();
        Forge(Package, _ => { }, body =>
        {
            // From the outer array on: "16,383 records follow, and the first is a twig", over and over.
            for (var at = body.Length - Size - 6; at < body.Length - 3; at += 3) new byte[] { 0xFF, 0x7F, 2 }.CopyTo(body, at);
        });

        Assert.InRange(AllocatedBy(() => Assert.Null(Packaged.Load<Nest>("Nest"))), 0, 10_000_000);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_scene_that_lists_one_material_over_and_over_gets_one_copy_of_it()
    {
        Package.Add("Paint A", new Material());
        Package.Add("Paint B", new Material());
        // Each wall holds the top object of another entry, so the scene refers to two different
        // materials by name.
        Package.AddScene("Assets/Room.scn", [.. Package.Entries.Select(entry => Holding("Wall", entry.Tops[0]))]);
        WriteFiles();
        Forge(Package, _ => { }, body =>
        {
            // Only a body that contains the second name is changed. Afterwards the scene lists
            // "Paint A" twice, as two separate references.
            if (body.AsSpan().IndexOf("Paint B"u8) >= 0) Rename(body, "Paint B", "Paint A");
        });

        var walls = SceneLoader.LoadFirst("Room").TopLevel;

        Assert.Same(TargetOf(walls[0].Object), TargetOf(walls[1].Object));
    }

    [Theory]
    [InlineData(16_000)]
    [InlineData(int.MaxValue)]
    [InlineData(-77)]
    public void A_texture_whose_sides_do_not_fit_its_pixels_is_left_clear(int width)
    {
        Package.Add("Picture", new Texture(77, 1));
        WriteFiles();
        // The place of the width is found by its value, the first four bytes that read 77, and the
        // pixels stay as they are.
        Forge(Package, _ => { }, body => BitConverter.GetBytes(width).CopyTo(body, body.AsSpan().IndexOf(BitConverter.GetBytes(77))));

        var texture = Packaged.Load<Texture>("Picture");

        // The load does not fail as a whole: it logs one error and still returns a texture, of one
        // pixel.
        Assert.Equal((1, 1, 1), (texture?.Width, texture?.Height, texture?.Pixels.Length));
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Overwrites the first occurrence only and moves nothing, so a longer name would run into the
    /// bytes behind it. A name that does not occur gives the index -1 and an exception from CopyTo,
    /// so a test cannot silently go on unchanged.
    /// </summary>
    private static void Rename(byte[] index, string from, string to) =>
        Encoding.UTF8.GetBytes(to).CopyTo(index, index.AsSpan().IndexOf(Encoding.UTF8.GetBytes(from)));

    private static Everything MakeEverything()
    {
        var all = SceneObject.Asleep("All").Add<Everything>();
        var child = new SceneObject("Child", all.Transform) { RenderLayer = 7, Transform = { LocalPosition = new(1f, 2f, 3f) } };
        child.SetActive(false);
        var gone = new Link();
        // Destroyed before it is put into m_Nodes, to show how a reference to a dead node is
        // saved.
        gone.DestroyNow();
        (all.Enabled, all.m_Mood, all.m_Text, all.m_Emptied, all.m_Optional, all.Cache) = (false, Mood.Wild, "größer 大", null, 4, 1);
        (all.m_Padded, all.m_Rows) = ([new(true, 2f), new(false, -1f)], [[], ["a", null, ""]]);
        (all.m_Nodes, all.m_Notes) = ([child, child.Transform, all, gone], [new Fancy { m_Extra = 3 }, null]);
        all.m_Mesh = TriangleMesh.Quad();
        return all;
    }

    /// <summary>
    /// The float is aligned to four bytes, which leaves three unused ones after the flag. Their
    /// content may differ between equal values, so it must not reach the file if equal content is
    /// to give equal bytes.
    /// </summary>
    private readonly record struct Padded(bool Flag, float Amount);

    private sealed class Everything : Component
    {
        [Authored] internal Mood m_Mood;
        [Authored] internal string? m_Text;
        [Authored] internal string? m_Emptied = "not yet";
        [Authored] internal int? m_Optional;
        [Authored] internal List<Padded> m_Padded = [];
        [Authored] internal List<string?[]> m_Rows = [];
        [Authored] internal Node?[] m_Nodes = [];
        [Authored] internal Note?[] m_Notes = [];
        [Authored] internal TriangleMesh? m_Mesh;

        internal int Cache;
    }

    /// <summary>
    /// The two hooks leave a trace each: the stamp is set before saving and travels through the
    /// file, while WasLoaded is not authored and can only be set after loading.
    /// </summary>
    private class Note : IAuthoredHooks
    {
        [Authored] internal string? m_Stamp;

        public bool WasLoaded { get; private set; }

        public void BeforeSave() => m_Stamp = "saved";

        public void AfterLoad() => WasLoaded = true;
    }

    private sealed class Fancy : Note
    {
        [Authored] internal int m_Extra;
    }

    /// <summary>
    /// A record that holds records of its own type, which lets the file decide how deep they nest.
    /// </summary>
    private sealed class Twig
    {
        [Authored] internal Twig[] m_Inner = [];
    }

    private sealed class Nest : Asset
    {
        [Authored] internal Twig[] m_Inner = [];
        [Authored] internal byte[] m_Filler = [];
    }

    private sealed class Before : Asset
    {
        [Authored] internal Note?[] m_Gone = [];
        [Authored] internal string? m_Dock;
        [Authored] internal int m_Changed;
        [Authored] internal int[] m_Kept = [];
    }

    private sealed class Latest : Asset
    {
        [Authored] internal List<int> m_Kept = [];
        [Authored] internal int m_New = 9;
        [Authored] internal float m_Changed = 1.5f;
        [Authored("m_Dock")] internal string? m_Harbour;
    }
}
