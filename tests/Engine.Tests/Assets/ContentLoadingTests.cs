/*
 * Follows content from written files to living objects: who may refer to whom, when two loads give
 * the same object, when a scene gets copies, and when memory is freed. Tests fill the packed
 * files, call WriteFiles, open the bundles they need and load by path. A scene needs its own
 * bundle and those it refers to opened first, and one loaded with LoadAsync arrives with the next
 * Host.Step. Tests about freed memory load through Weakly, which leaves them no strong reference,
 * and then force a collection.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace Tests.Assets;

public sealed class ContentLoadingTests : ContentFileTest
{
    private const string Room = "Assets/School/Room.scn";

    [Fact]
    public void A_resource_answers_only_to_its_exact_path_and_type_and_again_at_no_cost()
    {
        Package.Add("Assets/Words.asset", new TextData("hello"), "Texts/Words");
        WriteFiles();

        var words = Packaged.Load<TextData>("Texts/Words");

        Assert.Equal("hello", words?.Text);
        // Neither other letter case nor a type that does not match finds the entry. A base type
        // such as Asset does, and gives the same object.
        Assert.Null(Packaged.Load<TextData>("texts/words"));
        Assert.Null(Packaged.Load<Material>("Texts/Words"));
        Assert.Same(words, Packaged.LoadAsync("Texts/Words", typeof(Asset)).Finish());
        Assert.Equal(0, AllocatedBy(() => Packaged.Load<TextData>("Texts/Words")));
    }

    [Fact]
    public void What_is_reached_in_several_ways_is_one_object_across_all_files()
    {
        // The two links refer to each other. The toy leads to the first and the settings lead to
        // the second, so the circle is entered from two files and must still end up as one pair.
        var (first, second) = (new Link(), new Link());
        (first.m_Next, second.m_Next) = (second, first);
        var toy = Holding("Toy", first);
        // The shelf will refer to this component on a child of the toy, so the reference leads
        // into the middle of another file's entry.
        var wheel = new SceneObject("Wheel", toy.Transform).Add<Holder>();
        Things.Add("Toy", toy);
        Package.Add("Settings", Holding("Settings", second));
        Scenes.AddScene(Room, Holding("Shelf", wheel));
        WriteFiles();
        var things = Open(Things);
        Open(Scenes);

        var shelf = SceneLoader.LoadFirst("School/Room").TopLevel[0].Object;

        var loadedToy = things.Load<SceneObject>("Toy");
        Assert.Same(loadedToy?.Transform.GetChild(0).Object.Get<Holder>(), TargetOf(shelf));
        // A loaded object that is not placed in a scene stays asleep, so its OnCreated has not
        // run.
        Assert.False(loadedToy?.Get<Holder>()?.WasWokenWithTarget);
        var link = Assert.IsType<Link>(TargetOf(Packaged.Load<SceneObject>("Settings")));
        Assert.Same(link.m_Next, TargetOf(loadedToy));
        Assert.Same(link, (link.m_Next as Link)?.m_Next);
    }

    [Fact]
    public void Packaged_content_may_not_refer_into_a_bundle()
    {
        var toy = new Link();
        Things.Add("Toy", toy);
        // The toy is reached only through a second link without an entry of its own, so the packer
        // has to follow references to their end to notice it.
        Package.Add("Settings", new Link { m_Next = new Link { m_Next = toy } });

        Assert.Contains("\"Toy\" in \"things\"", Assert.Throws<ContentException>(WriteFiles).Message);
    }

    [Fact]
    public void A_scene_wakes_whole_in_the_next_frame_with_materials_of_its_own()
    {
        var (material, mesh) = (new Material(), TriangleMesh.Quad());
        // A and B share one material, so the copy made for a scene must be shared as well. C holds
        // a mesh, which the two scenes have in common.
        Package.AddScene(Room, Holding("A", material), Holding("B", material), Holding("C", mesh));
        WriteFiles();
        var earlier = SceneLoader.LoadFirst(Room).TopLevel.ToArray();
        ((Material)TargetOf(earlier[0].Object)!).Color = default;

        var load = SceneLoader.LoadAsync("School/Room");
        // Nothing has happened yet in the frame of the call: the one scene in the world is the
        // earlier one.
        Assert.Equal((false, 0f, 1), (load.IsDone, load.Progress, World.Scenes.Count));
        Host.Step();

        Assert.Equal((true, 1f, Room), (load.IsDone, load.Progress, load.Result?.AssetPath));
        var tops = load.Result!.TopLevel.ToArray();
        Assert.All(tops, top => Assert.True(top.Object.Get<Holder>()?.WasWokenWithTarget));
        Assert.Equal(Rgba.White, (TargetOf(tops[0].Object) as Material)?.Color);
        Assert.Same(TargetOf(tops[0].Object), TargetOf(tops[1].Object));
        Assert.Same(TargetOf(earlier[2].Object), TargetOf(tops[2].Object));
    }

    [Fact]
    public void A_scene_fails_visibly_until_both_its_bundles_are_there()
    {
        var toy = new Link();
        Things.Add("Toy", toy);
        // The scene leads to the toy through a link of its own, which can be read before the
        // missing bundle stops the load.
        Scenes.AddScene(Room, Holding("Shelf", new Link { m_Next = toy }));
        WriteFiles();

        Assert.Contains("neither packaged nor in a loaded bundle", ErrorOfLoad());
        Open(Scenes);
        Assert.Contains("it needs the bundle \"things\"", ErrorOfLoad());
        Assert.Empty(World.Scenes);

        // The link that was half read during the failure must not have been kept.
        var things = Open(Things);
        Assert.Null(ErrorOfLoad());
        // If the link from the failed attempt were reused, its m_Next would not lead to the toy.
        Assert.Same(things.Load<Link>("Toy"), (TargetOf(World.Scenes[0].TopLevel[0].Object) as Link)?.m_Next);

        string? ErrorOfLoad()
        {
            // Gives null if the scene loaded, so the same helper serves the failures and the
            // success.
            var load = SceneLoader.LoadAsync(Room);
            Host.Step();
            return load.Error;
        }
    }

    [Fact]
    public void A_failed_bundle_loads_once_its_file_is_back()
    {
        // Nothing has been written yet. The failed opening must not be remembered, or the second
        // attempt below would fail too.
        Assert.Contains("is missing", Assert.Throws<InvalidOperationException>(() => Open(Things)).Message);

        WriteFiles();

        Assert.Equal("things", Open(Things).Name);
    }

    [Fact]
    public void Going_home_frees_what_nobody_holds_and_what_somebody_holds_stays_the_one()
    {
        Things.Add("Kept", Holding("Kept", new TextData("whole")));
        Things.Add("Dropped", new TextData());
        WriteFiles();
        var bundle = Open(Things);
        var kept = bundle.Load<Holder>("Kept");
        var dropped = Weakly(() => bundle.Load<TextData>("Dropped"));

        bundle.Unload();
        GC.Collect();

        Assert.False(dropped.IsAlive);
        // The unloaded bundle gives out nothing more, not even an object that is still alive.
        Assert.Null(bundle.Load<Holder>("Kept"));
        Assert.Equal("whole", (kept?.m_Target as TextData)?.Text);
        // Opening the file again finds the object that is still held instead of making a second
        // one, so existing references and new loads agree.
        Assert.Same(kept, Open(Things).Load<Holder>("Kept"));
    }

    [Fact]
    public void Releasing_unused_assets_frees_those_of_an_ended_scene_and_keeps_settings()
    {
        Package.AddScene(Room, Holding("Shelf", new TextData()));
        Package.Add("Assets/Settings.asset", new Link(), "Settings");
        WriteFiles();
        var settings = Weakly(() => Packaged.Load<Link>("Settings"));
        var ofScene = Weakly(() =>
        {
            var scene = SceneLoader.LoadFirst(Room);
            // The scene has to be unloaded before the release, because a living scene holds its
            // assets.
            World.Unload(scene);
            return TargetOf(scene.TopLevel[0].Object);
        });

        var release = ContentStore.ReleaseUnused();
        Assert.Equal(1, Host.StepUntil(() => !release.KeepWaiting));
        GC.Collect();

        // Nobody in the test holds the settings either; they stay because they were loaded by path
        // as a resource.
        Assert.Equal((false, true), (ofScene.IsAlive, settings.IsAlive));
    }

    [Fact]
    public void A_damaged_resource_is_found_out_only_when_it_is_wanted()
    {
        Package.Add("First", new TextData("whole"));
        Package.Add("Last", new TextData("damaged"));
        WriteFiles();
        // Replaces the last byte of the file, which belongs to the entry added last. The index and
        // the first entry keep their right checksums.
        File.WriteAllBytes(PathOf(Package), [.. File.ReadAllBytes(PathOf(Package))[..^1], 0]);

        Assert.NotNull(Packaged.Load<TextData>("First"));
        Assert.Empty(TakeErrors());
        Assert.Null(Packaged.Load<TextData>("Last"));
        Assert.Contains("Cannot read \"Last\"", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// Must not be inlined: otherwise the loaded object could remain in the caller's stack frame
    /// and GC.Collect would not free it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Weakly(Func<object?> load) => new(load() ?? throw new InvalidOperationException("Nothing was loaded."));
}
