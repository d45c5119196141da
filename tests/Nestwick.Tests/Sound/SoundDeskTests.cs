/*
 * Checks how clips are named, cached on disk and packed. The cache tests fill a temporary folder
 * through ClipCache and look at what it renders and leaves there; the others ask SoundDesk or
 * Packing directly.
 */
using System.IO;
using Nestwick.Studio;
using Nestwick.Studio.Synthesis;

namespace Tests.Sounds;

public sealed class SoundDeskTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so every case starts with an empty folder of
    /// its own.
    /// </summary>
    private readonly string m_Cache = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(m_Cache, recursive: true);

    [Fact]
    public void A_name_stands_for_one_clip_and_a_wrong_one_is_refused()
    {
        Assert.Same(SoundDesk.Clip("Splash2"), SoundDesk.Variants("Splash")[1]);
        Assert.Equal(["Munch1", "Munch2", "Munch3"], SoundDesk.Variants("Munch").Select(clip => clip.Name));
        Assert.Equal([SoundDesk.Clip("Snap")], SoundDesk.Variants("Snap"));
        Assert.Contains("\"Snop\"", Assert.Throws<ArgumentException>(() => SoundDesk.Variants("Snop")).Message);
    }

    [Theory]
    [InlineData("first", false, 1)]
    [InlineData("first", true, 2)]
    [InlineData("second", false, 2)]
    public void A_clip_is_rendered_again_only_for_a_new_edition_or_a_damaged_file(string edition, bool isCutShort, int renderings)
    {
        var rendered = 0;
        Recipe[] recipes = [new("Drip", Kind.Ambience, new Scatter(1, 0.1, Drip, Width: 1))];
        var first = ClipCache.Fill(m_Cache, "first", recipes)["Drip"];
        var file = Path.Combine(m_Cache, "first", "Drip.wav");
        if (isCutShort) File.WriteAllBytes(file, File.ReadAllBytes(file)[..100]);

        // The first filling always renders once. A total of 1 therefore means that the file was
        // read back, and 2 that it was made again.
        var second = ClipCache.Fill(m_Cache, edition, recipes)["Drip"];

        Assert.Equal(renderings, rendered);
        Assert.Equal(first.Samples, second.Samples);
        Assert.Equal((first.Channels, first.SampleRate), (second.Channels, second.SampleRate));
        // Only the folder of the latest edition may remain, so filling "second" has to remove
        // "first".
        Assert.Equal([edition], Directory.GetDirectories(m_Cache).Select(Path.GetFileName));

        Part Drip(Random random)
        {
            rendered++;
            return new Bubble(random.Between(400, 900));
        }
    }

    [Fact]
    public void Two_recipes_cannot_share_a_name()
    {
        // The names differ only in case, so they must be compared without regard to it.
        Recipe[] twins = [new("Pop", Kind.Event, new Bubble(400)), new("POP", Kind.Event, new Bubble(800))];

        Assert.Throws<InvalidOperationException>(() => ClipCache.Fill(m_Cache, "first", twins));
    }

    [Theory]
    [InlineData(1000, 24000)]
    [InlineData(6000, 48000)]
    public void A_clip_is_packed_at_half_the_rate_unless_it_has_treble(double hertz, int sampleRate)
    {
        var tape = Mastering.Render(new("Beep", Kind.Event, new Tone(hertz, Curve.Swell(0.02, 0.2, 0.02), 0.2)));

        var clip = Packing.Pack(tape, isLoop: false);

        // A rate of 24000 could carry tones up to 12000 hertz, yet one of 6000 must already keep
        // the full 48000.
        Assert.Equal(sampleRate, clip.SampleRate);
        Assert.Equal(0.2f, clip.Seconds, 0.005f);
    }
}
