using BenchmarkDotNet.Attributes;

namespace Nestwick.Benchmarks;

/// <summary>What a sixtieth of a second of 64 voices costs, each at a pitch of its own.</summary>
public class MixerBenchmarks
{
    private readonly Vector2[] m_Block = new Vector2[Mixer.BlockLength];
    private HeadlessHost? m_Host;

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        new SceneObject("Ear").Add<SoundListener>();
        var clip = new SoundClip([.. Enumerable.Range(0, 24000).Select(_ => (short)Dice.Range(-400, 400))], 1, 24000);
        for (var i = 0; i < 64; i++)
        {
            var source = new SceneObject("Source").Add<SoundSource>();
            (source.Clip, source.Loop, source.Pitch) = (clip, true, 0.5f + i / 32f);
            source.Play();
        }

        m_Host.Step();
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host?.Dispose();

    /// <summary>The main thread's share, and all there is to do when nobody listens.</summary>
    [Benchmark]
    public void Steer() => m_Host?.Step();

    /// <summary>The sound thread's share.</summary>
    [Benchmark]
    public void Mix()
    {
        for (var i = 0; i < Mixer.BlocksPerFrame; i++) SoundSystem.Mix(m_Block);
    }
}
