/*
 * Saving and restoring the school, checked by changing it thoroughly in between. The first test
 * alters view, time of day, panels, vehicle and pieces by hand; the pond tests use PutBack, which
 * saves, empties and restores in one go. Movers and Stacks turn the scene into plain lists that
 * can be compared before and after.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Spots.Common;
using VantoPlayset.Spots.Vehicles;
using VantoPlayset.Time;

namespace Tests.School;

public sealed class RestoreTests : FixtureTest
{
    [Fact]
    public void View_night_panels_car_and_pieces_come_back_as_they_were_left()
    {
        Visit("NapPanel");
        Host.Press(Pixel(0f, -300f)).DragTo(Pixel(-200f, -300f), 20).Release();
        PutOnFloor("BlockA", -3f).Socket!.Attach(PutOnFloor("HatWizard", 0f));
        TimeStateManager.Instance!.SetTime(TimeState.Night);
        Host.Step(200);
        // These are read before the save, as values and new lists, so the changes that follow
        // can't reach them.
        var (restorer, view, movers, pieces) = (Root.Get<PlaysetSceneRestorer>()!, ViewX, Movers(), Stacks());

        restorer.SaveState();
        // From here on everything that was set up is undone or moved, so that a restore that did
        // nothing would fail.
        Host.Press(Pixel(-200f, -300f)).DragTo(Pixel(0f, -300f), 20).Release();
        TimeStateManager.Instance.SetTime(TimeState.Day);
        Visit("CarRide");
        Host.Press(Pixel(100f, -50f)).DragTo(Pixel(400f, -50f), 20).Release();
        LookAt(100f);
        Host.Step(200);
        foreach (var record in Root.GetAllInChildren<RestorableRootSocket>())
        {
            // AsEnumerable picks the LINQ Reverse, which buffers the pieces and hands them out
            // last first; the list's own Reverse works in place and returns nothing.
            foreach (var piece in record.Socket!.Object.GetAllInChildren<Piece>().AsEnumerable().Reverse()) PieceUtil.Stash(piece);
        }

        PlaysetSceneController.SetAudioEnabled(false);
        restorer.RestoreState();
        Host.Step(200);

        Assert.Equal(view, ViewX, 0.01f);
        Assert.Equal(TimeState.Night, TimeStateManager.Instance.TimeState);
        Assert.All(movers.Zip(Movers()), pair => Assert.Equal(0f, Vector2.Distance(pair.First, pair.Second), 0.01f));
        Assert.Equal(pieces, Stacks());
        // Guards the comparison above, which two nearly empty lists would pass as well.
        Assert.True(pieces.Count > 50);
        Assert.Empty(TakeWarnings());
    }

    /// <summary>
    /// The first case lets the ball go without sideways speed; the second moves it 90 pixels in 12
    /// frames, 7.5 a frame, right up to the release.
    /// </summary>
    [Theory]
    [InlineData(-60f, -60f)]
    [InlineData(100f, 190f)]
    public void What_swims_in_the_pond_still_does_after_a_visit_also_if_it_was_thrown_in_flat_near_the_bank(float from, float to)
    {
        Visit("Pond");
        Grab(PutOnFloor("BallTennis", -6f)).DragTo(Pixel(from, -200f), 20).Hold(30).DragTo(Pixel(to, -200f), 12).Release();
        Host.StepUntil(() => PlaceOf(Find("BallTennis")) == "Raft");
        Host.Step(100);

        PutBack();

        Assert.Equal("Raft", PlaceOf(Find("BallTennis")));
    }

    [Fact]
    public void The_tall_still_swim_after_a_visit_also_beside_others()
    {
        string[] swimmers = ["Garro", "Grobbo", "Wilo"];
        ClearAway();
        Visit("Pond");
        // The three are set down at -130, 0 and 130, close enough to be neighbours on the water.
        foreach (var (index, name) in swimmers.Index()) Carry(PutOnFloor(name, -6f), Point(-130f + 130f * index, -200f));
        Host.Step(200);
        // Makes sure that they swim before the save, or the same check afterwards would say
        // nothing about restoring.
        Assert.All(swimmers, name => Assert.Equal("Raft", PlaceOf(Find(name))));

        PutBack();

        Assert.All(swimmers, name => Assert.Equal("Raft", PlaceOf(Find(name))));
    }

    /// <summary>Empties the school, and brings everything back as after a visit.</summary>
    private void PutBack()
    {
        var restorer = Root.Get<PlaysetSceneRestorer>()!;
        restorer.SaveState();
        ClearAway();
        PlaysetSceneController.SetAudioEnabled(false);
        restorer.RestoreState();
        Host.Step(200);
    }

    /// <summary>
    /// Naming Component in Append lets the vehicle join a sequence of panels. Local positions are
    /// measured from the parent of each.
    /// </summary>
    private List<Vector2> Movers() =>
        [.. Root.GetAllInChildren<SlidingPanel>().Append<Component>(Root.GetInChildren<VehicleMover>()!).Select(mover => mover.Transform.LocalXY)];

    /// <summary>
    /// An entry holds name, number of pieces carried and x rounded to a whole number, so a piece at
    /// -2.97 with one hat reads "+1 at -3" after its name. The order of the list counts too.
    /// </summary>
    private List<string> Stacks() => [.. Root.GetAllInChildren<RestorableRootSocket>().SelectMany(record => record.Socket!.Contents)
        .OfType<Piece>().Select(piece => $"{piece.Object.Name}+{piece.Socket!.NestedChildCount} at {piece.Transform.XY.X:0}")];
}
