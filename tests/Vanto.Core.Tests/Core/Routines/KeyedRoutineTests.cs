/*
 * Checks routines that run under a key. RoutineHelper lets one job hold a key and makes later
 * starts wait for it, while groups let routines under one name run together; RoutineRunner offers
 * groups and delays without an owner. Count logs a step per frame, so the joined Steps text shows
 * which routines ran and in what order. A routine's first step runs inside the call that starts
 * it.
 */
using VantoKinlo.Utils.Routines;
using VantoUtils;

namespace Tests.Core;

public sealed class KeyedRoutineTests : GameTest
{
    private readonly Component m_Owner = new SceneObject("Owner").Add<Owner>();
    private readonly List<string> m_Steps = [];

    private string Steps => string.Join(' ', m_Steps);

    [Fact]
    public void A_second_start_under_a_running_key_only_waits_for_the_first()
    {
        var helper = new RoutineHelper(m_Owner);
        helper.StartRoutine("load", Count("a", 2));

        // The second job is never begun, so no b appears in the log. Its caller gets a routine
        // that ends with the first job.
        var waiter = helper.StartRoutine("load", Count("b", 2));

        Assert.Equal(2, Host.StepUntil(() => waiter is { IsDone: true }));
        Assert.Equal("a0 a1", Steps);
        Assert.Null(helper.WaitForRoutine("load"));
    }

    [Fact]
    public void Routines_started_together_run_side_by_side_and_hold_the_key_until_the_last_ends()
    {
        var helper = new RoutineHelper(m_Owner);

        // Fail throws in its first step, which must cost one logged error and not hold the key or
        // stop the others. The key is free once b has finished its 3 frames.
        helper.StartRoutine("load", [Count("a", 1), Count("b", 3), Fail()]);
        helper.StartRoutine("nothing", []);
        // Even an empty list holds its key right after the start and lets it go later.
        Assert.True(helper.IsRunningRoutine("nothing"));

        Host.StepUntil(() => !helper.IsRunningRoutine("load"), limit: 4);
        Assert.Equal("a0 b0 b1 b2", Steps);
        Assert.False(helper.IsRunningRoutine("nothing"));
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Stopping_all_keys_but_one_stops_every_routine_under_them_and_lets_their_waiters_end()
    {
        var helper = new RoutineHelper(m_Owner);
        helper.StartRoutine("keep", Count("a", 3));
        var waiter = helper.StartRoutine("drop", [Count("b", 3), Count("c", 3)]);

        helper.StopAllRoutinesExcept("keep");
        Host.Step(2);

        // b0 and c0 were logged while starting, before the stop. After it only a goes on, and the
        // waiter for the stopped key still has to finish.
        Assert.Equal("a0 b0 c0 a1 a2", Steps);
        Assert.True(waiter?.IsDone);
    }

    [Fact]
    public void A_job_that_stops_its_own_key_in_its_first_step_does_not_take_it_from_the_next_job()
    {
        var helper = new RoutineHelper(m_Owner);

        // The job stops its key before StartRoutine has returned, so there is nothing to wait for
        // and the result is null. Late tidying up after this job must not release the key that the
        // next one takes.
        Assert.Null(helper.StartRoutine("load", Do(() => helper.StopRoutine("load"))));
        helper.StartRoutine("load", Count("a", 9));
        Host.Step(3);

        Assert.True(helper.IsRunningRoutine("load"));
    }

    [Fact]
    public void An_inactive_owner_holds_no_keys()
    {
        var (helper, groups) = (new RoutineHelper(m_Owner), new RoutineGroupHelper(m_Owner));
        helper.StartRoutine("before", Count("a", 9));
        groups.Run("before", Count("b", 9));

        // Deactivating the owner ends its routines, so keys taken before must be freed, and starts
        // made afterwards must not take any.
        m_Owner.Object.SetActive(false);
        helper.StartRoutine("after", Count("c", 9));
        groups.Run("after", Count("d", 9));

        Assert.DoesNotContain(["before", "after"], key => helper.IsRunningRoutine(key) || groups.IsRunningRoutine(key));
    }

    [Fact]
    public void A_group_lasts_until_its_last_routine_ends_or_it_is_stopped()
    {
        var runner = RoutineRunner.Instance;
        var first = runner.StartGroupedRoutine("job", Count("a", 1));
        runner.StartGroupedRoutine("job", Count("b", 2));
        runner.StartGroupedRoutine("cancelled", Count("c", 9));
        // This routine stops its group from within its own first step. The other member has logged
        // c0 by then and gets no further.
        runner.StartGroupedRoutine("cancelled", Do(() => runner.StopGroupedRoutine("cancelled")));

        Host.Step();
        // The first routine ends after one frame, but b needs two, so the group is still running.
        Assert.True(first?.IsDone == true && runner.GroupHelper.IsRunningRoutine("job"));
        Host.Step();

        Assert.False(runner.GroupHelper.IsRunningRoutine("job"));
        Assert.Equal("a0 b0 c0 b1", Steps);
    }

    [Fact]
    public void A_destroyed_runner_is_replaced_by_one_that_outlives_scenes()
    {
        RoutineRunner.Instance.Object.DestroyNow();

        // Delay is static and has to build a new runner here. Half a second takes 30 frames, as
        // the test clock runs at 60 frames a second.
        RoutineRunner.Delay(0.5f, () => m_Steps.Add("done"));

        Assert.Equal(30, Host.StepUntil(() => Steps == "done"));
        Assert.Same(World.PersistentScene, World.Find("VantoKinlo.Utils.Routines.RoutineRunner")?.Scene);
    }

    private static IEnumerator Do(Action action)
    {
        // As an iterator, this runs the action on the first step and not when Do is called, so an
        // exception from Fail surfaces inside the routine.
        action();
        yield return null;
    }

    private static IEnumerator Fail() => Do(() => throw new InvalidOperationException());

    private IEnumerator Count(string name, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            m_Steps.Add($"{name}{i}");
            yield return null;
        }
    }

    private sealed class Owner : Component;
}
