using System.Threading;

namespace Tests.Loop;

public sealed class EarlyCollectorTests : GameTest
{
    [Fact]
    public void The_garbage_of_a_busy_frame_is_collected_afterwards_and_not_again_in_every_calm_frame()
    {
        // A collection that still runs in the background could swallow the one that is asked for.
        GC.Collect();
        new SceneObject("Collector").Add<EarlyCollector>();
        for (var i = 0; i < 150; i++) GC.KeepAlive(new byte[10_000]);
        Host.Step();
        var before = GC.CollectionCount(1);

        Host.Step(30);

        // It may take place in the background. Other threads of the process may cause some too.
        SpinWait.SpinUntil(() => GC.CollectionCount(1) > before, TimeSpan.FromSeconds(5));
        Assert.InRange(GC.CollectionCount(1) - before, 1, 10);
    }
}
