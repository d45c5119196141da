/*
 * Feeds presses, moves and keys to the test host and reads what the input shows after each step.
 * Everything queued before a step is spread over frames so that no phase of a press is lost.
 */
namespace Tests.Pointers;

public sealed class PointerTests : GameTest
{
    [Theory]
    [InlineData(false, "0 Began 1 Began | 0 Ended 1 Ended |  |  | ")]
    [InlineData(true, "-1 Began | -1 Ended | -1 Began | -1 Ended | ")]
    public void Two_taps_between_two_frames_are_both_seen_as_began_then_ended(bool mouse, string expected)
    {
        // Fingers get ids of their own and share frames, whereas the mouse has only -1, so its
        // second tap has to wait until the first has ended.
        for (var i = 0; i < 2; i++) (mouse ? Host.PressMouse(default) : Host.Press(Vector2.Zero)).Release();

        Assert.Equal(expected, string.Join(" | ", Enumerable.Range(0, 5).Select(_ => NextFrame())));
    }

    [Fact]
    public void A_press_begins_where_it_touched_down_and_rests_when_it_does_not_move()
    {
        // Both moves come before the first step. That frame still reports the touch-down point,
        // and the next goes straight to (9, 9) without showing (5, 5).
        Host.Press(new Vector2(1, 1)).MoveTo(new(5, 5)).MoveTo(new(9, 9));

        Pointer[] seen = [.. Enumerable.Range(0, 3).Select(_ => NextPointers().Single())];

        Assert.Equal(
            [new(0, PointerPhase.Began, new(1, 1)), new(0, PointerPhase.Moved, new(9, 9)), new(0, PointerPhase.Stationary, new(9, 9))],
            seen);
    }

    [Fact]
    public void A_press_whose_release_got_lost_is_cancelled_before_the_next_begins()
    {
        Host.PressMouse(default).Hold(2);
        Host.PressMouse(default);

        Assert.Equal(["-1 Cancelled", "-1 Began"], [NextFrame(), NextFrame()]);
    }

    [Fact]
    public void A_key_is_down_for_exactly_one_frame()
    {
        Host.Press(KeyboardKey.Escape);

        Host.Step();
        Assert.Equal((true, false), (Input.WentDown(KeyboardKey.Escape), Input.WentDown(KeyboardKey.Space)));

        Host.Step();
        Assert.False(Input.WentDown(KeyboardKey.Escape));
    }

    private Pointer[] NextPointers()
    {
        Host.Step();
        // The array keeps this frame's pointers for comparison after later steps.
        return Input.Pointers.ToArray();
    }

    private string NextFrame() => string.Join(' ', NextPointers().Select(pointer => $"{pointer.Id} {pointer.Phase}"));
}
