/*
 * Tests AudioSet, which plays its child elements by name through the AudioManager. The set is made
 * asleep so that a test can add and adjust elements first; Wake then puts it into the world. An
 * AudioSetElement keeps its own list of players up to MaxChannels and may take its source from a
 * template, while an AudioSetElementCollection decides between several elements on one object. The
 * frame lookup of AudioAnimation is tested here too.
 */
using VantoAudio;
using static Tests.TestSounds;
using static VantoAudio.AudioSetElementCollection;

namespace Tests.Sounds;

public sealed class AudioSetTests : GameTest
{
    private readonly AudioSet m_Set = SceneObject.Asleep("Sounds").Add<AudioSet>();

    /// <summary>
    /// One more sound is played than there are channels, each still sounding. With two channels the
    /// players are p0, p1, p0, and the list ends as p1, p0. A maximum of 0 acts as one channel,
    /// though the warning quotes the 0.
    /// </summary>
    [Theory]
    [InlineData(2, 2)]
    [InlineData(0, 1)]
    public void Beyond_its_channels_an_element_cuts_off_its_oldest_sound_with_a_warning(int maxChannels, int channels)
    {
        var element = AddElement("Knock", element => element.MaxChannels = maxChannels);
        var played = new List<AudioPlayer>();
        element.DidPlay += played.Add;
        Wake();

        for (var i = 0; i <= channels; i++, Host.Step()) m_Set.Play("Knock");

        Assert.Same(played[0], played[^1]);
        Assert.Equal(played[1..], element.AudioPlayers);
        Assert.Equal(
            [$"Exceeding MaxChannels for AudioSetElement: {element}. Max Channels: {maxChannels}. AudioPlayers: {channels + 1}"],
            TakeWarnings());
    }

    [Fact]
    public void An_element_reuses_its_finished_player_but_not_one_that_was_destroyed_or_pooled()
    {
        // Three channels leave room for another player, so getting the first one back is reuse and
        // not the limit at work.
        var element = AddElement("Knock", element => element.MaxChannels = 3);
        Wake();
        var first = element.Play();
        Host.Step(20);

        Assert.Same(first, element.Play());
        first?.Object.DestroyNow();
        var second = element.Play();
        AudioManager.Instance?.PoolAudioPlayer(second);
        var third = element.Play();

        Assert.Same(third, Assert.Single(element.AudioPlayers));
        Assert.NotSame(second, third);
        Assert.True(element.IsPlaying);
        Assert.Empty(TakeWarnings());
    }

    /// <summary>
    /// Clip, loop and volume are lent when the type is AudioSource and the flags are set. The
    /// filter on the template is copied in every case, even for a plain clip, and the template
    /// itself stays silent.
    /// </summary>
    [Theory]
    [InlineData(AudioSetElementType.AudioSource, true, true)]
    [InlineData(AudioSetElementType.AudioSource, false, false)]
    [InlineData(AudioSetElementType.AudioClip, true, false)]
    public void A_template_is_copied_whole_and_lends_its_values_only_when_asked(AudioSetElementType type, bool use, bool lends)
    {
        var template = new SceneObject("Muffled", m_Set.Transform).Add<SoundSource>();
        (template.Clip, template.Loop, template.Volume) = (Level(1), true, 0.3f);
        template.Object.Add<LowPassFilter>();
        var element = AddElement("Nap");
        (element.Type, element.AudioSource) = (type, template);
        element.UseSourceClip = element.UseSourceLoop = element.UseSourceVolume = use;
        Wake();

        var source = Assert.IsType<SoundSource>(m_Set.Play("Nap")?.Source);

        Assert.Equal(lends ? (template.Clip, true, 0.3f) : (element.AudioClip, false, 1f), (source.Clip, source.Loop, source.Volume));
        Assert.NotNull(source.Get<LowPassFilter>());
        Assert.Equal((true, false), (source.IsPlaying, template.IsPlaying));

        element.Stop();
        element.FadeIn(0f);
        Host.Step(2);
        Assert.Equal(element.Volume, source.Volume);
    }

    [Fact]
    public void A_sound_fades_in_from_silence_and_stops_when_it_has_faded_out()
    {
        // It has to loop, as the clip of ten frames would end before the fades do.
        AddElement("Rain", element => (element.Loop, element.Volume) = (true, 0.5f));
        Wake();
        using var heard = new SoundRecorder();

        m_Set.FadeIn("Rain", 0.5f);
        Host.Step(40);
        m_Set.FadeOut("Rain", 0.5f);

        Assert.Equal(30, Host.StepUntil(() => !m_Set.IsPlaying("Rain")));
        Assert.Equal(0f, heard.Left[0], 1e-3f);
        // The peak is the clip's level of 0.5 times the element's volume of 0.5.
        Assert.Equal(0.25f, heard.Peak, 1e-4f);
        Assert.Equal(0f, heard.Left[^1], 1e-3f);
    }

    [Fact]
    public void Names_are_those_of_the_active_objects_at_first_use_and_the_first_of_a_name_wins()
    {
        var first = AddElement("Pop");
        AddElement("Pop");
        var hidden = AddElement("Hidden").Object;
        hidden.SetActive(false);
        Wake();

        // This first use fixes the names, so waking the hidden object afterwards no longer adds
        // it.
        m_Set.Play("Pop");
        hidden.SetActive(true);

        Assert.True(first.IsPlaying);
        Assert.Null(m_Set.Play("Hidden"));
        Assert.False(m_Set.IsPlaying("Hidden"));
    }

    /// <summary>
    /// The numbers are steps from one pick to the next, modulo 3: going from clip 2 to clip 0 is (0
    /// - 2 + 3) % 3 = 1. Only 1 therefore means taking turns, only 0 means staying with one choice,
    /// and all three mean a new draw at each play.
    /// </summary>
    [Theory]
    [InlineData(null, new[] { 1 })]
    [InlineData(Modes.RandomOnEnable, new[] { 0 })]
    [InlineData(Modes.RandomOnPlay, new[] { 0, 1, 2 })]
    public void Several_elements_on_one_object_are_picked_by_the_mode_and_cycle_without_one(Modes? mode, int[] stepsSeen)
    {
        var steps = new SceneObject("Step", m_Set.Transform);
        // The assignment yields the clip, and ToList runs the query once; enumerating it again
        // would add more elements.
        var clips = Enumerable.Range(0, 3).Select(_ => steps.Author<AudioSetElement>().AudioClip = Level(10)).ToList<SoundClip?>();
        if (mode is { } chosen) steps.Author<AudioSetElementCollection>().Mode = chosen;
        Wake();

        var picks = new List<int>();
        for (var i = 0; i < 30; i++, m_Set.Stop("Step")) picks.Add(clips.IndexOf(m_Set.Play("Step")?.Source.Clip));

        Assert.Equal(stepsSeen, picks.Zip(picks[1..], (last, next) => (next - last + 3) % 3).Distinct().Order());
        // IndexOf gives -1 for a play that returned no player.
        Assert.DoesNotContain(-1, picks);
        Assert.False(m_Set.IsPlaying("Step"));
    }

    [Fact]
    public void An_animation_gives_the_sounds_of_a_frame_in_order_and_none_outside_its_frames()
    {
        static AudioAnimationElement At(int frame, string guid) => new() { FrameIndex = frame, GUID = guid };
        var animation = new AudioAnimation { FrameCount = 4, Elements = [At(2, "a"), At(7, "late"), At(0, "b"), At(2, "c")] };

        Assert.Equal(["a", "c"], animation.ElementsAt(2).Select(element => element.GUID));
        animation.FrameCount = 8;
        Assert.Empty(animation.ElementsAt(7));
        // Not idle: the lookup built at the first query outlives the change of FrameCount, and
        // assigning Elements makes it be built anew.
        animation.Elements = animation.Elements;
        Assert.Single(animation.ElementsAt(7));
    }

    private AudioSetElement AddElement(string name, Action<AudioSetElement>? setUp = null)
    {
        var element = new SceneObject(name, m_Set.Transform).Author(setUp);
        // Set after setUp has run, so a clip chosen there would be overwritten.
        element.AudioClip = Level(10);
        return element;
    }

    private void Wake() => World.Add("Scene", m_Set.Object);
}
