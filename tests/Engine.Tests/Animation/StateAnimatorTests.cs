/*
 * Checks an animator by the pose it gives after a counted number of frames, 60 to the second.
 * MakeAnimator builds a sleeping template whose tracks point at its own transform. Each test plays
 * Swing on a clone of it, so the tracks have to follow the clone.
 */
namespace Tests.Animation;

public sealed class StateAnimatorTests : GameTest
{
    /// <summary>
    /// After 75 frames, or 1.25 s, the looping state has wrapped at its 1 s track to 0.25 s, giving
    /// 2.5 and 20; the other holds its end values, 10 and 40.
    /// </summary>
    [Theory]
    [InlineData(false, 30, 5f, 40f)]
    [InlineData(false, 75, 10f, 40f)]
    [InlineData(true, 75, 2.5f, 20f)]
    public void A_state_lasts_as_its_longest_track_and_moves_the_clone_that_plays_it(bool loops, int frames, float x, float angle)
    {
        var template = MakeAnimator(loops);
        var animator = template.Clone();

        animator.Play("Swing");
        Host.Step(frames);

        Assert.Equal(x, animator.Transform.LocalPosition.X, tolerance: 1e-3f);
        Assert.Equal(angle, animator.Transform.LocalAngle, tolerance: 1e-2f);
        Assert.Equal((loops || frames < 60, Vector3.Zero), (animator.Current is not null, template.Transform.LocalPosition));
    }

    [Fact]
    public void Playing_again_starts_over_at_once_and_an_unknown_name_disturbs_nothing()
    {
        var animator = MakeAnimator(loops: false).Clone();
        animator.Play("Swing");
        Host.Step(30);

        animator.Play("Swing");
        Assert.Equal(0f, animator.Transform.LocalPosition.X);

        animator.Play("Dance");
        // Six frames are 0.1 s, so X reaches 1 only if Swing kept running.
        Host.Step(6);
        Assert.Equal(1f, animator.Transform.LocalPosition.X, tolerance: 1e-3f);
        Assert.Contains("Dance", Assert.Single(TakeWarnings()));
    }

    private static StateAnimator MakeAnimator(bool loops) => SceneObject.Asleep("bell").Author<StateAnimator>(animator => animator.States =
    [
        new() { Name = "Rest" },
        new()
        {
            Name = "Swing",
            Loops = loops,
            Tracks =
            [
                new(animator.Transform, PoseChannel.X, KeyCurve.Line(0f, 0f, 1f, 10f)),
                new(animator.Transform, PoseChannel.Angle, KeyCurve.Line(0f, 0f, 0.5f, 40f)),
            ],
        },
    ]);
}
