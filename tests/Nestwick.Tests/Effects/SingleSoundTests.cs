/*
 * Checks two small sound components on bare scene objects: a one-shot that plays when it is
 * enabled, and a controller that sets the low-pass filter of a child object.
 */
using Nestwick.Audio;
using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace Tests.Effects;

public sealed class SingleSoundTests : GameTest
{
    [Fact]
    public void A_sound_on_enabling_skips_the_first_time_and_is_quieter_far_from_the_view()
    {
        AudioOnEnable.IsEnabled = true;
        var source = new SceneObject("ping").Author<SoundSource>(it => it.Clip = TestSounds.Level(30));
        var body = new SceneObject("bell") { Transform = { XY = new(8f, 0f) } }.Add<Moveable>();
        var sound = body.Object.Author<OneShotAudio>(it =>
        {
            (it.m_Audio, it.m_Moveable) = (source.Object, body);
            (it.m_PlayOnEnable, it.m_Volume) = (true, 0.5f);
        });
        // Authoring has enabled the component once already, and that first time must stay silent.
        // The switch off and on below is the second.
        Assert.False(source.IsPlaying);

        sound.Enabled = false;
        sound.Enabled = true;

        Assert.True(source.IsPlaying);
        Assert.Equal(0.05f, source.Volume, 1e-5f);
    }

    /// <summary>
    /// The ends are 300 and 22000 hertz, and 0.5 gives their mean, 11150. Amounts outside the
    /// range, here -1 and 2, stop at the ends.
    /// </summary>
    [Theory]
    [InlineData(-1f, 300f)]
    [InlineData(0.5f, 11150f)]
    [InlineData(2f, 22000f)]
    public void Muffling_moves_the_filter_between_dull_and_clear(float amount, float hertz)
    {
        var radio = new SceneObject("radio").Add<MuffledSoundController>();
        var filter = new SceneObject("speaker", radio.Transform).Add<LowPassFilter>();

        radio.UpdateMuffledSound(amount);

        Assert.Equal(hertz, filter.Cutoff);
    }
}
