namespace Tests.Loop;

public sealed class EarlyCollectorTests : GameTest
{
    [Fact]
    public void The_garbage_of_a_busy_frame_is_collected_afterwards_and_not_again_in_every_calm_frame()
    {
        new SceneObject("Collector").Add<EarlyCollector>();
        for (var i = 0; i < 150; i++) GC.KeepAlive(new byte[10_000]);
        Host.Step();
        var before = GC.CollectionCount(1);

        Host.Step(30);

        // Other threads of the process may cause some too.
        Assert.InRange(GC.CollectionCount(1) - before, 1, 10);
    }
}
