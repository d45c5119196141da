/*
 * Checks the short and the motion-driven sounds of toys by causing an event or setting a speed and
 * then reading the level that plays. Sounds start from a volume of 0.8, so the expected levels are
 * shares of that. Event sounds are read at once, while those that follow a motion get 60 frames to
 * settle. The switches for socket and enabling sounds are static, so the tests set them
 * themselves.
 */
using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace Tests;

public sealed class SoundEffectTests : GameTest
{
    /// <summary>
    /// At x = 7 a fifth of the volume is left, 0.8 * 0.2 = 0.16. Were the softened volume written
    /// back to the sound, the detaching would come out at 0.032.
    /// </summary>
    [Theory]
    [InlineData(true, true, 7f, 0.16f)]
    [InlineData(false, true, 7f, 0.16f)]
    [InlineData(true, true, -4f, 0.8f)]
    [InlineData(true, false, 0f, 0f)]
    public void A_socket_sounds_softer_far_from_the_view_and_no_softer_the_second_time(bool bare, bool isOn, float x, float expected)
    {
        SocketAudio.IsEnabled = isOn;
        var (socket, piece, audio) = (Make.Socket("shelf", new(x, 0f)), Make.Piece("cup"), MakeSound.Either(bare));
        socket.Object.Author<SocketAudio>(a => a.m_AttachAudio = a.m_DetachAudio = audio);

        socket.Attach(piece);
        Assert.Equal(expected, audio.Level(), 1e-5f);

        Host.Step(40);
        socket.Detach(piece);
        Assert.Equal(expected, audio.Level(), 1e-5f);
    }

    /// <summary>
    /// An upward push of 0.1 already sounds at the full 0.8, so strength does not scale it;
    /// sideways and downward pushes stay silent.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.1f, 0.8f)]
    [InlineData(1f, 0f, 0f)]
    [InlineData(0f, -1f, 0f)]
    public void A_push_is_heard_only_from_the_chosen_side(float x, float y, float expected)
    {
        AudioOnEnable.IsEnabled = true;
        var audio = MakeSound.InSet();

        Make.Place("drum").Author<AudioOnForce>(a => (a.m_Audio, a.m_IgnoreDirection) = (audio, false)).ApplyForce(new(x, y));

        Assert.Equal(expected, audio.Level());
    }

    /// <summary>
    /// Turning the switch on does not make up for the missed enabling, so the lamp is disabled and
    /// enabled again after it, in the order of the tuple.
    /// </summary>
    [Fact]
    public void An_enabling_is_heard_once_sound_is_on_and_disabling_cuts_off_only_its_own_sound()
    {
        var audio = MakeSound.InSet();
        var lamp = Make.Place("lamp").Author<AudioOnEnable>(a => (a.m_Audio, a.m_StopOnDisable) = (audio, true));
        Assert.Equal(0f, audio.Level());

        (AudioOnEnable.IsEnabled, lamp.Enabled, lamp.Enabled) = (true, false, true);
        Assert.Equal(0.8f, audio.Level());
        lamp.Enabled = false;
        Assert.Equal(0f, audio.Level());

        lamp.Enabled = true;
        Host.Step(40);
        // Somebody else now plays the same audio, and disabling the lamp must leave that sound
        // alone.
        AudioUtil.PlayAudio(audio);
        lamp.Enabled = false;
        Assert.Equal(0.8f, audio.Level());
    }

    /// <summary>
    /// A speed of 0.5 gives half of 0.8, and a speed of 3 is capped at 0.8. Body and wheel at 0.25
    /// each, at x = 2, come to 0.08, a fifth of that half. A null speed leaves the audio without a
    /// body, so the wheel alone drives it.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 0f, 0f)]
    [InlineData(0f, 0.5f, 0f, 0.4f)]
    [InlineData(2f, 0.25f, 0.25f, 0.08f)]
    [InlineData(0f, 3f, 0f, 0.8f)]
    [InlineData(3f, null, 1f, 0.08f)]
    public void A_hum_follows_the_speed_of_body_and_wheel_together(float x, float? speed, float spin, float expected)
    {
        var (car, audio) = (Make.Body("car"), MakeSound.InSet());
        var wheel = car.Object.Author<Rotatable>(r => r.AngularVelocity = spin);
        car.Object.Author<MotionControlledAudio>(a =>
            (a.m_Audio, a.m_Moveable, a.m_Rotatable) = (audio, speed is null ? null : car, wheel));
        (car.Position, car.Velocity) = (new(x, 0f), new(speed ?? 0f, 0f));

        Host.Step(60);

        Assert.Equal(expected, audio.Level(), 1e-4f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_whirr_stops_when_its_toy_is_put_away_and_is_as_loud_as_before_when_it_comes_back(bool bare)
    {
        var top = Make.Place("top", default, Make.Place("scene").Transform);
        var (spinner, audio) = (top.Author<Rotatable>(r => r.AngularVelocity = 0.5f), MakeSound.Either(bare, top.Transform));
        var whirr = top.Author<RotationControlledAudio>(a => (a.m_Audio, a.m_Rotatable, a.m_MaxPitch) = (audio, spinner, 2f));
        Host.Step(60);

        top.SetActive(false);
        Assert.Equal(0f, audio.Level());

        top.SetActive(true);
        // Half speed gives 0.8 * 0.5 = 0.4 and a pitch midway between 1 and 2. A volume scaled
        // twice over would be 0.2.
        Host.Step(60);
        Assert.Equal(0.4f, audio.Level(), 1e-4f);
        Assert.Equal(1.5f, whirr.AudioPlayer?.Source.Pitch ?? 0f, 1e-4f);
        Assert.Equal(0, AllocatedBy(() => Host.Step(10)));
    }
}
