using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using Xunit.Abstractions;

namespace Tests.School;

public sealed class ManyFingersTests(ITestOutputHelper output) : FixtureTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Five_fingers_work_five_fixtures_at_once_and_a_mouse_one_after_the_other(bool isMouse)
    {
        ClearAway();
        var kitchen = Visit("Fridge").Transform.XY;
        Vector2[] points = [new(0f, 100f), new(152f, 80f), new(280f, 100f), new(409f, 100f), new(-324f, 50f)];
        var pixels = points.Select(point => PixelOf(kitchen + point / 72f)).ToList();

        if (isMouse) pixels.ForEach(pixel => Click(Host.PressMouse(pixel)));
        else Click([.. pixels.Select(pixel => Host.Press(pixel))]);

        Assert.All(["DoorOpen", "MouseSqueak", "Gulp"], clip => Assert.NotNull(Playing(clip)));
        Host.Step(60);
        Assert.All([("Fridge", 4), ("CupCupboard", 1), ("CakeCupboard", 1)], door =>
            Assert.Equal(door.Item2, Visit(door.Item1).GetAllInChildren<Piece>().Count(piece => PlaceOf(piece) == "Offer")));

        void Click(params ScriptedPointer[] fingers)
        {
            Host.Step();
            foreach (var finger in fingers) finger.Release();
            Host.Step(2);
        }
    }

    [Fact]
    public void The_busiest_school_has_everything_going_and_makes_hardly_any_garbage()
    {
        PlaysetSceneController.SetAudioEnabled(false);
        var school = new BusiestSchool(Host);
        for (var frame = 0; frame < 600; frame++) school.Play();
        string[] names = ["rope", "engine"];
        var parts = names.Select(name => Root.GetAllInChildren<VantoCore.Depth.Layer>().First(layer => layer.Object.Name == name)).ToList();
        var (before, view) = (parts.ConvertAll(part => (part.Transform.LocalXY, part.Transform.Angle)), ViewX);

        var bytes = AllocatedBy(() =>
        {
            for (var frame = 0; frame < 150; frame++) school.Play();
        });

        output.WriteLine($"{PieceManager.Instance!.ActivePieces.Count} pieces, {bytes / 150} bytes a frame");
        Assert.InRange(PieceManager.Instance.ActivePieces.Count, 400, 520);
        Assert.All(parts.Zip(before), pair => Assert.NotEqual(pair.Second, (pair.First.Transform.LocalXY, pair.First.Transform.Angle)));
        Assert.Single(Pieces, piece => piece.Grabbable!.IsGrabbed);
        Assert.True(view != ViewX && Find("SprinklerOctopus").Grabbable!.IsGrabbed && Playing("RainLoop") is not null);

        // Drops come from pools, but each puff of the engine is a fresh copy of its effect.
        Assert.InRange(bytes / 150, 0, 600);
    }
}
