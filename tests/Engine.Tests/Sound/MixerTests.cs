/*
 * Listens to what the mixer puts out and measures it: the strength of single frequencies, the
 * sharpest kink in the wave, and the peak. Sources are started through Playing, Host.Step produces
 * the sound, and Heard holds the samples that the checks read. Where a change or the start could
 * colour the result, SettleAndListen discards the first frames. The tones are chosen so that their
 * sum stays below 1, except where the limiter itself is tested.
 */
using static Tests.TestSounds;

namespace Tests.Sounds;

public sealed class MixerTests : SoundTest
{
    [Fact]
    public void A_hundred_voices_sound_together_each_at_its_own_pitch_and_volume()
    {
        var clip = Tone(1000, 0.008f);
        var sources = Enumerable.Range(0, 100).Select(_ => Playing(clip, loop: true)).ToArray();
        // The pitches put the tones at 500, 520 and so on up to 2480 Hz. Each makes whole cycles
        // in the 6 frames, or 0.1 s, so they can be told apart. The volumes add up to 75.25, which
        // times 0.008 is about 0.6 and leaves the limiter idle.
        foreach (var (i, source) in sources.Index()) (source.Pitch, source.Volume) = (0.5f + i * 0.02f, 1f - i * 0.005f);

        Host.Step(6);

        Assert.All(sources, source => Assert.Equal(source.Volume, Strength(Heard.Left, 1000 * source.Pitch) / 0.008, 0.01));
    }

    [Fact]
    public void A_stereo_clip_keeps_its_sides()
    {
        // Samples alternate left and right: 16384 / 32768 is 0.5, and -8192 / 32768 is -0.25.
        Playing(new([16384, -8192, 16384, -8192], 2, 24000), loop: true);

        SettleAndListen(1);

        Assert.Equal((0.5f, -0.25f), (Heard.Left[7], Heard.Right[7]));
    }

    /// <summary>
    /// Must stay a property: a static field here would be initialised before the dictionary below
    /// and find it null.
    /// </summary>
    public static TheoryData<string> Changes => [.. s_Changes.Keys];

    /// <summary>
    /// Each action gets the source and the frame number from 0 to 13. Most use it to swing between
    /// two extremes in each frame or two, the harshest change for the mixer to smooth.
    /// </summary>
    private static readonly Dictionary<string, Action<SoundSource, int>> s_Changes = new()
    {
        ["none, round the loop"] = (_, _) => { },
        ["volume"] = (source, frame) => source.Volume = frame % 2,
        ["master volume"] = (_, frame) => SoundListener.Volume = frame % 2,
        ["pan"] = (source, frame) => source.Pan = frame % 2,
        ["pitch"] = (source, frame) => source.Pitch = frame % 2 == 0 ? 0.5f : 2.5f,
        ["cutoff"] = (source, frame) => source.Object.GetOrAdd<LowPassFilter>().Cutoff = frame % 4 < 2 ? 300 : 22000,
        ["stop"] = (source, _) => source.Stop(),
        ["start over"] = (source, _) => source.Play(),
        ["seek"] = (source, frame) => source.PlaybackTime = 0.0013f * (frame + 1),
        ["pause and play"] = (source, frame) => (frame % 2 == 0 ? source.Pause : (Action)source.Play)(),
        ["pause of the app"] = (_, frame) => GameLoop.SetPaused(frame % 2 == 0),
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void No_sudden_change_clicks(string change)
    {
        // The lower bound of the check below is there to reject plain silence, which has no kinks
        // at all.
        var source = Playing(Tone(70), loop: true);
        Host.Step();

        for (var frame = 0; frame < 14; frame++, Host.Step()) s_Changes[change](source, frame);

        // A jump anywhere but at the tone's zero would be a kink of up to 0.5.
        Assert.InRange(SharpestKink(Heard.Left), 1e-6f, 0.006f);
    }

    /// <summary>
    /// At the cutoff a tone keeps about 0.707 of its strength, and at ten times the cutoff about
    /// 0.01, a fall with the square of the frequency. A gentler filter would leave 0.1 there and
    /// fail.
    /// </summary>
    [Theory]
    [InlineData(300, 50, 0.99, 1.01)]
    [InlineData(300, 300, 0.69, 0.72)]
    [InlineData(300, 3000, 0, 0.011)]
    [InlineData(22000, 3000, 0.99, 1.01)]
    public void A_filter_muffles_the_sources_of_its_own_object_only(float cutoff, int hertz, double least, double most)
    {
        Playing(Tone(hertz, 0.4f), loop: true).Object.Add<LowPassFilter>().Cutoff = cutoff;
        // This source has no filter on its object and must keep its full 0.4.
        Playing(Tone(2000, 0.4f), loop: true);

        SettleAndListen(6);

        Assert.InRange(Strength(Heard.Left, hertz) / 0.4, least, most);
        Assert.Equal(0.4, Strength(Heard.Left, 2000), 0.004);
    }

    [Fact]
    public void Too_much_at_once_is_turned_down_rather_than_distorted_and_the_volume_comes_back()
    {
        // Eight equal tones of 0.5 in step add up to 4, four times what fits.
        var sources = Enumerable.Range(0, 8).Select(_ => Playing(Tone(400), loop: true)).ToArray();
        Host.Step();
        Assert.InRange(Heard.Peak, 0.8f, 1f);

        SettleAndListen(6);
        // Clipping a 400 Hz tone would add its third harmonic, at 1200 Hz.
        Assert.InRange(Strength(Heard.Left, 1200), 0, 0.002);

        foreach (var source in sources[1..]) source.Stop();
        // One tone of 0.5 is left; the turned-down volume gets 1.5 s to recover.
        Host.Step(90);
        SettleAndListen(6);
        Assert.Equal(0.5, Strength(Heard.Left, 400), 0.002);
    }
}
