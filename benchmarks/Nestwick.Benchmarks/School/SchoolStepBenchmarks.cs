using BenchmarkDotNet.Attributes;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.School;
using VantoPlayset.Stagings;

namespace Nestwick.Benchmarks;

/// <summary>One whole frame of the real school, without drawing.</summary>
public class SchoolStepBenchmarks
{
    private HeadlessHost m_Host = null!;
    private BusySchool m_School = null!;

    /// <summary>A host in which the school has opened.</summary>
    public static HeadlessHost OpenSchool()
    {
        var host = new HeadlessHost();
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        host.StepUntil(() => start.Scene is not null && World.FindFirst<StagingController>() is { DidStartPan: true });
        return host;
    }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = OpenSchool();
        m_School = new(m_Host, pieces: 300);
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
