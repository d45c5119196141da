using VantoAudio;

namespace Tests;

/// <summary>The two kinds of objects that name a sound, both at a volume of 0.8.</summary>
internal static class MakeSound
{
    public static SceneObject Bare(Transform? parent = null, bool loop = false) => Make.Place("bare", default, parent)
        .Author<SoundSource>(source => (source.Clip, source.Volume, source.Loop) = (TestSounds.Level(30), 0.8f, loop)).Object;

    public static SceneObject InSet(Transform? parent = null, bool loop = false) =>
        Make.Place("entry", default, Make.Place("set", default, parent).Add<AudioSet>().Transform)
            .Author<AudioSetElement>(entry => (entry.AudioClip, entry.Volume, entry.Loop) = (TestSounds.Level(30), 0.8f, loop)).Object;

    public static SceneObject Either(bool bare, Transform? parent = null, bool loop = false) =>
        bare ? Bare(parent, loop) : InSet(parent, loop);

    /// <summary>The volume at which the object's sound is playing; 0 if it is not.</summary>
    public static float Level(this SceneObject audio) => audio.GetAllInChildren<SoundSource>().Sum(s => s.IsPlaying ? s.Volume : 0f);
}
