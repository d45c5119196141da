/*
 * Plays looped music from a radio and checks its volume and pitch as the radio moves, sleeps or is
 * destroyed, and as the manager fades. Music puts the component under test on the radio, and the
 * manager then drives the player over the following frames, which is why the tests step the host
 * before they listen. Level reads what is really playing, while AudioPlayer shows the player that
 * the component holds. The last tests let a grab raise and lower the volume of such a loop.
 */
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoTouch;

namespace Tests;

public sealed class MusicTests : GameTest
{
    private readonly MusicManager m_Manager =
        Make.Place("music").Author<MusicManager>(m => (m.m_StartFadeDuration, m.MasterVolume) = (1f, 1f));
    private readonly Moveable m_Radio = Make.Body("radio", Make.Place("scene").Transform);

    /// <summary>
    /// The switch is static and outlives a test, so it is turned on again before each one.
    /// </summary>
    public MusicTests() => MusicManager.IsEnabled = true;

    /// <summary>
    /// The component is disabled before the switch goes on, as the tuple is assigned from left to
    /// right. The level of 1 is the component's own volume, which replaces the 0.8 of the sound.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_waits_for_its_switch_and_never_starts_if_it_is_disabled_first(bool staysOn)
    {
        MusicManager.IsEnabled = false;
        var audio = MakeSound.InSet(loop: true);
        var music = Music(audio);
        Host.Step(5);
        Assert.Null(music.AudioPlayer);

        (music.Enabled, MusicManager.IsEnabled) = (staysOn, true);
        Host.Step(30);

        Assert.Equal(staysOn ? 1f : 0f, audio.Level(), 1e-3f);
    }

    /// <summary>
    /// Volume falls in a line over a distance of 10, so 2.5 away leaves 0.75 and 5 away leaves 0.5.
    /// With the asymmetric curve x = 5 stays at full volume, while x = -5 still gives 0.5.
    /// </summary>
    [Theory]
    [InlineData(false, 2.5f, 0.4f, 0.75f, 1f)]
    [InlineData(false, -5f, 1f, 0.5f, 1.75f)]
    [InlineData(true, 5f, 2f, 1f, 2.5f)]
    [InlineData(true, -5f, 0f, 0.5f, 1f)]
    public void Volume_follows_the_place_and_pitch_the_speed(bool asymmetric, float x, float speed, float volume, float pitch)
    {
        var music = Music(MakeSound.Bare(loop: true), m => m.m_AsymmetricCurve = asymmetric);
        (m_Radio.Position, m_Radio.Velocity) = (new(x, 0f), new(0f, speed));

        Host.Step(30);

        Assert.Equal(volume, music.AudioPlayer?.Volume ?? 0f, 1e-4f);
        Assert.Equal(pitch, music.AudioPlayer?.Source.Pitch ?? 0f, 1e-4f);
    }

    /// <summary>
    /// The fade in takes one second and starts from silence, so 30 frames bring it about halfway
    /// and 65 past its end. The fade out is over within 33 frames.
    /// </summary>
    [Fact]
    public void The_master_volume_caps_the_music_and_its_fades_end_on_their_marks()
    {
        var audio = MakeSound.InSet(loop: true);
        Music(audio);

        m_Manager.FadeIn();
        Host.Step(30);
        Assert.Equal(0.5f, audio.Level(), 0.03f);
        Host.Step(35);
        Assert.Equal(1f, m_Manager.MasterVolume);

        m_Manager.FadeOut();
        Host.Step(33);
        Assert.Equal(0f, audio.Level());
    }

    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    public void Music_falls_silent_with_its_object_and_comes_back_under_the_managers_hand(bool bare, bool mute, bool pause)
    {
        var audio = MakeSound.Either(bare, m_Radio.Transform, loop: true);
        Music(audio, m => (m.m_MuteOnDisable, m.m_PauseOnDisable) = (mute, pause));
        Host.Step(10);

        m_Radio.Object.SetActive(false);
        Host.Step(10);
        Assert.Equal(0f, audio.Level());

        // Moved while it is asleep: a level of 0.5 afterwards shows that the volume is worked out
        // anew for this place and not just restored to 1.
        m_Radio.Position = new(5f, 0f);
        m_Radio.Object.SetActive(true);
        Host.Step(30);
        Assert.Equal(0.5f, audio.Level(), 1e-4f);
    }

    /// <summary>
    /// The player is kept in a local because its component is destroyed. With the manager gone
    /// first, the component has to stop the loop itself.
    /// </summary>
    [Fact]
    public void A_loop_ends_with_its_component_even_if_the_manager_went_first()
    {
        var audio = MakeSound.Bare(m_Radio.Transform, loop: true);
        var music = Music(audio, m => m.m_MuteOnDisable = true);
        var player = music.AudioPlayer;
        m_Manager.Object.Destroy();
        Host.Step();

        m_Radio.Object.Destroy();
        Host.Step();

        Assert.False(player?.IsPlaying);
    }

    /// <summary>
    /// One player is destroyed and the other is started again outside the manager. Both leave the
    /// list, and the second plays on at its own 0.8.
    /// </summary>
    [Fact]
    public void The_manager_lets_go_of_players_that_are_destroyed_or_play_for_somebody_else()
    {
        var (gone, taken) = (MakeSound.Bare(), MakeSound.Bare());
        m_Manager.PlayMusic(gone, new AudioProximityPoint());
        m_Manager.PlayMusic(taken, new AudioProximityPoint());

        gone.Destroy();
        AudioUtil.PlayAudio(taken);
        Host.Step(2);

        Assert.Empty(m_Manager.AudioProximityPoints);
        Assert.Equal(0.8f, taken.Level());
    }

    [Theory]
    [InlineData(false, 1f)]
    [InlineData(true, 0f)]
    public void A_loop_swells_while_a_passenger_is_held_but_not_when_the_grab_takes_it_off(bool isTakenOff, float expected)
    {
        var (seat, piece) = (Make.Socket("seat"), Make.Piece("passenger"));
        var (grabbable, touch) = (piece.Object.GetOrAdd<Grabbable>(), new Touch());
        var loop = Music(MakeSound.InSet(loop: true), m => m.m_Volume = 0f);
        seat.Object.Author<AudioOnGrab>(a =>
            (a.GrabbableSockets, a.m_GrabbedAudioLoop, a.m_FadeInDuration, a.m_FadeOutDuration) = ([seat], loop, 0.1f, 0.2f));
        // Hooked up before the piece is attached, so it runs ahead of handlers that attaching adds
        // to the same event. The passenger is then off the seat before they hear of the grab.
        if (isTakenOff) grabbable.OnGrab += (_, _) => seat.Detach(piece);
        seat.Attach(piece);

        grabbable.Grab(null, touch);
        Host.Step(10);
        Assert.Equal(expected, loop.Volume);

        grabbable.Release(touch);
        Host.Step(15);
        Assert.Equal(0f, loop.Volume);
    }

    /// <summary>
    /// There is neither a release nor a frame between the two switches, so the volume must drop to
    /// 0 at once and not through the fade.
    /// </summary>
    [Fact]
    public void A_loop_whose_toy_is_put_away_in_the_hand_comes_back_silent()
    {
        var (hold, loop) = (m_Radio.Object.Add<Grabbable>(), Music(MakeSound.InSet(loop: true), m => m.m_Volume = 0f));
        m_Radio.Object.Author<AudioOnGrab>(a =>
            (a.Grabbable, a.m_GrabbedAudioLoop, a.m_FadeInDuration, a.m_FadeOutDuration) = (hold, loop, 0.1f, 0.2f));
        hold.Grab(null, new());
        Host.Step(10);
        Assert.Equal(1f, loop.Volume);

        m_Radio.Object.SetActive(false);
        m_Radio.Object.SetActive(true);

        Assert.Equal(0f, loop.Volume);
    }

    /// <summary>
    /// Runs setUp last, so that a test's values win over the defaults, such as a volume of 0 for
    /// loops that a grab swells.
    /// </summary>
    private MusicOnEnable Music(SceneObject audio, Action<MusicOnEnable>? setUp = null) => m_Radio.Object.Author<MusicOnEnable>(music =>
    {
        (music.m_Audio, music.m_Moveable, music.m_Volume) = (audio, m_Radio, 1f);
        (music.m_AudioRolloffDistance, music.m_RolloffCurve) = (10f, KeyCurve.Line(0f, 1f, 1f, 0f));
        setUp?.Invoke(music);
    });
}
