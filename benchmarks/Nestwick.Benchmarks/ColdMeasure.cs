using System.Diagnostics;
using System.Globalization;
using System.IO;

namespace Nestwick.Benchmarks;

/// <summary>Times what a process does for the first time, which BenchmarkDotNet cannot tell from its start, in ten new ones.</summary>
/// <param name="option">What asks for it on the command line.</param>
/// <param name="fill">Puts in the packaged content, once for all processes.</param>
/// <param name="measure">Runs in each new process, headless and on that content, and calls <see cref="Time"/>.</param>
internal sealed class ColdMeasure(string option, Action<PackedFile> fill, Action measure)
{
    private const int Processes = 10;

    /// <summary>Prints how long some work takes, and then what shows that it was done.</summary>
    public static void Time(Action work, Func<string> outcome)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{took:0.0} ms, {outcome()}"));
    }

    /// <summary>Measures if the command line asks for it.</summary>
    public bool TryRun(string[] arguments)
    {
        if (arguments.FirstOrDefault() != option) return false;
        if (arguments is [_, var given])
        {
            using var host = BenchmarkContent.Begin(given);
            measure();
            return true;
        }

        var folder = BenchmarkContent.Write(fill);
        for (var i = 0; i < Processes; i++) Process.Start(Environment.ProcessPath ?? "", [option, folder]).WaitForExit();
        Directory.Delete(folder, recursive: true);
        return true;
    }
}
