using Nestwick.Studio;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

public sealed class SupplyTests : SchoolTest
{
    private static readonly string[] s_Colours = ["Red", "Blue", "Green", "Orange", "Pink"];

    [Fact]
    public void Every_kind_is_at_home_or_can_be_pulled_out_of_a_supply()
    {
        var seen = Pieces.Select(piece => piece.SKU).Concat(s_Colours.Select(colour => PieceKinds.Get($"Cup{colour}Full").Key)).ToHashSet();

        foreach (var supply in Root.GetAllInChildren<PieceSpawnerDriver>().ToList())
        {
            var wanted = supply.Object.GetAllInChildren<SerializedPieceSKU>().Select(kind => kind.SKU).ToHashSet();
            var offer = supply.Object.GetAllInChildren<PieceSpawner>().Last().Get<Socket>()!;
            LookAt(offer);
            for (var pull = 0; !wanted.IsSubsetOf(seen); pull++)
            {
                Assert.True(pull < 40, $"{supply.Object.Name} keeps back {string.Join(", ", wanted.Except(seen))}.");
                PieceUtil.Stash(PullOut(offer));
                seen.Add(((Piece)offer.GetFirstContent()!).SKU);
            }
        }

        // What pops up at a tap is on no offer.
        seen.UnionWith(Root.GetAllInChildren<Nestwick.Pieces.DropPieceSpawner>()
            .SelectMany(spawner => spawner.Object.GetAllInChildren<SerializedPieceSKU>()).Select(kind => kind.SKU!));

        Assert.Empty(PieceKinds.All.Where(kind => !seen.Contains(kind.Key)).Select(kind => kind.Name));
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
            Assert.True(Pieces.Count < 200);
        }

        Assert.Equal((2, 3), (Pieces.Count(it => it.Object.Name == "Sock"), Pieces.Count(it => it.Object.Name == "AppleGreen")));
    }

    [Fact]
    public void The_drinking_station_fills_every_cup_in_its_colour()
    {
        var station = Find("CupRedFull").Socketable!.Socket!;
        LookAt(station);

        foreach (var colour in s_Colours)
        {
            var full = (Piece)station.GetFirstContent()!;
            Carry(full, new(-1f, 1f));
            PieceUtil.Stash(full);
            Carry(PutOnFloor($"Cup{colour}Empty", 0f), station.Position + new Vector2(0.2f, 0.3f));
            Host.Step(60);

            Assert.Equal($"Cup{colour}Full", ((Piece)station.GetFirstContent()!).Object.Name);
        }
    }

    /// <summary>Drags what is on offer away to the right, and waits for the next one.</summary>
    private Piece PullOut(Socket offer)
    {
        var piece = (Piece)offer.GetFirstContent()!;
        Assert.True(FingerRoom(piece).Count >= 6, $"{piece.Object.Name} is hard to get at.");
        var finger = Grab(piece);
        finger.DragTo(finger.Position + new Vector2(200f, 0f), 2).Release();
        Host.Step();
        Assert.True(offer.IsEmpty);
        Host.StepUntil(() => !offer.IsEmpty, 60);
        Host.Step(8);
        return piece;
    }
}
