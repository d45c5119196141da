/*
 * Tries the sound output with SDL's "dummy" and "disk" drivers, which need no hardware, and with a
 * driver that does not exist. A card opens and disappears on its own time, so the tests poll
 * SoundSystem.HasCard with a time limit. While there is a card, it moves the sounds on; otherwise
 * the frames do. For the "disk" driver a symbolic link chooses the file, and a pipe behind it
 * plays a device that can come, go or stall.
 */
using System.IO;
using System.IO.Pipes;
using System.Threading;

namespace Tests.Sounds;

public sealed class SoundCardTests : SoundTest
{
    private const string Nowhere = "/no such folder/file";

    /// <summary>
    /// The longest a wait may take before the test fails; a wait ends as soon as its condition
    /// holds.
    /// </summary>
    private static readonly TimeSpan s_Patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void A_card_moves_sounds_on_in_place_of_the_frames_until_it_is_closed()
    {
        using (new SoundCard(driver: "dummy"))
        {
            Assert.True(SpinWait.SpinUntil(() => SoundSystem.HasCard, s_Patience));
            var source = Playing(TestSounds.Level(2));

            Assert.True(SpinWait.SpinUntil(() => StepAndSeeStopped(source), s_Patience));
            // The recorder gets nothing, as the card takes the sound.
            Assert.Equal(0, Heard.Left.Length);
        }

        // With the card closed the frames count again, so a clip of 3 frames takes exactly 3
        // steps.
        var later = Playing(TestSounds.Level(3));
        Assert.Equal(3, Host.StepUntil(() => !later.IsPlaying));
    }

    [Fact]
    public void Without_a_card_sounds_still_run_out_on_time()
    {
        using var card = new SoundCard(driver: "no such driver");
        var source = Playing(TestSounds.Level(3));

        Assert.Equal(3, Host.StepUntil(() => !source.IsPlaying));
        Assert.Contains("no sound card", Assert.Single(TakeWarnings()));
    }

    [Fact]
    public void A_card_is_found_when_it_comes_late_and_when_it_comes_back()
    {
        // The test reaches its pipe through /proc/self/fd, which Linux has.
        if (!OperatingSystem.IsLinux()) return;

        PlayInto(Nowhere);
        using var card = new SoundCard(driver: "disk");
        // The single warning shows that the first look has failed, so the card found below comes
        // late.
        Assert.True(SpinWait.SpinUntil(() => TakeWarnings() is [_], s_Patience));

        for (var times = 0; times < 2; times++)
        {
            using (var pipe = new AnonymousPipeServerStream(PipeDirection.In))
            {
                // This path names the pipe's writing end within this process, so SDL can open it
                // like a file.
                PlayInto($"/proc/self/fd/{pipe.GetClientHandleAsString()}");
                Assert.True(SpinWait.SpinUntil(() => LookAndSeeFound(card), s_Patience));
                // The link has to point nowhere before the pipe closes, or a new look could open
                // the old path again. Closing the reading end then makes the next write fail, and
                // the card is lost.
                PlayInto(Nowhere);
            }

            HearOfLoss();
        }
    }

    [Fact]
    public void A_card_that_takes_nothing_any_more_does_not_keep_the_game_from_closing()
    {
        if (!OperatingSystem.IsLinux()) return;

        SoundCard card;
        // Nobody reads from this pipe, so once it is full a write to it blocks.
        using (var full = new AnonymousPipeServerStream(PipeDirection.In))
        {
            PlayInto($"/proc/self/fd/{full.GetClientHandleAsString()}");
            card = new(driver: "disk");
            Assert.True(SpinWait.SpinUntil(() => SoundSystem.HasCard, s_Patience));

            // By then the pipe is full.
            Thread.Sleep(1000);
            // Dispose runs on a thread of its own, so that a hang fails the Join instead of
            // holding up the test run; as a background thread it does not keep the process alive
            // either.
            var closing = new Thread(card.Dispose) { IsBackground = true };
            closing.Start();
            Assert.True(closing.Join(s_Patience));
        }

        // Other tests start SDL's sound anew, so it has to end here.
        HearOfLoss();
        card.Dispose();
    }

    /// <summary>Chooses the file of SDL's "disk" card, which is there if that can be opened, and goes when a write fails.</summary>
    private static void PlayInto(string file)
    {
        const string Link = "sdlaudio.raw";
        // Creating a link fails if the name is taken, while deleting a missing file does nothing.
        File.Delete(Link);
        File.CreateSymbolicLink(Link, file);
    }

    /// <summary>Waits until the card has gone, and reads the events then, as the window does in each frame.</summary>
    private static void HearOfLoss()
    {
        Assert.True(SpinWait.SpinUntil(() => !SoundSystem.HasCard, s_Patience));
        SDL.SDL3.SDL_PumpEvents();
    }

    /// <summary>
    /// Asks for a new look at each poll, as the link may have changed since the last one.
    /// </summary>
    private static bool LookAndSeeFound(SoundCard card)
    {
        card.LookAgain();
        return SoundSystem.HasCard;
    }

    private bool StepAndSeeStopped(SoundSource source)
    {
        Host.Step();
        return !source.IsPlaying;
    }
}
