/*
 * Works many fixtures of the school with several pointers at the same time and checks that no
 * finger disturbs the work of another. Visit sets the fixture by which Pixel and Part then go, so
 * whatever belongs to a fixture is read before the next visit. Screen points are worked out for
 * the view as it is at that moment, which is why the view is brought to rest before the fingers go
 * down.
 */
using Nestwick.PendulumSwing;
using Nestwick.Seesaw;
using VantoPlayset.PathMotion;
using VantoPlayset.Pieces;
using VantoPlayset.Scene;
using VantoPlayset.Spots.Common;
using VantoPlayset.Time;
using VantoTouch;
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
        // Offsets from the fridge with y upwards, unlike Point, at 72 to the scene unit: 152 lies
        // about 2.1 units to its right.
        Vector2[] points = [new(0f, 100f), new(152f, 80f), new(280f, 100f), new(409f, 100f), new(-324f, 50f)];
        var pixels = points.Select(point => PixelOf(kitchen + point / 72f)).ToList();

        // A mouse is released before its next press, whereas the touches are all down before Click
        // steps its first frame.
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
    public void Five_fingers_hold_five_things_of_the_playground_at_once_and_each_follows_its_own()
    {
        ClearAway();
        Visit("Train");
        Host.Press(Pixel(-140f, -55f)).DragTo(new(20f, 100f), 30).Hold(900).Release();
        // The engine is taken while the train is still the fixture, as the visit to the flag
        // replaces it.
        var (engine, flag) = (Part<PathTrainCar>().Transform, Visit("Flag").GetInChildren<SlidingPanel>()!.Transform);
        var plank = Visit("Seesaw").Get<SeesawDriver>()!.Rotatable;
        Visit("RopeSwing");
        var (seat, rope) = (Part("seat").Transform, Part<PendulumSwingRopeModel>().Rotatable);
        LookAt(ViewX + 2f);
        Host.Step(400);
        var sun = Root.GetInChildren<TimeStateMover>()!.Transform;
        var (view, engineX, flagY) = (ViewX, engine.LocalXY.X, flag.XY.Y);
        (Vector2 At, Vector2 Way)[] strokes =
        [
            (flag.Object.GetInChildren<TouchArea>()!.Bounds.Center.XY(), new(0f, 100f)),
            (engine.XY + Vector2.UnitY, new(200f, 0f)),
            (seat.XY, new(-120f, 0f)),
            (plank.Position - new Vector2(2f, 0f), new(0f, -60f)),
            (sun.XY + Vector2.UnitY, default),
        ];

        // The list makes the presses happen here and once; a lazy query would press again each
        // time it was walked through.
        var fingers = strokes.Select(stroke => Host.Press(PixelOf(stroke.At))).ToList();
        Host.Step(2);
        foreach (var (finger, stroke) in fingers.Zip(strokes)) finger.MoveTo(finger.Position + stroke.Way);
        Host.Step(2);
        // The finger on the sun has not travelled, so lifting it makes a tap, while the other four
        // keep their hold.
        fingers[^1].Release();
        Host.Step(60);

        // The flag must rise by as much as its finger: 100 pixels are 100 / 72, or about 1.39
        // units.
        Assert.Equal(100f / 72f, flag.XY.Y - flagY, 0.1f);
        Assert.Equal(200f / 72f, engine.LocalXY.X - engineX, 0.3f);
        Assert.True(rope.Degrees < -20f && plank.Degrees > 10f);
        Assert.Equal((TimeState.Night, view), (TimeStateManager.Instance!.TimeState, ViewX));
    }

    [Fact]
    public void The_busiest_school_has_everything_going_and_makes_hardly_any_garbage()
    {
        PlaysetSceneController.SetAudioEnabled(false);
        var school = new BusiestSchool(Host);
        // These frames go by before the count begins, so that what is made once at the start does
        // not weigh on the average.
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
