using Nestwick.Audio;
using Nestwick.Studio.Fixtures;
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Time;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>What is heard without anybody doing anything. It belongs under the content, and is as loud as it is near.</summary>
internal static class Soundscape
{
    /// <summary>How far from the middle of the nap room the tune is back in full, and the lullaby gone.</summary>
    public static float NapRoomReach => 0.9f * PanRig.View.X;

    /// <summary>The tune, the birds, the crickets and the wind.</summary>
    public static Sketch Make(Site school) => Thing("Soundscape").Holding(
        // It is soft in the nap room, and gives way to lullaby, radio and big wheel wherever they are heard.
        Loop("PlayroomTune", NapRoomReach, KeyCurve.Ease(0.55f, 0.3f, 1f, 1f)).At(school.Layout.MiddleOf("nap-room"), 0f)
            .With<YieldingMusic>(it => it.m_Others =
                [RadioIn(school), SpeakerIn(school.Find<NapPanel>().Root), SpeakerIn(school.Find<BigWheel>().Root)]),

        // They come in at the last door, and are full among the playthings.
        Thing("Outdoors").At(school.Layout.MiddleOf(school.Layout.Outdoors) + PanRig.View.X / 2f, 0f).Holding(
            Loop("BirdsLoop", 2.6f * PanRig.View.X).HeardOnlyBy(TimeState.Day),
            Loop("NightCricketsLoop", 2.6f * PanRig.View.X).HeardOnlyBy(TimeState.Night),
            Loop("WindLoop", 2.3f * PanRig.View.X, volume: 0.5f)));

    /// <summary>A loop that is full near its object and gone at a distance, unless it is given another curve.</summary>
    /// <param name="volume">Places in the nap room overwrite it, on the radio for one. Such a clip needs a softer recipe.</param>
    public static Sketch Loop(string clip, float reach, KeyCurve? rolloff = null, float volume = 1f) => Thing(clip)
        .With(out Moveable body)
        .Holding(Speaker(clip, out var audio, loops: true))
        .With<MusicOnEnable>(music =>
        {
            music.m_Audio = audio;
            music.m_Moveable = body;
            music.m_Volume = volume;
            (music.m_AudioRolloffDistance, music.m_RolloffCurve) = (reach, rolloff ?? KeyCurve.Ease(0.55f, 1f, 1f, 0f));
        });

    /// <summary>The radio's speaker. There is only one radio, so the template itself is played with and never a copy.</summary>
    public static SoundSource RadioIn(Site school) => SpeakerIn(school.Stock.Template("Radio").Sketch);

    private static SoundSource SpeakerIn(Sketch player) => player.Object.GetAllInChildren<SoundSource>(includeInactive: true).Single();

    /// <summary>Lets the nap room's panel dull a loop. The filter lies on the speaker, which moves away when it plays.</summary>
    public static Sketch Muffleable(this Sketch loop) => loop.With<MuffledSoundController>(it =>
    {
        (it.m_StartMuffled, it.m_MuffledCutoffFrequency) = (false, 450);
        var speaker = it.GetInChildren<SoundSource>()!.Object;
        it.m_AudioLowPassFilter = speaker.Author<LowPassFilter>(filter => filter.Cutoff = it.m_ClearCutoffFrequency);
    });
}
