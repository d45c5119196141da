/*
 * Checks the life of a sound source: how long a clip plays, what stop, pause, sleep and cloning do
 * to it, and what reaches the ear. Level(n) gives a constant sound of 0.5 that lasts n frames at
 * pitch 1, so lengths can be counted in steps and volumes read straight from the samples. Changes
 * made after Play but before the next Host.Step belong to the frame of the start and must hold
 * from the first sample. IsPlaying and the recorder are checked separately, since a source can
 * play unheard or be heard after its stop.
 */
using static Tests.TestSounds;

namespace Tests.Sounds;

public sealed class SoundSourceTests : SoundTest
{
    [Theory]
    [InlineData(1f, true, 12)]
    [InlineData(1f, false, 12)]
    [InlineData(2f, false, 6)]
    [InlineData(0.5f, true, 24)]
    public void A_clip_runs_out_with_the_frames_whether_or_not_anybody_listens(float pitch, bool isRecorded, int frames)
    {
        // Without the recorder nothing takes the samples, and the clip has to end on time all the
        // same.
        if (!isRecorded) Heard.Dispose();
        // Sound keeps its own time: with the game's clock at a standstill, 12 frames still take 12
        // / pitch steps, such as 6 at pitch 2.
        FrameClock.TimeScale = 0f;
        var source = Playing(Level(12));
        source.Pitch = pitch;

        Assert.Equal(frames, Host.StepUntil(() => !source.IsPlaying));
        Assert.Equal(isRecorded ? frames * PerFrame : 0, Heard.Left.Length);
    }

    [Fact]
    public void A_loop_that_is_started_in_a_tree_whose_waking_is_then_called_off_stays_silent()
    {
        var top = SceneObject.Asleep("top");
        top.Add<ShyController>();
        // It loops because a clip of one frame would be over after the 3 steps anyway, and the
        // test would pass for the wrong reason.
        var source = new SceneObject("music", top.Transform).Author<SoundSource>(music => (music.Clip, music.Loop) = (Level(1), true));

        World.Add("Scenes/Preloaded", top);
        Host.Step(3);

        Assert.Equal((false, 0f), (source.IsPlaying, Heard.Peak));
    }

    [Fact]
    public void What_is_written_in_the_frame_of_the_start_holds_from_the_first_sample()
    {
        var source = Playing(Level(1));
        (source.Volume, source.Pan, source.Loop, SoundListener.Volume) = (0.5f, 0.75f, true, 0.5f);

        Host.Step(3);

        Assert.All(Heard.Right.ToArray(), sample => Assert.Equal(0.125f, sample, 1e-6f));
        Assert.All(Heard.Left.ToArray(), sample => Assert.Equal(0.125f / 4, sample, 1e-6f));
        Assert.True(source.IsPlaying);
    }

    /// <summary>
    /// The second value tells silence from an end: a muted source, one with NaN as its volume, and
    /// one without a listener run on unheard, while the other cases end the playing.
    /// </summary>
    [Theory]
    [InlineData("stopped", false)]
    [InlineData("muted", true)]
    [InlineData("not a number", true)]
    [InlineData("deactivated and woken", false)]
    [InlineData("started while asleep", false)]
    [InlineData("given another clip", false)]
    [InlineData("destroyed", false)]
    [InlineData("without an ear", true)]
    public void Nothing_is_heard_of_a_source_that_is_silenced_in_the_frame_of_its_start(string how, bool isPlaying)
    {
        var source = Playing(Level(10));

        if (how == "stopped") source.Stop();
        if (how == "muted") source.Volume = 0f;
        if (how == "not a number") source.Volume = float.NaN;
        if (how is "deactivated and woken" or "started while asleep") source.Object.SetActive(false);
        // The object is inactive here, so this start is lost and is not made up for on waking.
        if (how == "started while asleep") source.Play();
        if (how == "given another clip") source.Clip = Level(5);
        if (how == "destroyed") source.Object.Destroy();
        if (how == "without an ear") Listener.Enabled = false;
        // Wakes the cases that were put to sleep, to show that waking does not bring the sound
        // back.
        source.Object.SetActive(true);
        Host.Step(2);

        Assert.Equal((0f, isPlaying), (Heard.Peak, source.IsPlaying));
    }

    /// <summary>
    /// Of 10 frames 4 are played before the break, so a pause leaves 6, even across a sleep. Play
    /// without a pause starts again at 10, also on a source that is still running. A position of 8
    /// / 60 s, written after a stop, is kept by Play and leaves 2.
    /// </summary>
    [Theory]
    [InlineData("play", 10)]
    [InlineData("stop", 10)]
    [InlineData("pause", 6)]
    [InlineData("pause and sleep", 6)]
    [InlineData("seek", 2)]
    public void Playing_goes_on_after_a_pause_and_otherwise_starts_over(string between, int framesLeft)
    {
        var source = Playing(Level(10));
        Host.Step(4);

        if (between is "stop" or "seek") source.Stop();
        if (between is "pause" or "pause and sleep") source.Pause();
        if (between == "pause and sleep") source.Object.SetActive(false);
        if (between == "seek") source.PlaybackTime = 8 / 60f;
        // Idle frames, which must not use up any of a paused clip.
        Host.Step(3);
        source.Object.SetActive(true);
        source.Play();

        Assert.Equal(framesLeft, Host.StepUntil(() => !source.IsPlaying));
    }

    [Theory]
    [InlineData(true, 12)]
    [InlineData(false, 1)]
    public void A_loop_that_is_stopped_dies_away_and_any_other_sound_breaks_off(bool loop, int frames)
    {
        // The clip is far longer than the test, so the sound cannot end by running out.
        var source = Playing(Level(60), loop);
        Host.Step(3);

        source.Stop();
        // The source counts as stopped at once, though a loop still fades for 12 frames, or 0.2 s.
        Assert.False(source.IsPlaying);
        Heard.Clear();
        Host.Step(30);

        // Counts the samples that can be heard and rounds up to whole frames, so a short tail
        // counts as one.
        Assert.Equal(frames, (int)MathF.Ceiling(Heard.Left.ToArray().Count(sample => sample > 0f) / (float)PerFrame));
    }

    [Fact]
    public void While_the_app_is_paused_sounds_are_silent_and_keep_their_place()
    {
        var source = Playing(Level(10));
        Host.Step(4);

        Host.Minimise();
        // These 62 frames would use up the clip several times over if it ran on.
        SettleAndListen(60);
        Assert.Equal((0f, true), (Heard.Peak, source.IsPlaying));
        Host.Restore();

        Assert.Equal(6, Host.StepUntil(() => !source.IsPlaying));
        Assert.Equal(0.5f, Heard.Peak, 1e-4f);
    }

    [Fact]
    public void A_clone_has_the_settings_but_plays_only_if_it_starts_by_itself()
    {
        var source = Playing(Level(10));
        source.Volume = 0.25f;
        Host.Step();

        // PlayOnEnable is still off here, so the clone stays quiet although its source is playing.
        var quiet = source.Clone();
        source.PlayOnEnable = true;
        var eager = source.Clone();
        SettleAndListen(1);

        Assert.Equal((false, true), (quiet.IsPlaying, eager.IsPlaying));
        // The source and the eager clone give 0.5 * 0.25 = 0.125 each; a third voice would make it
        // 0.375.
        Assert.Equal(0.25f, Heard.Peak, 1e-4f);
    }

    [Theory]
    [InlineData(0, 1, 24000)]
    [InlineData(100, 0, 24000)]
    [InlineData(100, 7, 24000)]
    [InlineData(100, 1, -1)]
    [InlineData(1, 2, 24000)]
    public void A_clip_with_damaged_data_ends_at_once_even_as_a_loop(int samples, int channels, int sampleRate)
    {
        // The fields are set directly to make clips with no samples, an impossible channel count
        // or rate, or one sample for two channels, which is not even one full frame. Looping over
        // such data must not go on for ever.
        var source = Playing(new() { m_Samples = new short[samples], m_Channels = channels, m_SampleRate = sampleRate }, loop: true);

        Assert.Equal(1, Host.StepUntil(() => !source.IsPlaying));
    }

    [Fact]
    public void Starting_changing_and_ending_sounds_allocates_nothing_once_warm()
    {
        // The lengths run from 1 to 4 frames, so in most frames some sources end and others start.
        var sources = Enumerable.Range(1, 70).Select(i => Playing(Level(1 + i % 4))).ToArray();
        var block = new Vector2[Mixer.BlockLength];
        // The recorder would store samples and so allocate; Mix is called by hand with one reused
        // block instead.
        Heard.Dispose();
        void Play()
        {
            for (var frame = 0; frame < 20; frame++, Host.Step(), SoundSystem.Mix(block))
            {
                foreach (var source in sources)
                {
                    if (!source.IsPlaying) source.Play();
                    source.Volume = frame / 20f;
                }
            }
        }

        // The first run warms everything up, and the second is measured.
        Play();

        Assert.Equal(0, AllocatedBy(Play));
    }

    /// <summary>
    /// Starts the sound below it while the tree is waking and then deactivates its own object,
    /// which calls the waking off.
    /// </summary>
    private sealed class ShyController : Component
    {
        protected override void OnCreated()
        {
            this.GetInChildren<SoundSource>()?.Play();
            Object.SetActive(false);
        }
    }
}
