using System.Diagnostics;
using System.IO;
using System.Runtime;
using System.Threading;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.Friends;
using VantoKinlo.Playset;
using VantoPlayset.Scene;

namespace Nestwick.Benchmarks;

/// <summary>What five stored characters cost the school's start: frames of waiting, and how long each of their steps takes.</summary>
/// <remarks>These steps wait for the threads that load, which a window's do not; the first one is also the school's own first.</remarks>
internal static class RosterMeasure
{
    private const string Option = "--roster";
    private const int Processes = 4, WarmStarts = 5;

    /// <summary>The least that a child spends on the title and the way in.</summary>
    private static readonly TimeSpan s_Title = TimeSpan.FromSeconds(2);

    /// <summary>Measures if the command line asks for it.</summary>
    public static bool TryRun(string[] arguments)
    {
        if (arguments is [Option, var given]) Console.WriteLine(Measure(given, isFresh: true));
        else if (arguments is [Option]) MeasureAll();
        else return false;
        return true;
    }

    private static void MeasureAll()
    {
        var folder = Directory.CreateTempSubdirectory("roster-").FullName;
        var (five, none) = (Path.Combine(folder, "five"), Path.Combine(folder, "none"));
        using (new HeadlessHost())
        {
            AppFolders.Data = five;
            Friend.Store(Friend.Five);
        }

        foreach (var (whom, data) in (ReadOnlySpan<(string, string)>)[("five friends", five), ("none", none)])
        {
            Console.WriteLine($"With {whom}, in fresh processes, of which the first has no code profile yet:");
            for (var i = 0; i < Processes; i++) Process.Start(Environment.ProcessPath ?? "", [Option, data]).WaitForExit();
            Console.WriteLine($"With {whom}, coming back in one process:");
            Measure(data, isFresh: false);
            for (var i = 0; i < WarmStarts; i++) Console.WriteLine(Measure(data, isFresh: false));
        }
        Directory.Delete(folder, recursive: true);
    }

    private static string Measure(string data, bool isFresh)
    {
        using var host = new HeadlessHost();
        AppFolders.Data = data;
        using var headStart = isFresh ? HeadStart.Begin() : null;
        if (isFresh) Thread.Sleep(s_Title);
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        host.StepUntil(() => start.Scene is not null);
        var roster = World.FindFirst<PlaysetKinloRoster>() ?? throw new InvalidOperationException("The school has no roster.");

        // Else the last step would also be the playset's first, in which all its other pieces are staged.
        World.FindFirst<PlaysetSceneController>()?.IsPaused = true;
        GC.Collect();

        var steps = new List<double>();
        var (compiled, collected) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        while (!roster.IsAssembled)
        {
            var before = Stopwatch.GetTimestamp();
            host.Step();
            steps.Add(Math.Round(Stopwatch.GetElapsedTime(before).TotalMilliseconds, 1));
        }
        var compiling = (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds;
        var collecting = (GC.GetTotalPauseDuration() - collected).TotalMilliseconds;
        return FormattableString.Invariant(
            $"  {steps.Count} frames, in ms: {string.Join(' ', steps)}; of that {compiling:0} compiling, {collecting:0} collecting");
    }
}
