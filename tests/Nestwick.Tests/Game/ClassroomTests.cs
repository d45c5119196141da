using Nestwick;
using Nestwick.Desktop;

namespace Tests.Game;

public sealed class ClassroomTests : GameTest
{
    [Fact]
    public void AThrownBallFliesOnBouncesAudiblyAndComesToRestInView()
    {
        var start = StartUp.Begin("nestwick/Main");
        Host.StepUntil(() => start.Scene is not null);
        Host.Step(300);
        var (ball, camera) = (World.FindFirst<PlayBall>()!.Transform, Camera.Main!);
        var rest = ball.XY;

        Host.Press(camera.SceneToScreen(ball.Position).AsVector2()).DragTo(new(900f, 400f), 20).Release();
        Host.Step();
        var released = ball.XY;
        using var heard = new SoundRecorder();
        Host.Step(15);
        Assert.True(ball.XY.X > released.X + 1f && released.Y > rest.Y + 2f);
        Host.Step(600);

        Assert.True(heard.Peak > 0.05f);
        Assert.Equal(rest.Y, ball.XY.Y);
        Assert.InRange(camera.SceneToViewport(ball.Position).X, 0f, 1f);
    }
}
