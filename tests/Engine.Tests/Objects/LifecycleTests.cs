/*
 * Pins down the order of lifecycle callbacks while objects are activated, moved, destroyed,
 * unloaded or paused, also when a callback interferes. Probes write their name and each callback
 * into a common record, and a deed attached with When runs inside the named callback. Heard
 * returns the record and empties it, so tests also call it just to discard what setting up has
 * caused.
 */
namespace Tests.Objects;

public sealed class LifecycleTests : ProbeTest
{
    /// <summary>
    /// A component is enabled only if it is still active after its created callback, so the first
    /// deed leaves just A.created. The late probe wakes at once inside A's callback, because its
    /// object is already active, and so comes before A.enabled. A component destroyed before it was
    /// enabled gets no disabled callback.
    /// </summary>
    [Theory]
    [InlineData("nothing", "A.created A.enabled A2.created A2.enabled B.created B.enabled")]
    [InlineData("switches its object off", "A.created")]
    [InlineData("switches itself off", "A.created A2.created A2.enabled B.created B.enabled")]
    [InlineData("moves the child out", "A.created A.enabled A2.created A2.enabled B.created B.enabled")]
    [InlineData("adds to the child", "A.created late.created late.enabled A.enabled A2.created A2.enabled B.created B.enabled")]
    [InlineData("destroys its object now", "A.created A.destroyed")]
    public void Activation_wakes_each_component_once_whatever_the_first_one_does(string deed, string expected)
    {
        // Everything is built below an inactive object, so no callback runs until the whole tree
        // is switched on.
        var top = Inactive();
        var a = NewProbe("A", top);
        AddProbe("A2", a.Object);
        var b = NewProbe("B", a.Object);
        a.When("created", deed switch
        {
            "switches its object off" => () => a.Object.SetActive(false),
            "switches itself off" => () => a.Enabled = false,
            "moves the child out" => () => b.Transform.SetParent(null),
            "adds to the child" => () => AddProbe("late", b.Object),
            "destroys its object now" => () => a.Object.DestroyNow(),
            _ => () => { }
            ,
        });
        Assert.Equal("", Heard());

        top.SetActive(true);

        Assert.Equal(expected, Heard());
    }

    [Fact]
    public void Reparenting_runs_callbacks_only_when_it_crosses_between_active_and_inactive()
    {
        var pool = Inactive();
        var toy = NewProbe("toy", pool);

        // Leaving the pool wakes the toy, a move between active parents is silent, and going back
        // only disables it. Its own switch stays on throughout, since only the parent makes it
        // inactive.
        toy.Transform.SetParent(new SceneObject("shelf").Transform);
        Assert.Equal("toy.created toy.enabled", Heard());

        toy.Transform.SetParent(new SceneObject("table").Transform);
        Assert.Equal("", Heard());

        toy.Transform.SetParent(pool.Transform);
        Assert.Equal("toy.disabled", Heard());
        Assert.True(toy.Object.ActiveSelf);
    }

    [Fact]
    public void A_scene_wakes_only_when_all_of_it_can_be_found()
    {
        var (first, second) = (SceneObject.Asleep("first"), SceneObject.Asleep("second"));
        var manager = second.Add<Manager>();
        Manager? found = null;
        // The search runs in the first object's callback but looks for a component of the second.
        // It succeeds only if both are registered before either wakes.
        AddProbe("A", first).When("created", () => found = World.FindFirst<Manager>());
        Assert.Null(World.FindFirst<Manager>());

        var scene = World.Add("Scenes/Room", first, second);

        Assert.Same(manager, found);
        Assert.Same(scene, first.Scene);
        Assert.Null(first.Transform.Parent);
    }

    [Fact]
    public void A_walk_survives_a_failure_a_leaver_and_a_newcomer()
    {
        var (a, b, _) = (NewProbe("A"), NewProbe("B"), NewProbe("C"));
        Host.Step();
        Heard();
        // The deed disables a probe the walk has yet to reach, adds one and then fails. B must be
        // skipped, C must still get its frame, and the newcomer must wait for the next step.
        a.When("frame", () =>
        {
            b.Enabled = false;
            NewProbe("new");
            throw new InvalidOperationException("boom");
        });

        Host.Step();
        Assert.Equal("A.frame B.disabled new.created new.enabled C.frame", Heard());
        // The entry holds this method's name, so the trace leads back to the callback that threw.
        Assert.Contains(nameof(A_walk_survives_a_failure_a_leaver_and_a_newcomer), Assert.Single(TakeErrors()));

        Host.Step();
        Assert.Equal("new.first A.frame C.frame new.frame", Heard());
    }

    [Fact]
    public void Destruction_disables_all_then_destroys_all_and_spares_what_was_moved_out()
    {
        var a = NewProbe("A");
        var (b, saved) = (NewProbe("B", a.Object), NewProbe("saved", a.Object));
        Heard();

        a.Object.Destroy();
        // Destroy only marks the tree, so it can still be found, and a child moved out before the
        // step ends survives.
        Assert.Same(a, World.FindFirst<Probe>());
        saved.Transform.SetParent(null);
        Host.Step();

        Assert.Equal("saved.first saved.frame A.disabled B.disabled A.destroyed B.destroyed", Heard());
        Assert.False(b.IsAlive() || b.Object.IsAlive() || b.Transform.IsAlive() || ((object)a).IsAlive());
    }

    [Fact]
    public void A_dying_tree_is_hidden_from_above_but_still_finds_its_own_managers()
    {
        var slot = new SceneObject("slot");
        var part = NewProbe("part", slot);
        var manager = part.Object.Add<Manager>();
        var child = NewProbe("child", part.Object);
        object?[] found = [];
        // While the tree dies, the slot above no longer finds its probes, even with inactive ones
        // included. Searches from inside the tree and through the world still find the manager.
        child.When("destroyed", () => found = [slot.GetInChildren<Probe>(true), child.GetInParents<Manager>(), World.FindFirst<Manager>()]);

        part.Object.DestroyNow();

        Assert.Equal([null, manager, manager], found);
        Assert.Equal(0, slot.Transform.ChildCount);
        Assert.Null(World.FindFirst<Manager>());
    }

    [Fact]
    public void What_is_put_into_a_dying_tree_goes_with_it()
    {
        var (pool, toy) = (NewProbe("pool"), NewProbe("toy"));
        // The toy joins while the pool is already being disabled, so it must go through both
        // phases as well, each time after the pool.
        pool.When("disabled", () => toy.Transform.SetParent(pool.Transform));
        Heard();

        pool.Object.DestroyNow();

        Assert.Equal("pool.disabled toy.disabled pool.destroyed toy.destroyed", Heard());
        Assert.False(toy.IsAlive());
    }

    [Fact]
    public void Unloading_takes_loose_objects_along_but_not_those_kept_across_scenes()
    {
        var room = SceneObject.Asleep("room");
        var (loose, kept) = (new SceneObject("loose", room.Transform), new SceneObject("kept", room.Transform));
        var scene = World.ActiveScene = World.Add("Scenes/Room", room);
        // At the top level the object no longer hangs on the room, but it still belongs to the
        // scene and goes with it.
        loose.Transform.SetParent(null);
        kept.KeepAcrossScenes();

        World.Unload(scene);
        Host.Step();

        Assert.Equal((false, true), (loose.IsAlive(), kept.IsAlive()));
        // The active scene was just unloaded, yet a new object must still find an active place to
        // live.
        Assert.True(new SceneObject("later").ActiveInHierarchy);
    }

    [Fact]
    public void Pauses_alternate_and_quitting_comes_before_destruction()
    {
        NewProbe("A");
        NewProbe("B").Object.KeepAcrossScenes();
        Heard();

        Host.Minimise();
        // The second call must stay silent, as pauses and resumes have to alternate.
        Host.Minimise();
        Host.Restore();
        Assert.Equal("B.paused A.paused B.resumed A.resumed", Heard());

        Host.Dispose();
        Assert.Equal("B.quit A.quit B.disabled A.disabled B.destroyed A.destroyed", Heard());
    }

    private sealed class Manager : Component;
}
