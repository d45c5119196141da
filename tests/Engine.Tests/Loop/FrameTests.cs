/*
 * Steps the test host and checks the order of passes in a frame, the fixed clock, failing log
 * handlers and allocation. The Busy component supplies the evidence: its callbacks and two
 * routines add a word each to a shared list, or do nothing but work when no list is set.
 */
namespace Tests.Loop;

public sealed class FrameTests : GameTest
{
    [Fact]
    public void The_passes_of_a_frame_come_in_their_order()
    {
        FrameClock.FixedStep = FrameClock.StandardDelta;
        var said = new List<string>();
        // The list is set while authoring, so it is in place before the first callback runs.
        var busy = new SceneObject("busy").Author<Busy>(busy => busy.Said = said);
        Host.Step();
        Assert.Equal(["input", "first", "frame", "after", "end"], said);
        said.Clear();

        Host.Step();
        // The fixed step is as long as a frame, so one is taken from the second frame on. The
        // routine that yields null also resumes only now, while the one waiting for the end of the
        // frame already did so in the first.
        Assert.Equal(["fixed", "input", "frame", "routine", "after", "end"], said);
        said.Clear();

        busy.Destroy();
        Host.Step();
        // Destroy takes effect late in the frame: the component still gets its passes, but is gone
        // before the end-of-frame routine would resume.
        Assert.Equal(["fixed", "input", "frame", "routine", "after", "destroyed"], said);
    }

    /// <summary>
    /// Sixty frames make one second. With a step of 0.02 that gives 50 steps, at half speed 25, and
    /// at a scale of 0 none.
    /// </summary>
    [Theory]
    [InlineData(0.02f, 1f, 50)]
    [InlineData(1f / 60f, 1f, 60)]
    [InlineData(0.02f, 0.5f, 25)]
    [InlineData(0.02f, 0f, 0)]
    public void The_fixed_clock_takes_whole_steps_and_is_never_ahead(float step, float scale, int stepsInASecond)
    {
        (FrameClock.FixedStep, FrameClock.TimeScale) = (step, scale);

        for (var i = 0; i < 60; i++)
        {
            Host.Step();
            Assert.InRange(FrameClock.Time - FrameClock.FixedTime, 0f, step);
        }

        Assert.Equal(stepsInASecond * step, FrameClock.FixedTime, 1e-4f);
    }

    [Theory]
    [InlineData(float.NaN, 1f)]
    [InlineData(0.02f, float.NaN)]
    [InlineData(0f, float.PositiveInfinity)]
    public void No_time_settings_of_a_content_can_make_a_frame_endless(float step, float scale)
    {
        (FrameClock.FixedStep, FrameClock.MaxDelta, FrameClock.TimeScale) = (step, step, scale);

        FrameClock.Advance(1f);

        // A frame goes on taking fixed steps until the answer is false, so a single false within a
        // million tries proves that it ends.
        Assert.Contains(false, Enumerable.Range(0, 1_000_000).Select(_ => FrameClock.TakeFixedStep()));
    }

    [Fact]
    public void A_failing_log_handler_costs_neither_the_frame_nor_the_entry()
    {
        Log.Handler = new BrokenHandler();
        GameLoop.Post(() => throw new InvalidOperationException("boom"));

        Host.Step();

        // The posted exception is logged first, then the one thrown by the handler while it was
        // being told.
        Assert.Collection(TakeErrors(), error => Assert.Contains("boom", error), error => Assert.Contains("broken", error));
    }

    [Fact]
    public void A_warm_frame_allocates_nothing()
    {
        var busy = new SceneObject("busy").Add<Busy>();
        var finger = Host.Press(Vector2.Zero);
        void Play()
        {
            busy.Enabled = !busy.Enabled;
            finger.DragTo(finger.Position + Vector2.One, 5);
        }

        // Three runs warm up what is allocated on first use. Each run toggles the component, so it
        // is off after the third and on again during the measured fourth, which therefore includes
        // its callbacks.
        Play();
        Play();
        Play();

        Assert.Equal(0, AllocatedBy(Play));
    }

    private sealed class BrokenHandler : ILogHandler
    {
        public void LogFormat(LogType type, object? context, string format, params object?[] arguments) { }

        public void LogException(Exception exception, object? context) => throw new InvalidOperationException("broken");
    }

    private sealed class Busy : Component
    {
        public List<string>? Said { get; set; }

        protected override void OnFirstFrame()
        {
            Said?.Add("first");
            StartRoutine(Repeat(null, "routine"));
            StartRoutine(Repeat(Wait.EndOfFrame, "end"));
        }

        protected override void OnFixedStep() => Said?.Add("fixed");

        protected override void OnInput() => Said?.Add("input");

        protected override void OnFrame() => Said?.Add("frame");

        protected override void OnAfterUpdate()
        {
            Said?.Add("after");
            Transform.Position += Vector3.One;
            World.FindFirst<IDisposable>();
        }

        protected override void OnDestroyed() => Said?.Add("destroyed");

        private IEnumerator Repeat(Wait? wait, string word)
        {
            while (true)
            {
                // Yielding before adding the word means that a word stands for a finished wait,
                // not for the start of the routine.
                yield return wait;
                Said?.Add(word);
            }
        }
    }
}
