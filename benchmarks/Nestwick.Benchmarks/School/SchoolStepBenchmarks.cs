using BenchmarkDotNet.Attributes;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.School;
using VantoPlayset.Pieces;

namespace Nestwick.Benchmarks;

/// <summary>One whole frame of the real school, without drawing.</summary>
public class SchoolStepBenchmarks
{
    private HeadlessHost m_Host = null!;
    private BusySchool m_School = null!;

    [Params(300, 1500)]
    public int Pieces { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        m_Host.StepUntil(() => start.Scene is not null && PieceManager.Instance is { ActivePieces.Count: > 0 });
        m_School = new(m_Host, Pieces);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void AllAtRest() => m_Host.Step();

    [Benchmark]
    public void TwentyMoving() => m_School.Play();

    /// <summary>About every third frame a piece lands and leaves again; changing sockets subscribes, which allocates a little.</summary>
    [Benchmark]
    public void TwentyMovingAndLanding() => m_School.Play(letsThemLand: true);

    [Benchmark]
    public void TwentyMovingWhileTheViewPans() => m_School.PlayAndPan();
}
