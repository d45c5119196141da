using System.Diagnostics;
using Nestwick.Desktop;
using Nestwick.Studio;
using Tests.Friends;
using VantoKinlo;
using VantoKinlo.Playset;
using VantoPlayset.Scene;

namespace Nestwick.Benchmarks;

/// <summary>What five stored characters cost the school's start: frames of waiting, and the longest step among them.</summary>
/// <remarks>The first start of the process compiles the code as it goes; the later ones are those of a child who comes back.</remarks>
internal static class RosterMeasure
{
    private const int Starts = 8;

    /// <summary>Measures if the command line asks for it.</summary>
    public static bool TryRun(string[] arguments)
    {
        if (arguments is not ["--roster"]) return false;
        for (var start = 1; start <= Starts; start++)
            Console.WriteLine($"Start {start}: {Measure(Friend.Five)}; without them {Measure([])}");
        return true;
    }

    private static string Measure(KinloCharacterDefinition[] friends)
    {
        using var host = new HeadlessHost();
        Friend.Store(friends);
        var start = StartUp.Begin($"{ShellChapter.ContentName}/Main");
        host.StepUntil(() => start.Scene is not null);
        var roster = World.FindFirst<PlaysetKinloRoster>() ?? throw new InvalidOperationException("The school has no roster.");

        // Else the last step would also be the playset's first, in which all its other pieces are staged.
        World.FindFirst<PlaysetSceneController>()?.IsPaused = true;
        GC.Collect();

        var steps = new List<double>();
        while (!roster.IsAssembled)
        {
            var before = Stopwatch.GetTimestamp();
            host.Step();
            steps.Add(Stopwatch.GetElapsedTime(before).TotalMilliseconds);
        }
        return FormattableString.Invariant($"{steps.Count} frames, in ms: {string.Join(' ', steps.Select(step => Math.Round(step, 1)))}");
    }
}
