/*
 * Checks a slide whose sockets carry toys down a curve and throw them off at its end. The Slide
 * helper builds a straight ramp from x = -3 to x = 3 and gives it inactive socket templates. The
 * ride tests attach a toy to the first socket, step the host, and use AssertIsIdle to see that no
 * ride is left over.
 */
using VantoPlayset.Bezier;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;

namespace Tests;

public sealed class SlideTests : ToyBoxTest
{
    /// <summary>
    /// Places lie 1 / density apart along the curve's 0 to 1, up to the given length and short of
    /// the end: density 4 and length 0.6 give 0, 0.25 and 0.5, as 0.75 is too far. Density 0 still
    /// leaves the one at the start.
    /// </summary>
    [Theory]
    [InlineData(4f, 0.6f, 0f, 0.25f, 0.5f)]
    [InlineData(2f, 5f, 0f, 0.5f)]
    [InlineData(0f, 1f, 0f)]
    public void Places_to_get_on_are_laid_along_the_top_of_the_curve(float density, float length, params float[] places)
    {
        var slide = Slide(drop: 3f, density, length);

        Assert.Equal(places.Select(at => -3f + 6f * at), slide.Object.GetAllInChildren<Socket>().Select(socket => socket.Position.X));
    }

    /// <summary>
    /// Steepness is the drop over the width of 6, kept between 0.1 and 1.5: a drop of 3 gives 0.5,
    /// while 30 gives 5 and is cut to 1.5.
    /// </summary>
    [Theory]
    [InlineData(0f, 0.1f)]
    [InlineData(3f, 0.5f)]
    [InlineData(30f, 1.5f)]
    public void A_ride_gains_speed_by_its_steepness_within_limits_and_flings_the_rider_off(float drop, float steepness)
    {
        var (slide, toy) = (Slide(drop), Box.Toy(6f));
        slide.GetInChildren<Socket>()!.Attach(toy);

        var seconds = Host.StepUntil(() => SocketOf(toy) == Box.Air) / 60f;

        // The whole curve counts as a length of 1. At 0.5 * 4 = 2 the ride takes sqrt(2 / 2) = 1
        // second and ends at speed 2; times the width 6, the finish factor 0.5 and 1/60 second,
        // that is 0.1 per frame.
        Assert.Equal(MathF.Sqrt(2f / (steepness * slide.Acceleration)), seconds, 0.1f);
        Assert.Equal(0.5f * 6f * MathF.Sqrt(2f * steepness * slide.Acceleration) / 60f, toy.Moveable!.Velocity.X, 0.01f);
        AssertIsIdle(slide);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(20)]
    public void A_rider_stays_in_the_finger_that_takes_it_and_can_ride_again(int afterFrames)
    {
        var (slide, toy) = (Slide(drop: 3f), Box.Toy(6f));
        slide.GetInChildren<Socket>()!.Attach(toy);
        Host.Step(afterFrames);

        var finger = Press(toy).Hold(5);
        Assert.Same(Box.Hand, SocketOf(toy));
        AssertIsIdle(slide);

        LetGo(finger);
        // The curve ends at x = 3, so getting past it shows that the released toy rode again.
        Host.StepUntil(() => toy.Transform.XY.X > 3f);
    }

    private void AssertIsIdle(SocketSlide slide)
    {
        Host.Step();
        Assert.Empty(slide.SlideTasks);
        Assert.Null(slide.Transform.Find("Moving Socket"));
    }

    private SocketSlide Slide(float drop, float density = 4f, float length = 0.6f)
    {
        var chute = Make.Place("slide", new(0f, 1f), Box.Fixtures);
        var curve = chute.Author<BezierRenderer>(it => it.m_UpdateMode = BezierRenderer.UpdateMode.Manual);
        // Evenly spaced control points make the position linear in the curve's parameter, which
        // the expected places and times rely on.
        for (var i = 0; i < 4; i++) chute.Transform.GetChild(i).LocalXY = new(-3f + 2f * i, drop * (1f - i / 3f));
        chute.Author<BezierDock>(it => it.m_BezierRenderer = curve);
        var slide = chute.Author<SocketSlide>(it =>
        {
            (it.m_SlidePath, it.LeftSlideSocket, it.Acceleration, it.FinishXVelocity) = (curve, Box.Air, 4f, 0.5f);
            (it.Density, it.SocketPathLength) = (density, length);
            (it.SlideSocketTemplate, it.MovingSocketTemplate) = (Template().Add<BezierAnchor>().Object, Template());
        });
        Host.Step(2);
        return slide;

        SceneObject Template()
        {
            var template = Box.Holder(0f, 0f);
            template.SetActive(false);
            template.Add<Moveable>();
            return template.Add<DetachOnGrab>().Object;
        }
    }
}
