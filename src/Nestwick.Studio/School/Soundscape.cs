using VantoPlayset.Audio;
using VantoPlayset.Core;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>What is heard without anybody doing anything.</summary>
internal static class Soundscape
{
    /// <summary>The tune. It stays with the camera, and is so the same everywhere.</summary>
    public static Sketch Music() => Loop("PlayroomTune", reach: 1f);

    /// <summary>Birds and wind, which belong under the content: they come in at the last door and are full among the playthings.</summary>
    public static Sketch Outdoors(SchoolLayout layout) => Thing("Outdoors").At(layout.MiddleOf(layout.Outdoors), 0f).Holding(
        Loop("BirdsLoop", reach: 2f * PanRig.View.X),
        Loop("WindLoop", reach: 1.75f * PanRig.View.X, volume: 0.5f));

    private static Sketch Loop(string clip, float reach, float volume = 1f) => Thing(clip)
        .With(out Moveable body)
        .Holding(Speaker(clip, out var audio, loops: true))
        .With<MusicOnEnable>(music =>
        {
            (music.m_Audio, music.m_Moveable, music.m_Volume) = (audio, body, volume);
            (music.m_AudioRolloffDistance, music.m_RolloffCurve) = (reach, KeyCurve.Ease(0.55f, 1f, 1f, 0f));
        });
}
