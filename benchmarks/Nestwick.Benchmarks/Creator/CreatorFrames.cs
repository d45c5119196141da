using System.Diagnostics;
using Nestwick.Desktop;
using Tests.Creator;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;

namespace Nestwick.Benchmarks;

/// <summary>Tours all steps of the creator and prints the slowest frame of each, without drawing: a mean would hide the stutters.</summary>
internal static class CreatorFrames
{
    private const int WarmTours = 3, TimedTours = 5;

    /// <summary>Measures if the command line asks for it.</summary>
    public static bool TryRun(string[] arguments)
    {
        if (arguments is not ["--creator-frames"]) return false;
        using var host = new HeadlessHost();
        StartUp.Begin(CreatorHost.CreatorScene);
        host.StepUntil(() => World.FindFirst<CharacterCreatorSceneController>() is { IsReady: true });
        var child = new Child(host);
        child.Settle();

        var (frameStart, slowest) = (Stopwatch.GetTimestamp(), 0d);
        host.FrameComing += () =>
        {
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds);
            frameStart = Stopwatch.GetTimestamp();
        };
        var tours = Enumerable.Range(0, WarmTours + TimedTours).Select(_ => Array.ConvertAll(Child.Steps, Visit)).ToList();

        Console.WriteLine($"Slowest frame in ms: first visit, then best and worst of {TimedTours} warm ones");
        foreach (var (index, step) in Child.Steps.Index())
        {
            var warm = tours.Skip(WarmTours).Select(tour => tour[index]).Order().ToList();
            Console.WriteLine(FormattableString.Invariant($"{step,-14}{tours[0][index],7:0.0}{warm[0],7:0.0}{warm[^1],7:0.0}"));
        }
        return true;

        double Visit(string step)
        {
            (frameStart, slowest) = (Stopwatch.GetTimestamp(), 0d);
            child.Open(step);
            child.Pick(0);
            child.Pick(Child.Cells().Count - 1);
            if (Child.Screen.GetInChildren<ColoredItemStepView>() is not null) child.TurnTo(2);
            child.ToHub();
            return slowest;
        }
    }
}
