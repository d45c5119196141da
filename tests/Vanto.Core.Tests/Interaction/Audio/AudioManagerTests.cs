/*
 * Tests AudioManager and the AudioPlayer objects it lends out, by stepping the host frame by
 * frame. Playing a clip takes a player from the pool or makes one; when the sound ends, the player
 * reports completion and goes back under AudioPlayerPool, unless DontPool is set or the manager
 * has quit. Fades run on the manager's volume or on that of one player, and advance with the same
 * frames.
 */
using VantoAudio;
using static Tests.TestSounds;

namespace Tests.Sounds;

public sealed class AudioManagerTests : GameTest
{
    private readonly AudioManager m_Manager = Assert.IsType<AudioManager>(AudioManager.Instance);

    [Fact]
    public void A_finished_player_is_reused_with_nothing_left_of_its_last_user()
    {
        var completions = 0;
        var first = Play(Level(4), new SceneObject("Toy").Transform);
        (first.Volume, first.Source.Pitch, first.Source.Pan) = (0.1f, 2f, 1f);
        first.PlaybackCompleteDelegate = _ => completions++;
        Host.Step(3);
        Assert.Equal((1, m_Manager.AudioPlayerPool), (completions, first.Transform.Parent));
        // Set while the player already lies in the pool: the next use has to clear it, or the
        // player would not return there at the end.
        first.DontPool = true;

        using var heard = new SoundRecorder();
        var second = Play(Level(4));
        Host.Step(5);

        Assert.Same(first, second);
        // Each leftover would show in this count: the old volume would change the level, the
        // doubled pitch would halve the length, and the pan would empty the left channel.
        Assert.Equal(4 * PerFrame, heard.Left.Count(0.5f));
        Assert.Equal((1, m_Manager.AudioPlayerPool), (completions, second.Transform.Parent));
    }

    [Theory]
    [InlineData("player stopped", false)]
    [InlineData("source stopped", true)]
    [InlineData("source stopped, then player", true)]
    [InlineData("source stopped in a pause", false)]
    [InlineData("asleep at the end of a pause", true)]
    public void Only_a_source_that_falls_silent_behind_the_players_back_completes_it(string what, bool completes)
    {
        var completed = false;
        var player = Play(Level(4));
        (player.Source.Loop, player.PlaybackCompleteDelegate) = (true, _ => completed = true);
        // The clip lasts four frames but loops, so it is still sounding after ten and cannot
        // complete by itself.
        Host.Step(10);

        // The wording of the case selects the steps, and several may match: "source stopped, then
        // player" stops both, in that order. In the first pause case the host is never restored,
        // so the silence is not taken for an end.
        if (what.EndsWith("pause")) Host.Minimise();
        if (what.StartsWith("source")) player.Source.Stop();
        if (what.Contains("player")) player.Stop();
        if (what.StartsWith("asleep"))
        {
            player.Object.SetActive(false);
            Host.Restore();
            player.Object.SetActive(true);
        }

        Host.Step(2);

        Assert.Equal((completes, completes), (completed, player.Transform.Parent == m_Manager.AudioPlayerPool));
    }

    /// <summary>
    /// Half a second at 32 frames a second takes 16 frames. A rate of 0 counts like 60, and a
    /// duration of zero or less still takes one frame, so the completion never runs inside the
    /// call.
    /// </summary>
    [Theory]
    [InlineData(60, 0.5f, 30)]
    [InlineData(-1, 1f, 61)]
    [InlineData(0, 0.5f, 30)]
    [InlineData(32, 0.5f, 16)]
    [InlineData(60, 0f, 1)]
    [InlineData(60, -1f, 1)]
    public void A_fade_is_counted_in_frames_at_the_target_rate(int frameRate, float duration, int frames)
    {
        var completions = new List<AudioPlayer?>();
        (FrameClock.TargetFrameRate, m_Manager.Volume) = (frameRate, 0.8f);

        // A negative start means the present volume, which is why it still reads 0.8 straight
        // after the call.
        m_Manager.FadeVolume(-1f, 0f, duration, completions.Add);

        Assert.Equal(0.8f, m_Manager.Volume);
        Assert.Equal(frames, Host.StepUntil(() => completions.Count > 0));
        Assert.Equal(0f, m_Manager.Volume, 1e-6f);
        Assert.Null(Assert.Single(completions));
    }

    [Fact]
    public void A_fade_eases_and_is_dropped_with_its_completion_by_the_next_fade_or_start()
    {
        var completions = new List<string>();
        var player = Play(Level(200));

        player.FadeVolume(1f, 0f, 1f, _ => completions.Add("first"));
        Host.Step(15);
        player.FadeVolume(float.NaN, 0.5f, 0.1f, faded => completions.Add(faded == player ? "second" : "stranger"));
        // After a quarter of the time the eased fade has gone 2 × 0.25² = 0.125 of the way; a
        // linear one would be at 0.75. NaN as a start leaves the volume where it was.
        Assert.Equal(0.875f, player.Volume, 1e-5f);
        Host.Step(60);
        player.FadeVolume(-1f, 0f, 0.1f, _ => completions.Add("third"));
        player.Play();
        Host.Step(20);

        Assert.Equal(["second"], completions);
        Assert.Equal(0.5f, player.Volume, 1e-6f);
    }

    [Fact]
    public void A_source_taken_out_of_its_scene_outlives_its_toy_but_not_the_scene()
    {
        var scene = new SceneObject("Scene");
        var toy = new SceneObject("Toy", scene.Transform);
        var source = new SceneObject("Hum", toy.Transform).Add<SoundSource>();
        (source.Clip, source.Loop) = (Level(2), true);
        // The first call moves the source out of its scene. The second finds it already under the
        // manager and must not lose the tie to that scene.
        m_Manager.Play(source, m_Manager.Transform);
        var player = m_Manager.Play(source, m_Manager.Transform);

        toy.Destroy();
        Host.Step(5);
        Assert.True(player is { IsPlaying: true, DontPool: true });
        scene.Destroy();
        Host.Step(2);

        Assert.False(player.IsPlaying);
        Assert.False(source.IsAlive());
    }

    [Fact]
    public void After_quitting_there_is_no_manager_and_finished_players_destroy_themselves()
    {
        var player = Play(Level(2));

        AudioManager.State = AudioManagerState.Quit;
        Host.Step(3);

        Assert.Null(AudioManager.Instance);
        Assert.False(player.IsAlive());
    }

    [Fact]
    public void Nothing_is_played_or_moved_without_a_clip()
    {
        var source = new SceneObject("Empty").Add<SoundSource>();

        Assert.Null(m_Manager.Play((SoundClip?)null));
        Assert.Null(m_Manager.Play(source, null));
        Assert.Null(source.Transform.Parent);
    }

    [Fact]
    public void Pooled_sounds_and_a_running_fade_allocate_nothing()
    {
        var clip = Level(3);
        m_Manager.FadeIn(10f);
        void Patter()
        {
            for (var frame = 0; frame < 30; frame++, Host.Step()) m_Manager.Play(clip);
        }

        // The first run fills the pool, so that the second one measures reuse alone. The fade of
        // ten seconds outlasts both.
        Patter();

        Assert.Equal(0, AllocatedBy(Patter));
    }

    private AudioPlayer Play(SoundClip clip, Transform? parent = null) => Assert.IsType<AudioPlayer>(m_Manager.Play(clip, parent));
}
