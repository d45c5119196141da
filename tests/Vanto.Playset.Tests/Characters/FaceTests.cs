/*
 * Checks what a face shows and what it makes audible. The constructor builds a puppet and sets the
 * master volume to 1, so that volumes can be compared with those given to the clips. Tests then
 * join face or audio behaviours to the idle state, activate them by hand and step the host.
 * Playing searches the whole world for sounding sources, which lets a test see a sound that should
 * have stopped as well as the one it started.
 */
using VantoAudio;
using VantoPlayset.Audio;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Tests.Characters;

public sealed class FaceTests : ToyBoxTest
{
    /// <summary>
    /// At 24000 samples a second the word lasts 0.1 seconds and the tune 10, so half a second of
    /// frames ends the first but not the second.
    /// </summary>
    private static readonly SoundClip s_Word = new(new short[2400], 1, 24000), s_Tune = new(new short[240000], 1, 24000);

    private readonly Puppet m_Puppet;

    public FaceTests()
    {
        Box.Root.GetOrAdd<MusicManager>().MasterVolume = 1f;
        m_Puppet = new(Box.Fixtures);
        Host.Step(2);
    }

    private static List<SoundSource> Playing => World.Top.GetAllInChildren<SoundSource>().FindAll(source => source.IsPlaying);

    /// <summary>
    /// The white has half-size (1, 0.5) and the pupil 0.25, which leaves 0.75 sideways and 0.25 up
    /// or down. With the head turned by 90 degrees, up in the world is the head's own x axis, hence
    /// (0.75, 0) in the last case.
    /// </summary>
    [Theory]
    [InlineData(1f, 0f, 0f, 0.75f, 0f)]
    [InlineData(0f, -1f, 0f, 0f, -0.25f)]
    [InlineData(0f, 1f, 90f, 0.75f, 0f)]
    public void A_pupil_eases_to_the_edge_of_its_white_in_the_frame_of_the_head(float x, float y, float tilt, float endX, float endY)
    {
        m_Puppet.Face.Transform.LocalAngle = tilt;

        m_Puppet.Eye.ApplyLookVector(new(x, y));
        m_Puppet.Eye.ApplyLookVector(new(x, y));

        // Two calls that each cover 0.3 of the remaining way reach 0.3 + 0.7 * 0.3 = 0.51 of it.
        Assert.Equal(0f, Vector2.Distance(0.51f * new Vector2(endX, endY), m_Puppet.Eye.Pupil!.LocalPosition), 1e-4f);
    }

    [Fact]
    public void An_expression_comes_through_the_transition_and_speaks_once()
    {
        var (old, next) = (Puppet.Expression("old"), Puppet.Expression("next", s_Tune));
        m_Puppet.Face.ApplyExpression(old);
        Puppet.Join<FaceBehaviour>(m_Puppet.Idle, it => (it.Face, it.m_Expressions) = (m_Puppet.Face, [next])).Activate();

        // At 60 frames a second this is 0.47 seconds, and the next check comes at 0.97, just short
        // of the one-second transition.
        Host.Step(28);
        Assert.Same(old, m_Puppet.Face.Expression);
        Host.Step(30);
        Assert.Equal("between", m_Puppet.Face.Expression!.Name);
        // The time runs from the request for the new expression, not from the moment the
        // transition face appears.
        Assert.InRange(m_Puppet.Face.TimeSinceExpressionChange, 0.9f, 1f);
        Host.Step(30);

        Assert.Same(next.GetMesh(FacePartKey.Pupil), m_Puppet.Eye.Pupil!.Mesh);
        Assert.Equal(0.4f, Assert.Single(Playing).Volume);
        m_Puppet.Face.ApplyExpression(null);
        Assert.StartsWith("Attempt to apply a null FaceExpression", Assert.Single(TakeWarnings()));
    }

    [Theory]
    [InlineData(FaceBehaviour.FaceExpressionMode.Cycle)]
    [InlineData(FaceBehaviour.FaceExpressionMode.Random)]
    public void A_list_gives_all_its_expressions_and_none_twice_running(FaceBehaviour.FaceExpressionMode mode)
    {
        var behaviour = Puppet.Join<FaceBehaviour>(m_Puppet.Idle, it => (it.Face, it.m_ExpressionMode) = (m_Puppet.Face, mode));
        behaviour.m_Expressions = [Puppet.Expression("a"), Puppet.Expression("b"), Puppet.Expression("c")];

        var picks = string.Concat(Enumerable.Range(0, 30).Select(_ =>
        {
            // Deactivating first makes each round a fresh activation, which is what moves on to
            // another expression.
            behaviour.Deactivate();
            behaviour.Activate();
            return behaviour.Expression!.Name;
        }));

        Assert.Equal(3, picks.Distinct().Count());
        // The pattern matches a letter followed by itself, that is, an expression picked twice
        // running.
        Assert.DoesNotMatch(@"(.)\1", picks);
        // Works in both directions: Cycle must begin with this run and Random must not.
        Assert.Equal(mode == FaceBehaviour.FaceExpressionMode.Cycle, picks.StartsWith("abcabcabcabc", StringComparison.Ordinal));
    }

    [Fact]
    public void A_voiceover_that_was_never_saved_is_loaded_at_full_volume()
    {
        // The first voiceover lacks the serialized flag, so copying gives it volume 1; the second
        // has the flag and keeps its 0.4.
        var expression = new FaceExpression { Voiceovers = [new(), new() { Volume = 0.4f, m_HasEverBeenSerialized = true }] };

        Assert.Equal([1f, 0.4f], expression.Copy().Voiceovers!.Select(voiceover => voiceover.Volume));
    }

    [Fact]
    public void A_voice_that_has_ended_can_be_played_again_and_cuts_off_no_other_sound()
    {
        var face = Puppet.Join<FaceBehaviour>(m_Puppet.Idle, it => it.Expression = Puppet.Expression("talking", s_Word));
        var voice = face.Object.Author<FaceAudioBehaviour>();
        voice.Activate();
        Host.Step(30);
        // Started between the two uses of the voice, so the second Activate and the Deactivate
        // after it must both leave this source alone.
        var other = AudioManager.Instance!.Play(s_Tune)!;

        voice.Activate();
        // Sorting by length puts the word before the tune whatever order the sources are found in.
        Assert.Equal([s_Word, s_Tune], Playing.Select(source => source.Clip).OrderBy(clip => clip!.Length));

        voice.Deactivate();
        Assert.Same(other.Source, Assert.Single(Playing));
        Assert.Empty(MusicManager.Instance!.AudioProximityPoints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_sound_of_an_object_can_be_used_more_than_once(bool isBare)
    {
        var sound = MakeSound.Either(isBare, Box.Fixtures, loop: true);
        var behaviour = Puppet.Join<ProximityAudioBehaviour>(m_Puppet.Idle, it => (it.AudioSceneObject, it.AudioClip) = (sound, s_Tune));

        // The second round shows that Deactivate leaves the object's sound fit to be started
        // again.
        for (var use = 0; use < 2; use++)
        {
            behaviour.Activate();
            Host.Step(20);
            Assert.True(sound.Level() > 0.5f && Playing.Count == 1, $"Use {use} is not heard alone.");
            behaviour.Deactivate();
            Assert.Empty(Playing);
        }
    }

    [Fact]
    public void A_loop_that_begins_while_music_is_off_is_silent_until_it_is_mixed()
    {
        MusicManager.IsEnabled = false;
        var snore = Puppet.Join<ProximityAudioBehaviour>(m_Puppet.Idle, it => (it.AudioClip, it.Volume) = (s_Tune, 0.5f));

        snore.Activate();
        // Read before a frame has run; the volume of 0.5 is reached only through the stepping
        // below.
        Assert.Equal(0f, snore.AudioPlayer!.Volume);

        Host.Step(30);
        Assert.Equal(0.5f, snore.AudioPlayer.Volume, 0.01f);
    }
}
