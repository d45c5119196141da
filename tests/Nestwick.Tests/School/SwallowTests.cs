/*
 * Tests the fixtures that swallow things: bag, toy bin, kitchen bin and toilet. Bag and toy bin
 * hold a stack in their Opening; when something lands on top, what lies below goes down, and
 * taking the top away brings it back. Feed and TakeOut do the two halves with a real finger, and
 * Shown names the lowest piece in the opening, so a change of Shown tells that a gulp is done.
 */
using Nestwick;
using Nestwick.Bag;
using Nestwick.Rigs.Behaviours;
using Nestwick.Studio;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;

namespace Tests.School;

public sealed class SwallowTests : FixtureTest
{
    private Socket Opening => Part<SwallowingDriver>().Socket!;

    /// <summary>
    /// Empty when nothing is in the opening, so it can be polled while the contents change.
    /// </summary>
    private string Shown => Holder(Opening)?.Object.Name ?? "";

    [Theory]
    [InlineData("Bag", "Cheese", "Banana")]
    [InlineData("ToyBin", "BlockA", "ToyCar")]
    public void It_gulps_what_lies_below_a_newcomer_and_gives_the_last_one_back_first(string name, string first, string second)
    {
        Visit(name);
        Host.Step(30);
        var resident = Shown;
        var (rim, lining) = (Part("body").Transform, Part("inside").Transform);

        foreach (var kind in new[] { first, second })
        {
            Feed(kind);
            Assert.Single(Landings(kind));
            Host.StepUntil(() =>
            {
                // The point (1, 1, 1) is compared rather than the origin, so that a difference in
                // scale or turn shows as well as one in place.
                Assert.Equal(rim.PointToScene(Vector3.One).XY(), lining.PointToScene(Vector3.One).XY());
                // The newcomer makes two in the opening; one again means that the piece below has
                // gone down.
                return Opening.NestedChildCount == 1;
            }, 90);
            Assert.Equal(kind, Shown);
            Assert.NotNull(Playing("Gulp"));
        }

        AssertStops(200, () => Opening.Position.Y);
        // The calls run from left to right, so the last one fed comes out first and the piece from
        // the start last.
        Assert.Equal((second, first, resident), (TakeOut(), TakeOut(), TakeOut()));
    }

    [Fact]
    public void A_full_cup_comes_out_of_the_bag_as_full_as_it_went_in()
    {
        Visit("Bag");
        Feed("CupBlueFull");
        Host.Step(90);
        Feed("Cheese");
        Host.StepUntil(() => Shown == "Cheese", 90);

        TakeOut();

        // The cup has gone down under the cheese and come up again once that was taken; a cup
        // without its filling part gives null and fails too.
        Assert.Equal(1f, Holder(Opening)!.Object.Get<FillingCup>()?.Progress);
    }

    [Theory]
    [InlineData("Bag", "BlockA", "Cheese")]
    [InlineData("ToyBin", "Cheese", "BlockA")]
    public void What_it_does_not_like_stays_in_the_opening_whatever_is_put_on_it(string name, string disliked, string liked)
    {
        Visit(name);
        Feed(disliked);
        Host.Step(90);
        Feed(liked);
        Host.Step(120);

        // The newcomer still rests on the disliked piece, so two are in the opening and neither
        // has gone down.
        Assert.Equal((disliked, 2), (Shown, Opening.NestedChildCount));
    }

    [Fact]
    public void Toys_that_pile_up_on_the_bag_stay_in_view()
    {
        Visit("Bag");
        foreach (var kind in new[] { "Lamp", "ToyRocket", "ToyBear", "ToyCar" }) Feed(kind);
        Host.Step(90);

        Assert.Equal("Lamp", Shown);
        Assert.DoesNotContain(Pieces, piece => PixelOf(piece.Transform.XY).Y > Display.Height);
    }

    [Fact]
    public void What_a_finger_takes_off_the_bag_comes_along_though_the_bag_is_about_to_gulp()
    {
        Visit("Bag");
        Feed("Cheese");
        // Waits until the gulp is close, so that the finger and the bag compete for the same
        // piece.
        Host.StepUntil(() => Part<BagDriver>().TimeSinceTrashed > 0.82f, 60);
        var cheese = Find("Cheese");

        var finger = Grab(cheese).Hold(4);
        finger.DragTo(finger.Position + new Vector2(-250f, 50f), 8);

        // The finger is still down, so the piece must be in the hand and not back in the opening.
        Assert.Equal("Hand", PlaceOf(cheese));
    }

    [Fact]
    public void A_tower_goes_down_without_further_pauses_until_the_bin_is_full()
    {
        Visit("ToyBin");
        var inventory = Part<ContainerInventory>();
        // Leaves room for two more: the piece already there and BlockA. BlockB then has to stay,
        // with BlockC on top.
        inventory.m_InventoryCapacity = inventory.Inventory.Count + 2;
        // ToList matters: a lazy query would take new blocks from stock each time it is gone
        // through.
        var tower = new[] { "BlockA", "BlockB", "BlockC" }.Select(kind => PutOnFloor(kind, -4f)).ToList();
        foreach (var (lower, upper) in tower.Zip(tower.Skip(1))) lower.Socket!.Attach(upper);

        Holder(Opening)!.Socket!.Attach(tower[0]);
        Host.StepUntil(() => Shown == "BlockA", 55);
        // Fewer frames than for the first gulp, as the tower must not wait anew at each block.
        Host.StepUntil(() => Shown == "BlockB", 36);
        Host.Step(200);

        Assert.Equal(("BlockB", 2), (Shown, Opening.NestedChildCount));
    }

    [Theory]
    [InlineData("Cheese", true)]
    [InlineData("BallTennis", false)]
    [InlineData("Quib", false)]
    public void The_kitchen_bin_lifts_its_lid_and_sends_home_only_what_may_be_thrown_away(string kind, bool isGone)
    {
        Visit("Bin");
        var piece = kind == "Quib" ? Find(kind) : PutOnFloor(kind, 2.5f);

        Carry(piece, Point(0f, -190f));
        Assert.True(Part("open").ActiveSelf);
        Host.Step(120);

        // Both follow the same flag: a piece that is refused stays, and the lid stays open with
        // it.
        Assert.Equal((isGone, isGone), (!Pieces.Contains(piece), Part("closed").ActiveSelf));
    }

    [Fact]
    public void Flushed_things_come_up_on_the_lily_pad_and_too_many_of_them_go_home()
    {
        PieceUtil.Stash(Find("BookFlowers"));
        // Teb occupies the seat at the start, and would be in the way of what is dropped in.
        PieceUtil.Stash(Find("Teb"));
        string[] kinds = ["BlockA", "BlockB", "BlockC", "Block1", "Block2", "Block3", "Cheese", "Banana", "Sock"];
        Visit("ToiletFixture");

        foreach (var kind in kinds)
        {
            var thing = PutOnFloor(kind, 1.5f);
            Carry(thing, Point(-26f, -130f));
            Assert.Equal("Drain", PlaceOf(thing));
            Assert.Single(Landings(kind));
            Host.StepUntil(() => PlaceOf(thing) != "Drain", 70);
            Host.Step(2);
            // The fall into the drain is heard, but leaving the drain must not sound like another
            // landing.
            Assert.Empty(Landings(kind));
        }

        var lily = Root.GetAllInChildren<Socket>().Single(socket => socket.Object.Name == "Lily");
        LookAt(lily);
        List<string> risen = [];
        // The 60 frames run before the first look and after each piece taken, which gives the next
        // one time to rise.
        for (Host.Step(60); Holder(lily) is { } piece; Host.Step(60))
        {
            Assert.Equal(1f, lily.Scale, 0.001f);
            risen.Add(piece.Object.Name);
            Carry(piece, new(-6f + risen.Count * 2f, 0.5f));
        }

        // The first one flushed kept the pad. Of the other eight the last two were still waiting
        // and rise newest first; the six between went home, which the stock of BlockB confirms.
        Assert.Equal(["BlockA", "Sock", "Banana"], risen);
        Assert.Equal(3, PieceManager.Instance!.GetInventorySupply(PieceKinds.Get("BlockB").Key));
    }

    [Fact]
    public void What_floats_only_sits_on_the_toilet()
    {
        // Read while Teb still sits there, because the seat is found through its guest.
        var seat = Find("Teb").Socketable!.Socket!;
        PieceUtil.Stash(Find("Teb"));
        Visit("ToiletFixture");
        var ball = PutOnFloor("BallTennis", 1.5f);

        Carry(ball, seat.Position);
        Host.Step(90);

        Assert.Same(seat, ball.Socketable!.Socket);
    }

    private void Feed(string kind) => Carry(PutOnFloor(kind, -3f), Part("Mouth").Transform.XY + new Vector2(0f, 0.7f));

    /// <summary>
    /// Goes by material, so a landing of any piece of the same material counts.
    /// </summary>
    private List<SoundSource> Landings(string kind) => AllPlaying($"{PieceKinds.Get(kind).Material}Drop");

    private string TakeOut()
    {
        var piece = Holder(Opening)!;
        var finger = Grab(piece);
        finger.DragTo(finger.Position + new Vector2(-250f, 50f), 3).Release();
        // Gives the fixture time to bring up the next piece, so that calls can follow one another
        // directly.
        Host.Step(40);
        PieceUtil.Stash(piece);
        return piece.Object.Name;
    }
}
