/*
 * Checks frame pacing and the mapping of mouse points to the view with plain numbers, without a
 * window or a real clock. The pacer is given the time by the caller, so a loop can simulate 6000
 * frames at once.
 */
namespace Engine.Tests;

public sealed class WindowTests
{
    [Theory]
    [InlineData(60f, true, 60.0)]
    [InlineData(59.94f, true, 59.94)]
    [InlineData(60.05f, true, 60.05)]
    [InlineData(120f, true, 60.0)]
    [InlineData(144f, true, 60.0)]
    [InlineData(75f, true, 60.0)]
    [InlineData(50f, true, 60.0)]
    [InlineData(30f, true, 60.0)]
    [InlineData(60f, false, 60.12)]
    [InlineData(0f, false, 60.0)]
    public void The_game_keeps_its_rate_on_any_monitor_and_the_beat_of_one_that_is_close(float refreshRate, bool syncs, double expected)
    {
        const int Frames = 6000;
        var (pacer, now) = (new FramePacer(), 100.0);

        for (var frame = 0; frame < Frames; frame++)
        {
            // A frame starts no earlier than it is due, plus 0.3 ms of oversleeping. It then works
            // for 3 ms and, if the pacer can wait for this monitor, ends on the next refresh.
            now = Math.Max(now, pacer.Due + 0.0003);
            pacer.Begin(now, 60, refreshRate);
            now += 0.003;
            if (syncs && FramePacer.CanWaitFor(refreshRate, 60)) now = Math.Ceiling(now * refreshRate) / refreshRate;
        }

        Assert.Equal(expected, Frames / (now - 100.0), tolerance: 0.02);
    }

    [Fact]
    public void A_late_frame_counts_in_full_and_is_not_caught_up_with_while_a_wobble_is_ignored()
    {
        var pacer = new FramePacer();
        pacer.Begin(1.0, 60, 0f);

        // A gap of 18 ms counts as exactly 1/60 s, but one of 200 ms counts in full. The next
        // frame is due about 16 ms later, not at once.
        Assert.Equal(1f / 60f, pacer.Begin(1.018, 60, 0f));
        Assert.Equal(0.2f, pacer.Begin(1.218, 60, 0f), tolerance: 1e-6f);
        Assert.InRange(pacer.Due - 1.218, 0.014, 0.017);
    }

    [Theory]
    [InlineData(1600, 1600, 400f, 400f, 800f, 450f)]
    [InlineData(1600, 1600, 100f, 200f, 200f, 850f)]
    [InlineData(1600, 1600, 100f, 790f, 200f, 0f)]
    [InlineData(2000, 900, 150f, 400f, 100f, 100f)]
    public void The_mouse_on_a_dense_screen_lands_between_the_bars(int width, int height, float x, float y, float atX, float atY)
    {
        // Points are half as many as pixels here. In the first row (400, 400) is pixel (800, 800);
        // less the 350 bar, that is 450 from either edge of the view.
        var window = new WindowView(new(0, 0, width, height), new Vector2(width, height) / 2f);

        Assert.Equal((1600, 900), (window.View.Width, window.View.Height));
        Assert.InRange(Vector2.Distance(new(atX, atY), window.AtPoint(x, y)), 0f, 0.01f);
    }
}
