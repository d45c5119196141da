using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;

namespace Tests.Cast;

public sealed class SpecialsTests : CastTest
{
    public enum Cue { Alone, Tapped, Shown, Fed, Carried }

    public enum Shows { Degrees, Pixels, Percent }

    [Theory]
    [InlineData("Barsk", Cue.Tapped, "arm-left", 25f)]
    [InlineData("Bingle", Cue.Alone, "swaying-ear-left", 18f)]
    [InlineData("Brisa", Cue.Carried, "shin-left", 40f)]
    [InlineData("Dorn", Cue.Carried, "Body", 13f, Shows.Percent)]
    [InlineData("Ebbo", Cue.Fed, "head", 12f)]
    [InlineData("Fenn", Cue.Shown, "ear-right", 8f)]
    [InlineData("Garro", Cue.Tapped, "baton", 40f)]
    [InlineData("Noro", Cue.Carried, "leg-left", 28f)]
    [InlineData("Pirro", Cue.Carried, "Body", 18f)]
    [InlineData("Pokopoko", Cue.Tapped, "tail", 30f)]
    [InlineData("Pumbo", Cue.Tapped, "snout", 25f)]
    [InlineData("Quib", Cue.Alone, "swaying-ear-left", 12f)]
    [InlineData("Tavi", Cue.Carried, "leg-left", 10f, Shows.Pixels)]
    [InlineData("Teb", Cue.Carried, "body", 12f, Shows.Percent)]
    [InlineData("Tobble", Cue.Tapped, "tail", 30f)]
    [InlineData("Tully", Cue.Tapped, "head", 20f, Shows.Percent)]
    [InlineData("Vessa", Cue.Alone, "dip", 12f, Shows.Pixels)]
    [InlineData("Wilo", Cue.Tapped, "tail", 25f)]
    [InlineData("Zorri", Cue.Carried, "Tip", 20f)]
    public void A_special_moves_its_part_far_enough_to_be_seen(string name, Cue cue, string part, float least, Shows shows = Shows.Degrees)
    {
        var who = Summon(name, 0f);
        var face = who.GetInChildren<Face>()!;
        Host.Step(90);
        var watcher = PartOf(who, part).Object.Add<Watcher>();

        switch (cue)
        {
            case Cue.Alone:
                Host.Step(150);
                break;
            case Cue.Tapped:
                Tap(face);
                Tap(face);
                break;
            case Cue.Shown:
                Grab(Summon("BlockA", -5f)).Hold(150);
                break;
            case Cue.Fed:
                Feed(who, Summon("Apple", -6f));
                watcher.Poses.Clear();
                Host.Step(90);
                break;
            case Cue.Carried:
                var finger = Host.Press(PixelOf(face.Position));
                finger.DragTo(finger.Position + new Vector2(-250f, 100f), 40).DragTo(finger.Position + new Vector2(500f, 0f), 80);
                break;
        }

        var range = watcher.Poses.Aggregate(Vector3.Max) - watcher.Poses.Aggregate(Vector3.Min);
        Assert.InRange(range[(int)shows], least, 4f * least);
    }

    [Fact]
    public void Grobbo_laughs_tears_for_as_long_as_he_laughs()
    {
        var who = Summon("Grobbo", 0f);
        var (face, tears) = (who.GetInChildren<Face>()!, who.GetInChildren<FoodSplatDriver>()!);

        Tap(face);
        Host.Press(PixelOf(face.Position)).Hold(25);

        for (var frame = 0; frame < 65; frame++, Host.Step()) Assert.NotEqual(0, tears.SplatCount);

        // Others answer a second touch with another face. With that he would seem to weep.
        Assert.Equal("Giggling", LookOf(who));
    }

    [Fact]
    public void Bingles_middle_legs_swing_out_after_a_landing_and_do_not_freeze_with_its_feet()
    {
        var who = Summon("Bingle", 0f);
        var finger = Grab(who);
        finger.DragTo(finger.Position + new Vector2(0f, 200f), 10).Hold(30).Release();
        var watcher = PartOf(who, "midleg-right").Object.Add<Watcher>();

        Host.Step(60);

        Assert.All(watcher.Poses.Zip(watcher.Poses.Skip(1)), step => Assert.InRange(step.Second.X - step.First.X, -8f, 8f));
    }

    private static Transform PartOf(Piece who, string name) =>
        who.Object.GetAllInChildren<Component>().First(part => part.Object.Name == name).Transform;

    private void Tap(Face face)
    {
        Host.Press(PixelOf(face.Position)).Hold(5).Release();
        Host.Step(110);
    }

    /// <summary>Notes its object's angle, height and scale in each frame, in the order of <see cref="Shows"/>.</summary>
    private sealed class Watcher : Component
    {
        public List<Vector3> Poses { get; } = [];

        protected override void OnFrame() =>
            Poses.Add(new(Maths.WrapAngle(Transform.LocalAngle), Transform.LocalXY.Y * 72f, Transform.LocalScale.Y * 100f));
    }
}
