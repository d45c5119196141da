namespace Tests.Sounds;

/// <summary>A running game with an ear in it.</summary>
public abstract class SoundTest : GameTest
{
    protected SoundTest() => Listener = new SceneObject("Ear").Add<SoundListener>();

    protected SoundListener Listener { get; }

    protected SoundRecorder Heard { get; } = new();

    protected static SoundSource Playing(SoundClip clip, bool loop = false)
    {
        var source = new SceneObject("Source").Add<SoundSource>();
        (source.Clip, source.Loop) = (clip, loop);
        source.Play();
        return source;
    }

    /// <summary>Lets a change settle, and then listens afresh.</summary>
    protected void SettleAndListen(int frames)
    {
        Host.Step(2);
        Heard.Clear();
        Host.Step(frames);
    }
}
