using BenchmarkDotNet.Attributes;
using Tests.School;

namespace Nestwick.Benchmarks;

/// <summary>One whole frame of the school with every piece out, rain, sprinkler, train and swing going, and the view panning.</summary>
public class BusiestSchoolBenchmarks
{
    private HeadlessHost m_Host = null!;
    private BusiestSchool m_School = null!;

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = SchoolStepBenchmarks.OpenSchool();
        m_School = new(m_Host);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void EverythingGoing() => m_School.Play();
}
