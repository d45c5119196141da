/*
 * Checks the order in which the dispatcher offers touches, who keeps them, and what happens when
 * observers or the dispatcher itself change in the middle. Tests register listeners that share
 * m_Diary, play fingers through the host and compare the diary as one string. Single observers are
 * asked first, and batch observers get what none of them swallowed.
 */
using VantoTouch;

namespace Tests.Touches;

public sealed class TouchDispatchTests : GameTest
{
    private readonly TouchDispatcher m_Dispatcher;
    private readonly List<string> m_Diary = [];

    public TouchDispatchTests() => m_Dispatcher = TouchDispatcher.Instance!;

    private string Diary => string.Join(", ", m_Diary);

    /// <summary>
    /// At equal priority the older a goes first. An observer that refuses lets the touch pass on,
    /// and so does one that takes it without swallowing. The batch stays silent throughout, because
    /// in each row somebody swallows the touch.
    /// </summary>
    [Theory]
    [InlineData(10, true, "began", "b began, b ended")]
    [InlineData(5, true, "began", "a began, a ended")]
    [InlineData(10, true, "nothing", "b began, a began, a ended")]
    [InlineData(10, false, "began", "b began, a began, b ended, a ended")]
    public void A_touch_goes_by_priority_then_by_age_until_one_that_takes_it_swallows_it(
        int priority, bool swallows, string takes, string expected)
    {
        Add("a", 5);
        m_Dispatcher.Add(new Listener("b", m_Diary, takes), priority, swallows);
        m_Dispatcher.Add(new BatchListener("batch", m_Diary));

        Host.Tap(Vector2.One);

        Assert.Equal(expected, Diary);
    }

    /// <summary>
    /// Each word names the stage at which a accepts. Until then the batch hears of the touch, and
    /// from then on only a does. A finger at rest is still told as "moved" in each frame.
    /// </summary>
    [Theory]
    [InlineData("free began", "a began, a free began, a moved, a moved, a ended")]
    [InlineData("free moved", "a began, batch began 1, a free moved, a moved, a ended")]
    [InlineData("free ended", "a began, batch began 1, batch moved 1, batch moved 1, a free ended")]
    public void A_touch_that_nobody_wanted_is_offered_until_somebody_does(string takes, string expected)
    {
        Add("a", takes: takes);
        m_Dispatcher.Add(new BatchListener("batch", m_Diary));

        Host.Press(Vector2.One).Hold(3).Release();
        Host.Step();

        Assert.Equal(expected, Diary);
    }

    [Fact]
    public void Ends_are_told_before_moves_and_moves_before_beginnings()
    {
        var (cancelled, ended) = (Host.Press(Vector2.One), Host.Press(Vector2.One));
        Host.Press(Vector2.One);
        Host.Press(Vector2.One).Hold(1);
        // Added only now, the batch misses the first frame and hears all four kinds of news in a
        // single dispatch.
        m_Dispatcher.Add(new BatchListener("batch", m_Diary));

        ended.Release();
        cancelled.Cancel();
        Host.Press(Vector2.One).Hold(1);

        Assert.Equal("batch cancelled 1, batch ended 1, batch moved 2, batch began 1", Diary);
    }

    [Fact]
    public void A_bound_touch_stays_with_its_observer_whatever_the_priorities_become()
    {
        var (a, _) = (Add("a", 2), Add("b", 1));
        var finger = Host.Press(Vector2.One).Hold(1);

        // Adding a known observer again changes its priority. The held finger still ends with a,
        // but the next press goes to b, now the higher one.
        m_Dispatcher.Add(a, 0);
        finger.Release();
        Host.Press(Vector2.One).Hold(1);

        Assert.Equal("a began, a ended, b began", Diary);
    }

    [Fact]
    public void Observers_come_and_go_only_after_the_dispatch_but_one_that_is_going_is_not_asked()
    {
        var (a, b, c) = (Add("a", 3, "nothing"), Add("b", 2), Add("c", 1));
        a.Reaction = _ =>
        {
            // Cleared at once, so that the second press does not repeat the changes.
            a.Reaction = null;
            Add("new", 9, "nothing");
            // Taken out for good, b is skipped within this same dispatch. As c is removed and
            // added again, it is still asked, while "new" has to wait for the next touch despite
            // its higher priority.
            m_Dispatcher.Remove(b);
            m_Dispatcher.Remove(c);
            m_Dispatcher.Add(c, 1);
            Assert.Throws<InvalidOperationException>(m_Dispatcher.SingleTouchHandler.Clear);
        };

        Host.Tap(Vector2.One);
        Host.Press(Vector2.One).Hold(1);

        Assert.Equal("a began, c began, c ended, new began, a began, c began", Diary);
    }

    [Fact]
    public void An_observer_that_throws_does_not_lock_the_dispatcher()
    {
        Add("a").Reaction = _ => throw new InvalidOperationException("broken");
        Host.Tap(Vector2.One);
        Assert.Single(TakeErrors());

        // If the failed dispatch still counted as running, b would never be let in. Its higher
        // priority also keeps the second tap away from a, which would throw again.
        Add("b", 1);
        Host.Tap(Vector2.One);

        Assert.Equal("a began, b began, b ended", Diary);
    }

    [Fact]
    public void Switching_off_cancels_all_touches_and_fingers_still_down_begin_again_later()
    {
        Host.Press(Vector2.One);
        Host.Press(Vector2.One).Hold(1);
        m_Dispatcher.Add(new BatchListener("batch", m_Diary));

        // The cancellation is told for both fingers, and while dispatch is off none is tracked.
        // Neither finger was lifted, so both begin anew afterwards.
        m_Dispatcher.Enabled = false;
        Host.Step();
        Assert.Equal(0, m_Dispatcher.TouchCount);
        m_Dispatcher.Enabled = true;
        Host.Step();

        Assert.Equal("batch cancelled 2, batch began 2", Diary);
    }

    [Theory]
    [InlineData("began", "a began, a cancelled")]
    [InlineData("ended", "a began, a ended")]
    public void An_observer_that_switches_dispatch_off_is_left_holding_nothing(string when, string expected)
    {
        var a = Add("a");
        // The &= can only switch off: later news, such as the cancellation that this causes, does
        // not switch dispatch on again.
        a.Reaction = news => m_Dispatcher.Enabled &= news != when;

        Host.Press(Vector2.One).Hold(1).Release();
        Host.Press(Vector2.One).Hold(2);

        Assert.Equal(expected, Diary);
        // The binding outlives the switch, but must keep no touch that would never be ended.
        Assert.Empty(m_Dispatcher.SingleTouchHandler.GetBinding(a)!.Touches);
    }

    [Fact]
    public void No_dispatcher_is_made_once_the_game_is_over()
    {
        // From here on Instance has to give null and not make a new dispatcher.
        Host.Dispose();

        Assert.Null(TouchDispatcher.Instance);
    }

    private Listener Add(string name, int priority = 0, string takes = "began")
    {
        // The listener is returned so that a test can give it a reaction or register it again.
        var listener = new Listener(name, m_Diary, takes);
        m_Dispatcher.Add(listener, priority);
        return listener;
    }
}
