/*
 * Checks that the school's supplies can hand out what their lists promise, refill after a pull and
 * stop when the stock is used up, and that the drinking station turns empty cups into full ones.
 * The first test reads the layout alone; the others drag pieces out with a finger and wait for the
 * socket to fill again. PullOut does this for the test that goes through every supply.
 */
using Nestwick.Studio;
using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Toggles;

namespace Tests.School;

public sealed class SupplyTests : SchoolTest
{
    private static readonly string[] s_Colours = ["Red", "Blue", "Green", "Orange", "Pink"];

    [Fact]
    public void Every_kind_that_has_gone_home_is_on_a_list_that_gives_it_again()
    {
        var supplies = SchoolLayout.Read().Rooms.SelectMany(room => room.Fixtures).Where(fixture => fixture.Is is not ("Bag" or "ToyBin"));
        var listed = supplies.Select(fixture => fixture.Supply).OfType<SupplyLayout>().SelectMany(it => it.Gives.Concat(it.Rare));

        var unlisted = PieceKinds.All.Select(kind => kind.Name).Except(listed);
        // Full cups are the one exception, as they come from filling an empty one. Both sides are
        // sorted because order means nothing here.
        Assert.Equal(s_Colours.Select(colour => $"Cup{colour}Full").Order(), unlisted.Order());
    }

    [Fact]
    public void All_that_a_supply_lists_can_be_pulled_out_of_it()
    {
        // Sends everything home first, so that the stock is as full as it can be before the
        // supplies are asked.
        foreach (var piece in Enumerable.Reverse(Pieces)) PieceUtil.Stash(piece);
        Assert.All(Root.GetAllInChildren<PieceSpawnerDriver>(), supply =>
        {
            // Kinds without stock are left out, since no number of pulls could bring them.
            var wanted = supply.Object.GetAllInChildren<SerializedPieceSKU>().Select(kind => kind.SKU)
                .Where(PieceUtil.IsInStock).ToHashSet();
            var offers = supply.Object.GetAllInChildren<PieceSpawner>().ConvertAll(spawner => spawner.Socket!);
            // A supply that is switched off sits behind a door, which is opened here and shut
            // again at the end.
            var door = supply.Enabled ? null : supply.Transform.Parent!.Object.GetInChildren<Toggle>();
            door?.ToggleNext();
            LookAt(offers[0]);
            Host.Step(60);
            // Goes round the offers in turn: with three of them, pulls 0, 1, 2, 3 use sockets 0,
            // 1, 2, 0. Each piece goes straight back to stock, so the limit of 50 is what ends a
            // search for a kind that never shows up.
            for (var pull = 0; wanted.Count > 0; pull++)
            {
                Assert.True(pull < 50, $"{supply.Object.Name} keeps back {string.Join(", ", wanted)}.");
                var piece = PullOut(offers[pull % offers.Count]);
                wanted.Remove(piece.SKU);
                PieceUtil.Stash(piece);
            }

            door?.ToggleNext();
        });
    }

    [Fact]
    public void A_supply_passes_over_what_is_out_and_at_last_runs_dry()
    {
        var offer = Find("Sock").Socketable!.Socket!;
        LookAt(offer);

        while (offer.GetFirstContent() is Piece piece)
        {
            var finger = Grab(piece);
            finger.DragTo(finger.Position + new Vector2(0f, 200f), 2).Release();
            Host.Step(60);
            // Stops the loop if the supply never runs dry.
            Assert.True(Pieces.Count < 200);
        }

        Assert.Equal((2, 3), (Pieces.Count(it => it.Object.Name == "Sock"), Pieces.Count(it => it.Object.Name == "AppleGreen")));
    }

    [Fact]
    public void The_drinking_station_fills_every_cup_in_its_colour()
    {
        // The socket is found through the cup that stands in it at the start, so this must come
        // before the cup is moved.
        var station = Find("CupRedFull").Socketable!.Socket!;
        LookAt(station);

        foreach (var colour in s_Colours)
        {
            // In the first round this is the red cup from the start, later the one filled the
            // round before; it has to go to make room for the next.
            var full = (Piece)station.GetFirstContent()!;
            Carry(full, new(-1f, 1f));
            PieceUtil.Stash(full);
            Carry(PutOnFloor($"Cup{colour}Empty", 0f), station.Position + new Vector2(0.2f, 0.3f));
            Host.Step(60);

            Assert.Equal($"Cup{colour}Full", ((Piece)station.GetFirstContent()!).Object.Name);
        }
    }

    [Fact]
    public void However_many_cups_of_a_colour_are_about_each_is_filled_and_leaves_an_empty_one_when_it_is_drunk()
    {
        var (station, quib) = (Find("CupRedFull").Socketable!.Socket!, Find("Quib").GetInChildren<IEater>()!);
        LookAt(station);
        Carry((Piece)station.GetFirstContent()!, new(-1f, 0.5f));

        // Uses up the stock of empty pink cups, so the one left after drinking has to appear while
        // none is in stock.
        while (PieceUtil.IsInStock(PieceKinds.Get("CupPinkEmpty").Key))
        {
            Carry(PutOnFloor("CupPinkEmpty", 0f), station.Position + new Vector2(0.2f, 0.3f));
            Host.Step(60);
            var cup = (Piece)station.GetFirstContent()!;
            Assert.Equal("CupPinkFull", cup.Object.Name);
            // Spreads the cups 0.4 apart and starts over at 3: with 10 pieces out the x is 4 % 3 =
            // 1, with 11 it is 1.4.
            Carry(cup, new(Pieces.Count * 0.4f % 3f, 0.5f));
        }

        Carry(Find("CupPinkFull"), quib.Position - new Vector2(0f, 0.6f));
        Host.Step(90);
        Assert.Single(Pieces, piece => piece.Object.Name == "CupPinkEmpty");
    }

    /// <summary>Drags what is on offer away to the right, and waits for the next one.</summary>
    private Piece PullOut(Socket offer)
    {
        var piece = (Piece)offer.GetFirstContent()!;
        // Six points of the 12 pixel grid must reach this piece and no other, so a piece nearly
        // hidden by its fixture fails here.
        Assert.True(FingerRoom(piece).Count >= 6, $"{piece.Object.Name} is hard to get at.");
        var finger = Grab(piece);
        finger.DragTo(finger.Position + new Vector2(200f, 0f), 2).Release();
        Host.Step();
        // Checked a frame after the release, before the next piece arrives; otherwise the wait
        // below could end on the old one.
        Assert.True(offer.IsEmpty);
        Host.StepUntil(() => !offer.IsEmpty, 60);
        Host.Step(8);
        return piece;
    }
}
