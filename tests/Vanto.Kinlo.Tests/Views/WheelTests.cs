/*
 * Drives wheels with a scripted finger, frame by frame, and checks at which angle and item they
 * come to rest; two further tests read the vertices of a disc and a wedge mesh. Filled gives a
 * wheel its numbered squares, Turn drags a finger round it and AngleOf reads the result. Turn
 * leaves the finger down, so the test decides whether to hold it, release it or press a second
 * one. A turn anticlockwise is positive and lowers the selected index.
 */
using VantoKinlo.Creator.Views.Controls;

namespace Tests.Views;

public sealed class WheelTests : ViewTest
{
    /// <summary>
    /// Twelve detents lie 30 degrees apart, so after a pause 40 settles at 30 and 50 at 60. Without
    /// the pause the swing counts: 43 is nearer to 30 but reaches 60.
    /// </summary>
    [Theory]
    [InlineData(12, 40f, 20, 30f)]
    [InlineData(12, 50f, 20, 60f)]
    [InlineData(12, 43f, 0, 60f)]
    [InlineData(12, -100f, 20, -90f)]
    [InlineData(4, 20f, 20, 0f)]
    [InlineData(4, 20f, 0, 90f)]
    public void A_wheel_follows_the_finger_and_settles_on_the_detent_that_its_swing_reaches(int detents, float turn, int pause, float end)
    {
        var wheel = Filled(Wheel(detents), detents, out _);

        var finger = Turn(wheel, turn).Hold(pause);
        Assert.Equal(turn, AngleOf(wheel), 0.1f);
        finger.Release();
        Host.StepUntil(() => wheel.m_Signal!.Context is null);

        Assert.Equal(end, AngleOf(wheel), 1e-3f);
        // Thirty degrees on twelve detents is one step back, 12 - 1 = 11, and -90 gives (12 + 3) %
        // 12 = 3. The last remainder turns a full count into 0.
        Assert.Equal((detents - (int)end * detents / 360) % detents, wheel.SelectedIndex);
    }

    /// <summary>
    /// Fifteen steps of -45 degrees run past the thirteenth item, so 1 to 12, 0, 1 and 2 are heard.
    /// Item 2 ends up selected, with three active neighbours on either side.
    /// </summary>
    [Fact]
    public void More_items_than_detents_pass_by_one_after_another_in_a_window_of_seven()
    {
        var wheel = Filled(Wheel(8), 13, out var items);
        var heard = new List<string>();
        wheel.SelectionDidChange += item => heard.Add(item!.Name);

        Turn(wheel, -45f * 15).Hold(20);

        Assert.Equal(Enumerable.Range(1, 15).Select(i => $"{i % 13}"), heard);
        Assert.Equal(["0", "1", "2", "3", "4", "5", "12"], items.Where(item => item.ActiveInHierarchy).Select(item => item.Name));
        Assert.True(Vector2.Distance(new(2f, 0f), items[2].Transform.XY) < 0.01f);
        Assert.True(Vector2.Distance(new(0f, -2f), items[0].Transform.XY) < 0.01f);
    }

    /// <summary>
    /// The point (2, 1) is about 27 degrees ahead of the selection, and (2, 0.1) is too close to
    /// step. An offset of 270 puts the selection at the bottom, so (1, -2) is ahead of it.
    /// </summary>
    [Theory]
    [InlineData(0f, 2f, 1f, 1)]
    [InlineData(0f, 2f, -1f, 11)]
    [InlineData(0f, 2f, 0.1f, 0)]
    [InlineData(270f, 1f, -2f, 1)]
    public void A_tap_beside_the_selection_steps_towards_it_but_never_the_first_tap(float offset, float x, float y, int selected)
    {
        var wheel = Filled(Wheel(12), 12, out _);
        wheel.m_OffsetDegrees = offset;

        Tap(new(x, y), thenFrames: 200);
        Assert.Equal(0, wheel.SelectedIndex);
        Tap(new(x, y), thenFrames: 200);

        Assert.Equal(selected, wheel.SelectedIndex);
    }

    /// <summary>
    /// The group is built asleep so that both wheels wake with the shared signal. The second finger
    /// adds 20 to the 40 already there, and the first then drags in vain.
    /// </summary>
    [Fact]
    public void Wheels_on_one_signal_turn_as_one_and_the_latest_finger_leads()
    {
        var group = new SceneObject("Group");
        group.SetActive(false);
        group.Add<WheelController>();
        var (left, right) = (Wheel(12, group.Transform, -4f), Wheel(12, group.Transform, 4f));
        left.m_Signal = right.m_Signal;
        group.SetActive(true);

        var first = Turn(right, 40f);
        Assert.Equal(40f, AngleOf(left), 0.1f);
        Turn(left, 20f);
        first.DragTo(Pixel(4f, -2f), 10);

        Assert.Equal(60f, AngleOf(right), 0.1f);
    }

    [Fact]
    public void A_wheel_that_is_locked_or_switched_off_under_a_finger_lets_go_and_takes_the_next()
    {
        var wheel = Filled(Wheel(12), 12, out _);
        var finger = Turn(wheel, 10f);
        wheel.SetLock(true);
        finger.Release();
        Turn(wheel, 60f).Release();
        Host.Step(200);
        Assert.Equal(0f, AngleOf(wheel));

        // The finger goes up while the wheel is inactive, and the next one must still be taken.
        // The 11 degrees fall back to 0 first, or the last drag would end at 71.
        wheel.SetLock(false);
        finger = Turn(wheel, 11f);
        wheel.Object.SetActive(false);
        finger.Release();
        Host.Step();
        wheel.Object.SetActive(true);
        Host.Step(200);
        Turn(wheel, 60f);

        Assert.Equal(60f, AngleOf(wheel), 0.1f);
    }

    /// <summary>
    /// Item 2 moves up to index 1, one detent of 30 degrees from the start.
    /// </summary>
    [Fact]
    public void Removing_an_item_spares_it_and_closes_the_gap()
    {
        var wheel = Filled(Wheel(12), 9, out var items);

        wheel.Remove(items[1]);
        Host.Step();

        Assert.True(items[1].IsAlive());
        Assert.Equal(30f, items[2].Transform.Angle, 0.5f);
    }

    [Fact]
    public void A_disc_is_notched_at_its_detents_and_nowhere_else()
    {
        var disc = WheelMeshGenerator.GetMesh(detentCount: 4, detentExtent: 3f, radiusMin: 0.8f, radiusMax: 1f, resolution: 360);

        // Position 0 is the centre, so the rim vertex of a degree is one further on.
        var notched = Enumerable.Range(0, 360).Where(degree => disc.Positions[degree + 1].Length() < 0.999f);

        // Adding 2 centres the notch on its detent: 358, 359, 0, 1 and 2 give 0 to 4.
        Assert.Equal(Enumerable.Range(0, 360).Where(degree => (degree + 2) % 90 <= 4), notched);
        Assert.Equal([0, 2, 1], disc.Indices[..3].ToArray());
        Assert.Equal([0, 1, 360], disc.Indices[^3..].ToArray());
    }

    /// <summary>
    /// A quarter circle in three steps of 30 degrees has rim points at 0, 30 and 60; the 90 at
    /// which the next wedge would begin is left out.
    /// </summary>
    [Fact]
    public void A_wedge_ends_one_step_short_of_its_share_of_the_circle()
    {
        var holder = new SceneObject("Wedge").Add<MeshHolder>();
        holder.Object.Author<WheelWedgeMeshGenerator>(wedge =>
        {
            (wedge.m_WedgesPerCircle, wedge.m_Radius) = (4, 2f);
            wedge.m_Resolution = 3;
        });
        Host.Step();

        var rim = holder.Mesh!.Positions[1..].ToArray();

        Assert.Equal([0f, 30f, 60f], rim.Select(point => MathF.Round(float.RadiansToDegrees(MathF.Atan2(point.Y, point.X)))));
        Assert.All(rim, point => Assert.Equal(2f, point.Length(), 1e-4f));
    }

    /// <summary>
    /// Forty degrees lies between two detents, so a snap to 30 or 60 would show.
    /// </summary>
    [Fact]
    public void A_wheel_without_detents_rests_where_it_is_left()
    {
        var wheel = Filled(Wheel(12), 12, out _);
        wheel.m_DetentFlag = false;

        Turn(wheel, 40f).Hold(20).Release();
        Host.StepUntil(() => wheel.m_Signal!.Context is null);
        Host.Step(5);

        Assert.Equal(40f, AngleOf(wheel), 0.1f);
    }

    private static float AngleOf(WheelView wheel) => wheel.m_ContentTransform!.LocalAngle;

    private static WheelView Filled(WheelView wheel, int count, out SceneObject[] items)
    {
        items = Squares(count);
        foreach (var item in items) wheel.Add(item, isFillerElement: false);
        return wheel;
    }

    /// <summary>
    /// Starts at a radius of 2.5, inside the touch area that reaches 3, and moves at most 5 degrees
    /// a frame: 43 degrees take 9 frames.
    /// </summary>
    private ScriptedPointer Turn(WheelView wheel, float degrees)
    {
        var finger = Host.Press(Rim(0f)).Hold(1);
        var frames = (int)MathF.Ceiling(MathF.Abs(degrees) / 5f);
        for (var i = 1; i <= frames; i++) finger.MoveTo(Rim(degrees * i / frames)).Hold(1);
        return finger;

        Vector2 Rim(float angle) => Pixel(wheel.Transform.XY + new Vector2(2.5f, 0f).Rotated(angle));
    }
}
