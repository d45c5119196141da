/*
 * Checks the two ways in which pieces are supplied: a spawner that refills an empty slot after a
 * delay, and an oven that swaps a piece for another by a map of kinds. Basket and Oven build these
 * on a shelf and a holder in the toy box, both with a delay of one second, and Stock decides how
 * many pieces of which kinds exist. The tests then step the host frame by frame, often with a
 * finger that presses and drags, and look at what the sockets hold. The step counts rest on the
 * frame step that the constructor sets, so a test that needs another step changes it before it
 * starts stepping.
 */
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Tests.Spawning;

public sealed class SpawnerTests : ToyBoxTest
{
    public SpawnerTests()
    {
        // The step counts below, such as 60 for a delay of one second, depend on this step.
        FrameClock.FixedStep = FrameClock.StandardDelta;
        Box.Root.Author<SpotManager>();
    }

    [Fact]
    public void A_piece_pops_up_after_the_delay_and_another_when_a_finger_has_taken_it()
    {
        Stock.In(Box, (5, "apple pear"));
        var slot = Basket("apple pear");
        var sparkle = slot.m_Particles = Make.Effect(Box.Fixtures);
        FrameClock.FixedStep = 0.25f;

        // Steps of 0.25 s make the delay of 1 s four steps long, and the piece is there after the
        // fifth.
        Assert.Equal(5, Host.StepUntil(() => !slot.Socket!.IsEmpty));
        // Looked at in the very step of the pop, before the spring has made the slot grow.
        Assert.Equal(("apple", Socket.MIN_SCALE, 1), (slot.Socket.Kinds(), slot.Socket!.Scale, sparkle.Transform.ChildCount));
        Host.Step(90);
        var apple = (Piece)slot.Socket.Contents.Single();
        // The shelf is at (2, 1) and a piece stands half a unit above it.
        Assert.Equal(0f, Vector2.Distance(new(2f, 1.5f), apple.Moveable!.Position), 0.001f);

        Host.Press(Box.Pixel(apple)).DragTo(Box.Pixel(-2f, 0f), 10).Hold(10).Release();
        Host.Step(90);

        Assert.Equal(("pear", "apple"), (slot.Socket.Kinds(), Box.Ground.Kinds()));
    }

    [Fact]
    public void A_piece_taken_while_it_grows_is_whole_and_the_wait_starts_afresh()
    {
        Stock.In(Box, (5, "apple"));
        var slot = Basket("apple");
        Host.StepUntil(() => !slot.Socket!.IsEmpty);
        var apple = slot.Socket!.Contents.Single();

        Box.Air.Attach(apple);
        // Uses up 40 of the 60 steps of the wait. Putting the apple back and taking it again must
        // start a full wait, so the next one comes after 60 or 61 steps and not after about 20.
        Host.Step(40);
        slot.Socket.Attach(apple);
        Box.Air.Attach(apple);

        Assert.Equal((Vector3.One, 1f), (apple.Moveable!.Transform.SceneScale, slot.Socket.Scale));
        Assert.InRange(Host.StepUntil(() => !slot.Socket.IsEmpty), 60, 61);
    }

    [Fact]
    public void A_toy_that_is_stashed_from_the_floor_falls_when_it_comes_back_in_the_air()
    {
        Stock.In(Box, (1, "apple"));
        var toy = (Piece)Box.Air.Give("apple");
        toy.Floorable!.SnapToFloor(Box.Floor);
        PieceUtil.Stash(toy);

        toy.Moveable!.Position = new(0f, 2f);
        // With a supply of one, this hands out the very toy that was stashed. It must have
        // forgotten the floor it was snapped to, or it would stay at a height of 2.
        Box.Air.Give("apple");
        Host.Step(60);

        AssertAt(0f, Standing, toy);
    }

    [Fact]
    public void A_toy_that_is_stashed_in_the_hand_comes_back_free_and_can_be_carried_again()
    {
        Stock.In(Box, (1, "gem"));
        var slot = Basket("gem");
        Host.Step(120);
        var gem = (Piece)slot.Socket!.Contents.Single();
        var finger = Carry(gem, -2f, ToyBox.FloorY);

        // Stashed while the finger still holds it. The hold of 120 steps then lets the basket
        // bring out the only gem again, and the old finger must not drag it from its slot.
        PieceUtil.Stash(gem);
        finger.DragTo(Box.Pixel(-8f, 0f), 10).Hold(120).Release();
        AssertAt(2f, 1.5f, gem);

        LetGo(Carry(gem, -2f, 2f));
        // Checked before the next step, while the gem is still in the air. It reaches the floor in
        // the steps that follow.
        Assert.Same(Box.Air, SocketOf(gem));
        Host.Step(90);
        AssertAt(-2f, Standing, gem);
    }

    /// <summary>
    /// The slot is at x = 2, so the listeners are 5 and 7 units away, with levels of 0.8 and a
    /// fifth of that. Their height of 50 must not count, or both would be far out of range.
    /// </summary>
    [Theory]
    [InlineData(-3f, 0.8f)]
    [InlineData(9f, 0.16f)]
    public void The_pop_is_quieter_beyond_five_units_from_the_listener(float listenerX, float level)
    {
        Stock.In(Box, (5, "apple"));
        var slot = Basket("apple");
        var pop = MakeSound.Bare();
        (slot.m_Audio, slot.m_AudioRolloffOrigin) = (pop, new(listenerX, 50f));

        Host.StepUntil(() => !slot.Socket!.IsEmpty);

        Assert.Equal(level, pop.Level(), 0.001f);
    }

    /// <summary>
    /// A rarity of 2 puts a special after every two regular pieces: a b x, c a x, b c. A kind that
    /// is not in stock is passed over, and once the specials have run out the regular list fills
    /// their turns. With a rarity of 0 specials come first until they are gone. In the last row no
    /// regular piece is ever found, so the turn of a special never comes.
    /// </summary>
    [Theory]
    [InlineData("a b c", "x", 2, 9, "abxcaxbc")]
    [InlineData("a none c", "x", 2, 1, "acxacaca")]
    [InlineData("a", "x", 0, 3, "xxxaaaaa")]
    [InlineData("a b", null, 0, 9, "abababab")]
    [InlineData("none", "x", 1, 9, "--------")]
    public void The_lists_give_what_is_in_stock_and_something_special_now_and_then(
        string regular, string? special, int rarity, int specials, string drawn)
    {
        Stock.Of((9, "a b c"), (specials, "x"));
        var lists = Lists(new("basket"), regular, special, rarity);
        var bag = Make.Socket("bag");

        // Only the length of the expected text drives the draws, eight in each row. The bag keeps
        // each piece, so that the stock really shrinks.
        Assert.Equal(drawn, string.Concat(drawn.Select(_ =>
        {
            var piece = lists.Spawn();
            bag.Attach(piece);
            return piece?.SKU ?? "-";
        })));
    }

    [Fact]
    public void A_limit_counts_fruitless_spawns_too_until_it_is_reset()
    {
        Stock.In(Box, (1, "gem"));
        var slot = Basket("gem");
        // The first spawn takes the only gem, and the listener moves it into the air, so the slot
        // is empty again. The second finds nothing but still uses up the limit of 2. After the
        // reset two more fruitless spawns are allowed, which makes "+---".
        var limit = slot.Object.Author<PieceSpawnCountCondition>(it => it.m_SpawnCountLimit = 2);
        var spawns = "";
        slot.OnSpawnedPiece += (_, piece) =>
        {
            spawns += piece is null ? "-" : "+";
            Box.Air.Attach(piece);
        };

        Host.Step(300);
        Assert.Equal("+-", spawns);

        limit.ResetSpawnCount();
        Host.Step(300);
        Assert.Equal("+---", spawns);
    }

    [Fact]
    public void Full_and_exhausted_supplies_allocate_nothing()
    {
        Stock.In(Box, (1, "gem"));
        Basket("gem");
        Basket("gem none");
        Oven(("dough", "bread"));
        // Lets the single gem settle in one of the two baskets, so that the measured steps cover a
        // full supply, an exhausted one and an idle oven.
        Host.Step(200);

        Assert.Equal(0, AllocatedBy(() => Host.Step(200)));
    }

    /// <summary>
    /// The rows cover a swap, an output that is out of stock, an output list whose first kind does
    /// not exist, and an input without a recipe. Bread could itself become toast, yet it must stay
    /// bread, because a piece that came from a swap is not swapped again.
    /// </summary>
    [Theory]
    [InlineData("dough", 1, "bread hat")]
    [InlineData("dough", 0, "dough hat")]
    [InlineData("apple", 1, "juice hat")]
    [InlineData("stone", 1, "stone hat")]
    public void An_oven_swaps_a_piece_once_and_under_what_it_carries(string input, int loaves, string result)
    {
        Stock.In(Box, (2, "dough apple stone hat"), (loaves, "bread"), (2, "juice toast"));
        var oven = Oven(("dough", "bread"), ("bread", "toast"), ("apple", "none juice"));
        Host.Step();

        oven.Socket.Give(input).Socket.Give("hat");
        // Just short of the 60 steps of the delay, so nothing may have changed yet.
        Host.Step(58);
        Assert.Equal($"{input} hat", oven.Socket.Kinds());
        Host.Step(200);

        Assert.Equal((result, 1, false), (oven.Socket.Kinds(), oven.Socket!.Count, oven.IsArmed));
    }

    [Theory]
    [InlineData(1f, true)]
    [InlineData(0f, false)]
    public void A_swap_makes_the_oven_hop_straight_up_if_it_has_a_mass(float mass, bool hops)
    {
        Stock.In(Box, (2, "dough bread"));
        var oven = Oven(("dough", "bread"));
        oven.m_Mass = mass;
        Host.Step();
        var rest = oven.Socket!.Position;
        oven.Socket.Give("dough");

        // The oven is armed while a swap is pending, so its disarming marks the moment of the
        // swap. Two more steps let the kick show in the position.
        Host.StepUntil(() => !oven.IsArmed);
        Host.Step(2);
        Assert.Equal((rest.X, hops), (oven.Socket.Position.X, oven.Socket.Position.Y > rest.Y + 0.5f));

        Host.Step(120);
        Assert.Equal(rest.Y, oven.Socket.Position.Y, 0.001f);
    }

    [Fact]
    public void A_rider_that_the_new_piece_cannot_carry_falls_to_the_floor()
    {
        var manager = Stock.In(Box, (2, "dough hat"), (1, "ball"));
        // Takes the socket from the piece that balls are made from, before any ball is handed out,
        // so that a ball has nothing to carry the hat on.
        manager.Inventory!.Catalog["ball"].Pools["ball"].SourcePieceObject!.Get<Piece>()!.Socket!.Object.DestroyNow();
        var oven = Oven(("dough", "ball"));
        Host.Step();

        oven.Socket.Give("dough").Socket.Give("hat");
        Host.Step(200);

        Assert.Equal(("ball", "hat"), (oven.Socket.Kinds(), Box.Ground.Kinds()));
    }

    [Theory]
    [InlineData(0f, "bread")]
    [InlineData(3f, "")]
    public void A_held_piece_is_swapped_only_if_it_is_let_go_in_the_oven(float pull, string left)
    {
        Stock.In(Box, (2, "dough bread"));
        var oven = Oven(("dough", "bread"));
        oven.m_Mass = 0f;
        Host.Step();
        var dough = (Piece)oven.Socket.Give("dough");
        var at = dough.Moveable!.Position;

        // Held for longer than the delay of 60 steps, which must not swap the piece under the
        // finger. Since the time has passed by then, two steps after the release are enough for
        // the swap.
        var finger = Host.Press(Box.Pixel(dough)).Hold(100);
        Assert.Equal("dough", oven.Socket.Kinds());
        finger.DragTo(Box.Pixel(at.X + pull, at.Y), 10).Hold(10);
        // A pull of 3 units is beyond the pluck distance of 0.5, so the dough has left the oven
        // and nothing is pending any more.
        Assert.Equal(pull == 0f, oven.IsArmed);
        finger.Release();
        Host.Step(2);

        Assert.Equal(left, oven.Socket.Kinds());
    }

    private static PieceSpawnerLists Lists(SceneObject place, string regular, string? special = null, int rarity = 0)
    {
        return place.Author<PieceSpawnerLists>(it =>
            (it.m_RegularSpawner, it.m_SpecialSpawner, it.m_SpecialRarity) = (Of(regular), Of(special), rarity));

        // Without kinds there is no spawner at all, which differs from a list whose kinds are not
        // in stock.
        ListPieceSpawner? Of(string? kinds) => kinds is null ? null : place.Author<ListPieceSpawner>(it => it.SKUList = Stock.List(kinds));
    }

    /// <summary>
    /// All parts sit on the object of the shelf at (2, 1), so the spawner's socket is the shelf
    /// itself.
    /// </summary>
    private PieceSpawner Basket(string kinds)
    {
        var slot = Box.Shelf(2f, 1f).Object;
        Lists(slot, kinds);
        slot.Author<SocketScaleSpring>();
        slot.Author<PieceSpawnerDriver>();
        return slot.Author<PieceSpawner>(spawner => spawner.m_SpawnDelay = 1f);
    }

    /// <summary>
    /// The recipes go onto the oven's own object as a map of input to output kinds. A mass of 1
    /// makes it hop at a swap, and tests that need it still set the mass to 0.
    /// </summary>
    private MapPieceSpawnerDriver Oven(params (string, string)[] recipes)
    {
        var oven = Box.Holder(-2f, 0f);
        oven.Author<Moveable>();
        oven.Author<DetachOnPluck>(pluck => pluck.Distance = 0.5f);
        oven.Author<SnappingForce>();
        oven.Author<MapPieceSpawner>();
        Stock.Map(oven, recipes);
        return oven.Author<MapPieceSpawnerDriver>(it =>
            (it.m_Mass, it.m_SpringStiffness, it.m_SpringDamping, it.m_Delay) = (1f, 0.1f, 0.2f, 1f));
    }
}
