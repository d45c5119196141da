/*
 * Checks the loader that fetches animation assets by name and shares one operation among those who
 * ask for the same asset. The constructor registers three small assets, and the tests then ask for
 * them directly or through an animator and step the host until the operations end. The order of
 * loads, cancelling, failed loads and the release of unused assets are covered. The last of these
 * depends on garbage collection, which is why helpers hold the steps that touch an operation.
 */
using System.Runtime.CompilerServices;
using VantoEngine;
using static VantoEngine.MeshLoadOperationSortOrder;

namespace Tests.OlderAnimation;

public sealed class MeshLoaderTests : GameTest
{
    private readonly MeshLoader m_Loader = Assert.IsType<MeshLoader>(MeshLoader.Instance);

    public MeshLoaderTests()
    {
        foreach (var name in (string[])["A", "B", "C"])
            TestContent.AddResource(name, new MeshAnimationAsset { Name = name, Meshes = [new() { Mesh = TriangleMesh.Quad() }] }, name);
    }

    [Theory]
    [InlineData(Descending, Descending, "BCA")]
    [InlineData(Descending, Ascending, "BAC")]
    [InlineData(Ascending, Descending, "CAB")]
    public void Loads_run_one_at_a_time_by_priority_and_then_by_time(
        MeshLoadOperationSortOrder priorities, MeshLoadOperationSortOrder times, string order)
    {
        (MeshLoadOperation.PrioritySortOrder, MeshLoadOperation.TimestampSortOrder) = (priorities, times);
        // Holds the loads back until the whole queue is known; otherwise the first one asked for
        // could start before the others exist.
        m_Loader.Enabled = false;
        List<MeshLoadOperation> waiting = [Ask("A", 0), Ask("B", 2), Ask("C", 0)];
        // Asking again with a lower priority returns the same operation and leaves its priority at
        // 2, or B would change its place in the expected orders.
        Assert.Same(waiting[1], Ask("B", -1));
        m_Loader.Enabled = true;

        foreach (var name in order)
        {
            Host.StepUntil(() => waiting.Exists(load => load.HasEnded));
            // Exactly one may have ended when the first end is seen, which shows that loads don't
            // overlap.
            var ended = Assert.Single(waiting, load => load.HasEnded);
            Assert.Equal($"{name}", ended.Asset?.Name);
            waiting.Remove(ended);
        }
    }

    [Fact]
    public void A_cancelled_load_frees_its_waiters_and_drops_its_result_until_it_is_asked_for_again()
    {
        var load = m_Loader.Load("A");
        var (waiter, _) = (load.Wait(), load.Run());

        m_Loader.CancelAllLoadOperations();
        Host.Step(5);
        // Cancelling must still complete the waiter, or whoever waits would hang, although no
        // asset arrives.
        Assert.Equal((true, null), (waiter?.IsDone, load.Asset));

        Assert.Same(load, m_Loader.Load("A"));
        Host.StepUntil(() => load.Asset is not null);
    }

    [Fact]
    public void A_load_that_found_nothing_is_not_tried_again()
    {
        var load = m_Loader.Load("nowhere");
        Host.StepUntil(() => load.HasEnded);
        Host.Step();

        // The failed operation is kept and handed out again without becoming active.
        Assert.Same(load, m_Loader.Load("nowhere"));
        Assert.Empty(m_Loader.ActiveOperations);
    }

    [Fact]
    public void An_animator_holds_its_load_and_letting_go_releases_unused_assets_once()
    {
        var animator = new SceneObject("Animator").Author<MeshAnimator>(added => (added.IsAsync, added.AnimationAssetGuid) = (true, "A"));
        LoadAndForget(animator);
        Collect();
        var releases = 0;
        m_Loader.OnUnloadUnusedAssets = () => releases++;
        // The animator alone still refers to the operation here, and that is enough to keep it
        // cached through a collection.
        Assert.Equal(["A"], m_Loader.CachedOperations.Keys);

        animator.Unload();
        Collect();

        Assert.Equal((1, 0), (releases, m_Loader.CachedOperations.Count));
        // After the single release the loader must be idle and not go on looking for unused assets
        // at a cost.
        Assert.Equal(0, AllocatedBy(() => Host.Step(10)));
    }

    [Fact]
    public void An_animator_that_was_deactivated_while_loading_can_load_again()
    {
        var animator = new SceneObject("Animator").Author<MeshAnimator>(added => (added.IsAsync, added.AnimationAssetGuid) = (true, "A"));
        animator.Load();
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);

        LoadAndForget(animator);

        // With the asset in place there is nothing to wait for, so Load returns null.
        Assert.Null(animator.Load());
    }

    /// <summary>
    /// Kept out of line so that no reference to the operation lingers in the caller's frame, where
    /// it could keep the operation alive through Collect.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void LoadAndForget(MeshAnimator animator)
    {
        Assert.NotNull(animator.Load());
        Host.StepUntil(() => animator.IsLoaded);
        Host.Step(2);
    }

    private void Collect()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // Gives the loader some frames to notice what the collection took away.
        Host.Step(5);
    }

    private MeshLoadOperation Ask(string guid, int priority)
    {
        // A step between requests gives them different times, which the ordering by time relies
        // on.
        Host.Step();
        return m_Loader.Load(guid, priority);
    }
}
