/*
 * Exercises panels that slide along one axis between two stops, by tap, by drag and by direct
 * force. Panel builds one with touch handling, and Driven or a DualSlidingPanelDriver sets it in
 * motion as the host steps. Progress runs from 0 at stop A to 1 at stop B.
 */
using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Common;
using VantoTouch;

namespace Tests.Panels;

public sealed class SlidingPanelTests : ToyBoxTest
{
    public SlidingPanelTests() => Box.Root.Add<SpotManager>();

    /// <summary>
    /// At strength 0 a tap covers nine tenths of the way: from -3 the farther stop is 5, and 0.9 *
    /// 8 = 7.2 leads to 4.2. In the middle, equal distances favour stop B. Strength 0.5 is enough
    /// to reach the stop itself.
    /// </summary>
    [Theory]
    [InlineData(-3f, 0f, 4.2f)]
    [InlineData(0f, 0f, 4.5f)]
    [InlineData(3f, 0f, -4.2f)]
    [InlineData(3f, 0.5f, -5f)]
    public void A_tap_sends_it_towards_the_farther_stop(float from, float strength, float to)
    {
        var panel = Driven(Panel(from, -5f, 5f));
        panel.m_TapStrength = strength;

        LetGo(Press(from, 0f));
        Host.Step(200);

        Assert.Equal(to, panel.Transform.XY.X, 0.01f);
        Assert.Equal(Vector2.Zero, panel.Moveable.Velocity);
    }

    [Fact]
    public void It_knocks_once_as_loud_as_it_is_fast_and_then_stands_exactly_at_the_stop()
    {
        var panel = Driven(Panel(0.37f, 0.1f, 5f));
        var knock = MakeSound.InSet();
        (panel.m_ImpactAudio, panel.m_ImpactVolumeRange, panel.m_Mass) = (knock, 1.8f, 2f);

        // Only the sideways part of the force may move the panel; the 7 upwards is dropped.
        panel.ApplyForce(new(-2f, 7f));
        Host.Step(5);

        Assert.Equal((0f, 0f, true), (panel.Progress, panel.Transform.XY.Y, panel.IsStopped));
        // Force 2 on mass 2 gives speed 1, friction 0.1 leaves 0.9, and 0.9 of the range 1.8 is
        // the factor 0.5.
        Assert.Equal(0.8f * 0.5f, knock.Level(), 0.001f);
    }

    [Fact]
    public void An_upright_one_follows_only_the_height_of_the_finger_and_cannot_be_dragged_through_a_stop()
    {
        var panel = Driven(Panel(0f, -1f, 2f));
        panel.Orientation = SlidingPanel.Orientations.Vertical;

        var finger = Press(0f, 0f).DragTo(Box.Pixel(3f, 1f), 10).Hold(30);
        Assert.True(Vector2.Distance(new(0f, 1f), panel.Transform.XY) < 0.01f);

        // The finger goes to 4.5, well past the stop at 2, yet progress stays at 1 and no speed
        // builds up against the stop.
        finger.DragTo(Box.Pixel(3f, 4.5f), 10).Hold(5);
        Assert.Equal(1f, panel.Progress, 0.0001f);
        Assert.Equal(0f, panel.Moveable.Velocity.Y, 0.0001f);
    }

    [Fact]
    public void A_pair_mirrors_a_drag_of_either_and_both_answer_a_tap()
    {
        var (left, right) = (Panel(-4f, -4f, -1f), Panel(4f, 1f, 4f));
        Make.Place("pair").Author<DualSlidingPanelDriver>(it => (it.m_SlidingPanelA, it.m_SlidingPanelB) = (left, right));
        left.m_TapStrength = right.m_TapStrength = 0.5f;

        LetGo(Press(4f, 0f).DragTo(Box.Pixel(3f, 0f), 10).Hold(30));
        // The drag takes the right panel from 4 to 3, and its partner mirrors that across zero,
        // from -4 to -3.
        Assert.Equal(-3f, left.Transform.XY.X, 0.01f);

        LetGo(Press(-3f, 0f));
        Host.Step(60);
        // From -3 the left panel's farther stop is -1, its stop B. The right one mirrors it to 1,
        // which is its stop A, so the two progress values are opposite.
        Assert.Equal((1f, 0f), (left.Progress, right.Progress));
    }

    private static SlidingPanel Driven(SlidingPanel panel) => panel.Object.Add<SlidingPanelDriver>().SlidingPanel!;

    private SlidingPanel Panel(float x, float stopA, float stopB)
    {
        var item = Make.Place("panel", new(x, 0f), Box.Fixtures);
        item.Add<Moveable>();
        item.Add<Grabbable>();
        // The touch size is set by hand because the panel has no renderer to take bounds from.
        item.Author<TouchArea>(area => (area.Camera, area.UseRendererBounds, area.Extents) = (Box.Camera, false, new(0.5f)));
        item.Author<TouchAreaGrabber>();
        return item.Author<SlidingPanel>(it => (it.m_StopA, it.m_StopB, it.m_Friction, it.m_DragStiffness) = (stopA, stopB, 0.1f, 0.4f));
    }
}
