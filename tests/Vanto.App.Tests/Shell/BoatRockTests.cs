using Standalone.Title.Effect;

namespace Tests.Shell;

public sealed class BoatRockTests : GameTest
{
    [Theory]
    [InlineData(0f, 3f)]
    [InlineData(2f, 9f)]
    public void It_rocks_three_times_as_far_while_it_is_carried_sideways(float speed, float degrees)
    {
        var sea = new SceneObject("Sea").Transform;
        var boat = new SceneObject("Boat", sea).Author<BoatRock>();
        var widest = 0f;

        for (var frame = 0; frame < 900; frame++)
        {
            sea.LocalXY += new Vector2(speed / 60f, 0f);
            Host.Step();
            if (frame > 600) widest = MathF.Max(widest, MathF.Abs(Maths.WrapAngle(boat.Angle)));
        }

        Assert.Equal(degrees, widest, 0.15f);
    }
}
