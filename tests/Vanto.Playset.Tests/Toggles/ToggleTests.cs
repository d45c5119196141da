/*
 * Checks the ways in which a Toggle switches between its child objects: an index written directly,
 * a wheel's angle, pieces in a socket, router keys, an operating station and another object's
 * active child. Looks builds a toggle with a given number of children and counts its DidToggle
 * events in m_Changes, and Router ties toggles to keys on a scene object. The tests then act and
 * compare results such as the active index, the children switched on or the count. The small
 * private types at the end supply the values and operations that the components ask for.
 */
using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Toggles;
using VantoSignalFlow;

namespace Tests.Toggles;

public sealed class ToggleTests : GameTest
{
    /// <summary>
    /// Adds up the events of all toggles that Looks makes in a test, so an exact count speaks for
    /// one toggle only if the test has just one. xUnit creates a new instance for each case, which
    /// starts it at zero.
    /// </summary>
    private int m_Changes;

    /// <summary>
    /// The toggle starts on its last child. With three children 4 wraps to 1 and -3 to 0, both new,
    /// while -1 wraps to 2, the child already shown, and raises no event. A single child can only
    /// wrap to itself.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 0, 1)]
    [InlineData(3, 4, 1, 1)]
    [InlineData(3, -3, 0, 1)]
    [InlineData(3, -1, 2, 0)]
    [InlineData(1, 1, 0, 0)]
    public void An_index_wraps_shows_its_child_alone_and_is_told_only_if_it_is_new(int children, int written, int shown, int changes)
    {
        var toggle = Looks(children, start: children - 1);

        toggle.ActiveIndex = written;

        Assert.Equal([shown], Shown(toggle));
        Assert.Equal(changes, m_Changes);
    }

    [Theory]
    [InlineData(Toggle.Modes.Cycle)]
    [InlineData(Toggle.Modes.Random)]
    [InlineData(Toggle.Modes.RandomAfterStart)]
    public void Every_mode_comes_to_every_child_and_never_stays(Toggle.Modes mode)
    {
        var toggle = Looks(3, mode: mode);
        var seen = new HashSet<int>();

        // The count of 60 demands a change on each turn: a random pick of the child already shown
        // would raise no event and leave the count short.
        for (var turn = 0; turn < 60; turn++)
        {
            toggle.ToggleNext();
            seen.Add(Shown(toggle).Single());
        }

        Assert.Equal((3, 60), (seen.Count, m_Changes));
    }

    /// <summary>
    /// The wheel stands still, so the angle alone decides, and two frames give two changes. The
    /// remainder of 90.9 by 90 is 0.9 and that of -90 is 0, which count, but 89.9 and -0.5 lie just
    /// before a multiple. An interval of zero toggles nothing.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 90f, 2)]
    [InlineData(90.9f, 90f, 2)]
    [InlineData(-90f, 90f, 2)]
    [InlineData(89.9f, 90f, 0)]
    [InlineData(-0.5f, 90f, 0)]
    [InlineData(0f, 0f, 0)]
    public void A_wheel_toggles_in_each_frame_just_past_a_multiple_of_the_interval(float degrees, float interval, int changes)
    {
        var toggle = Looks(2);
        var wheel = Make.Place("wheel").Author<Rotatable>();
        wheel.Degrees = degrees;
        wheel.Object.Author<ToggleWithRotation>(it => (it.m_Toggle, it.m_Rotatable, it.m_RotationInterval) = (toggle, wheel, interval));

        Host.Step(2);

        Assert.Equal(changes, m_Changes);
    }

    [Fact]
    public void Pieces_that_come_and_go_advance_toggles_and_a_change_pushes()
    {
        var (counter, lid, socket, toy) = (Looks(5), Looks(5), Make.Socket("bin"), Make.Piece("toy"));
        socket.Object.Author<ToggleOnAttach>(it => (it.m_Toggle, it.m_Socket) = (counter, socket));
        socket.Object.Author<ToggleOnAttachAndDetach>(it => (it.m_Toggle, it.m_Socket) = (lid, socket));
        var flap = Make.Place("flap").Author<Stretchable>();
        var up = flap.Object.Add<Up>();
        flap.Object.Author<ForceRouting>(it => (it.Target, it.ForceScale) = (flap, 0.25f));
        flap.Object.Author<ForceOnToggle>(it => (it.m_Toggle, it.m_Force) = (lid, up));

        socket.Attach(toy);
        socket.Detach(toy);

        // Attaching advances both toggles and detaching only the lid, which leaves 1 and 2. Each
        // of the lid's two changes applies the unit force scaled by 0.25, so the velocity is 0.5
        // without a frame being stepped.
        Assert.Equal((1, 2, 0.5f), (counter.ActiveIndex, lid.ActiveIndex, flap.DistanceVelocity));
    }

    [Fact]
    public void A_key_that_was_used_up_comes_back_with_the_starting_look_when_the_toy_is_put_away()
    {
        var toggle = Looks(3, start: 1);
        var toy = Make.Place("toy");
        var router = Router(toy, ("magic", toggle));
        toy.Author<RemoveRouterKeyOnToggle>(it => (it.m_Toggle, it.m_Router, it.m_Key) = (toggle, router, "magic"));
        toy.Author<ResetToggleOnDisable>(it => it.Toggle = toggle);
        toy.Author<ResetToggleRouterOnDisable>();
        void Cast() => Make.Place("spell").Author<ToggleRouterKeyOnEnable>(it => (it.Router, it.Key) = (router, "magic"));

        Cast();
        // The first cast moved the toggle from 1 to 2 and thereby removed the key. This one finds
        // no route; otherwise the index would have wrapped to 0.
        Cast();
        Assert.Equal(2, toggle.ActiveIndex);

        // Switching the toy off resets the toggle and the router together. If the key did not come
        // back, the last cast would leave the index at 1.
        toy.SetActive(false);
        Assert.Equal(1, toggle.ActiveIndex);
        Cast();
        Assert.Equal(2, toggle.ActiveIndex);
    }

    [Fact]
    public void A_station_shows_each_operand_to_each_operator_once_and_only_the_toggles_of_the_key_change()
    {
        var (bush, lamp, door) = (Looks(9), Looks(9), Looks(9));
        var wands = Make.Place("wands");
        var next = wands.Add<ToggleNextOperation>();
        var keyed = wands.Author<KeyedToggleOperation>(it => (it.ToggleKey, it.Operation) = ("magic", next));
        wands.Add<Wand>().Operation = keyed;
        Make.Place("second", default, wands.Transform).Add<Wand>().Operation = keyed;
        var things = wands.Add<Things>();
        // Bush is listed twice under one key, and the search below names one location twice with a
        // null between. Two wands times two distinct toggles make 4 operations; a duplicate that
        // counted would push bush past 2. The string offers no router and is passed over.
        things.Value = [new Operand(Router(Make.Place("a"), ("magic", bush), ("magic", bush), ("magic", lamp), ("key", door))), "a stone"];
        var search = wands.Author<OperatorSearch>(it =>
            (it.m_SearchLocations, it.m_IncludeChildren) = ([wands.Transform, null, wands.Transform], true));
        var tick = wands.Add<SignalOnUpdate>();
        var station = wands.Author<OperatingStation>(it =>
            (it.m_SignalProvider, it.m_OperatorProvider, it.m_OperandProvider) = (tick, search, things));
        var (operations, rounds) = (0, 0);
        next.Signal += () => operations++;
        station.Signal += () => rounds++;

        Host.Step();

        Assert.Equal((2, 2, 0, 4, 1), (bush.ActiveIndex, lamp.ActiveIndex, door.ActiveIndex, operations, rounds));
    }

    [Fact]
    public void A_toggle_follows_the_active_child_of_another_object_if_there_is_one()
    {
        var (follower, leader) = (Looks(4), Looks(3, start: 1));
        var place = leader.Object.Add<Own>();
        var match = Make.Place("match").Author<MatchActiveChildIndex>(it => (it.TransformProvider, it.Offset) = (place, 1));
        var signals = 0;
        match.Signal += () => signals++;

        match.ApplyOperation(follower);
        // Until now the offset of 1 has sent the follower to 2. With no child active there is no
        // index to follow, so the second call neither moves it nor signals.
        leader.Transform.GetChild(1).Object.SetActive(false);
        match.ApplyOperation(follower);

        Assert.Equal((2, 1), (follower.ActiveIndex, signals));
    }

    /// <summary>
    /// Reads each child's own flag, whatever the state of its parents, and returns all active
    /// indices, so two children shown at once would fail a comparison.
    /// </summary>
    private static int[] Shown(Toggle toggle) =>
        [.. Enumerable.Range(0, toggle.ChildCount).Where(index => toggle.Transform.GetChild(index).Object.ActiveSelf)];

    private static ToggleRouter Router(SceneObject item, params (string Key, Toggle Toggle)[] routes)
    {
        foreach (var route in routes) item.Author<ToggleRouting>(it => (it.m_Key, it.m_Toggle) = route);
        return item.Add<ToggleRouter>();
    }

    private Toggle Looks(int count, int start = 0, Toggle.Modes mode = Toggle.Modes.Cycle)
    {
        var item = Make.Place("toggle");
        for (var look = 0; look < count; look++) Make.Place("look", default, item.Transform);
        var toggle = item.Author<Toggle>(it => (it.StartingIndex, it.Mode) = (start, mode));
        // Attached before the first step, so an event raised there by the starting child would be
        // counted; the cases that expect zero changes rule that out.
        toggle.DidToggle += _ => m_Changes++;
        Host.Step();
        return toggle;
    }

    private sealed record Operand(ToggleRouter? Value) : IToggleRouterProvider;

    private sealed class Up : Component, IVectorProvider
    {
        public Vector3 Value => Vector3.UnitY;
    }

    private sealed class Own : Component, ITransformProvider
    {
        public Transform Value => Transform;
    }

    private sealed class Things : Component, IEnumerableObjectsProvider
    {
        public IEnumerable<object> Value { get; set; } = [];
    }

    private sealed class Wand : Component, IOperator
    {
        public IUnaryOperation? Operation { get; set; }

        public void Operate(object? operand) => Operation?.ApplyOperation(operand);
    }
}
