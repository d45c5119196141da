/*
 * Checks when routines go on, end and fail, counted in frames. Owner starts them, Host.Step moves
 * them on, and the iterators Await and Frames serve as building blocks: one yields a single chosen
 * value, the other yields null a given number of times. StartRoutine already runs a routine up to
 * its first real wait, which is why some waits cost 0 frames. m_Said records the order of steps
 * where that order is what is tested.
 */
namespace Tests.Routines;

public sealed class RoutineTests : GameTest
{
    private readonly List<string> m_Said = [];
    private readonly Owner m_Owner = new SceneObject("owner").Add<Owner>();

    [Theory]
    [InlineData("nothing", 1)]
    [InlineData("no seconds", 1)]
    [InlineData("a tenth of a second", 6)]
    [InlineData("ten seconds", 600)]
    [InlineData("a finished routine", 1)]
    [InlineData("a routine of three frames", 3)]
    [InlineData("an empty iterator", 0)]
    [InlineData("an iterator of three frames", 3)]
    [InlineData("a lowered flag", 0)]
    [InlineData("a flag for two frames", 2)]
    public void Each_wait_costs_its_frames(string wait, int frames)
    {
        // Flags compare with this frame: one until start is down at once, and one until start + 2
        // holds for two steps.
        var start = FrameClock.Frame;
        // The lambda runs inside the waiting routine, so nested routines start there. A started
        // routine costs a frame even if it is already finished, whereas a bare iterator that is
        // empty costs none. A tenth of a second is 6 frames, and "nothing" falls through to null,
        // the plain wait of one frame.
        var routine = m_Owner.StartRoutine(Await(() => wait switch
        {
            "no seconds" => Wait.Seconds(0f),
            "a tenth of a second" => Wait.Seconds(0.1f),
            "ten seconds" => Wait.Seconds(10f),
            "a finished routine" => m_Owner.StartRoutine(Frames(0)),
            "a routine of three frames" => m_Owner.StartRoutine(Frames(3)),
            "an empty iterator" => Frames(0),
            "an iterator of three frames" => Frames(3),
            "a lowered flag" => new Flag(start),
            "a flag for two frames" => new Flag(start + 2),
            _ => null,
        }))!;

        Assert.Equal(frames, Host.StepUntil(() => routine.IsDone));
    }

    [Fact]
    public void A_routine_that_stops_itself_finishes_its_step_and_runs_its_finally_blocks()
    {
        m_Owner.StartRoutine(Outer());
        // The first step stops the routine from within. Two further steps would let it say
        // "resumed" if it were still alive.
        Host.Step(3);

        Assert.Equal(["goes on", "inner finally", "outer finally"], m_Said);

        IEnumerator Outer()
        {
            try { yield return Inner(); }
            finally { m_Said.Add("outer finally"); }
        }

        IEnumerator Inner()
        {
            try
            {
                yield return null;
                // The stop takes effect at the next yield, so the line after it still runs; then
                // the finally blocks run from the inside out.
                m_Owner.StopAllRoutines();
                m_Said.Add("goes on");
                yield return null;
                m_Said.Add("resumed");
            }
            finally { m_Said.Add("inner finally"); }
        }
    }

    [Fact]
    public void The_waiter_of_a_stopped_routine_goes_on_but_not_inside_the_stop_call()
    {
        // The iterator is kept because StopRoutine is given it below, not the handle that
        // StartRoutine returns.
        var steps = Frames(100);
        var awaited = m_Owner.StartRoutine(steps);
        var waiter = m_Owner.StartRoutine(Await(() => awaited))!;
        Host.Step();

        m_Owner.StopRoutine(steps);
        // The waiter must not run in the middle of its stopper's code; it goes on in the next
        // frame.
        Assert.False(waiter.IsDone);

        Host.Step();
        Assert.True(waiter.IsDone);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_endless_runner_outlives_tasks_that_fail(bool inline)
    {
        var runner = m_Owner.StartRoutine(Runner())!;
        Host.Step(3);

        Assert.False(runner.IsDone);
        // One failure comes in StartRoutine and one in each of the 3 steps. A failed task
        // therefore costs its waiter a frame; without that, the endless loop would never give
        // control back.
        Assert.Equal(4, TakeErrors().Count);

        IEnumerator Runner()
        {
            while (true) yield return inline ? Fail() : m_Owner.StartRoutine(Fail());
        }

        // Await runs the lambda when it is first advanced, so the exception arises while the
        // routine runs and not while Fail is called.
        static IEnumerator Fail() => Await(() => throw new InvalidOperationException("boom"));
    }

    [Fact]
    public void Only_the_object_going_inactive_ends_a_routine_and_that_for_good()
    {
        var routine = m_Owner.StartRoutine(Frames(100))!;

        // Disabling the component lets the routine run on. Deactivating the object ends it at
        // once, and StartRoutine then returns null.
        m_Owner.Enabled = false;
        Host.Step();
        Assert.False(routine.IsDone);

        m_Owner.Object.SetActive(false);
        Assert.True(routine.IsDone);
        Assert.Null(m_Owner.StartRoutine(Frames(1)));
    }

    /// <summary>
    /// The value is made when the iterator is advanced, not when Await is called.
    /// </summary>
    private static IEnumerator Await(Func<object?> what)
    {
        yield return what();
    }

    private static IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++) yield return null;
    }

    private sealed class Owner : Component;

    private sealed class Flag(int until) : IWaitable
    {
        public bool KeepWaiting => FrameClock.Frame < until;
    }
}
