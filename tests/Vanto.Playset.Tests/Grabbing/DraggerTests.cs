/*
 * Checks two ways of dragging a body by touch: a SimpleDragger that moves it as frames pass, and a
 * GrabbedMoveableDragger that acts only when a signal driver is updated. The constructor gives
 * both the same knob, with a touch area that accepts a press anywhere, so the finger need not
 * start on the knob itself.
 */
using VantoPlaykit;
using VantoPlayset.Core;
using VantoPlayset.Spots;
using VantoPlayset.Utils.Motion;
using VantoTouch;

namespace Tests.Grabbing;

public sealed class DraggerTests : ToyBoxTest
{
    private readonly Moveable m_Knob;
    private readonly Grabbable m_Hold;

    public DraggerTests()
    {
        m_Knob = Make.Body("knob");
        m_Hold = m_Knob.Object.Add<Grabbable>();
        m_Knob.Object.Author<TouchArea>(area => (area.Camera, area.TouchAnywhere) = (Box.Camera, true));
        m_Knob.Object.Add<TouchAreaGrabber>();
    }

    [Fact]
    public void A_simple_dragger_settles_where_the_finger_left_it()
    {
        m_Knob.Object.Author<SimpleDragger>(dragger => (dragger.m_Moveable, dragger.m_Grabbable) = (m_Knob, m_Hold));

        // The finger travels 4, from 1 to 5, and the knob covers a quarter of that in the first
        // frame. It settles at 4 rather than 5 because it keeps its distance from the finger.
        var finger = Press(1f, 0f).MoveTo(Box.Pixel(5f, 0f)).Hold(1);
        Assert.Equal(1f, m_Knob.Position.X, 0.001f);

        LetGo(finger);
        Host.Step(60);
        Assert.Equal(4f, m_Knob.Position.X, 0.001f);
    }

    [Fact]
    public void A_signalled_dragger_only_sets_the_velocity_and_only_while_held()
    {
        var driver = m_Knob.Object.Add<SignalingSpotDriver>();
        var isTap = m_Knob.Object.Author<IsGrabbableTap>(tap => tap.m_GrabbableProvider = m_Hold);
        m_Knob.Object.Author<GrabbedMoveableDragger>(d =>
            (d.m_SignalProvider, d.m_MoveableProvider, d.m_GrabbableProvider) = (driver, m_Knob, m_Hold));

        var finger = Press(1f, 0f);
        Assert.True(isTap.Value);

        finger.MoveTo(Box.Pixel(5f, 0f)).Hold(1);
        // Signals the dragger while the knob is held, setting the velocity to a quarter of the gap
        // of 4. The touch has also moved too far to be a tap.
        driver.UpdateDriver();
        Assert.False(isTap.Value);

        LetGo(finger);
        // No longer held, so this signal must leave the velocity at 1; the position has not
        // changed at all, as the dragger does not write to it.
        driver.UpdateDriver();
        Assert.Equal(1f, m_Knob.Velocity.X, 0.001f);
        Assert.Equal(Vector2.Zero, m_Knob.Position);
    }
}
