using BenchmarkDotNet.Attributes;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.School;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;

namespace Nestwick.Benchmarks;

/// <summary>One whole frame of the real school, without drawing.</summary>
public class SchoolStepBenchmarks
{
    private HeadlessHost m_Host = null!;
    private BusySchool m_School = null!;
    private PanController m_Pan = null!;
    private int m_Frame;

    [Params(300, 1500)]
    public int Pieces { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        m_Host.StepUntil(() => start.Scene is not null && PieceManager.Instance is { ActivePieces.Count: > 0 });
        (m_School, m_Pan) = (new(m_Host, Pieces), World.FindFirst<PanController>()!);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void AllAtRest() => m_Host.Step();

    [Benchmark]
    public void TwentyMoving() => m_School.Play();

    /// <summary>A piece lands and leaves the floor again about every third frame, which changes the depths of all behind it.</summary>
    [Benchmark]
    public void TwentyMovingAndLanding() => m_School.Play(letsThemLand: true);

    [Benchmark]
    public void TwentyMovingWhileTheViewPans()
    {
        m_Pan.Moveable!.Velocity = new(-0.02f * MathF.Sin(m_Frame++ * 0.1f), 0f);
        m_School.Play();
    }
}
