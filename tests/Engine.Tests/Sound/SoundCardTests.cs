using System.Threading;

namespace Tests.Sounds;

public sealed class SoundCardTests : SoundTest
{
    private static readonly TimeSpan s_Patience = TimeSpan.FromSeconds(20);

    [Fact]
    public void A_card_moves_sounds_on_in_place_of_the_frames_until_it_is_closed()
    {
        using (new SoundCard(driver: "dummy"))
        {
            Assert.True(SpinWait.SpinUntil(() => SoundSystem.HasCard, s_Patience));
            var source = Playing(TestSounds.Level(2));

            Assert.True(SpinWait.SpinUntil(() => StepAndSeeStopped(source), s_Patience));
            Assert.Equal(0, Heard.Left.Length);
        }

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

    private bool StepAndSeeStopped(SoundSource source)
    {
        Host.Step();
        return !source.IsPlaying;
    }
}
