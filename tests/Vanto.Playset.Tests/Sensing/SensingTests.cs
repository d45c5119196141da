/*
 * Checks which touches a sensor reports and how it shares a finger with toys and doors. Each test
 * places boxes, presses with a simulated finger and looks at the events heard or at the grab
 * state. Where boxes overlap, the order of layers decides: index 0 of a parent layer lies behind
 * the higher ones, and tests insert there to swap who is in front.
 */
using VantoCore.Depth;
using VantoPlayset.Core;

namespace Tests.Sensing;

public sealed class SensingTests : ToyBoxTest
{
    private const int DoorLayer = 3;

    /// <summary>
    /// A tap needs a touch that is short, stays in place and ends in a release: 12 frames count,
    /// while 30 frames, a move of 1 unit or a cancel leave just the trigger. At x = 0.6 the finger
    /// misses the box.
    /// </summary>
    [Theory]
    [InlineData(0f, 0f, 12, false, "trigger tap")]
    [InlineData(0f, 0f, 30, false, "trigger")]
    [InlineData(0f, 1f, 2, false, "trigger")]
    [InlineData(0f, 0f, 2, true, "trigger")]
    [InlineData(0.6f, 0f, 2, false, "")]
    public void A_sensor_tells_taps_from_other_touches(float x, float travel, int frames, bool isCancelled, string expected)
    {
        var sensor = Sensor(default);
        List<string> heard = [];
        sensor.OnTrigger += () => heard.Add("trigger");
        sensor.OnTap += () => heard.Add("tap");

        var finger = Press(x, 0f).DragTo(Box.Pixel(x, travel), frames);
        if (isCancelled) finger.Cancel();
        else finger.Release();
        Host.Step(30);

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_sensor_hears_a_finger_only_in_front_of_the_toy_that_takes_it()
    {
        var (toy, sensor) = (Box.Toy(0f), Sensor(new(0f, Standing)));
        var triggers = 0;
        sensor.OnTrigger += () => triggers++;

        var finger = Press(toy);
        Assert.Equal((1, Box.Hand), (triggers, SocketOf(toy)));

        LetGo(finger);
        // Puts the sensor behind the toy, which now takes the finger first, so the count stays at
        // 1.
        Box.Content.Get<Layer>()!.Insert(0, sensor.Layer!);
        Press(toy);
        Assert.Equal(1, triggers);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_passive_grab_ends_with_a_cancelled_finger_or_with_its_grabber(bool isCancelled)
    {
        var sensor = Sensor(default);
        var hold = sensor.Object.Add<Grabbable>();
        var grabber = sensor.Object.Author<PassiveTouchGrabber>(it => (it.m_Sensor, it.m_Grabbable) = (sensor, hold));
        var finger = Press(0f, 0f);
        Assert.True(hold.IsGrabbed);

        // In the second case the finger stays down, so disabling the grabber must itself end the
        // grab.
        if (isCancelled) finger.Cancel();
        else grabber.Enabled = false;
        Host.Step();

        Assert.False(hold.IsGrabbed);
    }

    /// <summary>
    /// The door centred on 0.9 covers x = 0.45 but not 0, so only the first and last presses are
    /// contested, and only a door in front wins.
    /// </summary>
    [Theory]
    [InlineData(0.45f, true, false)]
    [InlineData(0f, true, true)]
    [InlineData(0.45f, false, true)]
    public void A_door_over_the_rim_of_a_toy_blocks_fingers_there_if_it_is_in_front(float x, bool isInFront, bool isTaken)
    {
        var toy = Box.Toy(0f);
        // The area wants a bit mask, 1 << 3 = 8, while RenderLayer below takes the plain index 3.
        toy.Get<BlockableTouchArea>()!.BlockerLayer = 1 << DoorLayer;
        var door = Make.Place("door", new(0.9f, Standing));
        door.RenderLayer = DoorLayer;
        door.Add<BoxShape>();
        Box.Content.Get<Layer>()!.Insert(isInFront ? 1 : 0, door.Add<Layer>());

        Press(x, Standing);

        Assert.Equal(isTaken, toy.Grabbable!.IsGrabbed);
    }

    private PassiveTouchSensor Sensor(Vector2 position)
    {
        var bell = Make.Place("bell", position, Box.Fixtures);
        bell.Add<Layer>();
        bell.Add<BoxShape>();
        return bell.Author<PassiveTouchSensor>(sensor => sensor.IsTapEnabled = true);
    }
}
