using BenchmarkDotNet.Attributes;
using VantoDebug;

namespace Nestwick.Benchmarks;

/// <summary>What the developer overlay costs a frame of an empty scene: hidden, and open on a full console, without the drawing.</summary>
public class OverlayBenchmarks
{
    private HeadlessHost m_Host = null!;

    /// <summary>The length of the open console; 0 leaves the overlay hidden.</summary>
    [Params(0, 500, 5000)]
    public int Lines { get; set; }

    [GlobalSetup]
    public void SetUp()
    {
        m_Host = new();
        var overlay = DevUI.Instance;
        overlay.MaxConsoleMessages = Lines;
        for (var i = 0; i < Lines; i++)
            overlay.AddToConsole(LogType.Log, $"Line {i} tells at some length of a thing that has happened", null);
        if (Lines > 0) overlay.ShowPage("Console");
        m_Host.Step(3);
    }

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void Frame() => m_Host.Step();
}
