/*
 * Checks how an animator turns elapsed time into frames, notices and sounds. A test builds an
 * animator over a small book of frames, advances the host in steps of a sixtieth of a second, and
 * compares the outcome with Heard, a running record where a frame change stands as its new index
 * between the words play and stop. The expected numbers follow from rate / 60 frames per step, so
 * a frame lasts six steps at the book's default rate. Where a test assigns an observer delegate
 * instead of adding to it, the recorder is replaced and those notices are missing from Heard.
 */
using VantoMesh;
using VantoMesh.Audio;

namespace Tests.Animators;

public sealed class PlayingTests : AnimatorTest
{
    [Fact]
    public void The_last_frame_shows_for_a_whole_period_before_the_play_completes()
    {
        var animator = Animator(Book(), animator => (animator.m_AutoPlay, animator.m_Framerate) = (true, MeshAnimatorFramerate.Fixed));

        // Nine changes of six steps each bring up frame 9 after 54 steps. The play completes six
        // steps later, not at the moment the last frame appears.
        Assert.Equal(54, Host.StepUntil(() => animator.CurrentIndex == 9));
        Assert.Same(animator.Animation?.GetMesh(9, 0), animator.GetInChildren<MeshHolder>()?.Mesh);
        Assert.Equal(6, Host.StepUntil(() => animator.IsComplete));
        Assert.Equal("play 1 2 3 4 5 6 7 8 9 stop", Heard);
        Assert.Equal((false, false, 1f), (animator.IsPlaying, animator.IsStepping, animator.Progress));
    }

    [Theory]
    [InlineData(MeshAnimatorDirection.Forward, true, 1, "play 2 0 1 2 0")]
    [InlineData(MeshAnimatorDirection.Forward, false, 2, "0 play 1 2 stop")]
    [InlineData(MeshAnimatorDirection.Reverse, true, 1, "play 0 2 1 0 2")]
    [InlineData(MeshAnimatorDirection.Reverse, false, 0, "2 play 1 0 stop")]
    public void A_long_frame_tells_of_every_frame_it_crosses(MeshAnimatorDirection direction, bool loops, int start, string heard)
    {
        // At 330 frames a second one step covers 5.5 frames, so a loop reports five changes,
        // wrapping as it goes. Without a loop, a start at the far end first goes back to the other
        // end, heard before "play", and the surplus time is dropped at "stop".
        var animator = Animator(Book(3, rate: 330), a => (a.Direction, a.IsLoop, a.m_CurrentIndex) = (direction, loops, start));

        animator.Play();
        // Playing while already playing changes nothing, hence the single "play" in the record.
        animator.Play();
        Host.Step();

        Assert.Equal(heard, Heard);
    }

    [Fact]
    public void An_observer_that_stops_the_animator_ends_the_catching_up()
    {
        var animator = Animator(Book(rate: 480));
        ObserverOf(animator).JumpDelegate += _ =>
        {
            // One step at rate 480 is worth eight frames. Stopping from within the notice for
            // frame 2 must discard the remaining six, and the index 5 is reported after "stop".
            if (animator.CurrentIndex == 2) animator.Stop(5);
        };

        animator.Play();
        Host.Step(2);

        Assert.Equal("play 1 2 stop 5", Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Playing_again_from_the_stop_notice_goes_on_at_the_same_pace(bool blinks)
    {
        var animator = Animator(Book(2, rate: 60), animator => animator.m_AutoPlay = true);
        // With two frames at one step each, the second step ends the play and this handler
        // restarts it at once. Five steps therefore give 1, 0 play, 1, 0 play, 1. Blinking the
        // object off and on inside the notice must neither add a "play" nor cost a step.
        ObserverOf(animator).StopDelegate = _ =>
        {
            animator.Object.SetActive(!blinks);
            animator.Object.SetActive(true);
            animator.Play();
        };

        for (var i = 0; i < 5; i++)
        {
            Host.Step();
            animator.Play();
        }

        Assert.Equal("play 1 0 play 1 0 play 1", Heard);
    }

    [Theory]
    [InlineData(MeshAnimatorFramerate.Variable, 30, 0.5f, 10, 3)]
    [InlineData(MeshAnimatorFramerate.Fixed, 30, 0f, 10, 13)]
    [InlineData(MeshAnimatorFramerate.Fixed, -1, 0f, 10, 6)]
    [InlineData(MeshAnimatorFramerate.Fixed, 0, 1f, 10, 0)]
    [InlineData(MeshAnimatorFramerate.Variable, 60, 1f, 0, 0)]
    public void Time_comes_from_the_game_or_from_the_target_rate(MeshAnimatorFramerate source, int target, float scale, int rate, int index)
    {
        (FrameClock.TargetFrameRate, FrameClock.TimeScale) = (target, scale);
        // Over 40 steps, Variable follows the scaled game time: 40 / 60 * 0.5 * 10 = 3.3 frames.
        // Fixed ignores the scale and divides by the target rate: 40 / 30 * 10 = 13.3. A target of
        // -1 counts as 60 and gives 6.7, while a target of 0 or a book rate of 0 stands still.
        var animator = Animator(Book(20, rate: rate), animator => (animator.m_AutoPlay, animator.Framerate) = (true, source));

        Host.Step(40);

        Assert.Equal(index, animator.CurrentIndex);
        Assert.InRange(animator.Progress, index / 19f, (index + 1) / 19f);
    }

    [Theory]
    [InlineData(8, true, -1, 7)]
    [InlineData(8, true, 17, 1)]
    [InlineData(8, false, -1, 0)]
    [InlineData(8, false, 17, 7)]
    [InlineData(0, true, 3, 3)]
    public void A_jump_beyond_the_ends_wraps_only_in_a_loop(int frames, bool loops, int index, int shown)
    {
        // With eight frames, -1 wraps to 7 and 17 to 17 - 16 = 1 in a loop; otherwise they clamp
        // to 0 and 7. An empty book leaves the index as given, so the wrap must not divide by a
        // count of zero.
        var animator = Animator(Book(frames), animator => animator.IsLoop = loops);

        animator.Jump(index);

        Assert.Equal(shown, animator.CurrentIndex);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Deactivating_keeps_the_frame_and_drops_the_time_towards_the_next(bool wasEnabled)
    {
        var animator = Animator(Book(), animator => animator.Enabled = wasEnabled);
        animator.Play();
        // Ten steps show frame 1 and leave four steps towards frame 2, even if the animator was
        // disabled when Play was called.
        Host.Step(10);

        animator.Object.SetActive(false);
        Host.Step(30);
        animator.Object.SetActive(true);
        animator.Enabled = true;

        // Had the four steps survived the deactivation, frame 2 would come after two steps instead
        // of a full six.
        Assert.Equal(6, Host.StepUntil(() => animator.CurrentIndex == 2));
        Assert.Equal("play 1 2", Heard);
    }

    [Fact]
    public void Losing_the_animation_stops_the_animator()
    {
        var animator = Animator(Book(), animator => animator.m_AutoPlay = true);

        animator.Get<MeshAnimationSource>()?.Animation = null;
        Host.Step();

        Assert.Equal(("play stop", -1f, 0f, 0), (Heard, animator.Duration, animator.Progress, animator.Transform.ChildCount));
    }

    [Fact]
    public void A_frame_sounds_once_when_it_is_played_and_not_when_it_is_jumped_to()
    {
        var animator = Animator(Book(3, rate: 150));
        animator.Object.Add<MeshAnimatorAudioObserver>();
        SoundClip[] clips = [TestSounds.Level(9), TestSounds.Level(9), TestSounds.Level(9)];
        for (var i = 0; i < clips.Length; i++) animator.Animation?.GetFrame(i)?.AudioClips = [null, clips[i]];

        // The play doesn't loop, so starting at the last frame begins again at 0, and one step of
        // 2.5 frames goes on through 1 and 2. If the jump to 2 sounded as well, the last clip
        // would turn up twice.
        animator.Play(2);
        Host.Step();

        var sources = World.PersistentScene.Root.Object.GetAllInChildren<SoundSource>()
            .Concat(animator.Object.GetAllInChildren<SoundSource>());
        Assert.Equal(clips, sources.Where(source => source.IsPlaying).Select(source => source.Clip));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_playing_animator_allocates_nothing(bool isOnCanvas)
    {
        var item = isOnCanvas ? TestCanvas.Overlay().Child<CanvasRect>().Object : null;
        var animator = Animator(Book(layers: 2, rate: 24), animator => (animator.m_AutoPlay, animator.IsLoop) = (true, true), item);
        var jumps = 0;
        ObserverOf(animator).JumpDelegate = _ => jumps++;
        animator.Object.Add<MeshAnimatorAudioObserver>();
        // These steps run through the ten frames twice, so that what is set up on first use is
        // done before allocations are measured.
        Host.Step(61);

        Assert.Equal(0, AllocatedBy(() => Host.Step(60)));
        // 121 steps at 24 / 60 frames each make 48.4 frames. The count proves that the animator
        // was really running while it allocated nothing.
        Assert.Equal(48, jumps);
    }
}
