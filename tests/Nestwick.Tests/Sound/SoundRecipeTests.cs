/*
 * Measures every recipe's finished clip and the notes of the tunes. Clips are played through the
 * real mixer and recorded, either whole by Hear or just around the joint of a loop by
 * ClicksAtJoint. Remarks turns a recording into complaints, and an empty list of them is a pass.
 */
using Nestwick.Studio;
using Nestwick.Studio.Synthesis;

namespace Tests.Sounds;

/// <summary>What can be said about the game's sounds without ears.</summary>
public sealed class SoundRecipeTests : GameTest
{
    /// <summary>How much is heard on each side of a joint, and how close to it a click would lie, in samples.</summary>
    private const int Around = 6 * TestSounds.PerFrame, Near = 8;

    [Theory]
    [InlineData(1f)]
    [InlineData(1.37f)]
    public void Every_loop_joins_without_a_click_in_the_mixer(float pitch)
    {
        var loops = RecipeBook.All.Where(recipe => recipe.Loop > 0).Select(recipe => SoundDesk.Clip(recipe.Name)).ToArray();

        Assert.NotEmpty(loops);
        Assert.Empty(loops.Where(clip => ClicksAtJoint(clip, pitch)).Select(clip => clip.Name));
    }

    /// <summary>
    /// This guards the test above: without it, a detector that never finds anything would go
    /// unnoticed.
    /// </summary>
    [Fact]
    public void A_loop_that_is_cut_short_is_found_to_click()
    {
        var whole = SoundDesk.Clip("TitleTune");

        Assert.True(ClicksAtJoint(new([.. whole.Samples[..^2222]], whole.Channels, whole.SampleRate), 1f));
    }

    [Fact]
    public void Every_clip_is_as_loud_as_its_kind_and_kind_to_the_ear()
    {
        // Hear adds only a source, so this one listener serves all the clips.
        new SceneObject("Ear").Add<SoundListener>();

        // The mixer has one thread, the measuring may have all.
        var heard = RecipeBook.All.Select(recipe => (Recipe: recipe, Tape: Hear(SoundDesk.Clip(recipe.Name)))).ToArray();
        var remarks = heard.AsParallel().SelectMany(clip => Remarks(clip.Recipe, clip.Tape).Select(text => $"{clip.Recipe.Name} {text}"));

        Assert.Equal("", string.Join("; ", remarks));
    }

    [Fact]
    public void Every_tune_keeps_to_the_white_keys_and_holds_no_two_notes_a_half_tone_apart()
    {
        Assert.All([Tunes.Title, Tunes.Playroom, Tunes.Lullaby, Tunes.Creator, Tunes.Radio], tune =>
        {
            var notes = tune.Staves.SelectMany(staff => staff.Notes).ToArray();

            Assert.DoesNotContain(notes, note => note.Key % 12 is 1 or 3 or 6 or 8 or 10);
            // Each pair is met in both orders, but a negative difference leaves a negative
            // remainder, so it counts once. Keys 64 and 65 give 1, 60 and 71 give 11. Notes at
            // beats 0 to 2 and 1.5 to 2.5 overlap by half a beat, which is already too long.
            Assert.Empty(
                from low in notes
                from high in notes
                where (high.Key - low.Key) % 12 is 1 or 11
                where Math.Min(low.Beat + low.Beats, high.Beat + high.Beats) - Math.Max(low.Beat, high.Beat) >= 0.5
                select (low, high));
        });
    }

    private static IEnumerable<string> Remarks(Recipe recipe, Tape tape)
    {
        var lufs = Loudness.Of(tape);
        // A clip whose peak is already near the limiter's ceiling cannot be made louder, so it may
        // lie 10 below its kind's loudness instead of 1.
        var mayBeSofter = tape.Peak > 0.95f * Limiter.Ceiling ? 10 : 1;
        if (lufs > recipe.Kind.Lufs + 1 || lufs < recipe.Kind.Lufs - mayBeSofter)
            yield return $"is {lufs - recipe.Kind.Lufs:0.0} LU off its loudness";
        if (tape.Above(6000).Energy() > 0.04 * tape.Energy()) yield return "is shrill";
        if (Loudness.Of(tape.Above(350)) < lufs - 9) yield return "is lost on a small speaker";
        // Loops are left out, as their ends meet each other and are judged at the joint.
        if (recipe.Loop == 0 && tape.Channels.Any(samples => Math.Max(Math.Abs(samples[0]), Math.Abs(samples[^1])) > 0.01 * tape.Peak))
            yield return "clicks at an end";
    }

    private Tape Hear(SoundClip clip)
    {
        using var heard = new SoundRecorder();
        var source = new SceneObject(clip.Name).Add<SoundSource>();
        source.Clip = clip;
        source.Play();
        Host.StepUntil(() => !source.IsPlaying, limit: 60 * 120);

        // A clip at half the recorder's rate fills twice as many recorded samples. What was
        // recorded after its end is cut off.
        var length = clip.Length * (SoundRecorder.SampleRate / clip.SampleRate);
        var tape = new Tape(2);
        (tape.Channels[0], tape.Channels[1]) = ([.. heard.Left[..length]], [.. heard.Right[..length]]);
        return tape;
    }

    /// <summary>Whether the joint has a sharper kink than anything in the tenth of a second before and after it.</summary>
    private bool ClicksAtJoint(SoundClip clip, float pitch)
    {
        using var heard = new SoundRecorder();
        var source = new SceneObject(clip.Name).Add<SoundListener>().Object.Add<SoundSource>();
        (source.Clip, source.Loop, source.Pitch) = (clip, true, pitch);
        // Playback starts just far enough before the end for the joint to come after Around
        // recorded samples. A higher pitch uses up the clip faster, so it has to start earlier.
        source.PlaybackTime = clip.Seconds - pitch * Around / SoundRecorder.SampleRate;
        source.Play();
        // These are 12 frames, six on each side of the joint.
        Host.Step(2 * Around / TestSounds.PerFrame);
        // The listener sits on the same object, so it must be gone before the next clip brings its
        // own.
        source.Object.DestroyNow();
        var clicks = Clicks(heard.Left) || Clicks(heard.Right);
        Host.Step();
        return clicks;

        // Rounding to 16 bits alone makes kinks of a few steps.
        static bool Clicks(ReadOnlySpan<float> samples) => TestSounds.SharpestKink(samples[(Around - Near)..(Around + Near)]) > 1e-4f
            + Math.Max(TestSounds.SharpestKink(samples[..(Around - Near)]), TestSounds.SharpestKink(samples[(Around + Near)..]));
    }
}
