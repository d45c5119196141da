/*
 * Checks two kinds of pool. SceneObjectPool copies a template a fixed number of times, tracks
 * active copies from oldest to newest and follows a set behaviour when it runs out. The component
 * pool hands out its own children and clones the last one when the others are gone. Both must cope
 * with objects that were destroyed outside them.
 */
using VantoUtils;
using static VantoUtils.SceneObjectPool.ExhaustBehaviour;

namespace Tests.Core;

public sealed class PoolTests : GameTest
{
    private readonly Transform m_Room = new SceneObject("Room").Transform;
    private readonly SceneObject m_Cup = SceneObject.Asleep("Cup");

    [Theory]
    [InlineData(Ignore, null, 2)]
    [InlineData(UseOldest, "Cup (Pooled) #001", 2)]
    [InlineData(Grow, "Cup (Pooled) #002", 3)]
    public void An_exhausted_pool_gives_nothing_the_oldest_or_a_new_copy(
        SceneObjectPool.ExhaustBehaviour behaviour, string? third, int size)
    {
        var pool = MakePool(2);
        pool.ExhaustionBehaviour = behaviour;
        // Asking for 5 activates just the 2 that exist, even under Grow; only Spawn adds a copy.
        // The names count from #000 and the oldest is #001, so the pool hands out its highest
        // number first.
        pool.SetActiveCount(5);

        var spawned = pool.Spawn(Vector3.One);

        Assert.Equal((third, size, size), (spawned?.Name, pool.PoolSize, pool.ActivePool.Count));
        if (third is null) return;
        // A reused object counts as the newest, so it is looked up at the last index.
        Assert.Equal((true, Vector3.One), (spawned?.ActiveInHierarchy, pool.GetActiveAt(size - 1)?.Position));
    }

    [Fact]
    public void Lowering_the_count_takes_the_newest_back_and_raising_it_ends_when_objects_were_lost()
    {
        var pool = MakePool(3);
        pool.SetActiveCount(3);
        var (oldest, newest) = (pool.GetActiveAt(0), pool.GetActiveAt(2));

        pool.SetActiveCount(1);
        Assert.Equal((oldest, null, false), (pool.GetActiveAt(0), pool.GetActiveAt(1), newest?.Object.ActiveInHierarchy));
        // With one copy destroyed, 2 of 3 remain. Raising the count to 3 has to stop there instead
        // of waiting for a copy that will not come.
        newest?.Object.DestroyNow();
        pool.SetActiveCount(3);

        Assert.Equal(2, pool.ActivePool.Count);
    }

    [Fact]
    public void A_pool_needs_a_parent_and_a_template_and_an_empty_one_gives_nothing()
    {
        Assert.Throws<ArgumentException>(() => SceneObjectPool.Create(m_Cup, 1, null));
        Assert.Null(SceneObjectPool.Create([], 1, m_Room));
        Assert.Equal(["Failed to create VantoUtils.SceneObjectPool: No template"], TakeErrors());
        Assert.Null(MakePool(0).Spawn(default));
    }

    [Fact]
    public void An_object_that_is_reused_early_gets_its_whole_time_again()
    {
        m_Cup.Author<SimplePooledObject>();
        var pool = MakePool(1);
        pool.Spawn(default);
        Host.Step(40);

        pool.Spawn(default);

        // The only copy had 20 of its 60 frames left when it was spawned again; a full 60 shows
        // that the old countdown was dropped.
        Assert.Equal(60, Host.StepUntil(() => pool.ActivePool.Count == 0));
    }

    [Fact]
    public void A_component_pool_hands_out_its_children_then_clones_the_last_up_to_its_limit()
    {
        var pool = new SceneObject("Drops", m_Room).Author<DropPool>(drops => drops.Maximum = 1);
        pool.Object.SetActive(false);
        var (first, last) = (new SceneObject("First", pool.Transform).Add<Drop>(), new SceneObject("Last", pool.Transform).Add<Drop>());
        // Two children but a count of 1: the last is kept back as the template for clones.
        Assert.Equal(1, pool.Count);

        Drop?[] drops = [pool.Depool(), pool.Depool(), pool.Depool()];

        Assert.Equal(["Room/First", "Room/Last", null], drops.Select(drop => drop?.Transform.ToString()));
        // The drop called "Last" that was handed out sits under Room while the real one is still
        // under the pool, so it was a clone.
        Assert.Equal((pool, pool.Transform), (first.Pool, last.Transform.Parent));

        pool.Repool(first);
        first.Object.DestroyNow();
        // The destroyed child must not be handed out, and the living clone still fills the maximum
        // of 1. Destroying that clone makes room for a new one.
        Assert.Null(pool.Depool());
        drops[1]?.Object.DestroyNow();
        Assert.NotNull(pool.Depool());
    }

    private SceneObjectPool MakePool(int size) => Assert.IsType<SceneObjectPool>(SceneObjectPool.Create(m_Cup, size, m_Room));

    private sealed class DropPool : AbstractComponentPool<Drop>;

    private sealed class Drop : AbstractComponentPoolElement<DropPool>;
}
